import { computed, signal } from '@angular/core';
import type { PlaceSuggestion } from '../../../../services/general/places';
import { houseNoIn, placeSuggestions, streetSuggestions } from '../../../../shell/form/address-suggestions';

/** Place, street and house number. Each belongs to the one before, and is emptied when that changes. */
export class AddressFields {
  readonly place = placeSuggestions();
  readonly street = streetSuggestions(() => this.place.chosen()?.zipCode);
  readonly houseNo = signal('');
  private readonly placeTouched = signal(false);
  private readonly streetTouched = signal(false);
  readonly placeMissing = computed(() => this.placeTouched() && !this.place.chosen());
  readonly streetMissing = computed(() => this.streetTouched() && !this.street.chosen());

  /** Nothing until place and street are among the suggested ones and there is a number. */
  readonly addressInputValues = computed(() => {
    const [place, street, houseNo] = [this.place.chosen(), this.street.chosen(), this.houseNo()];
    return place && street && houseNo ? { postCode: place.zipCode, city: place.city, street, houseNo } : undefined;
  });

  /** A chosen place can't be edited, only given up. Typing a suggestion out in full chooses it. */
  async handleCityInput(text: string): Promise<void> {
    this.placeTouched.set(true);
    this.clearStreet();
    if (this.place.chosen()) return this.place.clear();
    await this.place.type(text);
    const typedOut = this.place.rows().find(({ label }) => label === this.place.text());
    if (typedOut) this.handleCitySelection(typedOut);
  }

  handleCitySelection(place: PlaceSuggestion): void {
    this.place.choose(place);
    this.street.renew();
    this.houseNo.set('');
  }

  async handleStreetInputValues(text: string): Promise<void> {
    this.streetTouched.set(true);
    this.houseNo.set('');
    await this.street.type(text);
    if (this.street.rows().includes(this.street.text())) this.street.choose(this.street.text());
  }

  handleStreetSelection(street: string): void {
    const houseNo = houseNoIn(this.street.text());
    this.street.choose(street);
    this.houseNo.set(houseNo);
  }

  private clearStreet(): void {
    this.street.clear();
    this.houseNo.set('');
  }
}
