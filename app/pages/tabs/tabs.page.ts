import { Component, CUSTOM_ELEMENTS_SCHEMA, inject, signal, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonTabBar } from '@ionic/angular/ion-tab-bar';
import { IonTabButton } from '@ionic/angular/ion-tab-button';
import { IonTabs } from '@ionic/angular/ion-tabs';
import { TranslatePipe } from '@ngx-translate/core';
import { NetworkService } from '../../services/general/network.service';

/** The frame of every signed-in screen: the tab bar, and above it a history for each tab. */
@Component({
  selector: 'app-tabs',
  imports: [IonTabs, IonTabBar, IonTabButton, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  template: `
    <ion-tabs (ionTabsWillChange)="onChangeTab()">
      <ion-tab-bar slot="bottom">
        @if (hasInternetConnection()) {
          @for (tab of tabs; track tab.name) {
            <ion-tab-button [tab]="tab.name">
              <nuvra-ui-icon size="small" [name]="tab.icon" [scheme]="activeTab() === tab.name ? 'red' : 'darkgrey'" />
              <span>{{ tab.label | translate }}</span>
            </ion-tab-button>
          }
        }
      </ion-tab-bar>
    </ion-tabs>
  `,
  styleUrl: 'tabs.page.css',
})
export class TabsPage {
  protected readonly tabs = [
    { name: 'dashboard', icon: 'home', label: 'TAB_NAVIGATION.DASHBOARD' },
    { name: 'inbox', icon: 'notification_outline', label: 'INBOX.TITLE' },
    { name: 'my-meter', icon: 'meter_read', label: 'MY_METER.TITLE' },
    { name: 'prepayments', icon: 'payment', label: 'MY_PREPAYMENTS.TITLE' },
    { name: 'menu', icon: 'option', label: 'TAB_NAVIGATION.MORE' },
  ];
  protected readonly hasInternetConnection = toSignal(inject(NetworkService).internetConnectivitySubject);
  protected readonly activeTab = signal<string | undefined>(undefined);
  private readonly container = viewChild.required(IonTabs);

  protected onChangeTab(): void {
    this.activeTab.set(this.container().getSelected());
  }
}
