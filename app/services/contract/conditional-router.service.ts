import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { ResetService } from '../general/reset.service';
import { backendSegment } from './contract-account';
import { ContractAccountService } from './contract-account.service';

/** Remembers the page that was asked for before the sign-in, and leads there. */
@Injectable({ providedIn: 'root' })
export class ConditionalRouter {
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private target?: string;

  constructor() {
    // the next customer did not ask for it
    inject(ResetService).logouts.subscribe(() => this.setTargetRoute(undefined));
  }

  setTargetRoute(route: string | undefined): void {
    this.target = route && !route.includes('/tabs/dashboard') ? route : undefined;
  }

  getTargetRoute(): string | undefined {
    return this.target;
  }

  /** Without a route the dashboard of the selected account's type. */
  async initialRedirect(route?: string): Promise<void> {
    const { type } = this.contractAccountService.getSelectedContract();
    const dashboard = type ? `/tabs/dashboard/${backendSegment(type)}` : '/tabs/dashboard';
    const fragment = type ? undefined : (this.router.parseUrl(this.router.url).fragment ?? undefined);
    const arrived = await this.nav.navigateRoot(route ?? dashboard, { state: {}, fragment });
    if (arrived && route === this.target) this.target = undefined;
  }
}
