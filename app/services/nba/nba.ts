import { recordsOf } from '../general/usable-data';

/** What a customer said to a proposal. */
export const NbaAnswer = { YES: 'Yes - App', NO: 'No (Button) - App' } as const;
export type NbaAnswer = (typeof NbaAnswer)[keyof typeof NbaAnswer];

export interface NbaCampaign {
  campaignId: string | number;
  name?: string;
}

export interface NbaProcess {
  /** "products", "Teaser" or "Pop Up". */
  name: string;
  /** Of the products. */
  campaigns?: NbaCampaign[];
  /** Of teasers and pop-ups: where in the app they belong. */
  locations?: { name: string; campaigns?: NbaCampaign[] }[];
}

/** What may be proposed to the customer for one account: the next best actions. */
export interface NbaResponse {
  processes?: NbaProcess[];
}

export interface NbaUpdate {
  campaign: string;
  contractNumber: string;
  wkcId?: string;
  location: string;
  process: string;
  value: NbaAnswer;
}

const locationsOf = (answer: NbaResponse | undefined, process: string) =>
  recordsOf(recordsOf(answer?.processes).find(({ name }) => name === process)?.locations);

/** Nothing if the answer doesn't speak of products at all. */
export function productCampaigns(answer: NbaResponse | undefined): NbaCampaign[] | undefined {
  const process = recordsOf(answer?.processes).find(({ name }) => String(name).toLowerCase() === 'products');
  return process && recordsOf(process.campaigns);
}

/** Of all locations, in order. */
export const teaserCampaigns = (answer: NbaResponse | undefined): NbaCampaign[] =>
  locationsOf(answer, 'Teaser').flatMap(({ campaigns }) => recordsOf(campaigns));

/** The name of the campaign that the dashboard is to ask about: "OKO" or "Consent". */
export const popUpCampaign = (answer: NbaResponse | undefined): string | undefined =>
  recordsOf(locationsOf(answer, 'Pop Up').find(({ name }) => name === 'Dashboard')?.campaigns)[0]?.name;
