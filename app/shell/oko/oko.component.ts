/*
 * Shows the delivery channel of the selected account and, where the rules allow it, a link to
 * change it. The account triggers the loading of the preferences, which come back through the
 * stream of the communication service. From these two sources a chain of computed values derives
 * whether the section appears at all, which channel it names and whether the link is there. The
 * link opens a sheet for the account's type.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { CommunicationService } from '../../services/customerdata/communication.service';
import { FeatureProvider } from '../../services/feature/feature.provider';
import { injectTexts, textOfCode } from '../../services/general/texts';
import { SheetService } from '../../services/modal/sheet.service';
import { ErrorCardComponent } from '../error-card/error-card.component';
import { pageAccount } from '../page/page-account';
import { channelOf, mayChangeChannel } from '../../services/customerdata/channel-rules';
import { openDeliveryChannel } from '../../services/customerdata/open-delivery-channel';

/** How invoices and letters arrive, and the way to change that where it is allowed. */
@Component({
  selector: 'nuvra-oko',
  imports: [ErrorCardComponent, IonSkeletonText, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    @if (shown()) {
      <section class="stack">
        <nuvra-ui-headline size="h4" scheme="darkgrey" [text]="'MY_DATA.COMMUNICATION.ONLINE_TITLE' | translate" />
        <div>
          <div>{{ 'SETTINGS.CONTACT_DATA.INVOICES_MAIL' | translate }}:</div>
          @if (commPrefs().status === 'PENDING') {
            <ion-skeleton-text animated />
          } @else if (commPrefs().status === 'FAILED') {
            <app-error-card text="MY_DATA.COMMUNICATION.ERROR.PREF_FETCH_ERROR" (reload)="account.reload()" />
          } @else if (channelText(); as channel) {
            <b>
              {{ 'MY_DATA.COMMUNICATION.LABEL.MAIL_SETTING' | translate }}
              {{ channel }}
            </b>
          }
        </div>
        @if (changeable()) {
          <nuvra-ui-link
            icon="edit_no_line"
            [text]="'MY_DATA.COMMUNICATION.CHANGE_DELIVERY' | translate"
            (click)="openCommunicationPrefsModal()"
          />
        }
      </section>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    :host(:empty) {
      display: none;
    }

    ion-skeleton-text {
      width: 200px;
      height: 10px;
    }
  `,
})
export class OkoComponent {
  private readonly communicationService = inject(CommunicationService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly sheetService = inject(SheetService);
  private readonly text = injectTexts();
  /**
   * What the load returns is not read here; the template takes the status from commPrefs. The
   * reload on the error card runs this load again.
   */
  protected readonly account = pageAccount({
    load: ({ type, links }) => this.communicationService.getCommunicationPrefs(false, type, links),
  });

  /**
   * The stream must give a value on subscription, or toSignal throws.
   */
  protected readonly commPrefs = toSignal(this.communicationService.commPrefs, { requireSync: true });
  protected readonly shown = computed(() => {
    const type = this.account.type();
    // Each kind of account has its own switch: 'NX' reads showEditOkoNX, every other type
    // showEditOko. Without a type nothing is shown.
    return type && this.featureProvider.features[type === 'NX' ? 'showEditOkoNX' : 'showEditOko'];
  });
  protected readonly channel = computed(() => channelOf(this.commPrefs().data, this.account.type()));
  /**
   * When this is empty, the template leaves out the label together with the channel.
   */
  protected readonly channelText = computed(() => textOfCode(this.text, 'MY_DATA.COMMUNICATION.TEXT', this.channel()));
  protected readonly changeable = computed(() => {
    // All three are read before the check, so the value is worked out again when any of them
    // changes, even if an earlier one was missing.
    const [account, type, channel] = [this.account.record(), this.account.type(), this.channel()];
    // The rule is asked only once account, type and channel are known; until then there is no
    // link.
    return account && type && channel && mayChangeChannel(account, type, channel);
  });

  protected async openCommunicationPrefsModal(): Promise<void> {
    const type = this.account.type();
    // The type is read at the press, and without one no sheet opens.
    if (type) await openDeliveryChannel(this.sheetService, type);
  }
}
