/*
 * What the dashboard shows and keeps, for accounts of both backends: its tiles, their order,
 * failed sources, late loads, offers and the pop-up. Most tests prepare the backend or the stored
 * layout first, because the dashboard loads as soon as the account starts, and then compare the
 * tiles with known values. Where a load has to recover, `control.reset()` comes before the reload,
 * or the prepared failure could answer again. A check that something is absent follows a check
 * that something else has arrived, since on an empty page it would pass at once.
 */
import type { Page } from '@playwright/test';
import { shown, tab } from './find';
import { nextFrame } from './frames';
import { goTo } from './go-to';
import { chooseCustomer, openApp, startAs } from './sign-in';
import { expect, test } from './test';

const tile = (page: Page, key: string) => page.getByTestId(`tile-${key}`);
const headings = (page: Page) => page.locator('app-tile h2');

// The same tests run for both accounts; only the name, the reading and the product differ.
for (const { customer, name, reading, product } of [
  { customer: 'nx', name: 'Anna Ahrens', reading: '11.846 kWh', product: 'Nuvra Strom Öko 24' },
  { customer: 'legacy', name: 'Jürgen Möller', reading: '38.214 kWh', product: 'Nuvra Strom Klassik' },
]) {
  test.describe(`the dashboard of ${customer}`, () => {
    test('shows the account, stands at the next deduction, and opens an invoice', async ({ page }) => {
      await startAs(page, customer);
      await expect(page.getByTestId('greeting')).toContainText(name);
      await expect(headings(page)).toHaveText(['Rechnung', 'Zählerstand', 'Abschlag', 'Vertrag', 'Verbrauch']);
      await expect(tile(page, 'METER').getByRole('button').first()).toContainText(reading);
      // Swiper marks the slide it stands at as active and the one after it as next. The first has
      // to be open and the second not, which places the slider at the next deduction and not
      // merely somewhere in the list.
      await expect(tile(page, 'PAYMENT').locator('.swiper-slide-active')).toContainText('Offen');
      await expect(tile(page, 'PAYMENT').locator('.swiper-slide-next')).not.toContainText('Offen');
      await expect(tile(page, 'CONTRACT')).toContainText(product);
      await expect(tile(page, 'CONSUMPTION')).toContainText('kWh mehr als letztes Jahr');
      await expect(page.locator('nuvra-deals-slider')).toContainText('THG-Prämie');

      // The wait starts before the click and is awaited after it; started later, it could miss the
      // download.
      const file = page.waitForEvent('download');
      await tile(page, 'INVOICE').getByRole('button').first().click();
      expect((await file).suggestedFilename()).toMatch(/^Rechnung_\d+_.*\.pdf$/);
    });

    test('turns only the tile of a source that fails', async ({ page, control, allowError }) => {
      allowError(/meterhistory\.service|consumption\.service/);
      // The two sources fail in different ways, one with an error status and the other with a web
      // page in place of data. Both have to end in the same message, while contract and deductions
      // stay as they are.
      await control.answer({ method: 'GET', path: '/meterhistory', status: 500, times: 5 });
      await control.answer({ method: 'GET', path: '/privateconsumption_v2', body: '<html>', times: 5 });
      await startAs(page, customer);
      await expect(tile(page, 'METER')).toContainText('Leider ist ein Fehler');
      await expect(tile(page, 'CONSUMPTION')).toContainText('Leider ist ein Fehler');
      await expect(tile(page, 'CONTRACT')).toContainText(product);
      await expect(tile(page, 'PAYMENT')).toContainText('fällig');
      await control.reset();
      // One link is clicked, in the METER tile, but the CONSUMPTION tile has to recover with it.
      await tile(page, 'METER').getByRole('link', { name: 'Neu laden' }).click();
      await expect(tile(page, 'METER')).toContainText(reading);
      await expect(tile(page, 'CONSUMPTION')).toContainText('kWh mehr als letztes Jahr');
    });
  });
}

test('a customer who is still switching is told so in place of the tiles', async ({ page, control }) => {
  await control.customer('nx', { nx: [{ deliveryStatus: 'SWITCH_TO_NUVRA' }] });
  await startAs(page, 'nx');
  await expect(page.getByText('Ihr Vertrag wird bald in Belieferung sein.')).toBeVisible();
  await expect(page.getByText('Ihre persönlichen Angebote')).toBeVisible();
  await expect(page.getByText('Kacheln anpassen')).toHaveCount(0);
});

