/*
 * Builds an environment whose backends, logins and outside sites are paths below /sandbox on the
 * origin that served the app. The origin is read once, when the module loads, and goes into a few
 * base addresses, which the record and the supplier's links extend. The keys come from a file of
 * their own and are spread into the record, where the two login addresses pick up their client
 * ids.
 */
import { keys } from '../../sandbox/keys';
import type { ChatDeployment, Environment, EnvironmentRecord } from './environment';

/**
 * Needs a browser's global location as soon as the module is imported. host has the port but no
 * scheme and serves the chat; origin has both and serves the addresses.
 */
const { host, origin } = location;
/**
 * Serves the first login's authorize, token and revoke addresses, and is the supplier's loginSite
 * as well.
 */
const ciam = `${origin}/sandbox/ciam`;
const sf = `${origin}/sandbox/sf`;
/**
 * Not for legacy accounts alone: the NX system status, the check of mobile and fax numbers and the
 * second registration lie below it too.
 */
const legacy = `${origin}/sandbox/legacy`;
const gateway = `${origin}/sandbox/gateway`;
const services = `${origin}/sandbox/services`;
/**
 * Also the base of `outside`, so a change here moves the stores, videos and partner pages along
 * with the supplier's own site.
 */
const site = `${origin}/sandbox/site`;
/** What is not the supplier's: stores, help pages, partners. */
const outside = `${site}/outside`;
const benefits = `${origin}/sandbox/benefits`;

/**
 * The encoded space keeps the two response types together as one parameter value.
 */
const grant = 'prompt=login&response_type=token%20id_token';

/**
 * The keys are spread first, so a property written below wins over one of the same name in them.
 */
const record: EnvironmentRecord = {
  ...keys,
  env: 'PROD',
  production: true,
  oLogging: { debug: false, info: false, log: false, warn: false, error: true },
  sNxPostboxParams: '?addCustomerCases=true&contractId={CONTRACT_ID}',
  sApiEndpointZLC: `${legacy}/sales/legacy/api`,
  sApiUserEndpointLegacy: '/ciam/v1/userdata',
  sApiEndpointNexaltNew: `${gateway}/nx/qgw/zlcscontract/v2/qgw/is3/api/v1/contracts`,
  sNewLookupApplicationUrl: `${gateway}/nx/qgw/zlcs-account-api/v2/qgw/is3/api/appIds?`,
  // A getter, because `this` is not yet the record while the literal is being built; the client id
  // is read at each access. The nonce parameter has to stay last, since its value is appended to
  // the finished string. A spread copy of the record would hold the plain string of that moment
  // instead.
  get sCIAMLoginEndpiontPart1() {
    return `${ciam}/services/oauth2/authorize/expid_1006de?client_id=${this.sCiamClientId}&redirect_uri=dovezivor://auth/success&response_type=token%20id_token&scope=refresh_token%20openid&prompt=login&nonce=`;
  },
  // The plus signs in the scope and the %20 in `grant` both stand for a space in a query.
  get sfLoginEndpoint() {
    return `${sf}/services/oauth2/authorize?client_id=${this.sSfClientId}&${grant}&scope=refresh_token+openid+profile+api&nonce=`;
  },
  sOAuthEndpointCiam: `${ciam}/services/oauth2/token`,
  sOAuthEndpointSf: `${sf}/services/oauth2/token`,
  sAddressLookupZip: `${services}/zipcodes/1.3/api?clientId=nuvrade`,
  sAddressLookupStreet: `${services}/streets/1.3/api?clientId=nuvrade`,
  sPrivateConsumptions: '/privateconsumptions/v2?contractId={CONTRACT_ID}&prognosis=true',
  sPrivateConsumptionsNX: '/{CONTRACT_ID}/privateconsumptions',
  sApiEndpointIBAN: `${services}/bankname/2.0?intl=true&accountNumber=`,
  sBundleCheckEndpointV2: `${services}/salesplus/1.0/contract/{{contractId}}/availability`,
  buendleURL: `${site}/de/page/nuvra-plus-vorteile.html?vertrag=`,
  phoneValidation: `${services}/validation/1.0/phone/number`,
  mobileAndFaxValidation: `${legacy}/sales/legacy/api/public/validation/v1`,
  emailValidation: `${services}/validation/1.0/email/check`,
  sSystemStatusUrl: '/public/system/v1/status',
  sSystemStatusUrlNX: `${legacy}/sales/services/contract/api/public/system/status`,
  sCiamTokenRevocationEndpoint: `${ciam}/services/oauth2/revoke`,
  sSfTokenRevocationEndpoint: `${sf}/services/oauth2/revoke`,
  sBenefitsEndpoint: `${benefits}/api/v1`,
  sAddContractEndpoint: `${legacy}/sales/registration/uat/api/customers/second-registration`,
  sMfaRegistration: `${ciam}/s/2fa-registration?expId=1006de`,
  sMfaStatusLegacy: `${gateway}/nx/qgw/zlcs-account-api/v2/qgw/is3/api/mfa`,
  sNBAEndpoint: `${services}/confirmation/1.0/api/campaign`,
  sProductSwitchEndpoint: `${site}/api/assets/nuvra/nuvra-de-zwei/campaigns/nba-campaigns.json`,
  sRavevIzUrl: site,
};

