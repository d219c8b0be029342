import { Component, computed, inject } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import type { InvoiceViewModel } from '../../../services/contract-data/invoice';
import { InvoiceFormatService } from '../../../services/contract-data/invoice-format.service';
import { InvoiceService } from '../../../services/contract-data/invoice.service';
import { backendSegment } from '../../../services/contract/contract-account';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { FileService } from '../../../services/general/file.service';
import { germanAmount } from '../../../services/general/numbers';
import { type InboxNavigationState, openInbox } from '../../../services/postbox/inbox-navigation';
import { CardSliderComponent } from '../../../shell/card-slider/card-slider.component';
import { CardComponent } from '../../../shell/card/card.component';
import { injectBackend } from '../dashboard-backend';
import { DashboardScreen } from '../dashboard-screen';
import { tileList } from './tile-list';
import { TileComponent } from './tile.component';

/** The invoices, the latest first. A tap opens the file, or the inbox where there is none. */
@Component({
  selector: 'app-invoice-tile',
  imports: [CardComponent, CardSliderComponent, TileComponent, TranslatePipe],
  template: `
    <app-tile key="INVOICE" [withLink]="invoices().length > 0" (showAll)="openInvoices()">
      <nuvra-card-slider
        type="INVOICE"
        [status]="state().status"
        [length]="invoices().length"
        (reload)="screen.reload()"
      >
        @for (invoice of invoices(); track $index) {
          @let amount = withAmounts() && amountOf(invoice);
          <nuvra-card
            class="swiper-slide"
            [index]="$index + 1"
            [items]="$count"
            [header]="invoice.dueDate"
            [icon]="hasFile(invoice) ? 'file_pdf' : ''"
            [title]="amount || ('MY_INVOICES.LABEL.INVOICE_NUMBER_SHORT' | translate)"
            [subTitle]="amount ? invoice.status : (invoice.id ?? '')"
            [subTitleColor]="amount ? invoice.color : 'darkgrey'"
            [fontSize]="amount ? 'normal' : 'small'"
            (click)="hasFile(invoice) ? downloadFile(invoice) : openInvoices($index)"
          />
        }
      </nuvra-card-slider>
    </app-tile>
  `,
})
export class InvoiceTileComponent {
  private readonly type = injectBackend();
  private readonly invoiceFormatService = inject(InvoiceFormatService);
  private readonly fileService = inject(FileService);
  private readonly featureProvider = inject(FeatureProvider);
  private readonly nav = inject(NavController);
  protected readonly screen = inject(DashboardScreen);
  protected readonly state = tileList(inject(InvoiceService), { NX: 'invoices', Legacy: 'invoices' });
  protected readonly invoices = computed(() =>
    this.invoiceFormatService.createInvoiceDashboardModel(this.state().data),
  );
  protected readonly withAmounts = computed(() => this.featureProvider.features[`showInvoiceAmount${this.type}`]);

  protected amountOf({ value, currency }: InvoiceViewModel): string {
    return germanAmount(value, currency);
  }

  /** Only the newer platform cancels invoices. */
  protected hasFile({ links, cancelled }: InvoiceViewModel): boolean {
    return !!links?.length && !(this.type === 'NX' && cancelled);
  }

  protected downloadFile(invoice: InvoiceViewModel): void {
    const name = this.invoiceFormatService.fileName(invoice, this.screen.account.id());
    const errorContext = `dashboard/${backendSegment(this.type)}`;
    void this.fileService.downloadFile(invoice, name, this.type, 'application/pdf', errorContext);
  }

  protected openInvoices(index?: number): void {
    const state: InboxNavigationState = { segment: 'invoices', expandAccordion: index };
    if (this.type === 'NX') state.cancelledInvoicesExist = this.invoices().some(({ cancelled }) => cancelled === true);
    void openInbox(this.nav, this.type, state);
  }
}
