/*
 * Runs the survey service on a simulated phone with a fake kit that writes down each call, and
 * compares that record with what is expected. The three tests cover a customer who agrees, one who
 * doesn't, and a feature that is switched on too late. `start` sets up the phone and waits until
 * the service has got far enough to be used.
 */
import { TestBed } from '@angular/core/testing';
import { expect, test, vi } from 'vitest';
import { AppEvents } from '../../platform/app-events';
import { Survey } from '../../platform/survey';
import { startPhone } from '../../test/phone';
import { versionName } from '../../version';
import { ContractAccountService } from '../contract/contract-account.service';
import { FeatureProvider } from '../feature/feature.provider';
import { ResetService } from '../general/reset.service';
import { TrackingStorageService } from '../storage/tracking-storage.service';
import { SurveyService } from './survey.service';

const occasion = { currentView: '/tabs/menu' };

/** The survey service on a phone, and what its kit is told. */
async function start(showSurvey: boolean, agreed: boolean) {
  const told: unknown[][] = [];
  // A call without a value is recorded by its name alone, such as `['evaluate']`.
  const tell = (name: string) => async (value?: unknown) => told.push(value ? [name, value] : [name]);
  const kit = {
    initializeProject: tell('initialize'),
    evaluateProject: tell('evaluate'),
    setProperties: tell('properties'),
    resetProperties: tell('reset'),
  };
  const phone = startPhone({ remoteConfig: { featureFlags: JSON.stringify({ showSurvey }) } }, [
    { provide: Survey, useValue: kit },
    { provide: AppEvents, useValue: { activeChanged: { subscribe: () => {} } } },
  ]);
  // The consent has to be stored before the survey service asks for it.
  await TestBed.inject(TrackingStorageService).saveTrackingValue(agreed);
  const service = TestBed.inject(SurveyService);
  const fetched = vi.spyOn(TestBed.inject(FeatureProvider), 'fetchRemoteFeatures');
  // With the feature on, the first record is the kit's initialization. With it off the kit is told
  // nothing, so the fetch of the features is the sign to wait for.
  if (showSurvey) await expect.poll(() => told).toHaveLength(1);
  else await expect.poll(() => fetched).toHaveBeenCalled();
  return { phone, service, told };
}

test('tells the kit whom it asks, and forgets them with the account', async () => {
  const { service, told } = await start(true, true);
  const { selectedContractAccount } = TestBed.inject(ContractAccountService);
  const contract = { id: '4711', links: [], customerSegment: 'S1', migrationWave: '7' };
  selectedContractAccount.next({ id: '4711', contract, type: 'Legacy' });
  await service.showSurvey(occasion);
  TestBed.inject(ResetService).contractSwitch();
  const customer = { customerType: 'Legacy', segment: 'S1', migrationWave: '7' };
  // The order counts: the properties must reach the kit before it evaluates. `serviceLevel` is
  // undefined here, and `toEqual` overlooks such fields.
  expect(told).toEqual([
    ['initialize', expect.objectContaining({ brandId: 'nuvra' })],
    ['properties', { ...occasion, ...customer, appVersion: versionName }],
    ['evaluate'],
    ['reset'],
  ]);
});

test('asks nobody who does not want to be reported on', async () => {
  const { service, told } = await start(true, false);
  await service.showSurvey(occasion);
  service.resetProperties();
  // The first record is the initialization, which does not depend on consent; neither does the
  // reset.
  expect(told.slice(1)).toEqual([['reset']]);
});

test('stays silent for the whole run when it was switched off at the start', async () => {
  const { phone, service, told } = await start(false, true);
  phone.remoteConfig['featureFlags'] = JSON.stringify({ showSurvey: true });
  await TestBed.inject(FeatureProvider).fetchRemoteFeatures();
  // This call reads the feature again and now finds it on, so `showSurvey` gets past its first
  // check. What still keeps the kit silent is that it was never initialized.
  await service.setProperties(occasion);
  await service.showSurvey(occasion);
  service.resetProperties();
  expect(told).toEqual([]);
});
