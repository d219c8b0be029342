import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startPhone } from '../../test/phone';
import { CachedLoad, type LoadState } from './cached-load';
import { LoggingService } from './logging.service';
import { ResetService } from './reset.service';

@Injectable({ providedIn: 'root' })
class Meters {
  readonly load = new CachedLoad<string[]>('[src]', 'NX', []);
}

describe('a cached load', () => {
  let load: CachedLoad<string[]>;
  let seen: LoadState<string[]>[];
  const lately = () => seen.map(({ status, data }) => [status, ...data].join(' '));

  beforeEach(() => {
    startPhone();
    vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    ({ load } = TestBed.inject(Meters));
    seen = [];
    load.state.subscribe((state) => seen.push(state));
  });

  test('asks once, and again only when forced', async () => {
    const get = vi.fn().mockResolvedValueOnce(['A']).mockResolvedValueOnce(['B']);
    load.load(false, 'link', get);
    await vi.waitFor(() => expect(lately()).toEqual(['INIT', 'PENDING', 'SUCCESS A']));
    load.load(false, 'link', get);
    expect(lately().slice(3)).toEqual(['SUCCESS A']);
    load.load(true, 'link', get);
    await vi.waitFor(() => expect(lately().slice(4)).toEqual(['PENDING', 'SUCCESS B']));
  });

  test('keeps its state without a link', () => {
    load.load(true, undefined, () => Promise.resolve(['A']));
    expect(lately()).toEqual(['INIT']);
  });

  test.each<[string, () => Promise<unknown>]>([
    ['a failure', () => Promise.reject(new Error('down'))],
    ['no answer, since nobody is signed in', () => Promise.resolve(undefined)],
    ['an answer without a body', () => Promise.resolve({ success: true })],
    ['null', () => Promise.resolve(null)],
  ])('fails with %s', async (_, get) => {
    load.load(true, 'link', get as () => Promise<string[]>);
    await vi.waitFor(() => expect(lately()).toEqual(['INIT', 'PENDING', 'FAILED']));
  });

  test('drops an answer that arrives after the account was left, or after a newer one was asked for', async () => {
    const answers: ((meters: string[]) => void)[] = [];
    const get = () => new Promise<string[]>((answer) => answers.push(answer));
    load.load(true, 'link', get);
    TestBed.inject(ResetService).contractSwitch();
    load.load(true, 'link', get);
    load.load(true, 'link', get);
    answers[2]!(['mine']);
    answers[0]!(["another account's"]);
    answers[1]!(['older']);
    await vi.waitFor(() => expect(lately().at(-1)).toBe('SUCCESS mine'));
    await Promise.resolve();
    expect(load.cache).toEqual(['mine']);
    expect(seen.filter(({ status }) => status === 'SUCCESS')).toHaveLength(1);
  });
});
