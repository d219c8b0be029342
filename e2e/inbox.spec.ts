/*
 * Plays through what a customer does in the inbox, on the newer and the older backend: reading
 * letters, opening invoices, answering cases. A test enters with `enterInbox` and then works
 * through the short locators below, with `open` for files and `askFor` for arrivals from another
 * screen. Trouble is made in two places: `control` prepares the backend's answers and tells which
 * requests came, while `page.route` catches requests on their way, to change, hold or abort them.
 * Tests that provoke errors name them to `allowError` beforehand.
 */
import { readFile } from 'node:fs/promises';
import type { Locator, Page, Route } from '@playwright/test';
import { segment, tab } from './find';
import { switchTo } from './go-to';
import { enterInbox, row } from './inbox';
import { reports } from './sent';
import { expect, test } from './test';

/**
 * Matches closed panes as well as open ones, so its count is the number of invoices in the list.
 */
const panes = (page: Page) => page.locator('app-invoice-panes [role=button][aria-expanded]');
const reply = (page: Page) => page.locator('app-cases textarea');
/**
 * Text checks on a locator fail when it matches twice, so each of them also proves that just one
 * pane is open.
 */
const openPane = (page: Page) => page.locator('nuvra-ui-accordion-pane[is-active=true]');

/** Taps, and reads the file that the viewer is given: a browser without one saves it. */
async function open(link: Locator): Promise<{ name: string; text: string }> {
  // The wait begins before the tap, or a quick download could be over before anyone listens. Read
  // as latin1, each byte becomes one character, so binary parts of a PDF do no harm to a search or
  // a comparison.
  const [download] = await Promise.all([link.page().waitForEvent('download'), link.click()]);
  return { name: download.suggestedFilename(), text: await readFile(await download.path(), 'latin1') };
}

/** Comes from another screen with this navigation state. */
async function askFor(page: Page, state: object): Promise<void> {
  // Leaves the inbox first, and waits until the menu's address stands, so that the inbox is really
  // entered anew, even when a test asks twice in a row.
  await tab(page, 'Mehr').click();
  await expect(page).toHaveURL(/menu$/);
  // `pushState` fires no event by itself, so a `popstate` is sent after it. Unlike `goTo`, it
  // carries the state along, which is how the wish for a segment or an invoice travels.
  await page.evaluate(
    `history.pushState(${JSON.stringify(state)}, '', '/tabs/inbox/nx');
     dispatchEvent(new PopStateEvent('popstate', { state: history.state }))`,
  );
}

test('a customer reads the unread letter, and again without a connection', async ({
  page,
  context,
  control,
  allowError,
}) => {
  allowError(/Failed to fetch/); // reports, and pages that are still being preloaded
  await enterInbox(page, 'nx');
  await expect(page.getByText('1 ungelesene Nachricht')).toBeVisible();
  await expect(page.getByTestId('unread')).toBeVisible();
  await expect(row(page, '')).toHaveCount(3);
  // The list begins with three entries, and the link counts the rest: 3 + 4 = 7.
  await page.getByText('mehr anzeigen (4)').click();
  await expect(row(page, '')).toHaveCount(7);
  await expect(row(page, '').last()).toContainText('Vertragsbestätigung');

  const letter = row(page, 'Jahresabrechnung').first();
  const { name, text } = await open(letter);
  expect(name).toMatch(/^Jahresabrechnung_\d{4}_210045871_\d{4}_\d\d_\d\d\.pdf$/);
  expect(text).toContain('Schreiben 210045871-5');
  await expect(page.getByText('Keine ungelesene Nachrichten')).toBeVisible();
  await expect(page.getByTestId('unread')).toBeHidden();

  await control.device({ online: false });
  await page.locator('error-modal').getByText('Schließen').click();
  // From here on the browser reaches no server, so the second opening must live on what the app
  // kept from the first: the same text, and still a single request for the document.
  await context.setOffline(true);
  expect((await open(letter)).text).toBe(text);
  expect(await control.requests('/document')).toHaveLength(1);
});

