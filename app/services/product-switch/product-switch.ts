import type { NxContractList } from '../contract/contract';
import type { ContractAccount } from '../contract/contract-account';
import { isRecord } from '../general/usable-data';
import { type NbaResponse, productCampaigns } from '../nba/nba';
import type { BundleRecord } from '../nuvra-plus/bundle';

/** An offer to switch to another product. */
export interface ProductSwitchCampaign {
  campaignId: string | number;
  /** The lower, the earlier. */
  rank: number;
  /** The path of its flow on the supplier's site. */
  linkUrlApp: string;
}

interface CampaignFile {
  properties: { elements: { campaigns: { value: string[] } } };
}

/** Each campaign stands in the file as a JSON text of its own. Fails for a file of another form. */
export function parseCampaignFile(body: unknown): ProductSwitchCampaign[] {
  const file = (typeof body === 'string' ? JSON.parse(body) : body) as CampaignFile;
  return file.properties.elements.campaigns.value
    .map((text) => JSON.parse(text) as ProductSwitchCampaign)
    .filter(isRecord);
}

/** The campaigns of the file that are meant for the account, by rank. Nothing if the answer is silent on products. */
export function matchNbasAndCampaignIds(
  campaigns: ProductSwitchCampaign[],
  answer: NbaResponse | undefined,
): ProductSwitchCampaign[] | undefined {
  const proposed = productCampaigns(answer);
  if (!proposed) return undefined;
  const offers = campaigns.flatMap((campaign) => {
    const match = proposed.find(({ campaignId }) => campaignId === campaign.campaignId);
    return match ? [{ ...campaign, ...match }] : [];
  });
  return offers.sort((one, other) => one.rank - other.rank);
}

/** Only a household in delivery may switch, with a contract that goes on and is not for heating. */
export function checkIfProductSwitchShouldBeShownForContract(
  account: ContractAccount,
  { items: [contract] }: Pick<NxContractList, 'items'>,
  bundles: BundleRecord | undefined,
  allowedInBundle: boolean,
): boolean {
  const obstacles = [
    ['CANCELLED', 'SWITCH_TO_NUVRA', 'BEFORE_DELIVERY'].includes(account.deliveryStatus ?? ''),
    ['B', 'BT'].includes(account.customerSegment ?? ''),
    account.billingAddressCustomerName?.companyName,
    contract?.supplyEnd,
    contract?.heating === true,
    !allowedInBundle && bundles?.contractBundles.length,
  ];
  return !obstacles.some(Boolean);
}
