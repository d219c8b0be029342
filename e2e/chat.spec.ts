/*
 * Drives the chat button through real screens and checks the sheet it opens, both with the chat on
 * offer and without it. What the backend, the remote settings and the device report is set through
 * the control fixture, and the page is then watched for the outcome. Rigged answers and settings
 * must be in place before the click, reload or resume that reads them. One helper finds the button
 * afresh at each use, so the tests can follow it across pages.
 */
import type { Page } from '@playwright/test';
import { overlay } from './find';
import { goTo } from './go-to';
import { startAtMore } from './sign-in';
import { expect, test } from './test';

/**
 * Hidden copies are filtered out, so an action finds one element even if a page in the background
 * holds another button. With no visible copy the locator matches nothing, which toBeHidden accepts
 * too.
 */
const button = (page: Page) => page.getByTestId('chat').filter({ visible: true });

test('the agent is told who chats, and nothing once the customer has signed out', async ({ page }) => {
  await startAtMore(page, 'legacy');
  await button(page).dblclick();
  await page.getByText('Chat starten').click();
  await expect(overlay(page).getByText(/WKCId__c: 7000318840\s*IsNXMode__c: false/)).toBeVisible();
  await page.getByText('Fertig').click();
  await expect(page.locator('ion-modal')).toHaveCount(0);

  await page.getByTestId('logout').click();
  await page.getByTestId('confirm-logout').click();
  await expect(page.getByTestId('logout')).toBeHidden();
  // The key press stands in for a click here, so the button must also work from the keyboard.
  await button(page).press('Enter');
  await page.getByText('Chat starten').click();
  await expect(overlay(page).getByText('Ohne Angaben zur Person')).toBeVisible();
});

test('the sheet says why there is no chat just now', async ({ page, control, allowError }) => {
  allowError(/./);
  await page.goto('/');
  await control.answer({ method: 'GET', path: '/chat/availability', status: 500 });
  await button(page).click();
  await expect(page.getByText('Der LiveChat kann aktuell nicht verwendet werden')).toBeVisible();

  await control.answer({ method: 'GET', path: '/chat/availability', body: { available: false } });
  await button(page).click();
  await expect(page.getByText('Voll unter Strom')).toBeVisible();
  await expect(page.getByText(/Chat starten|Kontaktformular/)).toHaveCount(0);

  // From 0:00 to 0:00 leaves no open hour on any day, so the closing text appears at whatever time
  // the test runs, although isAvailable is true.
  const closed = { from: '0:00', to: '0:00' };
  const businessHours = { weekdays: closed, weekend: closed, offTimeText: 'Wir schlafen.' };
  await control.remoteConfig('salesforceChatSettings', { isAvailable: true, businessHours });
  await page.reload();
  await button(page).click();
  await expect(page.getByText('Wir schlafen.')).toBeVisible();
  await page.getByText('Kontaktformular').click();
  await expect(overlay(page).getByRole('heading', { name: 'Email' })).toBeVisible();
});

test('the button stays where a finger has put it, on every screen', async ({ page, context }) => {
  await startAtMore(page, 'nx');
  // A trial click waits until the button is visible and has stopped moving, but does not press it.
  // Without it the box could be measured mid-animation.
  await button(page).click({ trial: true });
  const { x, y } = (await button(page).boundingBox())!;
  // Playwright's own touchscreen only taps, so the drag is sent as raw touch events through the
  // Chromium protocol.
  const phone = await context.newCDPSession(page);
  await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 30, y: y + 30 }] });
  await phone.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x: 100, y: 200 }] });
  // The button centres itself under the finger: 58 + 84 / 2 = 100 and 158 + 84 / 2 = 200. The 30
  // pixels at which it was first gripped do not count.
  await expect.poll(() => button(page).boundingBox()).toEqual({ x: 58, y: 158, width: 84, height: 84 });
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // Once released it moves to the left edge. This place is the one that must survive the page
  // changes below.
  await expect.poll(() => button(page).boundingBox()).toMatchObject({ x: 0, y: 75 });

  await page.getByRole('button', { name: 'Einstellungen' }).click();
  await expect(page.getByTestId('logout')).toBeHidden();
  await expect.poll(async () => (await button(page).boundingBox())?.x).toBe(0);
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.locator('app-settings nuvra-back-button button').click(); // it does not lie on the way back
  await expect.poll(() => button(page).boundingBox()).toMatchObject({ x: 0, y: 75 });
});

test('the button gives way to the keyboard, and goes when the supplier closes the chat', async ({ page, control }) => {
  // The clock has to be replaced before the page loads, so that the app's timers run on it and two
  // minutes can pass at once further down.
  await page.clock.install();
  await page.goto('/');
  await expect(button(page)).toBeVisible();
  await control.device({ keyboard: true });
  await expect(button(page)).toBeHidden();
  await control.device({ keyboard: false });
  await expect(button(page)).toBeVisible();

  await control.remoteConfig('salesforceChatSettings');
  await page.clock.fastForward('02:00');
  // Leaving and resuming the app comes after the time jump; the button is expected to go only
  // after both.
  await control.device({ active: false });
  await control.device({ active: true });
  await expect(button(page)).toBeHidden();
});

test('the web view leaves the button free, and gives way to its sheet', async ({ page }) => {
  await startAtMore(page, 'nx');
  await goTo(page, '/tabs/menu/iframe?linkUrlApp=/de/produktwechsel');
  const site = page.locator('ion-app > iframe');
  await expect(site).toBeVisible();
  // The point is the middle of the 84 pixel wide button, 2 pixels below its top edge, so even its
  // rim must not be covered by the iframe.
  await button(page).click({ position: { x: 42, y: 2 } });
  await expect(site).toBeHidden();
  await page.getByText('Schließen').click();
  await expect(site).toBeVisible();
});
