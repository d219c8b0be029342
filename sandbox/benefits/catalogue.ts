/** An offer of a partner. One without a postcode counts everywhere. */
export interface Offer {
  /**
   * Runs from 101 to 112 in the list below, without gaps or repeats.
   */
  id: number;
  /** Names its picture and the partner's page. */
  name: string;
  /**
   * Plain text with typographic characters written as they are, such as the German quotation marks
   * around Sternenstaub.
   */
  title: string;
  /**
   * An offer can have several, as the first one does. Offers belong together only if the spelling
   * is identical, and "Kinos, Musicals & Theater" is one tag despite its comma.
   */
  tags: string[];
  /**
   * Kept as text because 04109 would lose its zero as a number. The distance function reads only
   * the first two digits, and each postcode in the list has its position there: from 14467 to
   * 10115 it is 24 km east and 14 km north, about 28 km in all.
   */
  zip?: string;
  subheadline: string;
  /**
   * Carries bold tags in places, unlike the other texts, so it is HTML and not plain text.
   */
  text: string;
  /**
   * Also holds conditions that the prices leave out, such as the 6 € extra for the sauna in the
   * first offer.
   */
  facts: string[];
  /**
   * Written by hand and not worked out from the prices, so both must be changed together: 32.00 to
   * 24.00 is 25 %, and 54.00 to 39.00 is 15 €. Offers without prices can have one too, such as "2
   * für 1".
   */
  bubble?: string;
  /**
   * Either true or left out; the type does not allow false.
   */
  top?: true;
  /** Without and with the offer. */
  prices?: [string, string];
  /** What its coupon codes begin with. */
  code?: string;
  /**
   * Names without a path or an ending. "Gutschein" occurs in two offers, so a name identifies a
   * file only together with its offer.
   */
  files?: string[];
}

/**
 * The optional fields are independent of each other, and a reader must cope with each one missing:
 * two offers have no postcode, some have prices but no code, others a code but no prices. Prices
 * are strings with a point and two decimals, so they need converting before any sum. All importers
 * share this one array, so sort or filter a copy rather than changing it in place.
 */
