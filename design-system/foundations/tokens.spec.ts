/*
 * Sets the raw token sheet against a page of undefined elements in a frame of its own, and reads
 * which of their texts are rendered.
 */
import { expect, test } from 'vitest';
import sheet from './tokens.css?raw';

test('what shows only when it is asked for can’t be read before the elements are there', () => {
  // Custom elements are registered per window, so none of these tags is defined in the new frame.
  const frame = document.body.appendChild(document.createElement('iframe'));
  const page = frame.contentDocument!;
  page.body.innerHTML = `<style>${sheet}</style>
    <nuvra-ui-modal>Dialog</nuvra-ui-modal>
    <nuvra-ui-info-icon><nuvra-ui-tooltip>Hinweis</nuvra-ui-tooltip></nuvra-ui-info-icon>
    <nuvra-ui-error-message>Fehler</nuvra-ui-error-message>
    <nuvra-ui-error-message is-visible="false">Fehler</nuvra-ui-error-message>
    <nuvra-ui-error-message is-visible>Störung</nuvra-ui-error-message>
    <nuvra-ui-form><p slot="500">Fehler</p></nuvra-ui-form>
    <nuvra-ui-navigation><p slot="main-sub">Tarife</p></nuvra-ui-navigation>
    <nuvra-ui-headline>Strom</nuvra-ui-headline>`;
  // innerText leaves out what isn't rendered, where textContent would give every text.
  expect(page.body.innerText.split(/\s+/)).toEqual(['Störung', 'Strom']);
});
