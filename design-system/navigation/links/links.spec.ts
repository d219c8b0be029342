/*
 * Draws the header's links in a browser and checks their labels, the events they emit and what a
 * click or key opens. Samples are drawn through create; cases that need exact attributes or a
 * slotted menu are written as markup.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { create } from '../../gallery/example';
import { testElement } from '../../test/element';
import { eventsOf } from '../../test/events';
import { drawMarkup, partOf } from '../../test/layout';
import { draw } from '../../test/render';
import divider from './navigation-flyout-divider.example';
import flyoutLink from './navigation-flyout-link.example';
import mainIconLink from './navigation-main-icon-link.example';
import mainLink from './navigation-main-link.example';
import metaLink from './navigation-meta-link.example';
import toolbarIconLink from './navigation-toolbar-icon-link.example';

// Caption inserts the text as markup after clean, whereas meta and flyout links draw theirs as
// plain text.
testElement(mainLink, { markup: ['text'] });
testElement(mainIconLink, { markup: ['text'] });
testElement(toolbarIconLink, { markup: ['text'] });
testElement(metaLink);
testElement(flyoutLink);
testElement(divider);

// An aria-label wins over all else, and a tel: address gives an empty label. Otherwise the address
// fills a text in the page's language; Japanese gets the English one.
test.each([
  ['lang="de-AT" href="/strom"', 'Navigiere zu /strom'],
  ['lang="ja" href="/strom"', 'Navigate to /strom'],
  ['href="/strom" aria-label="Strom"', 'Strom'],
  ['href="tel:0800"', ''],
])('a link with %s has the label "%s"', async (attributes, label) => {
  const host = await drawMarkup(`<nuvra-ui-navigation-meta-link ${attributes}></nuvra-ui-navigation-meta-link>`);
  expect(partOf(host, 'link').ariaLabel).toBe(label);
});

test('Enter on a link without a flyout tells of the key, then of the click that is followed', async () => {
  const host = await draw(create(mainLink, { subNavRel: undefined }));
  const events = eventsOf(host, 'navigationMainLinkClick');
  let isFollowed = false;
  // The click reaches the host after the link's own handler, so defaultPrevented is settled by
  // then. Preventing it here keeps the test page from navigating away.
  host.addEventListener('click', (event) => {
    isFollowed = !event.defaultPrevented;
    event.preventDefault();
  });
  partOf(host, 'link').focus();
  await userEvent.keyboard('{Enter}');
  // The keydown emits undefined, which a CustomEvent carries as null; the click that the browser
  // makes from Enter then emits the address.
  expect(events.map(([, href]) => href)).toEqual([null, '/energie']);
  expect(isFollowed).toBe(true);
});

test('a flyout link without an address is only text', async () => {
  // Without an address a span is drawn that has no click handler, so nothing is emitted.
  const host = await draw(create(flyoutLink, { href: undefined }));
  const events = eventsOf(host, 'navigationFlyoutLinkClick');
  partOf(host, 'link').click();
  expect([partOf(host, 'link').localName, events]).toEqual(['span', []]);
});

test('Enter on a link with a context menu tells of the key and of the click, and only opens the menu', async () => {
  const host = await drawMarkup(`
    <nuvra-ui-navigation-main-icon-link text="Konto" href="#konto">
      <nuvra-ui-context-menu slot="context-menu"></nuvra-ui-context-menu>
    </nuvra-ui-navigation-main-icon-link>`);
  const events = eventsOf(host, 'navigationMainIconLinkClick');
  partOf(host, 'link').focus();
  await userEvent.keyboard('{Enter}');
  expect(events.map(([, href]) => href)).toEqual([null, '#konto']);
  // The keydown of Enter is not prevented, so a click follows. That click is prevented because
  // there is a menu, and the hash stays empty.
  expect([host.querySelector('nuvra-ui-context-menu')!.visible, location.hash]).toEqual([true, '']);
});

test.each(['main', 'toolbar'])('a context menu that comes late to an icon link of the %s bar opens', async (bar) => {
  const host = await drawMarkup(
    `<nuvra-ui-navigation-${bar}-icon-link icon="user"></nuvra-ui-navigation-${bar}-icon-link>`,
  );
  // The toolbar link looks for its menu at each use, not when it loads, so one added after drawing
  // is found.
  host.innerHTML = '<nuvra-ui-context-menu slot="context-menu"></nuvra-ui-context-menu>';
  partOf(host, 'link').click();
  expect(host.querySelector('nuvra-ui-context-menu')!.visible).toBe(true);
});
