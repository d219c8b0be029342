export type ContactPointType = 'EMAIL' | 'LANDLINE' | 'MOBILEPHONE' | 'SMS';

export const contactPointTypes: readonly ContactPointType[] = ['EMAIL', 'LANDLINE', 'MOBILEPHONE', 'SMS'];

/** "PENDING" is given, but not confirmed yet; "WITHDRAW" was given once. */
export type ConsentStatus = 'GIVEN' | 'PENDING' | 'NOT_GIVEN' | 'WITHDRAW';

/** Whether the supplier may advertise on one channel. */
export interface Consent {
  /** The platform knows further channels, which the app leaves alone. */
  contactPointType: ContactPointType;
  /** The address or the number. */
  value?: string;
  status: ConsentStatus;
  /** Only sent: the screen on which it was changed. */
  inputChannel?: string;
  /** Only sent. */
  dataUsePurposeId?: string;
  /** Only sent: of the wording that the customer saw. */
  version?: string;
}

type ConsentMarkup = 'consentText' | 'hiddenConsentText' | 'footnoteText' | 'revokeText';
export type ConsentText = ConsentMarkup | 'readMoreLabel' | 'readLessLabel' | 'optinVersion';

/** The wording of a consent, as the supplier keeps it on the web site. */
export interface OptInConfig {
  properties?: { elements?: Partial<Record<ConsentText, { value?: string }>> };
}

export const consentText = (config: OptInConfig | undefined, name: ConsentText): string | undefined =>
  config?.properties?.elements?.[name]?.value || undefined;
