import { type Trouble, troubles } from './troubles';

/** A screen as the table of screens names it, and how it bears the lack of its data. */
export interface Row {
  screen: [area: string, screen: string];
  /** It may depend on what came instead. Without it the screen only leaves out what it does not know. */
  says?: string | ((trouble: Trouble) => string);
  /** What goes wrong only while this screen is open, because the screens behind it need it. */
  loads?: string[];
}

/** One sitting of the first row's customer, during which some loads go wrong. */
export interface Outage {
  name: string;
  /** Patterns for the ends of their paths. Each must be asked for. */
  loads: string[];
  rows: Row[];
}

const loadError = 'Leider ist ein Fehler beim Laden';
const wizardError = 'Es ist ein Fehler aufgetreten.';

/** Of an account without bank accounts the newer platform may send no list at all. */
const nxBankDetails: Row['says'] = (trouble) =>
  trouble === troubles.nothing || trouble === troubles.otherKind ? 'Aktuell überweisen Sie selbst' : loadError;

const onEitherBackend = (backend: 'nx' | 'legacy'): Row[] => [
  { screen: [`dashboard (${backend})`, 'dashboard'], says: loadError },
  { screen: [`dashboard (${backend})`, 'GHG premium'], says: 'Leider ist ein Fehler aufgetreten.' },
  { screen: [`meter (${backend})`, 'meter'], says: loadError },
  { screen: [`prepayments (${backend})`, 'prepayments'], says: loadError },
  { screen: [`inbox (${backend})`, 'messages'], says: loadError },
  { screen: [`inbox (${backend})`, 'invoices'], says: loadError },
  { screen: [`more (${backend})`, 'more'], says: loadError },
  { screen: [`bank details (${backend})`, 'bank details'], says: backend === 'nx' ? nxBankDetails : loadError },
  { screen: [`contract (${backend})`, 'contract'], says: loadError },
  { screen: [`joining a bundle (${backend})`, 'advantages'], says: 'Bis zu 120€ Rabatt jährlich' },
  { screen: [`joining a bundle (${backend})`, 'choose a contract'], says: 'Fehler beim Laden der Verträge' },
];

export const outages: Outage[] = [
  {
    name: 'all of the newer platform',
    loads: ['contracts/\\d+/.+', 'campaign'],
    rows: [...onEitherBackend('nx'), { screen: ['profile (nx)', 'profile'] }],
  },
  {
    name: 'all of the older backend',
    loads: ['(custrefsigns/v1|privateconsumptions)/.+', 'userdata', 'mfa'],
    rows: [
      ...onEitherBackend('legacy'),
      { screen: ['profile (legacy)', 'profile'], says: loadError },
      { screen: ['profile (legacy)', 'contact data'] },
      { screen: ['profile (legacy)', 'account'], says: loadError },
      { screen: ['profile (legacy)', 'account data'] },
    ],
  },
  {
    name: 'the details on the newer platform',
    loads: [
      'billingplanlimitcheck',
      'billingplanRecommendations',
      'case',
      'prefcommchannel',
      'meters',
      'contacts',
      'tariffs',
      'billingaddresses',
    ],
    rows: [
      { screen: ['prepayments (nx)', 'prepayments'], says: 'Aktueller Abschlag: 78 €' },
      { screen: ['inbox (nx)', 'messages'], says: 'Ihr Kommunikationsweg konnte leider nicht geladen werden.' },
      { screen: ['inbox (nx)', 'case'], says: 'Fehler beim Laden Ihres Anliegens' },
      { screen: ['inbox (nx)', 'reading correction'], says: loadError },
      { screen: ['profile (nx)', 'consents'] },
      { screen: ['contract (nx)', 'contract'], says: loadError },
      { screen: ['contract (nx)', 'addresses'] },
      { screen: ['benefits (nx)', 'offers'], says: loadError, loads: ['contracts'] },
    ],
  },
  {
    name: 'the details on the older backend',
    loads: ['meterhistory', 'billingplanPermissions_v2', 'privateconsumption_v2', 'installmentPlanOffer'],
    rows: [
      { screen: ['instalments (arrears)', 'rate'], says: wizardError },
      { screen: ['meter (legacy)', 'meter'], says: loadError },
      { screen: ['prepayments (legacy)', 'prepayments'] },
      { screen: ['contract (legacy)', 'contract'] },
      { screen: ['benefits (legacy)', 'offers'], says: loadError, loads: ['adressen'] },
      { screen: ['benefits (legacy)', 'offer'], says: loadError, loads: ['vorteile/\\d+'] },
    ],
  },
  {
    name: 'what the older backend calculates',
    loads: ['forecast_v2', 'installmentPlanOfferInstallments'],
    rows: [
      { screen: ['instalments (arrears)', 'forecast'], says: 'Neuer Abschlag pro Monat' },
      { screen: ['instalments (arrears)', 'preview'], says: wizardError },
    ],
  },
  {
    name: 'a bundle',
    loads: ['contractBundles', 'billingplansV2'],
    rows: [{ screen: ['bundle (both)', 'bundle'], says: 'Bis zu 120€ Rabatt jährlich' }],
  },
];
