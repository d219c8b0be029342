import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import type { CardState } from '../../foundations/composites';
import { writeScheme } from '../../foundations/scheme';
import { answerCard } from '../../foundations/schemes/answer-card';

const looks: Record<CardState, string> = {
  default: 'default',
  hover: 'force-hover',
  selected: 'selected',
  'selected hover': 'selected hover',
};

/** An answer with a picture. It only looks so: the answer-card group around it makes it work. */
@Component({ tag: 'nuvra-ui-answer-card', styleUrl: 'answer-card.css', shadow: { delegatesFocus: true } })
export class AnswerCard {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The answer. */
  @Prop({ reflect: true }) cardLabel?: string;
  /** What the group's value is then; without one the label. */
  @Prop({ reflect: true }) value?: string;
  /** An icon of the set. */
  @Prop({ reflect: true }) iconName?: string;
  /** A pictogram of the set, if there is no icon. */
  @Prop({ reflect: true }) pictogramName?: string;
  /** The address of a picture, if there is neither. */
  @Prop({ reflect: true }) imageSrc?: string;
  /** The picture stands beside the label. */
  @Prop({ reflect: true }) horizontalView = false;
  /** How it looks at least: default, hover, selected or selected hover. */
  @Prop() cardState: CardState = 'default';
  /** An address that the group opens when the card is used. */
  @Prop() href?: string;
  /** The window that it opens in. */
  @Prop() target = '_self';
  /** Stands in the tab order. */
  @Prop() navigable = false;
  /** Can't be chosen now. */
  @Prop({ reflect: true }) disabled = false;

  private picture() {
    const { horizontalView, iconName, imageSrc, pictogramName } = this;
    if (iconName) return <nuvra-ui-icon name={iconName} aria-hidden="true" />;
    if (pictogramName)
      return <nuvra-ui-pictogram name={pictogramName} size={horizontalView ? 'small' : 'normal'} aria-hidden="true" />;
    return imageSrc && <nuvra-ui-image src={imageSrc} useAsBackground />;
  }

  render() {
    writeScheme(this, answerCard);
    const { cardLabel, disabled } = this;
    const look = looks[this.cardState] ?? looks.default;
    return (
      <div
        class={classes(
          'answer-card',
          look,
          this.horizontalView && 'horizontal-view',
          this.href && 'answer-card-link',
          disabled && 'card-disabled',
        )}
        role="button"
        tabindex={this.navigable && !disabled ? 0 : -1}
        aria-pressed={String(look.startsWith('selected'))}
        aria-disabled={String(Boolean(disabled))}
        data-value={this.value || cardLabel}
      >
        <span class={classes('answer-card-icon')}>{this.picture()}</span>
        <span class={classes('answer-card-label')}>
          <span class={classes('answer-card-label-text')}>{cardLabel}</span>
        </span>
        <span class={classes('selection-indicator')}>
          <span class={classes('selection-indicator-tick')} />
        </span>
      </div>
    );
  }
}
