import { Component, Element, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { pictogram } from '../../foundations/schemes/pictogram';
import { placeSvg } from '../../foundations/svg-loader';
import { SvgSource } from '../../foundations/svg-source';

/** A larger drawing of the set. */
@Component({ tag: 'nuvra-ui-pictogram', styleUrls: ['../icon/drawing.css', 'pictogram.css'], shadow: true })
export class Pictogram {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** What a screen reader says; the first name, if nothing is given. */
  @Prop({ reflect: true, mutable: true }) ariaLabel: string | null = null;
  /** Which pictogram. */
  @Prop() name?: string;
  /** center or bottom of its box. */
  @Prop() alignmentY = 'center';
  /** left, center or right of its box. */
  @Prop() alignmentX = 'center';
  /** The box is as wide as the drawing; false makes it a square. */
  @Prop() noSpace = true;
  /** Loads the pictogram only when it comes near the screen. */
  @Prop() lazy = false;
  /** extra-small, small, normal, large or extra-large. */
  @Prop() size = 'normal';

  @State() drawing?: globalThis.Element;

  private readonly source = new SvgSource(this, 'pictogram', 96);

  connectedCallback(): void {
    this.source.connect();
    this.host.role ??= 'img'; // without a role nobody hears its label
  }

  disconnectedCallback(): void {
    this.source.disconnect();
  }

  @Watch('name')
  onName(): void {
    this.source.load();
  }

  render() {
    writeScheme(this, pictogram);
    return (
      <div
        class={classes(
          'pictogram-wrapper',
          this.size.replace('extra-', 'x'),
          `x-${this.alignmentX}`,
          `y-${this.alignmentY}`,
          this.noSpace && 'no-spacing',
        )}
        ref={(box) => placeSvg(box, this.drawing)}
      />
    );
  }
}
