import * as find from '../find';
import type { Step } from './walk';

// What `find` finds, as steps of a table: each is taken later, on the screen where the walk then stands.

export const tap =
  (text: string | RegExp): Step =>
  ({ here }) =>
    find.shown(here, text).first().click();

export const tapOn =
  (selector: string, hasText?: string): Step =>
  ({ here }) =>
    here.locator(selector, { hasText }).filter({ visible: true }).first().click();

export const press =
  (name: string | RegExp): Step =>
  ({ here }) =>
    find.button(here, name).first().click();

export const fill =
  (name: string, text: string): Step =>
  ({ here }) =>
    find.field(here, name).first().fill(text);

export const fillAmount =
  (amount: string): Step =>
  ({ here }) =>
    find.amountField(here).fill(amount);

export const tick =
  (name: string): Step =>
  ({ here }) =>
    here.getByRole('checkbox', { name }).press('Space');

/** In the dropdown of that name, or else in the screen's first. */
export const choose =
  (option: string, name?: string): Step =>
  async ({ here }) => {
    const dropdown = here.locator(name ? `nuvra-ui-dropdown[name=${name}]` : 'nuvra-ui-dropdown').first();
    await dropdown.click();
    await dropdown.getByRole('option', { name: option }).first().click();
  };

export const openTab =
  (name: string): Step =>
  ({ page }) =>
    find.tab(page, name).click();

/** By key, which takes the focus along; a tap leaves it where it was. */
export const openSegment =
  (name: string): Step =>
  ({ here }) =>
    find.segment(here, name).getByRole('tab').press('Enter');

export const openAccounts: Step = ({ here }) => find.accountHeader(here).click();

/** On the supplier's site inside the app. */
export const tapOnSite =
  (text: string): Step =>
  ({ page }) =>
    find.site(page).getByText(text).click();
