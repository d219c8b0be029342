/// <reference types="vite/client" />
import { Suspense, createElement, use, type ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { expect, onTestFinished, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { Example } from '../gallery/example';
import { redrawn } from './drawn';
import { ready } from './render';

// A framework that keeps its own record of the page's nodes fails on the first that an element has moved or wrapped.

const containers = Object.values(import.meta.glob<Example>('../**/*.example.ts', { eager: true, import: 'default' }))
  .filter(({ content }) => content)
  .map((example) => [example.tag, example] as const);

/**
 * Turns a DOM node into what React can draw. A node that is no element becomes its plain text; an
 * element passes its children through this same function, and Array.from hands over their index as
 * the key.
 */
function toReact(node: Node, key: number): ReactNode {
  if (!(node instanceof Element)) return node.textContent;
  const attributes = Array.from(node.attributes, ({ name, value }) => [name === 'class' ? 'className' : name, value]);
  // React throws on a style given as a string, so that attribute is left out.
  const { style: _, ...props } = Object.fromEntries(attributes) as Record<string, string>;
  return createElement(node.localName, { key, ...props }, ...Array.from(node.childNodes, toReact));
}

/**
 * Content of a template is inert: its custom elements do not start to work, and cannot change
 * their children before these are read. Text between the outermost elements is dropped.
 */
function childrenOf({ content }: Example): ReactNode[] {
  const template = document.createElement('template');
  template.innerHTML = content!;
  return Array.from(template.content.children, toReact);
}

/** A page drawn by React, and what goes wrong in it. */
function startPage() {
  const faults: unknown[] = [];
  // React hands uncaught errors to this callback instead of throwing them, so a test that does not
  // look into the list passes in spite of them.
  const onUncaughtError = (fault: unknown) => faults.push(fault);
  const place = document.body.appendChild(document.createElement('main'));
  const root = createRoot(place, { onUncaughtError });
  onTestFinished(() => root.unmount());
  // Plain elements have no componentOnReady, and ready would fail on them.
  const elements = () =>
    Array.from(place.querySelectorAll<HTMLElement>('*')).filter((inner) => 'componentOnReady' in inner);
  const show = async (drawing: ReactNode) => {
    // A plain render would only be scheduled, and the next line would look for elements that are
    // not there yet.
    flushSync(() => root.render(drawing));
    await Promise.all(elements().map(ready));
    await redrawn();
  };
  return { faults, place, show };
}

test.each(containers)('%s lets its children come and go', async (tag, example) => {
  const { faults, place, show } = startPage();
  const children = childrenOf(example);
  // The keys come from the first reading, so React moves and removes nodes it already has instead
  // of replacing them. With three children the counts are 3, 2, 3, 0 and 3; the reversed round
  // also brings back the first child.
  for (const some of [children, children.slice(1), children.toReversed(), [], children]) {
    await show(createElement(tag, example.props, some));
    expect(faults).toEqual([]);
    // Counts the children in the page's own tree, where a wrapper or a leftover node would show.
    expect(place.firstElementChild!.children.length).toBe(some.length);
  }
  await show(null);
  expect(faults).toEqual([]);
  expect(place.childElementCount).toBe(0);
});

test('a modal closes, and a radio button loses its help and its label', async () => {
  const { faults, place, show } = startPage();
  const radio = (value: string, ...parts: string[]) =>
    createElement(
      'nuvra-ui-radio-button',
      { key: value, value, label: value },
      parts.map((slot) => createElement(slot === 'info-icon' ? 'nuvra-ui-info-icon' : 'b', { key: slot, slot }, slot)),
    );
  const drawing = (visible: boolean, ...radios: ReactNode[]) =>
    createElement(
      'form',
      null,
      createElement('nuvra-ui-modal', { key: 'modal', visible }, createElement('p', null, 'Sicher?')),
      createElement('nuvra-ui-radio-button-group', { key: 'group', name: 'answer', value: 'Ja' }, radios),
      createElement('button', { key: 'send' }, 'Senden'),
    );
  await show(drawing(true, radio('Ja', 'html-label', 'info-icon'), radio('Nein', 'info-icon')));
  await show(drawing(false, radio('Ja', 'info-icon'), radio('Nein')));
  // Nein moves to the front and regains its help, Ja swaps its help for its label, and a third
  // button joins. The keys make React move the first two rather than draw them anew.
  await show(drawing(false, radio('Nein', 'info-icon'), radio('Ja', 'html-label'), radio('Vielleicht')));
  const group = place.querySelector('nuvra-ui-radio-button-group')!;
  await page.getByText('Nein').click();
  await expect.poll(() => group.value).toBe('Nein');
  await expect.poll(() => place.querySelectorAll('input:checked')).toHaveLength(1);
  expect(new FormData(place.querySelector('form')!).getAll('answer')).toEqual(['Nein']);
  await show(null);
  expect(faults).toEqual([]);
  expect(place.childElementCount).toBe(0);
});

test('a modal hears the clicks in it, is heard, and comes back with what React hides for a moment', async () => {
  const { faults, place, show } = startPage();
  const heard: string[] = [];
  const tell = (what: string) => () => void heard.push(what);
  // Suspends while its promise is pending, which makes the boundary hide the modal beside it
  // without unmounting it.
  const Slow = ({ until }: { until?: Promise<void> }) => until && (use(until), null);
  const drawing = (until?: Promise<void>) =>
    createElement(
      'label',
      null,
      createElement('input', { type: 'checkbox', onChange: tell('ticked') }),
      createElement(
        Suspense,
        null,
        createElement(
          'nuvra-ui-modal',
          { visible: true, showClosingX: true, onmodalClose: tell('closed') },
          createElement('button', { type: 'button', onClick: tell('clicked') }, 'Weiter'),
          createElement('p', null, 'Sicher?'),
        ),
        createElement(Slow, { until }),
      ),
    );
  await show(drawing());
  // A click on plain text in a label ticks its checkbox. The list at the end holds no 'ticked', so
  // the modal has to prevent that.
  await page.getByText('Sicher?').click();
  await page.getByText('Weiter').click();
  let go = () => {};
  // A promise runs its executor at once, so go already resolves it when the drawing starts.
  await show(drawing(new Promise((resolve) => (go = resolve))));
  const isShown = () => place.querySelector('nuvra-ui-modal')!.shadowRoot!.querySelector('dialog')!.open;
  await expect.poll(isShown).toBe(false);
  go();
  await expect.poll(isShown).toBe(true);
  await userEvent.keyboard('[Escape]');
  // 'closed' is there once, from the Escape key: being hidden and shown again must not count as
  // closing.
  expect([heard, faults]).toEqual([['clicked', 'closed'], []]);
});
