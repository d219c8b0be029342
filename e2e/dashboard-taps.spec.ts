/*
 * Taps, swipes and pulls on the dashboard, checked by where they lead. The tests start from the
 * dashboard of a sample account, act on a tile, card or offer, check the address or the open pane,
 * and return through `goHome`, whose wait for the greeting keeps the next step from acting on the
 * screen being left. Cards and offers are clicked by a dispatched event, buttons and links by a
 * real click. The touch tests at the end hold a drag open, so that they can look at the page
 * before the finger is lifted.
 */
import type { Locator, Page } from '@playwright/test';
import { tab } from './find';
import { drag } from './finger';
import { switchTo } from './go-to';
import { openMeter } from './meter';
import { reports } from './sent';
import { signIn, startAs } from './sign-in';
import { expect, test } from './test';

/**
 * Elements that are in the page but hidden are left out, since Playwright refuses to act on a
 * locator that matches two elements.
 */
const tile = (page: Page, key: string) => page.getByTestId(`tile-${key}`).filter({ visible: true });
/**
 * The checks on this locator are strict, so they also fail when two panes are open at once.
 */
const openPane = (page: Page) => page.getByRole('button', { expanded: true });
const teaser = (page: Page, title: string) => page.locator('.teaser', { hasText: title }).filter({ visible: true });

async function goHome(page: Page): Promise<void> {
  await tab(page, 'Startseite').click();
  await expect(page.getByTestId('greeting')).toBeVisible();
}

/** A card may lie outside the screen. Gives the day that it names. */
async function tapCard(card: Locator): Promise<string> {
  // The first date in the card's text is taken, such as 05.01.2026. A card without one makes the
  // test throw here, so the invoice card tapped further down needs a date too, although its day is
  // not used.
  const [day] = /\d\d\.\d\d\.\d{4}/.exec(await card.innerText())!;
  await card.dispatchEvent('click');
  return day;
}

for (const customer of ['nx', 'legacy'])
  test.describe(`a tap on the dashboard of ${customer}`, () => {
    test.beforeEach(async ({ page }) => {
      await page.addInitScript(() => {
        // The script runs in each new document, also in blank ones that have no host, where
        // reading localStorage would throw. The layout names PROFILE alone, yet the tests expect
        // the other tiles as well, so a stored layout need not be complete.
        if (location.host) localStorage['CapacitorStorage.dashboardLayout'] = '[{"key":"PROFILE","active":true}]';
      });
      await startAs(page, customer);
      await expect(tile(page, 'PAYMENT')).toContainText('fällig');
    });

    test('opens that reading or deduction, at every visit', async ({ page, control }) => {
      // what stands above the deductions comes after them
      await control.answer({ method: 'GET', path: '/billingplanPermissions_v2', delay: 600, times: 9 });
      for (const key of ['METER', 'PAYMENT']) {
        const cards = tile(page, key).locator('nuvra-card');
        // The last card comes round again after another one, so a screen that reacts to its first
        // visit alone, or keeps the earlier pane open, fails.
        for (const card of [cards.last(), cards.nth(1), cards.last()]) {
          await expect(tile(page, key).getByText('Alle anzeigen')).toBeVisible();
          const day = await tapCard(card);
          await expect(openPane(page)).toContainText(day);
          // The permissions arrive 600 ms late, and what they add pushes the deductions down.
          // Waiting for the button first lets the check of the viewport see the final position.
          if (key === 'PAYMENT') await expect(page.getByRole('button', { name: 'Abschlag anpassen' })).toBeVisible();
          await expect(openPane(page)).toBeInViewport();
          await goHome(page);
        }
      }
    });

    test('leads to the lists, the contract and the profile', async ({ page }) => {
      const lists = { INVOICE: 'inbox', METER: 'my-meter', PAYMENT: 'prepayments' };
      // This `tab` is a path segment and hides the imported helper inside the loop; `goHome` still
      // uses the import.
      for (const [key, tab] of Object.entries(lists)) {
        await tile(page, key).getByText('Alle anzeigen').click();
        await expect(page).toHaveURL(`/tabs/${tab}/${customer}`);
        await expect(openPane(page)).toBeInViewport();
        await goHome(page);
      }
      for (const [key, path] of Object.entries({ CONTRACT: 'my-contract', PROFILE: `profile/${customer}` })) {
        await tile(page, key).getByRole('button').click();
        await expect(page).toHaveURL(`/tabs/menu/${path}`);
        await goHome(page);
      }
    });
  });

