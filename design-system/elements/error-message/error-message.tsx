import { Component, Element, Event, type EventEmitter, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { errorMessage } from '../../foundations/schemes/error-message';
import { headline } from '../../foundations/schemes/headline';
import { Timer } from '../../foundations/timer';
import { CloseButton } from '../close-button/close-button';

/**
 * A message across the page, which comes and goes.
 * @slot headline - its headline
 * @slot - its text
 */
@Component({
  tag: 'nuvra-ui-error-message',
  styleUrls: ['../close-button/close-button.css', 'error-message.css'],
  shadow: true,
})
export class ErrorMessage {
  @Element() host!: HTMLElement;
  /** The colour scheme, bordeaux without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** Shows. */
  @Prop({ reflect: true, mutable: true }) isVisible = false;
  /** An icon of the set, before the headline. */
  @Prop({ reflect: true }) iconName?: string;
  /** The token of its own background, for what stands on it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** After how many seconds it goes by itself. */
  @Prop({ reflect: true }) closeTimer?: number;
  /** Stays at the edge of the screen. */
  @Prop({ reflect: true }) fixedPosition = false;
  /** Which edge: top or bottom. */
  @Prop() fixedPositionAlignment = 'top';
  /** Has a closing X. */
  @Prop() showClosingX = true;

  @State() phase?: 'visible' | 'hiding';

  /** Closed by the user. */
  @Event() messageClose!: EventEmitter<void>;

  /** The end of the phase. */
  private readonly ending = new Timer();

  connectedCallback(): void {
    this.phase = undefined;
    if (this.isVisible) this.onVisible();
  }

  disconnectedCallback(): void {
    this.ending.cancel();
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, errorMessage).backgroundColor;
  }

  @Watch('isVisible')
  onVisible(): void {
    this.ending.cancel();
    this.phase = this.isVisible ? 'visible' : 'hiding';
    if (!this.isVisible) this.ending.start(500, () => (this.phase = undefined));
    else if (this.closeTimer) this.ending.start(this.closeTimer * 1000, () => (this.isVisible = false));
  }

  private readonly close = (): void => {
    this.isVisible = false;
    this.messageClose.emit();
  };

  render() {
    const background = writeScheme(this, errorMessage).backgroundColor.replace('nuvra-', '');
    const { fixedPosition, fixedPositionAlignment, iconName, phase, showClosingX } = this;
    const headlineSchemes: Record<string, string> = headline.on;
    return (
      <div
        role="alert"
        class={classes(
          'error-message',
          fixedPosition && `fixed ${fixedPositionAlignment}`,
          phase,
          !showClosingX && 'hide-closing-x',
        )}
      >
        {showClosingX && <CloseButton onClick={this.close} />}
        <div class={classes('content')}>
          <div class={classes('headline')}>
            {iconName && (
              <nuvra-ui-icon
                class={classes('icon')}
                name={iconName}
                scheme={headlineSchemes[background] ?? 'white'}
                aria-hidden="true"
              />
            )}
            <slot name="headline" />
          </div>
          <slot />
        </div>
      </div>
    );
  }
}
