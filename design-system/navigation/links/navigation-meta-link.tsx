import { Component, Element, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { Anchor } from './anchor';

/** A link in the meta bar. */
@Component({
  tag: 'nuvra-ui-navigation-meta-link',
  styleUrls: ['bar-link.css', 'navigation-meta-link.css'],
  shadow: true,
})
export class NavigationMetaLink {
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

  /** Clicked; tells the address. */
  @Event() navigationMetaLinkClick!: EventEmitter<string | undefined>;
  /** Drawn for the first time. */
  @Event() navigationMetaLinkLoad!: EventEmitter<void>;

  componentDidLoad(): void {
    this.navigationMetaLinkLoad.emit();
  }

  render() {
    return (
      <Anchor link={this} colors="meta-link" onClick={() => this.navigationMetaLinkClick.emit(this.href)}>
        <span id="text">{this.text}</span>
      </Anchor>
    );
  }
}