export const catalogue: Offer[] = [
  {
    id: 101,
    name: 'therme',
    title: 'Havelwellen Therme',
    tags: ['Erlebnisbäder', 'Wellness & Erholung'],
    zip: '14467',
    subheadline: 'Ein ganzer Tag im warmen Wasser',
    text: 'Wellenbad, fünf Rutschen und ein Solebecken unter freiem Himmel: Die <b>Tageskarte</b> gibt es für Sie ein Viertel günstiger.',
    facts: ['Täglich von 9 bis 22 Uhr', 'Gilt für bis zu vier Personen', 'Die Saunawelt kostet 6 € Aufpreis'],
    bubble: '25 % Rabatt',
    top: true,
    prices: ['32.00', '24.00'],
    code: 'WELLE',
    files: ['Preisliste', 'Lageplan'],
  },
  {
    id: 102,
    name: 'kino',
    title: 'Lichtspiele am Kanal',
    tags: ['Kinos, Musicals & Theater'],
    zip: '10115',
    subheadline: 'Großes Kino zum kleinen Preis',
    text: 'Ein Film Ihrer Wahl in einem von sieben Sälen, <b>auch am Wochenende</b>.',
    facts: ['Alle Vorstellungen in 2D', 'Freie Platzwahl im Parkett'],
    prices: ['13.50', '8.90'],
    code: 'FILM',
  },
  {
    id: 103,
    name: 'freizeitpark',
    title: 'Wirbelland',
    tags: ['Freizeitparks'],
    zip: '30159',
    subheadline: 'Vierzig Fahrgeschäfte für Groß und Klein',
    text: 'Vom Riesenrad bis zur Holzachterbahn: Mit Ihrem Code sparen Sie bei <b>jeder Tageskarte</b>.',
    facts: ['Geöffnet von April bis Oktober', 'Kinder unter vier Jahren zahlen nichts'],
    bubble: '15 € sparen',
    top: true,
    prices: ['54.00', '39.00'],
    code: 'WIRBEL',
    files: ['Parkplan'],
  },
  {
    id: 104,
    name: 'tierpark',
    title: 'Tierpark Weserwiesen',
    tags: ['Zoos & Tierparks'],
    zip: '28195',
    subheadline: 'Ein Kind kommt kostenlos mit',
    text: 'Zeigen Sie den Gutschein an der Kasse, und besuchen Sie Pinguine, Otter und 900 weitere Tiere.',
    facts: ['Fütterungen um 11 und 15 Uhr', 'Ein Kind je zahlendem Erwachsenen'],
    bubble: 'Kind frei',
    files: ['Gutschein'],
  },
  {
    id: 105,
    name: 'museum',
    title: 'Haus der Erfindungen',
    tags: ['Museen'],
    zip: '04109',
    subheadline: 'Technik zum Anfassen',
    text: 'Auf drei Etagen kurbeln, messen und staunen: <b>Zwei Personen</b> zahlen einen Eintritt.',
    facts: ['Dienstag bis Sonntag von 10 bis 18 Uhr', 'Sonderausstellungen sind eingeschlossen'],
    bubble: '2 für 1',
    files: ['Gutschein', 'Programm'],
  },
  {
    id: 106,
    name: 'laden',
    title: 'Funkenflug Ladekarte',
    tags: ['E-Mobility'],
    subheadline: 'Unterwegs laden ohne Grundgebühr',
    text: 'Eine Karte für Ladesäulen in ganz Deutschland, mit <b>20 € Startguthaben</b>.',
    facts: ['Im ersten Jahr keine Grundgebühr', 'Monatlich kündbar'],
    bubble: '20 € Guthaben',
    code: 'FUNKE',
  },
  {
    id: 107,
    name: 'kochschule',
    title: 'Kochschule Pfefferkorn',
    tags: ['Kulinarisches'],
    zip: '50667',
    subheadline: 'Drei Gänge, selbst gekocht',
    text: 'Ein Abend in kleiner Runde mit Zutaten vom Markt. Getränke und Rezepte sind dabei.',
    facts: ['Etwa vier Stunden', 'Auch vegetarisch und vegan'],
    prices: ['89.00', '69.00'],
    code: 'PFEFFER',
  },
  {
    id: 108,
    name: 'hafenrundfahrt',
    title: 'Barkasse Möwenglück',
    tags: ['Touren & Sightseeing'],
    zip: '20095',
    subheadline: 'Den Hafen vom Wasser aus sehen',
    text: 'Neunzig Minuten zwischen Speichern, Kränen und großen Pötten.',
    facts: ['Abfahrt zu jeder vollen Stunde', 'Bei Regen unter Deck'],
    prices: ['26.00', '19.50'],
  },
  {
    id: 109,
    name: 'klettern',
    title: 'Kletterhalle Griffig',
    tags: ['Sport & Fitness'],
    zip: '44135',
    subheadline: 'Hoch hinaus im Schnupperkurs',
    text: 'Zwei Stunden mit Trainerin oder Trainer. <b>Schuhe und Gurt</b> bekommen Sie geliehen.',
    facts: ['Ab acht Jahren', 'Keine Vorkenntnisse nötig'],
    prices: ['35.00', '25.00'],
    code: 'GRIFF',
  },
  {
    id: 110,
    name: 'berghotel',
    title: 'Berghotel Almruh',
    tags: ['Wellness & Erholung'],
    zip: '80331',
    subheadline: 'Zwei Nächte mit Blick auf die Gipfel',
    text: 'Ein Doppelzimmer mit Frühstück, Sauna und einer Massage für jeden.',
    facts: ['Anreise von Sonntag bis Mittwoch', 'Die Kurtaxe zahlen Sie vor Ort'],
    bubble: '90 € sparen',
    prices: ['389.00', '299.00'],
    code: 'ALM',
  },
  {
    id: 111,
    name: 'blumen',
    title: 'Blütenpost',
    tags: ['Lifestyle'],
    subheadline: 'Frische Sträuße an die Haustür',
    text: 'Blumen der Saison aus Gärtnereien der Region, für Sie <b>15 % günstiger</b>.',
    facts: ['Ab einem Bestellwert von 25 €', 'Lieferung am nächsten Werktag'],
    bubble: '15 % Rabatt',
    code: 'BLUETE',
  },
  {
    id: 112,
    name: 'musical',
    title: 'Musical „Sternenstaub“',
    tags: ['Kinos, Musicals & Theater'],
    zip: '70173',
    subheadline: 'Ein Abend mit großem Orchester',
    text: 'Karten der zweiten Preisklasse zum Preis der dritten, solange es Plätze gibt.',
    facts: ['Dienstag bis Freitag um 19:30 Uhr', 'Bis zu sechs Karten je Bestellung'],
    prices: ['99.90', '74.90'],
  },
];
