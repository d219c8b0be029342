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

/** Gives a teaser, and all of its kind in the same grid, the room for the largest flag among them: their edges line up. */
export function reserveFlagRoom(teaser: Element): void {
  const group = Array.from(teaser.closest('nuvra-ui-grid-control')?.querySelectorAll(teaser.localName) ?? [teaser]);
  const flags = group.flatMap((member) => promoFlagOf(member) ?? []);
  const isLarge = flags.some(({ small }) => !small);
  const room = { 'promo-flag-lg': isLarge || null, 'promo-flag-sm': (flags.length > 0 && !isLarge) || null };
  for (const member of group) configure(member, room);
}
