/**
 * What is switched on until remote configuration has answered. A name that ends in "NX" or "Legacy" is about accounts
 * of that backend only.
 */
export const defaultFeatures = {
  // Login
  showRegister: true,

  // Dashboard
  showDeals: false,
  showProductSwitch: false,
  allowProductSwitchWithNuvraPlus: true,
  showConsumptionPrognosisNX: false,
  /** Also asks the backend for the forecast. */
  showConsumptionPrognosisLegacy: false,
  /** The banner for accounts that moved to the newer platform and can only be read. */
  showMigrationBanner: true,

  // Contract switch: either flag offers a further contract to a customer who has one
  showAddContract: false,
  useWebPolicyCheck: false,
  /** The form in the app, in place of a link to the web. */
  showNewAddContract: false,

  // Inbox
  /** Amount and status in place of the invoice number. */
  showInvoiceAmountNX: false,
  showInvoiceAmountLegacy: false,
  /** The conversation of a customer case. */
  showCaseChatter: false,
  useSentDateForDocuments: true,
  /** Fetches documents again that are already stored. */
  redownloadDocuments: false,
  showInstallmentPlan: false,

  // Meter
  showMeterUpdateNX: false,
  showMeterUpdateLegacy: false,
  showMeterScanner: true,
  /** An invoice right after a reading, where the backend asks for it. */
  showSofortAbrechnung: false,

  // Payments
  /** The recommendation with its banner. */
  showAbschlagsCheckNX: false,
  /** The recommendation with its banner. */
  showAbschlagsCheckLegacy: false,
  showEditBankDataNX: false,
  showEditBankDataLegacy: false,

  // More menu
  showNuvraPlus: false,
  /** Partner benefits. */
  showPerkaroNX: false,
  showPerkaroLegacy: false,
  showSettingsMore: true,
  showContactLinkMore: true,
  showAskNuvraLinkMore: false,
  showPrivacyLinkMore: true,
  showImprintLinkMore: true,

  // Contract
  showHomeMove: false,

  // Profile: the invoice delivery channel ("Oko"), two-factor authentication, consents by channel
  showEditOko: true,
  showEditOkoNX: true,
  showMfaNX: false,
  showMfaLegacy: false,
  showOptIn: true,
  showOptInEmail: true,
  showOptInLandline: true,
  showOptInSms: true,
  showOptInMobilephone: true,

  // Contact
  showContactFormMessage: true,
  showContactFormCallback: false,

  // Asked at certain moments
  showRatingPopUp: false,
  showSurvey: false,

  // The remote record has these too; no screen reads them
  showEditAddressData: true,
  showEditContactData: true,
  showAdjustPrepayment: true,
};

export type FeatureFlags = typeof defaultFeatures;
