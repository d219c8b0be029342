import { Component, Element, Prop, h } from '@stencil/core';
import { configure, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import type { BulletListItemSize } from '../../foundations/composites';
import { elementsByTag } from '../../foundations/dom';
import { writeScheme } from '../../foundations/scheme';
import { bulletList } from '../../foundations/schemes/bullet-list';

/**
 * A list whose bullets are icons.
 * @slot - the items
 * @slot editor - the controls of a page editor
 */
@Component({ tag: 'nuvra-ui-bullet-list', styleUrl: 'bullet-list.css', shadow: true })
export class BulletList {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** normal or large. */
  @Prop() size: BulletListItemSize = 'normal';
  /** The icon of the items that name none. */
  @Prop() iconName = 'bulletlist';
  /** Gives each icon a square of its own, so that the texts line up. */
  @Prop() centerIcons = false;
  /** Sets info icons at the right edge. */
  @Prop() alignInfoIcons = false;
  /** The attribute "true" gives large items a shadow. */
  @Prop() textShadow = false;

  /** The icon that an item has from the list: that one follows the list, its own does not. */
  private readonly lentIcons = new WeakMap<Element, string>();

  componentWillLoad(): void {
    followChildren(this);
  }

  componentWillRender(): void {
    this.applyAttributes();
  }

  private applyAttributes(): void {
    const icon = this.iconName;
    for (const item of elementsByTag(this.host, 'nuvra-ui-bullet-list-item')) {
      const hasOwnIcon = item.iconName && item.iconName !== this.lentIcons.get(item);
      if (!hasOwnIcon) this.lentIcons.set(item, icon);
      configure(item, {
        size: this.size,
        'centered-icon': Boolean(this.centerIcons),
        'align-info-icon': Boolean(this.alignInfoIcons),
        'icon-name': hasOwnIcon ? undefined : icon,
      });
    }
  }

  render() {
    writeScheme(this, bulletList);
    return [
      <div class={classes('bullet-list-wrapper', this.size === 'large' && 'large')} role="list">
        <slot />
      </div>,
      <slot name="editor" />,
    ];
  }
}
