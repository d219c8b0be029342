/*
 * Builds the table of outside pages that the app can open. The hosts come from the supplier part
 * of the built-in environment, the paths are written here, and both are joined once, when the
 * module loads. UrlProvider starts with this table and looks pages up by key; a remote table takes
 * its place as a whole, so a key missing there is not looked up here again. The closing
 * `satisfies` checks each entry against UrlEntry, yet keeps the exact keys in the type, which an
 * ordinary annotation as a Record would widen to string.
 */
import { builtIn } from '../../environments';

/** A page outside the app. */
export interface UrlEntry {
  /**
   * UrlProvider.find hands out an entry only if this is a usable string. Otherwise getUrlForKey
   * logs a warning and returns an entry that has the key itself as its address.
   */
  url: string;
  /** What the reports call the page. */
  name: string;
  /** Takes the place of `url` when a session is handed over in a test environment. */
  urlDev?: string;
  /** The page is always opened with a session hand-over. */
  transferSession?: boolean;
}

/**
 * Everything that depends on the supplier is read from here, so another host needs a change in the
 * environment and not in the single entries.
 */
const { supplier } = builtIn;
/**
 * The hosts are joined to their paths by plain concatenation, and the paths below bring their own
 * leading slash. A host must therefore end without one, or the address would contain two in a row.
 * `testSite` serves the `urlDev` addresses and the session transfer for UAT.
 */
const { site: sNuvraUrl, testSite: sNuvraUrlDev, loginSite, serviceHost, appStore, playStore } = supplier;
/**
 * MY_NUVRA uses this page as it is, while CONTACT and MY_DATA append a query that starts with
 * `?dest=`. It must therefore carry no query or fragment of its own: a second question mark would
 * not start a new query, and text after a `#` would not reach the server.
 */
const sDoveZivor = `${sNuvraUrl}/de/dovezivor/start.html`;
/**
 * A folder, without a slash at its end. The OPT_IN entries add the slash and the file name:
 * `optin-config1.json` for the plain keys, `optin-config.json` for those with UPDATED.
 */
const optInTexts = `${sNuvraUrl}/api/assets/nuvra/nuvra-de-zwei/optin`;

/**
 * Gives a page the same path on the live and on the test site, so that the two addresses can't
 * drift apart. For '/de/vuvedezarev/reri-profil.html', `url` is the live host followed by that
 * path and `urlDev` the test host followed by it. The path must begin with a slash and may end in
 * a fragment such as `#ablesen`. The result has no `name`, so an entry spreads it and adds one;
 * without it the `satisfies` check would not compile. Entries written without this helper have no
 * `urlDev`.
 */
const onBothSites = (path: string) => ({ url: sNuvraUrl + path, urlDev: sNuvraUrlDev + path });

