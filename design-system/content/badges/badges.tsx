import { Component, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/**
 * A row of badges.
 * @slot - the badges
 */
@Component({ tag: 'nuvra-ui-badges', styleUrl: 'badges.css', shadow: true })
export class Badges {
  /** left, center, right, space-between, space-around or space-evenly. */
  @Prop() alignment = 'left';
  /** The columns on a phone: 2col or 3col. */
  @Prop() mobileLayout = '2col';

  render() {
    const layout = `alignment-${this.alignment} mobile-width-${this.mobileLayout}`;
    return (
      <div class={classes('badges-wrapper', layout)}>
        <slot />
      </div>
    );
  }
}
