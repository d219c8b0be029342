/*
 * Shows a list of offers as cards, from which one can be marked as a favourite or opened. A local
 * copy of the input takes the changed marks at once, and the visible cards are computed from it.
 * Taps are reported for tracking as well.
 */
import { Component, computed, CUSTOM_ELEMENTS_SCHEMA, inject, input, linkedSignal } from '@angular/core';
import { NavController } from '@ionic/angular/common';
import { TranslatePipe } from '@ngx-translate/core';
import { type Benefit, isSet } from '../../services/benefit/benefit';
import { BenefitService } from '../../services/benefit/benefit.service';
import { TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { TappableDirective } from '../../shell/tappable/tappable.directive';
import { offerReports } from './offer-reports';

/** The offers as cards, two in a row. */
@Component({
  selector: 'nuvra-benefit',
  imports: [TappableDirective, TranslatePipe],
  schemas: [CUSTOM_ELEMENTS_SCHEMA],
  templateUrl: 'benefit.component.html',
  styleUrl: 'benefit.component.css',
})
export class BenefitComponent {
  private readonly benefitService = inject(BenefitService);
  private readonly nav = inject(NavController);
  private readonly report = offerReports(TrackingId.DISPLAY_OFFERS);
  protected readonly isSet = isSet;
  readonly benefits = input.required<Benefit[]>();
  readonly showFavouriteBenefitsOnly = input(false);

  /**
   * Can be written to like a signal, but starts over from the input as soon as the parent passes a
   * new list.
   */
  private readonly list = linkedSignal(this.benefits);
  protected readonly shown = computed(() =>
    this.list().filter(({ isFavourite }) => isFavourite || !this.showFavouriteBenefitsOnly()),
  );

  protected tagsOf({ attributes }: Benefit): string {
    // Tags may be one value or an array: 'a' gives "a", ['a', 'b'] gives "a, b", and no tags give
    // an empty string.
    return [attributes.tags].flat().join(', ');
  }

  protected toggleFavourite({ id, attributes, isFavourite }: Benefit): void {
    this.list.set(this.benefitService.toggleFavourite(id, this.list()));
    // The mark was read before the toggle, so true means that it is being removed.
    const option = isFavourite ? 'unfavorite' : TrackingId.FAVORITE;
    this.report(TrackingEvent.SELECT, { element_id: attributes.title, option });
  }

  protected openDetailView({ id, attributes: { title } }: Benefit): void {
    void this.nav.navigateForward(['/tabs/menu/benefits/benefit-detail', id]);
    this.report(TrackingEvent.CLICK_LINK, { element_id: title, link_text: title, link_path: id });
  }
}
