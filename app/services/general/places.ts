/** What the address service knows about a typed postcode or place. */
export interface PostcodeLookupResult {
  zipCodes?: { zipCode?: string | number; cities?: { city?: string }[] }[];
}

export interface PlaceSuggestion {
  city: string;
  zipCode: string;
  /** Postcode and place. */
  label: string;
}

export const placeOf = (zipCode: string, city: string): PlaceSuggestion => ({
  city,
  zipCode,
  label: `${zipCode} ${city}`,
});

/**
 * One for each place of each postcode. What lacks either can't be chosen, and is left out. The service knows German
 * postcodes only; those that it sends as numbers have lost their leading zero.
 */
export const placesIn = (answer: PostcodeLookupResult | undefined): PlaceSuggestion[] =>
  entries(answer?.zipCodes).flatMap(({ zipCode, cities }) =>
    entries(cities).flatMap(({ city }) => (zipCode && city ? [placeOf(`${zipCode}`.padStart(5, '0'), city)] : [])),
  );

const entries = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list.filter(Boolean) : []);
