import { formatNumber, registerLocaleData } from '@angular/common';
import de from '@angular/common/locales/de';

registerLocaleData(de);

/** A backend's number, which may have come as a text; nothing for what is none. */
export function readNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** "1.234,5", with `digits` as the number pipe takes them; the empty text for what is no number. */
export function germanNumber(value: unknown, digits?: string): string {
  const number = readNumber(value);
  return number === undefined ? '' : formatNumber(number, 'de-DE', digits);
}

/** "1.234,50 €"; the empty text for what is no amount. */
export function germanAmount(value: unknown, currency = '€'): string {
  const amount = germanNumber(value, '1.2-2');
  return amount && `${amount} ${currency}`;
}
