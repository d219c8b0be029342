import {
  afterRenderEffect,
  Component,
  computed,
  CUSTOM_ELEMENTS_SCHEMA,
  inject,
  input,
  linkedSignal,
  output,
} from '@angular/core';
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
import { inPortions } from '../in-portions';
import { invoiceStatusOf, paneId, paneTitleOf, toPlaces } from './pane-rules';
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
  private readonly drawn = inPortions(() => this.invoices().listed());
  /** The invoices that are or were open: the others' contents are not drawn yet. */
  private readonly opened = linkedSignal<number[], Set<number>>({
    source: () => toPlaces(this.invoices().selectedPaneIndex(), this.invoices().listed()),
    computation: (open, previous) => new Set([...(previous?.value ?? []), ...open]),
  });
  protected readonly panes = computed(() => {
    const { list, type } = this.invoices();
    return this.drawn().map((place) => {
      const invoice = list()[place]!;
      return {
        place,
        invoice,
        id: paneId(place),
        title: paneTitleOf(invoice),
        hasBeenOpen: this.opened().has(place),
        dueDate: germanDay(invoice.dueDate),
        amount: germanAmount(invoice.amount?.value, this.text(invoice.amount?.currency)),
        status: invoiceStatusOf(invoice, type, this.text),
      };
    });
  });

  /** Each load of the invoices takes the accordion away and brings a new one. */
  protected readonly accordionLoaded = linkedSignal({
    source: () => this.invoices().list().length > 0,
    computation: () => false,
  });
  /** The browser knows the heights of all panes, and may pass over those out of sight. */
  protected readonly measured = linkedSignal({ source: this.accordionLoaded, computation: () => false });

  constructor() {
    afterRenderEffect((onCleanup) => {
      if (!this.accordionLoaded() || this.drawn().length < this.invoices().listed().length) return;
      // the accordion takes a moment to put its last panes in their places
      const scrolling = setTimeout(async () => {
        await this.scrollTo(this.invoices().takeRequested());
        this.measured.set(true);
      }, 50);
      onCleanup(() => clearTimeout(scrolling));
    });
  }

  protected triggerAutoScroll(paneIndexes: string): void {
    void this.scrollTo(this.invoices().panesChanged(paneIndexes));
  }

  private async scrollTo(place: number | undefined): Promise<void> {
    if (place !== undefined) await triggerAutoScrollInAccordion(this.content, paneId(place));
  }
}
