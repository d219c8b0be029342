import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSkeletonText } from '@ionic/angular/ion-skeleton-text';
import { TranslatePipe } from '@ngx-translate/core';
import { filter, map } from 'rxjs';
import { CommunicationNXService } from '../../../services/communication/communication.nx.service';
import { CustomerService } from '../../../services/customerdata/customer.service';
import type { LoadState } from '../../../services/general/cached-load';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { ResetService } from '../../../services/general/reset.service';
import { getLink, type ResourceLink } from '../../../services/general/resource-links';
import { TrackingPageName } from '../../../services/general/tracking-vocabulary';
import { SheetService } from '../../../services/modal/sheet.service';
import { EscapeHtmlPipe } from '../../../shell/escape-html/escape-html.pipe';
import { LiveChatModule } from '../../../shell/live-chat/live-chat.module';
import { pageAccount } from '../../../shell/page/page-account';
import { SharedComponentsModule } from '../../../shell/shared-components.module';
import { contactOpener } from '../../contact/open-contact';
import { OptInComponent } from './opt-in.component';

const isFailed = ({ status }: LoadState<unknown>) => status === 'FAILED';

/** Who the customer is on the newer platform, and how they can be reached. */
@Component({
  selector: 'app-profile-nx',
  imports: [
    EscapeHtmlPipe,
    IonContent,
    IonSkeletonText,
    LiveChatModule,
    OptInComponent,
    SharedComponentsModule,
    TranslatePipe,
  ],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'profile-nx.page.html',
})
export class ProfileNxPage {
  private readonly customerService = inject(CustomerService);
  private readonly communicationNXService = inject(CommunicationNXService);
  private readonly resetService = inject(ResetService);
  private readonly sheetService = inject(SheetService);
  protected readonly openContactModal = contactOpener();
  protected readonly featureProvider = inject(FeatureProvider);
  protected readonly account = pageAccount({
    type: 'NX',
    pageName: TrackingPageName.PROFILE,
    load: ({ links }) => this.fetchData(false, links),
  });

  /** Some accounts have no such resources. */
  protected readonly known = computed(() =>
    ['customer', 'contacts'].every((relation) => getLink(this.account.links(), relation)),
  );
  protected readonly user = toSignal(this.customerService.user, { requireSync: true });
  private readonly contactsState = toSignal(this.communicationNXService.nx, { requireSync: true });
  protected readonly failed = computed(() => [this.user(), this.contactsState()].some(isFailed));
  /** They stay during a reload and after a failure, but go with their account. */
  protected readonly accountData = toSignal(
    this.communicationNXService.nx.pipe(
      filter(({ status }) => status === 'SUCCESS' || status === 'INIT'),
      map(({ data }) => data),
    ),
  );
  protected readonly emailToVerify = computed(() =>
    this.accountData()?.emails?.find(({ defaultEntry, valueNew }) => defaultEntry && valueNew),
  );

  protected async openEditCommunicationDataNXModal(): Promise<void> {
    const sameAccount = this.resetService.watchAccount();
    const sheet = import('./edit-email.modal').then((m) => m.EditEmailModal);
    const { closed } = await this.sheetService.open(sheet, { presenting: 'router' });
    await closed;
    if (sameAccount()) this.communicationNXService.getNXCommunicationData(true, this.account.links());
  }

  private fetchData(force: boolean, links: ResourceLink[]): void {
    this.customerService.getUser(force, 'NX', links);
    this.communicationNXService.getNXCommunicationData(force, links);
  }
}
