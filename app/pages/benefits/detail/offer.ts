import { type BenefitAttributes, isSet } from '../../../services/benefit/benefit';
import { germanAmount } from '../../../services/general/numbers';
import { parseUrl } from '../../../services/general/url-parts';
import { recordsOf } from '../../../services/general/usable-data';

/** A partner may lead to the web only: not into the app, and not to a key of the URL table, which may sign in. */
const webAddress = (address: string | undefined): string | undefined =>
  /^https?:$/.test(parseUrl(address ?? '')?.protocol ?? '') ? address : undefined;

/** Those blocks of an offer's page that depend on more than their own field; an empty one is not shown. */
export function blocksOf(offer: BenefitAttributes) {
  const files = recordsOf(offer.multiSRC).map(({ path, label }) => ({ path: webAddress(path), label }));
  return {
    banner: isSet(offer.hasBubble) ? offer.bubbleText : undefined,
    firstFile: files[0]?.path,
    /** A single file has its link above the prices only. */
    files: files.length > 1 ? files.flatMap(({ path, label }) => (path && label ? { path, label } : [])) : [],
    price: isSet(offer.hasPrice) ? germanAmount(offer.price) : '',
    priceReduced: germanAmount(offer.priceReduced),
    partnerPage: isSet(offer.hasTargetLink) ? webAddress(offer.targetLink) : undefined,
    redeemPage: webAddress(offer.codeurl),
  };
}
