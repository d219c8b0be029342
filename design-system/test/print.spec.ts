/*
 * Measures whether the last cell of a long table and the last child of an open modal end inside
 * the boxes that hold them, first on screen and then with print media emulated over the DevTools
 * protocol. The same check has to turn from false to true, which also proves that the sample
 * content is too long for the screen.
 */
import { onTestFinished, test, expect } from 'vitest';
import { cdp } from 'vitest/browser';
import { headRow, sampleRows } from '../media/data-table/sample-table';
import { redrawn } from './drawn';
import { boxOf, drawMarkup, partOf } from './layout';

async function onPaper(): Promise<void> {
  const emulate = (media: string) => cdp().send('Emulation.setEmulatedMedia', { media });
  // Registered before the switch, so that print media is undone even when a later step fails.
  onTestFinished(() => void emulate(''));
  await emulate('print');
  await redrawn();
}

test('paper shows all of a table and of a modal, and the header only at its top', async () => {
  const place = await drawMarkup(`<div>
    <nuvra-ui-navigation><nuvra-ui-navigation-main slot="main"></nuvra-ui-navigation-main></nuvra-ui-navigation>
    <nuvra-ui-data-table>
      <nuvra-ui-table-head>${headRow}</nuvra-ui-table-head>
      <nuvra-ui-table-body>${sampleRows(60).join('')}</nuvra-ui-table-body>
    </nuvra-ui-data-table>
    <nuvra-ui-modal visible>${'<p>Absatz</p>'.repeat(40)}</nuvra-ui-modal></div>`);
  const [header, table, modal] = Array.from(place.children) as [HTMLElement, HTMLElement, HTMLElement];
  const within = (inner: Element, outer: Element) => boxOf(inner).bottom <= boxOf(outer).bottom;
  const areAllShown = () => [
    within(table.querySelector('nuvra-ui-table-row:last-child > *')!, partOf(table, 'table-container')),
    within(modal.lastElementChild!, partOf(modal, 'dialog')),
  ];
  await redrawn();
  expect(areAllShown()).toEqual([false, false]);
  await onPaper();
  expect(areAllShown()).toEqual([true, true]);
  expect(getComputedStyle(partOf(header, 'navigation-wrapper')).position).toBe('absolute');
});
