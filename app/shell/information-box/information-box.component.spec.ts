/*
 * Checks how the box answers a tap, the Enter key and its close button, with a spy in place of the
 * browser call so that nothing really opens. `show` renders a box with a link, and the tests act
 * on its DOM and read the calls from `opened`.
 */
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone } from '../../test/phone';
import { BrowserService } from '../../services/general/browser.service';
import { InformationBoxComponent } from './information-box.component';

describe('an information box with a link', () => {
  let opened: unknown[][];

  beforeEach(() => {
    startPhone();
    const open = vi.spyOn(TestBed.inject(BrowserService), 'openUrlInBrowser').mockResolvedValue();
    // The array the spy itself appends to, so later calls turn up in it.
    opened = open.mock.calls;
  });

  async function show(inputs: Record<string, unknown>) {
    const fixture = TestBed.createComponent(InformationBoxComponent);
    // Spread last, so a test can replace the default link.
    const all = { link: { url: 'https://example.com', name: '' }, ...inputs };
    for (const [name, value] of Object.entries(all)) fixture.componentRef.setInput(name, value);
    await fixture.whenStable();
    return fixture;
  }
  // Must bubble, or a listener further out would not get a key pressed on an inner element.
  const enter = () => new KeyboardEvent('keydown', { key: 'Enter', bubbles: true });

  test('opens it once, by tap and by key', async () => {
    // This anchor has no `href`, so a click on it counts as a tap on the box.
    const { nativeElement } = await show({ innerHtmlText: 'Mehr <a>dazu</a>' });
    const box = nativeElement as Element;
    box.querySelector('a')!.dispatchEvent(enter()); // a link of the text acts for itself
    expect(opened).toEqual([]);
    box.querySelector('[role=link]')!.dispatchEvent(enter());
    box.querySelector('a')!.click();
    // One call from Enter on the box and one from the click.
    expect(opened).toEqual([['https://example.com'], ['https://example.com']]);
  });

  test('is closed without opening it, and without a tap for the page', async () => {
    const fixture = await show({ withCloseButton: true });
    const box = fixture.nativeElement as Element;
    const tapped = vi.fn();
    box.addEventListener('click', tapped);
    box.querySelector('button')!.click();
    await fixture.whenStable();
    // The host element stays; only its content goes.
    expect(box.children).toHaveLength(0);
    expect(opened).toEqual([]);
    expect(tapped).not.toHaveBeenCalled();
  });
});
