import { Component, Element, Prop, h } from '@stencil/core';
import { configure, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { headline } from '../../foundations/schemes/headline';
import { withLineBreaks } from '../../foundations/strings';
import { headingTagOrFallback } from './headings';

/** The alignments that a size may take; a size without an entry takes any. */
const alignments: Record<string, string[]> = {
  h1: ['right'],
  h2: ['right'],
  h3: ['left', 'right'],
  h4: ['left'],
  h5: ['left'],
};

/** A heading of the type scale. @slot info-icon - help beside the text */
@Component({ tag: 'nuvra-ui-headline', styleUrl: 'headline.css', shadow: true })
export class Headline {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** How large it looks: h1 to h5 or copy. */
  @Prop() size = 'h3';
  /** What it is in the page's outline; without it the size decides. */
  @Prop() headlineHtmlTag?: string;
  /** left, right or center, where the size allows it. */
  @Prop() alignment?: string;
  /** The content as markup; a typed \n begins a new line. */
  @Prop() text?: string;
  /** Keeps a typed \n as it is. */
  @Prop() disableLineWrap = false;
  /** False takes the margins away. */
  @Prop() margin = true;
  /** Draws the size's shadow. */
  @Prop() textShadow = false;
  /** Breaks long words, by the rules of `language`. */
  @Prop() hyphenation = false;
  /** The language of the text. */
  @Prop() language?: string;

  private infoIcon: Element | null = null;

  componentWillLoad(): void {
    followChildren(this, () => (this.infoIcon = this.host.querySelector('[slot="info-icon"]')));
  }

  componentWillRender(): void {
    if (this.infoIcon) configure(this.infoIcon, { scheme: chooseScheme(this, headline).color.replace('nuvra-', '') });
  }

  render() {
    writeScheme(this, headline);
    const { alignment, text } = this;
    const size = this.size || 'h3';
    const Tag = headingTagOrFallback(this.headlineHtmlTag, size === 'copy' ? 'span' : size).toLowerCase();
    const aligned = alignments[size]?.includes(alignment ?? '') ?? true;
    return (
      <Tag
        lang={this.language}
        class={classes(
          'headline',
          `heading-${size}`,
          aligned && alignment,
          this.infoIcon && 'info-icon-display',
          !this.margin && 'no-margin',
          this.textShadow && 'text-shadow',
          this.hyphenation && 'hyphenation',
          size === 'copy' && 'copy',
        )}
      >
        <span innerHTML={clean(this.disableLineWrap ? text : withLineBreaks(text))} />
        {this.infoIcon && (
          <div class={classes('headline-info-icon')}>
            <slot name="info-icon" />
          </div>
        )}
      </Tag>
    );
  }
}
