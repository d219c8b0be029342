import type { Locator, Page } from '@playwright/test';

type Within = Page | Locator;

/** Pages that were left stay in the document, hidden. */
export const shown = (within: Within, text: string | RegExp) => within.getByText(text).filter({ visible: true });

export const button = (within: Within, name: string | RegExp) => within.getByRole('button', { name });

/** For a text or for a number. */
export const field = (within: Within, name: string) =>
  within.getByRole('textbox', { name }).or(within.getByRole('spinbutton', { name }));

/** The new prepayment, beside its slider. */
export const amountField = (within: Within) => within.locator('app-amount-entry').getByRole('textbox');

export const segment = (within: Within, name: string) =>
  within.locator('ion-segment-button', { hasText: name }).filter({ visible: true });

/** A segment has the role of a tab too. */
export const tab = (page: Page, name: string) => page.locator('ion-tab-button', { hasText: name });

/** Names the selected account, and leads to the others. */
export const accountHeader = (within: Within) => within.getByTestId('contract-header').filter({ visible: true });

/** What lies over the app: the in-app browser, the scanner, the chat. */
export const overlay = (page: Page) => page.frameLocator('dialog iframe');

/** The supplier's site inside the app. */
export const site = (page: Page) => page.frameLocator('ion-app > iframe');
