import { Component, Element, Event, type EventEmitter, Host, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { KeyName } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { compass } from '../../foundations/schemes/compass';
import { FormComponent } from '../form-component';
import { CompassTexts } from './compass-texts';

interface Direction {
  value: string;
  name: keyof typeof CompassTexts.en;
  /** Only the main directions have one. */
  initial?: keyof typeof CompassTexts.en;
}

/** As they stand in the grid, with the compass in the middle. */
const directions: (Direction | undefined)[] = [
  { value: '315', name: 'northWest' },
  { value: '0', name: 'north', initial: 'northShort' },
  { value: '45', name: 'northEast' },
  { value: '270', name: 'west', initial: 'westShort' },
  undefined,
  { value: '90', name: 'east', initial: 'eastShort' },
  { value: '225', name: 'southWest' },
  { value: '180', name: 'south', initial: 'southShort' },
  { value: '135', name: 'southEast' },
];

const steps: Record<string, number> = { [KeyName.UP]: -3, [KeyName.DOWN]: 3, [KeyName.LEFT]: -1, [KeyName.RIGHT]: 1 };

/** One of eight directions. */
@Component({ tag: 'nuvra-ui-compass', styleUrl: 'compass.css', shadow: { delegatesFocus: true } })
export class Compass extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The chosen direction in degrees, 0 for the north, or an empty text. */
  @Prop({ reflect: true, mutable: true }) value = '';
  /** Its name in the page's language. */
  @Prop({ reflect: true, mutable: true }) formattedValue = '';
  /** The title. */
  @Prop() label?: string;
  /** What `value` is called in a form. */
  @Prop({ reflect: true }) name?: string;
  /** left, center or right; on a phone it always stands in the middle. */
  @Prop({ reflect: true }) align = 'left';
  /** Stands in the tab order. */
  @Prop() navigable = false;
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

  /** The value of the direction that shows as chosen. */
  @State() chosen = '';

  /** The user has chosen a direction, or taken the choice back. */
  @Event() valueChanged!: EventEmitter<string>;

  private names: Record<Direction['name'], string> = CompassTexts.en;

  componentWillLoad(): void {
    this.names = currentLocalization(this.host, CompassTexts);
    this.showValue();
  }

  @Watch('value')
  onValue(): void {
    this.showValue();
    if (this.value) void this.validate();
  }

  private showValue(): void {
    const direction = directions.find((candidate) => candidate?.value === this.value);
    this.chosen = direction?.value ?? '';
    if (direction) this.formattedValue = this.names[direction.name];
    else if (!this.value) this.formattedValue = '';
  }

  private choose(direction: Direction): void {
    this.value = this.chosen === direction.value ? '' : direction.value;
    void this.validate();
    this.valueChanged.emit(this.value);
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    const next = (at: number) => (at + step + directions.length) % directions.length;
    const cells = Array.from((event.currentTarget as HTMLElement).children) as HTMLElement[];
    const to = next(cells.indexOf(event.target as HTMLElement));
    cells[directions[to] ? to : next(to)]!.focus();
  };

  private renderDirection(direction: Direction, at: number, tooltipScheme: string) {
    const { initial, value } = direction;
    const name = this.names[direction.name];
    const isChosen = value === this.chosen;
    return (
      <button
        type="button"
        class={classes('compass-direction-cell', `deg${value}`, isChosen && 'selected')}
        data-value={value}
        data-label={name}
        aria-label={name}
        aria-pressed={String(isChosen)}
        disabled={this.disabled}
        tabindex={this.navigable && at === 0 ? 0 : -1}
        onClick={() => this.choose(direction)}
      >
        {initial ? (
          <svg width="24" height="32" style={{ rotate: `${value}deg` }}>
            <path d="M12 2 22 30 12 24 2 30Z" />
          </svg>
        ) : (
          <svg width="24" height="24" style={{ rotate: `${Number(value) - 315}deg` }}>
            <path d="M2 2 22 9 13 13 9 22Z" />
          </svg>
        )}
        {initial && (
          <nuvra-ui-text textStyle="copy-small" fontWeight="700">
            {this.names[initial]}
          </nuvra-ui-text>
        )}
        <nuvra-ui-tooltip scheme={tooltipScheme} size="small" placement="bottom" noTransitionDelay>
          <nuvra-ui-text>{name}</nuvra-ui-text>
        </nuvra-ui-tooltip>
      </button>
    );
  }

  render() {
    const { tooltipScheme } = writeScheme(this, compass);
    const { disabled, invalid, label } = this;
    return (
      <Host role="group" aria-label={label || undefined} aria-description={invalid ? this.errorMessage : undefined}>
        {label && <legend>{label}</legend>}
        <div class={classes('compass-grid-wrapper', invalid && 'has-error', disabled && 'element-disabled')}>
          <div id={this.name} class={classes('compass-grid', `align-${this.align}`)} onKeyDown={this.onKeyDown}>
            {directions.map((direction, at) =>
              direction ? (
                this.renderDirection(direction, at, tooltipScheme)
              ) : (
                <svg class={classes('compass-svg')} width="64" height="64" aria-hidden="true">
                  <circle cx="32" cy="32" r="23" />
                  <path d="M44 20 36 36 20 44 28 28Z" />
                </svg>
              ),
            )}
          </div>
        </div>
        {this.errorLine()}
      </Host>
    );
  }
}
