/*
 * Takes a scan from the permission to a whole number. `scan` waits for the device, makes sure of
 * the camera, starts the kit and turns its text into a reading. Refusal and cancelling both end in
 * undefined, without an error; whatever else goes wrong ends in one message to the user and one
 * rejection for the caller.
 */
import { inject, Injectable } from '@angular/core';
import { CameraPermission } from '../../platform/camera-permission';
import { Device } from '../../platform/device';
import { MeterScannerPlugin, scanCanceled, type ScanResult } from '../../platform/meter-scanner';
import { SystemSettings } from '../../platform/system-settings';
import { LoggingService } from '../general/logging.service';
import { injectTexts } from '../general/texts';
import { ModalService } from '../modal/modal.service';
import { MeterScannerConfigProvider } from './meter-scanner-config.provider';

const source = '[src:app:services:meter:meter-scanner.service]:';

/** Reads a meter with the camera. */
@Injectable({ providedIn: 'root' })
export class MeterScannerService {
  private readonly device = inject(Device);
  private readonly permission = inject(CameraPermission);
  private readonly plugin = inject(MeterScannerPlugin);
  private readonly systemSettings = inject(SystemSettings);
  private readonly modalService = inject(ModalService);
  private readonly text = injectTexts();
  private readonly log = inject(LoggingService);
  /**
   * Built once with the service, so every scan gets the same object.
   */
  private readonly config = inject(MeterScannerConfigProvider).getScanViewConfig();

  /**
   * The reading up to the comma, to be checked like a typed one: the kit may have read something that is no number.
   * Nothing if the user cancels or refuses the camera. When it fails, the user has been told.
   */
  async scan(): Promise<number | undefined> {
    try {
      await this.device.ready;
      if (!(await this.checkForPermission())) {
        await this.showPermissionError();
        return undefined;
      }
      const result = await this.internalScan();
      // "007" gives 7 and "123.9" gives 123; `parseFloat` also stops at a comma, so "123,9" gives
      // 123. A text that doesn't begin with a number gives NaN, not undefined, so a caller must
      // tell the two apart.
      return result ? Math.floor(parseFloat(result.meterResult.value)) : undefined;
    } catch (cause) {
      // Awaited first, so the caller's rejection comes only after this call has finished.
      await this.modalService.showError(undefined, { title: 'MY_METER.TEXT.SCANNER_ERROR' });
      this.log.error(source, 'Error while scanning the meter', cause);
      throw new Error('Error while scanning the meter', { cause });
    }
  }

  private async checkForPermission(): Promise<boolean> {
    // The user is asked only if the camera isn't granted yet. Any answer but "granted" counts as a
    // refusal.
    return (await this.permission.check()) === 'granted' || (await this.permission.request()) === 'granted';
  }

  private async showPermissionError(): Promise<void> {
    // The dialog's `data` carries the choice; if it closes without any, the settings stay shut.
    const { data: wantsSettings } = await this.modalService.showGenericInformationModal({
      uid: 'camera-permission-modal',
      title: this.text('MY_METER.TEXT.CAMERA_UNAUTHORIZED_HEADER'),
      description: this.text('MY_METER.TEXT.CAMERA_UNAUTHORIZED'),
      okButton: 'OKBUTTON',
      detailButton: { visible: true, text: this.text('MY_METER.TEXT.CAMERA_UNAUTHORIZED_SETTINGS_BUTTON') },
    });
    if (wantsSettings) await this.systemSettings.openAppPage();
  }

  private async internalScan(): Promise<ScanResult | undefined> {
    try {
      return await this.plugin.scan(this.config);
    } catch (error) {
      // Cancelling arrives as a rejection too, as an Error or as a bare text, so the message is
      // taken out before comparing. Anything else is passed on for `scan` to report.
      if ((error instanceof Error ? error.message : error) !== scanCanceled) {
        this.log.error(source, error);
        throw error;
      }
      this.log.info(source, 'User cancelled the scanning process');
      return undefined;
    }
  }
}
