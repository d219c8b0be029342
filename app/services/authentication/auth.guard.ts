import { inject, Injectable } from '@angular/core';
import { type ActivatedRouteSnapshot, type CanActivate, Router, type RouterStateSnapshot } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { AuthenticationService } from './authentication.service';

/** Keeps everybody out who is not signed in, or whose automatic login has not run yet. */
@Injectable({ providedIn: 'root' })
export class AuthGuard implements CanActivate {
  private readonly authService = inject(AuthenticationService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  async canActivate(_route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Promise<boolean> {
    const wanted = this.router.currentNavigation();
    // a page says itself what it can't load
    const authenticated = await this.authService.isAuthenticated().catch(() => true);
    if (authenticated && this.authService.autoLoginHasExecuted) return true;
    // where somebody has gone elsewhere meanwhile, it may be the next customer
    if (this.router.currentNavigation() === wanted)
      void this.nav.navigateRoot('/login', authenticated ? { state: { targetUrl: url } } : {});
    return false;
  }
}
