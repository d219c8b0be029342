/// <reference types="vite/client" />
import * as families from './schemes';
import type { Family, SchemeRecord } from './schemes/family';
import { toUpperSnake } from './strings';
import sheet from './tokens.css?raw';

export const THEME_COLORS =
  'bright dark red turquoise limeyellow bordeaux white ultralightgrey lightgrey middlegrey darkgrey black'.split(' ');

const steps = Array.from({ length: 19 }, (_, step) => 5 * (step + 1));
const series = ['shade-1', 'shade-2', 'tint-1', 'tint-2', ...steps, ...steps.map((step) => `opacity-${step}`)];
const active = ['red', 'lightgrey', 'turquoise', 'bordeaux', 'limeyellow', 'darkgrey', 'middlegrey'];
const single = 'white-tabbar-color dark-tabbar-color limeyellow-dark bordeaux-dark turquoise-dark violet-dark'.split(
  ' ',
);

const BACKGROUND_COLORS = THEME_COLORS.map((base) => `nuvra-${base}`);
const NUVRA_COLORS = [
  ...BACKGROUND_COLORS,
  ...BACKGROUND_COLORS.flatMap((base) => series.map((suffix) => `${base}-${suffix}`)),
  ...active.map((base) => `nuvra-${base}-active`),
  ...[...single, 'limeyellow-light', 'transparent'].map((name) => `nuvra-${name}`),
];
const colors = [...NUVRA_COLORS, ...BACKGROUND_COLORS.map((base) => `${base}-font`)];

const componentVariables = Array.from(sheet.matchAll(/--(nuvra-(?!font:).+):/g), ([, name]) => name!).filter(
  (name) => !colors.includes(name),
);

const members = (prefix: string, tokens: string[]) =>
  Object.fromEntries(tokens.map((token) => [prefix + toUpperSnake(token.replace('nuvra-', '')), token]));

interface SchemeTableEntry {
  schemeName: string;
  scheme: SchemeRecord;
}

const schemeTables = Object.entries<Family>(families).map(([family, { schemes }]) => [
  `${toUpperSnake(family)}_SCHEMES`,
  Object.entries(schemes).map(([schemeName, scheme]): SchemeTableEntry => ({ schemeName, scheme })),
]);

/**
 * The colour vocabulary by name, `COLOR_RED_ACTIVE` for 'nuvra-red-active', for tools and tests. Elements write the
 * tokens themselves, so that no bundle carries this.
 */
export const DesignTokens: Readonly<Record<string, unknown>> = Object.freeze({
  __proto__: null,
  ...members('COLOR_', colors),
  ...members('', componentVariables),
  ...Object.fromEntries(schemeTables),
  NUVRA_COLORS,
  THEME_COLORS,
  BACKGROUND_COLORS,
  DEFAULT_PAGE_BACKGROUND_COLOR: 'nuvra-white',
  SCHEME_ALIAS_CONFIG: {},
});
