import type { Page } from '@playwright/test';
import type { Platform } from './phone';

/**
 * Opens the on-screen keyboard for the field that has the focus, and hands back what its own key does. Each phone tells of
 * it and makes room for it in an order of its own.
 */
export async function openKeyboard(page: Page, phone: Platform): Promise<() => Promise<void>> {
  const { width, height } = page.viewportSize()!;
  const keyboardHeight = Math.round(height * 0.4);
  const resize = (to: number) => page.setViewportSize({ width, height: to });
  const tell = (name: string, data = {}) =>
    page.evaluate(([event, more]) => dispatchEvent(Object.assign(new Event(event), more)), [name, data] as const);

  // @capacitor/keyboard, Keyboard.m:233; @capacitor/android, SystemBars.java:194, before Keyboard.java:89
  if (phone === 'android') await resize(height - keyboardHeight);
  await tell('keyboardWillShow', { keyboardHeight });
  await tell('keyboardDidShow', { keyboardHeight });
  if (phone === 'ios') await resize(height - keyboardHeight);

  return async () => {
    // the field keeps the focus on Android only
    if (phone === 'ios') await page.evaluate(() => (document.activeElement as HTMLElement).blur());
    // Keyboard.m:208: the event waits for the next turn, the web view for 10 ms
    if (phone === 'ios') await tell('keyboardWillHide');
    await resize(height);
    if (phone === 'android') await tell('keyboardWillHide');
    await tell('keyboardDidHide');
  };
}
