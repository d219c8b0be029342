import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { ContractAccountService } from './contract-account.service';

/** Remembers the page that was asked for before the sign-in, and leads there. */
@Injectable({ providedIn: 'root' })
export class ConditionalRouter {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly nav = inject(NavController);
  private target?: string;

  setTargetRoute(route: string | undefined): void {
    this.target = route && !route.includes('/tabs/dashboard') ? route : undefined;
  }

  getTargetRoute(): string | undefined {
    return this.target;
  }

  /** Without a route the dashboard of the selected account's type. */
  async initialRedirect(route?: string): Promise<void> {
    const { type } = this.contractAccountService.getSelectedContract();
    if (type) await this.nav.navigateRoot(route ?? `/tabs/dashboard/${type.toLowerCase()}`, { state: {} });
    else await this.nav.navigateRoot(route ?? '/tabs/dashboard', { state: {}, preserveFragment: true });
  }
}
