import { Component, Element, Host, Method, Prop, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { thirdLevelNavigationItem } from '../../foundations/schemes/third-level-navigation-item';

/** A page in the third-level navigation. */
@Component({
  tag: 'nuvra-ui-third-level-navigation-item',
  styleUrl: 'third-level-navigation-item.css',
  shadow: { delegatesFocus: true },
})
export class ThirdLevelNavigationItem {
  @Element() host!: HTMLElement;
  /** The colour scheme; the bar decides. */
  @Prop() scheme?: string;
  /** It is the page that is shown. The bar looks for `active="true"`. */
  @Prop() active = false;
  /** Where it leads. */
  @Prop() href = '';
  /** The text. */
  @Prop() text = '';
  /** The window that it opens in. */
  @Prop() target = '_self';
  /** It is the first; the bar decides. */
  @Prop({ reflect: true }) firstNavItem?: boolean;

  private link?: HTMLElement;

  /** Gives its link the focus. */
  @Method()
  async focusInnerLink(): Promise<void> {
    this.link?.focus({ preventScroll: true }); // the bar brings it into sight
  }

  /** Follows its link. */
  @Method()
  async clickInnerLink(): Promise<void> {
    this.link?.click();
  }

  render() {
    writeScheme(this, thirdLevelNavigationItem);
    return (
      <Host role="gridcell">
        <a
          class={classes('link', this.firstNavItem && 'firstNavItem')}
          href={safeAddress(this.href)}
          target={this.target}
          title={this.host.title || undefined}
          tabindex={0}
          aria-current={this.active ? 'page' : undefined}
          ref={(link) => (this.link = link)}
        >
          {this.text}
        </a>
      </Host>
    );
  }
}
