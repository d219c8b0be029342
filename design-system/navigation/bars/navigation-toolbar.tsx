import { Component, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** The header's middle bar, on wide screens. @slot - columns, the logo and toolbar icon links */
@Component({ tag: 'nuvra-ui-navigation-toolbar', styleUrls: ['bar.css', 'navigation-toolbar.css'], shadow: true })
export class NavigationToolbar {
  render() {
    return (
      <nav id="toolbar-navigation" aria-label="Navigation Toolbar" class={classes('navigation-toolbar-wrapper')}>
        <div class={classes('navigation-toolbar-inner')}>
          <slot />
        </div>
      </nav>
    );
  }
}
