/*
 * Picks the shape and side of a teaser's date from its variant, its picture and the window's
 * width. The checks run in order: a tile ignores the width, and a narrow window overrules both
 * lists.
 */
import type { ContentAggregatorItemVariant, DateEventType } from '../../foundations/composites';
import { isDesktopMedium, isMobile } from '../../foundations/viewport';

interface Teaser {
  variant: ContentAggregatorItemVariant;
  hasImage: boolean;
  align: string;
  alignLayout: string;
  showAbstract: boolean;
}

/** How a teaser shows its date at the window's present width. */
export function dateBadge(teaser: Teaser): { dateEventType: DateEventType; align: string } {
  if (teaser.variant === 'tile') return { dateEventType: 'type-one', align: teaser.align };
  if (isMobile()) return { dateEventType: 'type-three', align: 'left' };
  if (teaser.variant === 'list') return { dateEventType: 'type-two', align: 'right' };
  // With the picture left and the text shown, an expanded row has its date right at 1100 px and
  // left at 1500 px.
  const isRight = teaser.alignLayout === 'left' && teaser.showAbstract && !isDesktopMedium();
  return { dateEventType: teaser.hasImage ? 'type-one' : 'type-two', align: isRight ? 'right' : 'left' };
}
