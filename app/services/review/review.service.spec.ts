/*
 * Checks the interval between two rating requests by moving the date and starting the service anew
 * for each day, while the stored schedule lives on.
 */
import { TestBed } from '@angular/core/testing';
import { afterEach, expect, test, vi } from 'vitest';
import { AppReview } from '../../platform/app-review';
import { startPhone } from '../../test/phone';
import { FeatureProvider } from '../feature/feature.provider';
import { ReviewService } from './review.service';

afterEach(() => vi.useRealTimers());

test('asks for a rating once in four months, also after a restart', async () => {
  // Only the date is faked, so real timers keep running for the awaited calls.
  vi.useFakeTimers({ toFake: ['Date'] });
  const request = vi.fn(async () => {});
  // Created outside `asksOn`, so it outlives each reset of the test bed as a phone's storage
  // outlives a restart.
  const secureStore = new Map<string, string>();
  const asksOn = async (day: string, showRatingPopUp = true) => {
    TestBed.resetTestingModule();
    vi.setSystemTime(new Date(`${day}T15:00`));
    startPhone({ secureStore, remoteConfig: { featureFlags: JSON.stringify({ showRatingPopUp }) } }, [
      { provide: AppReview, useValue: { request } },
    ]);
    await TestBed.inject(FeatureProvider).fetchRemoteFeatures();
    request.mockClear();
    const service = TestBed.inject(ReviewService);
    await service.requestReview();
    // The second call in the same run must not ask again.
    await service.requestReview();
    return request.mock.calls.length;
  };
  // A run with the feature off stores no schedule, so the same day can still ask once it is on.
  expect(await asksOn('2025-11-30', false)).toBe(0);
  expect(await asksOn('2025-11-30')).toBe(1);
  expect(await asksOn('2026-03-29')).toBe(0);
  expect(await asksOn('2026-03-30')).toBe(1);
  expect(await asksOn('2026-07-29')).toBe(0);
});
