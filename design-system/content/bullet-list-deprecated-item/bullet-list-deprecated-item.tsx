import { Component, Host, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** One point of the older bullet list. @slot - an icon and a headline */
@Component({ tag: 'nuvra-ui-bullet-list-deprecated-item', styleUrl: 'bullet-list-deprecated-item.css', shadow: true })
export class BulletListDeprecatedItem {
  /** Set by the list. */
  @Prop({ reflect: true }) size?: any;

  render() {
    return (
      <Host role="listitem">
        <div class={classes('bullet-list-deprecated-item-wrapper', this.size === 'large' && 'large')}>
          <slot />
        </div>
      </Host>
    );
  }
}
