import { inject, Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { RemoteConfigService } from '../firebase/remote-config.service';
import { LoggingService } from '../general/logging.service';
import { reloadApp } from '../general/navigation';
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

/** Holds whether one of its error sheets is open. */
interface ErrorSheetOwner {
  modalVisible: boolean;
}

const halfModal = 'nuvra-half-modal';

/** Opens the app's standard sheets. Of each kind at most one is open; a second is dropped. */
@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly sheetService = inject(SheetService);
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly localStorageService = inject(LocalStorageService);
  private readonly log = inject(LoggingService);
  readonly informationPopupStorageKey = 'DoveZIVORInfoPopup';
  /** Undecided until remote configuration has answered. */
  readonly maintenanceOngoing = new BehaviorSubject<boolean | undefined>(undefined);
  modalVisible = false;
  infoModalVisible = false;
  appUpdateModalVisible = false;
  successModalVisible = false;
  /** That of a maintenance. */
  private notice?: ErrorModalOptions;
  private noticeSheet?: HTMLIonModalElement;

  /** With a piece of an address the sheet opens only while the app shows such a page. */
  showError(urlFragment?: string, options?: ErrorModalOptions, closable = true, place: Presenting = 'top') {
    return this.presentError(this, urlFragment, options, closable, place);
  }

  async presentError(
    owner: ErrorSheetOwner,
    urlFragment?: string,
    options?: ErrorModalOptions,
    closable = true,
    presenting: Presenting = 'top',
  ): Promise<void> {
    if (owner.modalVisible) return;
    owner.modalVisible = true;
    try {
      const sheet = import('../../shell/modals/error.modal').then((m) => m.ErrorModal);
      const inputs = options && withAllFields(options);
      const modal = await this.sheetService.create(sheet, {
        inputs,
        cssClass: halfModal,
        presenting,
        about: options?.about,
      });
      if (urlFragment && !location.href.includes(urlFragment)) {
        this.release(owner);
        modal.remove();
        return;
      }
      if (options && options === this.notice) this.noticeSheet = modal;
      void modal.onDidDismiss().then(() => {
        this.release(owner);
        if (!closable) void this.presentError(owner, undefined, options, false);
      });
      await modal.present();
    } catch (error) {
      this.release(owner);
      throw error;
    }
  }

  /** Ends when the sheet is closed. */
  async showSuccessModal(options: SuccessModalOptions = {}, presenting: Presenting = 'top'): Promise<void> {
    if (this.successModalVisible) return;
    this.successModalVisible = true;
    try {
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
    } finally {
      this.successModalVisible = false;
    }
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
      this.notice =
        enabled === true ? { ...texts, reloadButton: true, reloadFunction: reloadApp, withContact: false } : undefined;
      if (this.notice) await this.showError(undefined, this.notice);
      else await this.noticeSheet?.dismiss();
    } catch (error) {
      this.log.error('Fehler beim Fetchen der Daten für das Wartungsmodal aus der Remote Config.', error);
    }
  }

  /** While a maintenance locks the app, its notice follows whatever error sheet was open, itself too. */
  private release(owner: ErrorSheetOwner): void {
    owner.modalVisible = false;
    if (this.maintenanceOngoing.value && !this.modalVisible) void this.showError(undefined, this.notice);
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
