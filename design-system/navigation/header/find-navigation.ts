import { parentOf } from '../../foundations/dom';

export const NAVIGATION_ID = 'nuvraui-navigation';

/** The header that a bar or link works: the one it stands in, else the page's. */
export function findNavigation(from: Element): HTMLNuvraUiNavigationElement | null {
  let node: Node | null = from;
  while (node && (node as Element).id !== NAVIGATION_ID) node = parentOf(node);
  return (node ?? document.getElementById(NAVIGATION_ID)) as HTMLNuvraUiNavigationElement | null;
}