test('a letter that could not be fetched stays unread, and opens at the next try', async ({ page, control }) => {
  await enterInbox(page, 'nx');
  // Nothing withdraws this answer, yet the second tap expects a real PDF: it serves one request
  // and is then used up.
  await control.answer({ method: 'GET', path: '/document', status: 500, body: '<h1>Wartung</h1>' });
  // A plain click, as `open` would wait for a download that does not come.
  await row(page, 'Jahresabrechnung').click();
  await expect(page.getByText('Fehler beim Herunterladen der Datei')).toBeVisible();
  await page.locator('error-modal nuvra-ui-button').click();
  await expect(page.getByText('1 ungelesene Nachricht')).toBeVisible();
  await expect(page.getByTestId('unread')).toBeVisible();
  expect((await open(row(page, 'Jahresabrechnung'))).text).toContain('%PDF');
});

test('a customer opens an invoice, and looks at the cancelled one', async ({ page, control }) => {
  await enterInbox(page, 'nx');
  await segment(page, 'Rechnungen').click();
  await expect(panes(page)).toHaveCount(3);
  await expect(openPane(page)).toContainText('Zahlungsbetrag: 0,84 €');
  await expect(openPane(page).getByText('Rechnung korrigieren')).toBeVisible();
  const { name, text } = await open(openPane(page).getByText('Rechnung herunterladen'));
  expect(name).toMatch(/^Rechnung_210045871(_\d+){6}\.pdf$/);
  expect(text).toContain('Rechnung 210045871003');

  // One text serves both ways. The first tap adds the cancelled invoice as the third pane and
  // opens it; the second takes it away, which brings the count back to three and opens
  // 210045871003 again.
  await page.getByText('Stornierte Rechnungen (1) anzeigen').click();
  await expect(panes(page).nth(2)).toHaveText(/^✕ /);
  await expect(openPane(page)).toContainText('Status: Storniert');
  await expect(openPane(page).getByText('Rechnung herunterladen')).toHaveCount(0);
  await page.getByText('Stornierte Rechnungen (1) anzeigen').click();
  await expect(panes(page)).toHaveCount(3);
  await expect(openPane(page)).toContainText('210045871003');

  const tabs = { category: 'interaction', journey_id: 'tab component', tool_id: 'tab component' };
  const view = { ...tabs, element_id: 'tab component', step_id: 'tab load' };
  const mailbox = { category: 'conversion', journey_id: 'zlc mailbox', tool_id: 'zlc mailbox' };
  // Polled, as reports may arrive after the taps that cause them. Others may stand between them
  // and the order is free, but each one listed has to match in full.
  await expect
    .poll(() => reports(control))
    .toEqual(
      expect.arrayContaining([
        { screen: 'Meine Postbox', screenClass: 'MainActivity' },
        { name: 'view', params: { ...view, condition: 'default', link_text: 'Mitteilungen' } },
        { name: 'view', params: { ...view, condition: 'click', link_text: 'Rechnungen' } },
        { name: 'download', params: { ...mailbox, element_id: 'invoices', step_id: 'my messages' } },
      ]),
    );
});

test('the dashboard asks for the cancelled invoice, and the inbox opens it', async ({ page }) => {
  await enterInbox(page, 'nx');
  await tab(page, 'Startseite').click();
  // The event goes straight to the card, where a click would first wait for it to be visible and
  // uncovered.
  await page.locator('app-invoice-tile nuvra-card', { hasText: 'Storniert' }).dispatchEvent('click');
  await expect(openPane(page)).toContainText('Status: Storniert');
  await expect(openPane(page)).toBeInViewport();
  // The box has to be ticked on arrival, or the list would not hold the cancelled invoice at all.
  await expect(page.getByRole('checkbox', { name: /Stornierte/ })).toBeChecked();
});

