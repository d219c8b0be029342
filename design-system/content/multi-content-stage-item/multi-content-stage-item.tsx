import { Component, Element, Prop, Watch, forceUpdate, h } from '@stencil/core';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { type Flag, promoFlagOf } from '../promo-flag/flag-room';

/**
 * One topic of a multi-content stage.
 * @slot - what shows below the row while it is active
 * @slot stage-item-image - the picture that the stage copies into its tile
 * @slot stage-item-background - the one that it copies behind the row
 * @slot promo-flag - a ribbon on the content's top edge
 */
@Component({
  tag: 'nuvra-ui-multi-content-stage-item',
  styleUrls: ['../promo-flag/flag-room.css', 'multi-content-stage-item.css'],
  shadow: true,
})
export class MultiContentStageItem {
  @Element() host!: HTMLElement;
  /** Shows its content; the stage decides. */
  @Prop() isActive?: boolean;
  /** The icon of its tile. */
  @Prop() icon?: string;
  /** The headline of its tile. */
  @Prop() headline?: string;
  /** The text of its tile. */
  @Prop() text?: string;
  /** Tells that it holds a promo flag. */
  @Prop({ reflect: true, mutable: true }) hasPromoFlag?: boolean;
  /** Tells that the flag is a small one. */
  @Prop({ reflect: true, mutable: true }) promoFlagSmall?: boolean;

  private flag?: Flag;

  componentWillLoad(): void {
    followChildren(this, () => this.readFlag());
  }

  @Watch('icon')
  @Watch('headline')
  @Watch('text')
  redrawTile(): void {
    const stage = this.host.closest('nuvra-ui-multi-content-stage');
    if (stage) forceUpdate(stage);
  }

  private readFlag(): void {
    this.flag = promoFlagOf(this.host);
    this.hasPromoFlag = this.flag !== undefined;
    this.promoFlagSmall = this.flag?.small;
  }

  render() {
    return (
      <div class={classes('item', this.isActive && 'active')}>
        {this.flag && (
          <div class={classes('promo-flag', this.flag.alignment)}>
            <slot name="promo-flag" />
          </div>
        )}
        <slot />
        <div hidden>
          <slot name="stage-item-image" />
          <slot name="stage-item-background" />
        </div>
      </div>
    );
  }
}
