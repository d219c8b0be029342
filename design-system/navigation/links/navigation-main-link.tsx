import { Component, Element, Event, type EventEmitter, Method, Prop, State, h } from '@stencil/core';
import { Anchor, Caption } from './anchor';
import { mainFlyout, panel, useLink } from './opening';

/** A link in the main bar. */
@Component({
  tag: 'nuvra-ui-navigation-main-link',
  styleUrls: ['bar-link.css', 'navigation-main-link.css'],
  shadow: true,
})
export class NavigationMainLink {
  @Element() host!: HTMLElement;
  /** The text, as markup. */
  @Prop() text?: string;
  /** Where it leads. */
  @Prop() href?: string;
  /** The window that it opens in. */
  @Prop() target = '_self';
  /** What a screen reader says; without it, where the link leads. */
  @Prop() ariaLabel: string | null = null;
  /** It leads to the page that is shown. */
  @Prop() current = false;
  /** The id of the flyout that it opens. */
  @Prop() subNavRel?: string;
  /** It stands in the menu of small screens; the header decides. */
  @Prop() mobile = false;

  /** Its flyout is open. */
  @State() active = false;

  /** Clicked, with the address; or a key was pressed on it, without. */
  @Event() navigationMainLinkClick!: EventEmitter<string | undefined>;
  /** Drawn for the first time. */
  @Event() navigationMainLinkLoad!: EventEmitter<void>;

  componentDidLoad(): void {
    this.navigationMainLinkLoad.emit();
  }

  /** Its flyout has closed, or another has opened. */
  @Method()
  async removeActiveState(): Promise<void> {
    this.active = false;
  }

  private readonly onUse = (event: MouseEvent | KeyboardEvent): void =>
    useLink(event, { link: this, report: this.navigationMainLinkClick, opens: this.mobile ? panel : mainFlyout });

  render() {
    return (
      <Anchor link={this} colors="main-link" onClick={this.onUse} onKeyDown={this.onUse}>
        <Caption text={this.text} />
        {this.mobile && this.subNavRel && <nuvra-ui-icon name="chevron_small_right" aria-hidden="true" />}
      </Anchor>
    );
  }
}
