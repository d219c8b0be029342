import { Component, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** The thin bar at the top of the header. @slot - columns and meta links */
@Component({ tag: 'nuvra-ui-navigation-meta', styleUrls: ['bar.css', 'navigation-meta.css'], shadow: true })
export class NavigationMeta {
  render() {
    return (
      <nav id="meta-navigation" aria-label="Navigation Meta" class={classes('navigation-meta-wrapper')}>
        <div class={classes('navigation-meta-inner')}>
          <slot />
        </div>
      </nav>
    );
  }
}
