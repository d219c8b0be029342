import { computed, Directive, inject, input, signal, type Type } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map } from 'rxjs';
import type { AccountType } from '../../../services/contract/contract-account';
import type { CommunicationPrefs } from '../../../services/customerdata/communication-data';
import { CommunicationService } from '../../../services/customerdata/communication.service';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { ArrivalDirective } from '../../../shell/arrival/arrival.directive';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { Sending } from '../../../shell/form/sending';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { pageAccount } from '../../../shell/page/page-account';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { savedTeller } from '../saved-teller';
import { SavedViewComponent } from '../saved-view.component';
import { type Channel, channelOf, isOnline } from '../../../services/customerdata/channel-rules';
import { OnlineConsentComponent } from './online-consent.component';

const source = '[src:app:pages:profile:delivery-channel:edit-communication-prefs]:';

export const channelRefused = { title: 'MY_DATA.COMMUNICATION.ERROR.SUBMIT_PREF_ERROR' };

/** What the template of the two sheets places. */
export const sheetImports = [
  ArrivalDirective,
  ErrorCardComponent,
  OnlineConsentComponent,
  SavedViewComponent,
  SheetComponent,
  TranslatePipe,
  TypedDirective,
] as const;

/** The sheet in which the customer chooses how invoices arrive; each backend adds what is its own. */
@Directive()
export abstract class EditCommunicationPrefs<Own extends Channel> {
  private readonly communicationService = inject(CommunicationService);
  private readonly trackingService = inject(TrackingService);
  private readonly sheetService = inject(SheetService);
  protected readonly close = sheetCloser();
  protected readonly sending = new Sending(source);
  private readonly tellSaved = savedTeller(this.sending);
  /** Opened for the GHG premium: delivery online leads on to the bank details. */
  readonly isThg = input(false);
  readonly bankdataSet = input(false);
  readonly bankdataChangeIsRestricted = input(false);

  protected readonly account = pageAccount({
    load: ({ links }) => this.communicationService.getCommunicationPrefs(false, this.backend(), links),
  });
  protected readonly saved = signal(false);
  protected readonly onlineCommunicationAllowed = signal(false);
  protected readonly commPrefs = toSignal(this.communicationService.commPrefs, { requireSync: true });
  /** They stay during a reload and after a failure, but go with their account. */
  protected readonly stored = toSignal(
    this.communicationService.commPrefs.pipe(
      filter(({ status }) => status === 'SUCCESS' || status === 'INIT'),
      map(({ data }) => data),
    ),
  );
  private readonly chosen = signal<Channel | undefined>(undefined);
  private readonly storedPref = computed(() => channelOf(this.stored(), this.backend()));
  protected readonly selectedPref = computed(() => this.chosen() ?? this.storedPref());
  protected readonly online = computed(() => isOnline(this.selectedPref()));
  protected readonly canSave = computed(
    () => this.selectedPref() !== this.storedPref() && (!this.online() || this.onlineCommunicationAllowed()),
  );

  protected abstract backend(): AccountType;
  protected abstract options(): Own[];
  protected abstract payload(channel: Own, loaded: CommunicationPrefs | undefined): CommunicationPrefs;
  protected abstract bankdataSheet(): Promise<Type<unknown>>;

  /** Both backends offer their channels in the words of the older one. */
  protected labelOf(channel: Channel): string {
    const olderNames: Partial<Record<Channel, Channel>> = { EMAIL: 'EMAIL_WITH_LINK', POSTMAIL: 'PAPER' };
    return `MY_DATA.COMMUNICATION.TEXT.${olderNames[channel] ?? channel}`;
  }

  protected radioButtonChange(value: string): void {
    const chosen = this.options().find((option) => option === value);
    if (chosen) this.chosen.set(chosen);
  }

  protected updateCommunicationPrefs(): Promise<void> {
    const id = TrackingId.COMMUNICATION_PREFERENCES;
    const [payload, links] = [this.payload(this.selectedPref() as Own, this.stored()), this.account.links()];
    return this.sending.run({
      ready: () => this.canSave(),
      send: () => this.communicationService.updateCommunicationPrefs(payload, links, this.backend()),
      recheck: () => this.communicationService.findSavedPrefs(payload, links, this.backend()),
      reload: () =>
        this.account.reload(({ type, links: own }) => this.communicationService.getCommunicationPrefs(true, type, own)),
      saved: () => {
        if (this.commPrefs().status === 'SUCCESS') this.chosen.set(undefined); // what came back counts
        this.saved.set(true);
        const ids = { journey_id: id, tool_id: id, element_id: id, step_id: id };
        void this.trackingService.trackEvent(TrackingEvent.SUBMIT, { category: TrackingCategory.CONVERSION, ...ids });
        return this.tellSaved();
      },
      errorSheet: channelRefused,
    });
  }

  protected async openChangeBankdataModal(): Promise<void> {
    await this.close();
    if (this.bankdataChangeIsRestricted()) return;
    await this.sheetService.open(this.bankdataSheet(), { inputs: { isThg: true }, presenting: 'router' });
  }
}
