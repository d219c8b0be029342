/*
 * Shows the account's combined contracts or the programme's advantages, fed by two independent
 * flows. The account flow runs through `load`, which asks the prepayment and bundle services of
 * the account's platform; their answers come back through signals, from which the contracts and
 * the loading state are computed. The content flow reads the advantages and bonus texts each time
 * the page is entered.
 */
import { ChangeDetectorRef, Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DomSanitizer } from '@angular/platform-browser';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { switchMap } from 'rxjs';
import { builtIn } from '../../environments';
import {
  type Advantage,
  type BonusOptionInfo,
  NuvraPlusProvider,
} from '../../services/config-providers/nuvra-plus.provider';
import { RemoteConfigService } from '../../services/firebase/remote-config.service';
import { getLink } from '../../services/general/resource-links';
import { injectTexts } from '../../services/general/texts';
import { TrackingPageName } from '../../services/general/tracking-vocabulary';
import { NuvraPlusService } from '../../services/nuvra-plus/nuvra-plus.service';
import { PrepaymentsService } from '../../services/prepayments/prepayments.service';
import { pageAccount, type ShownAccount } from '../../shell/page/page-account';
import { pageEvent } from '../../shell/page/page-event';
import { SharedComponentsModule } from '../../shell/shared-components.module';
import { addressOf, bundledContractsOf, prepaymentOf } from './bundle-rules';
import { NuvraPlusListItemComponent } from './nuvra-plus-list-item.component';

/** The bundle programme's home: the account's combined contracts, or else what combining would bring. */
@Component({
  selector: 'app-nuvra-plus',
  imports: [IonContent, NuvraPlusListItemComponent, SharedComponentsModule, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'nuvra-plus.page.html',
  styles: 'iframe { justify-self: center; width: 100%; max-width: 500px; border: 0; }',
})
export class NuvraPlusPage {
  private readonly nuvraplusService = inject(NuvraPlusService);
  private readonly nuvraplusProvider = inject(NuvraPlusProvider);
  private readonly prepaymentsService = inject(PrepaymentsService);
  private readonly view = inject(ChangeDetectorRef);
  protected readonly text = injectTexts();
  protected readonly prepaymentOf = prepaymentOf;
  /**
   * Angular refuses a plain string for a resource URL such as an iframe's source, so the address
   * is wrapped. Angular no longer checks a wrapped value; it must keep coming from the app's own
   * configuration.
   */
  protected readonly video = inject(DomSanitizer).bypassSecurityTrustResourceUrl(builtIn.supplier.bundleVideo);
  /** The page lives on behind the next one, where its video would go on playing. */
  protected readonly inSight = signal(true);

  protected readonly account = pageAccount({
    pageName: TrackingPageName.NUVRA_PLUS,
    // Reaches the services through `this` when it is called; their fields stand above so that they
    // are set even if that happens during construction.
    load: (account) => this.load(account),
  });
  protected readonly advantages = signal<Advantage[]>([]);
  protected readonly bundleBenefitInfos = signal<BonusOptionInfo[]>([]);
  /**
   * Both platforms are connected up front, because toSignal needs the injection context of
   * construction and the account's type can change later. With `requireSync` each stream must emit
   * at once on subscription, or toSignal throws; in return the signals are never undefined.
   */
  private readonly backends = {
    NX: {
      bundles: toSignal(this.nuvraplusService.nx, { requireSync: true }),
      plans: toSignal(this.prepaymentsService.nx, { requireSync: true }),
    },
    Legacy: {
      bundles: toSignal(this.nuvraplusService.legacy, { requireSync: true }),
      plans: toSignal(this.prepaymentsService.legacy, { requireSync: true }),
    },
  };
  /**
   * While the account's type is unknown, the NX pair stands in, so the computed values below
   * always have signals to read.
   */
  private readonly backend = computed(() => this.backends[this.account.type() ?? 'NX']);

  protected readonly bundledContracts = computed(() => {
    const { bundles, plans } = this.backend();
    // Bundles that haven't arrived count as an empty list, while the plans are handed on even if
    // undefined.
    return bundledContractsOf(bundles().data?.contractBundles ?? [], plans().data, this.account.type());
  });
  /**
   * Takes the first delivery point; without a record or delivery points, addressOf gets undefined.
   */
  protected readonly address = computed(() => addressOf(this.account.record()?.deliverypoints?.[0]));
  /** Without their link the bundles would be pending for ever. */
  protected readonly loading = computed(() => {
    const { bundles, plans } = this.backend();
    const linked = getLink(this.account.links(), 'contractBundles') !== undefined;
    // One pending request is enough: with the link present, finished bundles and pending plans
    // still give true. Without the link the result is false whatever the plans do.
    return linked && [bundles().status, plans().status].includes('PENDING');
  });

  constructor() {
    // Built here because `inject` works during construction but not in the later event callback.
    // Entering the page again makes switchMap drop the previous subscription before it starts a
    // new one.
    const content = inject(RemoteConfigService).follow(() => this.readContent());
    pageEvent('ionViewWillEnter')
      .pipe(switchMap(() => content))
      .subscribe();
  }

  ionViewWillEnter(): void {
    this.inSight.set(true);
  }

  ionViewDidLeave(): void {
    this.inSight.set(false);
    this.view.detectChanges(); // a page that was left is no longer drawn by itself
  }

  private async readContent(): Promise<void> {
    // The two reads run one after the other, so the advantages can appear before the bonus texts.
    // If the first read fails, the second isn't started and both signals keep their values.
    this.advantages.set(await this.nuvraplusProvider.getNuvraPlusAdvantages());
    this.bundleBenefitInfos.set(await this.nuvraplusProvider.getNuvraPlusBenefits());
  }

  private load({ type, links }: ShownAccount): void {
    // The same method name exists on both services. It has to follow the platform that `backend`
    // reads, or the answers would land in signals the page isn't showing.
    const get = type === 'NX' ? 'getNx' : 'getLegacy';
    this.prepaymentsService[get](true, links);
    this.nuvraplusService[get](true, links);
  }
}
