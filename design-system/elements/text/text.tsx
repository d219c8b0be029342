import { Component, Element, Prop, h } from '@stencil/core';
import { followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { text } from '../../foundations/schemes/text';

/**
 * Running text.
 * @slot - the text
 * @slot info-icon - help beside the text
 */
@Component({ tag: 'nuvra-ui-text', styleUrl: 'text.css', shadow: true })
export class Text {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** copy, copy-small, copy-link, abstract, caption, quote, rtf or subheadline. */
  @Prop() textStyle = 'copy';
  /** A weight in place of the style's. */
  @Prop() fontWeight?: string;
  /** The token of a colour; a scheme has precedence. */
  @Prop() color?: string;

  private hasInfoIcon = false;

  componentWillLoad(): void {
    followChildren(this, () => (this.hasInfoIcon = holds(this.host, '[slot="info-icon"]')));
  }

  componentWillRender(): void {
    const { color, scheme } = this;
    const { style } = this.host;
    if (scheme) style.removeProperty('--color');
    else if (color) style.setProperty('--color', `var(--${color})`);
  }

  render() {
    writeScheme(this, text);
    const { fontWeight, hasInfoIcon, textStyle } = this;
    return (
      <span class={classes('text-wrapper', textStyle, hasInfoIcon && 'info-icon-display')} style={{ fontWeight }}>
        <slot />
        {hasInfoIcon && (
          <span class={classes('text-info-icon')}>
            <slot name="info-icon" />
          </span>
        )}
      </span>
    );
  }
}
