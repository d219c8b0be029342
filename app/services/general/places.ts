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

/** A postcode that came as a number has lost its leading zero. */
export function placeOf(postcode: string | number, city: string): PlaceSuggestion {
  const zipCode = `${postcode}`.padStart(5, '0');
  return { city, zipCode, label: `${zipCode} ${city}` };
}

/** One for each place of each postcode. What lacks either can't be chosen, and is left out. */
export const placesIn = (answer: PostcodeLookupResult | undefined): PlaceSuggestion[] =>
  entries(answer?.zipCodes).flatMap(({ zipCode, cities }) =>
    entries(cities).flatMap(({ city }) => (zipCode && city ? [placeOf(zipCode, city)] : [])),
  );

const entries = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list.filter(Boolean) : []);
