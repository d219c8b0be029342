import { expect, test, vi } from 'vitest';
import { classes } from './classes';
import { onAnyChange, openModalById, whenLaidOut, whenNear } from './dom';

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
  await expect.poll(() => callback).toHaveBeenCalledOnce();
  shadow.append('b', 'c');
  await expect.poll(() => callback).toHaveBeenCalledTimes(2);
});

test('what is near begins at the given distance, in an area that scrolls too', async () => {
  document.body.innerHTML =
    '<div style="height: 300px; overflow: auto"><p style="margin: 390px 0 0; height: 60px"></p><p style="margin: 0">a</p></div>';
  const near: number[] = [];
  const observe = vi.spyOn(IntersectionObserver.prototype, 'observe');
  document.querySelectorAll('p').forEach((text, index) => whenNear(text, 100, () => near.push(index)));
  await expect.poll(() => near).toEqual([0]);
  // both would add up at the window's edge, which a test in a frame can't reach
  expect(observe.mock.contexts[0]).toMatchObject({ rootMargin: '0px 0px 0px 0px' });
});