/** The pages by key, until remote configuration brings its own table. */
export const urls = {
  TERMINATE_POWER: { url: `${sNuvraUrl}/de/vuvedezarev/vertrag/kuendigung-strom.html`, name: 'Stromvertrag kündigen' },
  TERMINATE_GAS: { url: `${sNuvraUrl}/de/vuvedezarev/vertrag/kuendigung-erdgas.html`, name: 'Erdgasvertrag kündigen' },
  TERMINATE_CONTRACT_LEGACY: { url: `${sNuvraUrl}/de/vuvedezarev/vertrag/kuendigung.html`, name: 'Vertrag kündigen' },
  RESET_CIAM_PASSWORD: { url: `${loginSite}/s/login/ForgotPassword`, name: 'CIAM Passwort Reset' },
  MY_NUVRA: { url: sDoveZivor, name: 'Reri Nuvra' },
  IBAN_RECHNER: { url: `${supplier.ibanCalculator}/iban-rechner`, name: 'Iban-Rechner' },
  REGISTRATION: { url: `${sNuvraUrl}/registrieren`, name: 'Registrierung' },
  FORGOT_PASSWORD: { url: `${loginSite}/s/login/ForgotPassword`, name: 'Passwort' },
  IMPRINT: { url: `${sNuvraUrl}/impressum.html`, name: 'Impressum' },
  SAVE_UP: { url: supplier.saveUpVideo, name: 'Dauerhaft sparen' },
  COST_CERTAINTY: { url: supplier.costCertaintyVideo, name: 'Kostensicherheit' },
  PRIVACY: { url: `${sNuvraUrl}/de/pk/datenschutz/applikation.html`, name: 'Datenschutz' },
  PARTICIPATION_LINK: {
    url: `${serviceHost}/pdf/1.0/api/download?clientId=nuvrade&type=zusatz&filename=Teilnahmebedingungen_Vorteilsprogramm_NUVRA-Plus.pdf`,
    name: 'Teilnahmebedingungen',
  },
  FAQ_BUSINESS: { url: `${sNuvraUrl}/frag-nuvra/gk`, name: 'FAQ' },
  FAQ_PRIVATE: { url: `${sNuvraUrl}/frag-nuvra/pk`, name: 'FAQ' },
  CONTACT: { url: `${sDoveZivor}?dest=meine-postbox.html&hash=Kontaktformular`, name: 'Kontaktformular' },
  CONTACT_LEGACY: { url: `${sNuvraUrl}/de/dovezivor/kontakt.html`, name: 'Kontaktformular' },
  MY_DATA: { url: `${sDoveZivor}?dest=meine-daten.html&hash=Login_Daten`, name: 'Meine Daten' },
  IOS_TOUCH_ID: { url: `${supplier.iosSupport}/de-de/HT208108`, name: 'iOS Touch ID Informationen' },
  ANDROID_FINGERPRINT: {
    url: `${supplier.androidSupport}/pixelphone/answer/6300638`,
    name: 'Android Fingerprint Informationen',
  },
  HELP_METER: {
    url: `${sNuvraUrl}/de/pk/service/zaehlerstand-ablesung.html`,
    name: 'Frag Nuvra Zählerstand übermitteln',
  },
  HELP_BUNDLE: {
    url: `${sNuvraUrl}/de/pk/page/nuvra-plus.html?itm_source=service_home&itm_medium=referral&itm_content=pk_gen&itm_campaign=nuvraplus`,
    name: 'Frag Nuvra Bündeln lohnt sich',
  },
  HELP_MOVE: { url: `${sNuvraUrl}/de/pk/service/umzug.html`, name: 'Frag Nuvra Umzug mit Nuvra' },
  HELP_INVOICE: { url: `${sNuvraUrl}/de/pk/service/stromrechnung.html`, name: 'Frag Nuvra Vertrag mit Rechnung' },
  PLAY_STORE: { url: supplier.playStorePage, name: 'Play Store' },
  APP_STORE: { url: supplier.appStorePage, name: 'App Store' },
  CALLBACK: { url: supplier.callbackForm, name: 'Rückrufservice' },
  CONTACT_FORM: { url: `${sNuvraUrl}/de/pk/service/kontakt/email.html`, name: 'E-Mail Formular' },
  MOVE: { url: `${sNuvraUrl}/de/vuvedezarev/vertrag/reri-umzug.html`, name: 'Umzug' },
  THG: { url: `${supplier.thgSite}/`, name: 'THG' },
  THG_STAGING: { url: `${supplier.thgStagingSite}/`, name: 'THG Staging' },
  GOOGLE_IOS: { url: `${appStore}/app/google-authenticator/id388497605`, name: 'Google Authenticator App Store' },
  GOOGLE_ANDROID: {
    url: `${playStore}/store/apps/details?id=com.google.android.apps.authenticator2`,
    name: 'Google Authenticator Play Store',
  },
  MICROSOFT_IOS: {
    url: `${appStore}/de/app/microsoft-authenticator/id983156458`,
    name: 'Microsoft Authenticator App Store',
  },
  MICROSOFT_ANDROID: {
    url: `${playStore}/store/apps/details?id=com.azure.authenticator`,
    name: 'Microsoft Authenticator Play Store',
  },
  AUTHENTICATOR_IOS: {
    url: `${appStore}/de/app/2fa-authenticator-2fas/id1217793794`,
    name: '2FA Authenticator App Store',
  },
  AUTHENTICATOR_ANDROID: {
    url: `${playStore}/store/apps/details?id=com.twofasapp`,
    name: '2FA Authenticator Play Store',
  },
  OPT_IN_PROD: { url: `${optInTexts}/optin-config1.json`, name: 'Opt-In Texte' },
  OPT_IN_DEV: { url: `${optInTexts}/optin-config1.json`, name: 'Opt-In Texte Dev' },
  OPT_IN_UPDATED_PROD: { url: `${optInTexts}/optin-config.json`, name: 'Opt-In Texte' },
  OPT_IN_UPDATED_DEV: { url: `${optInTexts}/optin-config.json`, name: 'Opt-In Texte Dev' },
  SESSION_TRANSFER_PROD: { url: `${sNuvraUrl}/de/login.external.html#`, name: 'Session Transfer' },
  SESSION_TRANSFER_UAT: { url: `${sNuvraUrlDev}/de/login.external.html#`, name: 'Session Transfer UAT' },
  ADD_CONTRACT_CONTACT_FORM: { url: `${sNuvraUrl}/de/pk/service/kontakt/email.html`, name: 'Kontaktformular' },
  ADD_CONTRACT_POLICY_CHECK: { ...onBothSites('/de/vuvedezarev/reri-profil.html'), name: 'Vertrag hinzufügen' },
  ADD_CONTRACT_POLICY_CHECK_LEGACY: {
    ...onBothSites('/de/dovezivor/reri-profil.html#Account_Daten'),
    name: 'Vertrag hinzufügen',
  },
  /** A path on the site: the web view in the app puts the host in front. */
  HOME_MOVE: { url: '/de/vuvedezarev/vertrag/reri-umzug-app.html', name: 'Umzug' },
  ENERGY_MIX: {
    url: `${sNuvraUrl}/de/pk/service/rechtliches-veroeffentlichungspflichten/stromkennzeichnung.html`,
    name: 'Stromkennzeichnung',
  },
  MY_METER_GAS_INFO: {
    ...onBothSites('/de/pk/erdgas/gaszaehler/gaszaehler-ablesen.html'),
    name: 'Infos zum gas Zählerstand',
  },
  /** The underscore belongs to the key; remote tables have it too. */
  MY_METER_INFO_: {
    ...onBothSites('/content/nuvra-de-zwei/de/nuvraerleben/stromzaehler.html#ablesen'),
    name: 'Infos zum Zählerstand',
  },
  MY_METER_DT_INFO: {
    ...onBothSites('/content/nuvra-de-zwei/de/nuvraerleben/stromzaehler.html#arten'),
    name: 'Infos zum Doppeltarifzähler',
  },
} satisfies Record<string, UrlEntry>;
