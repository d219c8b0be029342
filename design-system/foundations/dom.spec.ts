import { expect, test, vi } from 'vitest';
import { classes } from './classes';
import { onAnyChange, openModalById, whenLaidOut } from './dom';

test('class names get the prefix, Stencil’s own don’t', () => {
  expect(classes('link small', false, undefined, 'sc-nuvra-ui-link')).toBe(
    'nuvraui-link nuvraui-small sc-nuvra-ui-link',
  );
  expect(classes('', null)).toBeUndefined();
});

test('opens the first modal of an id', () => {
  document.body.innerHTML = '<p modal-id="a"></p><p modal-id=\'"b]\'></p><p modal-id=\'"b]\'></p>';
  openModalById('"b]');
  openModalById('c');
  expect(Array.from(document.querySelectorAll('p'), (modal) => modal.getAttribute('visible'))).toEqual([
    null,
    'true',
    null,
  ]);
});

test('calls back once, when an element gets a width', async () => {
  const [box, callback] = [document.createElement('div'), vi.fn()];
  box.hidden = true;
  document.body.append(box);
  whenLaidOut(box, callback);
  await new Promise(requestAnimationFrame);
  expect(callback).not.toHaveBeenCalled();
  box.hidden = false;
  await expect.poll(() => callback).toHaveBeenCalledOnce();
});

test('hears of changes on both sides of a shadow root', async () => {
  const [host, callback] = [document.createElement('div'), vi.fn()];
  const shadow = host.attachShadow({ mode: 'open' });
  onAnyChange(callback, host);
  host.title = 'a';
  shadow.append('b');
  await expect.poll(() => callback).toHaveBeenCalledTimes(2);
});