test('another screen asks for an invoice behind a hidden one', async ({ page }) => {
  await enterInbox(page, 'nx');
  // The number counts from zero over the whole list, hidden invoices included. The cancelled one
  // stands at 2, so 3 is the last pane although only three are shown. With
  // `cancelledInvoicesExist` the box is ticked as well.
  await askFor(page, { segment: 'invoices', expandAccordion: 3 });
  await expect(openPane(page)).toContainText('210045871001');
  await expect(panes(page)).toHaveCount(3);
  await askFor(page, { segment: 'invoices', expandAccordion: 1, cancelledInvoicesExist: true });
  await expect(openPane(page)).toContainText('210045871002');
  await expect(page.getByRole('checkbox', { name: /Stornierte/ })).toBeChecked();
});

test('hundreds of letters and invoices all come, stay where they were, and can be asked for', async ({
  page,
  control,
}) => {
  // Repeats one and the same record, so entries cannot be told apart by their text; the checks
  // below go by position or by id.
  const many = <T extends object>(record: T, length: number) => Array.from({ length }, () => record);
  // The pattern wants the path to end here or a query to follow, so addresses that go deeper pass
  // untouched. The true answer is fetched and only its list is swapped.
  await page.route(/\/postbox(\?|$)/, async (route) => {
    const { documents } = (await (await route.fetch()).json()) as { documents: object[] };
    await route.fulfill({ json: { unread: 0, documents: many(documents[0]!, 600) } });
  });
  await page.route(/\/invoices(\?|$)/, async (route) => {
    const [invoice] = (await (await route.fetch()).json()) as object[];
    await route.fulfill({ json: many(invoice!, 300) });
  });
  await enterInbox(page, 'nx');
  // 600 letters less the three already shown.
  await page.getByText('mehr anzeigen (597)').click();
  await expect(row(page, '')).toHaveCount(600, { timeout: 30_000 });
  const letter = row(page, '').nth(400);
  await letter.scrollIntoViewIfNeeded();
  await tab(page, 'Mehr').click();
  await expect(page).toHaveURL(/menu$/);
  await tab(page, 'Postbox').click();
  await expect(letter).toBeInViewport();

  await askFor(page, { segment: 'invoices', expandAccordion: 250 });
  await expect(panes(page)).toHaveCount(300, { timeout: 30_000 });
  await expect(openPane(page)).toHaveAttribute('id', /250$/);
  await expect(openPane(page)).toBeInViewport();
  await expect(openPane(page)).toContainText('Rechnungsnummer');

  // Once more with invoices that come late: the pane asked for must still end up open and in view.
  await control.answer({ method: 'GET', path: '/invoices', delay: 300 });
  await askFor(page, { segment: 'invoices', expandAccordion: 20 });
  await expect(openPane(page)).toHaveAttribute('id', /20$/);
  await expect(openPane(page)).toBeInViewport();
});

test('a customer of the older backend opens a letter and an invoice, and is offered instalments', async ({ page }) => {
  await enterInbox(page, 'arrears');
  await expect(page).toHaveURL(/\/inbox\/legacy$/);
  // File names carry no umlauts or spaces: "Zähler" becomes "Zaehler".
  expect((await open(row(page, 'Bitte lesen Sie'))).name).toMatch(/^Bitte_lesen_Sie_Ihren_Zaehler_ab_400733105_/);
  await segment(page, 'Rechnungen').click();
  await expect(openPane(page)).toContainText('Status: Offen');
  expect((await open(openPane(page).getByText('Rechnung herunterladen'))).text).toContain('505,34 EUR');
  await expect(page.getByRole('button', { name: 'Ratenplan berechnen' })).toBeVisible();

  await switchTo(page, 'Erdgas');
  await tab(page, 'Postbox').click();
  await segment(page, 'Rechnungen').click();
  await expect(openPane(page)).toContainText('400733113002');
  await page.getByRole('button', { name: 'Ratenplan ansehen' }).click();
  await expect(page.locator('app-legacy-installment-plan')).toBeVisible();
});

