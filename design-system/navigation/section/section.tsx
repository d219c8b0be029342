import { Component, Element, Prop, Watch, h } from '@stencil/core';
import { configureAll, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { elementsByTag, parentOf } from '../../foundations/dom';
import { chooseScheme, setCssVariable, writeScheme } from '../../foundations/scheme';
import { section } from '../../foundations/schemes/section';
import { toKebab } from '../../foundations/strings';
import { BackgroundVideo } from '../../media/background-video/background-video';

function isInSection(host: Element): boolean {
  for (let up = parentOf(host); up; up = parentOf(up)) if ((up as Element).localName === host.localName) return true;
  return false;
}

/**
 * A band of the page, with its background and a centred column.
 * @slot - the content
 * @slot background-image - a picture behind it
 * @slot background-video - a video behind it
 */
@Component({
  tag: 'nuvra-ui-section',
  styleUrls: ['../../media/background-video/background-video.css', 'section.css'],
  shadow: true,
})
export class Section {
  @Element() host!: HTMLElement;
  /** Its colour; white without one. */
  @Prop({ attribute: 'background-color', reflect: true }) scheme?: string;
  /** The token of that colour, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** No space above the content. */
  @Prop() removeTopSpacing = false;
  /** No space below it. */
  @Prop() removeBottomSpacing = false;
  /** No space beside it. */
  @Prop() fullWidth = false;
  /** The column grows up to 1920 px. */
  @Prop() stretchGrid = false;
  /** It is the page's footer. */
  @Prop() useAsFooter = false;
  /** Its last 80 px have the colour of the next section. */
  @Prop() backgroundOffset = false;
  /** Joins the grids in it without gaps. */
  @Prop() wall = false;
  /** light or dark: the button that pauses the video. */
  @Prop({ reflect: true }) videoControlColor = 'light';
  /** Shows that button. */
  @Prop() videoPlaybackOption = false;

  private sectionInSection = false;
  private readonly video = new BackgroundVideo(this);

  connectedCallback(): void {
    this.video.connect();
  }

  disconnectedCallback(): void {
    this.video.disconnect();
  }

  componentWillLoad(): void {
    this.sectionInSection = isInSection(this.host);
    followChildren(this, () => this.takeChildren());
  }

  private takeChildren(): void {
    if (this.sectionInSection) for (const grid of this.grids) grid.classList.add('ignore-column-gaps');
    configureAll(this.host, ':scope > :is([slot="background-image"], [slot="background-video"])', {
      'use-as-background': true,
    });
    if (this.wall) this.applyWall();
    this.video.load();
  }

  private get grids(): HTMLNuvraUiGridControlElement[] {
    return elementsByTag(this.host, 'nuvra-ui-grid-control');
  }

  componentWillRender(): void {
    this.innerBackground = this.scheme === 'transparent' ? undefined : chooseScheme(this, section).bgColor;
  }

  componentDidLoad(): void {
    this.takeNextColor();
  }

  @Watch('wall')
  applyWall(): void {
    const wall = Boolean(this.wall);
    for (const grid of this.grids)
      Object.assign(grid, {
        removeBottomSpacings: wall,
        removeVerticalGutter: wall,
        removeHorizontalGutter: wall,
        sameHeight: wall,
      });
  }

  @Watch('backgroundOffset')
  takeNextColor(): void {
    if (!this.backgroundOffset) return;
    const sections = Array.from(document.querySelectorAll('nuvra-ui-section'));
    const next = sections.find((_, index) => sections[index - 1] === this.host);
    setCssVariable(this.host, '--nextSectionBackgroundColor', `var(--nuvra-${toKebab(next?.scheme || 'white')})`);
  }

  render() {
    writeScheme(this, section);
    const { backgroundOffset, useAsFooter } = this;
    const Tag = useAsFooter ? 'footer' : 'section';
    return (
      <Tag
        aria-label={useAsFooter ? 'footer-navigation' : undefined}
        class={classes(
          'section-wrapper',
          this.removeTopSpacing && 'remove-top-padding',
          (this.removeBottomSpacing || backgroundOffset) && 'remove-bottom-padding',
          this.fullWidth && 'full-width',
          this.stretchGrid && 'stretch-grid',
          backgroundOffset && 'background-offset',
          this.sectionInSection && 'section-in-section',
        )}
      >
        <slot name="background-image" />
        <slot name="background-video" />
        <div class={classes('section-inner')}>
          {useAsFooter && <div class={classes('footer-separator')} />}
          <slot />
          {this.video.player && this.videoPlaybackOption && this.video.toggle(this.videoControlColor)}
        </div>
      </Tag>
    );
  }
}
