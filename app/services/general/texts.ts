import { inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';

export type TextOf = (key: string | null | undefined, values?: Record<string, string | number>) => string;

/** Looks texts up at once. A backend's code without a text shows as it came, and a missing code as nothing. */
export function injectTexts(): TextOf {
  const translate = inject(TranslateService);
  return (key, values) => {
    if (!key) return '';
    const text: unknown = translate.instant(String(key), values);
    return typeof text === 'string' ? text : key; // a code may be the name of a whole group of texts
  };
}

/** The key, or the other one if there is no text for it: a backend's code may be new. */
export const knownKey = (text: TextOf, key: string, otherwise: string): string => (text(key) === key ? otherwise : key);

/** What a group of texts calls a backend's code. One that it doesn't know shows as it came, and a missing one as nothing. */
export function textOfCode(text: TextOf, group: string, code: string | null | undefined): string {
  const key = `${group}.${code}`;
  const known = code ? text(key) : '';
  return known === key ? code! : known;
}
