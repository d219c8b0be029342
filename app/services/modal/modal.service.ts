import { EnvironmentInjector, inject, Injectable, runInInjectionContext, type Type } from '@angular/core';
import type { ModalController } from '@ionic/angular/modal-controller';
import { BehaviorSubject, filter, skip } from 'rxjs';
import { RemoteConfigService } from '../firebase/firebase.service';
import { getRouterOutlet, isStringValid, reloadApp } from '../general/helper.service';
import { LoggingService } from '../general/logging.service';
import { ResetService } from '../general/reset.service';
import { LocalStorageService } from '../storage/local-storage.service';

/** Texts are text keys or plain texts. An absent one shows the sheet's own; a single blank shows nothing. */
export interface ErrorModalOptions {
  title?: string;
  subTitle?: string;
  description?: string;
  /** Shows how to reach the customer service, if remote configuration allows it. */
  withContact?: boolean;
  /** In place of the customer service's number. */
  phone?: string;
  contactLabel?: string;
  /** Together with `reloadFunction` the main button runs that instead of closing the sheet. */
  reloadButton?: boolean;
  reloadFunction?: () => void;
  okButtonText?: string;
  showCloseLink?: boolean;
  showMeterReadButton?: boolean;
}

export interface SuccessModalOptions {
  title?: string;
  text?: string;
  button?: string;
  textIcon?: string;
  titleIcon?: string;
  cssClass?: string;
}

export interface InformationModalConfig {
  uid?: string;
  showModal?: boolean;
  title?: string;
  description?: string;
  okButton?: string;
  /** Replaces the single button; `link` is an address or a key of the URL table. */
  detailButton?: { visible?: boolean; text?: string; link?: string };
}

interface MaintenanceConfig {
  enabled?: boolean;
  userCanUseApp?: boolean;
  title?: string;
  description?: string;
  duration?: string;
}

/** Over the topmost sheet, or over the page. */
export type Presenting = 'top' | 'router';

interface SheetOptions {
  inputs?: object;
  cssClass?: string;
  presenting?: Presenting;
  /** Covers the whole screen. */
  fullScreen?: boolean;
  /** Whether a swipe closes it. */
  swipe?: boolean;
  /** Whether a tap beside it closes it. */
  backdrop?: boolean;
}

/** A sheet that was opened. */
export interface Sheet<Result = unknown> {
  /** Comes when it is closed, however early. Without `data` the user swiped it away or tapped beside it. */
  readonly closed: Promise<{ data?: Result }>;
  close(): Promise<unknown>;
}

/** Holds whether one of its error sheets is open. */
interface ErrorSheetOwner {
  modalVisible: boolean;
}

const halfModal = 'nuvra-half-modal';

/** Opens the app's sheets. Of each standard kind at most one is open; a second is dropped. */
@Injectable({ providedIn: 'root' })
export class ModalService {
  private readonly injector = inject(EnvironmentInjector);
  private readonly firebaseService = inject(RemoteConfigService);
  private readonly localStorageService = inject(LocalStorageService);
  private readonly resetService = inject(ResetService);
  private readonly log = inject(LoggingService);
  private controller?: Promise<ModalController>;
  /** Sheets that are not shown yet: a double tap gets the same one twice. */
  private readonly opening = new Map<Type<unknown>, Promise<Sheet>>();
  readonly informationPopupStorageKey = 'DoveZIVORInfoPopup';
  /** Undecided until remote configuration has answered. */
  readonly maintenanceOngoing = new BehaviorSubject<boolean | undefined>(undefined);
  modalVisible = false;
  infoModalVisible = false;
  appUpdateModalVisible = false;
  successModalVisible = false;

  /** Opens a sheet about the signed-in customer, and hands it back once it is shown. A logout closes it. */
  async open<Result>(component: Promise<Type<unknown>>, options: SheetOptions = {}): Promise<Sheet<Result>> {
    let sheet: Sheet<Result> | undefined;
    const logouts = this.resetService.resetObservable.pipe(
      skip(1),
      filter((event) => event === 'LOGOUT'),
    );
    let loggedOut = false;
    const logout = logouts.subscribe(() => {
      loggedOut = true;
      void sheet?.close();
    });
    const type = await component;
    const opened = this.opening.get(type) ?? this.present(component, options).finally(() => this.opening.delete(type));
    this.opening.set(type, opened);
    sheet = (await opened) as Sheet<Result>;
    if (loggedOut) void sheet.close();
    void sheet.closed.then(() => logout.unsubscribe()); // or it would hold the sheet until then
    return sheet;
  }

  /** Closes the topmost sheet. */
  async close(result?: unknown): Promise<void> {
    const controller = await this.modals;
    if (await controller.getTop()) await controller.dismiss(result);
  }

