import { Component, Element, Event, type EventEmitter, Listen, Prop, Watch, h } from '@stencil/core';
import { clampHeadingSize } from '../../elements/headline/headings';
import { configure, configureAll, followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { firstElementByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { chooseScheme, findSchemeName, setCssVariable, writeScheme } from '../../foundations/scheme';
import { button } from '../../foundations/schemes/button';
import { headline } from '../../foundations/schemes/headline';
import { link } from '../../foundations/schemes/link';
import { stage } from '../../foundations/schemes/stage';
import { scrollToElement } from '../../foundations/scroll';
import { withLineBreaks } from '../../foundations/strings';
import { followWidth, isMobile, isTouchDevice, unfollowWidth } from '../../foundations/viewport';
import { BackgroundVideo } from '../../media/background-video/background-video';
import { StageTexts } from './stage-texts';

/** What the page's fixed bars take of the window, in px. */
async function measureBars(): Promise<number> {
  const heights = [
    await document.querySelector('nuvra-ui-navigation')?.updateNavigationHeight(),
    await document.querySelector('nuvra-ui-third-level-navigation')?.updateHeight(),
    await document.querySelector('nuvra-ui-bottom-drawer')?.getHeight(),
  ];
  return heights.reduce<number>((sum, height) => sum + (height || 0), 0);
}

/**
 * The large picture or video at the top of a page.
 * @slot image - the picture
 * @slot video - a video player in its place
 * @slot violator - a badge in a corner
 * @slot headline - the headline
 * @slot cta - buttons and links
 */
@Component({
  tag: 'nuvra-ui-stage',
  styleUrls: ['../../media/background-video/background-video.css', '../calls-to-action.css', 'stage.css'],
  shadow: true,
})
export class Stage {
  @Element() host!: HTMLElement;
  /** white or red. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of the box's background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** Sets the content in a coloured box. */
  @Prop({ reflect: true }) enableContentOnBackground = false;
  /** The picture shines through that box, blurred. */
  @Prop({ reflect: true }) enableBlurredBackground = false;
  /** top or bottom; without it the content stands in the middle. */
  @Prop() contentPosition?: string;
  /** narrow, normal or wide. */
  @Prop({ mutable: true }) contentWidth = 'normal';
  /** Only right has an effect. */
  @Prop() alignment = 'right';
  /** A line below the headline, as markup; a typed \n begins a new line. */
  @Prop({ mutable: true }) subheadlineText?: string;
  /** What the headline is in the page's outline. */
  @Prop() headlineHtmlTag?: string;
  /** Fills the first screen, below the page's bars. */
  @Prop() fullHeight = false;
  /** The height of those bars in px; without it they are measured. */
  @Prop() headerHeight?: number;
  /** The button that leads below a stage of full height: light or dark. */
  @Prop({ reflect: true }) indicatorColor = 'light';
  /** left or right. */
  @Prop() violatorHorizontalPosition = 'left';
  /** The button that pauses the video: light or dark. */
  @Prop({ reflect: true }) videoControlColor = 'light';
  /** Shows that button everywhere, not only on phones and touch screens. */
  @Prop() videoPlaybackOption = false;

  /** Drawn for the first time. */
  @Event() stageLoad!: EventEmitter<void>;

  private readonly video = new BackgroundVideo(this);
  private headline: HTMLNuvraUiHeadlineElement | null = null;
  private violator?: { size: string | null };
  private hasHeadlineShadow = false;
  private ownHeadlineScheme?: string;
  private heightAdjustment?: number;
  private label = StageTexts.en;

  connectedCallback(): void {
    followWidth(this);
    this.video.connect();
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
    this.video.disconnect();
  }

  componentWillLoad(): void {
    this.label = currentLocalization(this.host, StageTexts);
    followChildren(this, () => this.readContent());
  }

  private readContent(): void {
    const { host } = this;
    const violator = firstElementByTag(host, 'nuvra-ui-violator');
    this.violator = violator ? { size: violator.getAttribute('size') } : undefined;
    this.video.load();
    configureAll(host, ':scope > nuvra-ui-videoplayer', { 'use-as-background': true });
    const headline = firstElementByTag(host, 'nuvra-ui-headline');
    if (headline === this.headline) return; // its settings are ours by now
    this.headline = headline;
    this.ownHeadlineScheme = headline?.scheme;
    this.hasHeadlineShadow = Boolean(headline?.textShadow);
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, stage).contentBoxBackgroundColor;
    this.contentWidth ||= 'normal';
    this.subheadlineText = withLineBreaks(this.subheadlineText);
    configure(firstElementByTag(this.host, 'nuvra-ui-image'), {
      'aspect-ratio': isMobile() ? 'ratio-1x1' : 'ratio-2x1',
      'use-as-background': true,
    });
    this.configureHeadline();
    this.passSchemeToChildrenAndHandleSlottedComponents();
  }

  componentDidLoad(): void {
    if (this.headerHeight) this.updateHeaderHeightCSSVariable(this.headerHeight);
    if (this.fullHeight) void this.handleHeightCalculation();
    this.stageLoad.emit();
  }

  @Listen('resize', { target: 'window', passive: true })
  @Watch('fullHeight')
  async handleHeightCalculation(): Promise<void> {
    if (this.headerHeight) return;
    this.heightAdjustment = this.fullHeight ? await measureBars() : 0;
    if (!this.headerHeight) this.updateHeaderHeightCSSVariable(this.heightAdjustment);
  }

  @Watch('headerHeight')
  updateHeaderHeightCSSVariable(height: number | undefined): void {
    setCssVariable(this.host, '--header-height', `${Number.isInteger(height) ? height : 0}px`);
  }

  private configureHeadline(): void {
    const { headline: slotted } = this;
    if (!slotted) return;
    const onPicture = this.scheme || 'white';
    const inBox = (!this.scheme && this.ownHeadlineScheme) || findSchemeName(this.innerBackground, headline);
    configure(slotted, {
      size: clampHeadingSize(['h1', 'h2', 'h3'], slotted.size),
      alignment: 'right',
      scheme: this.enableContentOnBackground ? inBox : onPicture,
      'text-shadow': this.hasHeadlineShadow && !this.enableContentOnBackground,
      'headline-html-tag': (slotted.slot === 'headline' && this.headlineHtmlTag) || undefined,
    });
  }

  private passSchemeToChildrenAndHandleSlottedComponents(): void {
    const { host, innerBackground } = this;
    if (!this.scheme || !this.enableContentOnBackground) return;
    configureAll(host, 'nuvra-ui-button', { scheme: findSchemeName(innerBackground, button), 'button-on-image': null });
    configureAll(host, 'nuvra-ui-headline', { scheme: findSchemeName(innerBackground, headline) });
    configureAll(host, 'nuvra-ui-link', { scheme: findSchemeName(innerBackground, link) });
  }

  private readonly handleIndicatorClick = (): void => {
    const { heightAdjustment, host } = this;
    const bars = Number.isInteger(heightAdjustment) ? heightAdjustment! : innerHeight - host.offsetHeight;
    void scrollToElement(host, { targetPosition: 'end', offset: host.offsetHeight + bars });
  };

  private content() {
    const { enableContentOnBackground: hasBox, subheadlineText } = this;
    const alignment = this.alignment === 'right' && 'alignment-right';
    return (
      <div
        class={classes(
          'content',
          this.contentWidth,
          hasBox && 'has-colored-background',
          hasBox && this.enableBlurredBackground && 'is-blurred-background',
          alignment,
        )}
      >
        <slot name="headline" />
        {subheadlineText && (
          <div
            key="subheadline"
            class={classes('subheadline', this.hasHeadlineShadow && !hasBox && 'shadow', alignment)}
            innerHTML={clean(subheadlineText)}
          />
        )}
        <div class={classes('cta', alignment)}>
          <slot name="cta" />
        </div>
      </div>
    );
  }

  private indicator() {
    return (
      <button
        key="indicator"
        type="button"
        class={classes('indicator', this.indicatorColor === 'dark' ? 'dark' : 'light')}
        aria-label={this.label}
        onClick={this.handleIndicatorClick}
      >
        <svg viewBox="0 0 48 48" aria-hidden="true">
          <path d="M24 1C3.5 1 1 3.5 1 24s2.5 23 23 23 23-2.5 23-23S44.5 1 24 1zM15 20l9 9 9-9" />
        </svg>
      </button>
    );
  }

  render() {
    const { subheadlineColor } = writeScheme(this, stage);
    const { fullHeight, video, violator } = this;
    const isOnPicture = !this.enableContentOnBackground && this.scheme !== 'red';
    const color = this.enableContentOnBackground ? 'contentBoxSubheadlineColor' : subheadlineColor;
    setCssVariable(this.host, '--subheadlineColor', `var(--${color})`);
    const hasToggle = video.player && (this.videoPlaybackOption || isMobile() || isTouchDevice());
    return (
      <div
        class={classes(
          'stage',
          this.contentPosition,
          fullHeight && 'full-height',
          violator && 'has-violator',
          violator?.size && `violator-${violator.size}`,
        )}
      >
        <div class={classes('image-layer', isOnPicture && 'behind-white')}>
          <slot name="image" />
        </div>
        {video.player && (
          <div class={classes('video-layer')}>
            <slot name="video" />
          </div>
        )}
        <div class={classes('content-wrapper')}>
          {violator && (
            <div class={classes('violator', this.violatorHorizontalPosition)}>
              <slot name="violator" />
            </div>
          )}
          {this.content()}
        </div>
        {hasToggle && video.toggle(this.videoControlColor)}
        {fullHeight && this.indicator()}
      </div>
    );
  }
}
