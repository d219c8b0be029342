/// <reference types="vite/client" />
import { expect, test } from 'vitest';
import { members } from './members';

type Members = Record<string, [flags: number, attribute?: string]>;
/**
 * Mirrors the nesting of the loader's list: a file, its elements, and for each of them its members
 * by name. An attribute is given only where it differs from the property.
 */
type Bundle = [file: string, elements: [flags: number, tag: string, members?: Members][]];

/** What the compiler tells the page about each element, in its own numbers. */
async function readBundles(): Promise<Bundle[]> {
  // With ?raw the loader arrives as text and is not run.
  const { default: loader } = await import('../../dist/elements/nuvra-ui/nuvra-ui.esm.js?raw');
  // The list is a JavaScript literal, whose bare keys JSON does not accept: {name:[1]} becomes
  // {"name":[1]}. The match is greedy and crosses lines, so it reaches the last four closing
  // brackets.
  const json = /\[\["nuvra-ui-.*\]{4}/s.exec(loader)![0].replace(/([{,])(\w+):/g, '$1"$2":');
  return JSON.parse(json) as Bundle[];
}

/** Bits of a member's flags. */
const kinds: Record<number, string> = { 1: 'string', 2: 'number', 4: 'boolean', 8: 'any', 16: 'object', 64: 'method' };
const [state, reflected] = [32, 512];

/** They draw among the elements of the page. */
const withoutShadow = [
  'all-icons',
  'random-icon',
  'grid-control-column',
  'map-circle',
  'mt-captcha',
  'videoplayer-controls',
  'videoplayer-file',
  'youtubeplayer',
  'contact-list-item',
  'map-marker',
  'radio-button',
];

/** Attributes that are not named after their property. */
const renamed: Record<string, Record<string, string>> = {
  'nuvra-ui-card-teaser': {
    violatorVerticalPosition: 'violator-position-y',
    violatorHorizontalPosition: 'violator-position-x',
  },
  'nuvra-ui-carousel': { setIndicators: 'indicators', pauseOnHover: 'pause' },
  'nuvra-ui-section': { scheme: 'background-color' },
  'nuvra-ui-tiles-teaser': { scheme: 'background-color' },
};

const bundles = await readBundles();
/**
 * Joins the elements of all files under their full tag. One without members has no third entry and
 * gets an empty record, so the tests can loop over it.
 */
const registry = new Map(
  bundles.flatMap(([, elements]) => elements).map(([flags, tag, own]) => [tag, { flags, members: own ?? {} }]),
);
const short = (tag: string) => tag.replace('nuvra-ui-', '');

test('the elements that pages may rely on are registered, and no other', () => {
  expect(new Set(registry.keys())).toEqual(new Set(Object.keys(members)));
});

test('elements that appear together share a file, and every other comes alone', () => {
  // Files with a single element are left out. The order within a shared file counts too, as arrays
  // are compared.
  const shared = bundles.filter(([, elements]) => elements.length > 1);
  expect(
    Object.fromEntries(shared.map(([file, elements]) => [short(file), elements.map(([, tag]) => short(tag))])),
  ).toEqual({
    accordion_2: ['accordion', 'accordion-pane'],
    button_2: ['button', 'preloader-squares'],
    caption_2: ['image', 'caption'],
    carousel_4: ['list', 'carousel', 'carousel-item', 'list-item'],
    dropdown_3: ['dropdown-option', 'dropdown', 'input'],
    'videoplayer-controls_3': ['videoplayer-controls', 'videoplayer-file', 'youtubeplayer'],
  });
});

test.each(Object.entries(members))('%s keeps its promises', (tag, promised) => {
  const found = new Set<string>();
  for (const [name, [flags, attribute = name]] of Object.entries(registry.get(tag)!.members)) {
    // Such members are not held against the promises, so they may change freely.
    if (flags & state) continue;
    // 95 is the sum of the keys in kinds, so the mask drops 32 and 512. Flags of 513 leave 1 and
    // give 'reflected string' before the name.
    found.add(`${flags & reflected ? 'reflected ' : ''}${kinds[flags & 95]} ${name}`);
    // 15 covers string, number, boolean and any; objects and methods are not checked for an
    // attribute. By default showClosingX has to become show-closing-x.
    if (flags & 15) expect(attribute).toBe(renamed[tag]?.[name] ?? name.replace(/[A-Z\d]/g, '-$&').toLowerCase());
  }
  // A kind lists its names with single spaces between them: 'name size' under string gives 'string
  // name' and 'string size'.
  const expected = Object.entries(promised).flatMap(([kind, names]) =>
    names.split(' ').map((name) => `${kind} ${name}`),
  );
  expect(found).toEqual(new Set(expected));
});

test('all but a few elements draw into a tree of their own', () => {
  // In the flags of an element, unlike those of a member, 1 stands for a shadow tree.
  const found = Array.from(registry).filter(([, { flags }]) => !(flags & 1));
  expect(new Set(found.map(([tag]) => short(tag)))).toEqual(new Set(withoutShadow));
});
