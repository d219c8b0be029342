/*
 * Draws a row of tiles, the pictures behind it and a slot for the items, and keeps all three on
 * the same index. Clicks, focus, keys, swipes, the timer and the page all write activeStageIndex;
 * its watcher brings it into range, marks the active item and moves the row so that its tile can
 * be seen. A change of the window's width drops the measured row, and a delayed layout measures it
 * anew. Stepping runs on a timer of its own, only while autoSlider is set, the stage is in sight
 * and the document isn't hidden.
 */
import { Component, Element, Event, type EventEmitter, Listen, Prop, State, Watch, h } from '@stencil/core';
import { BrowserChecks } from '../../foundations/browser-checks';
import { areSame, followChildren, markActive } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { elementsByTag, whenLaidOut } from '../../foundations/dom';
import { isActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { chooseScheme, setCssVariable, writeScheme } from '../../foundations/scheme';
import { multiContentStage } from '../../foundations/schemes/multi-content-stage';
import { Timer } from '../../foundations/timer';
import { observeVisibility } from '../../foundations/visibility';
import { CarouselTexts } from '../../media/carousel/carousel-texts';
import { type Row, hasMoreAtRight, layOutRow, movedOutToShow, positionOf } from './row';
import { Tile, coverOf } from './tile';

const defaultInterval = 5000;
/** In px. */
const shortestSwipe = 100;

/** The room that the items' promo flags need above the content. */
function getPromoFlagSize(host: Element): 'small' | 'normal' | undefined {
  const flags = elementsByTag(host, 'nuvra-ui-promo-flag');
  if (!flags.length) return undefined;
  // A single flag that isn't small is enough for the normal size.
  return flags.every((flag) => flag.getAttribute('small') && flag.small) ? 'small' : 'normal';
}

/**
 * Several topics in one stage: a row of tiles chooses the picture behind it and the content below it. A child with the
 * slot name static-background-image stands in for the pictures of all items.
 * @slot - the items
 */
@Component({
  tag: 'nuvra-ui-multi-content-stage',
  styleUrls: ['multi-content-stage.css', 'tile.css'],
  shadow: true,
})
export class MultiContentStage {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The token of the content's background, for what stands in it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;
  /** The item that shows, counted from 0. */
  @Prop({ reflect: true, mutable: true }) activeStageIndex = 0;
  /** Steps through the items until the user takes over. */
  @Prop({ mutable: true }) autoSlider?: boolean;
  /** How long each item shows then, in ms; 5000 without it. */
  @Prop() sliderTimer?: number;
  /** Blurs the picture behind the row. */
  @Prop() blurBackground?: boolean;
  /** Tells that there are more tiles than fit. */
  @Prop({ mutable: true }) isSlider?: boolean;

  /**
   * Undefined until the frame has been measured, and also where the tiles simply share the frame;
   * then no widths are set on the row or its tiles.
   */
  @State() row?: Row;
  /** How many tiles have left the frame at its left edge. */
  @State() movedOut = 0;
  /** Off, running, or hurrying to its end because the user has taken over. */
  @State() loadingBar?: 'loading-bar-mode' | 'loading-bar-mode fast-forward';

  /** Drawn for the first time. */
  @Event() mcsLoad!: EventEmitter<void>;
  /** A tile was clicked; the detail is its index. */
  @Event() mcsItemClick!: EventEmitter<number>;

  /**
   * The list as last read; readItems needs it to find the item that was showing.
   */
  private items: HTMLNuvraUiMultiContentStageItemElement[] = [];
  private staticBackground: Element | null = null;
  private promoFlagSize?: string;
  private texts = CarouselTexts.en;
  private frame?: HTMLElement;
  private content?: HTMLElement;
  /**
   * The window width of the last layout; undefined forces a new one.
   */
  private lastWidth?: number;
  private touchStart = 0;
  private isSeen = false;
  private stopObserving?: () => void;
  private readonly layoutTimer = new Timer();
  private readonly stepTimer = new Timer();

  connectedCallback(): void {
    this.stopObserving = observeVisibility(this.host, (isSeen) => this.onSight(isSeen));
    this.resizeHandler();
  }

  /**
   * Forgetting the width matters when the element is put back: resizeHandler would otherwise find
   * it unchanged and skip the layout that was cancelled here.
   */
  disconnectedCallback(): void {
    this.stopObserving?.();
    this.onSight(false);
    this.layoutTimer.cancel();
    this.lastWidth = undefined;
  }

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, CarouselTexts);
    followChildren(this, () => this.readItems(), { deep: true });
  }

  /**
   * The background and the flags are read before the early return, because they can change while
   * the list of items stays the same.
   */
  private readItems(): void {
    const { host, items: known } = this;
    this.staticBackground = host.querySelector('[slot="static-background-image"]');
    this.promoFlagSize = getPromoFlagSize(host);
    const items = elementsByTag(host, 'nuvra-ui-multi-content-stage-item');
    if (areSame(known, items)) return;
    this.items = items;
    // the one that shows stays, wherever it stands now
    const index = items.indexOf(known[this.activeStageIndex]!);
    // If the item that showed is gone, or on the first reading, the index stays as it is and
    // selectStage brings it into range.
    if (index >= 0) this.activeStageIndex = index;
    // More or fewer items can turn the row into a slider or back, so it is measured again; without
    // a width there is nothing to measure, and only the choice is put right.
    if (this.frame?.clientWidth) this.layOut();
    else this.selectStage();
  }

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, multiContentStage).backgroundColor;
    this.isSlider = this.row?.isSlider ?? false;
  }

  componentDidLoad(): void {
    this.mcsLoad.emit();
  }

  /**
   * Brings the index into range: of five items, -1 gives 4 and 7 gives 0; what isn't a number
   * gives 0, and so does an empty stage. Writing the index back may call this watcher once more,
   * which then finds it in range and changes nothing further.
   */
  @Watch('activeStageIndex')
  selectStage(): void {
    const { items, row } = this;
    const asked = Math.trunc(this.activeStageIndex) || 0;
    const index = asked < 0 ? Math.max(0, items.length - 1) : asked < items.length ? asked : 0;
    this.activeStageIndex = index;
    markActive(items, (place) => place === index);
    // Moves the row only as far as needed: with four to a view and none moved out, index 4 moves
    // one tile out, while index 2 leaves the row where it is.
    this.movedOut = row ? movedOutToShow(index, row, this.movedOut) : 0;
  }

  /**
   * When stepping ends, a bar that is still there gets 500 ms to run to its end. The timer that
   * served the steps now takes the bar away.
   */
  @Watch('autoSlider')
  handleAutoSlider(): void {
    if (this.autoSlider) this.restartAutoSlider();
    else if (this.loadingBar) this.stepTimer.start(500, () => (this.loadingBar = undefined));
  }

  /** It rests while nobody can see it. */
  @Listen('visibilitychange', { target: 'document' })
  restartAutoSlider(): void {
    const runs = this.autoSlider && this.isSeen && !document.hidden;
    this.loadingBar = runs ? 'loading-bar-mode' : undefined;
    if (!runs) return this.stepTimer.cancel();
    // Each step is timed singly, so a changed sliderTimer counts from the next one on. Counting
    // past the last item is fine, as selectStage turns it into 0.
    this.stepTimer.start(this.interval(), () => {
      this.activeStageIndex++;
      this.restartAutoSlider();
    });
  }

  /**
   * Zero, negative values and NaN fall back to the default as well.
   */
  private interval(): number {
    return this.sliderTimer && this.sliderTimer > 0 ? this.sliderTimer : defaultInterval;
  }

  private onSight(isSeen: boolean): void {
    // A repeated report must not restart the timer, or the current item would show for longer.
    if (isSeen === this.isSeen) return;
    this.isSeen = isSeen;
    this.restartAutoSlider();
  }

  @Listen('resize', { target: 'window', passive: true })
  resizeHandler(): void {
    // Changes of height alone don't affect the row, so they are ignored.
    if (innerWidth === this.lastWidth) return;
    this.lastWidth = innerWidth;
    // The old widths in px no longer fit, so the tiles go without them until the window has been
    // still for 250 ms.
    this.row = undefined;
    this.movedOut = 0;
    this.layoutTimer.start(250, () => whenLaidOut(this.host, () => this.layOut()));
  }

  /**
   * Needs the frame, which exists only once the stage has been drawn. The choice is made again
   * afterwards, because a different number of tiles per view can call for a different place of the
   * row.
   */
  private layOut(): void {
    if (!this.frame) return;
    this.row = layOutRow(this.items.length, this.frame.clientWidth);
    this.selectStage();
  }

  /**
   * The way by which a tile's focus, key or click takes over. The bar is set to hurry first;
   * switching autoSlider off then lets its watcher remove the bar after a moment.
   */
  private activateItem(index: number): void {
    if (this.loadingBar) this.loadingBar = 'loading-bar-mode fast-forward';
    this.activeStageIndex = index;
    this.selectStage(); // the active one may have been moved out of sight
    this.autoSlider = false;
  }

  private onTileFocus(index: number, { currentTarget, relatedTarget }: FocusEvent): void {
    const tile = currentTarget as HTMLElement;
    const row = tile.parentElement!;
    // Without a relatedTarget the focus came from no other element, as when a script sets it, and
    // the tile is simply chosen.
    const isEntry = relatedTarget !== null && !row.contains(relatedTarget as Node);
    // backwards, the Tab key meets the last tile first, which would take the content away that one comes from
    if (isEntry && tile === row.lastElementChild && index !== this.activeStageIndex && tile.matches(':focus-visible'))
      (row.children[this.activeStageIndex] as HTMLElement).focus();
    else this.activateItem(index);
  }

  /**
   * Any key on a tile takes over, even one that does nothing else. An activating key then leads
   * into the content, which must already be that of this tile.
   */
  private onTileKey(index: number, event: KeyboardEvent): void {
    this.activateItem(index);
    if (!isActivation(event)) return;
    event.preventDefault(); // it would scroll the page
    this.content?.focus();
  }

  private onTileClick(index: number): void {
    this.activateItem(index);
    this.mcsItemClick.emit(index);
  }

  /**
   * While the stage steps, a click on the content counts as one on its tile: it ends the stepping
   * and tells the page. Afterwards such clicks have no effect here.
   */
  private readonly onContentClick = (): void => {
    if (this.autoSlider) this.onTileClick(this.activeStageIndex);
  };

  /**
   * The touch itself ends the stepping, whether or not it becomes a swipe.
   */
  private readonly onTouchStart = ({ changedTouches }: TouchEvent): void => {
    this.autoSlider = false;
    this.touchStart = changedTouches[0]!.screenX;
  };

  private readonly detectSwipe = ({ changedTouches }: TouchEvent): void => {
    const distance = changedTouches[0]!.screenX - this.touchStart;
    // From 200 to 99 the distance is -101, so the index grows by one; exactly 100 is too short.
    // Going past either end is left to selectStage.
    if (Math.abs(distance) > shortestSwipe) this.activeStageIndex -= Math.sign(distance);
  };

  private background(hasBlurFallback: boolean) {
    const { blurBackground, staticBackground } = this;
    // Items without a picture keep an empty place in the list, so that a layer's index is that of
    // its item.
    const pictures = staticBackground
      ? [staticBackground]
      : this.items.map((item) => item.querySelector('[slot="stage-item-background"]'));
    return (
      <div class={classes('background', blurBackground && hasBlurFallback && 'blur-ff')}>
        {pictures.map((picture, index) => (
          <div class={classes('layer', (staticBackground || index === this.activeStageIndex) && 'active')}>
            {coverOf(picture)}
          </div>
        ))}
        {blurBackground && <div class={classes('blur-layer')} />}
      </div>
    );
  }

  /**
   * The button stays in the document when it isn't visible, so it can keep the focus; its click
   * then does nothing, which keeps movedOut in range. Example: in a frame of 1200 px with four to
   * a view, six tiles of 288 px make a row of 1808 px. With one moved out, 1200 + 304 = 1504
   * leaves more at the right; with two, 1808 doesn't.
   */
  private control(side: 'left' | 'right', isVisible: boolean) {
    return (
      <button
        type="button"
        class={classes('control', `control-${side}`, isVisible && 'visible')}
        aria-label={side === 'left' ? this.texts.prev : this.texts.next}
        onClick={() => isVisible && (this.movedOut += side === 'left' ? -1 : 1)}
      >
        <nuvra-ui-icon name={`chevron_bold_${side}`} aria-hidden="true" />
      </button>
    );
  }

  /**
   * Only measured rows get a width and a place. The tiles must stay the row's only children,
   * because onTileFocus looks up the active one by its index.
   */
  private tiles(hasBlurFallback: boolean) {
    const { blurBackground, items, row } = this;
    return (
      <div
        key="row"
        class={classes(
          'row',
          `stages-${items.length}`,
          row?.isSlider && 'slider',
          this.loadingBar,
          !blurBackground && (hasBlurFallback ? 'blur-tiles-ff' : 'blur-tiles'),
        )}
        style={row && { width: `${row.rowWidth}px`, left: `${positionOf(row, this.movedOut)}px` }}
        onTouchStart={this.onTouchStart}
        onTouchEnd={this.detectSwipe}
      >
        {items.map((item, index) => (
          <Tile
            item={item}
            isActive={index === this.activeStageIndex}
            width={row?.tileWidth}
            onFocus={(event) => this.onTileFocus(index, event)}
            onKeyDown={(event) => this.onTileKey(index, event)}
            onClick={() => this.onTileClick(index)}
          />
        ))}
      </div>
    );
  }

  render() {
    writeScheme(this, multiContentStage);
    // Hands the style sheet the same length of time that the timer uses.
    setCssVariable(this.host, '--animationTime', `${this.interval()}ms`);
    const { movedOut, promoFlagSize, row } = this;
    const hasBlurFallback = BrowserChecks.needsBlurFallback();
    return [
      <div class={classes('band', row?.isOversized && 'oversize')}>
        {this.background(hasBlurFallback)}
        <div class={classes('frame', promoFlagSize && `flags-${promoFlagSize}`)} ref={(frame) => (this.frame = frame)}>
          {this.tiles(hasBlurFallback)}
          {row?.isSlider && [this.control('left', movedOut > 0), this.control('right', hasMoreAtRight(row, movedOut))]}
        </div>
      </div>,
      <div
        class={classes('content')}
        role="contentinfo"
        tabindex={-1}
        ref={(content) => (this.content = content)}
        onClick={this.onContentClick}
      >
        <slot />
      </div>,
    ];
  }
}
