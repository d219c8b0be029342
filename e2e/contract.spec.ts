/*
 * Walks through the contract page for several sample customers: terms, prices, addresses, and the
 * ways on to a tariff switch or a move. Most tests open the page through one helper and then
 * change the account or the segment, checking what stands there afterwards. Customer data, remote
 * settings and failing or delayed answers are prepared before the page is opened, because it loads
 * its data on arrival. Switches and moves continue on a site in a frame, and the tests then check
 * the way back into the app.
 */
import type { Page } from '@playwright/test';
import { segment, site, tab } from './find';
import { goTo, switchTo } from './go-to';
import { reports } from './sent';
import { startAs } from './sign-in';
import { expect, test } from './test';

const contract = (page: Page) => page.locator('app-my-contract');
/** What stands under a heading of the prices. */
const pane = (page: Page, title: string) => page.locator(`nuvra-ui-accordion-pane[pane-title="${title}"]`);

/**
 * Ends when the page heading is there, which does not mean that contract or prices have loaded;
 * tests that make those requests fail still get through. The exact name keeps longer headings
 * containing "Vertrag" from matching as well. Data and routes have to be prepared by the caller
 * beforehand.
 */
async function openContract(page: Page, customer: string): Promise<void> {
  await startAs(page, customer);
  await goTo(page, '/tabs/menu/my-contract');
  await expect(contract(page).getByRole('heading', { name: 'Vertrag', exact: true })).toBeVisible();
}

test('a customer of the newer platform reads terms, prices and addresses', async ({ page }) => {
  await openContract(page, 'nx');
  await expect(contract(page).getByRole('heading', { name: 'Nuvra Strom Öko 24' })).toBeVisible();
  await expect(contract(page)).toContainText('4 Woche(n) zum Ablauf der jeweiligen Vertragslaufzeit.');
  await expect(contract(page)).toContainText('2.629 kWh');
  await expect(pane(page, 'Arbeitspreis').getByText('33,32 ct/kWh')).toBeVisible();
  await expect(pane(page, 'Rabatt auf Arbeitspreis').getByText('-1,19 ct/kWh')).toBeVisible();
  await expect(pane(page, 'Moderner Zähler**').getByText('20,00 €/Jahr')).toBeVisible();
  await expect(contract(page).locator('nuvra-deals-slider .swiper-slide')).toHaveCount(4);

  await segment(page, 'Adressdaten').click();
  await expect(contract(page)).toContainText(/Anna Ahrens\s*Lindenallee 12\s*14467 Potsdam/);
  await expect(contract(page).getByText('Havelnetz Potsdam GmbH')).toBeVisible();

  await segment(page, 'Vertragsdetails').click();
  await page.getByText('Rechnung einsehen').click();
  await expect(page).toHaveURL(/\/tabs\/inbox\/nx$/);
});

test('the addresses lead to their sheet and to the contact form', async ({ page }) => {
  await openContract(page, 'nx');
  await segment(page, 'Adressdaten').click();
  await page.getByRole('link', { name: 'Postanschrift bearbeiten' }).click();
  await expect(page.locator('app-edit-address').getByRole('textbox', { name: 'Straße' })).toHaveValue('Lindenallee');
  // Escape goes to whatever has the focus, so the key is pressed only after the sheet has taken
  // it.
  await expect(page.locator('ion-modal.show-modal')).toBeFocused();
  await page.keyboard.press('Escape');
  await contract(page).getByRole('link', { name: 'Kontaktformular' }).click();
  await expect(page.locator('app-contact')).toBeVisible();
});

test('a further recipient of invoices shows by his own name, and is not there to be edited', async ({ page }) => {
  await openContract(page, 'business');
  await segment(page, 'Adressdaten').click();
  await expect(contract(page)).toContainText(/Steuerbüro Lange\s*Buchhaltung\s*Markt 4/);
  // Two recipients are listed but only one edit link exists, so the further recipient has none.
  await expect(contract(page).getByRole('link', { name: 'Postanschrift bearbeiten' })).toHaveCount(1);
});

