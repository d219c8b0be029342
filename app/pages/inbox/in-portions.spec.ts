/*
 * Follows one list through growth, a removal, a shrinking and new growth, with the frames running
 * in between.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { inPortions } from './in-portions';

const places = (length: number) => Array.from({ length }, (_, place) => place);

test('a long list comes in portions, and what is drawn above a change stays', async () => {
  const all = signal(places(300));
  const drawn = TestBed.runInInjectionContext(() => inPortions(all));
  const portion = drawn().length;
  expect(portion).toBeLessThan(50);
  await vi.waitFor(() => expect(drawn()).toEqual(all()));

  all.set(places(300).filter((place) => place !== 100));
  // Entry 100 is the first to differ, so 100 rows stay and one portion follows.
  expect(drawn()).toEqual(all().slice(0, 100 + portion));
  await vi.waitFor(() => expect(drawn()).toEqual(all()));

  all.set(places(3));
  expect(drawn()).toEqual([0, 1, 2]);
  all.set(places(300));
  // The three drawn rows still match, so a portion is added to them.
  expect(drawn()).toHaveLength(3 + portion);
});
