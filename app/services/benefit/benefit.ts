/** As the partner sends it: a number stays a number. */
export type BenefitId = number | string;

/** Set by "1" alone. */
type Flag = string;

export const isSet = (flag: Flag | undefined): boolean => flag === '1';

export interface BenefitFile {
  path?: string;
  label?: string;
}

/** A list has only the first six. */
export interface BenefitAttributes {
  title?: string;
  /** The picture. */
  singleSRC?: string;
  hasBubble?: Flag;
  bubbleText?: string;
  isTop?: Flag;
  /** The categories. */
  tags?: string[];
  subheadline?: string;
  /** Markup, as the two below. */
  shortDescription?: string;
  longDescription?: string;
  /** The small print. */
  annotation?: string;
  /** Files to download. */
  multiSRC?: BenefitFile[];
  hasPrice?: Flag;
  /** In euros, as the one below. */
  price?: number | string;
  priceReduced?: number | string;
  hasTargetLink?: Flag;
  /** The partner's page. */
  targetLink?: string;
  hasCode?: Flag;
  /** The campaign that hands out the codes. */
  codeId?: BenefitId;
  /** Where a code is redeemed. */
  codeurl?: string;
}

export interface Benefit {
  id: BenefitId;
  attributes: BenefitAttributes;
  /** Added by the app. */
  isFavourite?: boolean;
}

export interface BenefitList {
  data?: Benefit[];
}

export interface BenefitDetail {
  data?: { attributes?: BenefitAttributes };
}

export interface BenefitCode {
  data?: { attributes?: { code?: string } };
}

export interface BenefitLocation {
  city: string;
  postCode: string;
  label: string;
}

/** A postcode that was sent as a number has lost its leading zero. */
export function locationOf(zip: string | number | undefined, city: string | undefined): BenefitLocation {
  const postCode = typeof zip === 'number' ? `${zip}`.padStart(5, '0') : (zip ?? '');
  return { city: city ?? '', postCode, label: [postCode, city].filter(Boolean).join(' ') };
}
