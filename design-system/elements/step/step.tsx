import { Component, Element, Host, Prop, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { setCssVariable, writeScheme } from '../../foundations/scheme';
import { step } from '../../foundations/schemes/step';

/** A square with softly rounded corners. */
const square =
  'M 15.536 3.088 C 9.222 4.286 4.286 9.222 3.088 15.535 C -1.03 36.982 -1.03 59.016 3.088 80.465 C 4.286 86.776 9.222 91.714 15.536 92.912 C 26.236 94.959 37.104 95.992 48 96 C 58.893 95.992 69.763 94.959 80.465 92.912 C 86.777 91.714 91.715 86.776 92.913 80.465 C 97.029 59.016 97.029 36.982 92.913 15.535 C 91.715 9.222 86.777 4.286 80.465 3.088 C 59.017 -1.029 36.982 -1.029 15.536 3.088 Z';

/** A step of a process. The nuvra-ui-steps around it sets all but its pictogram, its text and where it leads. */
@Component({ tag: 'nuvra-ui-step', styleUrl: 'step.css', shadow: true })
export class Step {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** pictogram or circle. */
  @Prop({ reflect: true }) variant = 'pictogram';
  /** normal, or small circles. */
  @Prop({ reflect: true }) size?: string;
  /** A pictogram of the set. */
  @Prop() pictogram?: string;
  /** The icon that takes its place once the step is done. */
  @Prop() doneIcon = 'radio_checkbox_tick';
  /** What the step is. */
  @Prop() text?: string;
  /** Where it leads, as a link. */
  @Prop() href?: string;
  /** The window that the link opens in. */
  @Prop() target?: string;
  /** done, active or inactive. */
  @Prop() state = 'inactive';
  /** Its place, counted from 0. */
  @Prop() stepIndex?: number;
  /** Stands above the next one; with a pictogram only on a phone. */
  @Prop({ reflect: true }) isVertical?: boolean;
  /** The active circle has its text beside it; the others show theirs under the pointer. */
  @Prop({ reflect: true }) labelOnActiveStep?: boolean;
  /** The active circle has its text in a tooltip; the others show theirs under the pointer. */
  @Prop({ reflect: true }) tooltipOnActiveStep?: boolean;
  /** Every circle has its text beside it. */
  @Prop({ reflect: true }) labelOnAllSteps?: boolean;
  /** Something went wrong, with circles. */
  @Prop() error?: boolean;

  private readonly observer = new ResizeObserver(([entry]) =>
    setCssVariable(this.host, '--tooltipWidth', `${entry!.contentRect.width - 8}px`),
  );

  connectedCallback(): void {
    this.observer.observe(this.host);
  }

  disconnectedCallback(): void {
    this.observer.disconnect();
  }

  /** A large tile with a pictogram; on a phone the style sheet makes it a dot. */
  private tile(link: Record<string, string | undefined>) {
    const isDone = this.state === 'done';
    const Tile = link['href'] ? 'a' : 'div';
    return (
      <div class={classes('step', this.state, this.isVertical && 'vertical')}>
        <div class={classes('connector')} />
        <Tile class={classes('tile')} {...link}>
          <svg viewBox="0 0 96 96" aria-hidden="true">
            <path d={square} />
          </svg>
          {isDone ? (
            <nuvra-ui-icon class={classes('icon')} name={this.doneIcon} aria-hidden="true" />
          ) : (
            <nuvra-ui-pictogram class={classes('icon')} name={this.pictogram} aria-hidden="true" />
          )}
        </Tile>
        <div class={classes('description')}>{this.text}</div>
      </div>
    );
  }

  /** A small circle on a line. Once done, the step can be chosen again. */
  private circle(link: Record<string, string | undefined>, tooltipScheme: string) {
    const { error, isVertical, labelOnActiveStep, size, state, text } = this;
    const isDone = state === 'done';
    const isActive = state === 'active';
    const icon = isDone ? 'radio_checkbox_tick' : error && isActive ? 'close' : undefined;
    const Circle = link['href'] ? 'a' : isDone ? 'button' : 'div';
    const name = text || String((this.stepIndex ?? 0) + 1);
    return (
      <div
        class={classes('circle-step', state, error && 'error', isVertical && 'vertical', size === 'small' && 'small')}
      >
        <div class={classes('line')} />
        <Circle
          class={classes('circle')}
          role={Circle === 'div' ? 'img' : undefined}
          type={Circle === 'button' ? 'button' : undefined}
          {...link}
          aria-label={name}
        >
          {this.tooltipOnActiveStep && (
            <nuvra-ui-tooltip
              class={classes('tooltip')}
              size="small"
              noTransitionDelay
              visibility={isActive ? 'always' : 'onHover'}
              placement={isVertical ? 'right' : 'top'}
              scheme={tooltipScheme}
            >
              <nuvra-ui-text>{text}</nuvra-ui-text>
            </nuvra-ui-tooltip>
          )}
          {icon && <nuvra-ui-icon class={classes('icon')} name={icon} size="tiny" aria-hidden="true" />}
        </Circle>
        {(this.labelOnAllSteps || labelOnActiveStep) && (
          <nuvra-ui-text
            class={classes('label', labelOnActiveStep && 'on-demand')}
            textStyle={size === 'small' ? 'copy-small' : 'copy'}
            aria-hidden="true"
          >
            {text}
          </nuvra-ui-text>
        )}
      </div>
    );
  }

  render() {
    const { tooltipScheme } = writeScheme(this, step);
    const { target, text } = this;
    const href = safeAddress(this.href);
    const link = href ? { href, target, 'aria-label': text } : {};
    return (
      <Host aria-current={this.state === 'active' ? 'step' : undefined}>
        {this.variant === 'circle' ? this.circle(link, tooltipScheme) : this.tile(link)}
      </Host>
    );
  }
}
