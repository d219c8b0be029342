import { inject, Injectable } from '@angular/core';
import type { ActivatedRouteSnapshot, CanActivate, RouterStateSnapshot } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { withoutParameters } from '../general/url-parts';
import { backendSegment } from './contract-account';
import { ContractAccountService } from './contract-account.service';

type TypeSegment = 'nx' | 'legacy' | '';

const typed = /\/(nx|legacy)(\/|$)/;

/** Keeps the address of a page that exists for both backends in step with the selected account. */
@Injectable({ providedIn: 'root' })
export class ContractTypeGuard implements CanActivate {
  private readonly contractService = inject(ContractAccountService);
  private readonly nav = inject(NavController);

  canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): boolean {
    const { type } = this.contractService.getSelectedContract();
    const segment = type ? backendSegment(type) : '';
    if (this.canBeActivated(url, segment)) return true;
    void this.nav.navigateRoot(this.createRoute(url, segment));
    return false;
  }

  canBeActivated(url: string, segment: TypeSegment): boolean {
    const path = withoutParameters(url);
    if (!typed.test(path)) return segment === '';
    return segment !== '' && (path.endsWith(`/${segment}`) || path.includes(`/${segment}/`));
  }

  /** Query and fragment stay as they are. */
  createRoute(url: string, segment: TypeSegment): string {
    const path = withoutParameters(url);
    return fittingPath(path, segment) + url.slice(path.length);
  }
}

function fittingPath(path: string, segment: TypeSegment): string {
  const suffix = segment && `/${segment}`;
  if (/\/(nx|legacy)$/.test(path)) return path.replace(/\/(nx|legacy)$/, suffix);
  // without an account a page inside a typed child leads to its neutral parent, or it would lead to itself
  return segment ? path + suffix : path.replace(/\/(nx|legacy)\/.*$/, '');
}
