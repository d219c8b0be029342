import { Injectable } from '@angular/core';
import { germanDay } from '../general/dates';
import { injectTexts } from '../general/texts';
import { type LegacyContract, type NxContract, type NxContractList, type Period, withId } from './contract';

/** A line of a wide card. */
export interface ColumnEntry {
  label: string;
  value: string;
}

/** A contract as its card on the dashboard shows it. */
export interface ContractViewModel {
  columnLeft: ColumnEntry[];
  columnRight: ColumnEntry[];
  inDelivery: string;
  deliveryColor: 'turquoise' | 'red';
  productName: string;
}

const unknown = '–';

/** Makes the contract cards of the dashboard. */
@Injectable({ providedIn: 'root' })
export class ContractFormatService {
  private readonly text = injectTexts();

  createDashboardContractNX(list: NxContractList, deliveryStatus: string | undefined, id: string): ContractViewModel[] {
    return list.items.filter(withId(id)).map((contract) =>
      this.card(contract, deliveryStatus, {
        label: this.text('MYCONTRACT.LABEL.MIN_PERIOD'),
        value: this.minimumTerm(contract),
      }),
    );
  }

  createDashboardContractLegacy(list: LegacyContract[], deliveryStatus: string | undefined): ContractViewModel[] {
    return list.map((contract) =>
      this.card(contract, deliveryStatus, {
        label: this.text('MYCONTRACT.LABEL.MIN_DATE'),
        value: germanDay(contract.minTermDate) || this.minimumTerm(contract),
      }),
    );
  }

  private card(
    contract: NxContract | LegacyContract,
    deliveryStatus: string | undefined,
    term: ColumnEntry,
  ): ContractViewModel {
    return {
      columnLeft: [term],
      columnRight: [
        { label: this.text('MYCONTRACT.LABEL.SUPPLY_START'), value: germanDay(contract.supplyStart) || unknown },
        { label: this.text('MYCONTRACT.LABEL.CANCELATION_DATE'), value: this.period(contract.cancellationPeriod) },
      ],
      inDelivery: this.text(deliveryStatus),
      deliveryColor: deliveryStatus === 'IN_DELIVERY' ? 'turquoise' : 'red',
      productName: contract.productName ?? '',
    };
  }

  private minimumTerm({ minTermPeriod }: NxContract | LegacyContract): string {
    return minTermPeriod?.value === 0 ? this.text('NONE') : this.period(minTermPeriod);
  }

  private period(period: Period | undefined): string {
    return period?.value === undefined || period.value === null ? unknown : `${period.value} ${this.text(period.unit)}`;
  }
}
