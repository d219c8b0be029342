/*
 * Writes figures in the manner of a language and plans the steps of a count up to them.
 */
import type { Localization } from '../../foundations/languages';

export interface Marks {
  separator: string;
  decimal: string;
}

const dotted: Marks = { separator: '.', decimal: ',' };
const spaced: Marks = { separator: '\u00a0', decimal: ',' };

export const NumberTexts: Localization<Marks> = {
  en: { separator: ',', decimal: '.' },
  de: dotted,
  sv: spaced,
  nl: dotted,
  it: dotted,
  hu: spaced,
  da: dotted,
  fr: spaced,
  es: dotted,
  pl: spaced,
  ro: dotted,
  hr: dotted,
  cs: spaced,
  sl: dotted,
};

/**
 * The decimal mark is replaced first, while the only dot is the decimal point: 1234.5 becomes
 * 1234.50, then 1234,50, then 1.234,50 in German.
 */
export function formatFigure(value: number, decimals: boolean, { separator, decimal }: Marks): string {
  const digits = decimals ? value.toFixed(2) : String(Math.round(value));
  return digits.replace('.', decimal).replace(/\B(?=(\d{3})+(?!\d))/g, separator);
}

/** In ms. */
export const countDuration = 2000;

/** Where the count up to a value starts, and how many ms lie between two of its steps. */
export function planCount(value: number): { start: number; tick: number } {
  // 50 starts at 40 and 95 at 86, whose 9 steps give 2000 / 9, so 222 ms. For 1000 the 100 steps
  // would give 20 ms, which is raised to 50.
  const start = value < 10 ? 0 : value < 95 ? value - 10 : Math.round(value * 0.9);
  const steps = Math.max(1, Math.abs(value - start));
  return { start, tick: Math.max(50, Math.floor(countDuration / steps)) };
}
