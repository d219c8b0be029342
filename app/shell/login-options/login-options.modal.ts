/*
 * Completes a login: the customer picks how it is kept, gives or refuses consent to tracking, and
 * saves. The elements of the sheet are preloaded first, and a signal tells the template when they
 * are there. Saving waits for the writes of the embedded options, stores tokens and consent where
 * the phone can keep a login, reports the submit, announces the end of the login and closes the
 * sheet.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, input, signal, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { TokenService } from '../../services/general/token.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { TrackingService } from '../../services/general/tracking.service';
import { LoginStorageService } from '../../services/storage/login-storage.service';
import { TrackingStorageService } from '../../services/storage/tracking-storage.service';
import { TickedDirective } from '../form/typed.directive';
import { preloadElements } from '../preload/preload-elements';
import { sheetCloser } from '../sheet/sheet-closer';
import { LoginOptionsComponent } from './login-options.component';

/** Arriving one by one, they would push a consent under the finger that aims at something else. */
const elements = `
  <nuvra-ui-headline></nuvra-ui-headline>
  <nuvra-ui-checkbox></nuvra-ui-checkbox>
  <nuvra-ui-radio-button-group><nuvra-ui-radio-button></nuvra-ui-radio-button></nuvra-ui-radio-button-group>
  <nuvra-ui-accordion><nuvra-ui-accordion-pane slot="details"></nuvra-ui-accordion-pane></nuvra-ui-accordion>`;

/** Right after a login: how it is to be kept, and whether the app may report what the customer does. */
@Component({
  selector: 'login-options-modal',
  imports: [IonContent, LoginOptionsComponent, TickedDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'login-options.modal.html',
  styleUrl: 'login-options.modal.css',
})
export class LoginOptionsModal {
  private readonly tokenService = inject(TokenService);
  private readonly loginStorage = inject(LoginStorageService);
  private readonly trackingStorage = inject(TrackingStorageService);
  private readonly trackingService = inject(TrackingService);
  private readonly closeModal = sheetCloser();
  /** A login can be kept on this phone. */
  readonly saveAllowed = input(false);
  protected readonly analyticsEnabled = signal(false);
  protected readonly elementsLoaded = signal(false);
  /**
   * Undefined while the template shows no options; saving then has nothing to wait for.
   */
  protected readonly options = viewChild(LoginOptionsComponent);
  private saved?: Promise<void>;

  constructor() {
    void preloadElements(elements).then(() => this.elementsLoaded.set(true));
  }

  /** Once, however often it is pressed. */
  protected saveSettings(): Promise<void> {
    // The first press puts its promise into the field before anything is awaited, so a second
    // press gets the same promise and starts no second save.
    return (this.saved ??= this.save());
  }

  private async save(): Promise<void> {
    // A choice may still be on its way to the store when the button is pressed. Without this wait,
    // the tokens written below could land in the middle of that write, between the removal of the
    // login data and the change of the option.
    await this.options()?.stored;
    if (this.saveAllowed()) {
      await this.loginStorage.storeLoginData(this.tokenService.getTokens());
      await this.trackingStorage.saveTrackingValue(this.analyticsEnabled());
    }
    // Sent whether or not the consent was stored, and not awaited, so that the sheet does not stay
    // open for it.
    void this.trackingService.trackEvent(TrackingEvent.SUBMIT, {
      category: TrackingCategory.CONVERSION,
      journey_id: TrackingId.LOGIN,
      tool_id: TrackingId.TRACKING_AGREEMENT,
      element_id: TrackingId.OVERLAY,
      step_id: TrackingId.TRACKING_AGREEMENT,
      option: this.analyticsEnabled() ? 'enable' : 'disable',
    });
    this.trackingService.initialLoginTrack.next('COMPLETED');
    await this.closeModal();
  }
}
