import { Component, Element, Prop, State, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { type Help, helpOf } from '../../foundations/help';
import { KeyName, isActivation } from '../../foundations/keys';
import { writeScheme } from '../../foundations/scheme';
import { icon } from '../../foundations/schemes/icon';
import { placeSvg } from '../../foundations/svg-loader';
import { SvgSource } from '../../foundations/svg-source';

/**
 * One icon of the set.
 * @slot context-menu - a menu that the icon opens
 * @slot tooltip - help that the icon shows
 */
@Component({ tag: 'nuvra-ui-icon', styleUrls: ['drawing.css', 'icon.css'], shadow: true })
export class Icon {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** What a screen reader says; the first name, if nothing is given. */
  @Prop({ reflect: true, mutable: true }) ariaLabel: string | null = null;
  /** Which icon. */
  @Prop() name?: string;
  /** top, center or bottom of its box. */
  @Prop() alignmentY = 'center';
  /** left, center or right of its box. */
  @Prop() alignmentX = 'center';
  /** The box is as wide as the drawing; false makes it a square. */
  @Prop() noSpace = true;
  /** The box is as high as the drawing. */
  @Prop() defaultHeight = false;
  /** normal, small or tiny. */
  @Prop() size = 'normal';
  /** Loads the icon only when it comes near the screen. */
  @Prop() lazy = false;

  @State() drawing?: globalThis.Element;

  private readonly source = new SvgSource(this, 'icon', 48);
  private help?: Help;

  connectedCallback(): void {
    this.source.connect();
    this.help?.connect();
  }

  disconnectedCallback(): void {
    this.source.disconnect();
    this.help?.disconnect();
  }

  componentWillLoad(): void {
    this.help = helpOf(this.host);
    if (!this.help) this.host.role ??= 'img'; // without a role nobody hears its label
  }

  @Watch('name')
  onName(): void {
    this.source.load();
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (!isActivation(event)) return;
    if (event.key === KeyName.SPACE) event.preventDefault();
    this.help!.openMenu();
    this.help!.showTooltip();
  };

  render() {
    writeScheme(this, icon);
    const { drawing, help } = this;
    const trigger = help && {
      role: 'button',
      tabindex: 0,
      'aria-label': this.ariaLabel,
      onFocus: help.onFocus,
      onClick: help.openMenu,
      onKeyDown: this.onKeyDown,
    };
    return [
      <div
        class={classes(
          'icon-wrapper',
          `size-${this.size}`,
          `x-${this.alignmentX}`,
          `y-${this.alignmentY}`,
          this.noSpace && 'no-spacing',
          this.defaultHeight && 'default-height',
          !drawing && 'hidden',
          help?.menu && 'context-menu',
          help?.tooltip && 'tooltip-icon',
          help?.tooltip?.visibility === 'onClick' && 'visibility-on-click',
        )}
        ref={(box) => placeSvg(box, drawing)}
        {...trigger}
      />,
      help && [<slot name="context-menu" />, <slot name="tooltip" />],
    ];
  }
}
