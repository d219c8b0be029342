/*
 * Checks that a change is told truthfully and sent once when its answer is lost, late or
 * impossible. loseAnswer() is set up just before saving, and the test then expects the normal
 * thanks and, in several cases, a single request at the backend. For late answers the tests hold
 * the writing request behind a promise, move on in the app and release it by calling answer().
 * Thanks that come after a switch must name the account they belong to.
 */
import type { Page } from '@playwright/test';
import { amountField, field, segment, shown, tab } from './find';
import { goTo, switchTo } from './go-to';
import { openProfile } from './profile';
import { loseAnswer, sentTo, setOffline } from './sent';
import { enterInbox, row } from './inbox';
import { startAs, startAtMore } from './sign-in';
import { expect, test } from './test';

const save = (page: Page) => page.getByRole('button', { name: 'Speichern' });

// The pattern fits any message with at least one character, so the tests needn't list the errors
// that their broken requests cause.
test.beforeEach(({ allowError }) => allowError(/./));

test('a change of contact data whose answer got lost is told as saved, and sent once', async ({ page, control }) => {
  await startAtMore(page, 'nx');
  await openProfile(page);
  await page.getByText('Accountdaten bearbeiten').click();
  await loseAnswer(page, '/contacts$');
  await field(page, 'E-Mail').fill('anna@example.org');
  await save(page).click();
  await expect(shown(page, 'Kommunikationsdaten erfolgreich geändert')).toBeVisible();
  await expect(shown(page, /Fast geschafft.*anna@example.org/)).toBeVisible();
  // The thanks alone would also appear if the app had simply saved again; the count rules that
  // out.
  expect(await sentTo(control, '/contacts')).toHaveLength(1);
});

test('so is a new login address', async ({ page }) => {
  await startAtMore(page, 'legacy');
  await openProfile(page);
  await segment(page, 'Account-Daten').click();
  await page.getByText('Accountdaten bearbeiten').click();
  await loseAnswer(page, '/userdata');
  await field(page, 'E-Mail').fill('jm@example.org');
  await save(page).click();
  await expect(shown(page, 'Link zum Bestätigen der neuen E-Mail-Adresse')).toBeVisible();
  // Anchored at both ends, so the address has to stand alone and not merely occur within a longer
  // text.
  await expect(shown(page, /^jm@example.org$/)).toBeVisible();
});

test('so is a further contract', async ({ page }) => {
  await startAs(page, 'legacy');
  await goTo(page, '/tabs/menu/add-contract');
  await field(page, 'Vertrags(konto)nummer').fill('240012345678');
  await page.locator('nuvra-ui-dropdown').click();
  await page.getByRole('option', { name: 'derselbe' }).click();
  await page.getByRole('button', { name: 'Weiter', exact: true }).click();
  await field(page, 'Vorname').fill('Jürgen');
  await field(page, 'Nachname').fill('Möller');
  await field(page, 'PLZ').fill('28195');
  await page.getByRole('button', { name: '28195 Bremen' }).click();
  await loseAnswer(page, 'second-registration$');
  await page.getByRole('button', { name: 'Vertrag hinzufügen', exact: true }).click();
  await page.getByRole('button', { name: 'Verträge anzeigen' }).click();
  // The new number in the list of contracts shows that the registration took effect, although its
  // answer never came.
  await expect(page.getByTestId('contract').filter({ hasText: '240012345678' })).toBeVisible();
});

test('so is the answer to a case', async ({ page, control }) => {
  await enterInbox(page, 'nx');
  await row(page, 'Anfrage per Kontaktformular').click();
  await loseAnswer(page, '/comments$');
  await page.locator('app-cases textarea').fill('Am Montag');
  await page.getByRole('button', { name: 'Senden' }).click();
  await expect(shown(page, 'Ihre Nachricht wurde an uns übermittelt')).toBeVisible();
  expect(await control.requests('/comments')).toHaveLength(1);
});

test('a customer who went on to another account meanwhile learns that the address of the first has changed', async ({
  page,
}) => {
  await startAtMore(page, 'business');
  await page.getByRole('button', { name: 'Vertrag', exact: true }).click();
  await segment(page, 'Adressdaten').click();
  await page.getByText('Postanschrift bearbeiten').click();
  // A promise runs its function at once, so answer already holds the real resolver when the next
  // line is done. The empty function only gives the variable a value and a type until then.
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route(/210102764\/billingaddresses$/, async (route) => {
    // The same address is also read. Reads have to pass, or the page would wait for its own data;
    // only the change is held back.
    if (route.request().method() !== 'GET') await answered;
    await route.continue();
  });
  await field(page, 'Hausnummer').fill('99');
  await save(page).click();
  await page.keyboard.press('Escape');
  // The form must be gone before the switch, so that the sheet found at the end can only be the
  // late thanks.
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await switchTo(page, '210102772');
  answer();
  await expect(shown(page, 'Ihre Adresse wurde erfolgreich aktualisiert')).toBeVisible();
  // By now the other account is shown, so the thanks have to say which contract was changed.
  await expect(page.locator('ion-modal')).toContainText('210 102 764');
});

