import { computed, signal } from '@angular/core';
import type { PlaceSuggestion } from '../../services/general/places';
import { houseNoBehind, placeSuggestions, streetSuggestions } from './address-suggestions';

/** Place, street and house number. The street belongs to the place that is chosen, the number to what is typed before it. */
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
  }

  handleStreetSelection(street: string): void {
    const houseNo = houseNoBehind(street, this.street.text());
    this.street.choose(street);
    if (houseNo) this.houseNo.set(houseNo);
  }

  typePlace(text: string): Promise<void> {
    this.houseNo.set('');
    return this.place.type(text);
  }

  typeStreet(text: string): Promise<void> {
    this.houseNo.set('');
    return this.street.type(text);
  }
}
