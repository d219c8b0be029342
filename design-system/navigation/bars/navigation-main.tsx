/*
 * Draws the bar around its slotted columns and puts a burger button before or after them. A press
 * is told as an event and then handed to the navigation that is found from the host, which opens
 * or closes its mobile menu. The bar never changes burgerActive itself: the cross, aria-expanded
 * and the direction of the next press follow the value set from outside.
 */
import { Component, Element, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { findNavigation } from '../header/find-navigation';

/** The header's lowest bar, with the button for the menu of small screens. @slot - columns and main links */
@Component({ tag: 'nuvra-ui-navigation-main', styleUrls: ['bar.css', 'navigation-main.css'], shadow: true })
export class NavigationMain {
  @Element() host!: HTMLElement;
  /** The button shows a cross; the header decides. */
  @Prop() burgerActive = false;
  /** left or right. */
  @Prop() burgerPosition = 'left';

  /** The button was pressed. */
  @Event() burgerClick!: EventEmitter<void>;

  private readonly onBurger = (event: Event): void => {
    // Listeners run at once, before burgerActive is read below, so one that changes it also
    // changes which call follows.
    this.burgerClick.emit();
    event.preventDefault();
    const navigation = findNavigation(this.host);
    // Without a navigation around the bar, the press does no more than emit the event.
    void (this.burgerActive ? navigation?.closeMobileNav() : navigation?.openMobileNav());
  };

  /**
   * Drawn at every width; the column around it does the hiding on desktops.
   */
  private burger() {
    return (
      <nuvra-ui-navigation-column visibleOn="mobile">
        <button
          type="button"
          class={classes('toggle-mobile-nav', this.burgerActive && 'active')}
          aria-label="Navigation"
          aria-expanded={String(Boolean(this.burgerActive))}
          onClick={this.onBurger}
        >
          <span id="hamburger-icon">
            <span class="line line-1" />
            <span class="line line-2" />
            <span class="line line-3" />
          </span>
        </button>
      </nuvra-ui-navigation-column>
    );
  }

  render() {
    // Any value but left and right leaves the burger out. At the right it follows the slot, so the
    // Tab key reaches it after the links.
    const position = this.burgerPosition;
    return (
      <nav aria-label="Navigation Main" class={classes('navigation-main-wrapper')}>
        <div class={classes('navigation-main-inner')}>
          {position === 'left' && this.burger()}
          <slot />
          {position === 'right' && this.burger()}
        </div>
      </nav>
    );
  }
}
