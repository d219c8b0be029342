/*
 * Opens real Ionic sheets in the document and reads their headlines to see which are open and in
 * what order. ModalService is driven for the standard sheets and SheetService for opening others
 * directly and closing the topmost. Session, network and remote configuration are changed through
 * their own services or spies. Many sheets open or close some time after the call, so such checks
 * poll instead of reading the page once.
 */
import { TestBed } from '@angular/core/testing';
import { AngularDelegate, ConfigToken } from '@ionic/angular/common';
import { initialize } from '@ionic/core/components';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { later } from '../../test/later';
import { startPhone } from '../../test/phone';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { NetworkService } from '../general/network.service';
import { ResetService } from '../general/reset.service';
import { SentChanges } from '../general/sent-changes.service';
import { ModalService } from './modal.service';
import { SheetService } from './sheet.service';

/** The headlines of the open sheets, the topmost last. */
const titles = () => [...document.querySelectorAll('nuvra-ui-headline')].map(({ text }) => text);

describe('sheets', () => {
  let service: ModalService;
  let sheets: SheetService;
  // Does nothing if no sheet is open; the result arrives as data in the sheet's closed promise.
  const closeTop = async (result?: unknown) => (await sheets.getTop())?.dismiss(result);

  beforeEach(() => {
    // Without animations a sheet opens and closes without waiting for a transition.
    initialize({ mode: 'ios', animated: false });
    // With useSetInputAPI Ionic hands values to a sheet's component through Angular's setInput.
    startPhone({}, [AngularDelegate, { provide: ConfigToken, useValue: { useSetInputAPI: true } }]);
    service = TestBed.inject(ModalService);
    sheets = TestBed.inject(SheetService);
  });

  test('that tell of an error come once for each text, and only on the page they are for', async () => {
    const first = { title: 'Erster' };
    // showError notes the texts before its first await, so the third call finds those of the first
    // and returns at once. The call without options has other texts, all absent, and shows the
    // sheet's own headline.
    await Promise.all([service.showError(undefined, first), service.showError(), service.showError(undefined, first)]);
    expect(titles()).toEqual(['Erster', 'ERROR.LABEL']);
    await closeTop();
    await closeTop();
    // The address lacks this piece, so the sheet is created but removed before it is presented,
    // and its texts are released for a later call.
    await service.showError('profile');
    expect(titles()).toEqual([]);
    await service.showError(location.pathname, { title: 'Dritter' });
    expect(titles()).toEqual(['Dritter']);
  });

  test('that a double tap asks for come once', async () => {
    const ask = () => sheets.open<boolean>(import('../../shell/modals/review.modal').then((m) => m.ReviewModal));
    const [first, second] = await Promise.all([ask(), ask()]);
    expect(titles()).toHaveLength(1);
    await closeTop(true);
    // Both callers share the one sheet, so both learn its result.
    expect(await Promise.all([first.closed, second.closed])).toMatchObject([{ data: true }, { data: true }]);
    // Once closed, the same sheet can be opened again.
    await ask();
    expect(titles()).toHaveLength(1);
  });

  test('close themselves and not the one below, however often their button is pressed', async () => {
    await service.showError(undefined, { title: 'Darunter' });
    const sheet = await sheets.open(import('../../shell/modals/review.modal').then((m) => m.ReviewModal));
    const button = document.querySelector<HTMLElement>('app-review-modal nuvra-ui-button')!;
    // The second click comes while the sheet is already closing; it must not reach the error sheet
    // below.
    button.click();
    button.click();
    expect(await sheet.closed).toMatchObject({ data: true });
    expect(titles()).toEqual(['Darunter']);
  });

  test('lie in the order in which they were asked for, whichever loads first', async () => {
    // Both modules are loaded beforehand, so that only the held-back promise decides which sheet
    // is ready first.
    const { ReviewModal } = await import('../../shell/modals/review.modal');
    await import('../../shell/modals/error.modal');
    const code = later<typeof ReviewModal>();
    const opened = [sheets.open(code.promise), service.showError()];
    await sheets.getTop();
    // Handed over in a later task, which gives the error sheet the chance to overtake the one
    // asked for earlier.
    setTimeout(() => code.give(ReviewModal));
    await Promise.all(opened);
    expect(titles()).toEqual(['REVIEW.TITLE', 'ERROR.LABEL']);
  });

  test('that demand an update are closed by nothing', async () => {
    await service.openAppUpdateModal();
    await closeTop();
    // Logging out closes sheets about the customer, but this one was opened as permanent and
    // stays.
    TestBed.inject(ResetService).logout();
    expect(titles()).toEqual(['global.UPDATE-POPUP.TITLE']);
  });

  test('about the customer go with the session, others stay', async () => {
    await service.showError(undefined, { title: 'Wartung' });
    const sheet = await sheets.open(import('../../shell/modals/review.modal').then((m) => m.ReviewModal));
    expect(titles()).toHaveLength(2);
    TestBed.inject(ResetService).logout();
    // The logout does not wait for the sheet, so the headlines are read only after it has closed.
    await sheet.closed;
    expect(titles()).toEqual(['Wartung']);
  });

  test('that tell of what was saved all come, the second over the first', async () => {
    // These promises end only when their sheets are closed. Awaiting them here would block the
    // test, so they are kept until both sheets are gone.
    const saved = [{ title: 'Abschlag' }, { title: 'Adresse' }].map((texts) => service.showSuccessModal(texts));
    await expect.poll(() => document.querySelectorAll('[data-phase="open"]').length).toBe(2);
    expect(titles()).toEqual(['Abschlag', 'Adresse']);
    await closeTop();
    await closeTop();
    await Promise.all(saved);
  });

  test('that tell of a lost connection go once it is back, and offer no new start over a change on its way', async () => {
    const online = TestBed.inject(NetworkService).internetConnectivitySubject;
    const sent = later<void>();
    // Until the promise is settled a change counts as on its way, so showNoConnection sets
    // reloadButton to false and the button has no icon.
    const followed = TestBed.inject(SentChanges).follow('form', () => sent.promise);
    const button = () => document.querySelector<HTMLElement & { icon?: string }>('error-modal nuvra-ui-button')!;
    online.next(false);
    await service.showNoConnection({});
    expect(button().icon).toBeUndefined();
    online.next(true);
    await vi.waitFor(() => expect(titles()).toEqual([]));
    sent.give();
    // The change must be finished before the next sheet is created, since reloadButton is decided
    // at that moment.
    await followed;
    online.next(false);
    await service.showNoConnection({});
    expect(button().icon).toBe('reload');
    online.next(true);
    await vi.waitFor(() => expect(titles()).toEqual([]));
  });

  test('that must stay come back after they were closed, on any page', async () => {
    await service.showError(location.pathname, { title: 'Wartung' }, false);
    // The sheet was opened for the former address. It returns here because showError reopens it
    // without a piece of an address.
    history.pushState(null, '', '/elsewhere');
    await closeTop();
    await expect.poll(titles).toEqual(['Wartung']);
    // Restores the address for the tests that follow.
    history.back();
  });

  test('that lock the app for a maintenance follow the error sheet that was open', async () => {
    const maintenance = { enabled: true, title: 'Wartung' };
    vi.spyOn(TestBed.inject(RemoteConfigService), 'getFirebaseValue').mockResolvedValue(maintenance);
    await service.showError(undefined, { title: 'Offline' });
    // The notice is stored, but not shown while an error sheet is open. Closing that sheet
    // releases its texts, and this brings the notice up.
    await service.getMaintenanceModalConfigFromFirebase();
    expect(titles()).toEqual(['Offline']);
    await closeTop();
    await expect.poll(titles).toEqual(['Wartung']);
  });

  test('that tell of a maintenance come back while it locks the app, and go with it', async () => {
    const maintenance = { enabled: true, title: 'Wartung' };
    vi.spyOn(TestBed.inject(RemoteConfigService), 'getFirebaseValue').mockImplementation(async () => maintenance);
    await service.getMaintenanceModalConfigFromFirebase();
    await closeTop();
    await expect.poll(titles).toEqual(['Wartung']);
    // The spy returns this same object, so the next read finds the maintenance over. The lock is
    // lifted before the notice is cleared; otherwise the closing sheet would call for another one.
    maintenance.enabled = false;
    await service.getMaintenanceModalConfigFromFirebase();
    await expect.poll(titles).toEqual([]);
  });

  test('that tell of a maintenance go with it also if it turns out to be over while they open', async () => {
    // The first read starts opening the notice, and the second clears it while the sheet is still
    // loading. The sheet listens for that end before it loads, so it is closed right after it is
    // presented.
    vi.spyOn(TestBed.inject(RemoteConfigService), 'getFirebaseValue')
      .mockResolvedValueOnce({ enabled: true, title: 'Wartung' })
      .mockResolvedValueOnce({ enabled: false });
    const read = () => service.getMaintenanceModalConfigFromFirebase();
    await Promise.all([read(), read()]);
    await expect.poll(titles).toEqual([]);
  });

  test('of different kinds stand on one another, and close from the top', async () => {
    // An empty title is left out of the inputs, so the sheet shows its own headline. The promise
    // is kept because it ends only on closing.
    const saved = service.showSuccessModal({ title: '' });
    await expect.poll(titles).toEqual(['SUCCESS.LABEL']);
    await service.showError();
    expect(titles()).toEqual(['SUCCESS.LABEL', 'ERROR.LABEL']);
    await closeTop();
    expect(titles()).toEqual(['SUCCESS.LABEL']);
    await closeTop();
    await saved;
  });

  test('that tell something need all their texts, and tell the caller what was pressed', async () => {
    const notice = { title: 'Kamera', description: 'Bitte erlauben.', okButton: 'Gut' };
    // An empty button text counts as missing: this method then opens nothing and stays silent,
    // while the generic one below rejects.
    await service.showInformationModal({ ...notice, okButton: '' });
    expect(titles()).toEqual([]);
    await expect(service.showGenericInformationModal({ ...notice, title: undefined })).rejects.toThrow(
      'Missing required parameters!',
    );
    const pressed = service.showGenericInformationModal({
      ...notice,
      detailButton: { visible: true, text: 'Einstellungen' },
    });
    await expect.poll(() => sheets.getTop()).toBeDefined();
    // All texts are there, but one information sheet is already open, and a second one is refused
    // with an error.
    await expect(service.showGenericInformationModal(notice)).rejects.toThrow();
    // The detail button has no link, so pressing it closes the sheet with true for the caller.
    document.querySelector<HTMLElement>('ion-modal nuvra-ui-button')!.click();
    expect((await pressed).data).toBe(true);
  });

  test('are not opened by a setting that is missing, and the log tells', async () => {
    const error = vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
    // The missing setting raises an error that the method catches and logs, so the call itself
    // does not reject.
    await service.getInfoModalConfigFromFirebase(true);
    expect(titles()).toEqual([]);
    expect(error).toHaveBeenCalledOnce();
  });
});
