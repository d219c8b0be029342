import { inject, Injectable } from '@angular/core';
import { BehaviorSubject, filter, firstValueFrom } from 'rxjs';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { reloadApp } from '../general/navigation';
import { NetworkService } from '../general/network.service';
import { SentChanges } from '../general/sent-changes.service';
import { isStringValid } from '../general/usable-data';
import { LocalStorageService } from '../storage/local-storage.service';
import {
  type ErrorModalOptions,
  type InformationModalConfig,
  type SuccessModalOptions,
  withAllFields,
} from './modal-options';
import { type Presenting, type Sheet, SheetService } from './sheet.service';

interface MaintenanceConfig {
  enabled?: boolean;
  userCanUseApp?: boolean;
  title?: string;
  description?: string;
  duration?: string;
}

const halfModal = 'nuvra-half-modal';

/** Opens the app's standard sheets. What tells the customer of an outcome lies on top of whatever is open. */
@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly sheetService = inject(SheetService);
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly localStorageService = inject(LocalStorageService);
  private readonly sentChanges = inject(SentChanges);
  private readonly online = inject(NetworkService).internetConnectivitySubject;
  private readonly log = inject(LoggingService);
  readonly informationPopupStorageKey = 'DoveZIVORInfoPopup';
  /** Undecided until remote configuration has answered. */
  readonly maintenanceOngoing = new BehaviorSubject<boolean | undefined>(undefined);
  /** What the open error sheets say: of those that say the same there is one. */
  private readonly errors = new Set<string>();
  infoModalVisible = false;
  appUpdateModalVisible = false;
  /** That of a maintenance, while there is one. */
  private readonly notice = new BehaviorSubject<ErrorModalOptions | undefined>(undefined);

  get modalVisible(): boolean {
    return this.errors.size > 0;
  }

  /** With a piece of an address the sheet opens only while the app shows such a page. */
  async showError(
    urlFragment?: string,
    options: ErrorModalOptions = {},
    closable = true,
    presenting: Presenting = 'top',
  ): Promise<void> {
    const { title, subTitle, description, about, until } = options;
    const said = JSON.stringify([title, subTitle, description, about]);
    if (this.errors.has(said)) return;
    this.errors.add(said);
    const reasonGone = until && firstValueFrom(until, { defaultValue: undefined });
    try {
      const sheet = import('../../shell/modals/error.modal').then((m) => m.ErrorModal);
      const inputs = withAllFields(options);
      const modal = await this.sheetService.create(sheet, { inputs, cssClass: halfModal, presenting, about });
      if (urlFragment && !location.href.includes(urlFragment)) {
        this.release(said);
        modal.remove();
        return;
      }
      void modal.onWillDismiss().then(() => {
        this.release(said);
        if (!closable) void this.showError(undefined, options, false);
      });
      await modal.present();
      void reasonGone?.then(() => modal.dismiss());
    } catch (error) {
      this.release(said);
      throw error;
    }
  }

  /**
   * Goes by itself once the phone is connected again. Starting the app anew is not offered while a change is on its way,
   * or nobody would tell the customer how that went.
   */
  showNoConnection(options: Pick<ErrorModalOptions, 'showCloseLink' | 'showMeterReadButton'>): Promise<void> {
    return this.showError(undefined, {
      title: 'NETWORK.TITLE',
      subTitle: 'NETWORK.DESCRIPTION',
      description: ' ',
      withContact: false,
      reloadButton: !this.sentChanges.any(),
      reloadFunction: reloadApp,
      until: this.online.pipe(filter(Boolean)),
      ...options,
    });
  }

  /** Ends when the sheet is closed. */
  async showSuccessModal(options: SuccessModalOptions = {}, presenting: Presenting = 'top'): Promise<void> {
    const { cssClass, about, ...texts } = options;
    const inputs = Object.fromEntries(Object.entries(texts).filter(([, text]) => text));
    const sheet = import('../../shell/modals/success.modal').then((m) => m.SuccessModal);
    const { closed } = await this.sheetService.present(sheet, {
      inputs,
      cssClass: cssClass || halfModal,
      presenting,
      about,
    });
    await closed;
  }

  async showInformationModal(infoModalConfig: InformationModalConfig): Promise<void> {
    const sheet = await this.openInformation(infoModalConfig);
    void sheet?.closed.then(() => {
      this.infoModalVisible = false;
      return this.localStorageService.saveEntry(this.informationPopupStorageKey, infoModalConfig.uid);
    });
  }

  /** Ends when the sheet is closed, with true if the user pressed a detail button that leads nowhere itself. */
  async showGenericInformationModal(infoModalConfig: InformationModalConfig): Promise<{ data?: boolean }> {
    const sheet = await this.openInformation(infoModalConfig);
    if (!sheet) throw new Error('Missing required parameters!');
    const result = await sheet.closed;
    this.infoModalVisible = false;
    return result;
  }

  /** Nothing closes this one: without the update the app can't be used. */
  async openAppUpdateModal(): Promise<void> {
    if (this.appUpdateModalVisible) return;
    this.appUpdateModalVisible = true;
    try {
      const sheet = import('../../shell/modals/app-update.modal').then((m) => m.AppUpdateModal);
      await this.sheetService.present(sheet, { cssClass: halfModal, permanent: true });
    } catch (error) {
      this.appUpdateModalVisible = false;
      throw error;
    }
  }

  /** With `force` the information is shown even if the user has closed it before. */
  async getInfoModalConfigFromFirebase(force: boolean): Promise<void> {
    try {
      const config = await this.firebaseService.getFirebaseValue<InformationModalConfig>('informationModal');
      if (!config) throw new Error('The setting is missing');
      if (!force && config.uid === (await this.localStorageService.getEntry(this.informationPopupStorageKey))) return;
      // it comes unasked, so it leaves an open sheet alone, and shows when the app is opened again
      if (config.showModal === true && (force || !(await this.sheetService.getTop())))
        await this.showInformationModal(config);
    } catch (error) {
      this.log.error('Fehler beim Fetchen der Daten für das Info-Modal aus der Remote Config.', error);
    }
  }

  async getMaintenanceModalConfigFromFirebase(): Promise<void> {
    try {
      const config = await this.firebaseService.getFirebaseValue<MaintenanceConfig>('maintenanceModal', {
        enabled: false,
      });
      const { enabled, userCanUseApp = false, title, description, duration } = config;
      this.maintenanceOngoing.next(enabled === true && !userCanUseApp);
      const texts = { title, description, subTitle: duration || undefined };
      const until = this.notice.pipe(filter((notice) => notice === undefined));
      const options = { ...texts, reloadButton: true, reloadFunction: reloadApp, withContact: false, until };
      this.notice.next(enabled === true ? options : undefined);
      if (enabled === true) await this.showNotice();
    } catch (error) {
      this.log.error('Fehler beim Fetchen der Daten für das Wartungsmodal aus der Remote Config.', error);
    }
  }

  /** While a maintenance locks the app, its notice follows whatever error sheet was open, itself too. */
  private release(said: string): void {
    this.errors.delete(said);
    if (this.maintenanceOngoing.value) void this.showNotice();
  }

  private async showNotice(): Promise<void> {
    if (!this.modalVisible) await this.showError(undefined, this.notice.value);
  }

  private async openInformation(infoModalConfig: InformationModalConfig): Promise<Sheet<boolean> | undefined> {
    const { title, description, okButton } = infoModalConfig;
    if (this.infoModalVisible || ![title, description, okButton].every(isStringValid)) return undefined;
    this.infoModalVisible = true;
    try {
      const sheet = import('../../shell/modals/info.modal').then((m) => m.InfoModal);
      return await this.sheetService.present(sheet, { inputs: { infoModalConfig }, cssClass: halfModal });
    } catch (error) {
      this.infoModalVisible = false;
      throw error;
    }
  }
}
