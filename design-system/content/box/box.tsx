import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { box } from '../../foundations/schemes/box';

/** A coloured box. @slot - the content */
@Component({ tag: 'nuvra-ui-box', styleUrl: 'box.css', shadow: true })
export class Box {
  @Element() host!: HTMLElement;
  /** The colour scheme; lightgrey without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** top, center or bottom. */
  @Prop() contentVerticalAlignment = 'top';
  /** left, center or right. */
  @Prop() contentHorizontalAlignment = 'left';
  /** Marks it with a border. */
  @Prop({ reflect: true }) active?: boolean;

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, box).backgroundColor;
  }

  render() {
    writeScheme(this, box);
    return (
      <div
        class={classes(
          'box',
          this.active && 'active',
          `vertical-alignment-${this.contentVerticalAlignment}`,
          `horizontal-alignment-${this.contentHorizontalAlignment}`,
        )}
      >
        <slot />
      </div>
    );
  }
}
