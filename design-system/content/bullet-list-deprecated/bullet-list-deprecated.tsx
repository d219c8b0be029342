import { Component, Element, Prop, h } from '@stencil/core';
import { configureAll, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import type { BulletListItemSize } from '../../foundations/composites';
import { writeScheme } from '../../foundations/scheme';
import { bulletListDeprecated } from '../../foundations/schemes/bullet-list-deprecated';

/**
 * The older bullet list: the page puts an icon and a headline into each item, and the list sizes them.
 * @slot - the items
 * @slot editor - the controls of a page editor
 */
@Component({ tag: 'nuvra-ui-bullet-list-deprecated', styleUrl: '../bullet-list/bullet-list.css', shadow: true })
export class BulletListDeprecated {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** normal or large. */
  @Prop() size: BulletListItemSize = 'normal';

  componentWillLoad(): void {
    followChildren(this);
  }

  componentWillRender(): void {
    const size = this.size;
    configureAll(this.host, 'nuvra-ui-icon', { size: size === 'normal' ? 'small' : 'normal' });
    configureAll(this.host, 'nuvra-ui-headline', { size: size === 'normal' ? 'copy' : 'h5' });
    configureAll(this.host, 'nuvra-ui-bullet-list-deprecated-item', { size });
  }

  render() {
    writeScheme(this, bulletListDeprecated);
    return [
      <div class={classes('bullet-list-deprecated-wrapper', this.size === 'large' && 'large')} role="list">
        <slot />
      </div>,
      <slot name="editor" />,
    ];
  }
}
