import { Component, Host, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** Paints a background, and tells the elements on it which one it is. @slot - the content */
@Component({ tag: 'nuvra-ui-background', styleUrl: 'background.css', shadow: true })
export class Background {
  /** The token of the background. */
  @Prop({ reflect: true }) color = 'nuvra-white';
  /** Paints nothing; the elements still suit `color`. */
  @Prop() invisible = false;

  render() {
    return (
      <Host style={{ '--bgColor': `var(--${this.invisible ? 'nuvra-transparent' : this.color})` }}>
        <div class={classes('background')}>
          <slot />
        </div>
      </Host>
    );
  }
}
