import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, output } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import type { Invoice } from '../../../services/contract-data/invoice';
import { FeatureProvider } from '../../../services/feature/feature.provider';
import { germanDay } from '../../../services/general/dates';
import { germanAmount } from '../../../services/general/numbers';
import { triggerAutoScrollInAccordion } from '../../../services/general/scrolling';
import { injectTexts } from '../../../services/general/texts';
import { BusyDirective } from '../../../shell/busy/busy.directive';
import { ErrorCardComponent } from '../../../shell/error-card/error-card.component';
import { FormEntryComponent } from '../../../shell/form-entry/form-entry.component';
import { invoiceStatusOf, paneId, paneTitleOf } from './pane-rules';
import type { ShownInvoices } from './shown-invoices';

/** The invoices, each in a pane. What stands inside the element closes the pane of the newest, unless that is cancelled. */
@Component({
  selector: 'app-invoice-panes',
  imports: [BusyDirective, ErrorCardComponent, FormEntryComponent, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'invoice-panes.component.html',
  styleUrls: ['../segment.css', 'invoice-panes.component.css'],
})
export class InvoicePanesComponent {
  private readonly featureProvider = inject(FeatureProvider);
  private readonly text = injectTexts();
  private readonly content = inject(IonContent);
  readonly invoices = input.required<ShownInvoices>();
  readonly openInvoice = output<Invoice>();
  readonly reload = output();

  protected readonly showAmount = computed(
    () => this.featureProvider.features[`showInvoiceAmount${this.invoices().type}`],
  );
  protected readonly panes = computed(() => {
    const { list, listed, type } = this.invoices();
    return listed().map((place) => {
      const invoice = list()[place]!;
      return {
        place,
        invoice,
        id: paneId(place),
        title: paneTitleOf(invoice),
        dueDate: germanDay(invoice.dueDate),
        amount: germanAmount(invoice.amount?.value, this.text(invoice.amount?.currency)),
        status: invoiceStatusOf(invoice, type, this.text),
      };
    });
  });

  protected triggerAutoScroll(paneIndexes: string): void {
    this.scrollTo(this.invoices().panesChanged(paneIndexes));
  }

  protected scrollTo(place: number | undefined): void {
    if (place !== undefined) void triggerAutoScrollInAccordion(this.content, paneId(place));
  }
}
