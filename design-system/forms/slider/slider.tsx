import { Component, Element, Event, type EventEmitter, Method, Prop, Watch, h } from '@stencil/core';
import noUiSlider, { type API, type Options, PipsMode } from 'nouislider';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { slider } from '../../foundations/schemes/slider';
import { piecesOf } from '../../foundations/strings';
import { FormComponent } from '../form-component';

/** Whole numbers go out; what comes in is taken as it is. */
const format = { to: (position: number) => String(Math.round(position)), from: parseFloat };

/** The engine moves a handle as soon as a finger touches the bar, even if it only scrolls the page: wait for a tap. */
function waitForTap(bar: HTMLElement): void {
  const isOnHandle = ({ target }: Event) => (target as Element).closest('.noUi-handle');
  const onTouchStart = (event: Event) => {
    if (!isOnHandle(event)) event.stopPropagation();
  };
  bar.addEventListener('touchstart', onTouchStart, { capture: true, passive: true });
  bar.addEventListener('click', (event) => {
    const { clientX, clientY, target } = event;
    const press = new MouseEvent('mousedown', { clientX, clientY, buttons: 1, bubbles: true });
    if (!isOnHandle(event)) target!.dispatchEvent(press);
  });
}

/** A number on a bar, or two that enclose a range. A form container takes no notice of it. */
@Component({ tag: 'nuvra-ui-slider', styleUrl: 'slider.css', shadow: { delegatesFocus: true } })
export class Slider extends FormComponent {
  @Element() host!: HTMLElement;
  /** range has two handles; any other has one. */
  @Prop() type = 'basic';
  /** The lower end of the bar. */
  @Prop() minRange?: number;
  /** The upper end of the bar. */
  @Prop() maxRange?: number;
  /** The bar's ends and what lies between them, as the engine's JSON record, for a bar that is not even. */
  @Prop() range?: string;
  /** From one position to the next. */
  @Prop() step?: number;
  /** Where the handle begins, or the lower one. */
  @Prop() firstHandleStart?: number;
  /** Where the upper handle begins. */
  @Prop() secondHandleStart?: number;
  /** How many numbers stand below the bar. */
  @Prop() pips?: number;
  /** Shows the number above a handle while it is used. */
  @Prop() tooltip = true;
  /** The number, or both with a comma between them. */
  @Prop({ reflect: true, mutable: true }) value?: string;
  /** Can't be changed now. */
  @Prop({ reflect: true }) disabled = false;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** What `value` is called in a form. */
  @Prop() name = '';
  /** What a screen reader says; it does not show. */
  @Prop() label?: string;
  /** Must have a value. */
  @Prop() required = false;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid = false;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when a value is required; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;

  /** Another value, by the user or by the page, and once the one that it begins with. */
  @Event() valueChanged!: EventEmitter<string>;

  private readonly bar = Object.assign(document.createElement('div'), { className: classes('slider') });
  private engine?: API;
  private isOutdated = true;
  private told?: string;
  /** The page has set `value`, and no handle has followed yet. */
  private isAsked = false;
  /** The handles go back by themselves. */
  private isEmptied = false;

  /** Several of them may change at once, and what is between them makes no sense. */
  @Watch('type')
  @Watch('minRange')
  @Watch('maxRange')
  @Watch('range')
  @Watch('step')
  @Watch('pips')
  @Watch('tooltip')
  onSettings(): void {
    this.isOutdated = true;
  }

  /** A page may bind what it was told: handles that stand there already stay in the user's hand. */
  @Watch('firstHandleStart')
  @Watch('secondHandleStart')
  onStart(): void {
    const { firstHandleStart, isRange, secondHandleStart, told = '' } = this;
    const starts = isRange ? [firstHandleStart, secondHandleStart] : [firstHandleStart];
    const positions = told.split(',');
    this.isOutdated ||= starts.some((start, index) => start != null && String(start) !== positions[index]);
  }

  @Watch('value')
  onValue(): void {
    this.isAsked = !this.says(this.told);
  }

  componentWillLoad(): void {
    waitForTap(this.bar);
  }

