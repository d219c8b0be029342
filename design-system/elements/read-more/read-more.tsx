import { Component, Element, Listen, Prop, State, h } from '@stencil/core';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { setCssVariable, writeScheme } from '../../foundations/scheme';
import { readMore } from '../../foundations/schemes/read-more';
import { Timer } from '../../foundations/timer';
import { hasOnlyOtherHeight, isMobile } from '../../foundations/viewport';
import { ReadMoreTexts } from './read-more-texts';

/** Folds away what follows a divider. @slot - what always shows, a nuvra-ui-read-more-divider, and one element with the rest */
@Component({ tag: 'nuvra-ui-read-more', styleUrl: 'read-more.css', shadow: true })
export class ReadMore {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** What the button says while the rest is folded away; without it "Read More". */
  @Prop({ reflect: true }) readMoreButtonLabel?: string;
  /** What it says while the rest shows; without it "Read Less". */
  @Prop({ reflect: true }) readLessButtonLabel?: string;
  /** Shows the rest. */
  @Prop({ reflect: true, mutable: true }) expanded = false;
  /** Fades the content out towards the fold. */
  @Prop({ reflect: true }) fadeEffect = true;
  /** False takes the button away once the rest shows. */
  @Prop({ reflect: true }) enableReadLessButton = true;
  /** How many rows of a table in the rest always show. */
  @Prop({ reflect: true }) numberOfVisibleRows = 0;
  /** Folds nothing away on a page that is wider than a phone. */
  @Prop() showOnMobileOnly = false;

  @State() isFoldable = true;
  @State() isHovered = false;

  private texts = ReadMoreTexts.en;
  private content!: HTMLElement;
  private width?: number;
  /** All shows because nothing says where to fold. */
  private lacksDivider = false;
  private readonly waiting = new Timer();
  private readonly observer = new ResizeObserver(() => this.fold());

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, ReadMoreTexts);
    if (this.showOnMobileOnly && !isMobile()) this.onWidth();
    followChildren(this);
  }

  componentWillRender(): void {
    const isWhole = !this.divider();
    if (isWhole && !this.expanded) this.expanded = this.lacksDivider = true;
    else if (!isWhole && this.lacksDivider) {
      this.expanded = !this.isFoldable;
      this.lacksDivider = false;
    }
  }

  componentDidLoad(): void {
    this.observer.observe(this.content);
  }

  componentDidRender(): void {
    this.fold();
  }

  disconnectedCallback(): void {
    this.waiting.cancel();
  }

  @Listen('resize', { target: 'window', passive: true })
  onResize(): void {
    if (!hasOnlyOtherHeight()) this.waiting.start(100, () => this.onWidth());
  }

  /** Another width makes another text: it is folded again. */
  private onWidth(): void {
    if (this.width === innerWidth) return;
    this.width = innerWidth;
    this.isFoldable = !this.showOnMobileOnly || isMobile();
    this.expanded = !this.isFoldable;
  }

  private divider(): globalThis.Element | null {
    return firstElementByTag(this.host, 'nuvra-ui-read-more-divider');
  }

  /** The last row of a table in the rest that always shows. */
  private lastVisibleRow(rest: globalThis.Element | null | undefined): HTMLTableRowElement | undefined {
    const table = [rest, rest?.querySelector('nuvra-ui-table-renderer')]
      .map((element) => element?.shadowRoot?.querySelector('table'))
      .find((found) => found);
    return table?.tBodies[0]?.rows[this.numberOfVisibleRows - 1];
  }

  /** Tells the style sheet where the fold is, and takes what is behind it out of reach. */
  private fold(): void {
    const divider = this.divider();
    const rest = divider?.nextElementSibling as HTMLElement | undefined;
    const row = this.lastVisibleRow(rest);
    const end = row?.getBoundingClientRect().bottom ?? divider?.getBoundingClientRect().top ?? 0;
    setCssVariable(this.host, '--maxContentHeight', `${end - this.content.getBoundingClientRect().top}px`);
    if (rest) rest.inert = !this.expanded && !row;
  }

  render() {
    writeScheme(this, readMore);
    const { expanded, isFoldable } = this;
    const label = expanded
      ? this.readLessButtonLabel || this.texts.readLessButtonLabel
      : this.readMoreButtonLabel || this.texts.readMoreButtonLabel;
    return [
      <div class={classes('container', expanded ? 'open' : this.fadeEffect && 'fade')}>
        <div class={classes('clip')}>
          <div ref={(content) => (this.content = content!)}>
            <slot />
          </div>
        </div>
      </div>,
      isFoldable && (!expanded || this.enableReadLessButton) && (
        <button
          type="button"
          aria-expanded={String(Boolean(expanded))}
          aria-label={label}
          onClick={() => (this.expanded = !expanded)}
          onMouseEnter={() => (this.isHovered = true)}
          onMouseLeave={() => (this.isHovered = false)}
        >
          <nuvra-ui-button
            class={classes('icon')}
            icon={expanded ? 'chevron_small_up' : 'chevron_small_down'}
            size="small"
            inert
          />
          <nuvra-ui-link class={classes('label')} text={label} hideIcon forceHoverStyle={this.isHovered} inert />
        </button>
      ),
    ];
  }
}
