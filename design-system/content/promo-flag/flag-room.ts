import { configure } from '../../foundations/children';
import { firstElementByTag } from '../../foundations/dom';

export interface Flag {
  alignment: string;
  small: boolean;
}

/** The first promo flag in an element. Its code may not have loaded yet, and with it its defaults. */
export function promoFlagOf(host: Element): Flag | undefined {
  const flag = firstElementByTag(host, 'nuvra-ui-promo-flag');
  return flag ? { alignment: flag.alignment ?? 'center', small: Boolean(flag.small) } : undefined;
}

/** Gives a flagged teaser, and all of its kind in the same grid, the room for the largest flag: their edges line up. */
export function reserveFlagRoom(teaser: Element): void {
  if (!promoFlagOf(teaser) || teaser.matches('[promo-flag-lg], [promo-flag-sm]')) return;
  const group = Array.from(teaser.closest('nuvra-ui-grid-control')?.querySelectorAll(teaser.localName) ?? [teaser]);
  const isLarge = group.some((member) => promoFlagOf(member)?.small === false);
  for (const member of group) configure(member, { [isLarge ? 'promo-flag-lg' : 'promo-flag-sm']: true });
}
