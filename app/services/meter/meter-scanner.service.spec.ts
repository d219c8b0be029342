import { TestBed } from '@angular/core/testing';
import { describe, expect, test, vi } from 'vitest';
import { CameraPermission } from '../../platform/camera-permission';
import { MeterScannerPlugin } from '../../platform/meter-scanner';
import { SystemSettings } from '../../platform/system-settings';
import { startPhone } from '../../test/phone';
import { LoggingService } from '../general/logging.service';
import { ModalService } from '../modal/modal.service';
import { MeterScannerService } from './meter-scanner.service';

/**
 * The defaults describe a scan that succeeds: the camera is already granted and the kit reads "1".
 * `answer` counts only when `state` is something other than "granted".
 */
function setUp({ state = 'granted', answer = 'denied', value = '1', settingsWanted = false } = {}) {
  const request = vi.fn(async () => answer);
  const scan = vi.fn(async () => ({ meterResult: { value } }));
  const openAppPage = vi.fn(async () => {});
  startPhone({}, [
    { provide: CameraPermission, useValue: { check: async () => state, request } },
    { provide: MeterScannerPlugin, useValue: { scan } },
    { provide: SystemSettings, useValue: { openAppPage } },
  ]);
  // Failures are provoked on purpose here, so the error log is replaced by one that does nothing.
  vi.spyOn(TestBed.inject(LoggingService), 'error').mockReturnValue();
  const modals = TestBed.inject(ModalService);
  const showError = vi.spyOn(modals, 'showError').mockResolvedValue();
  // The dialog closes at once; its `data` stands for the user's choice to open the settings.
  vi.spyOn(modals, 'showGenericInformationModal').mockResolvedValue({ data: settingsWanted });
  return { scanner: TestBed.inject(MeterScannerService), request, scan, openAppPage, showError };
}

describe('the meter scanner', () => {
  test.each([
    ['007', 7],
    ['123.9', 123],
    ['0', 0],
    ['kWh', NaN],
  ])('reads %s as %d, without asking for a camera that it has', async (value, reading) => {
    const { scanner, request } = setUp({ value });
    // `toBe` compares with `Object.is`, so the NaN read from "kWh" matches the expected NaN, which
    // `===` would not allow.
    await expect(scanner.scan()).resolves.toBe(reading);
    expect(request).not.toHaveBeenCalled();
  });

  test('scans once the user grants the camera', async () => {
    const { scanner } = setUp({ state: 'prompt', answer: 'granted' });
    await expect(scanner.scan()).resolves.toBe(1);
  });

  test.each([true, false])('opens the settings after a refusal if the user wants that: %s', async (settingsWanted) => {
    // The request is answered with the default "denied" as well: only both together make a
    // refusal.
    const { scanner, scan, openAppPage } = setUp({ state: 'denied', settingsWanted });
    await expect(scanner.scan()).resolves.toBeUndefined();
    expect(scan).not.toHaveBeenCalled();
    expect(openAppPage).toHaveBeenCalledTimes(settingsWanted ? 1 : 0);
  });

  test.each(['Canceled', new Error('Canceled')])('stays quiet when the user closes the view: %s', async (failure) => {
    const { scanner, scan, showError } = setUp();
    // The kit may reject with a bare text or with an Error, and both have to count as the user's
    // own decision.
    scan.mockRejectedValue(failure);
    await expect(scanner.scan()).resolves.toBeUndefined();
    expect(showError).not.toHaveBeenCalled();
  });

  test('tells the user and the caller when the kit fails', async () => {
    const { scanner, scan, showError } = setUp();
    scan.mockRejectedValue('No licence');
    // The caller gets a new Error, with the kit's bare text kept as its `cause`.
    await expect(scanner.scan()).rejects.toMatchObject({ cause: 'No licence' });
    expect(showError).toHaveBeenCalledWith(undefined, { title: 'MY_METER.TEXT.SCANNER_ERROR' });
  });
});
