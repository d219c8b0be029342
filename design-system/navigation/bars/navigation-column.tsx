import { Component, Host, Prop, h } from '@stencil/core';
import { classes, states } from '../../foundations/classes';

/** Groups links in a bar. "Mobile" is up to 1023 px here. @slot - links, or the logo */
@Component({ tag: 'nuvra-ui-navigation-column', styleUrl: 'navigation-column.css', shadow: true })
export class NavigationColumn {
  /** left, center or right. */
  @Prop() contentAlignment?: string;
  /** The same for mobile, where it wins. */
  @Prop() contentAlignmentMobile?: string;
  /** Takes the bar's free room on desktops. */
  @Prop() grow = false;
  /** Takes it on mobile. */
  @Prop() growMobile = false;
  /** mobile or desktop: shown only there. */
  @Prop() visibleOn?: string;

  render() {
    const { contentAlignment, contentAlignmentMobile, visibleOn } = this;
    return (
      <Host
        data-state={states(
          this.grow && 'grow',
          this.growMobile && 'grow-mobile',
          visibleOn && `visible-on-${visibleOn}`,
        )}
      >
        <div
          class={classes(
            'column-wrapper',
            contentAlignment && `alignment-${contentAlignment}`,
            contentAlignmentMobile && `alignment-mobile-${contentAlignmentMobile}`,
          )}
        >
          <slot />
        </div>
      </Host>
    );
  }
}
