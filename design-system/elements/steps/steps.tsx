import { Component, Element, Event, type EventEmitter, Listen, Prop, Watch, h } from '@stencil/core';
import { configure, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { steps } from '../../foundations/schemes/steps';
import { centreIn } from '../../foundations/scroll';
import { Timer } from '../../foundations/timer';
import { hasOnlyOtherHeight, isMobile, isTabletOrSmaller } from '../../foundations/viewport';

const stateOf = (place: number, active: number) => (place < active ? 'done' : place === active ? 'active' : 'inactive');

/** How far a process has come. @slot - a nuvra-ui-step for each step */
@Component({ tag: 'nuvra-ui-steps', styleUrl: 'steps.css', shadow: true })
export class Steps {
  @Element() host!: HTMLElement;
  /** The colour scheme, of the steps too; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The step that is under way, counted from 1. */
  @Prop() activeStep?: number;
  /** pictogram, or circle for up to eight steps. */
  @Prop({ reflect: true }) variant = 'pictogram';
  /** normal, or small circles. */
  @Prop({ reflect: true }) size: any = 'normal';
  /** Pictograms stand one above the other on a phone. */
  @Prop() verticalMobile = false;
  /** Circles stand one above the other. */
  @Prop() verticalView = false;
  /** The active circle has its text beside it; the others show theirs under the pointer. */
  @Prop({ reflect: true }) labelOnActiveStep?: boolean;
  /** The active circle has its text in a tooltip; the others show theirs under the pointer. */
  @Prop({ reflect: true }) tooltipOnActiveStep?: boolean;
  /** Every circle has its text beside it. */
  @Prop({ reflect: true }) labelOnAllSteps?: boolean;
  /** Something went wrong, with circles. */
  @Prop({ reflect: true }) error?: boolean;

  /** A step that is done was chosen, counted from 1. The page decides what follows. */
  @Event() valueChanged!: EventEmitter<number>;

  private area?: HTMLElement;
  private readonly waiting = new Timer();

  componentWillLoad(): void {
    followChildren(this);
  }

  componentWillRender(): void {
    this.steps().forEach((step, index) => this.guide(step, index));
  }

  componentDidLoad(): void {
    this.showActive();
  }

  disconnectedCallback(): void {
    this.waiting.cancel();
  }

  @Listen('resize', { target: 'window', passive: true })
  onResize(): void {
    if (!hasOnlyOtherHeight()) this.showActive();
  }

  /** Where there is no room for all circles, the active one comes to the middle. */
  @Watch('activeStep')
  @Watch('verticalView')
  showActive(): void {
    this.waiting.start(100, () => {
      const { area, activeStep = 0 } = this;
      if (!area || !this.isCircle() || this.verticalView || !isTabletOrSmaller()) return;
      const all = this.steps();
      const spaceBeforeFirst = isMobile() ? area.clientWidth * 0.3 : 0;
      centreIn(area, all, all[activeStep - 1], spaceBeforeFirst);
    });
  }

  private steps(): HTMLElement[] {
    return Array.from(this.host.children) as HTMLElement[];
  }

  private isCircle(): boolean {
    return this.variant === 'circle';
  }

  /** Tells a step where it stands and how it looks. */
  private guide(step: HTMLElement, index: number): void {
    const { activeStep, scheme } = this;
    const vertical = this.isCircle() ? this.verticalView : this.verticalMobile;
    configure(step, {
      scheme: scheme ?? undefined,
      variant: this.variant,
      size: this.size,
      'is-vertical': Boolean(vertical),
      'label-on-active-step': Boolean(this.labelOnActiveStep),
      'tooltip-on-active-step': Boolean(this.tooltipOnActiveStep),
      'label-on-all-steps': Boolean(this.labelOnAllSteps),
      error: Boolean(this.error),
      'step-index': index,
      state: typeof activeStep === 'number' ? stateOf(index + 1, activeStep) : undefined,
    });
    step.role = 'listitem';
  }

  /** Only a circle that is done is a button. */
  private readonly onClick = (event: MouseEvent): void => {
    const path = event.composedPath();
    const index = this.steps().findIndex((step) => path.includes(step));
    if (path.some((node) => node instanceof HTMLButtonElement)) this.valueChanged.emit(index + 1);
  };

  render() {
    writeScheme(this, steps);
    const isCircle = this.isCircle();
    const { length } = this.steps();
    if (isCircle && (length < 1 || length > 8))
      return (
        <nuvra-ui-form-message
          class={classes('message')}
          type="error"
          message="minimum 1 or maximum 8 steps are possible"
        />
      );
    return (
      <div class={classes('area', isCircle && this.verticalView && 'vertical')} ref={(area) => (this.area = area)}>
        <div
          class={classes('steps', isCircle ? 'circles' : this.verticalMobile && 'vertical-mobile')}
          role="list"
          onClick={this.onClick}
        >
          <slot />
        </div>
      </div>
    );
  }
}
