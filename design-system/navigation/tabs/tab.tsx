import { Component, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** A pane among tabs. @slot - the content */
@Component({ tag: 'nuvra-ui-tab', styleUrl: 'tab.css', shadow: true })
export class Tab {
  /** The header, as markup, which the tabs show. */
  @Prop() header?: string;
  /** Shown; the tabs decide. */
  @Prop() isActive = false;

  render() {
    return (
      <div class={classes('tab-pane', this.isActive && 'active')}>
        <slot />
      </div>
    );
  }
}
