import { computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { streamOf } from '../../services/contract/contract-account';
import { AddressService, defaultAddressOf } from '../../services/customerdata/address.service';
import { CustomerService } from '../../services/customerdata/customer.service';
import { FileService } from '../../services/general/file.service';
import { type PageAccount, pageAccount, type ShownAccount } from '../../shell/page/page-account';
import { injectBackend } from './dashboard-backend';

/** What the overviews of both backends know alike. */
export class DashboardScreen {
  private readonly type = injectBackend();
  private readonly addresses = toSignal(streamOf(inject(AddressService), this.type), { requireSync: true });
  private readonly download = toSignal(inject(FileService).download, { requireSync: true });
  readonly account: PageAccount;
  readonly user = toSignal(inject(CustomerService).user, { requireSync: true });
  readonly address = computed(() => ({ ...this.addresses(), data: defaultAddressOf(this.addresses().data) }));
  /** Whether an invoice is being fetched. */
  readonly downloading = computed(() => this.download().status === 'PENDING');

  constructor(load: (account: ShownAccount) => void) {
    this.account = pageAccount({ type: this.type, load });
  }
}
