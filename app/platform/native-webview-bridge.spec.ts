import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { NativeWebview, type NativeWebviewEvents } from './native-webview';
import { NativeWebviewBridge } from './native-webview-bridge';

type Listener = (data?: unknown) => void;

/** The phone's own view. */
function start(src = '') {
  const listeners = new Map<keyof NativeWebviewEvents, Listener>();
  const plugin = {
    open: vi.fn().mockResolvedValue(undefined),
    close: vi.fn().mockResolvedValue(undefined),
    hide: vi.fn().mockResolvedValue(undefined),
    updateDimensions: vi.fn().mockResolvedValue(undefined),
    getSnapshot: async () => ({ src }),
    addListener: async (event: keyof NativeWebviewEvents, listener: Listener) => {
      listeners.set(event, listener);
      return { remove: async () => void listeners.delete(event) };
    },
  };
  TestBed.configureTestingModule({ providers: [{ provide: NativeWebview, useValue: plugin }] });
  const element = document.body.appendChild(document.createElement('div'));
  element.style.cssText = 'position: absolute; left: 10.4px; top: 20.6px; width: 300.5px; height: 400.49px';
  return { plugin, listeners, element, bridge: TestBed.inject(NativeWebviewBridge) };
}

test('the view covers its element, and follows its size until it is closed', async () => {
  const { plugin, listeners, element, bridge } = start();
  bridge.onPageLoaded(() => {});
  await bridge.open({ url: 'https://nuvra.example', element });
  const plain = { scriptSource: '', userAgent: '', injectionTime: 0 };
  const place = { x: 10, y: 21, width: 301, height: 400 };
  expect(plugin.open).toHaveBeenCalledWith({ url: 'https://nuvra.example', ...plain, ...place });
  element.style.width = '200px';
  await expect.poll(() => plugin.updateDimensions).toHaveBeenLastCalledWith({ ...place, width: 200 });
  await bridge.close();
  await expect.poll(() => listeners.size).toBe(0);
});

test('a picture takes the place of the view when something has to cover it', async () => {
  const canvas = document.createElement('canvas');
  const picture = canvas.toDataURL('image/jpeg');
  const { plugin, listeners, element, bridge } = start(picture.split(',')[1]);
  await bridge.open({ url: 'https://nuvra.example', element });
  const coveredWith = new Promise((hidden) => {
    plugin.hide.mockImplementation(async () => hidden(element.style.backgroundImage));
  });
  listeners.get('updateSnapshot')?.();
  expect(await coveredWith).toContain(picture);
});
