import { expect } from 'vitest';
import { cells, headRow, row } from '../media/data-table/sample-table';
import { drawnWithin, redrawn } from './drawn';
import { drawMarkup } from './layout';
import { draw } from './render';

const page = `
  <form>
    <div style="display: grid; grid-template-columns: 1fr 1fr"><p>Daneben</p></div>
    <nuvra-ui-data-table>
      <nuvra-ui-table-head>${headRow}</nuvra-ui-table-head>
      <nuvra-ui-table-body>${row(1, cells('Kiel', 11))}</nuvra-ui-table-body>
    </nuvra-ui-data-table>
    <nuvra-ui-modal copytext="Darüber"></nuvra-ui-modal>
  </form>`;

/** What a finger meets at the middle of an element. */
function touchedAt(element: Element): Element | null {
  const { left, top, width, height } = element.getBoundingClientRect();
  let touched: Element | null = null;
  for (let tree: DocumentOrShadowRoot | null = document; tree; tree = touched?.shadowRoot ?? null) {
    const inner = tree.elementFromPoint(left + width / 2, top + height / 2);
    if (inner === touched) break;
    touched = inner;
  }
  return touched;
}

/** What one can see of an element and use. */
const controlsOf = (element: Element): HTMLElement[] =>
  drawnWithin(element)
    .filter((inner) =>
      inner.matches('a[href], button, input, select, [role="option"], [role="button"], [tabindex="0"]'),
    )
    .filter((inner) => inner.checkVisibility({ opacityProperty: true, visibilityProperty: true }))
    .filter((inner) => getComputedStyle(inner).pointerEvents !== 'none') as HTMLElement[];

/** Those that lie below something else, or where nobody sees them. */
const covered = (element: Element, controls: HTMLElement[]): HTMLElement[] => {
  const own = drawnWithin(element);
  return controls.filter((control) => !own.includes(touchedAt(control)!));
};

/**
 * Puts elements into a form: one into a column beside another and above a table, one into a cell, one into a modal.
 * Each has to keep to its place, and has to be within reach with all that opens when it is clicked.
 */
export async function tryAmongOthers(make: () => HTMLElement, makeRequired: () => HTMLElement): Promise<void> {
  const form = await drawMarkup<HTMLFormElement>(page);
  const [column, cell, modal] = ['div', 'nuvra-ui-table-cell', 'nuvra-ui-modal'].map((it) => form.querySelector(it)!);
  let sent = 0;
  form.addEventListener('submit', (event) => (event.preventDefault(), sent++));
  form.addEventListener('click', (event) => event.preventDefault()); // a link would lead away

  const unseen = await draw(makeRequired(), modal);
  form.requestSubmit();
  expect(sent, 'the form is sent, whatever a closed modal asks for').toBe(1);
  unseen.remove();

  for (const place of [column!, cell!, modal!]) {
    if (place === modal) {
      Object.assign(modal, { visible: true });
      await redrawn();
    }
    const element = await draw(make(), place);
    await redrawn();
    const room = place === cell ? form : ((element.assignedSlot ?? element).parentElement ?? place); // a cell grows
    expect(element.offsetWidth, `its width in <${place.localName}>`).toBeLessThanOrEqual(room.clientWidth);

    const controls = controlsOf(element);
    if (controls.length) {
      controls[0]!.focus(); // some have room for their texts only then
      controls[0]!.scrollIntoView({ block: 'center' });
      const message = `within reach in <${place.localName}>`;
      await expect.poll(() => controls.length - covered(element, controls).length, { message }).toBeGreaterThan(0);
      controls[0]!.click();
      await redrawn();
      const opened = () => controlsOf(element).filter((control) => !controls.includes(control));
      await expect.poll(() => covered(element, opened()), { message: `${message}, opened` }).toEqual([]);
    }
    element.remove();
  }
}
