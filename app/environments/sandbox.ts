import { keys } from '../../sandbox/keys';
import type { EnvironmentRecord } from './environment';

const { origin } = location;
const ciam = `${origin}/sandbox/ciam`;
const sf = `${origin}/sandbox/sf`;
const legacy = `${origin}/sandbox/legacy`;
const gateway = `${origin}/sandbox/gateway`;
const services = `${origin}/sandbox/services`;
const site = `${origin}/sandbox/site`;
const benefits = `${origin}/sandbox/benefits`;

const grant = 'prompt=login&response_type=token%20id_token';

/** The sandbox behind the app: same origin, made-up keys. */
export const sandbox: EnvironmentRecord = {
  ...keys,
  env: 'PROD',
  production: true,
  oLogging: { debug: false, info: false, log: false, warn: false, error: true },
  sNxPostboxParams: '?addCustomerCases=true&contractId={CONTRACT_ID}',
  sApiEndpointZLC: `${legacy}/sales/legacy/api`,
  sApiUserEndpointLegacy: `${legacy}/sales/legacy/api/ciam/v1/userdata`,
  sApiEndpointNexaltNew: `${gateway}/nx/qgw/zlcscontract/v2/qgw/is3/api/v1/contracts`,
  sNewLookupApplicationUrl: `${gateway}/nx/qgw/zlcs-account-api/v2/qgw/is3/api/appIds?`,
  get sCIAMLoginEndpiontPart1() {
    return `${ciam}/services/oauth2/authorize/expid_1006de?client_id=${this.sCiamClientId}&redirect_uri=dovezivor://auth/success&response_type=token%20id_token&scope=refresh_token%20openid&prompt=login&nonce=`;
  },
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
