/** All that differs between the supplier's environments. Remote configuration may replace it as a whole. */
export interface EnvironmentRecord {
  /** "PROD", or the name of a test environment: "UAT", "PP", "PG". */
  env: string;
  production: boolean;
  oLogging: Record<'debug' | 'info' | 'log' | 'warn' | 'error', boolean>;
  sNxPostboxParams: string;
  /** The older backend's interface. */
  sApiEndpointZLC: string;
  sApiUserEndpointLegacy: string;
  /** The newer platform's contracts. */
  sApiEndpointNexaltNew: string;
  /** Ends in "?": the ids are appended. */
  sNewLookupApplicationUrl: string;
  sCiamClientId: string;
  /** Authorize address of the first login; the nonce is appended. */
  sCIAMLoginEndpiontPart1: string;
  /** Authorize address of the second login; the nonce is appended. */
  sfLoginEndpoint: string;
  sSfClientId: string;
  sOAuthEndpointCiam: string;
  sOAuthEndpointSf: string;
  sNXEndpointClientId: string;
  sNXEndpointClientSecret: string;
  sAddressLookupZip: string;
  sAddressLookupStreet: string;
  sAddressApiStaticToken: string;
  sPrivateConsumptions: string;
  sPrivateConsumptionsNX: string;
  /** The IBAN is appended. */
  sApiEndpointIBAN: string;
  sBundleCheckEndpointV2: string;
  buendleURL: string;
  phoneValidation: string;
  mobileAndFaxValidation: string;
  emailValidation: string;
  sSystemStatusApiStaticToken: string;
  /** Relative to `sApiEndpointZLC`. */
  sSystemStatusUrl: string;
  sSystemStatusUrlNX: string;
  sCiamTokenRevocationEndpoint: string;
  sSfTokenRevocationEndpoint: string;
  sBenefitsEndpoint: string;
  sAddContractEndpoint: string;
  sMfaRegistration: string;
  sMfaStatusLegacy: string;
  sNBAEndpoint: string;
  sProductSwitchEndpoint: string;
  /** The public web site, to which relative paths of the web portal belong. */
  sRavevIzUrl: string;
}
