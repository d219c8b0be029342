/*
 * Checks what several elements owe the buttons and links slotted into them: the teasers report
 * each click as an event of their own, and a button can fill the width of a phone.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { drawMarkup } from '../test/layout';

test.each([
  ['nuvra-ui-offset-teaser', '', 'offsetTeaserClick'],
  ['nuvra-ui-text-teaser', 'button', 'textTeaserClick'],
  ['nuvra-ui-card-teaser', '', 'cardTeaserClick'],
])('%s passes on each click of a button or a link, once', async (tag, slot, name) => {
  const host = await drawMarkup(`<${tag}>
    <nuvra-ui-button slot="${slot}" text="Weiter"></nuvra-ui-button>
    <nuvra-ui-link slot="${slot}" text="Mehr"></nuvra-ui-link>
  </${tag}>`);
  const heard = vi.fn();
  // The detail is the original event, whose type tells a button from a link. Comparing the whole
  // list of calls also catches a click that is reported twice.
  host.addEventListener(name, (event) => heard((event as CustomEvent<Event>).detail.type));
  await page.getByRole('button', { name: 'Weiter' }).click();
  await page.getByRole('link', { name: 'Mehr' }).click();
  expect(heard.mock.calls).toEqual([['buttonClick'], ['linkClick']]);
});

test.each([
  ['nuvra-ui-stage', 'cta'],
  ['nuvra-ui-page-header', 'header-cta'],
  ['nuvra-ui-offset-teaser', ''],
  ['nuvra-ui-text-teaser', 'button'],
  ['nuvra-ui-card-teaser', ''],
])('in %s a button can take the full width of a phone', async (tag, slot) => {
  const host = await drawMarkup(
    `<${tag}><nuvra-ui-button slot="${slot}" text="Weiter" full-width-on-mobile></nuvra-ui-button></${tag}>`,
  );
  // The button must be exactly 48 pixels narrower than its host, the same in each element.
  await expect.poll(() => host.offsetWidth - host.querySelector('nuvra-ui-button')!.offsetWidth).toBe(2 * 24);
});
