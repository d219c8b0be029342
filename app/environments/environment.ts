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
  /** User and password in Base64, where a test environment protects its campaign file. */
  sProductSwitchCredential?: string;
  /** The public web site, to which relative paths of the web portal belong. */
  sRavevIzUrl: string;
}

/** The chat at the outside live-chat service: its host there, and three identifiers. */
export interface ChatDeployment {
  liveAgentPod: string;
  orgId: string;
  deploymentId: string;
  buttonId: string;
}

/** Where the app's links lead, and who the supplier is at outside services. Hosts have no slash at the end. */
export interface SupplierRecord {
  site: string;
  /** The site's UAT and PG stages. */
  testSite: string;
  pgSite: string;
  loginSite: string;
  serviceHost: string;
  appStore: string;
  playStore: string;
  /** The app's own pages in the two stores. */
  appStorePage: string;
  playStorePage: string;
  /** The help sites of the phones' makers. */
  iosSupport: string;
  androidSupport: string;
  ibanCalculator: string;
  callbackForm: string;
  /** What a customer signs who lets somebody else use the contract in the app. */
  powerOfAttorneyForm: string;
  saveUpVideo: string;
  costCertaintyVideo: string;
  /** Shown in a frame on the bundle programme's page. */
  bundleVideo: string;
  /** The partner for the greenhouse-gas quota. */
  thgSite: string;
  thgStagingSite: string;
  /** As the legal texts name it. */
  company: { name: string; address: string; email: string };
  /** The customer service. */
  phone: {
    /** To dial: "+49…". */
    phoneNumber: string;
    /** To read: "0800 - …". */
    formattedNumber: string;
  };
  /** The account that customers pay to. */
  bankAccount: { iban: string; bic: string; bank: string };
  chat: Record<'PROD' | 'UAT' | 'PP' | 'PG', ChatDeployment>;
  survey: Record<'PROD' | 'DEV', { projectId: string; interceptId: string }>;
  /** What the supplier's reports call these journeys. */
  retentionJourney: string;
  serviceJourney: string;
}

/** What a build is made for: one JSON file of this form. */
export interface Environment {
  record: EnvironmentRecord;
  supplier: SupplierRecord;
}
