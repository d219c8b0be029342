/*
 * Runs the banner service with the real router and storage services on a fake phone. `open`
 * navigates, creates the service, fetches the remote mapping and waits for the banner to settle.
 * The cases then look at a reading kept from offline use, at a change of account and at broken
 * remote settings. The stored entries are checked as well, because choosing a banner can also
 * delete an outdated reading.
 */
import { TestBed } from '@angular/core/testing';
import { Router, ROUTES } from '@angular/router';
import { subDays } from 'date-fns';
import { describe, expect, test, vi } from 'vitest';
import { startPhone, type TestPhone } from '../../test/phone';
import { AuthenticationService } from '../authentication/authentication.service';
import { ContractAccountService } from '../contract/contract-account.service';
import { LoggingService } from '../general/logging.service';
import { FeatureProvider } from '../feature/feature.provider';
import { formatDate } from '../general/dates';
import type { InformationBanner } from './information-banner';
import { InformationBannerService } from './information-banner.service';

/**
 * Fills four entries of the secure store, which is where the expected counts of 4 and 0 come from.
 * `age` sets how many days ago the reading was taken.
 */
const offlineReading = (age: number, meters: unknown[] = [{}]) =>
  new Map(
    Object.entries({
      meterStorageKey: [{}],
      meterHistoryStorageKey: [{}],
      lastSubmittedMeterDate: '2024-05-01',
      offlineMeterPayloadStorageKey: { meters, timestamp: subDays(new Date(), age) },
    }).map(([key, value]) => [key, JSON.stringify(value)]),
  );

/** Opens a page of the app and answers with the banner that settles there. */
async function open(url: string, settings: Partial<TestPhone> = {}) {
  // The catch-all route accepts whatever address a case opens without loading real pages.
  const phone = startPhone(settings, [{ provide: ROUTES, multi: true, useValue: [{ path: '**', children: [] }] }]);
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  vi.spyOn(TestBed.inject(AuthenticationService), 'isAuthenticated').mockResolvedValue(true);
  await TestBed.inject(Router).navigateByUrl(url);
  // Created only after the navigation has ended, so the service has to pick up the current page
  // itself instead of waiting for the next event.
  const service = TestBed.inject(InformationBannerService);
  await service.getRemoteInformationBannerConfig();
  let banner: InformationBanner = { show: false };
  service.informationBannerData.subscribe((next) => (banner = next));
  // The choice reads storage and is therefore asynchronous; before it is done, the stream gives
  // the hidden banner.
  await new Promise((settled) => setTimeout(settled, 20));
  // A function rather than a value, so that a later call sees what the stream has sent since.
  return { phone, service, banner: () => banner };
}

describe('the banner of a page', () => {
  test('reminds of a reading taken offline within a week, and leads to the meter', async () => {
    const { banner } = await open('/tabs/dashboard', { secureStore: offlineReading(7) });
    expect(banner()).toMatchObject({ show: true, uid: 'offlineMeter', link: '/tabs/my-meter' });
  });

  // With seven days the entries stay even though the page shows no banner; with eight they are
  // removed, although this page would never show the reminder.
  test.each<[string, string, Map<string, string>, number]>([
    ['is not shown elsewhere', '/tabs/menu', offlineReading(7), 4],
    ['needs a meter', '/tabs/my-meter', offlineReading(1, []), 4],
    ['is forgotten after a week', '/tabs/menu', offlineReading(8), 0],
  ])('a reading taken offline %s', async (_, url, secureStore, kept) => {
    const { banner, phone } = await open(url, { secureStore });
    expect(banner().show).toBe(false);
    expect(phone.secureStore.size).toBe(kept);
  });

  test('follows the account: its meters are asked for, and decide', async () => {
    // A reading 31 days old is one day past the older backend's limit, so the hint can only come
    // once the meters of the selected account are loaded.
    const { banner } = await open('/tabs/prepayments', {
      remoteConfig: { featureFlags: '{"showMigrationBanner":true}' },
      answers: { '/meters': [{ lastReadingDate: formatDate(subDays(new Date(), 31)) }], '/history': [] },
    });
    const links = [
      { rel: 'meters', href: 'https://legacy/meters' },
      { rel: 'meterhistory', href: 'https://legacy/history' },
    ];
    const { selectedContractAccount } = TestBed.inject(ContractAccountService);
    const contract = { id: '1', links, deliveryStatus: 'IN_DELIVERY' };
    await TestBed.inject(FeatureProvider).fetchRemoteFeatures();
    // No account is selected yet, so the rules find no type and no delivery to go by.
    expect(banner().show).toBe(false);
    selectedContractAccount.next({ id: '1', type: 'Legacy', contract });
    await expect.poll(banner).toMatchObject({ show: true, link: '/tabs/my-meter/legacy' });
    selectedContractAccount.next({
      id: '2',
      type: 'Legacy',
      contract: { ...contract, migratedThereforeReadOnly: true },
    });
    // The second account has the same old reading, but the rule for migrated accounts comes first.
    // Nothing of the earlier banner's link remains.
    await expect.poll(banner).toMatchObject({ text: 'HISTORIC_DATA_NOTE', link: '' });
  });

  // An object that is no list is refused and the default mapping stays. The nonsense list is
  // accepted, and its entries are then skipped one by one.
  test.each([
    ['no list', '{"path":"/tabs"}'],
    ['a list of nonsense', '[null,{"path":"/tabs"},{"banner":{"show":true}},{"path":"/","banner":null}]'],
  ])('survives a remote setting that is %s', async (_, informationBanner) => {
    const { banner, service } = await open('/tabs/dashboard', {
      remoteConfig: { informationBanner },
      secureStore: offlineReading(0),
    });
    // The offline reminder ranks behind the mapping, so seeing it proves that the broken entries
    // were passed over; an error among them would have left the banner hidden.
    expect(banner().uid).toBe('offlineMeter');
    service.resetInfoBanner();
    expect(banner().show).toBe(false);
  });
});
