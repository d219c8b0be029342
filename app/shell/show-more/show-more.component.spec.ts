/*
 * Renders the link with an initial length of 3 and checks its icon, its presence and the counts it
 * emits. The test never hands a count back through the inputs, so the second tap relies on what
 * the component itself remembers.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { beforeEach, describe, expect, test } from 'vitest';
import { ShowMoreComponent } from './show-more.component';

describe('the line under a short list', () => {
  beforeEach(() => void TestBed.configureTestingModule({ providers: [provideTranslateService()] }));

  async function show(totalElements: number, numberOfVisibleElements: number) {
    const fixture = TestBed.createComponent(ShowMoreComponent);
    const numbers = { totalElements, numberOfVisibleElements, initialNumberOfElementsToShow: 3 };
    // All three inputs are required, and reading one that is not set throws, so they are set
    // before the first rendering.
    for (const [name, value] of Object.entries(numbers)) fixture.componentRef.setInput(name, value);
    const emitted: number[] = [];
    fixture.componentInstance.toggleNumberOfElements.subscribe((count) => emitted.push(count));
    await fixture.whenStable();
    // A function, so that each call looks at the page as it is now.
    const link = () => (fixture.nativeElement as Element).querySelector('nuvra-ui-link');
    return { fixture, emitted, link };
  }

  test('lengthens the list and shortens it again', async () => {
    const { fixture, emitted, link } = await show(10, 3);
    expect(link()!.icon).toBe('chevron_small_down');
    const pressed = link()!;
    pressed.click();
    await fixture.whenStable();
    expect(pressed.icon).toBe('chevron_small_up');
    expect(pressed.isConnected, 'or it would lose the focus').toBe(true);
    pressed.click();
    expect(emitted).toEqual([10, 3]);
  });

  test('is not there when nothing is hidden, and shortens a list of any other length', async () => {
    expect((await show(3, 3)).link()).toBeNull();
    // 4 - 3 leaves one to hide, so the link is there. 7 is not the initial 3, so a tap shortens.
    const { emitted, link } = await show(4, 7);
    link()!.click();
    expect(emitted).toEqual([3]);
  });
});