test('the tiles are chosen and ordered by finger and keyboard, and stay so after a restart', async ({ page }) => {
  await startAs(page, 'nx');
  await page.getByText('Kacheln anpassen').click();
  const editor = page.locator('app-edit-tile');
  // The accessible name of a grip starts with the tile's name and a comma and also tells its
  // place, so the pattern is tied to the start and still matches after a move.
  const grip = (name: string) => editor.getByRole('button', { name: new RegExp(`^${name},`) });
  await editor.getByText('Rechnung').click();
  await editor.getByText('Profil').click();

  await grip('Profil').focus();
  // One press lifts Profil from place 6 to 5, above Verbrauch. Dragging Vertrag to the top then
  // gives Vertrag, Rechnung, Zählerstand, Abschlag, Profil, Verbrauch; without the unticked
  // Rechnung, that is the list in `chosen`.
  await page.keyboard.press('ArrowUp');
  await expect(grip('Profil')).toHaveAccessibleName(/Platz 5/);
  // Focus has to survive the reordering, or a second key press would go nowhere.
  await expect(grip('Profil')).toBeFocused();

  // Both places are measured before the drag, because rows shift once one is lifted.
  const [from, to] = [(await grip('Vertrag').boundingBox())!, (await grip('Rechnung').boundingBox())!];
  await page.mouse.move(from.x + 20, from.y + 20);
  await page.mouse.down();
  // The way is split into eight moves, and one more pixel follows after a frame, so that the list
  // gets a further event once it has taken up the drag. The transform has to hold a value from
  // -100 to -199 before the button is released, or the row would drop too early.
  await page.mouse.move(to.x + 20, to.y + 10, { steps: 8 });
  await nextFrame(page);
  await page.mouse.move(to.x + 21, to.y + 10);
  await nextFrame(page);
  await expect(editor.locator('.reorder-selected')).toHaveCSS('transform', /-1\d\d/);
  await page.mouse.up();
  await expect(grip('Vertrag')).toHaveAccessibleName(/Platz 1/);

  await editor.getByText('Speichern').click();
  const chosen = ['Vertrag', 'Zählerstand', 'Abschlag', 'Profil', 'Verbrauch'];
  await expect(headings(page)).toHaveText(chosen);
  await expect(tile(page, 'PROFILE')).toContainText('Lindenallee 12, 14467 Potsdam');

  // Another account on the same page gets the same tiles, so the choice belongs to the device and
  // not to the customer.
  await startAs(page, 'legacy');
  await expect(headings(page)).toHaveText(chosen);
});

test('a pull brings the offer that depends on the contracts, also where no tile shows them', async ({
  page,
  control,
  allowError,
}) => {
  allowError(/contract\.service/);
  const layout = JSON.stringify([{ key: 'CONTRACT', active: false }]);
  // The script is passed as text so that the layout can be put into it. JSON uses double quotes,
  // which leaves the single quotes around it intact.
  await page.addInitScript(`if (location.host) localStorage['CapacitorStorage.dashboardLayout'] = '${layout}'`);
  await control.answer({ method: 'GET', path: '/contracts', status: 500, times: 9 });
  await startAs(page, 'nx');
  await expect(page.locator('nuvra-deals-slider')).toContainText('THG-Prämie');
  await expect(page.locator('nuvra-deals-slider')).not.toContainText('Ihr neuer Tarif');
  await control.reset();
  // The refresher's event is sent directly, without a gesture. The contracts have to load again
  // although their tile is switched off, because the tariff offer depends on them.
  await page.locator('app-nx-dashboard ion-refresher').dispatchEvent('ionRefresh');
  await expect(page.locator('nuvra-deals-slider')).toContainText('Ihr neuer Tarif');
});