test('with consent, the segments and the way to a switch are reported', async ({ page, control }) => {
  await startAs(page, 'nx', { reports: true });
  await tab(page, 'Mehr').click();
  await page.locator('app-menu').getByRole('button', { name: 'Vertrag', exact: true }).click();
  await segment(page, 'Adressdaten').click();
  await segment(page, 'Vertragsdetails').click();
  await contract(page)
    .getByRole('button', { name: /^Tarif wechseln/ })
    .click();
  // Both levels match partially: a report may carry more fields and parameters than the ones
  // named.
  const view = (params: Record<string, string>) =>
    expect.objectContaining({ name: 'view', params: expect.objectContaining(params) });
  // Reports arrive on their own time, so the list is read again until the three are in it; their
  // order and any others do not matter.
  await expect
    .poll(() => reports(control))
    .toEqual(
      expect.arrayContaining([
        view({ step_id: 'tab load', condition: 'default', link_text: 'Preise' }),
        view({ step_id: 'tab load', condition: 'click', link_text: 'Verbrauchsstelle' }),
        view({ tool_id: 'product switch teaser', condition: 'Reri Vertrag', link_text: 'Tarif wechseln' }),
      ]),
    );

  await site(page).getByText('Produktwechsel abschließen').click();
  // Both clicks happen within one call in the page, so no second round trip lets the app remove
  // the button in between. Closing must still be reported once.
  await page.getByRole('button', { name: 'Schließen' }).evaluate((close: HTMLElement) => {
    close.click();
    close.click();
  });
  // Opening the segment again produces a report that is younger than the closing and can be waited
  // for.
  await segment(page, 'Adressdaten').click();
  const about = async (text: string) =>
    (await reports(control)).filter((report) => JSON.stringify(report).includes(text));
  // The first of the two comes from the visit before the switch, the second from the click just
  // above. Waiting for it first gives a doubled thank-you report time to turn up before the next
  // line counts.
  await expect.poll(() => about('Verbrauchsstelle')).toHaveLength(2);
  // The array must match in length too, so exactly one view and one click may mention the
  // thank-you page.
  await expect.poll(() => about('thank you view')).toMatchObject([{ name: 'view' }, { name: 'click_link' }]);
});

test('each tier stands under its own heading, in the present tariff and in the coming one', async ({ page }) => {
  await openContract(page, 'business');
  await switchTo(page, '210102772');
  await expect(page.getByRole('heading', { name: /^Gültige Preise ab \d\d\.\d\d\.\d{4}$/ })).toHaveCount(2);
  // Returns one string for each slot directly inside the panes that carry the title. Slotted
  // content belongs to the outer element, so the slot's own textContent would not contain it;
  // assignedElements gives the parts that are really displayed there.
  const below = (title: string) =>
    page
      .locator('.nuvraui-pane', { has: page.getByText(title) })
      .locator('> slot')
      .evaluateAll((slots) =>
        slots.map((slot) =>
          (slot as HTMLSlotElement)
            .assignedElements()
            .map((part) => part.textContent)
            .join(),
        ),
      );
  // Two strings are expected, the present tariff first and the coming one second. The end anchor
  // demands that the price is the last text of its pane, so an upper tier's price that slipped in
  // behind it would fail the test.
  await expect
    .poll(() => below('Arbeitspreis bis 100000.00 kWh'))
    .toEqual([expect.stringMatching(/10,71 ct\/kWh\s*$/), expect.stringMatching(/11,14 ct\/kWh\s*$/)]);
  await expect
    .poll(() => below('Arbeitspreis ab 100000.00 kWh'))
    .toEqual([expect.stringContaining('9,64 ct/kWh'), expect.stringContaining('10,02 ct/kWh')]);
  await expect(contract(page).getByText('Tarif wechseln')).toBeHidden();
});

test('a customer of the older backend sees coming prices, upper tiers on request, and former contracts', async ({
  page,
}) => {
  await openContract(page, 'both');
  await switchTo(page, '400655019');
  await expect(page.getByRole('heading', { name: /^Preise Gültig ab / })).toBeVisible();
  await expect(page.locator('app-contract-offers')).toHaveCount(0);
  // The upper tier is absent at first and appears only after the button is pressed. The dots in
  // the heading group thousands, so it starts at one hundred thousand and one kWh.
  await expect(pane(page, 'Arbeitspreis ab 100.001 kWh')).toHaveCount(0);
  // The button can occur more than once when present and coming prices are both listed, hence the
  // first.
  await page.getByRole('button', { name: 'Alle Preise anzeigen' }).first().click();
  await expect(pane(page, 'Arbeitspreis ab 100.001 kWh').getByText('9,64 ct/kWh')).toBeVisible();
  await expect(pane(page, 'Grundpreis').first().getByText('171,36 €/Jahr')).toBeVisible();

  await switchTo(page, '400655027');
  await expect(contract(page).getByText('Historische Vertragsdaten')).toBeVisible();
  await segment(page, 'Nuvra Wärmestrom').click();
  await contract(page).getByText('Abschlag anpassen').click(); // loads the contracts anew
  await expect(page).toHaveURL(/prepayments\/legacy$/);
  await tab(page, 'Mehr').click();
  await segment(page, 'Adressdaten').click();
  await expect(contract(page).getByText('30118842', { exact: true })).toBeVisible();
});

