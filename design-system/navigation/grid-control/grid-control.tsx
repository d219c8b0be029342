import { Component, Element, Prop, Watch, h } from '@stencil/core';
import { configure } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { onChildListChange } from '../../foundations/dom';
import { DEFAULT_LAYOUT, layouts, tracksOf } from './layouts';

const childrenOf = (element: Element) => Array.from(element.children) as HTMLElement[];

/** Lays content out in columns. @slot column-1 - the first column; so on up to column-6 */
@Component({ tag: 'nuvra-ui-grid-control', styleUrl: 'grid-control.css', shadow: true })
export class GridControl {
  @Element() host!: HTMLElement;
  /** The layout, named after its widths on desktops and tablets. */
  @Prop() grid = DEFAULT_LAYOUT;
  /** Its least height, as a length. */
  @Prop() minHeight?: string;
  /** What stands in a row fills its height. */
  @Prop() sameHeight = false;

  /** top, center or bottom of the first column. */
  @Prop({ attribute: 'content-position-col-1' }) contentPositionCol1 = 'top';
  /** The same for the second. */
  @Prop({ attribute: 'content-position-col-2' }) contentPositionCol2 = 'top';
  /** The same for the third. */
  @Prop({ attribute: 'content-position-col-3' }) contentPositionCol3 = 'top';
  /** The same for the fourth. */
  @Prop({ attribute: 'content-position-col-4' }) contentPositionCol4 = 'top';
  /** The same for the fifth. */
  @Prop({ attribute: 'content-position-col-5' }) contentPositionCol5 = 'top';
  /** The same for the sixth. */
  @Prop({ attribute: 'content-position-col-6' }) contentPositionCol6 = 'top';

  /** Looks as on a phone at every width. */
  @Prop() forceMobileLayout = false;
  /** No gaps between columns. */
  @Prop({ reflect: true }) removeVerticalGutter = false;
  /** No gaps between rows. */
  @Prop({ reflect: true }) removeHorizontalGutter = false;
  /** A section leaves no space below it. */
  @Prop({ reflect: true }) removeBottomSpacings = false;

  componentWillLoad(): void {
    this.setHeights();
    this.markChildren();
  }

  componentDidLoad(): void {
    onChildListChange(() => {
      if (this.sameHeight) this.setHeights();
      this.markChildren();
    }, this.host);
  }

  @Watch('sameHeight')
  setHeights(): void {
    for (const element of childrenOf(this.host).flatMap((child) => [child, ...childrenOf(child)]))
      element.style.height = this.sameHeight ? '100%' : '';
  }

  @Watch('removeHorizontalGutter')
  markChildren(): void {
    for (const child of childrenOf(this.host))
      configure(child, { 'data-remove-horizontal-gutter': this.removeHorizontalGutter || null });
  }

  render() {
    const name = Object.hasOwn(layouts, this.grid) ? this.grid : DEFAULT_LAYOUT;
    const { desktop, tablet } = layouts[name]!;
    const positions = ([1, 2, 3, 4, 5, 6] as const).map((column) => this[`contentPositionCol${column}`] ?? 'top');
    return (
      <div
        class={classes(
          'grid-container',
          name,
          this.removeVerticalGutter && 'remove-vertical-gutter',
          this.removeHorizontalGutter && 'remove-horizontal-gutter',
          this.sameHeight && 'same-height',
          this.forceMobileLayout && 'force-mobile-layout',
        )}
        style={{ minHeight: this.minHeight, '--desktopTracks': tracksOf(desktop), '--tabletTracks': tracksOf(tablet) }}
      >
        {desktop.map((span, index) => (
          <div class={classes('grid-column', `grid-column-${span}`, positions[index])}>
            <slot name={`column-${index + 1}`} />
          </div>
        ))}
      </div>
    );
  }
}
