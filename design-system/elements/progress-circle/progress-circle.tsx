import { Component, Element, Event, type EventEmitter, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { progressCircle } from '../../foundations/schemes/progress-circle';

/** A small ring that fills with the progress. */
@Component({ tag: 'nuvra-ui-progress-circle', styleUrl: 'progress-circle.css', shadow: true })
export class ProgressCircle {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** A whole number of percent. */
  @Prop() progress?: number;
  /** An icon of the set, in the middle. */
  @Prop() iconName?: string;
  /** Something went wrong. */
  @Prop() error?: boolean;
  /** Shows the percentage in the middle. */
  @Prop() showProgressText?: boolean;
  /** The colour of the icon, such as turquoise; without it the scheme decides. */
  @Prop() iconColor?: string;
  /** Counts to a new percentage. */
  @Prop() animateText = true;

  /** The percentage that the text has come to. */
  @State() counted?: number;

  /** The icon was clicked. */
  @Event() iconClick!: EventEmitter<void>;

  private counting?: ReturnType<typeof setInterval>;

  componentWillLoad(): void {
    this.count();
  }

  @Watch('progress')
  count(): void {
    clearInterval(this.counting);
    const { progress: end, counted: start = 0 } = this;
    if (typeof end !== 'number' || Number.isNaN(end)) return;
    this.counted = this.animateText ? start : end;
    if (this.counted === end) return;
    const next = () => {
      const left = end - this.counted!;
      if (Math.abs(left) > 1) {
        this.counted! += Math.sign(left);
      } else {
        this.counted = end;
        clearInterval(this.counting);
      }
    };
    this.counting = setInterval(next, Math.abs(Math.floor(500 / (end - start))));
  }

  render() {
    writeScheme(this, progressCircle);
    const { counted = '', error, iconColor, iconName } = this;
    const progress = this.progress || 0;
    const arc = Number.isInteger(progress) && progress >= 0 && progress <= 100 ? progress : 0;
    return (
      <div
        class={classes('progress-circle', iconName && progress < 100 && 'interactive')}
        data-progress={this.progress}
      >
        <svg width="44" height="44" role="img" aria-label={`${progress}%`}>
          <circle
            class={classes('arc', error && 'error')}
            cx="22"
            cy="22"
            r="20"
            pathLength="100"
            stroke-dasharray={`${arc} 100`}
          />
        </svg>
        {iconName && (
          <button type="button" onClick={() => this.iconClick.emit()}>
            <nuvra-ui-icon
              class={classes('icon')}
              style={iconColor ? { '--iconColor': `var(--nuvra-${iconColor})` } : {}}
              name={iconName}
            />
          </button>
        )}
        {this.showProgressText && (
          <nuvra-ui-text class={classes('text')} textStyle="copy-small" aria-hidden="true">
            {counted}%
          </nuvra-ui-text>
        )}
      </div>
    );
  }
}
