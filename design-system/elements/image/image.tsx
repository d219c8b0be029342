import { Component, Element, Event, type EventEmitter, Host, Prop, State, Watch, forceUpdate, h } from '@stencil/core';
import { relFor, safeAddress } from '../../foundations/address';
import { followChildren, holds } from '../../foundations/children';
import { classes, states } from '../../foundations/classes';
import { openModalById, whenNear } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { followWidth, unfollowWidth, valueByBreakpoint } from '../../foundations/viewport';
import { buildLinkAriaLabel } from '../link/link-icon-helpers';
import { ImageAriaTexts } from './image-aria-texts';

const placeholderShape = ['var(--placeholderDimensionWidth)', 'var(--placeholderDimensionHeight)'];

/** A picture that suits the page's width, with its caption. @slot violator - a badge on the picture */
@Component({ tag: 'nuvra-ui-image', styleUrl: 'image.css', shadow: true })
export class Image {
  @Element() host!: HTMLElement;

  /** The address of the picture. */
  @Prop() src?: string;
  /** On a phone. */
  @Prop() srcMobile?: string;
  /** On a tablet. */
  @Prop() srcTablet?: string;
  /** On a wide page. */
  @Prop() srcDesktop?: string;
  /** On a very wide page. */
  @Prop() srcDesktopL?: string;

  /** What the picture shows, for those who can't see it. */
  @Prop() alt?: string;
  /** On a phone. */
  @Prop() altMobile?: string;
  /** On a tablet. */
  @Prop() altTablet?: string;
  /** On a wide page. */
  @Prop() altDesktop?: string;
  /** On a very wide page. */
  @Prop() altDesktopL?: string;

  /** The title of the picture. */
  @Prop() titleDefault?: string;
  /** On a phone. */
  @Prop() titleMobile?: string;
  /** On a tablet. */
  @Prop() titleTablet?: string;
  /** On a wide page. */
  @Prop() titleDesktop?: string;
  /** On a very wide page. */
  @Prop() titleDesktopL?: string;

  /** The width as a length; auto leaves it to the picture. */
  @Prop() width = '100%';
  /** On a phone. */
  @Prop() widthMobile?: string;
  /** On a tablet. */
  @Prop() widthTablet?: string;
  /** On a wide page. */
  @Prop() widthDesktop?: string;
  /** On a very wide page. */
  @Prop() widthDesktopL?: string;

  /** A line below the picture. */
  @Prop() caption?: string;
  /** On a phone. */
  @Prop() captionMobile?: string;
  /** On a tablet. */
  @Prop() captionTablet?: string;
  /** On a wide page. */
  @Prop() captionDesktop?: string;
  /** On a very wide page. */
  @Prop() captionDesktopL?: string;
  /** Whose picture it is, beside the caption. */
  @Prop() captionCopyright?: string;
  /** Up to this width, in pixels, it stands below the caption. */
  @Prop() captionVerticalBreakpoint?: number;

  /** A fixed height, which the picture covers. */
  @Prop() height?: string;
  /** A fixed shape, which the picture covers: ratio-1x1, ratio-2x1, ratio-3x1, ratio-4x3, ratio-16x9, … */
  @Prop() aspectRatio?: string;
  /** Covers the element around it. */
  @Prop({ reflect: true }) useAsBackground?: boolean;
  /** How the picture fits a shape that isn't its own, in place of cover. */
  @Prop({ reflect: true }) objectFit?: string;
  /** Which part stays in view then, from left to right. */
  @Prop() positionX = 'center';
  /** Which part stays in view then, from top to bottom. */
  @Prop() positionY = 'center';

  /** Loads the picture only when it comes near the screen. */
  @Prop() lazy = false;
  /** How near, in pixels. */
  @Prop() rootMargin = '100';
  /** What stands between width and height in the addresses, as in 400x300; the room is kept while the picture loads. */
  @Prop() imageDimensionSplitCharacter?: string;

  /** Darkens the picture. */
  @Prop() shadowOnImage = false;
  /** Brightens the picture. */
  @Prop() brightShadowOnImage = false;
  /** Nobody can drag the picture or open its menu. */
  @Prop() preventUserInteraction = false;
  /** top, center or bottom. */
  @Prop() violatorVerticalPosition = 'top';
  /** left, center or right. */
  @Prop() violatorHorizontalPosition = 'left';

  /** The `modal-id` of a modal that it opens. */
  @Prop() openModalId?: string;
  /** Where it leads, as a link. */
  @Prop() linkHref?: string;
  /** The window that the link opens in. */
  @Prop() linkTarget = '_self';
  /** The title of the link. */
  @Prop() linkTitle?: string;
  /** What a screen reader says of the link; without it, where it leads. */
  @Prop() linkAriaLabel?: string;

  @State() isNear = false;

  /** Drawn for the first time, without the picture yet. */
  @Event() imageLoaded!: EventEmitter<void>;
  /** The picture, or another in its place, has loaded. */
  @Event() imageSrcLoaded!: EventEmitter<void>;
  /** Picture or caption was clicked. */
  @Event() imageClick!: EventEmitter<void>;

  private stopWaiting?: () => void;
  private texts = ImageAriaTexts.en;
  private hasViolator = false;