/**
 * Tells the stages apart by the last digit: chat(3, 2) gives an orgId ending in 3 and a buttonId
 * ending in 2, while the deploymentId is the same for each. Keep to one digit, or the ids change
 * their length.
 */
const chat = (organisation: number, button: number): ChatDeployment => ({
  liveAgentPod: host,
  orgId: `00D00000000000${organisation}`,
  deploymentId: '572000000000001',
  buttonId: `57300000000000${button}`,
});

/** The sandbox behind the app: same origin, made-up keys. No link leads outside. */
export const sandbox: Environment = {
  record,
  supplier: {
    site,
    testSite: `${site}/uat`,
    pgSite: `${site}/pg`,
    loginSite: ciam,
    serviceHost: services,
    appStore: `${outside}/app-store`,
    playStore: `${outside}/play-store`,
    appStorePage: `${outside}/app-store/reri-nuvra`,
    playStorePage: `${outside}/play-store/reri-nuvra`,
    iosSupport: `${outside}/ios-support`,
    androidSupport: `${outside}/android-support`,
    ibanCalculator: `${outside}/iban`,
    callbackForm: `${outside}/rueckruf`,
    powerOfAttorneyForm: `${site}/de/vollmacht.pdf`,
    saveUpVideo: `${outside}/videos/dauerhaft-sparen`,
    costCertaintyVideo: `${outside}/videos/kostensicherheit`,
    bundleVideo: `${outside}/videos/nuvra-plus`,
    thgSite: `${outside}/thg`,
    thgStagingSite: `${outside}/thg-staging`,
    company: {
      name: 'Nuvra Energie GmbH',
      address: 'Sandkastenweg 1, 12345 Musterstadt',
      email: 'kundenservice@nuvra.example',
    },
    // too short to ring anybody
    phone: { phoneNumber: '+4980012345', formattedNumber: '0800 - 12 345' },
    // no such bank
    bankAccount: { iban: 'DE52 0000 0000 0012 3456 78', bic: 'SANDDE00XXX', bank: 'Sandkastenbank' },
    chat: { PROD: chat(1, 1), UAT: chat(2, 1), PP: chat(3, 2), PG: chat(4, 2) },
    survey: {
      PROD: { projectId: 'ZN_sandboxProject1', interceptId: 'SI_sandboxSurvey01' },
      DEV: { projectId: 'ZN_sandboxProject2', interceptId: 'SI_sandboxSurvey02' },
    },
    retentionJourney: 'retention',
    serviceJourney: 'service',
  },
};
