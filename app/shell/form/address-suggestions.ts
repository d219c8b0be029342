import { inject } from '@angular/core';
import { AddressLookupService } from '../../services/general/address-lookup.service';
import { type PlaceSuggestion, placesIn } from '../../services/general/places';
import { Suggestions } from './suggestions';

export { placeOf } from '../../services/general/places';

/** For a field of postcode and place. */
export function placeSuggestions(textOf = ({ label }: PlaceSuggestion) => label): Suggestions<PlaceSuggestion> {
  const addressLookupService = inject(AddressLookupService);
  return new Suggestions(async (query) => placesIn(await addressLookupService.getZipData({ query })), textOf);
}

/** The number behind a street: a phone fills in both as one. */
const trailingNumber = /\s+(\d+\s?[a-z]?)$/i;

export function houseNoBehind(street: string, typed: string): string {
  const number = trailingNumber.exec(typed)?.[1] ?? '';
  const timesIn = (text: string) => text.split(number).length;
  return timesIn(typed) > timesIn(street) ? number : ''; // some streets are named for a day
}

/** For a field of a street, in the postcode that was chosen, if any. */
export function streetSuggestions(zipCode: () => string | undefined): Suggestions<string> {
  const addressLookupService = inject(AddressLookupService);
  return new Suggestions(
    async (text) => {
      const streetName = text.replace(trailingNumber, '');
      return (await addressLookupService.getStreetData({ streetName, zipCode: zipCode() ?? '' })) ?? [];
    },
    (street) => street,
  );
}
