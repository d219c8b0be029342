import { Component, Event, type EventEmitter, Prop, Watch, h } from '@stencil/core';
import { BrowserChecks } from '../../foundations/browser-checks';
import { classes } from '../../foundations/classes';
import { hostOf } from '../../foundations/hosts';
import { type PlaybackProgress, progressOf } from '../videoplayer/progress';
import { loadYoutubeApi, playerVarsFor, whenYoutubeApiReady } from './youtube-api';

type Player = YT.Player & { loadModule(name: string): void };

/** The part of the video player that plays a video from YouTube. */
@Component({ tag: 'nuvra-ui-youtubeplayer', styleUrl: 'youtubeplayer.css' })
export class Youtubeplayer {
  /** The id of the video. */
  @Prop() source?: string;
  /** Starts by itself, without sound, and loops. */
  @Prop() autoplay?: boolean;
  /** The sound is off. */
  @Prop() isMuted?: boolean;
  /** Plays or pauses. */
  @Prop() isPlaying?: boolean;
  /** A change takes the video to this second. */
  @Prop() seekTime?: number;
  /** The embedded player takes no pointer input. */
  @Prop() hideControls?: boolean;
  /** Shows captions. */
  @Prop() captions = true;
  /** The language of the captions. */
  @Prop() languageCode?: string;
  /** Plays from the host that sets no cookies. */
  @Prop({ reflect: true }) noCookie?: boolean;

  /** The video is ready, and this many seconds long. */
  @Event() canPlayEvent!: EventEmitter<number>;
  /** It has started, asked to or by itself. */
  @Event() playEvent!: EventEmitter<void>;
  /** It has paused, asked to or by itself. */
  @Event() pauseEvent!: EventEmitter<void>;
  /** Where it is, four times a second. */
  @Event() timeUpdateEvent!: EventEmitter<PlaybackProgress>;
  /** It has reached its end. */
  @Event() endedEvent!: EventEmitter<void>;
  /** It can't be played. */
  @Event() errorEvent!: EventEmitter<void>;

  private wrapper?: HTMLElement;
  private embedded?: YT.Player;
  /** The embedded player, once it takes orders. */
  private player?: Player;
  private poll?: ReturnType<typeof setInterval>;
  private stopWaiting?: () => void;
  /** What was last asked of the video or heard from it. Its late echo is no news, and would undo a newer wish. */
  private isKnownToPlay = false;

  connectedCallback(): void {
    this.embed();
  }

  disconnectedCallback(): void {
    this.release();
  }

  componentWillLoad(): void {
    loadYoutubeApi();
  }

  componentDidLoad(): void {
    this.embed();
  }

  /** Also after a move, which no frame survives. */
  @Watch('source')
  embed(): void {
    const { source, wrapper } = this;
    this.release();
    if (!source || !wrapper?.isConnected) return;
    const placeholder = Object.assign(document.createElement('div'), { id: `youtube-player-${source}` });
    wrapper.replaceChildren(placeholder); // not ours to draw: the API puts its frame in its place
    this.stopWaiting = whenYoutubeApiReady(() => {
      this.embedded = new YT.Player(placeholder, {
        videoId: source,
        host: hostOf(this.noCookie ? 'youtube-no-cookie' : 'youtube'),
        playerVars: playerVarsFor(this),
        events: { onReady: this.onReady, onStateChange: this.onStateChange, onError: () => this.errorEvent.emit() },
      });
    });
  }

  private release(): void {
    this.stopWaiting?.();
    clearInterval(this.poll);
    this.embedded?.destroy();
    this.embedded = this.player = undefined;
  }

  @Watch('isPlaying')
  onIsPlaying(): void {
    this.ask(Boolean(this.isPlaying));
  }

  /** It has to start without sound, whatever it has afterwards. */
  @Watch('autoplay')
  startByItself(): void {
    if (!this.autoplay) return;
    this.player?.mute();
    this.player?.playVideo();
    this.onIsMuted();
  }

  @Watch('isMuted')
  onIsMuted(): void {
    if (this.isMuted) this.player?.mute();
    else this.player?.unMute();
  }

  @Watch('seekTime')
  onSeekTime(): void {
    if (!Number.isFinite(this.seekTime)) return;
    this.player?.seekTo(this.seekTime!, true);
    if (!this.isKnownToPlay) this.player?.pauseVideo(); // seeking starts a video that has not begun, or has ended
  }

  @Watch('hideControls')
  onHideControls(): void {
    this.markFrame();
    this.ask(Boolean(this.hideControls || this.isPlaying));
  }

  private markFrame(): void {
    this.player?.getIframe().classList.toggle('hide-controls', Boolean(this.hideControls));
  }

  private ask(toPlay: boolean): void {
    if (toPlay !== this.isKnownToPlay) this.command(toPlay);
    this.tellPlaying();
  }

  private command(toPlay: boolean): void {
    this.isKnownToPlay = toPlay;
    if (!toPlay) this.player?.pauseVideo();
    else if (this.autoplay) this.startByItself();
    else this.player?.playVideo();
  }

  private tellPlaying(): void {
    (this.isKnownToPlay ? this.playEvent : this.pauseEvent).emit();
  }

  private readonly onReady = ({ target }: YT.PlayerEvent): void => {
    const player = (this.player = target as Player);
    this.canPlayEvent.emit(player.getDuration());
    this.poll = setInterval(
      () => this.timeUpdateEvent.emit(progressOf(player.getCurrentTime(), player.getDuration())),
      250,
    );
    this.markFrame();
    if (BrowserChecks.isIosMobileDevice()) player.cueVideoById(this.source!);
    // it has missed what was asked before
    this.onIsMuted();
    if (this.isPlaying || this.autoplay) this.command(this.isPlaying ?? true);
  };

  private readonly onStateChange = ({ data: state }: YT.OnStateChangeEvent): void => {
    const { ENDED, PAUSED, PLAYING } = YT.PlayerState;
    if (state === ENDED && !this.autoplay) this.endedEvent.emit();
    if (state === (this.isKnownToPlay ? PAUSED : PLAYING)) {
      this.isKnownToPlay = state === PLAYING;
      this.tellPlaying();
    }
    this.player?.loadModule('captions');
  };

  render() {
    return <div class={classes('youtube-wrapper')} ref={(wrapper) => (this.wrapper = wrapper)} />;
  }
}
