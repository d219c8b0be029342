import { Component, Element, Listen, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { isWebComponentsDebug } from '../../foundations/debug';
import { whenLaidOut } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { number } from '../../foundations/schemes/number';
import { NumberTexts, countDuration, formatFigure, planCount } from './figures';

/** In px: a figure that doesn't fit even then juts out. */
const smallestSize = 12;

/** A large figure that counts up when it is first seen. */
@Component({ tag: 'nuvra-ui-number', styleUrl: 'number.css', shadow: true })
export class AnimatedNumber {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** l, xl or xxl. */
  @Prop() valueTextSize = 'l';
  /** A line below the figure. */
  @Prop() valueUnitText?: string;
  /** The figure. */
  @Prop({ reflect: true }) value = 0;
  /** Shows two decimal places. */
  @Prop() decimals = false;
  /** False shows the figure at once. */
  @Prop() animateNumberCount = true;

  /** What is shown while it counts. */
  @State() counted?: number;

  private texts = NumberTexts.en;
  private figure?: HTMLElement;
  private observer?: IntersectionObserver;
  private timer?: ReturnType<typeof setInterval>;
  private isNumberAnimationCompleted = false;

  connectedCallback(): void {
    this.waitUntilVisible();
    whenLaidOut(this.host, () => this.checkOverflow());
  }

  disconnectedCallback(): void {
    this.observer?.disconnect();
    this.endCount();
  }

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, NumberTexts);
  }

  componentDidLoad(): void {
    void document.fonts.ready.then(() => this.checkOverflow()); // the brand's figures are wider than those that stand in for them
  }

  componentDidRender(): void {
    this.checkOverflow();
  }

  @Watch('value')
  endCount(): void {
    clearInterval(this.timer);
    this.counted = undefined;
  }

  private finalValue(): number {
    return Number.isFinite(this.value) ? this.value : 0;
  }

  private waitUntilVisible(): void {
    this.observer = new IntersectionObserver((entries) => this.onSight(entries.at(-1)!.isIntersecting), {
      threshold: 0.5,
      rootMargin: '50px 20px 75px 30px',
    });
    this.observer.observe(this.host);
  }

  private onSight(isSeen: boolean): void {
    if (!isSeen) {
      this.endCount();
      if (isWebComponentsDebug) console.log('Out of view');
    } else if (this.animateNumberCount && !this.isNumberAnimationCompleted) this.animateValue(this.finalValue());
  }

  private animateValue(end: number): void {
    this.isNumberAnimationCompleted = true;
    const { start, tick } = planCount(end);
    if (start === end) return;
    const finish = performance.now() + countDuration;
    this.counted = start;
    this.timer = setInterval(() => {
      const remaining = (finish - performance.now()) / countDuration;
      if (remaining <= 0 || document.hidden) this.endCount();
      else this.counted = end - remaining * (end - start);
    }, tick);
  }

  /** Fits the final figure into its room; those on the way to it are no wider. */
  @Listen('resize', { target: 'window', passive: true })
  checkOverflow(): void {
    const { figure, host } = this;
    if (!figure || this.counted !== undefined || !host.clientWidth) return;
    figure.style.removeProperty('font-size');
    const container = host.assignedSlot?.parentElement ?? host.parentElement;
    const room = Math.min(host.clientWidth, container?.clientWidth || Infinity);
    let size = parseFloat(getComputedStyle(figure).fontSize);
    while (figure.clientWidth > room && size > smallestSize) figure.style.fontSize = `${--size}px`;
  }

  render() {
    writeScheme(this, number);
    const { valueUnitText } = this;
    return (
      <div class={classes('number')}>
        <div class={classes('value-text-wrapper')}>
          <span
            class={classes('value-text', `value-text-size-${this.valueTextSize}`)}
            ref={(figure) => (this.figure = figure)}
          >
            {formatFigure(this.counted ?? this.finalValue(), this.decimals, this.texts)}
          </span>
          <span class={classes('value-text-strut')} />
        </div>
        {valueUnitText && (
          <div class={classes('value-unit-text')}>
            <nuvra-ui-headline text={valueUnitText} size="h5" alignment="right" margin={false} scheme={this.scheme} />
          </div>
        )}
      </div>
    );
  }
}
