import { NgTemplateOutlet } from '@angular/common';
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { contactLists } from '../../../services/customerdata/communication-data';
import { CommunicationService } from '../../../services/customerdata/communication.service';
import { CustomerService } from '../../../services/customerdata/customer.service';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { getLink, type ResourceLink } from '../../../services/general/resource-links';
import { segmentView } from '../../../services/general/shared-reports';
import { TrackingEvent, TrackingId } from '../../../services/general/tracking-vocabulary';
import { TrackingService } from '../../../services/general/tracking.service';
import { SheetService } from '../../../services/modal/sheet.service';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { pageAccount } from '../../../shell/page/page-account';
import { SharedComponentsModule } from '../../../shell/shared-components.module';
import { contactOpener } from '../../contact/open-contact';
import { listLabel } from '../contact-lists';

/** The customer's contact data and sign-in account on the older backend. */
@Component({
  selector: 'app-profile-legacy',
  imports: [
    IonContent,
    IonLabel,
    IonSegment,
    IonSegmentButton,
    IonSkeletonText,
    LiveChatModule,
    NgTemplateOutlet,
    SharedComponentsModule,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'profile-legacy.page.html',
  styles: `
    ion-skeleton-text {
      width: 250px;
      max-width: 100%;
      height: 15px;
    }

    .list {
      display: grid;
      overflow-wrap: anywhere;
    }
  `,
})
export class ProfileLegacyPage {
  private readonly customerService = inject(CustomerService);
  private readonly communicationService = inject(CommunicationService);
  private readonly trackingService = inject(TrackingService);
  private readonly sheetService = inject(SheetService);
  protected readonly openServicePortal = contactOpener();
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly account = pageAccount({ type: 'Legacy', load: ({ links }) => this.fetchData(links) });

  protected readonly selectedSegmentLegacyProfile = signal<'contact' | 'account'>('contact');
  protected readonly user = toSignal(this.customerService.user, { requireSync: true });
  /** Some accounts have no such resource. */
  protected readonly contactsKnown = computed(() => getLink(this.account.links(), 'communicationdata') !== undefined);
  protected readonly comm = toSignal(this.communicationService.comm, { requireSync: true });
  protected readonly contactRows = computed(() => {
    const { data } = this.comm();
    const rows = contactLists.map((list) => ({ label: listLabel(list), entries: data?.[list] ?? [] }));
    return data && rows.filter(({ entries }) => entries.length > 0);
  });
  protected readonly accountRows = computed(() => {
    const { data } = this.user();
    const rows = [
      { label: 'SETTINGS.LABEL.LOGIN.FIRSTNAME', value: data?.firstName },
      { label: 'SETTINGS.LABEL.LOGIN.LASTNAME', value: data?.lastName },
      { label: 'SETTINGS.LABEL.LOGIN.EMAIL', value: data?.email },
    ];
    return data && rows.filter(({ value }) => value);
  });

  protected segmentChangedLegacyProfile(value: unknown): void {
    const contact = value === 'contact';
    this.selectedSegmentLegacyProfile.set(contact ? 'contact' : 'account');
    void this.trackingService.trackEvent(TrackingEvent.VIEW, {
      ...segmentView,
      condition: TrackingId.CLICK,
      link_text: contact ? TrackingId.PROFILE_CONTACT : TrackingId.PROFILE_ACCOUNT,
    });
  }

  protected async openEditCommunicationModal(): Promise<void> {
    const sheet = import('./edit-communication.modal').then((m) => m.EditCommunicationModal);
    await this.sheetService.open(sheet, { presenting: 'router' });
  }

  protected async openEditEmailModal(): Promise<void> {
    const sheet = import('./edit-email-legacy.modal').then((m) => m.EditEmailLegacyModal);
    await this.sheetService.open(sheet, { presenting: 'router' });
  }

  private fetchData(links: ResourceLink[]): void {
    this.customerService.getUser(true, 'Legacy', links);
    this.communicationService.getCommunicationData(true, 'Legacy', links);
  }
}
