/*
 * Renders the fields that narrow down the offers, while the state and the loading stay in the
 * BenefitFilters object handed in.
 */
import { Component, CUSTOM_ELEMENTS_SCHEMA, input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { AutocompleteComponent } from '../../shell/autocomplete/autocomplete.component';
import { TickedDirective, TypedDirective } from '../../shell/form/typed.directive';
import { type BenefitFilters, categoryOptions, radiusOptions } from './benefit-filters';

/** The fields above the offers. */
@Component({
  selector: 'app-benefit-filters',
  imports: [AutocompleteComponent, TickedDirective, TranslatePipe, TypedDirective],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'benefit-filters.component.html',
  styles: `
    .favourites {
      display: flex;
      align-items: center;
      gap: var(--nuvra-margin-small);
    }

    nuvra-ui-checkbox {
      margin-right: auto;
    }

    .none {
      opacity: 0.4;
    }
  `,
  host: { class: 'stack' },
})
export class BenefitFiltersComponent {
  /**
   * The benefits page creates this object and shares it, so a choice made here takes effect there
   * without an output event.
   */
  readonly filters = input.required<BenefitFilters>();
  /**
   * A template reaches only members of its class, hence the imported constants are repeated as
   * fields.
   */
  protected readonly radiusOptions = radiusOptions;
  protected readonly categoryOptions = categoryOptions;
}
