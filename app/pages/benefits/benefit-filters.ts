/*
 * Keeps the customer's choice of place, radius, category and favourites, and asks the benefit
 * service for matching offers. Every full load goes through getBenefits, which also ends the view
 * of favourites. The answers do not come back here; the page takes them from the service's stream.
 * The class uses inject and effect, so it must be created in an injection context, such as a field
 * of a component.
 */
import { computed, effect, inject, signal, untracked } from '@angular/core';
import type { BenefitLocation } from '../../services/benefit/benefit';
import { BenefitService } from '../../services/benefit/benefit.service';
import { TrackingEvent, TrackingId } from '../../services/general/tracking-vocabulary';
import { Suggestions } from '../../shell/form/suggestions';
import { offerReports } from './offer-reports';

/** In kilometres; the last stands for no limit. */
export const radiusOptions = ['50', '100', '200', '10000'];

/** As the partner names them; the first stands for all. */
export const categoryOptions = [
  '',
  'E-Mobility',
  'Erlebnisbäder',
  'Freizeitparks',
  'Kinos, Musicals & Theater',
  'Kulinarisches',
  'Lifestyle',
  'Museen',
  'Sport & Fitness',
  'Touren & Sightseeing',
  'Wellness & Erholung',
  'Zoos & Tierparks',
];

/** Which offers the customer wants to see. Each choice loads them. */
export class BenefitFilters {
  private readonly benefitService = inject(BenefitService);
  private readonly report = offerReports(TrackingId.CUSTOMER_OFFERS);
  /**
   * A lookup without an answer counts as no suggestions.
   */
  readonly location = new Suggestions(
    async (term) => (await this.benefitService.benefitLocationLookup(term)) ?? [],
    ({ label }) => label,
  );
  /** Until one is chosen there is no limit. */
  readonly selectedRadius = signal<string | undefined>(undefined);
  readonly selectedCategory = signal('');
  readonly showFavouriteBenefitsOnly = signal(false);
  readonly numberOfFavourites = this.benefitService.numberOfFavouritedBenefits;
  /**
   * True while the favourites are shown and none is left, also when they are switched on with none
   * saved.
   */
  private readonly lastFavouriteGone = computed(() => this.showFavouriteBenefitsOnly() && !this.numberOfFavourites());

  constructor() {
    // Without untracked, the signals read in getBenefits would become dependencies of the effect.
    // The load resets the flag, which turns the condition false again.
    effect(() => this.lastFavouriteGone() && untracked(() => this.getBenefits()));
  }

  /** Where the customer lives, unless she is typing another place already. */
  presetLocation(location: BenefitLocation): void {
    // The offers are loaded even if the place was kept, but a view of favourites is left alone.
    if (!this.location.text()) this.location.choose(location);
    if (!this.showFavouriteBenefitsOnly()) this.getBenefits();
  }

  selectLocation(location: BenefitLocation): void {
    this.location.choose(location);
    this.getBenefits();
    this.trackSelectedOption('PLZ/Ort', location.label);
  }

  selectRadius(radius: string): void {
    this.selectedRadius.set(radius);
    this.trackSelectedOption('Umkreis', radius);
    this.getBenefits();
  }

  selectCategory(category: string): void {
    this.selectedCategory.set(category);
    this.trackSelectedOption('Kategorie', category);
    this.getBenefits();
  }

  toggleFavouriteBenefits(only: boolean): void {
    // Unticking needs no reset of the flag here, as getBenefits does that.
    if (!only) return this.getBenefits();
    this.showFavouriteBenefitsOnly.set(true);
    this.benefitService.getFavouriteBenefits();
  }

  /** Loads what was asked for last once more. */
  reload(): void {
    if (this.showFavouriteBenefitsOnly()) this.benefitService.getFavouriteBenefits();
    else this.getBenefits();
  }

  private getBenefits(): void {
    // Typed text alone does not count: until a place is chosen, city and postcode are sent empty.
    const { city = '', postCode = '' } = this.location.chosen() ?? {};
    this.benefitService.getBenefits(city, postCode, this.selectedRadius(), this.selectedCategory());
    // A new radius, for example, thus leads from the favourites back to the full list.
    this.showFavouriteBenefitsOnly.set(false);
  }

  private trackSelectedOption(option: string, status: string): void {
    // The category '' for all offers loads the list but is not reported.
    if (status) this.report(TrackingEvent.SELECT, { option, status });
  }
}
