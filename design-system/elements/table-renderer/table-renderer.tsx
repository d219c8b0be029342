import { Component, Element, Method, Prop, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { writeScheme } from '../../foundations/scheme';
import { tableRenderer } from '../../foundations/schemes/table-renderer';

/** On a phone a row becomes a card, where each value needs the name of its column. */
function nameValues(table: HTMLTableElement): void {
  const first = table.rows[0];
  const isHead = first && Array.from(first.cells).every((cell) => cell.localName === 'th');
  if (isHead && !table.tHead) table.createTHead().append(first);
  for (const row of table.rows)
    Array.from(row.cells)
      .filter((cell) => cell.localName === 'td')
      .forEach((cell, index) => {
        cell.dataset['title'] = table.querySelector(`th:nth-child(${index + 1})`)?.textContent ?? '';
        const value = document.createElement('div');
        value.className = classes('cell-wrapper')!;
        value.append(...cell.childNodes);
        cell.append(value);
      });
}

function markHighlighted(cell: HTMLTableCellElement): void {
  if (!cell.querySelector('span.nuvraui-highlight, span.nuvraui-highlight-line')) return;
  cell.classList.add(classes('highlight-cell')!);
  if (cell.querySelector('b')) cell.classList.add(classes('highlight-border')!);
}

/** Tables from markup. @slot - the footnotes */
@Component({ tag: 'nuvra-ui-table-renderer', styleUrl: 'table-renderer.css', shadow: true })
export class TableRenderer {
  @Element() host!: HTMLNuvraUiTableRendererElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** normal or large. */
  @Prop() size = 'normal';
  /** Stresses the last row of a table without a foot. */
  @Prop() highlightLastRow = false;
  /** Stresses the last column. */
  @Prop() highlightLastColumn = false;
  /** The tables, as markup. */
  @Prop() content?: string;
  /** On a phone the table scrolls sideways, in place of a card for each row. */
  @Prop() doNotStackMobile = false;

  private tables!: HTMLElement;

  componentDidLoad(): void {
    this.show(this.content);
  }

  /** Shows other markup, until `content` changes. */
  @Method()
  @Watch('content')
  async setTableHtml(markup: string): Promise<void> {
    await this.host.componentOnReady();
    this.show(markup || this.content);
  }

  private show(markup: string | undefined): void {
    this.tables.innerHTML = clean(markup);
    this.tables.querySelectorAll('table').forEach(nameValues);
    this.tables.querySelectorAll<HTMLTableCellElement>('td, th').forEach(markHighlighted);
  }

  render() {
    writeScheme(this, tableRenderer);
    return (
      <div class={classes('table')}>
        <div
          class={classes(
            'table-content',
            `size-${this.size}`,
            this.doNotStackMobile ? 'dont-stack' : 'stack',
            this.highlightLastRow && 'highlight-last-row',
            this.highlightLastColumn && 'highlight-last-column',
          )}
          ref={(tables) => (this.tables = tables!)}
        />
        <div class={classes('table-footer')}>
          <slot />
        </div>
      </div>
    );
  }
}
