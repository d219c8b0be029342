import { Component, Element, Prop, State, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { caption } from '../../foundations/schemes/caption';

/** What a picture shows, and whose it is. */
@Component({ tag: 'nuvra-ui-caption', styleUrl: 'caption.css', shadow: true })
export class Caption {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** What it shows. */
  @Prop({ reflect: true }) caption?: string;
  /** Whose it is. */
  @Prop({ reflect: true }) copyright?: string;
  /** Up to this width, in pixels, one stands above the other. */
  @Prop({ reflect: true }) verticalBreakpointWidth = 450;

  @State() width = Infinity;

  private readonly observer = new ResizeObserver(([entry]) => (this.width = Math.floor(entry!.contentRect.width)));

  connectedCallback(): void {
    this.observer.observe(this.host);
  }

  disconnectedCallback(): void {
    this.observer.disconnect();
  }

  render() {
    writeScheme(this, caption);
    const { caption: text, copyright } = this;
    return (
      (text || copyright) && (
        <div class={classes('caption', this.width > this.verticalBreakpointWidth && 'wide')}>
          {text && (
            <nuvra-ui-text class={classes('text')} textStyle="copy-small" fontWeight="500">
              {text}
            </nuvra-ui-text>
          )}
          {copyright && (
            <nuvra-ui-text class={classes('copyright')} textStyle="copy-small">
              {copyright}
            </nuvra-ui-text>
          )}
        </div>
      )
    );
  }
}
