import { Component, Element, Host, Prop, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { writeScheme } from '../../foundations/scheme';
import { contextMenuItem } from '../../foundations/schemes/context-menu-item';

/** A choice in a context menu. */
@Component({ tag: 'nuvra-ui-context-menu-item', styleUrl: 'context-menu-item.css', shadow: true })
export class ContextMenuItem {
  @Element() host!: HTMLElement;
  /** The colour scheme. */
  @Prop({ reflect: true }) scheme?: string;
  /** The text, as markup. */
  @Prop({ reflect: true }) label?: string;
  /** What the menu tells once it is chosen. */
  @Prop({ reflect: true }) value?: string;
  /** An icon that it shows while it is selected. */
  @Prop() activeIconName?: string;
  /** Selected. */
  @Prop() selectedItem = false;
  /** The keys have led to it; the menu decides. */
  @Prop() focusedItem = false;
  /** Where a click on it leads. */
  @Prop() href?: string;
  /** The window that it opens in. */
  @Prop() target?: string;
  /** normal or small; the menu decides. */
  @Prop() size = 'normal';

  render() {
    writeScheme(this, contextMenuItem);
    const { activeIconName, label, selectedItem } = this;
    const href = safeAddress(this.href);
    const content = [
      <label innerHTML={clean(label)} />,
      selectedItem && activeIconName && (
        <nuvra-ui-icon name={activeIconName} aria-label={activeIconName} size="small" aria-hidden="true" />
      ),
    ];
    // a link inside an option would be lost to a screen reader: there the link is the option
    const option = { role: 'option', 'aria-selected': String(Boolean(selectedItem)) };
    return (
      <Host {...(href ? {} : option)}>
        <div
          class={classes(
            'context-menu-item-element',
            selectedItem && 'selected-item',
            this.focusedItem && 'focused-item',
            this.size,
          )}
        >
          {href ? (
            <a
              class={classes('context-menu-item-link')}
              href={href}
              target={this.target}
              aria-label={label}
              {...option}
            >
              {content}
            </a>
          ) : (
            content
          )}
        </div>
      </Host>
    );
  }
}
