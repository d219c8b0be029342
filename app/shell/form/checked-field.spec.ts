import { TestBed } from '@angular/core/testing';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { later } from '../../test/later';
import { startPhone } from '../../test/phone';
import { CheckedField } from './checked-field';

const fieldWith = (options: Omit<ConstructorParameters<typeof CheckedField<string>>[0], 'quiet'>) =>
  TestBed.runInInjectionContext(() => new CheckedField({ quiet: 500, ...options }));

describe('a field that is checked outside', () => {
  beforeEach(() => {
    startPhone();
    vi.useFakeTimers();
  });
  afterEach(() => vi.useRealTimers());

  test('loses its verdict with a keystroke, and asks once when the typing has paused', async () => {
    const check = vi.fn(async (text: string) => `bank of ${text}`);
    const field = fieldWith({ check, tidy: (text) => text.toUpperCase() });
    field.set('DE01', 'known');
    for (const text of ['de0', 'de02']) {
      field.type(text);
      await vi.advanceTimersByTimeAsync(499);
      expect([field.text(), field.checking(), field.result()]).toEqual([text, true, undefined]);
    }
    await vi.advanceTimersByTimeAsync(1);
    expect([field.text(), field.checking(), field.result()]).toEqual(['DE02', false, 'bank of DE02']);
    expect(check).toHaveBeenCalledOnce();
  });

  test('lets a save wait for the verdict on the latest text, whichever answer comes last', async () => {
    const answers = { old: later<string>(), new: later<string>() };
    const field = fieldWith({ check: (text) => answers[text as 'old' | 'new'].promise });
    field.type('old');
    const settled = field.settled();
    field.type('new');
    answers.old.give('about old');
    await vi.advanceTimersByTimeAsync(0);
    expect(field.result()).toBeUndefined();
    answers.new.give('about new');
    expect(await settled).toBe('about new');
  });

  test('drops the answer about a text that the page has replaced', async () => {
    const answer = later<string>();
    const field = fieldWith({ check: () => answer.promise });
    field.type('typed');
    await vi.advanceTimersByTimeAsync(500);
    field.set('');
    answer.give('late');
    await vi.advanceTimersByTimeAsync(0);
    expect([field.text(), field.result()]).toEqual(['', undefined]);
  });

  test('leaves the verdict on a failed check to the form', async () => {
    const field = fieldWith({ check: () => Promise.reject(new Error()), failed: (_, previous) => `still ${previous}` });
    field.set('a', 'valid');
    field.type('b');
    expect(await field.settled()).toBe('still valid');
  });
});
