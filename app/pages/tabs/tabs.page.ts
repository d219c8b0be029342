import { ChangeDetectorRef, Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/common';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { IonTabs } from '@ionic/angular/ion-tabs';
import { TranslatePipe } from '@ngx-translate/core';
import { merge } from 'rxjs';
import type { AccountType } from '../../services/contract/contract-account';
import { ContractAccountService } from '../../services/contract/contract-account.service';
import type { ResourceLink } from '../../services/general/helper.service';
import { NetworkService } from '../../services/general/network.service';
import { ResetService } from '../../services/general/reset.service';
import { PostboxService } from '../../services/postbox/postbox.service';
import { preloadTabs } from './preload-tabs';

const afterNextPaint = () => new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)));

/** The frame of every signed-in screen: the tab bar, and above it a history for each tab. */
@Component({
  selector: 'app-tabs',
  imports: [IonTabs, IonTabBar, IonTabButton, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-tabs (ionTabsWillChange)="onChangeTab($event.tab)">
      <ion-tab-bar slot="bottom" (ionTabButtonClick)="openTab($event)">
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
  protected readonly hasInternetConnection = toSignal(inject(NetworkService).internetConnectivitySubject);
  protected readonly activeTab = signal<string | undefined>(undefined);
  /** While its page is on its way. */
  protected readonly tappedTab = signal<string | undefined>(undefined);
  protected readonly unread = this.postboxService.postboxNotificationAvailable.asReadonly();

  private readonly visited = new Set<string>();
  /** Tabs whose history is about the account shown before. */
  private readonly outdated = new Set<string>();

  constructor() {
    inject(ResetService)
      .switches.pipe(takeUntilDestroyed())
      .subscribe(() => {
        for (const { name } of this.tabs) if (name !== this.activeTab()) this.outdated.add(name);
      });
    inject(ContractAccountService)
      .selectedContractAccount.pipe(takeUntilDestroyed())
      .subscribe(({ id, contract, type }) => contract && this.fetchInboxData(type, contract.links, id));
    preloadTabs();
    merge(this.postboxService.nx, this.postboxService.legacy)
      .pipe(takeUntilDestroyed())
      .subscribe(({ status, data: { unread = 0 } }) => {
        if (status === 'SUCCESS') this.postboxService.postboxNotificationAvailable.set(unread > 0);
      });
  }

  protected onChangeTab(tab: string): void {
    this.activeTab.set(tab);
    this.visited.add(tab);
  }

  /** Where a page has to be built the bar answers the tap first, since nothing is painted meanwhile. */
  protected async openTab(event: Event): Promise<void> {
    const { tab } = (event as CustomEvent<{ tab: string }>).detail;
    event.stopPropagation();
    this.tappedTab.set(tab);
    if (!this.visited.has(tab) || this.outdated.has(tab)) {
      this.changeDetector.detectChanges();
      await afterNextPaint();
    }
    await this.navigateTo(tab);
    // a guard may have led on to the backend's page, or refused to let the customer leave
    do await afterNextPaint();
    while (this.router.currentNavigation());
    if (this.tappedTab() === tab) this.tappedTab.set(undefined);
  }

  /** A tab opens where the customer left it, or at its beginning when that was another account's page. */
  private navigateTo(tab: string): Promise<boolean> | undefined {
    return this.outdated.delete(tab) ? this.nav.navigateRoot(`/tabs/${tab}`) : this.ionTabs().select(tab);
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
