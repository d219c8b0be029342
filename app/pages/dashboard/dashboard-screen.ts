import { computed, inject, Injectable } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Subject } from 'rxjs';
import { FileService } from '../../services/general/file.service';
import { pageAccount, type ShownAccount } from '../../shell/page/page-account';
import { injectBackend } from './dashboard-backend';

/** What the parts of one dashboard share. */
@Injectable()
export class DashboardScreen {
  private readonly download = toSignal(inject(FileService).download, { requireSync: true });
  private readonly reloads = new Subject<void>();
  readonly reloaded = this.reloads.asObservable();
  readonly account = pageAccount({ type: injectBackend() });
  /** Whether an invoice is being fetched. */
  readonly downloading = computed(() => this.download().status === 'PENDING');

  /** Has each part load its data again. */
  reload(): void {
    this.reloads.next();
  }
}

/** For a part of a dashboard: loads its data for each selected account, and again when the customer asks for that. */
export function loadWithDashboard(load: (account: ShownAccount) => void): void {
  const account = pageAccount({ type: injectBackend(), load });
  inject(DashboardScreen)
    .reloaded.pipe(takeUntilDestroyed())
    .subscribe(() => account.reload());
}
