/*
 * Runs BenefitService against a stubbed preferences store and a phone whose answers a test sets by
 * path. The tests follow favourites from storage into the flags and back, and the offers from the
 * request to the published state. Each test calls `start` for its own service, since favourites
 * and the loaded list live in that instance.
 */
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, skipWhile } from 'rxjs';
import { describe, expect, test, vi } from 'vitest';
import { Preferences } from '../../platform/preferences';
import { later } from '../../test/later';
import { startPhone } from '../../test/phone';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { BenefitService } from './benefit.service';

/**
 * `stored` has to be in place before the service is injected, because its construction already
 * starts reading the favourites. `settled` skips PENDING and resolves with the first other state,
 * which may be the initial one if nothing was loaded.
 */
function start(stored: string | null = null) {
  const preferences = { get: async () => stored, set: vi.fn() };
  const phone = startPhone({}, [{ provide: Preferences, useValue: preferences }]);
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  const service = TestBed.inject(BenefitService);
  const settled = () => firstValueFrom(service.benefitObs.pipe(skipWhile(({ status }) => status === 'PENDING')));
  return { phone, preferences, service, settled };
}

/**
 * One id is a number and one a string, as favourites are compared strictly: a stored 205 does not
 * flag '205', yet it still counts, hence one flag but a count of 2.
 */
const data = [101, '205'].map((id) => ({ id, attributes: {} }));

describe("the partners' offers", () => {
  test.each([
    ['"[101,205]"', [true, false], 2],
    [null, [false, false], 0],
    ['"{"', [false, false], 0],
    ['"7"', [false, false], 0],
  ])('with %s stored are flagged %j', async (stored, flags, count) => {
    const { service } = start(stored);
    const list = await service.getFavouritedBenefitsFromStorage({ data });
    expect(list.data?.map(({ isFavourite }) => isFavourite)).toEqual(flags);
    expect(service.numberOfFavouritedBenefits()).toBe(count);
  });

  test('keep their favourites encoded twice, also those that are no longer offered', async () => {
    const { service, preferences } = start('"[7]"');
    // Waits until the stored 7 is restored. A toggle before that would save 101 alone, and the
    // restore would then overwrite it in memory.
    await service.getFavouritedBenefitsFromStorage({ data });
    const list = service.toggleFavourite(101, data);
    expect(preferences.set).toHaveBeenLastCalledWith('DoveZIVORPerkaro', '"[7,101]"');
    expect(service.toggleFavourite(101, list)[0]?.isFavourite).toBe(false);
    expect(preferences.set).toHaveBeenLastCalledWith('DoveZIVORPerkaro', '"[7]"');
  });

  test.each([
    [{ data: [{ id: 1, attributes: null }, { attributes: {} }, ...data] }, 'SUCCESS', { data }],
    [{ data: null }, 'SUCCESS', { data: [] }],
    ['<html>', 'FAILED', {}],
  ])('read %j as %s', async (answer, status, list) => {
    const { phone, service, settled } = start();
    phone.answers = { '/adressen': () => answer };
    service.getBenefits('', '');
    expect(await settled()).toMatchObject({ status, data: list });
    // An empty tag is left out of the query altogether, while an empty city and zip are sent.
    expect(phone.requestsTo('/adressen')[0]?.params).toEqual({ client: '2', city: '', zip: '', radius: '10000' });
  });

  test('drop the list around an account that was left', async () => {
    const { phone, service, settled } = start();
    const answer = later();
    phone.answers = { '/adressen': () => answer.promise };
    service.getBenefits('Potsdam', '14467');
    // The switch must come while the request is still open, so that the answer arrives for an
    // account already left.
    TestBed.inject(ResetService).contractSwitch();
    answer.give({ data });
    await service.getBenefitDetails(1); // a later answer has come through by then
    expect((await settled()).status).toBe('INIT');
  });

  test('let no id change the path', async () => {
    const { phone, service } = start();
    // The code's id comes first in the path although it is the second argument.
    await expect(service.getBenefitCouponCode('../1', 'a?b')).resolves.toBeUndefined();
    expect(phone.requestsTo('/gutscheinaktionen/a%3Fb/..%2F1')).toHaveLength(1);
  });
});
