import { Component, Element, Event, type EventEmitter, Prop, State, Watch, h } from '@stencil/core';
import { BrowserChecks } from '../../foundations/browser-checks';
import { classes } from '../../foundations/classes';
import { isWebComponentsDebug } from '../../foundations/debug';
import { type PlaybackProgress, progressOf } from '../videoplayer/progress';
import type { VideoTexts } from '../videoplayer/videoplayer-texts';
import { lookUpVideo } from './video-platform';

/** The part of the video player that plays a file, or a video of the video platform. */
@Component({ tag: 'nuvra-ui-videoplayer-file', styleUrl: 'videoplayer-file.css' })
export class VideoplayerFile {
  @Element() host!: HTMLElement;
  /** file or moving-image. */
  @Prop() type?: string;
  /** The address of the file, or the platform's id of the video. */
  @Prop() source?: string;
  /** Starts by itself, without sound, and loops. */
  @Prop() autoplay?: boolean;
  /** The sound is off. */
  @Prop() isMuted?: boolean;
  /** Plays or pauses. */
  @Prop() isPlaying?: boolean;
  /** A change takes the video to this second. */
  @Prop() seekTime?: number;
  /** The player fills the screen. */
  @Prop() isFullscreen?: boolean;
  /** The player's texts. */
  @Prop() currentLocalization?: VideoTexts;

  @State() resolvedSource?: string;

  /** The video is ready, and this many seconds long. */
  @Event() canPlayEvent!: EventEmitter<number>;
  /** It has started, asked to or by itself. */
  @Event() playEvent!: EventEmitter<void>;
  /** It has paused, asked to or by itself. */
  @Event() pauseEvent!: EventEmitter<void>;
  /** It has moved on. */
  @Event() timeUpdateEvent!: EventEmitter<PlaybackProgress>;
  /** It has reached its end. */
  @Event() endedEvent!: EventEmitter<void>;
  /** The file can't be played, or the platform didn't answer. */
  @Event() errorEvent!: EventEmitter<void>;
  /** Safari's own controls have entered or left full screen. */
  @Event() nativePlayerFullscreenChangeEvent!: EventEmitter<void>;

  private video?: HTMLVideoElement;
  private lookup?: AbortController;
  /** What was last asked of the video or heard from it. Its late echo is no news, and would undo a newer wish. */
  private isKnownToPlay = false;

  connectedCallback(): void {
    if (!this.resolvedSource) void this.resolveSource();
    this.follow();
  }

  disconnectedCallback(): void {
    this.lookup?.abort();
    this.follow();
  }

  componentDidRender(): void {
    const video = this.host.querySelector('video')!;
    if (video !== this.video) this.adopt(video);
  }

  @Watch('type')
  @Watch('source')
  async resolveSource(): Promise<void> {
    const { source } = this;
    this.lookup?.abort();
    this.resolvedSource = undefined;
    if (!source || !this.host.isConnected) return;
    if (!this.isFromPlatform) return void (this.resolvedSource = source);
    const { signal } = (this.lookup = new AbortController());
    try {
      this.resolvedSource = await lookUpVideo(source, signal);
    } catch (error) {
      if (signal.aborted) return;
      if (isWebComponentsDebug) console.log(`MovingImage URL for video ID: ${source} failed to resolve: `, error);
      this.errorEvent.emit();
    }
  }

  @Watch('isPlaying')
  onIsPlaying(): void {
    this.follow();
    if (this.host.isConnected) this.tellPlaying();
  }

  @Watch('isMuted')
  onIsMuted(): void {
    if (this.video) this.video.muted = Boolean(this.isMuted ?? this.autoplay);
  }

  @Watch('seekTime')
  onSeekTime(): void {
    if (this.video && Number.isFinite(this.seekTime)) this.video.currentTime = this.seekTime!;
  }

  private get isFromPlatform(): boolean {
    return this.type === 'moving-image';
  }

  /** Each source gets a video element of its own, which has missed what was asked before. */
  private adopt(video: HTMLVideoElement): void {
    this.video = video;
    video.defaultMuted = Boolean(this.autoplay);
    this.onIsMuted();
    this.follow();
    if (!BrowserChecks.isSafari()) return;
    for (const type of ['webkitbeginfullscreen', 'webkitfullscreenchange'])
      video.addEventListener(type, () => this.nativePlayerFullscreenChangeEvent.emit());
  }

  /** Off the page it rests: a video that plays there is never let go of. */
  private follow(): void {
    const { video } = this;
    this.isKnownToPlay = Boolean(this.isPlaying ?? this.autoplay) && this.host.isConnected;
    if (!video?.querySelector('source')) return;
    if (!this.isKnownToPlay) return video.pause();
    video.play().catch((error: Error) => {
      // a pause that came first is no fault, and a broken file reports itself
      if (error.name === 'NotAllowedError') this.onPlayOrPause();
    });
  }

  private tellPlaying(): void {
    (this.isKnownToPlay ? this.playEvent : this.pauseEvent).emit();
  }

  private readonly onPlayOrPause = (): void => {
    if (!this.resolvedSource) return; // the video before pauses as it is taken away
    const plays = !this.video!.paused;
    if (plays === this.isKnownToPlay) return;
    this.isKnownToPlay = plays;
    this.tellPlaying();
  };

  private readonly onCanPlay = (): void => void this.canPlayEvent.emit(this.video!.duration);

  private readonly onTimeUpdate = (): void =>
    void this.timeUpdateEvent.emit(progressOf(this.video!.currentTime, this.video!.duration));

  private readonly onEnded = (): void => {
    this.video!.load();
    this.endedEvent.emit();
  };

  private readonly onError = ({ target }: globalThis.Event): void => {
    if (!this.isFromPlatform && this.video!.contains(target as Node)) this.errorEvent.emit(); // else it is the video before
  };

  render() {
    const { resolvedSource } = this;
    const autoplay = Boolean(this.autoplay);
    const isSafari = BrowserChecks.isSafari();
    return (
      <video
        key={resolvedSource ?? 'none'}
        class={classes(isSafari && this.isFullscreen && 'fullscreen-safari')}
        src={this.isFromPlatform ? resolvedSource : undefined}
        autoplay={autoplay}
        loop={autoplay}
        playsinline={autoplay}
        preload={isSafari && !autoplay ? 'auto' : 'metadata'}
        controls={isSafari}
        onCanPlay={this.onCanPlay}
        onLoadedMetaData={isSafari ? this.onCanPlay : undefined}
        onTimeUpdate={this.onTimeUpdate}
        onPlay={this.onPlayOrPause}
        onPause={this.onPlayOrPause}
        onEnded={this.onEnded}
        onError={this.onError}
      >
        {resolvedSource && <source src={resolvedSource} type="video/mp4" onError={this.onError} />}
        {this.currentLocalization?.videoTagNotSupported}
      </video>
    );
  }
}
