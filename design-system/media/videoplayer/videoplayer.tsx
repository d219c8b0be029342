/*
 * Draws a video player as a stack of layers and connects them to a playback object that takes the
 * decisions. Public methods, keys, clicks and the events of the inner parts lead to calls on that
 * object, which is given the component itself. The resulting state flows back down through the
 * drawing: the YouTube or file part receives what should play or be muted, and answers with events
 * that bubble up to the host. Setup follows a fixed order, because the poster needs the texts and
 * a background decides on autoplay.
 */
import { Component, Element, Event, type EventEmitter, Host, Method, Prop, State, Watch, h } from '@stencil/core';
import { headingTagOrFallback } from '../../elements/headline/headings';
import { BrowserChecks } from '../../foundations/browser-checks';
import { configure, followChildren } from '../../foundations/children';
import { classes, states } from '../../foundations/classes';
import type { VideoSourceType } from '../../foundations/composites';
import { firstElementByTag } from '../../foundations/dom';
import { KeyName, isActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { videoplayer } from '../../foundations/schemes/videoplayer';
import { isTouchDevice } from '../../foundations/viewport';
import { initialState, Playback, type VideoInteraction } from './playback';
import { VideoPlayerTexts } from './videoplayer-texts';

/**
 * The keys have to match what prepareBackground saves; a setting added only here would not be
 * given back when the player stops being a background.
 */
const backgroundSettings = { showErrorMessage: false, hideControls: true, posterImage: true, autoplay: true };

/** Plays a file, a video of the video platform or one from YouTube. @slot image - the poster */
@Component({ tag: 'nuvra-ui-videoplayer', styleUrl: 'videoplayer.css', shadow: true })
export class Videoplayer {
  @Element() host!: HTMLElement;
  /** The colour scheme, red without one. */
  @Prop({ reflect: true }) scheme?: string;
  /** The address of the file, or the id of the video. */
  @Prop() src?: string;
  /** Where the video comes from. */
  @Prop() type: VideoSourceType = 'file';
  /** Plays without sound, over and over, whenever it is in view. */
  @Prop({ mutable: true }) autoplay = false;
  /** No control bar; keys and pointer do nothing. */
  @Prop({ mutable: true }) hideControls?: boolean;
  /** The control bar has no mute button. */
  @Prop() hideMuteButton?: boolean;
  /** A headline over the video. */
  @Prop() headline?: string;
  /** What it is in the page's outline; h3 without it. */
  @Prop() headlineHtmlTag?: string;
  /** Gives it a shadow. */
  @Prop() headlineTextShadow?: boolean;
  /** Covers the element around it, and plays by itself without controls. */
  @Prop() useAsBackground = false;
  /** Shows the poster while the video is stopped. */
  @Prop({ mutable: true }) posterImage?: boolean;
  /** Says so when the video can't be played. */
  @Prop({ mutable: true }) showErrorMessage = true;
  /** Darkens the video. */
  @Prop() shadowOnVideo = false;
  /** YouTube: plays from the host that sets no cookies. */
  @Prop({ reflect: true }) noCookie?: boolean;
  /** YouTube: shows captions. */
  @Prop() captions = true;
  /** YouTube: the language of the captions. */
  @Prop() languageCode?: string;

  /**
   * Stencil redraws when a new object is assigned, not when a field of the old one changes. This
   * class itself only reads it.
   */
  @State() state = initialState;
  /**
   * Affects only the headline, which may show during playback while the pointer is over the
   * player.
   */
  @State() isMouseOver = false;

  /** Drawn for the first time. */
  @Event() videoplayerLoad!: EventEmitter<void>;
  /** What has happened to the playback. */
  @Event() videoplayerInteract!: EventEmitter<VideoInteraction>;

  /**
   * Set by the first drawing; until then there is no media either.
   */
  box?: HTMLElement;
  /**
   * Is handed the component while the fields below are not set yet, so its constructor can't count
   * on them.
   */
  private readonly playback: Playback = new Playback(this);
  private texts = VideoPlayerTexts.en;
  /**
   * Not a State, so changing it draws nothing by itself.
   */
  private hasPoster = false;
  private overlay?: HTMLElement;
  /** What the page had set before the player became a background. */
  private ownSettings?: Partial<typeof backgroundSettings>;

  connectedCallback(): void {
    // Runs again after each move in the page, whereas componentWillLoad runs only once.
    this.playback.connect();
  }

  disconnectedCallback(): void {
    this.playback.disconnect();
  }

  /**
   * Stencil calls no watchers for the initial values, so background and autoplay are prepared by
   * hand. The texts come first, as the poster takes its defaults from them, and the background
   * comes before autoplay, which it may turn on. The listeners are added here because a move would
   * add them twice in connectedCallback.
   */
  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, VideoPlayerTexts);
    followChildren(this, () => this.preparePoster());
    this.prepareBackground();
    this.prepareAutoplay();
    this.listenToParts();
  }

  componentDidLoad(): void {
    // Has to wait for the first drawing, which sets the box.
    this.playback.followVisibility();
    this.videoplayerLoad.emit();
  }

  /** Plays, or goes on playing. */
  @Method()
  async startPlayback(): Promise<void> {
    // The promise settles once the order is given, not when the video really plays.
    this.playback.play();
  }

  /** Holds the video where it is. */
  @Method()
  async pausePlayback(): Promise<void> {
    this.playback.pause();
  }

  /** Ends the playback and rewinds. */
  @Method()
  async stopPlayback(): Promise<void> {
    this.playback.stop();
  }

  @Watch('src')
  @Watch('type')
  beginVideo(): void {
    // Runs once for each changed property, so setting src and then type begins twice.
    this.playback.begin();
  }

  @Watch('autoplay')
  prepareAutoplay(): void {
    // Turning autoplay off calls nothing here; the parts just get the new value with the next
    // drawing.
    if (this.autoplay) this.playback.prepareAutoplay();
  }

  @Watch('useAsBackground')
  prepareBackground(): void {
    const { showErrorMessage, hideControls, posterImage, autoplay } = this;
    if (this.useAsBackground) {
      // Keeps what was saved first. Saving again while already a background would store the
      // background's own values as those of the page. An undefined hideControls is saved as well,
      // and so becomes undefined again later.
      this.ownSettings ??= { showErrorMessage, hideControls, posterImage, autoplay };
      Object.assign(this, backgroundSettings);
    } else {
      // Does nothing for a player that never was a background, since Object.assign skips an
      // undefined source. Otherwise it also overwrites what the page has set on these four in the
      // meantime.
      Object.assign(this, this.ownSettings);
      this.ownSettings = undefined;
    }
  }

  private preparePoster(): void {
    const poster = firstElementByTag(this.host, 'nuvra-ui-image');
    this.hasPoster = poster !== null;
    if (!poster) return;
    // An alt attribute that is present but blank counts as set, so an image marked as decorative
    // stays that way.
    if (!poster.hasAttribute('alt') && !poster.alt) configure(poster, { alt: this.texts.posterAltDefault });
    if (!poster.hasAttribute('title')) configure(poster, { title: this.texts.posterTitleDefault });
    // Takes the first there is of the property, the attribute and the title; a later run keeps
    // that result.
    poster.titleDefault ??= poster.getAttribute('title-default') ?? poster.title;
    configure(poster, { 'use-as-background': true });
  }

  private listenToParts(): void {
    const { playback } = this;
    // The functions are taken off their object and called without it, so they must not depend on
    // how they are called, as arrow functions don't. Play and pause serve both for news and for
    // echoes: the YouTube part answers an order with the same event as a start of its own, so they
    // are also called for what is already the case.
    const reactions = {
      canPlayEvent: playback.takeDuration,
      timeUpdateEvent: playback.takeProgress,
      playEvent: playback.play,
      pauseEvent: playback.pause,
      endedEvent: playback.stop,
      errorEvent: playback.fail,
      nativePlayerFullscreenChangeEvent: playback.readFullscreen,
      playToggleEvent: playback.toggle,
      muteToggleEvent: playback.toggleMute,
      fullscreenToggleEvent: playback.toggleFullscreen,
      seekEvent: playback.seek,
    };
    // The parts sit in the shadow root, and their events bubble to the host. The detail is passed
    // on as the only argument, for instance the length in seconds with canPlayEvent.
    for (const [type, react] of Object.entries(reactions))
      this.host.addEventListener(type, (event) => react((event as CustomEvent<never>).detail));
  }

  /**
   * The element of the part now drawn, YouTube's as well, despite the type named in the query. The
   * drawing never sets seekTime, so a value written to this element isn't overwritten by the next
   * redraw.
   */
  get media(): { seekTime?: number } | undefined {
    return this.box?.querySelector<HTMLNuvraUiVideoplayerFileElement>('.nuvraui-player > *') ?? undefined;
  }

  private get isYoutube(): boolean {
    return this.type === 'youtube';
  }

  private get hasNativeControls(): boolean {
    return BrowserChecks.isSafari() && !this.isYoutube;
  }

  /**
   * Takes both an image in the slot and the setting; either alone shows nothing.
   */
  private get showsPoster(): boolean {
    return this.hasPoster && Boolean(this.posterImage);
  }

  /** With nothing of ours to show, YouTube's own picture and button do. */
  private get isBareYoutube(): boolean {
    return this.isYoutube && !this.showsPoster && !this.headline;
  }

  /**
   * True while a video waits for its first start or a replay. With autoplay only an error makes it
   * true, so a background shows its poster just when the video fails.
   */
  private get isPlaceholder(): boolean {
    return (this.state.isStopped && !this.autoplay && !this.isBareYoutube) || this.state.hasError;
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (this.hideControls) return;
    // These buttons keep Enter and space for themselves: the key falls through to the return, and
    // the browser turns it into a click. The arrow keys still seek from there.
    const hasOwnUse = (event.target as HTMLElement).matches('button.nuvraui-mute, button.nuvraui-fullscreen');
    if (isActivation(event) && !hasOwnUse) this.onToggleKey(event.target as HTMLElement);
    else if (event.key === KeyName.RIGHT) this.playback.skip(1);
    else if (event.key === KeyName.LEFT) this.playback.skip(-1);
    else return;
    // Otherwise the browser would follow up with its own action, such as a click on the focused
    // button that acts a second time, or scrolling on space.
    event.preventDefault();
  };

  private onToggleKey(focused: HTMLElement): void {
    // The play button vanishes on a start, so its key goes the way of its click, which rescues the
    // focus first.
    if (focused.localName === 'nuvra-ui-button') this.onPlayButton();
    else this.playback.toggle();
  }

  private readonly onPlayButton = (): void => {
    this.overlay?.focus({ preventScroll: true }); // the button goes, and would take the focus with it
    this.playback.play();
  };

  private readonly onMediaClick = (): void => {
    // While the video plays, Safari's own controls answer the click, and a toggle on top would
    // work against them.
    if (!this.hideControls && !(this.state.isPlaying && this.hasNativeControls)) this.playback.toggle();
  };

  /**
   * A change between a file and the video platform keeps the same element and only changes its
   * type; a change to or from YouTube replaces it.
   */
  private mediaLayer() {
    const { isFullscreen, isMuted, isPlaying } = this.state;
    const shared = { source: this.src, autoplay: this.autoplay, isMuted, isPlaying, onClick: this.onMediaClick };
    return (
      <div
        key="player"
        role="presentation"
        class={classes(
          'player',
          isFullscreen && 'fullscreen',
          BrowserChecks.isSafari() && 'safari',
          this.hideControls && 'click-event',
          this.isYoutube && BrowserChecks.isIosMobileDevice() && 'iOSYoutubeHack',
          this.showsPoster && this.isPlaceholder && 'placeholder',
          isPlaying && 'playing',
        )}
      >
        {this.isYoutube ? (
          <nuvra-ui-youtubeplayer
            {...shared}
            hideControls={this.hideControls}
            noCookie={this.noCookie}
            languageCode={this.languageCode}
            captions={this.captions}
          />
        ) : (
          <nuvra-ui-videoplayer-file
            {...shared}
            type={this.type}
            isFullscreen={isFullscreen}
            currentLocalization={this.texts}
          />
        )}
      </div>
    );
  }

  /**
   * Gets values but no handlers, so what it asks for has to arrive as one of the events in
   * listenToParts.
   */
  private controlBar() {
    const { state } = this;
    return (
      <nuvra-ui-videoplayer-controls
        key="controls"
        duration={state.duration}
        isFullscreen={state.isFullscreen}
        isMuted={state.isMuted}
        isPlaying={state.isPlaying}
        percentPlayed={state.percentPlayed}
        secondsPlayed={state.secondsPlayed}
        hideMuteButton={this.hideMuteButton}
        hideFullscreenButton={BrowserChecks.isIosMobileDevice()}
        currentLocalization={this.texts}
      />
    );
  }

  private contentLayer() {
    const { hasFinishedPlaying, isPlaying, isStopped } = this.state;
    const { headline, isYoutube, showsPoster } = this;
    const showsYoutubesOwn = isYoutube && !showsPoster;
    // A paused video counts as showing its content; one that plays does so only under the pointer,
    // and never with hidden controls.
    const showsContent = isStopped || !isPlaying || (this.isMouseOver && !this.hideControls);
    // Concerns small grids only. With YouTube the headline stays there just while the video is
    // stopped behind a poster. A file keeps it when paused too, and loses it while playing without
    // the pointer.
    const hidesHeadline = showsYoutubesOwn || (isYoutube && (isPlaying || !isStopped)) || !showsContent;
    // In Safari a file without a poster gets no button, since the native controls have one. With a
    // poster covering them it does.
    const hasButton = this.isPlaceholder && !this.isBareYoutube && (showsPoster || !this.hasNativeControls);
    const label = hasFinishedPlaying ? this.texts.replay : this.texts.play;
    return (
      <div key="content" class={classes('content')}>
        {headline && (
          <div key="headline" class={classes('headline', hidesHeadline && 'invisible-in-small-grids')}>
            <nuvra-ui-headline
              text={headline}
              headlineHtmlTag={headingTagOrFallback(this.headlineHtmlTag, 'h3')}
              textShadow={this.headlineTextShadow}
              alignment="left"
              margin={false}
              scheme={this.scheme}
            />
          </div>
        )}
        {hasButton && (
          <nuvra-ui-button
            key="play"
            class={classes(
              'play-button',
              hasFinishedPlaying && 'video-replay',
              headline && 'centered',
              showsYoutubesOwn && 'invisible-in-small-grids',
            )}
            scheme="darkgreyCarrier"
            icon={hasFinishedPlaying ? 'video_replay' : 'play'}
            ariaLabel={label}
            title={label}
            onClick={this.onPlayButton}
          />
        )}
      </div>
    );
  }

  private overlayLayer() {
    const { isPlaying, isStopped } = this.state;
    // Paused means neither stopped nor playing, so just one of the three state classes applies at
    // a time.
    const paused = this.isYoutube ? 'pause-youtube' : 'pause';
    // Role, tab stop and label go together: with hidden controls nothing is announced as a button
    // that wouldn't react to keys. The tab index is also what allows onPlayButton to put the focus
    // on a div.
    const asButton = { role: 'button', tabindex: 0, 'aria-label': this.texts.togglePlayPause };
    return (
      <div
        key="overlay"
        {...(!this.hideControls && asButton)}
        class={classes(
          'video-wrapper',
          isStopped && 'start',
          isPlaying && 'playing',
          !isStopped && !isPlaying && paused,
          this.hasNativeControls && 'click-event',
          this.shadowOnVideo && 'shadow-overlay',
          this.useAsBackground && 'background-video',
        )}
        ref={(overlay) => (this.overlay = overlay)}
        onClick={this.playback.toggle}
      />
    );
  }

  /**
   * The keys on the layers let each keep its own element while optional neighbours come and go; a
   * mix-up could rebuild the part that is playing.
   */
  render() {
    writeScheme(this, videoplayer);
    // An error removes the control bar, headline and button, but the media layer stays, so that
    // another source can load in it. The message is optional, and the poster remains if there is
    // one.
    const { hasError, isFullscreen } = this.state;
    const { hasNativeControls, hideControls } = this;
    const fullHeight = this.useAsBackground && 'force-full-height';
    return (
      <Host
        data-state={states(this.useAsBackground && 'background')}
        onMouseEnter={() => (this.isMouseOver = true)}
        onMouseLeave={() => (this.isMouseOver = false)}
      >
        <div
          class={classes('videoplayer', hideControls && 'click-event', fullHeight, isTouchDevice() && 'is-touch')}
          tabindex={hasNativeControls && !hideControls ? 1 : -1}
          ref={(box) => (this.box = box)}
          onKeyDown={this.onKeyDown}
        >
          <div class={classes('relative', isFullscreen && 'fullscreen', fullHeight)}>
            <div class={classes('absolute')}>
              {this.mediaLayer()}
              {!hasError && !hideControls && !hasNativeControls && this.controlBar()}
              {this.isPlaceholder && (
                <div key="placeholder" class={classes('placeholder-layer', hasNativeControls && 'click-event')}>
                  {this.showsPoster && <slot name="image" />}
                </div>
              )}
              {!hasError && this.contentLayer()}
              {hasError && this.showErrorMessage && (
                <div key="error" role="alert" class={classes('error', 'semitransparent')}>
                  {this.texts.unableToPlay}
                </div>
              )}
              {this.overlayLayer()}
            </div>
          </div>
        </div>
      </Host>
    );
  }
}
