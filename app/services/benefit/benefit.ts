/** As the partner sends it: a number stays a number. */
export type BenefitId = number | string;

/** Set by "1" alone. */
type Flag = string;

export const isSet = (flag: Flag | undefined): boolean => flag === '1';

export interface BenefitFile {
  path?: string;
  label?: string;
}

/** What a list tells of a benefit. */
interface BenefitSummary {
  title?: string;
  /** The picture. */
  singleSRC?: string;
  hasBubble?: Flag;
  bubbleText?: string;
  isTop?: Flag;
  /** The categories. */
  tags?: string[];
}

/** A list leaves all but the summary out. */
export interface BenefitAttributes extends BenefitSummary {
  subheadline?: string;
  /** Markup. */
  shortDescription?: string;
  /** Markup. */
  longDescription?: string;
  /** The small print. */
  annotation?: string;
  /** Files to download. */
  multiSRC?: BenefitFile[];
  hasPrice?: Flag;
  /** In euros. */
  price?: number | string;
  /** In euros. */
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
