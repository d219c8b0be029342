import { Component, Element, Event, type EventEmitter, Host, Prop, h } from '@stencil/core';
import { states } from '../../foundations/classes';
import { Anchor, classesOf } from './anchor';

/** A link in a flyout; without an address, a heading among them. */
@Component({ tag: 'nuvra-ui-navigation-flyout-link', styleUrl: 'navigation-flyout-link.css', shadow: true })
export class NavigationFlyoutLink {
  @Element() host!: HTMLElement;
  /** The text. */
  @Prop() text?: string;
  /** Where it leads. */
  @Prop() href?: string;
  /** The window that it opens in. */
  @Prop() target = '_self';
  /** What a screen reader says; without it, where the link leads. */
  @Prop() ariaLabel: string | null = null;
  /** It leads to the page that is shown. */
  @Prop() current = false;
  /** It heads the links below it. */
  @Prop() large = false;
  /** It stands in the menu of small screens; the header decides. */
  @Prop() mobile = false;

  /** Clicked; tells the address. */
  @Event() navigationFlyoutLinkClick!: EventEmitter<string | undefined>;
  /** Drawn for the first time. */
  @Event() navigationFlyoutLinkLoad!: EventEmitter<void>;

  componentDidLoad(): void {
    this.navigationFlyoutLinkLoad.emit();
  }

  render() {
    return (
      <Host data-state={states(this.mobile && 'mobile')}>
        {this.href ? (
          <Anchor link={this} onClick={() => this.navigationFlyoutLinkClick.emit(this.href)}>
            <span id="text">{this.text}</span>
          </Anchor>
        ) : (
          <span class={classesOf(this)}>{this.text}</span>
        )}
      </Host>
    );
  }
}
