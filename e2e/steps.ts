import { site } from './find';
import type { Step } from './walk';

export const tap =
  (text: string | RegExp): Step =>
  ({ here }) =>
    here.getByText(text).filter({ visible: true }).first().click();

export const tapOn =
  (selector: string, hasText?: string): Step =>
  ({ here }) =>
    here.locator(selector, { hasText }).filter({ visible: true }).first().click();

export const press =
  (name: string | RegExp): Step =>
  ({ here }) =>
    here.getByRole('button', { name }).first().click();

export const fill =
  (name: string, text: string): Step =>
  ({ here }) =>
    here.getByRole('textbox', { name }).or(here.getByRole('spinbutton', { name })).first().fill(text);

export const tick =
  (name: string): Step =>
  ({ here }) =>
    here.getByRole('checkbox', { name }).press('Space');

/** In the screen's first dropdown. */
export const choose =
  (name: string): Step =>
  async ({ here }) => {
    await here.locator('nuvra-ui-dropdown').first().click();
    await here.getByRole('option', { name }).first().click();
  };

export const tab =
  (name: string): Step =>
  ({ page }) =>
    page.getByRole('tab', { name }).last().click();

export const segment = (name: string) => tapOn('ion-segment-button', name);

/** On the supplier's site inside the app. */
export const tapOnSite =
  (text: string): Step =>
  ({ page }) =>
    site(page).getByText(text).click();
