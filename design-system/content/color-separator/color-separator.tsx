import { Component, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** A thin bar in the three colours of the brand. */
@Component({ tag: 'nuvra-ui-color-separator', styleUrl: 'color-separator.css', shadow: true })
export class ColorSeparator {
  render() {
    return (
      <div class={classes('separator')}>
        <span class={classes('first-color')} />
        <span class={classes('second-color')} />
        <span class={classes('third-color')} />
      </div>
    );
  }
}
