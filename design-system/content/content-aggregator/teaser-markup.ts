import { inertCopyOf } from '../../foundations/children';
import { originalContent } from '../shorten';

const contentsOf = (teaser: Element) => Array.from(teaser.querySelectorAll('[slot="content"]'));

/** What a copy of a teaser is made from. It gets the whole text, since it shortens that by itself. */
export function teaserMarkup(teaser: Element): string {
  const copy = inertCopyOf(teaser);
  const originals = contentsOf(teaser).map(originalContent);
  contentsOf(copy).forEach((content, index) => (content.innerHTML = originals[index]!));
  return copy.outerHTML;
}
