/*
 * Draws elements of the library and reads back what the browser makes of their styles: the rules
 * in their sheets, sizes and colours that follow from custom properties, and the marks on table
 * cells. The tests look into the shadow trees through partOf, and poll where a style may settle
 * only after the property was set.
 */
import { expect, test } from 'vitest';
import { render } from './render';

function nestedIn(rules: CSSRuleList): string[] {
  return Array.from(rules).flatMap((rule) => {
    if (rule instanceof CSSStyleRule) return rule.cssRules.length ? [rule.selectorText] : [];
    return rule instanceof CSSGroupingRule ? nestedIn(rule.cssRules) : [];
  });
}

test('the built style sheets are flat, for web views that know no nested rules', async () => {
  const [input] = await Promise.all([render('nuvra-ui-input'), render('nuvra-ui-radio-button')]);
  const inPage = Array.from(document.styleSheets).concat(document.adoptedStyleSheets);
  // The radio button has no shadow tree, so its sheet is looked for among those of the page, by
  // the prefix in its first rule. It has to be drawn for that, though the element itself is not
  // used.
  const radio = inPage.find(({ cssRules }) => cssRules[0]?.cssText.includes('nuvraui-'))!;
  for (const sheet of [input.shadowRoot!.adoptedStyleSheets[0]!, radio]) expect(nestedIn(sheet.cssRules)).toEqual([]);
});

const partOf = (element: Element, selector: string) => element.shadowRoot!.querySelector<HTMLElement>(selector)!;

test.each([
  ['nuvra-ui-icon', 'home', '--iconWidth', 30],
  ['nuvra-ui-pictogram', 'lock', '--pictogramWidth', 30],
] as const)('a page can tell a small %s how wide its drawing is', async (tag, name, variable, width) => {
  const element = await render(tag, { name, size: 'small' });
  element.style.setProperty(variable, '40');
  await expect.poll(() => partOf(element, 'div').clientWidth).toBe(width);
});

test('a page can colour the sides of a button, and the band behind a risen label', async () => {
  const [button, input] = await Promise.all([
    render('nuvra-ui-button', { text: 'Weiter' }),
    render('nuvra-ui-input', { label: 'Name', value: 'Anna' }),
  ]);
  // Without pointer events the button cannot be hovered, so no hover style gets into the colours
  // read below.
  button.style.cssText = 'pointer-events: none; --primaryBorderColor: rgb(1, 2, 3)';
  input.style.setProperty('--currentBackgroundColor', 'rgb(1, 2, 3)');
  const surface = (name: string) => getComputedStyle(partOf(button, 'button'), name);
  await expect.poll(() => surface('::before').backgroundImage).toContain('rgb(1, 2, 3)');
  await expect.poll(() => surface('::before').backgroundColor === surface('::after').backgroundColor).toBe(true); // no rim
  expect(getComputedStyle(partOf(input, 'label')).backgroundImage).toContain('rgb(1, 2, 3)');
});

test('the progress and the cells of a table carry their marks', async () => {
  expect(partOf(await render('nuvra-ui-progress-circle', { progress: 40 }), '[data-progress="40"]')).not.toBeNull();
  const content = `<table><tr><td><span class="nuvraui-highlight"><b>1</b></span>
    <td><span class="nuvraui-highlight-line">2</span><td class="nuvraui-highlight-border">3<td><b>4</b></table>`;
  const table = await render('nuvra-ui-table-renderer', { content });
  // A cell that the renderer left unwrapped would be missing here, and the comparison would fail.
  const cells = Array.from(table.shadowRoot!.querySelectorAll('td:has(> .nuvraui-cell-wrapper)'));
  // The line is 2px high where the cell has nuvraui-highlight-border, else 1px. The first cell
  // gets that class for the highlight inside it, the third brings it along.
  expect(cells.map((cell) => [cell.className, getComputedStyle(cell, '::after').height])).toEqual([
    ['nuvraui-highlight-cell nuvraui-highlight-border', '2px'],
    ['nuvraui-highlight-cell', '1px'],
    ['nuvraui-highlight-border', '2px'],
    ['', '1px'],
  ]);
});