  async getTop(): Promise<HTMLIonModalElement | undefined> {
    return (await this.modals).getTop();
  }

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
      const modal = await this.create(sheet, { inputs: options && withAllFields(options), presenting });
      if (urlFragment && !location.href.includes(urlFragment)) {
        owner.modalVisible = false;
        modal.remove();
        return;
      }
      void modal.onDidDismiss().then(() => {
        owner.modalVisible = false;
        if (!closable) void this.presentError(owner, undefined, options, false);
      });
      await modal.present();
    } catch (error) {
      owner.modalVisible = false;
      throw error;
    }
  }

  /** Ends when the sheet is closed. */
  async showSuccessModal(options: SuccessModalOptions = {}, presenting: Presenting = 'top'): Promise<void> {
    if (this.successModalVisible) return;
    this.successModalVisible = true;
    try {
      const { cssClass, ...texts } = options;
      const inputs = Object.fromEntries(Object.entries(texts).filter(([, text]) => text));
      const sheet = import('../../shell/modals/success.modal').then((m) => m.SuccessModal);
      const { closed } = await this.present(sheet, { inputs, cssClass: cssClass || halfModal, presenting });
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
      const { closed } = await this.present(sheet, { swipe: false, backdrop: false });
      void closed.then(() => (this.appUpdateModalVisible = false));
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
      if (config.showModal === true) await this.showInformationModal(config);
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
      if (enabled !== true) return;
      const texts = { title, description, subTitle: duration || undefined };
      const reload = { reloadButton: true, reloadFunction: reloadApp };
      await this.showError(undefined, { ...texts, ...reload, withContact: false }, userCanUseApp);
    } catch (error) {
      this.log.error('Fehler beim Fetchen der Daten für das Wartungsmodal aus der Remote Config.', error);
    }
  }

  private async openInformation(infoModalConfig: InformationModalConfig): Promise<Sheet<boolean> | undefined> {
    const { title, description, okButton } = infoModalConfig;
    if (this.infoModalVisible || ![title, description, okButton].every(isStringValid)) return undefined;
    this.infoModalVisible = true;
    try {
      const sheet = import('../../shell/modals/info.modal').then((m) => m.InfoModal);
      return await this.present(sheet, { inputs: { infoModalConfig } });
    } catch (error) {
      this.infoModalVisible = false;
      throw error;
    }
  }

  private async present<Result>(component: Promise<Type<unknown>>, options: SheetOptions): Promise<Sheet<Result>> {
    const modal = await this.create(component, options);
    const sheet = { closed: modal.onDidDismiss<Result>(), close: () => modal.dismiss() };
    await modal.present();
    return sheet;
  }

  private async create(sheet: Promise<Type<unknown>>, options: SheetOptions): Promise<HTMLIonModalElement> {
    const { inputs, fullScreen, presenting = 'top', swipe = true, backdrop = true } = options;
    const { cssClass = fullScreen ? 'nuvra-full-modal' : halfModal } = options;
    const controller = await this.modals;
    const component = await sheet;
    const outlet = getRouterOutlet() ?? undefined;
    const top = await controller.getTop();
    const modal = await controller.create({
      component,
      componentProps: { ...inputs },
      cssClass,
      backdropDismiss: backdrop,
      canDismiss: async (_: unknown, role?: string) =>
        (swipe || role !== 'gesture') && (backdrop || role !== 'backdrop'),
      presentingElement: fullScreen ? undefined : presenting === 'top' ? (top ?? outlet) : (outlet ?? top),
    });
    const opener = focused();
    modal.addEventListener('didPresent', () => nameDialog(modal), { once: true });
    void modal.onDidDismiss().then(() => document.activeElement === document.body && opener?.focus());
    return modal;
  }

  /** Loaded with the first sheet: in the first bundle it would delay the start. */
  private get modals(): Promise<ModalController> {
    return (this.controller ??= import('@ionic/angular/modal-controller').then((m) =>
      runInInjectionContext(this.injector, () => new m.ModalController()),
    ));
  }
}

/** A field that the caller leaves out is absent on the sheet too, whatever the sheet's own default. */
const withAllFields = (options: ErrorModalOptions): Required<{ [K in keyof ErrorModalOptions]: unknown }> => ({
  title: options.title,
  subTitle: options.subTitle,
  description: options.description,
  withContact: options.withContact,
  phone: options.phone,
  contactLabel: options.contactLabel,
  reloadButton: options.reloadButton,
  reloadFunction: options.reloadFunction,
  okButtonText: options.okButtonText,
  showCloseLink: options.showCloseLink,
  showMeterReadButton: options.showMeterReadButton,
});

/** What has the focus. The kit gives it back after a sheet, but not to a link inside an element, such as a tab. */
function focused(): HTMLElement | null {
  let element = document.activeElement;
  while (element?.shadowRoot?.activeElement) element = element.shadowRoot.activeElement;
  return element as HTMLElement | null;
}

/** Tells a screen reader what the sheet is about: its headline stands where the dialog can't refer to it. */
function nameDialog(modal: HTMLIonModalElement): void {
  const headline = modal.querySelector('nuvra-ui-headline')?.text;
  if (headline) modal.shadowRoot?.querySelector('[role="dialog"]')?.setAttribute('aria-label', headline);
}
