/*
 * Checks the author card, above all how a portrait gets its alt text and title.
 */
import { expect, test } from 'vitest';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { draw } from '../../test/render';
import example from './businesscard-author.example';

testElement(example, { markup: ['cardTitle', 'name', 'info'] });

// One row for each way to a text: the name appended to the prefix, the name put in at {0}, and the
// image's own words, which win.
test.each([
  ['de', '', 'Bild von Mira Albers'],
  ['hu', '', 'Mira Albers képe'],
  ['de', 'alt="Mira" title="Mira"', 'Mira'],
])('in %s a portrait with "%s" is called "%s"', async (lang, attributes, text) => {
  const content = `<nuvra-ui-image slot="image" ${attributes}></nuvra-ui-image>`;
  const image = (await draw(create({ ...example, content }, { lang }))).querySelector('nuvra-ui-image')!;
  expect(image.shadowRoot!.querySelector('img')).toMatchObject({ alt: text, title: text, offsetHeight: 70 });
});
