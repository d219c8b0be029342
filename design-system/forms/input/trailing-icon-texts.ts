import { type Localization, currentLocalization } from '../../foundations/languages';

const TrailingIconTexts: Localization<Record<string, string>> = {
  en: { calendar: 'Calendar', search: 'Search', location: 'Location', comma_digits: 'Decimal places' },
  de: { calendar: 'Kalender', search: 'Suche', location: 'Standort', comma_digits: 'Nachkommastellen' },
  sv: { calendar: 'Kalender', search: 'Sök', location: 'Plats', comma_digits: 'Decimaler' },
  nl: { calendar: 'Kalender', search: 'Zoeken', location: 'Locatie', comma_digits: 'Decimalen' },
  it: { calendar: 'Calendario', search: 'Cerca', location: 'Posizione', comma_digits: 'Cifre decimali' },
  hu: { calendar: 'Naptár', search: 'Keresés', location: 'Hely', comma_digits: 'Tizedesjegyek' },
  da: { calendar: 'Kalender', search: 'Søg', location: 'Placering', comma_digits: 'Decimaler' },
  fr: { calendar: 'Calendrier', search: 'Recherche', location: 'Lieu', comma_digits: 'Décimales' },
  es: { calendar: 'Calendario', search: 'Buscar', location: 'Ubicación', comma_digits: 'Decimales' },
  pl: { calendar: 'Kalendarz', search: 'Szukaj', location: 'Lokalizacja', comma_digits: 'Miejsca dziesiętne' },
  ro: { calendar: 'Calendar', search: 'Căutare', location: 'Locație', comma_digits: 'Zecimale' },
  hr: { calendar: 'Kalendar', search: 'Traži', location: 'Lokacija', comma_digits: 'Decimalna mjesta' },
  cs: { calendar: 'Kalendář', search: 'Hledat', location: 'Poloha', comma_digits: 'Desetinná místa' },
  sl: { calendar: 'Koledar', search: 'Iskanje', location: 'Lokacija', comma_digits: 'Decimalna mesta' },
};

/** The tools that a field itself brings: one empties it, the other shows a password. */
export const ToolTexts: Localization<{ clear: string; showPassword: string }> = {
  en: { clear: 'Clear', showPassword: 'Show password' },
  de: { clear: 'Eingabe löschen', showPassword: 'Passwort anzeigen' },
  sv: { clear: 'Rensa', showPassword: 'Visa lösenord' },
  nl: { clear: 'Wissen', showPassword: 'Wachtwoord tonen' },
  it: { clear: 'Cancella', showPassword: 'Mostra password' },
  hu: { clear: 'Törlés', showPassword: 'Jelszó megjelenítése' },
  da: { clear: 'Ryd', showPassword: 'Vis adgangskode' },
  fr: { clear: 'Effacer', showPassword: 'Afficher le mot de passe' },
  es: { clear: 'Borrar', showPassword: 'Mostrar contraseña' },
  pl: { clear: 'Wyczyść', showPassword: 'Pokaż hasło' },
  ro: { clear: 'Șterge', showPassword: 'Afișează parola' },
  hr: { clear: 'Izbriši', showPassword: 'Prikaži lozinku' },
  cs: { clear: 'Vymazat', showPassword: 'Zobrazit heslo' },
  sl: { clear: 'Počisti', showPassword: 'Pokaži geslo' },
};

/** What a screen reader says of the button at the end of a field; of an icon without a text, the words of its name. */
export function trailingIconLabel(host: Element, icon: string): string {
  if (icon === 'currency_euro') return 'Euro';
  return currentLocalization(host, TrailingIconTexts)[icon] ?? icon.replaceAll('_', ' ');
}
