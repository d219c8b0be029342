import { TestBed } from '@angular/core/testing';
import { describe, expect, test } from 'vitest';
import { later } from '../../test/later';
import { startPhone } from '../../test/phone';
import { AddressFields } from './address-fields';
import { houseNoBehind, placeOf, placeSuggestions, streetSuggestions } from './address-suggestions';

const dresden = { zipCodes: [{ zipCode: 1067, cities: [{ city: 'Dresden' }, { city: 'Altstadt' }] }] };
const places = () => TestBed.runInInjectionContext(placeSuggestions);

describe('suggested addresses', () => {
  test('come from the third character, with postcodes of five digits', async () => {
    const phone = startPhone({ answers: { zipcodes: dresden } });
    const place = places();
    await place.type('01');
    expect(phone.requests).toEqual([]);
    await place.type('010');
    expect(place.rows().map(({ label }) => label)).toEqual(['01067 Dresden', '01067 Altstadt']);
  });

  test('count only once chosen, and while the field says so', async () => {
    startPhone({ answers: { zipcodes: dresden } });
    const place = places();
    await place.type('01067 Dresden');
    expect(place.chosen()).toBeUndefined();
    place.choose(place.rows()[0]!);
    expect([place.chosen()?.zipCode, place.rows()]).toEqual(['01067', []]);
    await place.type('01067 Dresde');
    expect(place.chosen()).toBeUndefined();
    await place.type('01067 Dresden');
    expect(place.chosen()?.zipCode).toBe('01067');
    await place.type('');
    await place.type('01067 Dresden');
    expect(place.chosen()).toBeUndefined();
  });

  test('stay away when they come after a choice', async () => {
    const answer = later<object>();
    startPhone({ answers: { zipcodes: () => answer.promise } });
    const place = places();
    const asked = place.type('010');
    place.choose(placeOf('14467', 'Potsdam'));
    answer.give(dresden);
    await asked;
    expect([place.text(), place.rows()]).toEqual(['14467 Potsdam', []]);
  });

  test.each([undefined, null, {}, '<html>', { zipCodes: [null, { zipCode: 1 }, { cities: [{ city: 'X' }] }] }])(
    'are none when the answer is %j',
    async (answer) => {
      startPhone({ answers: { '/1.3/api': () => answer } });
      const fields = [places(), TestBed.runInInjectionContext(() => streetSuggestions(() => '14467'))];
      for (const field of fields) await field.type('Pot');
      expect(fields.map((field) => field.rows())).toEqual([[], []]);
    },
  );

  test('of streets are asked for with an empty postcode while no place is chosen', async () => {
    const phone = startPhone({ answers: { streets: ['Am Deich', null] } });
    const street = TestBed.runInInjectionContext(() => streetSuggestions(() => undefined));
    await street.type('Am ');
    expect(phone.requests[0]!.params).toEqual({ streetName: 'Am ', zipCode: '' });
    expect(street.rows()).toEqual(['Am Deich']);
  });
});

describe('a house number', () => {
  test.each([
    ['Hauptstraße 31', 'Hauptstraße', '31'],
    ['haupt 5 b', 'Hauptstraße', '5 b'],
    ['Straße des 17', 'Straße des 17. Juni', ''],
    ['Straße des 17. Juni 17', 'Straße des 17. Juni', '17'],
  ])('typed as %j is told from the street %j: %j', (typed, street, number) => {
    expect(houseNoBehind(street, typed)).toBe(number);
  });

  test('stays when a suggestion is chosen after it was typed, and goes when place or street are typed anew', () => {
    startPhone();
    const fields = TestBed.runInInjectionContext(() => new AddressFields());
    void fields.typePlace('144');
    void fields.typeStreet('Am ');
    fields.houseNo.set('5');
    fields.handleCitySelection(placeOf('14467', 'Potsdam'));
    fields.handleStreetSelection('Am Deich');
    expect(fields.addressInputValues()).toMatchObject({ city: 'Potsdam', street: 'Am Deich', houseNo: '5' });
    void fields.typeStreet('Am D');
    expect(fields.houseNo()).toBe('');
  });
});
