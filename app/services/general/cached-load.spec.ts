/*
 * Records every state that a cached load publishes and compares the sequence with the one expected
 * for success, failure, unusable answers and late answers. Each test starts with a fresh load
 * whose empty value is a list. Since `load` returns nothing to wait for, the tests poll the
 * recorded states. The table at the end covers the rule for when a new request is due.
 */
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone } from '../../test/phone';
import { CachedLoad, type LoadState, refreshRequired } from './cached-load';
import { LoggingService } from './logging.service';
import { ResetService } from './reset.service';

interface Meter {
  id: string;
}

/**
 * CachedLoad calls inject while it is being built, so it needs an injection context; a service
 * created by Angular provides one.
 */
@Injectable({ providedIn: 'root' })
class Meters {
  readonly load = new CachedLoad<Meter[]>('[src]', 'NX', []);
}

describe('a cached load', () => {
  let load: CachedLoad<Meter[]>;
  let seen: LoadState<Meter[]>[];
  // Writes each state as its status followed by the ids, such as "SUCCESS A"; a state with empty
  // data is the bare status.
  const lately = () => seen.map(({ status, data }) => [status, ...data.map(({ id }) => id)].join(' '));

  beforeEach(() => {
    startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    ({ load } = TestBed.inject(Meters));
    seen = [];
    // The stream replays its current value on subscription, so "INIT" is the first entry in every
    // test.
    load.state.subscribe((state) => seen.push(state));
  });

  test('asks once, and again only when forced', async () => {
    const get = vi
      .fn()
      .mockResolvedValueOnce([{ id: 'A' }])
      .mockResolvedValueOnce([{ id: 'B' }]);
    load.load(false, 'link', get);
    await expect.poll(lately).toEqual(['INIT', 'PENDING', 'SUCCESS A']);
    load.load(false, 'link', get);
    // No polling is needed here: a known cache is published again within the call itself, and the
    // second answer stays unused until the forced load.
    expect(lately().slice(3)).toEqual(['SUCCESS A']);
    load.load(true, 'link', get);
    await expect.poll(() => lately().slice(4)).toEqual(['PENDING', 'SUCCESS B']);
  });

  test('keeps its state without a link', () => {
    // The load is forced, so it is the missing link alone that prevents the request.
    load.load(true, undefined, () => Promise.resolve([{ id: 'A' }]));
    expect(lately()).toEqual(['INIT']);
  });

  test.each<[string, () => Promise<unknown>]>([
    ['a failure', () => Promise.reject(new Error('down'))],
    ['no answer, since nobody is signed in', () => Promise.resolve(undefined)],
    ['an answer without a body', () => Promise.resolve({ success: true })],
    ['a page of HTML', () => Promise.resolve('<html>Bad gateway</html>')],
    ['null', () => Promise.resolve(null)],
  ])('fails with %s', async (_, get) => {
    load.load(true, 'link', get as () => Promise<Meter[]>);
    await expect.poll(lately).toEqual(['INIT', 'PENDING', 'FAILED']);
  });

  test('fails with a list or a text where a record is due', async () => {
    // The empty value is a record this time, which turns the list, the right kind in the other
    // tests, into a wrong answer.
    const record = TestBed.runInInjectionContext(() => new CachedLoad<unknown>('[src]', 'NX', {}));
    let status = '';
    record.state.subscribe((state) => (status = state.status));
    for (const answer of [[], '<html>']) {
      // "PENDING" is published before `load` returns, so the poll of the second round cannot
      // mistake the first round's "FAILED" for its own.
      record.load(true, 'link', () => Promise.resolve(answer));
      await expect.poll(() => status).toBe('FAILED');
    }
  });

  test('prepares and keeps only the entries that are records', async () => {
    // The null has to be gone before `prepare` runs; reading its id would throw and turn the load
    // into a failure.
    const answer = [null, { id: 'a' }, 7] as Meter[];
    const prepare = (meters: Meter[]) => meters.map(({ id }) => ({ id: id.toUpperCase() }));
    load.load(true, 'link', () => Promise.resolve(answer), { prepare });
    await expect.poll(() => lately().at(-1)).toBe('SUCCESS A');
  });

  test('drops an answer that arrives after the account was left, or after a newer one was asked for', async () => {
    const answers: ((meters: Meter[]) => void)[] = [];
    const get = () => new Promise<Meter[]>((answer) => answers.push(answer));
    load.load(true, 'link', get);
    TestBed.inject(ResetService).contractSwitch();
    load.load(true, 'link', get);
    load.load(true, 'link', get);
    // The newest request answers first. The account switch and each later load raised the counter,
    // so the other two answers no longer match it and must leave cache and stream alone.
    answers[2]!([{ id: 'mine' }]);
    answers[0]!([{ id: "another account's" }]);
    answers[1]!([{ id: 'older' }]);
    await expect.poll(() => lately().at(-1)).toBe('SUCCESS mine');
    // Gives the late answers a turn to do damage before the cache is looked at.
    await Promise.resolve();
    expect(load.cache).toEqual([{ id: 'mine' }]);
    expect(seen.filter(({ status }) => status === 'SUCCESS')).toHaveLength(1);
  });
});

test.each([
  [[], false, true],
  [undefined, false, true],
  [[1], false, false],
  [{}, false, false],
  [[1], true, true],
])('of the cache %j, forced %s, a new one is due: %s', (cache, force, due) => {
  expect(refreshRequired(cache, force)).toBe(due);
});