  connectedCallback(): void {
    followWidth(this);
    this.waitUntilNear();
    forceUpdate(this); // it may have been drawn off the page
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
    this.stopWaiting?.();
  }

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, ImageAriaTexts);
    followChildren(this, () => (this.hasViolator = holds(this.host, 'nuvra-ui-violator')));
  }

  componentDidLoad(): void {
    this.imageLoaded.emit();
  }

  @Watch('lazy')
  waitUntilNear(): void {
    this.stopWaiting?.();
    if (!this.lazy || this.isNear) return;
    const margin = parseInt(this.rootMargin);
    this.stopWaiting = whenNear(this.host, Number.isNaN(margin) ? 100 : margin, () => (this.isNear = true));
  }

  /** The value for the page's present width. */
  private suited(name: 'alt' | 'caption' | 'title' | 'width', fallback?: string): string | undefined {
    return valueByBreakpoint(fallback, {
      mobile: this[`${name}Mobile`],
      tablet: this[`${name}Tablet`],
      desktop: this[`${name}Desktop`],
      desktopL: this[`${name}DesktopL`],
    });
  }

  /** Width and height, if the picture's address tells them. */
  private size(): string[] | undefined {
    const { imageDimensionSplitCharacter: between } = this;
    if (!between) return undefined;
    const pattern = RegExp(`(\\d+)${between.replace(/\W/g, '\\$&')}(\\d+)`);
    const sizeIn = (address = '') => pattern.exec(address)?.slice(1);
    const size = sizeIn(this.src);
    return (
      size &&
      valueByBreakpoint(size, {
        mobile: sizeIn(this.srcMobile),
        tablet: sizeIn(this.srcTablet),
        desktop: sizeIn(this.srcDesktop),
        desktopL: sizeIn(this.srcDesktopL),
      })
    );
  }

  private readonly onClick = (): void => {
    if (this.openModalId) openModalById(this.openModalId);
    this.imageClick.emit();
  };

  private readonly onInteraction = (event: Event): void => {
    if (this.preventUserInteraction) event.preventDefault();
  };

  private picture(style: Record<string, string | undefined>) {
    if (!this.host.isConnected) return undefined; // the browser never lets go of a picture that was made off the page
    const isShown = !this.lazy || this.isNear;
    const source = (media: string, address?: string) => isShown && address && <source media={media} srcSet={address} />;
    return [
      <picture>
        {source('(min-width: 1440px)', this.srcDesktopL)}
        {source('(min-width: 1024px) and (max-width: 1439px)', this.srcDesktop || this.src)}
        {source('(min-width: 768px) and (max-width: 1023px)', this.srcTablet)}
        {source('(max-width: 767px)', this.srcMobile)}
        <img
          src={isShown ? this.src : undefined}
          alt={this.suited('alt', this.alt) ?? ''}
          title={this.suited('title', this.titleDefault)}
          style={{ objectPosition: `${this.positionX} ${this.positionY}`, ...style }}
          onLoad={() => this.imageSrcLoaded.emit()}
        />
      </picture>,
      this.shadowOnImage && <span class={classes('shadow')} />,
      this.brightShadowOnImage && <span class={classes('bright-shadow')} />,
    ];
  }

  /** The picture, and around it what makes it a link or a button. */
  private content(picture: unknown) {
    const { linkTarget } = this;
    const linkHref = safeAddress(this.linkHref);
    if (linkHref && !this.useAsBackground)
      return (
        <a
          href={linkHref}
          target={linkTarget}
          rel={relFor(linkTarget)}
          title={this.linkTitle}
          aria-label={this.linkAriaLabel || buildLinkAriaLabel(this.texts, linkHref, false)}
        >
          {picture}
        </a>
      );
    return this.openModalId ? <button type="button">{picture}</button> : picture;
  }

  render() {
    const { aspectRatio, captionCopyright, height, objectFit, useAsBackground } = this;
    const size = this.size();
    const placeholder = this.lazy && size ? placeholderShape : undefined;
    const shape = aspectRatio ? aspectRatio.replace('ratio-', '').split('x') : placeholder;
    const isShaped = useAsBackground || shape;
    const isCovered = isShaped || (this.width && height);
    const width = this.suited('width', this.width);
    const ownWidth = size ? `${size[0]}px` : aspectRatio ? '100%' : 'fit-content';
    const caption = this.suited('caption', this.caption);
    return (
      <Host
        data-state={states(useAsBackground && 'background')}
        style={{
          width: useAsBackground ? undefined : width && width !== 'auto' ? width : ownWidth,
          ...(size && { '--placeholderDimensionWidth': size[0], '--placeholderDimensionHeight': size[1] }),
        }}
        onContextMenu={this.onInteraction}
        onMouseDown={this.onInteraction}
      >
        <div class={classes('image-caption-container')} onClick={this.onClick}>
          <div
            class={classes('image-container', isCovered && 'covered', isShaped && 'shaped')}
            style={useAsBackground ? {} : { height, aspectRatio: shape?.join(' / ') }}
          >
            {this.content(this.picture(isCovered ? { objectFit } : { height }))}
            {this.hasViolator && (
              <div
                class={classes(
                  'image-violator',
                  `v-${this.violatorVerticalPosition}`,
                  `h-${this.violatorHorizontalPosition}`,
                )}
              >
                <slot name="violator" />
              </div>
            )}
          </div>
          {!useAsBackground && (caption || captionCopyright) && (
            <nuvra-ui-caption
              caption={caption}
              copyright={captionCopyright}
              verticalBreakpointWidth={this.captionVerticalBreakpoint}
            />
          )}
        </div>
      </Host>
    );
  }
}
