import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { promoFlag } from '../../foundations/schemes/promo-flag';

/** A ribbon across the top edge of a card. */
@Component({ tag: 'nuvra-ui-promo-flag', styleUrl: 'promo-flag.css', shadow: true })
export class PromoFlag {
  @Element() host!: HTMLElement;
  /** The colour scheme; bordeaux without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of its background, for the info icon. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** Where it sits, and which of its ends are folded: left, center or right. */
  @Prop() alignment = 'center';
  /** A lower ribbon with smaller text. */
  @Prop() small = false;
  /** The first line. */
  @Prop() text?: string;
  /** A second line. */
  @Prop() secondText?: string;
  /** Shows an info icon after the text. */
  @Prop() hasIcon = false;
  /** The `modal-id` of the modal that the icon opens. */
  @Prop() modal?: string;

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, promoFlag).backgroundColor;
  }

  render() {
    writeScheme(this, promoFlag);
    const { hasIcon, secondText, small } = this;
    return (
      <div
        class={classes(
          'promo-flag',
          `alignment-${this.alignment}`,
          small && 'promo-flag-small',
          secondText && 'promo-flag-multiline',
          hasIcon && 'has-icon',
        )}
      >
        <div class={classes('text')}>
          <div>{this.text}</div>
          {secondText && <div>{secondText}</div>}
        </div>
        {hasIcon && (
          <div class={classes('icon')}>
            <nuvra-ui-info-icon size={small ? 'small' : 'normal'} openModalId={this.modal} />
          </div>
        )}
        <div class={classes('shadow')} />
      </div>
    );
  }
}
