import {
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  type ElementRef,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { TranslatePipe, TranslateService } from '@ngx-translate/core';
import type { AutoregistrationAccount } from '../../services/contract/contract-account';
import { LegacyService } from '../../services/contract/legacy.service';
import { AddressLookupService } from '../../services/general/address-lookup.service';
import { answerOf } from '../../services/general/helper.service';
import { LoggingService } from '../../services/general/logging.service';
import { ModalService } from '../../services/modal/modal.service';
import { AutocompleteComponent } from '../autocomplete/autocomplete.component';
import { BusyDirective } from '../busy/busy.directive';
import { sheetCloser } from '../sheet/sheet-closer';
import { SheetComponent } from '../sheet/sheet.component';

interface Place {
  city: string;
  zipCode: string;
  label: string;
}

/** The refusals that have a text of their own. */
const refusals = ['ERR_AUTOREGISTRATION_ACCOUNT_LOCKED', 'ERR_ZIPCODE_VALIDATION_REQUIRED'];

/** Lets a customer confirm a contract signed on the web, by the postcode of its invoices. */
@Component({
  selector: 'app-contract-validation',
  imports: [SheetComponent, AutocompleteComponent, BusyDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'contract-validation.modal.html',
  styleUrl: '../modals/sheet.css',
})
export class ContractValidationModal {
  private readonly legacyService = inject(LegacyService);
  private readonly addressLookupService = inject(AddressLookupService);
  private readonly modalService = inject(ModalService);
  private readonly translate = inject(TranslateService);
  private readonly log = inject(LoggingService);
  private readonly closeModal = sheetCloser();
  /** One after the other: the first is shown and sent. */
  readonly unvalidatedContracts = input.required<AutoregistrationAccount[]>();
  protected readonly contract = computed(() => this.unvalidatedContracts()[0]!);

  private readonly field = viewChild.required<ElementRef<HTMLNuvraUiInputElement>>('field');
  protected readonly zipResults = signal<Place[]>([]);
  private readonly text = signal('');
  private readonly chosen = signal<Place | undefined>(undefined);
  /** The suggestion chosen, while the field says it. */
  protected readonly place = computed(() => (this.chosen()?.label === this.text() ? this.chosen() : undefined));
  protected readonly errorMessage = signal('');
  protected readonly isLoading = signal(false);

  protected async handleLocationInput(text: string): Promise<void> {
    this.text.set(text);
    this.zipResults.set([]);
    if (!text) this.chosen.set(undefined);
    await this.validateInput();
    if (text.length < 3) return;
    const answer = await this.addressLookupService.getZipData({ query: text });
    if (text !== this.text()) return; // there is a newer text
    const places = answer?.zipCodes.flatMap(({ zipCode, cities }) =>
      cities.map(({ city }) => ({ city, zipCode: `${zipCode}`, label: `${zipCode} ${city}` })),
    );
    this.zipResults.set(places ?? []);
  }

  protected async handleLocationSelection(place: Place): Promise<void> {
    this.text.set(place.label);
    this.chosen.set(place);
    this.zipResults.set([]);
    this.field().nativeElement.value = place.label;
    await this.validateInput();
  }

  protected async submitLocation(): Promise<void> {
    const zipCode = this.place()?.zipCode;
    if (!zipCode || this.isLoading()) return;
    this.isLoading.set(true);
    this.errorMessage.set('');
    try {
      const { autoregId, crsId } = this.contract();
      const result = await this.legacyService.validateLegacyContract({ autoregId, crsId, zipCode });
      if (result?.success === true) await this.thank();
    } catch (error) {
      this.log.error('Failed to validate Location', error);
      const answer = answerOf(error);
      if (!answer) return;
      const code = answer.errors?.[0]?.code ?? '';
      this.errorMessage.set(
        refusals.includes(code) ? `CONTRACT_VALIDATION.ERRORS.${code}` : 'ERR_TECH_FUNCTIONAL_FAILURE',
      );
    } finally {
      this.isLoading.set(false);
    }
  }

  private validateInput(): Promise<void> {
    const invalid = this.translate.instant('CONTRACT_VALIDATION.ERRORS.INPUT_INVALID') as string;
    return this.field().nativeElement.handleCustomValidation(this.place() ? undefined : invalid);
  }

  private async thank(): Promise<void> {
    await this.closeModal();
    const sheet = import('./contract-validation-success.modal').then((m) => m.ContractValidationSuccessModal);
    await this.modalService.open(sheet, { backdrop: false });
  }
}
