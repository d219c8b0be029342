import { Ivya } from 'ivya';
import { uncoverRadios } from '../uncover-radios';

// Runs in the browser's page: finds elements as Playwright does, and says where a finger can tap them.

const finder = Ivya.create({ browser: 'webkit', testIdAttribute: 'data-test' });

const frameOf = (node: Node) => node.ownerDocument!.defaultView!.frameElement;

/** The frames of the sandbox are of the app's own origin. */
export function find(selector: string): Element[] {
  uncoverRadios();
  const [last, ...frames] = selector.split(' >> internal:control=enter-frame >> ').reverse();
  let root: Document | null | undefined = document;
  for (const frame of frames.reverse())
    root = root && (finder.queryLocatorSelector(frame, root, false) as HTMLIFrameElement | null)?.contentDocument;
  return root?.body ? finder.queryLocatorSelectorAll(last!, root) : [];
}

const nextFrame = () => new Promise(requestAnimationFrame);

function isWithin(node: Node | null, element: Element): boolean {
  for (; node; node = (node as Element).assignedSlot ?? node.parentNode ?? (node as Partial<ShadowRoot>).host ?? null)
    if (node === element) return true;
  return false;
}

/** What lies on top there, also deep in a shadow tree. */
function topmost(root: DocumentOrShadowRoot, x: number, y: number): Element | null {
  const element = root.elementFromPoint(x, y);
  // where only the host is hit, its tree answers with the host
  return element?.shadowRoot && element !== (root as Partial<ShadowRoot>).host
    ? topmost(element.shadowRoot, x, y)
    : element;
}

/** The middle of what is on the screen: a slide may peep in from its edge. Of a text with several lines the first one's. */
function middleOf(element: Element): { x: number; y: number } {
  const { left, right, top, bottom } = element.getClientRects()[0] ?? element.getBoundingClientRect();
  const between = (from: number, to: number, end: number) => (Math.max(from, 0) + Math.min(to, end)) / 2;
  return { x: between(left, right, innerWidth), y: between(top, bottom, innerHeight) };
}

/** Where a tap reaches the element that lies still there, or else what is in its way. */
export async function tappable(selector: string): Promise<{ x: number; y: number } | string> {
  const [element] = find(selector);
  if (!element) return 'is not there';
  if (element.matches(':disabled, [disabled], [disabled] *')) return 'is disabled';
  const before = middleOf(element);
  await nextFrame();
  await nextFrame();
  const spot = middleOf(element);
  if (spot.x !== before.x || spot.y !== before.y) return 'moves';
  const hit = topmost(element.ownerDocument, spot.x, spot.y);
  if (!isWithin(hit, element)) {
    element.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' });
    return hit ? `is covered by <${hit.localName} class="${hit.className}">` : 'is outside the screen';
  }
  for (let frame = frameOf(element); frame; frame = frameOf(frame)) {
    const { left, top } = frame.getBoundingClientRect();
    spot.x += left + frame.clientLeft;
    spot.y += top + frame.clientTop;
  }
  return spot;
}