test('greeting and placeholders wait for neither chart nor slider, and nothing jumps when all arrives', async ({
  page,
}) => {
  // The promise runs its callback at once, so `release` is set before use; the `!` tells this to
  // the compiler, which cannot see it.
  let release!: () => void;
  const released = new Promise<void>((resolve) => (release = resolve));
  await page.route(/\/contracts\/\d+\//, (route) => released.then(() => route.continue()));
  await page.route(/\/chunk-.*\.js$/, async (route) => {
    const response = await route.fetch();
    // Chunks are recognised by their content: the names of these options of Swiper and Chart.js
    // stay readable in a built script, whatever the file is called. Other chunks are passed on as
    // soon as they are fetched.
    if (/slidesPerGroupSkip|barPercentage/.test(await response.text())) await released;
    await route.fulfill({ response });
  });
  await startAs(page, 'nx');
  await expect(page.getByTestId('greeting')).toContainText('Anna Ahrens');
  await expect(tile(page, 'METER').locator('ion-skeleton-text').first()).toBeVisible();

  // Observing starts once the placeholders stand, so earlier shifts do not count. The handle
  // refers to the array in the page, which goes on filling until `jsonValue` reads it after slider
  // and chart have arrived.
  const shifts = await page.evaluateHandle(() => {
    const values: number[] = [];
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) values.push((entry as unknown as { value: number }).value);
    }).observe({ type: 'layout-shift' });
    return values;
  });
  release();
  await expect(tile(page, 'PAYMENT').locator('.swiper-slide-active')).toContainText('Offen');
  await expect(tile(page, 'CONSUMPTION').locator('canvas[width]')).toBeAttached();
  expect((await shifts.jsonValue()).reduce((sum, value) => sum + value, 0)).toBeLessThan(0.1);
  // Requests may still be held up in a handler when the test ends; their errors are of no
  // interest.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

// With the twelfth of twelve deductions due, the slider cannot move far enough to make that card
// active, so it carries the class of the next slide and has to be fully opaque all the same.
test('the next deduction is not pale where it is the last card', async ({ page }) => {
  await startAs(page, 'landlord');
  await expect(tile(page, 'PAYMENT').locator('.swiper-slide-next')).toContainText('12 von 12');
  await expect(tile(page, 'PAYMENT').locator('.swiper-slide-next')).toHaveCSS('opacity', '1');
});

test('a pop-up waits for the question how to keep the login, and asks once, over the dashboard', async ({
  page,
  control,
}) => {
  const popUp = page.locator('app-oko');
  // Each call needs a new number, as its appearance in the tile is the proof that the reload is
  // done. It has to stay below 1000, since larger readings are shown with a point, as in 11.846
  // kWh.
  const reloadWith = async (reading: number) => {
    const meterhistory = [{ readingResult: reading }];
    await control.customer('campaigns', { nx: [{ resources: { meterhistory } }] });
    await page.locator('app-nx-dashboard ion-refresher').dispatchEvent('ionRefresh');
    await expect(tile(page, 'METER')).toContainText(`${reading} kWh`);
  };
  await openApp(page);
  await chooseCustomer(page, 'campaigns');
  await expect(page.getByTestId('save-login-options')).toBeVisible();
  await expect(tile(page, 'METER')).toContainText('kWh');
  // The reading has arrived by now, so the pop-up is held back by the open question and not by
  // missing data.
  await expect(popUp).toHaveCount(0);
  await page.getByTestId('save-login-options').click();
  await expect(popUp).toBeVisible();
  // Escape goes to the focused element, so the key has to wait until focus is inside the pop-up.
  await page.waitForFunction(() => document.activeElement?.closest('ion-modal:has(app-oko)'));
  await page.keyboard.press('Escape');
  await expect(popUp).toHaveCount(0);

  // Neither a reload, nor another screen, nor the way back with a further reload may bring the
  // pop-up again.
  await reloadWith(901);
  await tab(page, 'Mehr').click();
  await goTo(page, '/tabs/menu/profile/nx');
  await expect(shown(page, 'helga.winter@example.com').first()).toBeVisible();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await tab(page, 'Startseite').click();
  await reloadWith(902);
  await expect(page.locator('ion-modal')).toHaveCount(0);
});

test('an invoice without an amount is no credit, and shows its number', async ({ page, control }) => {
  // The record has no amount at all; a missing amount taken for zero or less could pass as a
  // credit.
  await control.answer({ method: 'GET', path: '/invoices', body: [{ id: '815', dueDate: '2026-01-05', links: [] }] });
  await startAs(page, 'nx');
  await expect(page.locator('app-invoice-tile nuvra-card')).toContainText(/Rechnungs.*815/);
  await expect(page.locator('app-invoice-tile')).not.toContainText('Guthaben');
});