test('a cancelled invoice opens in the inbox, and the offers where they point', async ({ page, control }) => {
  await openMeter(page, 'nx');
  await goHome(page);
  await tapCard(tile(page, 'INVOICE').locator('nuvra-card', { hasText: 'Storniert' }));
  await expect(openPane(page)).toContainText('✕');

  // `as const` keeps each pair a tuple, so that `title` is a string and `address` a pattern, not a
  // union of both.
  for (const [title, address] of [
    ['THG-Prämie', /\/tabs\/thg/],
    ['Gemeinsam sparen', /\/tabs\/menu\/nuvra-plus/],
    ['Ihr neuer Tarif', /\/tabs\/menu\/iframe\?linkUrlApp=.*produktwechsel/],
  ] as const) {
    await goHome(page);
    await teaser(page, title).dispatchEvent('click');
    await expect(page).toHaveURL(address);
  }
  // Three offers are clicked, but the list must match in length too, so exactly one click may be
  // reported: that of the tariff offer. Polling allows for a report that arrives late.
  const clicks = async () => (await reports(control)).filter(({ name }) => name === 'click_link');
  await expect
    .poll(clicks)
    .toMatchObject([
      { params: { link_text: 'Tarif wechseln', tool_id: 'product switch teaser', condition: 'Meine Übersicht' } },
    ]);
});

test('after a switch the tiles are those of the other account, with a chart for each contract', async ({ page }) => {
  await openMeter(page, 'both');
  await goHome(page);
  await expect(tile(page, 'CONTRACT')).toContainText('Nuvra Strom Öko 12');
  await switchTo(page, '400655027');
  await expect(tile(page, 'CONTRACT').getByText('Historische Vertragsdaten')).toHaveCount(2);
  await expect(tile(page, 'CONSUMPTION').getByRole('img')).toHaveCount(2);
  await switchTo(page, '400655019');
  await expect(tile(page, 'METER')).toContainText('4.418 m³');
  await expect(tile(page, 'CONSUMPTION').getByRole('img')).toHaveCount(1);
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true });

  test('the editor follows a swipe, and forgets what was ticked', async ({ page }) => {
    await page.goto('/');
    await signIn(page, 'nx');
    await page.getByText('Kacheln anpassen').click();
    await page.locator('ion-modal[data-phase="open"] app-edit-tile').getByText('Profil').click();
    // The finger goes down 500 pixels and stays there until `letGo` is called. The handle has to
    // have followed before that; afterwards the editor closes, and the tick set without saving is
    // gone.
    const letGo = await drag(page, [200, 68], [200, 568]);
    await expect.poll(async () => (await page.locator('.handle').boundingBox())?.y).toBeGreaterThan(400);
    await letGo();
    await expect(page.locator('app-edit-tile')).toHaveCount(0);
    await page.getByText('Kacheln anpassen').click();
    await expect(page.getByRole('checkbox', { name: 'Profil' })).not.toBeChecked();
  });

  test('a long pull loads once, when it is let go', async ({ page, control }) => {
    await openMeter(page, 'nx');
    await goHome(page);
    // A trial click waits until the button is visible, still and uncovered, but does not press it,
    // so the dashboard has settled before the loads are counted.
    await tile(page, 'METER').getByRole('button').first().click({ trial: true });
    const loads = async () => (await control.requests('/invoices')).length;
    // Counted before the drag, so that a load during the pull would add to the one expected on
    // release.
    const before = await loads();
    const letGo = await drag(page, [200, 100], [200, 600]);
    await expect(page.locator('app-nx-dashboard ion-refresher')).toHaveClass(/refresher-ready/);
    await letGo();
    await expect.poll(loads).toBe(before + 1);
  });
});