test('where the prices cannot be loaded, the page says so and offers another try', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/tariff\.service/);
  // The heading that openContract waits for does not depend on the prices, so the failure shows up
  // only in their part of the page. The rigged answer is used up by then, and the reload gets real
  // prices.
  await control.answer({ method: 'GET', path: '/tariffs', status: 500 });
  await openContract(page, 'nx');
  await expect(contract(page).getByText('Leider ist ein Fehler beim Laden dieser Daten aufgetreten')).toBeVisible();
  await contract(page).getByText('Neu laden').click();
  await expect(pane(page, 'Arbeitspreis')).toBeVisible();
});

test('nobody waits for the prices of an account that has none', async ({ page, control }) => {
  // The null replaces the tariffs of the account, which is a different case from a failed request:
  // no error is allowed for here.
  await control.customer('nx', { nx: [{ resources: { tariffs: null } }] });
  await openContract(page, 'nx');
  await expect(contract(page).getByText('Links zum Vertrag')).toBeVisible();
  // Placeholders left standing would mean that the page still waits for prices that never come.
  await expect(contract(page).locator('ion-skeleton-text')).toHaveCount(0);
});

test('where the contract cannot be loaded, the page says so and offers another try', async ({ page, allowError }) => {
  allowError(/contract\.service/);
  // Unlike a rigged answer that is used up, the route fails the request as often as it is made, so
  // it has to be removed before the link for another try is clicked.
  await page.route('**/210045871/contracts', (route) => route.fulfill({ status: 500 }));
  await openContract(page, 'nx');
  const card = contract(page).locator('app-error-card');
  await expect(card).toContainText('Leider ist ein Fehler beim Laden dieser Daten aufgetreten.');
  await page.unrouteAll();
  await card.getByRole('link').click();
  await expect(contract(page).getByRole('heading', { name: 'Nuvra Strom Öko 24' })).toBeVisible();
  await expect(card).toBeHidden();
});

test('late prices of the account before never show, and a name is no markup', async ({ page, control }) => {
  const resources = { contracts: { items: [{ productName: 'Gas <b>plus</b>' }] } };
  // The empty object keeps the first account as it is, so that only the second gets the product
  // name with tags.
  await control.customer('business', { nx: [{}, { resources }] });
  let answer = () => {};
  const answered = new Promise<void>((resolve) => (answer = resolve));
  // Only the first account's prices are held back; those of the second come through as usual and
  // can be shown in the meantime.
  await page.route('**/210102764/tariffs', (route) => answered.then(() => route.continue()));
  await openContract(page, 'business');
  // The placeholder proves that the first prices are still awaited at the moment of the switch.
  await expect(page.locator('nuvra-prices-accordions-zrb ion-skeleton-text')).toBeVisible();
  await switchTo(page, '210102772');
  // The tags must be readable as text. Taken as markup, the heading would be called "Gas plus" and
  // not be found.
  await expect(contract(page).getByRole('heading', { name: 'Gas <b>plus</b>' })).toBeVisible();
  await expect(contract(page)).toContainText('10,71 ct/kWh');
  // The wait starts before the answer is released; started afterwards, it could miss the event and
  // hang.
  const late = page.waitForEvent('requestfinished', (request) => request.url().endsWith('/210102764/tariffs'));
  answer();
  await late;
  // The end of the request does not prove that the app has dealt with it. Leaving the segment and
  // coming back draws the prices again, so a late answer that had been stored would show now.
  await segment(page, 'Adressdaten').click();
  await segment(page, 'Vertragsdetails').click();
  await expect(contract(page)).toContainText('10,71 ct/kWh');
  await expect(contract(page)).not.toContainText('33,32 ct/kWh');
});

