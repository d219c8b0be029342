/*
 * Checks which colour an element ends up with on a given background, read as the computed
 * `--color` after it is drawn. The cases drive `scheme.ts` through real elements: the walk up to
 * the background, the renewed choice after a change, and the sheets that carry the variables.
 * Expected colours follow the `on` table of the headline family, so a change there breaks these
 * tests too.
 */
import { expect, test } from 'vitest';
import { draw, render } from '../test/render';
import { setCssVariable, writeScheme } from './scheme';
import { headline as headlineSchemes } from './schemes/headline';

/** The colour of a headline in this markup: red on white, white on a brand colour. */
async function colorIn(markup: string): Promise<string> {
  // The div stands directly in the body, so markup that states no background lets the walk end
  // there, at `nuvra-white`. For empty markup the headline goes into the div itself.
  const around = document.createElement('div');
  document.body.append(around);
  around.innerHTML = markup;
  return colorOf(await draw(document.createElement('nuvra-ui-headline'), around.querySelector('[here]') ?? around));
}
/**
 * The computed value has `var(--nuvra-red)` already resolved, hence the comparison with hex values
 * and not with tokens.
 */
const colorOf = (element: Element) => getComputedStyle(element).getPropertyValue('--color');
const [red, white, bordeaux] = ['#ea1b0a', '#ffffff', '#b00402'];

// Shades count as their base colour: `nuvra-turquoise-dark` becomes `turquoise` and gives white.
// `nuvra-darkgrey` is treated as `nuvra-red`, and `black` has no entry, so the default red
// applies.
test.each([
  ['the page itself', '', red],
  ['a background', '<nuvra-ui-background color="nuvra-turquoise" here></nuvra-ui-background>', white],
  ['an invisible background', '<nuvra-ui-background color="nuvra-red" invisible here></nuvra-ui-background>', white],
  ['a colour without a scheme', '<nuvra-ui-background color="nuvra-black" here></nuvra-ui-background>', red],
  ['a darker shade', '<div inner-background="nuvra-turquoise-dark"><p here></p></div>', white],
  ['an active shade', '<div inner-background="nuvra-limeyellow-active"><p here></p></div>', bordeaux],
  ['dark grey', '<div inner-background="nuvra-darkgrey"><p here></p></div>', white],
  ['the nearest of two', '<div inner-background="nuvra-red"><p inner-background="nuvra-white" here></p></div>', red],
])('an element suits %s', async (_, markup, color) => expect(await colorIn(markup)).toBe(color));

test('an element in a shadow tree suits the background around it', async () => {
  const background = await render('nuvra-ui-background', { color: 'nuvra-red' });
  const host = document.createElement('div');
  background.append(host);
  const headline = document.createElement('nuvra-ui-headline');
  host.attachShadow({ mode: 'open' }).append(headline);
  await draw(headline, host.shadowRoot!);
  expect(colorOf(headline)).toBe(white);
});

// Colours are polled because a change arrives late: the observer reports it after the current
// code, and only then are the elements drawn again.
test('an element chooses again when its background changes, is drawn late, or has none any more', async () => {
  const [section, button] = [await render('nuvra-ui-section'), document.createElement('nuvra-ui-button')];
  const headline = await draw(document.createElement('nuvra-ui-headline'), section);
  await draw(Object.assign(button, { icon: 'home' }), section);
  const icon = button.shadowRoot!.querySelector('nuvra-ui-icon')!;
  const colors = () => [colorOf(headline), colorOf(icon)];
  const first = colors();
  expect(first[0]).toBe(red);
  section.scheme = 'red';
  // The icon sits in the button's shadow tree, so this also covers the descent into shadow roots.
  // Its colour only has to differ from the first.
  await expect.poll(colors).toEqual([white, expect.not.stringContaining(first[1]!)]);
  section.scheme = 'transparent';
  await expect.poll(colors).toEqual(first);
  // A second change to red shows that the background is still followed after the first round.
  section.scheme = 'red';
  await expect.poll(() => colorOf(headline)).toBe(white);
});

test('an unknown scheme leaves the choice to the background', async () => {
  const headline = await render('nuvra-ui-headline', { scheme: 'darkgrey' });
  // `purple` is no scheme of the family and the empty string counts as none, so both fall back to
  // the page's white, which gives red.
  for (const [scheme, color] of [
    ['purple', red],
    ['bordeaux', bordeaux],
    ['', red],
  ] as const) {
    headline.scheme = scheme;
    await expect.poll(() => colorOf(headline)).toBe(color);
  }
});

test('elements share the sheets that they wear', async () => {
  const [one, other] = await Promise.all([render('nuvra-ui-headline'), render('nuvra-ui-headline', { size: 'h1' })]);
  // Three sheets: the component's own, the one of the scheme, and the empty one shared by elements
  // without variables of their own.
  expect(one.shadowRoot!.adoptedStyleSheets).toHaveLength(3);
  expect(one.shadowRoot!.adoptedStyleSheets).toEqual(other.shadowRoot!.adoptedStyleSheets);
  // `toEqual` would accept equal copies; `toBe` demands the very same sheet.
  one.shadowRoot!.adoptedStyleSheets.forEach((sheet, at) =>
    expect(sheet).toBe(other.shadowRoot!.adoptedStyleSheets[at]),
  );
});

test('an element without a shadow tree gets its variables as its own style', () => {
  // It has to be in the document, since a detached element has no computed style.
  const host = document.body.appendChild(document.createElement('div'));
  writeScheme({ host, scheme: 'bordeaux' }, headlineSchemes);
  setCssVariable(host, '--width', '2px');
  expect(['--color', '--width'].map((name) => getComputedStyle(host).getPropertyValue(name))).toEqual([
    bordeaux,
    '2px',
  ]);
});
