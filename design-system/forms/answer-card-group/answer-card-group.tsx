import { Component, Element, Event, type EventEmitter, Host, Prop, Watch, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { KeyName, isActivation, neighbourOf } from '../../foundations/keys';
import { writeScheme } from '../../foundations/scheme';
import { answerCard } from '../../foundations/schemes/answer-card';
import { piecesOf } from '../../foundations/strings';
import type { AnswerCard } from '../answer-card/answer-card';
import { FormComponent } from '../form-component';

type Card = HTMLElement & AnswerCard;

const valueOf = ({ cardLabel, value }: Card): string => value || cardLabel!;

/**
 * A choice among answers with pictures.
 * @slot - the answer cards; one without a label doesn't show
 */
@Component({ tag: 'nuvra-ui-answer-card-group', styleUrl: 'answer-card-group.css', shadow: true })
export class AnswerCardGroup extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** Several can be chosen. */
  @Prop({ reflect: true }) multiSelect = false;
  /** The pictures stand beside the labels. */
  @Prop({ reflect: true }) horizontalView = false;
  /** The values of the chosen cards, with commas between them. */
  @Prop({ reflect: true, mutable: true }) value = '';
  /** What `value` is called in a form. */
  @Prop({ reflect: true }) name?: string;
  /** What a screen reader says of the choice. */
  @Prop() label?: string;
  /** One must be chosen. */
  @Prop() required = false;
  /** Can't be changed now. */
  @Prop({ reflect: true }) disabled = false;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid = false;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when one must be chosen; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;

  /** The user has chosen a card or taken one back: the values of all that are chosen now. */
  @Event() valueChanged!: EventEmitter<string[]>;

  /** In the order of the choice. */
  private chosen: string[] = [];

  componentWillLoad(): void {
    followChildren(this, () => this.takeCards());
  }

  override componentWillRender(): void {
    super.componentWillRender();
    const { disabled, horizontalView, scheme } = this;
    for (const card of this.cards) Object.assign(card, { disabled, horizontalView }, scheme && { scheme });
  }

  private get cards(): Card[] {
    const cards = this.host.querySelectorAll<Card>(':scope > nuvra-ui-answer-card');
    return Array.from(cards).filter(({ cardLabel }) => cardLabel);
  }

  /** What the value names, as far as there is a card for it. */
  private get named(): string[] {
    const values = this.cards.map(valueOf);
    return piecesOf(this.value).flatMap((piece) => values.filter((value) => value === piece));
  }

  /** An answer goes with its card, unless all have gone: they may come anew. */
  private takeCards(): void {
    const values = this.cards.map(valueOf);
    const gone = this.chosen.filter((value) => !values.includes(value));
    if (values.length > 0 && gone.length > 0)
      this.value = piecesOf(this.value)
        .filter((value) => !gone.includes(value))
        .join(',');
    this.onValue();
  }

  @Watch('value')
  onValue(): void {
    if (!this.value && this.chosen.length > 0) this.mark([]);
    if (!this.value) return;
    this.mark(this.named);
    if (this.chosen.length > 0) void this.validate(); // they may still come
  }

  @Watch('multiSelect')
  clear(): void {
    this.value = '';
  }

  private mark(values: string[]): void {
    this.chosen = values;
    for (const card of this.cards) card.cardState = values.includes(valueOf(card)) ? 'selected' : 'default';
  }

  override answered(): string {
    return this.cards.length > 0 ? this.named.join(',') : this.value;
  }

  protected override answerPlace(): HTMLElement | undefined {
    // the browser wants the very element that takes the focus
    return this.cards[0]?.shadowRoot?.querySelector<HTMLElement>('[tabindex]') ?? undefined;
  }

  private choose(card: Card): void {
    const value = valueOf(card);
    const others = this.multiSelect ? this.chosen : [];
    this.mark(this.chosen.includes(value) ? this.chosen.filter((other) => other !== value) : [...others, value]);
    const href = safeAddress(card.href);
    if (href) Object.assign(document.createElement('a'), { href, target: card.target }).click();
    this.value = this.chosen.join(',');
    void this.validate();
    this.valueChanged.emit(this.chosen);
  }

  /** The card that a click or a key is meant for. A modal in it is on its own. */
  private cardOf({ target }: Event): Card | undefined {
    const at = (target as Element).closest('nuvra-ui-answer-card, nuvra-ui-modal');
    return this.disabled ? undefined : this.cards.find((card) => card === at);
  }

  private readonly onClick = (event: MouseEvent): void => {
    const card = this.cardOf(event);
    if (card) this.choose(card);
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    const card = this.cardOf(event);
    const isBack = event.key === KeyName.LEFT;
    if (!card || !(isBack || event.key === KeyName.RIGHT || isActivation(event))) return;
    event.preventDefault();
    if (isActivation(event)) return this.choose(card);
    const { cards } = this;
    const at = cards.findIndex((other) => other.matches(':focus-within'));
    cards[neighbourOf(at, isBack ? -1 : 1, cards.length)]!.focus();
  };

  render() {
    writeScheme(this, answerCard);
    const { invalid, label, name } = this;
    return (
      <Host role="group" aria-label={label || undefined} aria-description={invalid ? this.errorMessage : undefined}>
        <div
          id={name || label}
          class={classes('answer-card-grid', this.horizontalView && 'horizontal-view', invalid && 'has-error')}
          onClick={this.onClick}
          onKeyDown={this.onKeyDown}
        >
          <slot />
        </div>
        {this.errorLine()}
      </Host>
    );
  }
}