test('the supplier can hide the prices of a product', async ({ page, control }) => {
  const NX = { showAllPrices: true, showCurrentPrices: true, productsWithHiddenPrices: ['Nuvra Strom Gewerbe'] };
  await control.remoteConfig('myContractsPrices', { displayOptions: { NX } });
  await openContract(page, 'business');
  await switchTo(page, '210102772');
  // Seeing prices here first shows that they are switched on in general. The empty block further
  // down is then due to the product's name on the list.
  await expect(contract(page)).toContainText('10,71 ct/kWh');
  await switchTo(page, '210102764');
  // Waiting for the product's heading makes sure the account has changed before the absence of
  // prices is checked; otherwise an empty moment during the switch could pass.
  await expect(contract(page).getByRole('heading', { name: 'Nuvra Strom Gewerbe' })).toBeVisible();
  await expect(page.locator('app-price-block > *')).toHaveCount(0);
});

test('until the supplier switches the prices on, a notice stands in their place', async ({ page, control }) => {
  // No value is given for the setting, and the notice is expected in place of the prices.
  await control.remoteConfig('myContractsPrices');
  await openContract(page, 'nx');
  await expect(page.getByText('Wir arbeiten an der Darstellung')).toBeVisible();
  await expect(page.locator('nuvra-prices-accordions-zrb')).toHaveCount(0);
});

test('a customer switches to the best offer, and is thanked', async ({ page, control }) => {
  await openContract(page, 'nx');
  await contract(page)
    .getByRole('button', { name: /^Tarif wechseln/ })
    .click();
  await site(page).getByText('Produktwechsel abschließen').click();
  await expect(page.getByText('Vielen Dank für Ihre Bestellung')).toBeVisible();
  // The thanks must appear over the contract page, from which the switch was started.
  await expect(page).toHaveURL(/\/my-contract$/);
  // The site was asked for this offer's page exactly once, so the button led to the right product
  // without loading it twice.
  expect(await control.requests('/produktwechsel/strom-oeko-36.html')).toHaveLength(1);
});

test("the dashboard's teaser leads through the switch too", async ({ page }) => {
  await startAs(page, 'nx');
  await page.getByRole('button', { name: /^Ihr neuer Tarif/ }).click();
  await site(page).getByText('Produktwechsel abschließen').click();
  await expect(page.getByText('Vielen Dank für Ihre Bestellung')).toBeVisible();
  await expect(page).toHaveURL(/\/dashboard\/nx$/);
});

test('a customer reports a move, and is thanked', async ({ page }) => {
  await openContract(page, 'nx');
  await expect(contract(page).getByRole('button', { name: /^Tarif wechseln/ })).toBeVisible();
  const tile = page.locator('home-move-tile');
  await expect(tile).toContainText(/in wenigen Schritten um.*Anna Ahrens\s*Lindenallee 12\s*14467 Potsdam/);
  // The tile is opened with the key here and by a click in the next test, so both ways are
  // covered.
  await tile.press('Enter');
  await site(page).getByText('Umzug abschließen').click();
  await page.getByRole('button', { name: 'Schließen' }).click();
  await expect(page.getByText('Vielen Dank für Ihre Bestellung')).toBeHidden();
  await expect(page).toHaveURL(/\/my-contract$/);
});

test('a customer who is moving is told where each contract stands', async ({ page }) => {
  await openContract(page, 'moving');
  const tile = page.locator('home-move-tile');
  await expect(tile).toContainText(/Sie ziehen mit Ihrem Tarif um.*Vertragsnummer:\s*210131207/);
  await tile.click();
  // Each account number is paired with the sentence for its stage of the move. The pattern
  // [\d.]{10} accepts a date such as 01.02.2030, ten digits and dots, so the test does not depend
  // on the day it runs. With "as const" the pairs keep their types; otherwise id would be a string
  // or a pattern and could not be passed to switchTo.
  for (const [id, sentence] of [
    ['210077428', /nicht umziehen, da der Vertrag bereits zum [\d.]{10} beendet/],
    ['210131207', /Ab dem [\d.]{10} liefern wir.*Am Mühlenteich 3/],
    ['210020663', /Seit dem [\d.]{10} liefern wir.*210077410/],
    ['210020671', /Ihr Vertrag ist seit dem [\d.]{10} nicht/],
  ] as const) {
    await switchTo(page, id);
    await expect(tile).toContainText(sentence);
  }
  // This contract is still on its way to the supplier. Its notice must be readable, and the busy
  // indicator may not remain over the page.
  await switchTo(page, '210131215');
  await expect(contract(page).getByText('Sie befinden sich noch im Wechsel zu Nuvra.')).toBeVisible();
  await expect(contract(page).locator('.busy-directive')).toBeHidden();
});
