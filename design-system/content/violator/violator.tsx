import { Component, Element, Prop, h } from '@stencil/core';
import { followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { violator } from '../../foundations/schemes/violator';

/** A square badge that catches the eye, with up to three short lines. @slot - content in place of the lines */
@Component({ tag: 'nuvra-ui-violator', styleUrl: 'violator.css', shadow: true })
export class Violator {
  @Element() host!: HTMLElement;
  /** The colour scheme; black without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** small, large or xlarge. */
  @Prop() size = 'large';
  /** Where the lines stand: top, center or bottom. */
  @Prop() positionY = 'top';
  /** left, center or right. */
  @Prop() textAlignment = 'left';
  /** The first line. */
  @Prop() line1Content?: string;
  /** small, normal or large. */
  @Prop() line1FontSize = 'normal';
  /** regular or bold. */
  @Prop() line1FontType = 'regular';
  /** The second line. */
  @Prop() line2Content?: string;
  /** small, normal or large. */
  @Prop() line2FontSize = 'normal';
  /** regular or bold. */
  @Prop() line2FontType = 'regular';
  /** The third line. */
  @Prop() line3Content?: string;
  /** small, normal or large. */
  @Prop() line3FontSize = 'normal';
  /** regular or bold. */
  @Prop() line3FontType = 'regular';

  private slottedMode = false;
  private isPictogramAvailable = false;

  componentWillLoad(): void {
    followChildren(this, () => {
      this.slottedMode = this.host.childElementCount > 0;
      this.isPictogramAvailable = holds(this.host, 'nuvra-ui-pictogram');
    });
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, violator).backgroundColor;
  }

  private line(number: 1 | 2 | 3, name: string) {
    const size = this[`line${number}FontSize`] ?? 'normal';
    const type = this[`line${number}FontType`] ?? 'regular';
    return <span class={classes('line', name, `fs-${size}`, `ft-${type}`)}>{this[`line${number}Content`]}</span>;
  }

  render() {
    writeScheme(this, violator);
    const placing = this.isPictogramAvailable ? 'pictogram-center' : `py-${this.positionY} t-${this.textAlignment}`;
    return (
      <div class={classes('violator', this.size)}>
        <svg class={classes('carrier')} viewBox="0 0 48 48" aria-hidden="true">
          <path d="M24 0C2.5 0 0 2.5 0 24s2.5 24 24 24 24-2.5 24-24S45.5 0 24 0z" />
        </svg>
        <div class={classes('content', placing)}>
          {this.slottedMode ? (
            <slot />
          ) : (
            [this.line(1, 'first-line'), this.line(2, 'second-line'), this.line(3, 'third-line')]
          )}
        </div>
      </div>
    );
  }
}
