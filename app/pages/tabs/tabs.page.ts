import {
  ChangeDetectorRef,
  Component,
  CUSTOM_ELEMENTS_SCHEMA,
  ElementRef,
  inject,
  signal,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import {
  type Event as RouterEvent,
  NavigationCancel,
  NavigationEnd,
  NavigationError,
  NavigationSkipped,
  NavigationStart,
  Router,
} from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { IonTabs } from '@ionic/angular/ion-tabs';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, firstValueFrom, fromEvent, merge } from 'rxjs';
import { type AccountType, backendSegment } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import { NetworkService } from '../../services/general/network.service';
import { ResetService } from '../../services/general/reset.service';
import type { ResourceLink } from '../../services/general/resource-links';
import { withoutParameters } from '../../services/general/url-parts';
import { PostboxService } from '../../services/postbox/postbox.service';
import { preloadTabs } from './preload-tabs';

const afterNextPaint = () => new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));
const tabOf = (url: string) => url.split(/[/?#]/)[2] ?? '';
const failed = (event: RouterEvent) =>
  event instanceof NavigationCancel || event instanceof NavigationError || event instanceof NavigationSkipped;

/** The frame of every signed-in screen: the tab bar, and above it a history for each tab. */
@Component({
  selector: 'app-tabs',
  imports: [IonTabs, IonTabBar, IonTabButton, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-tabs (ionTabsWillChange)="onChangeTab($event.tab)">
      <!-- the kit's own mark comes late, and would take that of a newer tap away -->
      <ion-tab-bar slot="bottom" (ionTabButtonClick)="openTab($event)" (ionTabBarChanged)="$event.stopPropagation()">
        @if (hasInternetConnection()) {
          @for (tab of tabs; track tab.name) {
            @let selected = (tappedTab() ?? activeTab()) === tab.name;
            <ion-tab-button
              [tab]="tab.name"
              [href]="'/tabs/' + tab.name"
              [selected]="selected"
              (keyup.enter)="ignore($event)"
            >
              <nuvra-ui-icon
                size="small"
                [name]="tab.icon"
                [scheme]="selected ? 'red' : 'darkgrey'"
                aria-hidden="true"
              />
              <span>{{ tab.label | translate }}</span>
              @if (tab.name === 'inbox' && unread()) {
                <span
                  class="unread"
                  role="img"
                  data-test="unread"
                  [attr.aria-label]="'INBOX.TEXT.UNREAD_DOCUMENTS' | translate"
                ></span>
              }
            </ion-tab-button>
          }
        }
      </ion-tab-bar>
    </ion-tabs>
  `,
  styleUrl: 'tabs.page.css',
})
export class TabsPage {
  private readonly postboxService = inject(PostboxService);
  private readonly contractAccountService = inject(ContractAccountService);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly ionTabs = viewChild.required(IonTabs);
  protected readonly tabs = [
    { name: 'dashboard', icon: 'home', label: 'TAB_NAVIGATION.DASHBOARD' },
    { name: 'inbox', icon: 'notification_outline', label: 'INBOX.TITLE' },
    { name: 'my-meter', icon: 'meter_read', label: 'MY_METER.TITLE' },
    { name: 'prepayments', icon: 'payment', label: 'MY_PREPAYMENTS.TITLE' },
    { name: 'menu', icon: 'option', label: 'TAB_NAVIGATION.MORE' },
  ];
  protected readonly hasInternetConnection = toSignal(inject(NetworkService).lastingConnectivity);
  protected readonly activeTab = signal<string | undefined>(undefined);
  /** While its page is on its way. */
  protected readonly tappedTab = signal<string | undefined>(undefined);
  protected readonly unread = this.postboxService.postboxNotificationAvailable.asReadonly();

  /** The tabs that have shown a page for the selected account. Any other's history is about the account before. */
  private readonly begun = new Set<string>();
  /** A tap waits until this has ended: the kit mixes up changes that pile up, and then shows two pages. */
  private changeOfTab?: Promise<unknown>;
  /** The navigation that a swipe from the edge has ended with. */
  private stepBack?: number;

  constructor() {
    inject(ResetService)
      .switches.pipe(takeUntilDestroyed())
      .subscribe(() => this.begun.clear());
    this.router.events.pipe(takeUntilDestroyed()).subscribe((event) => {
      const passingThrough = this.router.currentNavigation()?.extras.skipLocationChange;
      if (event instanceof NavigationEnd && !passingThrough) this.begun.add(tabOf(event.urlAfterRedirects));
      this.followStepBack(event);
    });
    // the kit would hide it a frame later, and until then it covers the page that has come
    fromEvent(this.host, 'ionViewDidLeave', { capture: true })
      .pipe(takeUntilDestroyed())
      .subscribe(({ target }) => target !== this.host && (target as Element).classList.add('ion-page-hidden'));
    // the kit would keep it hidden until the window is as high as before the first keyboard, which a turned phone never is
    fromEvent(window, 'keyboardDidHide')
      .pipe(takeUntilDestroyed())
      .subscribe(() => Object.assign(this.host.querySelector('ion-tab-bar')!, { keyboardVisible: false }));
    this.contractAccountService.selectedContractAccount
      .pipe(takeUntilDestroyed())
      .subscribe(({ id, contract: account, type }) => account && this.fetchInboxData(type, account.links, id));
    preloadTabs();
    merge(this.postboxService.nx, this.postboxService.legacy)
      .pipe(takeUntilDestroyed())
      .subscribe(({ status, data: { unread = 0 } }) => {
        // a switch of account makes both unknown, and the next account's answer may never come
        if (status === 'SUCCESS' || status === 'INIT') this.postboxService.postboxNotificationAvailable.set(unread > 0);
      });
  }

  protected onChangeTab(tab: string): void {
    this.activeTab.set(tab);
    this.changeOfTab = firstValueFrom(this.ionTabs().ionTabsDidChange);
  }

  /** Of several quick taps the last one counts. */
  protected async openTab(event: Event): Promise<void> {
    const { tab } = (event as CustomEvent<{ tab: string }>).detail;
    event.stopPropagation();
    if (this.tappedTab() === tab) return;
    this.tappedTab.set(tab);
    if (!this.begun.has(tab)) {
      // the bar answers first, since nothing is painted while the page is built
      this.changeDetector.detectChanges();
      await afterNextPaint();
    }
    await this.changeOfTab;
    await this.swipeBack();
    if (this.tappedTab() === tab) await this.navigateTo(tab);
    if (this.tappedTab() === tab) this.tappedTab.set(undefined);
  }

  /** A swipe from the edge ends with a step back of its own, and the kit would skip the change of tab in its place. */
  private async swipeBack(): Promise<void> {
    await this.pages.runningTask;
    if (!this.pages.skipTransition) return;
    await firstValueFrom(merge(this.ionTabs().outlet.stackDidChange, this.router.events.pipe(filter(failed))));
  }

  /**
   * The step back waits where the login has to be renewed. Until then the kit takes the page that was swiped away for
   * the one that shows, so a link to that would lead nowhere.
   */
  private followStepBack(event: RouterEvent): void {
    if (event instanceof NavigationStart && this.pages.skipTransition) {
      this.stepBack = event.id;
      this.ionTabs().outlet.nativeEl.style.pointerEvents = 'none';
    } else if ((event instanceof NavigationEnd || failed(event)) && event.id === this.stepBack) {
      this.ionTabs().outlet.nativeEl.style.pointerEvents = '';
      if (failed(event)) this.pages.skipTransition = false; // or the next page would stay white
    }
  }

  private get pages(): { runningTask?: Promise<unknown>; skipTransition: boolean } {
    return this.ionTabs().outlet['stackCtrl'];
  }

  /** Another tab opens where the customer left it. The one that is shown, or a new one, opens at its beginning. */
  private navigateTo(tab: string): Promise<boolean> | undefined {
    this.router.currentNavigation()?.abort(); // also where none takes its place, since the page is there already
    if (this.begun.has(tab) && tab !== this.activeTab()) return this.ionTabs().select(tab);
    // the kit would take the neutral page for the beginning, and leave the customer with its spinner
    const firstPage = this.firstPageOf(tab);
    if (withoutParameters(this.router.url) === firstPage) return undefined;
    return this.nav.navigateRoot(firstPage, { animationDirection: 'back' });
  }

  /** The guard would lead to the backend's page too, but by a second navigation. */
  private firstPageOf(tab: string): string {
    const { type } = this.contractAccountService.getSelectedContract();
    return type && tab !== 'menu' ? `/tabs/${tab}/${backendSegment(type)}` : `/tabs/${tab}`;
  }

  /** Enter has clicked the link by then: the kit would take it for a second tap, which leads to the tab's beginning. */
  protected ignore(event: Event): void {
    event.stopImmediatePropagation();
  }

  private fetchInboxData(type: AccountType | undefined, links: ResourceLink[], id: string): void {
    if (type === 'NX') this.postboxService.getNx(true, links, id);
    if (type === 'Legacy') this.postboxService.getLegacy(true, links);
  }
}
