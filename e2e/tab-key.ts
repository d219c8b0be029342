import { expect, type Page } from '@playwright/test';
import { button, shown, tab } from './find';
import { startAs } from './sign-in';

/** Runs in the browser. */
function nameOfFocused(): string {
  let element = document.activeElement;
  while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement;
  if (!element || element === document.body) return '';
  return element.ariaLabel || element.textContent.trim() || element.outerHTML;
}

/** The Tab key leads past all of the page or of the sheet on top and back to this control, each time. */
async function expectRounds(page: Page, control: string): Promise<void> {
  const goRound = async () => {
    const passed: string[] = [];
    while (passed.at(-1) !== control && passed.length < 30) {
      await page.keyboard.press('Tab');
      passed.push(await page.evaluate(nameOfFocused));
    }
    return passed.filter(Boolean); // a browser may pass its own controls too
  };
  expect(await goRound()).toContain(control);
  await expect(async () => {
    const round = await goRound();
    expect(round.length).toBeGreaterThan(3); // on a busy machine the fields are still to be drawn
    expect(await goRound()).toEqual(round);
  }).toPass({ timeout: 20_000 });
}

/** A journey for each engine, since each has an order of its own. */
export async function tabRoundPageAndSheet(page: Page): Promise<void> {
  await startAs(page, 'nx');
  await tab(page, 'Mehr').click();
  await button(page, 'Profil').press('Enter');
  const form = shown(page, 'Accountdaten bearbeiten');
  await form.waitFor();
  await expectRounds(page, 'Accountdaten bearbeiten');
  await form.click();
  await page.locator('ion-modal[data-phase=open]').waitFor();
  await expectRounds(page, 'Schließen');
}
