import { writeTask } from '@stencil/core';
import { noteSent, parentOf } from './dom';
import { KeyName } from './keys';

// the browser itself sends a form for a button of the page's own, and for Enter in such a field
function onClick(event: Event): void {
  const path = event.composedPath() as Partial<HTMLButtonElement>[]; // ends with the document and the window
  noteSent(path.find(({ type }) => type === 'submit')?.form);
}
function onKeyDown(event: KeyboardEvent): void {
  const [pressed] = event.composedPath();
  if (event.key === KeyName.ENTER && pressed instanceof HTMLInputElement) noteSent(pressed.form);
}
document.addEventListener('click', onClick, true);
document.addEventListener('keydown', onKeyDown, true);

/** An element and all that stands around it, out of shadow trees too. */
export function surroundingsOf(element: Element): Element[] {
  const all: Element[] = [];
  for (let at: Node | null = element; at; at = (at as Element).assignedSlot ?? parentOf(at))
    if (at instanceof Element) all.push(at);
  return all;
}

const isA = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  element: Element,
): element is HTMLElementTagNameMap[Tag] => element.localName === tag;

/** Opens a drawer, or a pane of an accordion or of tabs; false if it is none or was open. */
function open(element: Element): boolean {
  if (isA('nuvra-ui-bottom-drawer', element) && !element.isOpened) return (element.isOpened = true);
  const parent = element.parentElement;
  if (!parent || element.getAttribute('is-active') !== 'false') return false;
  const index = Array.from(parent.children).indexOf(element);
  if (isA('nuvra-ui-tabs', parent)) parent.activeTabIndex = index;
  else if (isA('nuvra-ui-accordion', parent)) {
    const others = parent.mode !== 'single' && parent.selectedPaneIndex;
    parent.selectedPaneIndex = others ? `${others},${index}` : `${index}`;
  } else return false;
  return true;
}

/** Opens what hides an element, and waits until that stands still; false if nothing had to be opened. */
export async function reveal(element: Element): Promise<boolean> {
  const surroundings = surroundingsOf(element);
  if (!surroundings.filter(open).length) return false;
  for (let drawing = 0; drawing < 2; drawing++) await new Promise(writeTask); // a pane is drawn after its accordion
  const motions = surroundings.flatMap((around) => around.getAnimations());
  const slides = motions.filter((motion) => motion instanceof CSSTransition); // others may never end
  await Promise.allSettled(slides.map(({ finished }) => finished));
  return true;
}
