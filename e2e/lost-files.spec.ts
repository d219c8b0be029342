/*
 * Checks that a web component still appears when the script it is loaded from on demand fails to
 * arrive. Both tests build the same small page with openPage, which sets how many requests for
 * that script are aborted, then look at the visible text and the hydrated attribute. One loss is
 * made up for unaided; two leave the bare content standing until the element is moved within the
 * document.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './test';

/** A web page with an element around another, whose file gets lost so many times. */
async function openPage(page: Page, lost: number): Promise<void> {
  await page.route('/page.html', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<script type="module" src="/nuvra-ui/nuvra-ui.esm.js"></script>
        <nuvra-ui-box><nuvra-ui-text>Gut zu wissen</nuvra-ui-text><p slot="other">Strom</p></nuvra-ui-box>`,
    }),
  );
  // The count is shared by all requests of the page: with 2, the first two are aborted and the
  // third goes through.
  await page.route('**/nuvra-ui-box.entry.js*', (route) => (lost-- > 0 ? route.abort() : route.continue()));
  await page.goto('/page.html');
}

const lostFile = /dynamically imported module/;
const box = (page: Page) => page.locator('nuvra-ui-box');

test('an element is drawn although its file got lost once', async ({ page, allowError }) => {
  allowError(lostFile);
  await openPage(page, 1);
  await expect(page.getByText('Gut zu wissen')).toBeVisible();
  await expect(box(page)).toHaveAttribute('hydrated');
});

test('an element that can’t be drawn shows its content, until it is placed again', async ({ page, allowError }) => {
  allowError(lostFile);
  allowError(/Constructor for "nuvra-ui-box/);
  await openPage(page, 2);
  await expect(page.getByText('Gut zu wissen')).toBeVisible();
  await expect(page.getByText('Strom')).toBeVisible();
  // nobody waits for it
  await box(page).evaluate((element: HTMLElement & { componentOnReady(): Promise<unknown> }) =>
    element.componentOnReady().then(() => {}),
  );
  // Appending an element that is already in the document moves it, so it is disconnected and
  // connected again, which sets off the third request.
  await box(page).evaluate((element) => document.body.append(element));
  await expect(box(page)).toHaveAttribute('hydrated');
  await expect(page.getByText('Gut zu wissen')).toBeVisible();
  await expect(page.getByText('Strom')).toBeHidden(); // as the element has it
});
