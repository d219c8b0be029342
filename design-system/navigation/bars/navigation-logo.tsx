import { Component, Element, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { Anchor } from '../links/anchor';

/** The logo in a bar, as a link. */
@Component({ tag: 'nuvra-ui-navigation-logo', styleUrl: 'navigation-logo.css', shadow: true })
export class NavigationLogo {
  @Element() host!: HTMLElement;
  /** The picture's address. */
  @Prop() imageSrc?: string;
  /** What the picture shows. */
  @Prop() description?: string;
  /** Where it leads. */
  @Prop() href?: string;
  /** The window that it opens in. */
  @Prop() target = '_self';
  /** What a screen reader says; without it, where the link leads. */
  @Prop() ariaLabel: string | null = null;
  /** It leads to the page that is shown. */
  @Prop() current = false;

  /** Clicked; tells the address. */
  @Event() navigationLogoLinkClick!: EventEmitter<string | undefined>;
  /** Drawn for the first time. */
  @Event() navigationLogoLinkLoad!: EventEmitter<void>;

  componentDidLoad(): void {
    this.navigationLogoLinkLoad.emit();
  }

  render() {
    return (
      <div class={classes('logo-wrapper')}>
        <Anchor link={this} onClick={() => this.navigationLogoLinkClick.emit(this.href)}>
          <img src={this.imageSrc} alt={this.description ?? ''} title={this.description} />
        </Anchor>
      </div>
    );
  }
}
