import { expect, test } from 'vitest';
import { members } from '../test/members';
import { DesignTokens, THEME_COLORS } from './colors';
import * as families from './schemes';
import type { Family, SchemeRecord } from './schemes/family';
import { toUpperSnake } from './strings';
import sheet from './tokens.css?raw';

const values = new Map(
  Array.from(sheet.matchAll(/--(nuvra-(?!font:).+): (.+);/g), ([, name, value]) => [name!, value!]),
);
const isToken = (value: unknown): value is string => typeof value === 'string' && value.startsWith('nuvra-');

test('the sheet defines every colour, and nothing besides but the variables of single elements', () => {
  const colors = Object.entries(DesignTokens).flatMap(([name, token]) =>
    isToken(token) && name === `COLOR_${toUpperSnake(token.slice(6))}` ? [token] : [],
  );
  expect(colors.filter((token) => !values.has(token))).toEqual([]);
  const elements = Object.keys(members).map((tag) => `${tag.replace('-ui', '')}-`);
  const others = [...values.keys()].filter((token) => !colors.includes(token));
  expect(others.filter((token) => !elements.some((element) => token.startsWith(element)))).toEqual([]);
});

test('the vocabulary knows only its own names, and stays as it is', () => {
  expect(DesignTokens['COLOR_TURQUOISE_DARK_FONT'] ?? DesignTokens['toString']).toBeUndefined();
  expect(() => Object.assign(DesignTokens, { COLOR_RED: 'nuvra-blue' })).toThrow();
});

test('a faded colour is its base with that much of it left', () => {
  const channels = (hex: string) => [1, 3, 5].map((at) => parseInt(hex.slice(at, at + 2), 16)).join(', ');
  for (const base of THEME_COLORS)
    for (let step = 5; step < 100; step += 5)
      expect(values.get(`nuvra-${base}-opacity-${step}`)).toBe(
        `rgba(${channels(values.get(`nuvra-${base}`)!)}, ${step / 100})`,
      );
});

test('every family of schemes is listed', () => {
  const files = import.meta.glob<Record<string, Family>>('./schemes/!(index|family).ts', { eager: true });
  const written = Object.values(files).flatMap((file) => Object.values(file));
  expect(written.filter((family) => !Object.values<Family>(families).includes(family))).toEqual([]);
});

test('every scheme names colours that exist, and every background a scheme that exists', () => {
  for (const [name, { schemes, on }] of Object.entries<Family>(families)) {
    const roles = Object.values(schemes).flatMap((scheme) => Object.values(scheme));
    expect(
      roles.filter(isToken).filter((token) => !values.has(token)),
      name,
    ).toEqual([]);
    expect(Object.keys(schemes), name).toEqual(expect.arrayContaining(Object.values(on)));
  }
});

test.each<[SchemeRecord, SchemeRecord]>([
  [
    families.button.schemes.red,
    { primaryBackgroundColor: 'nuvra-red', primaryBackgroundHoverColor: 'nuvra-red-active' },
  ],
  [families.button.schemes.darkgreyCarrier, { inverted: false, carrierbutton: true }],
  [families.errorMessage.schemes.turquoiseDark, { backgroundColor: 'nuvra-turquoise-dark', contentColor: undefined }],
  [families.icon.schemes.limeyellowLight, { color: 'nuvra-limeyellow-light' }],
  [families.steps.schemes.redOnWhite, { activeSeparatorColor: undefined, inactiveSeparatorColor: undefined }],
  [
    families.step.schemes.turquoise,
    { activeStepMobileBorder: 'nuvra-turquoise-opacity-30', tooltipScheme: 'turquoiseDark' },
  ],
  [
    families.fileUpload.schemes.whiteOnRed,
    { buttonScheme: '/redInverted/', uploadCompleteProgressCircleScheme: undefined },
  ],
  [families.input.schemes.whiteOnRed, { disabledOpacity: 0.6, inputBackground: 'nuvra-transparent' }],
  [families.dropdown.schemes.darkgreyOnLimeyellow, { disabledOpacity: 0.4, optionsBackgroundColor: 'nuvra-bright' }],
  [families.switchToggle.schemes.darkgrey, { isInverted: true, disabledCheckedColor: 'nuvra-darkgrey-opacity-60' }],
  [families.answerCard.schemes.middlegrey, { iconColor: 'nuvra-middlegrey-font', footTextColor: 'nuvra-darkgrey' }],
  [families.section.schemes.transparent, { bgColor: 'nuvra-transparent', footerSeparatorColor: undefined }],
  [families.clickableImage.schemes.white, { buttonScheme: 'discreetDark', tooltipScheme: 'white' }],
  [families.contextMenu.schemes.white, { backgroundColor: 'nuvra-white', labelColor: 'nuvra-white-font' }],
  [families.contentAggregator.schemes.redInverted, { color: undefined }],
  [families.promoFlag.schemes.bordeauxDark, { cornerColor: 'nuvra-bordeaux-shade-2', textColor: 'nuvra-white' }],
  [families.stage.schemes.red, { contentBoxBackgroundColorBlurred: 'nuvra-red-opacity-90' }],
  [families.offsetTeaser.schemes.turquoiseDark, { innerBackgroundColor: 'nuvra-turquoise' }],
])('%j has %j', (scheme, roles) => expect(scheme).toMatchObject(roles));