for (const customer of ['nx', 'legacy'])
  test(`an inbox that cannot be loaded says so, and loads at the next try (${customer})`, async ({
    page,
    allowError,
  }) => {
    allowError(/postbox.service|invoice.service/);
    // Two ways to fail: the letters come with a good status but as a web page instead of JSON, the
    // invoices with status 500.
    await page.route(/\/postbox(\?|$)/, (route) => route.fulfill({ body: '<html></html>' }));
    await page.route(/\/invoices(\?|$)/, (route) => route.fulfill({ status: 500 }));
    await enterInbox(page, customer);
    await expect(page.locator('app-messages app-error-card')).toContainText('Fehler beim Laden');
    // Empty, as "no unread messages" would be a false statement while nothing is known.
    await expect(page.locator('app-unread-line')).toHaveText('');
    await segment(page, 'Rechnungen').click();
    await expect(page.locator('app-invoice-panes app-error-card')).toContainText('Fehler beim Laden');

    await page.unrouteAll();
    await page.locator('app-invoice-panes app-error-card nuvra-ui-link').click();
    await expect(openPane(page)).toContainText('Rechnungsnummer');
    // The tapped link vanishes along with the error card. Focus must move into the panes or onto
    // their container, or it would be lost.
    await expect(page.locator('app-invoice-panes :focus, app-invoice-panes:focus')).toHaveCount(1);
    // The letters are there without a second tap on a retry link.
    await segment(page, 'Mitteilungen').click();
    await expect(row(page, '')).toHaveCount(3);
  });

test('an entry without a sent date shows when it was made, and one without any no date', async ({ page, control }) => {
  // The tags must appear as plain text. The undated entry comes first in the answer but last on
  // the screen.
  const undated = { description: '<b>Ohne</b>', creationDate: null, sentDate: null };
  const documents = [undated, { description: 'Erstellt', creationDate: '2024-03-01', sentDate: null }];
  await control.customer('nx', { nx: [{ resources: { postbox: { documents, cases: [] }, invoices: null } }] });
  await enterInbox(page, 'nx');
  await expect(row(page, '')).toHaveText([/^01\.03\.2024\s*Erstellt$/, '<b>Ohne</b>']);
  await segment(page, 'Rechnungen').click();
  await expect(page.locator('app-nx-inbox').getByText('Es liegen noch keine Rechnungen vor.')).toBeVisible();
});

test('a message says when it was written, as far as that is known', async ({ page, control }) => {
  // The anchors around "Nie" leave no room for a date or a placeholder of one.
  const body = [{ comment: 'Nie' }, { comment: 'Am Tag', date: '01.02.2026' }];
  await control.answer({ method: 'GET', path: '/case', body });
  await enterInbox(page, 'nx');
  await row(page, 'Anfrage per Kontaktformular').click();
  await expect(page.locator('nuvra-chat-bubble')).toHaveText([/^\s*Nie\s*$/, / am 01\.02\.2026\s*Am Tag/]);
});

test('a customer answers a case, and finds the answer on the next visit', async ({ page, control, allowError }) => {
  allowError(/cases.modal/);
  await enterInbox(page, 'nx');
  const send = page.getByRole('button', { name: 'Senden' });
  await row(page, 'Anfrage per Kontaktformular').click();
  await expect(page.locator('nuvra-chat-bubble')).toHaveText([/^\s*Meine Nachricht am/, /^\s*Nachricht von Nuvra am/]);
  await expect(send).toBeDisabled();
  await reply(page).fill('Am <b>Montag</b>');
  // The delay keeps the first request open while the second tap of the double click falls, which
  // must not send again. Hence two requests in all: one from the double click, one from the later
  // try.
  await control.answer({ method: 'PUT', path: '/comments', status: 500, delay: 200 });
  await send.dblclick();
  await expect(page.getByText('Beim Senden Ihrer Nachricht ist ein Fehler aufgetreten')).toBeVisible();
  await expect(reply(page)).toHaveValue('Am <b>Montag</b>');
  await send.click();
  await expect(page.getByText('Ihre Nachricht wurde an uns übermittelt')).toBeVisible();
  const sent = { comment: 'Am <b>Montag</b>', caseId: '210045871-C2' };
  expect((await control.requests('/comments')).map(({ body }) => body)).toEqual([sent, sent]);
  // Counted before the sheet closes, since closing it is what loads the list again, once.
  const loads = (await control.requests('/postbox')).length;
  await page.getByRole('button', { name: 'Zurück zur Postbox' }).click();
  await expect(page.locator('ion-modal')).toHaveCount(0);

  await expect.poll(async () => (await control.requests('/postbox')).length).toBe(loads + 1);
  await row(page, 'Anfrage per Kontaktformular').click();
  await expect(page.locator('nuvra-chat-bubble').last()).toContainText('Am <b>Montag</b>');
  await expect(page.getByText('Wir kümmern uns um Ihre Anfrage')).toBeVisible();
  await expect(send).toHaveCount(0);
});

