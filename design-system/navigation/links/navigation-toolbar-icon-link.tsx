import { Component, Element, Event, type EventEmitter, Method, Prop, State, h } from '@stencil/core';
import { Anchor, Caption } from './anchor';
import { panel, toolbarFlyout, useLink } from './opening';

/** A link with an icon in the toolbar. @slot context-menu - a menu that it opens */
@Component({
  tag: 'nuvra-ui-navigation-toolbar-icon-link',
  styleUrls: ['bar-link.css', 'navigation-toolbar-icon-link.css'],
  shadow: true,
})
export class NavigationToolbarIconLink {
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
  /** An icon of the set. */
  @Prop() icon?: string;
  /** The id of the flyout that it opens. */
  @Prop() subNavRel?: string;
  /** It stands in the menu of small screens; the header decides. */
  @Prop() mobile = false;

  /** Its flyout is open. */
  @State() active = false;

  /** Clicked, with the address; or a key was pressed on it, without. */
  @Event() navigationToolbarIconLinkClick!: EventEmitter<string | undefined>;
  /** Drawn for the first time. */
  @Event() navigationToolbarIconLinkLoad!: EventEmitter<void>;

  componentDidLoad(): void {
    this.navigationToolbarIconLinkLoad.emit();
  }

  /** Its flyout has closed, or another has opened. */
  @Method()
  async removeActiveState(): Promise<void> {
    this.active = false;
  }

  private readonly onUse = (event: MouseEvent | KeyboardEvent): void =>
    useLink(event, {
      link: this,
      report: this.navigationToolbarIconLinkClick,
      opens: this.mobile ? panel : toolbarFlyout,
      menu: this.host.querySelector<HTMLNuvraUiContextMenuElement>('[slot="context-menu"]'),
    });

  render() {
    return [
      <Anchor link={this} colors="toolbar-icon-link" onClick={this.onUse} onKeyDown={this.onUse}>
        <Caption icon={this.icon} text={this.text} />
      </Anchor>,
      <slot name="context-menu" />,
    ];
  }
}
