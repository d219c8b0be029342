/*
 * Checks the signals and events that `pageAccount` and `giveWayToBackend` react to. Two empty
 * components call them as a page would, `select` puts an account in the service, and `tell` plays
 * the kit's page events. `startPhone` comes first in each test, before anything is injected.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { describe, expect, test, vi } from 'vitest';
import { ConditionalRouter } from '../../services/contract/conditional-router.service';
import type { AccountType } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { TrackingService } from '../../services/general/tracking.service';
import { startPhone } from '../../test/phone';
import { giveWayToBackend } from './neutral-page.component';
import { pageAccount } from './page-account';

@Component({ template: '' })
class NxPage {
  /**
   * `load` runs from an effect and not while the fields are set, so it may use `loaded`, which is
   * declared below it.
   */
  readonly account = pageAccount({ type: 'NX', pageName: 'Zähler', load: ({ id }) => this.loaded.push(id) });
  readonly loaded: string[] = [];
}

@Component({ template: '' })
class NeutralPage {
  constructor() {
    giveWayToBackend('/tabs/inbox');
  }
}

/**
 * Without a type there is no contract either, so `pageAccount` does not count it as an account.
 */
const select = (id: string, type?: AccountType) =>
  TestBed.inject(ContractAccountService).selectedContractAccount.next({
    id,
    type,
    contract: type && { id, links: [] },
  });

/**
 * It has to be the host element itself: `pageEvent` listens there, and these events do not bubble.
 */
const tell = ({ nativeElement }: { nativeElement: Element }, event: string) =>
  nativeElement.dispatchEvent(new Event(event));

describe('a page', () => {
  test('loads for each account of its backend, and keeps showing the last one when another is selected', async () => {
    startPhone();
    select('1', 'NX');
    const { account, loaded } = TestBed.createComponent(NxPage).componentInstance;
    expect(account.id()).toBe('1');
    // The first load waits for the effect, hence the poll. From then on a selection loads at once.
    await expect.poll(() => loaded).toEqual(['1']);
    select('2', 'NX');
    account.reload();
    select('3', 'Legacy');
    // Account 3 is of the other backend, so neither its selection nor this reload adds to
    // `loaded`. The two entries of '2' are its selection and the reload after it.
    account.reload();
    select('');
    expect(loaded).toEqual(['1', '2', '2']);
    expect([account.id(), account.label()]).toEqual(['2', 'USER.TITLE_NX']);
  });

  test('is reported each time it has been shown', () => {
    startPhone();
    const trackPage = vi.spyOn(TestBed.inject(TrackingService), 'trackPage');
    const fixture = TestBed.createComponent(NxPage);
    for (const event of ['ionViewDidEnter', 'ionViewWillLeave', 'ionViewDidEnter']) tell(fixture, event);
    expect(trackPage.mock.calls).toEqual([['Zähler'], ['Zähler']]);
  });

  test('that is neutral gives way once, however often it was entered, and not after it was left', async () => {
    startPhone();
    vi.spyOn(TestBed.inject(ContractAccountService), 'getContractAccounts').mockResolvedValue();
    const redirect = vi.spyOn(TestBed.inject(ConditionalRouter), 'initialRedirect').mockResolvedValue();
    const fixture = TestBed.createComponent(NeutralPage);
    // Leaving ends the first wait and the second entry starts another, so one selection leads on
    // once and not twice.
    for (const event of ['ionViewWillEnter', 'ionViewWillLeave', 'ionViewWillEnter']) tell(fixture, event);
    select('1', 'Legacy');
    await expect.poll(() => redirect.mock.calls).toEqual([['/tabs/inbox/legacy']]);
    tell(fixture, 'ionViewWillLeave');
    select('2', 'NX');
    expect(redirect.mock.calls).toHaveLength(1);
  });
});