test('an answer that fails after its sheet was closed is not taken for sent', async ({ page, allowError }) => {
  allowError(/cases.modal/);
  await enterInbox(page, 'nx');
  // The handler merely hands the route over, so the request hangs until the test aborts it, after
  // the sheet has gone.
  const request = new Promise<Route>((resolve) => void page.route('**/comments', resolve));
  await row(page, 'Anfrage per Kontaktformular').click();
  await reply(page).fill('Am Montag');
  await page.getByRole('button', { name: 'Senden' }).click();
  const held = await request;
  await page.keyboard.press('Escape');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await held.abort();
  const failure = page.locator('error-modal');
  // it may still be saved, and is looked up for a while
  await expect(failure).toContainText('Beim Senden Ihrer Nachricht ist ein Fehler aufgetreten', { timeout: 30_000 });
});

test('an answer that arrives after its sheet was closed is told, and the list keeps its place', async ({ page }) => {
  await enterInbox(page, 'nx');
  await page.getByText('mehr anzeigen (4)').click();
  const asked = row(page, 'Anfrage per Kontaktformular');
  const answer = new Promise<Route>((resolve) => void page.route('**/comments', resolve));
  await asked.click();
  await reply(page).fill('Am Montag');
  await page.getByRole('button', { name: 'Senden' }).click();
  const held = await answer;
  // Set up only now, so that the load on entering is not caught; `times: 1` lets later loads
  // through. While this one hangs, all seven rows must stay unfolded.
  const reload = new Promise<Route>((resolve) => void page.route(/\/postbox\?/, resolve, { times: 1 }));
  await page.keyboard.press('Escape');
  const loading = await reload;
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await expect(row(page, '')).toHaveCount(7);
  await loading.continue();

  // The answer gets through only after the list has been loaded again, so the case's new state has
  // to reach a list that is already on show.
  await held.continue();
  await expect(page.locator('success-modal')).toContainText('Ihre Nachricht wurde an uns übermittelt');
  await expect(asked).toContainText('In Bearbeitung');
});

test('a pull fetches what has come since, and a switch of backend leaves nothing behind', async ({ page, control }) => {
  await enterInbox(page, 'both');
  await expect(row(page, 'Anfrage per Kontaktformular')).toBeVisible();
  const documents = [{ documentId: '1', description: 'Neue Preise', creationDate: '2099-01-01', read: false }];
  // Two unread but one letter: the line must show the backend's number, not a count of the rows.
  await control.answer({ method: 'GET', path: '/postbox', body: { unread: 2, documents } });
  // The event that a pull ends in, sent without the gesture.
  await page.locator('app-nx-inbox ion-refresher').dispatchEvent('ionRefresh');
  await expect(row(page, '')).toHaveText([/Neue Preise/]);
  await expect(page.getByText('2 ungelesene Nachrichten')).toBeVisible();

  await switchTo(page, 'Erdgas');
  await expect(page).toHaveURL(/\/inbox\/legacy$/);
  await expect(page.getByText('Keine ungelesene Nachrichten')).toBeVisible();
  // Neither the letter just fetched nor the case of the first backend may show up under the other
  // account.
  await expect(row(page, /Neue Preise|Anfrage/)).toHaveCount(0);
  await expect(page.getByTestId('unread')).toBeHidden();
});