  override componentWillRender(): void {
    super.componentWillRender();
    if (this.isOutdated) this.build();
    else this.move();
    if (this.disabled) this.engine?.disable();
    else this.engine?.enable();
    const aria = { ...this.aria(), ...(this.label && { 'aria-label': this.label }) };
    for (const handle of this.handles)
      for (const [name, value] of Object.entries(aria))
        if (value) handle.setAttribute(name, value);
        else handle.removeAttribute(name);
  }

  @Method()
  async getSliderValue(): Promise<string | undefined> {
    return this.value;
  }

  @Method()
  async setSliderValue(value: string): Promise<void> {
    this.value = value;
    if (!this.isOutdated) this.move();
  }

  private get isRange(): boolean {
    return this.type === 'range';
  }

  private get hasScale(): boolean {
    return (this.pips ?? 0) > 1;
  }

  private settings(): Options {
    const { firstHandleStart, isRange, maxRange, minRange, pips, secondHandleStart, step, tooltip } = this;
    const range = (this.range ? JSON.parse(this.range) : { min: minRange, max: maxRange }) as Options['range'];
    const [lower, upper] = piecesOf(this.value);
    const startOf = (value: string | undefined, start: number | undefined, end: string) =>
      this.isAsked && value ? value : (start ?? (value || end));
    const first = startOf(lower, firstHandleStart, String(range.min));
    const second = startOf(upper, secondHandleStart, String(range.max));
    return {
      range,
      start: isRange ? [first, second] : [first],
      connect: isRange || 'lower',
      step: step ?? undefined,
      tooltips: tooltip,
      format,
      pips: this.hasScale ? { mode: PipsMode.Count, values: pips!, density: 100, stepped: true } : undefined,
    };
  }

  private get handles(): HTMLElement[] {
    return Array.from(this.bar.querySelectorAll<HTMLElement>('.noUi-handle'));
  }

  private build(): void {
    this.isOutdated = false;
    const focused = this.handles.findIndex((handle) => handle.matches(':focus'));
    this.engine?.destroy();
    this.engine = undefined;
    // the page may learn the ends later
    if (!this.range && ![this.minRange, this.maxRange].every(Number.isFinite)) return;
    try {
      this.engine = noUiSlider.create(this.bar, this.settings());
    } catch (error) {
      return console.error(`nuvra-ui-slider: ${(error as Error).message}`);
    }
    this.handles[focused]?.focus();
    this.engine.on('update', () => this.report());
    if (this.isRange) return;
    for (const label of this.bar.querySelectorAll<HTMLElement>('[data-value]')) {
      label.classList.add(classes('clickable')!);
      label.onclick = () => this.choose(label.dataset['value']!);
    }
  }

  private choose(value: string): void {
    if (this.disabled) return;
    this.handles[0]!.focus();
    this.engine!.set(value);
  }

  private positions(): string {
    return String(this.engine!.get());
  }

  private report(): void {
    if (this.isEmptied) return;
    const positions = this.positions();
    this.isAsked = false;
    if (this.says(positions) && positions === this.told) return; // it moved by less than a whole number
    this.told = positions;
    this.value = positions;
    this.valueChanged.emit(positions);
  }

  /** A page may write "7.00" for "7", or "20, 70". */
  private says(positions?: string): boolean {
    return String(piecesOf(this.value).map(format.from)) === positions;
  }

  /** The handles go where `value` says; when it was emptied, to where they begin, which is no answer yet. */
  private move(): void {
    const { engine, value } = this;
    if (!engine || this.says(this.positions())) return;
    this.isEmptied = !value;
    engine.set(value ? piecesOf(value) : this.settings().start!);
    this.isEmptied = false;
  }

  render() {
    writeScheme(this, slider);
    const { hasScale, invalid, isRange } = this;
    return [
      <div
        class={classes('slider-wrapper', isRange && 'range', hasScale && 'pips', invalid && 'invalid')}
        // put in once: what is put in anew loses the focus
        ref={(wrapper) => this.bar.parentNode === wrapper || wrapper?.append(this.bar)}
      />,
      this.errorLine(),
    ];
  }
}
