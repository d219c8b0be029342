import type { CDPSession, Page } from '@playwright/test';
import { switchTo } from './go-to';
import { startAs } from './sign-in';
import { expect, test } from './test';

/** To the other backend, within it, and back. Each account's dashboard and one more tab are looked at. */
const round = [
  { account: '400655019', tab: 'my-meter' },
  { account: '400655027', tab: 'inbox' },
  { account: '400655019', tab: 'menu' },
  { account: '210091338', tab: 'prepayments' },
];

async function visit(page: Page, { account, tab }: (typeof round)[number]): Promise<void> {
  const shown = page.locator('ion-tabs .ion-page:not(.ion-page-hidden, .ion-page-invisible)');
  await switchTo(page, account);
  for (const name of [tab, 'dashboard']) {
    await expect(shown).toHaveCount(1);
    const left = await shown.evaluate(({ localName }) => localName);
    await page.locator(`#tab-button-${name}`).click();
    await expect(page.locator(left)).toBeHidden(); // the address changes before the page does
    await expect(page).toHaveURL(new RegExp(`/tabs/${name}`));
    await expect(shown).toHaveCount(1);
    await expect(shown.locator('ion-skeleton-text').filter({ visible: true })).toHaveCount(0);
  }
}

/** What the browser can't forget, in the document or not. */
async function kept(protocol: CDPSession): Promise<{ nodes: number; listeners: number }> {
  await protocol.send('HeapProfiler.collectGarbage');
  const { nodes, jsEventListeners } = await protocol.send('Memory.getDOMCounters');
  return { nodes, listeners: jsEventListeners };
}

test('twenty switches of account leave no nodes or listeners behind', async ({ page, context }) => {
  test.setTimeout(240_000);
  const protocol = await context.newCDPSession(page);
  await startAs(page, 'both');
  // the first round fetches the code, and leaves a page in each tab
  for (const stop of round) await visit(page, stop);
  const before = await kept(protocol);

  for (let turn = 0; turn < 5; turn++) for (const stop of round) await visit(page, stop);

  // less than one for each switch: what was fetched ahead meanwhile may have added a few
  await expect(async () => {
    const after = await kept(protocol);
    expect(after.nodes - before.nodes, 'more nodes').toBeLessThan(20);
    expect(after.listeners - before.listeners, 'more listeners').toBeLessThan(20);
  }).toPass({ timeout: 10_000 });
});
