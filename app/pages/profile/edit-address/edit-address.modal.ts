import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import { type Observable, Subject, switchAll } from 'rxjs';
import { streamOf } from '../../../services/contract/contract-account';
import { AddressService, type BillingAddress, defaultAddressOf } from '../../../services/customerdata/address.service';
import type { LoadState } from '../../../services/general/cached-load';
import { TrackingCategory, TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { AutocompleteComponent } from '../../../shell/autocomplete/autocomplete.component';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { AddressFields } from '../../../shell/form/address-fields';
import { placeOf } from '../../../shell/form/address-suggestions';
import { Sending } from '../../../shell/form/sending';
import { TypedDirective } from '../../../shell/form/typed.directive';
import { pageAccount, type ShownAccount } from '../../../shell/page/page-account';
import { sheetCloser } from '../../../shell/sheet/sheet-closer';
import { SheetComponent } from '../../../shell/sheet/sheet.component';
import { savedTeller } from '../saved-teller';
import { SavedViewComponent } from '../saved-view.component';

const source = '[src:app:pages:profile:edit-address:edit-address.modal]:';

/** Changes the account holder's own billing address. Place and street have to be chosen from suggestions. */
@Component({
  selector: 'app-edit-address',
  imports: [
    AutocompleteComponent,
    ErrorCardComponent,
    SavedViewComponent,
    SheetComponent,
    TranslatePipe,
    TypedDirective,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'edit-address.modal.html',
  styleUrl: '../../../shell/sheet/sheet.css',
})
export class EditAddressModal {
  private readonly addressService = inject(AddressService);
  private readonly trackingService = inject(TrackingService);
  protected readonly close = sheetCloser();
  protected readonly sending = new Sending(source);
  private readonly tellSaved = savedTeller(this.sending, 'MY_DATA.ADDRESS_DATA.EDIT_MODAL');
  /** The stream of the account's backend. */
  private readonly addresses = new Subject<Observable<LoadState<BillingAddress[]>>>();
  protected readonly account = pageAccount({
    load: (account) => {
      this.load(false, account);
      this.addresses.next(streamOf(this.addressService, account.type));
    },
  });

  protected readonly status = signal<LoadState<unknown>['status']>('INIT');
  protected readonly saved = signal(false);
  protected readonly loaded = signal<BillingAddress | undefined>(undefined);
  protected readonly enteredCoName = signal<string | undefined>(undefined);
  protected readonly coName = computed(() => this.enteredCoName() ?? this.loaded()?.coName ?? '');
  protected readonly fields = new AddressFields();
  /** Place, street and number belong together: once one was entered, a late load changes none of them. */
  private whereEntered = false;

  /** What differs from the loaded address; nothing while the form is incomplete. */
  private readonly changes = computed(() => {
    const [loaded, values] = [this.loaded(), this.fields.addressInputValues()];
    if (!loaded || !values) return [];
    const typed = { coName: this.coName(), ...values };
    return Object.entries(typed).filter(([name, value]) => value !== `${loaded[name as keyof typeof typed] ?? ''}`);
  });
  protected readonly canSave = computed(() => this.changes().length > 0);

  constructor() {
    this.addresses.pipe(switchAll(), takeUntilDestroyed()).subscribe(({ status, data }) => {
      this.status.set(status);
      if (status === 'INIT') this.forget();
      if (status === 'SUCCESS') this.startFrom(defaultAddressOf(data) ?? {});
    });
  }

  protected typePlace(text: string): void {
    this.whereEntered = true;
    void this.fields.typePlace(text);
    if (!text) this.fields.street.clear();
  }

  protected typeStreet(text: string): void {
    this.whereEntered = true;
    void this.fields.typeStreet(text);
  }

  protected typeHouseNo(text: string): void {
    this.whereEntered = true;
    this.fields.houseNo.set(text);
  }

  protected submitChanges(): Promise<void> {
    const { CONVERSION, INTERACTION, MONITORING } = TrackingCategory;
    const [type, links] = [this.account.type()!, this.account.links()];
    const changes = Object.fromEntries(this.changes());
    const address = { ...this.loaded(), ...changes };
    const loadAnew = () => this.account.reload((account) => this.load(true, account));
    return this.sending.run({
      ready: () => this.canSave(),
      send: () => {
        this.track(TrackingEvent.SUBMIT, CONVERSION);
        return type === 'NX'
          ? this.addressService.updateNxAddressData(address, links)
          : this.addressService.updateLegacyAddressData(address, links);
      },
      recheck: () => this.addressService.findSaved(changes, links, type),
      saved: () => {
        loadAnew();
        this.saved.set(true);
        this.track(TrackingEvent.VIEW, INTERACTION, { step_id: TrackingId.CONFIRMATION });
        return this.tellSaved();
      },
      failed: (error, lost) => {
        if (lost) loadAnew();
        this.track(TrackingEvent.ERROR, MONITORING, { error_message: (error as Error).message });
      },
      errorSheet: { title: 'MY_DATA.ADDRESS_DATA.ERROR.SUBMIT_ERROR' },
    });
  }

  private load(force: boolean, { type, links }: ShownAccount): void {
    if (type === 'NX') this.addressService.getNXAdressData(force, links);
    else this.addressService.getLegacyAddressData(force, links);
  }

  private startFrom(address: BillingAddress): void {
    this.loaded.set(address);
    if (!this.whereEntered) {
      const { postCode, city, street, houseNo } = address;
      if (postCode && city) this.fields.place.choose(placeOf(`${postCode}`, city));
      else this.fields.place.clear();
      this.fields.street.choose(street ?? '');
      this.fields.houseNo.set(`${houseNo ?? ''}`);
    }
    this.track(TrackingEvent.START, TrackingCategory.INTERACTION);
  }

  private forget(): void {
    this.loaded.set(undefined);
    this.enteredCoName.set(undefined);
    this.whereEntered = false;
  }

  private track(event: TrackingEvent, category: TrackingCategory, further = {}): void {
    void this.trackingService.trackEvent(event, {
      category,
      journey_id: TrackingId.ADDRESS_DATA,
      tool_id: TrackingId.ADDRESS_DATA,
      element_id: TrackingId.ADDRESS_DATA,
      step_id: TrackingId.EDIT_MAILING_ADDRESS,
      condition: TrackingId.BILLING_ADDRESS,
      ...further,
    });
  }
}
