import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { first, map, switchMap, takeUntil } from 'rxjs';
import { ConditionalRouter } from '../../services/contract/conditional-router.service';
import { type AccountType, backendSegment } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { LookupService } from '../../services/contract/lookup.service';
import { BusyDirective } from '../busy/busy.directive';
import { pageEvent } from './page-event';

/** All that the neutral page of a split route shows: a spinner, or that there is no account to wait for. */
@Component({
  selector: 'app-neutral-page',
  imports: [IonContent, BusyDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-content [fullscreen]="true" [busy]="!nothingToShow()">
      @if (nothingToShow()) {
        <div class="page">
          <nuvra-ui-icon name="alert" scheme="bordeaux" aria-hidden="true" />
          <nuvra-ui-headline
            size="h4"
            scheme="bordeaux"
            [text]="'ERR_NO_BUSINESS_PARTNER_AVAILABLE.TITLE' | translate"
          />
          <p>{{ 'ERR_NO_BUSINESS_PARTNER_AVAILABLE.TEXT' | translate }}</p>
          <nuvra-ui-button
            full-width-on-mobile
            [text]="'ERROR.RELOAD' | translate"
            (click)="accountService.loadAgain()"
          />
        </div>
      }
    </ion-content>
  `,
  styles: ':host { display: contents; } nuvra-ui-icon { justify-self: center; }',
})
export class NeutralPageComponent {
  protected readonly accountService = inject(ContractAccountService);
  protected readonly nothingToShow = this.accountService.nothingToShow.asReadonly();
}

/** For the neutral page at this path: it gives way to the page of the selected account's backend. */
export function giveWayToBackend(path: string): void {
  giveWay((type) => `${path}/${backendSegment(type)}`);
}

/** Each time the calling page is entered it fetches the accounts, and leads on if one is selected before it is left. */
export function giveWay(target: (type: AccountType) => string | undefined): void {
  const contractAccountService = inject(ContractAccountService);
  const conditionalRouter = inject(ConditionalRouter);
  const lookupService = inject(LookupService);
  const router = inject(Router);
  // a tap on a tab may still wait for that page's code, and counts more
  const settled = toObservable(computed(() => !router.currentNavigation())).pipe(first(Boolean));
  const entered = pageEvent('ionViewWillEnter');
  const left = pageEvent('ionViewWillLeave');

  entered
    .pipe(
      switchMap(() =>
        contractAccountService.selectedContractAccount.pipe(
          switchMap((account) => settled.pipe(map(() => account))),
          takeUntil(left),
        ),
      ),
      takeUntilDestroyed(),
    )
    .subscribe(({ contract, type }) => contract && type && void conditionalRouter.initialRedirect(target(type)));
  entered
    .pipe(
      switchMap(() => lookupService.getBackendType()),
      takeUntilDestroyed(),
    )
    .subscribe((backendType) => void contractAccountService.getContractAccounts(true, backendType));
}
