/*
 * Shows the billing addresses and the delivery place of one contract and leads to the sheet for
 * changing an address. The address states of both backends are held as signals, and the contract
 * type picks the one that status and addresses read, so another contract only recomputes them. The
 * component itself starts no loading when it is created; reload asks the service for the backend
 * in use.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslatePipe } from '@ngx-translate/core';
import type { BaseContract } from '../../../services/contract/contract';
import type { AccountType, ContractAccount } from '../../../services/contract/contract-account';
import { AddressService, isHolders } from '../../../services/customerdata/address.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import { contactOpener } from '../../contact/open-contact';
import { billingLines, deliveryLines } from './address-lines';

/** Where letters and energy go, and through which meter. */
@Component({
  selector: 'app-contract-addresses',
  imports: [ErrorCardComponent, FormEntryComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'contract-addresses.component.html',
  styleUrl: 'contract-addresses.component.css',
})
export class ContractAddressesComponent {
  private readonly addressService = inject(AddressService);
  private readonly sheetService = inject(SheetService);
  protected readonly openContactModal = contactOpener();
  readonly contractType = input.required<AccountType>();
  readonly contract = input.required<BaseContract>();
  readonly account = input.required<ContractAccount>();

  /**
   * Both are subscribed because a required input can't be read yet while fields are initialised.
   * With requireSync a source must emit at once, or toSignal throws; in return neither signal is
   * ever undefined.
   */
  private readonly addressData = {
    NX: toSignal(this.addressService.nx, { requireSync: true }),
    Legacy: toSignal(this.addressService.legacy, { requireSync: true }),
  };
  protected readonly status = computed(() => this.addressData[this.contractType()]().status);
  /**
   * The holder's own address stays even without a single line, while any other one is dropped when
   * nothing of it is filled.
   */
  protected readonly addresses = computed(() =>
    this.addressData[this.contractType()]()
      .data.map((address) => ({
        postal: isHolders(address),
        lines: billingLines(address, this.account(), this.contractType()),
      }))
      .filter(({ postal, lines }) => postal || lines.length > 0),
  );

  /** No rows where the backend knows nothing of the place. */
  protected readonly deliveryPoint = computed(() => {
    const point = this.contract().deliveryPoint;
    // Leading zeros of the meter number are cut: '000123' is shown as '123', and a missing number
    // becomes '' instead of the word undefined.
    const rows = [
      { label: 'MYCONTRACT.LABEL.ADDRESS', value: deliveryLines(point).join('\n') },
      { label: 'MYCONTRACT.LABEL.METER_SERIAL_NO', value: `${point.meterNumber ?? ''}`.replace(/^0+/, '') },
      { label: 'MYCONTRACT.LABEL.POINT_OF_DELIVERY', value: point.meterDescription },
      { label: 'MYCONTRACT.LABEL.GRID_OPERATOR', value: point.gridOperator },
    ];
    // One filled value keeps all four rows, the empty ones included.
    return rows.some(({ value }) => value) ? rows : [];
  });

  protected reload(): void {
    if (this.contractType() === 'NX') this.addressService.getNXAdressData(true, this.account().links);
    else this.addressService.getLegacyAddressData(true, this.account().links);
  }

  protected async openEditAddressModal(): Promise<void> {
    // The sheet's code is loaded on the tap, and its promise is handed on without waiting.
    const sheet = import('../../profile/edit-address/edit-address.modal').then((m) => m.EditAddressModal);
    await this.sheetService.open(sheet, { presenting: 'router' });
  }
}
