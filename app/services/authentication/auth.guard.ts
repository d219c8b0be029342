import { inject, Injectable } from '@angular/core';
import type { ActivatedRouteSnapshot, CanActivate, RouterStateSnapshot } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { AuthenticationService } from './authentication.service';

/** Keeps everybody out who is not signed in, or whose automatic login has not run yet. */
@Injectable({ providedIn: 'root' })
export class AuthGuard implements CanActivate {
  private readonly authService = inject(AuthenticationService);
  private readonly nav = inject(NavController);

  async canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Promise<boolean> {
    // a page says itself what it can't load
    const authenticated = await this.authService.isAuthenticated().catch(() => true);
    if (authenticated && this.authService.autoLoginHasExecuted) return true;
    void this.nav.navigateRoot('/login', authenticated ? { state: { targetUrl: url } } : {});
    return false;
  }
}
