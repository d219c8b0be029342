import { Component, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** A line between the links of a flyout. */
@Component({ tag: 'nuvra-ui-navigation-flyout-divider', styleUrl: 'navigation-flyout-divider.css', shadow: true })
export class NavigationFlyoutDivider {
  render() {
    return <div class={classes('divider')} />;
  }
}
