import { computed, signal } from '@angular/core';
import type { PlaceSuggestion } from '../../services/general/places';
import { houseNoIn, placeSuggestions, streetSuggestions } from './address-suggestions';

/** Place, street and house number. Each belongs to the one before, and is emptied when another is chosen there. */
export class AddressFields {
  readonly place = placeSuggestions();
  readonly street = streetSuggestions(() => this.place.chosen()?.zipCode);
  readonly houseNo = signal('');

  /** Nothing until place and street are among the suggested ones and there is a number. */
  readonly addressInputValues = computed(() => {
    const [place, street, houseNo] = [this.place.chosen(), this.street.chosen(), this.houseNo()];
    return place && street && houseNo ? { postCode: place.zipCode, city: place.city, street, houseNo } : undefined;
  });

  handleCitySelection(place: PlaceSuggestion): void {
    this.place.choose(place);
    this.street.renew();
    this.houseNo.set('');
  }

  handleStreetSelection(street: string): void {
    const houseNo = houseNoIn(this.street.text());
    this.street.choose(street);
    this.houseNo.set(houseNo);
  }

  clearStreet(): void {
    this.street.clear();
    this.houseNo.set('');
  }
}
