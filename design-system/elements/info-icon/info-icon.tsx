import { Component, Element, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { openModalById } from '../../foundations/dom';
import { type Help, helpOf } from '../../foundations/help';
import { isActivation } from '../../foundations/keys';
import { writeScheme } from '../../foundations/scheme';
import { infoIcon } from '../../foundations/schemes/info-icon';

/** Offers help: a tooltip, a modal, or what the page does. @slot tooltip - help that the icon shows */
@Component({ tag: 'nuvra-ui-info-icon', styleUrl: 'info-icon.css', shadow: { delegatesFocus: true } })
export class InfoIcon {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** Can't be used now. */
  @Prop({ reflect: true }) disabled = false;
  /** What a screen reader says. */
  @Prop({ mutable: true }) ariaLabel: string | null = null;
  /** The `modal-id` of a modal that it opens. */
  @Prop() openModalId?: string;
  /** normal, small or tiny. */
  @Prop({ reflect: true, mutable: true }) size = 'normal';

  /** Used, by pointer or by key. */
  @Event() infoIconClick!: EventEmitter<void>;

  private help?: Help;
  private button!: HTMLElement;

  connectedCallback(): void {
    this.help?.connect();
  }

  disconnectedCallback(): void {
    this.help?.disconnect();
  }

  componentWillLoad(): void {
    followChildren(this, () => {
      this.help?.disconnect();
      this.help = helpOf(this.host);
    });
    this.ariaLabel ||= 'info';
  }

  componentDidRender(): void {
    const tooltip = this.help?.tooltip;
    // the shadow tree can't name an element of the page by its id
    Object.assign(this.button, { ariaDescribedByElements: tooltip ? [tooltip] : null });
  }

  private readonly onClick = (): void => {
    if (this.openModalId) openModalById(this.openModalId);
    this.infoIconClick.emit();
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (isActivation(event)) this.help?.showTooltip();
  };

  render() {
    writeScheme(this, infoIcon);
    const { ariaLabel, disabled, help, size } = this;
    return [
      <button
        type="button"
        disabled={disabled}
        aria-label={ariaLabel}
        class={classes(help?.tooltip && `tooltip-icon visibility-${help.tooltip.visibility ?? 'onHover'}`)}
        onClick={this.onClick}
        onKeyDown={this.onKeyDown}
        onFocus={help?.onFocus}
        ref={(button) => (this.button = button!)}
      >
        <nuvra-ui-icon name="info" size={size} aria-label={ariaLabel} defaultHeight />
      </button>,
      help && <slot name="tooltip" />,
    ];
  }
}
