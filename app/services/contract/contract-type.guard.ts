import { inject, Injectable } from '@angular/core';
import type { ActivatedRouteSnapshot, CanActivate, RouterStateSnapshot } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { ContractAccountService } from './contract-account.service';

type TypeSegment = 'nx' | 'legacy' | '';

const typed = /\/(nx|legacy)(\/|$)/;

/** Keeps the address of a page that exists for both backends in step with the selected account. */
@Injectable({ providedIn: 'root' })
export class ContractTypeGuard implements CanActivate {
  private readonly contractService = inject(ContractAccountService);
  private readonly nav = inject(NavController);

  canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): boolean {
    const segment = (this.contractService.getSelectedContract().type?.toLowerCase() ?? '') as TypeSegment;
    if (this.canBeActivated(url, segment)) return true;
    void this.nav.navigateRoot(this.createRoute(url, segment));
    return false;
  }

  canBeActivated(url: string, segment: TypeSegment): boolean {
    if (!typed.test(url)) return segment === '';
    return segment !== '' && (url.endsWith(`/${segment}`) || url.includes(`/${segment}/`));
  }

  createRoute(url: string, segment: TypeSegment): string {
    const suffix = segment && `/${segment}`;
    if (/\/(nx|legacy)$/.test(url)) return url.replace(/\/(nx|legacy)$/, suffix);
    // without an account a page inside a typed child leads to its neutral parent, or it would lead to itself
    return segment ? url + suffix : url.replace(/\/(nx|legacy)\/.*$/, '');
  }
}
