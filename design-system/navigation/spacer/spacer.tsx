import { Component, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** Empty room between two elements. */
@Component({ tag: 'nuvra-ui-spacer', styleUrl: 'spacer.css', shadow: true })
export class Spacer {
  /** Takes no room up to 767 px. */
  @Prop() hideInPhone = false;
  /** Takes no room from 768 to 1023 px. */
  @Prop() hideInTablet = false;
  /** Takes no room from 1024 to 1439 px. */
  @Prop() hideInDesktop = false;
  /** Takes no room from 1440 px. */
  @Prop() hideInDesktopLarge = false;

  render() {
    return (
      <div
        class={classes(
          'spacer',
          this.hideInPhone && 'spacer-hidden-phone',
          this.hideInTablet && 'spacer-hidden-tablet',
          this.hideInDesktop && 'spacer-hidden-desktop',
          this.hideInDesktopLarge && 'spacer-hidden-desktop-large',
        )}
      />
    );
  }
}
