/*
 * Shows the state that `ThgService` publishes and ties the service's check to the time the page is
 * in view. Entering starts the check, and leaving or destroying the page ends it. The rules for
 * hints and mendable lacks come from `thg-rules`, so the page decides nothing itself.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, type OnDestroy } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { ThgProvider } from '../../services/config-providers/thg.provider';
import { RemoteConfigService } from '../../services/firebase/remote-config.service';
import { BackButtonComponent } from '../../shell/back-button/back-button.component';
import { BusyDirective } from '../../shell/busy/busy.directive';
import { pageAccount } from '../../shell/page/page-account';
import { TappableDirective } from '../../shell/tappable/tappable.directive';
import { hintOf, isMendable } from './thg-rules';
import { ThgService } from './thg.service';

/** The premium for the greenhouse-gas quota of an electric car, and what the customer still lacks for it. */
@Component({
  selector: 'app-thg',
  imports: [BackButtonComponent, BusyDirective, IonContent, TappableDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'thg.page.html',
  styleUrls: ['../../shell/icon-list/icon-list.css', 'thg.page.css'],
})
export class ThgPage implements OnDestroy {
  protected readonly thgService = inject(ThgService);
  /**
   * Templates see only members of the class, so the imported functions are handed on as fields.
   */
  protected readonly hintOf = hintOf;
  protected readonly isMendable = isMendable;
  protected readonly account = pageAccount();
  private readonly thgProvider = inject(ThgProvider);
  /**
   * Undefined until the first config arrives, which the template has to allow for.
   */
  protected readonly config = toSignal(
    inject(RemoteConfigService).follow(() => this.thgProvider.getThgConfigFromRemoteConfig()),
  );
  /**
   * `requireSync` throws unless a value is there on subscribing. The service's `BehaviorSubject`
   * keeps that promise with its INIT state.
   */
  protected readonly thgData = toSignal(this.thgService.thgIsPossibleObs, { requireSync: true });

  /** The check goes with the visit: the page itself lives on when another tab is chosen. */
  ionViewWillEnter(): void {
    this.thgService.initThgCheck();
  }

  ionViewDidLeave(): void {
    this.thgService.endThgCheck();
  }

  /**
   * Covers a page that is destroyed without having left the view. After a normal leave it merely
   * publishes INIT once more.
   */
  ngOnDestroy(): void {
    this.thgService.endThgCheck();
  }
}