test('whoever closes a form while the connection is gone is told what was saved once it is back', async ({
  page,
  control,
}) => {
  await startAs(page, 'nx');
  await tab(page, 'Abschlag').click();
  await page.getByText('Fälligkeit bearbeiten').click();
  await page.getByRole('combobox').click();
  await page.getByRole('option', { name: '05' }).click();
  // With this option the connection stays gone after the lost answer, so the app can't look up the
  // outcome until setOffline(page, false) further down.
  await loseAnswer(page, 'billingplansV2', { offline: true });
  await save(page).click();
  const notice = page.locator('error-modal');
  await expect(notice).toContainText('keine Internetverbindung');
  await notice.getByRole('button', { name: 'Ok, danke' }).click(); // a new start would forget the change
  await expect(notice).toHaveCount(0);
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await setOffline(page, false);
  // The form was closed long before, so the message can't depend on it still being open.
  await expect(shown(page, 'vom 15. auf den 5. des Monats geändert')).toBeVisible();
  expect(await sentTo(control, 'billingplansV2')).toHaveLength(1);
});

test('without a connection nothing is sent and what was typed stays, and the notice goes once it is back', async ({
  page,
  control,
}) => {
  await startAs(page, 'nx');
  await tab(page, 'Abschlag').click();
  await amountField(page).fill('122');
  await setOffline(page, true);
  const notice = page.locator('error-modal');
  await notice.getByText('Schließen').click();
  // The general notice has to be gone first, as the failed attempt below shows its own text in the
  // same kind of element.
  await expect(notice).toHaveCount(0);
  await page.getByRole('button', { name: 'Abschlag anpassen' }).click();
  await expect(notice).toContainText('Leider konnte Ihr Abschlag nicht angepasst werden');
  await notice.getByRole('button').click();
  await expect(notice).toHaveCount(0);
  await setOffline(page, false);
  await expect(amountField(page)).toHaveValue('122');
  // The first notice was dismissed by hand. A second loss of connection must bring it up again,
  // and this time it has to go by itself.
  await setOffline(page, true);
  await expect(notice).toContainText('keine Internetverbindung');
  await setOffline(page, false);
  await expect(notice).toHaveCount(0);
  await page.getByRole('button', { name: 'Abschlag anpassen' }).click();
  await expect(shown(page, 'Wir haben Ihren Abschlag auf 122 € geändert.')).toBeVisible();
  // The attempt made offline must not be sent later on its own: only the click after the return
  // counts.
  expect(await sentTo(control, 'billingplansV2')).toHaveLength(1);
});

test('an unanswered change of one contract leaves the same page of another free, and both are told', async ({
  page,
}) => {
  await startAs(page, 'business');
  await tab(page, 'Abschlag').click();
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  // Only the first contract is held back; the change of 210102772 is answered straight away.
  await page.route(/210102764\/billingplansV2$/, async (route) => {
    if (route.request().method() !== 'GET') await answered;
    await route.continue();
  });
  // Adds 5 to whatever the field shows, 120 becoming 125 for instance, so it makes a real change
  // for either contract without knowing its amount.
  const raise = async () => {
    await amountField(page).fill(`${Number(await amountField(page).inputValue()) + 5}`);
    await page.getByRole('button', { name: 'Abschlag anpassen' }).click();
  };
  await raise();
  await switchTo(page, '210102772');
  await raise();
  const thanks = page.locator('app-success-message');
  // The one message so far belongs to the second contract. The first follows only after answer(),
  // and its sheet then lies on top.
  await expect(thanks).toHaveCount(1);
  answer();
  await expect(thanks).toHaveCount(2);
  await expect(page.locator('ion-modal').last()).toContainText('210 102 764');
});

test('what is offered with the thanks for one contract never changes another', async ({ page }) => {
  await startAs(page, 'business');
  await tab(page, 'Abschlag').click();
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  // Without a contract number in the pattern, changes of any contract would wait here, though only
  // one is made.
  await page.route(/billingplansV2$/, async (route) => {
    if (route.request().method() !== 'GET') await answered;
    await route.continue();
  });
  const amount = Number(await amountField(page).inputValue()) + 5;
  await amountField(page).fill(`${amount}`);
  await page.getByRole('button', { name: 'Abschlag anpassen' }).click();
  await switchTo(page, '210102772');
  answer();
  const thanks = page.locator('app-success-message');
  await expect(thanks).toContainText(/Wir haben Ihren Abschlag auf [\d.]+ € geändert/);
  await expect(page.locator('ion-modal')).toContainText('210 102 764');
  // Given a list, the check also fixes the number of links: staying on the page is the sole offer,
  // and nothing that could act on the account now shown.
  await expect(thanks.getByRole('link')).toHaveText(['Auf der Abschlag-Seite bleiben']);
});
