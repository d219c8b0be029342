import screenfull from 'screenfull';
import { BrowserChecks } from '../../foundations/browser-checks';
import { randomId } from '../../foundations/strings';
import { isMobile, isTouchDevice } from '../../foundations/viewport';
import { observeVisibility } from '../../foundations/visibility';
import type { PlaybackProgress } from './progress';

export type VideoInteraction =
  | 'play'
  | 'pause'
  | 'stop'
  | 'mute'
  | 'unmute'
  | 'seek'
  | 'enterFullscreen'
  | 'exitFullscreen';

export const initialState = {
  isPlaying: false,
  /** At its start or its end, as against paused. */
  isStopped: true,
  hasFinishedPlaying: false,
  hasError: false,
  isMuted: false,
  isFullscreen: false,
  duration: 0,
  secondsPlayed: 0,
  percentPlayed: 0,
};

export type PlaybackState = typeof initialState;

interface Player {
  readonly host: HTMLElement;
  readonly autoplay: boolean;
  readonly useAsBackground: boolean;
  readonly videoplayerInteract: { emit(interaction: VideoInteraction): unknown };
  /** What fills the screen. */
  readonly box?: HTMLElement;
  /** What plays the video. */
  readonly media?: { seekTime?: number };
  state: PlaybackState;
}

const activePlayerChange = 'activePlayerChange';
const secondsPerSkip = 5;

/** What a player does, whoever asks for it: a button, a key, the page, another player, or the video itself. */
export class Playback {
  private readonly id = randomId();
  private isPausedOutOfViewport = false;
  private stopObserving?: () => void;

  constructor(private readonly player: Player) {}

  connect(): void {
    this.disconnect();
    if (!this.player.host.isConnected) return;
    document.addEventListener(activePlayerChange, this.onActivePlayerChange);
    if (screenfull.isEnabled) screenfull.on('change', this.readFullscreen);
    this.followVisibility();
  }

  /** Begins with a report of how things stand. Not before the player is drawn: it may yet turn out to be a background. */
  followVisibility(): void {
    this.stopObserving?.();
    if (this.player.box) this.stopObserving = observeVisibility(this.player.host, this.onVisibility);
  }

  disconnect(): void {
    document.removeEventListener(activePlayerChange, this.onActivePlayerChange);
    if (screenfull.isEnabled) screenfull.off('change', this.readFullscreen);
    this.stopObserving?.();
  }

  private get state(): PlaybackState {
    return this.player.state;
  }

  private set(change: Partial<PlaybackState>): void {
    this.player.state = { ...this.state, ...change };
  }

  private tell(interaction: VideoInteraction): void {
    this.player.videoplayerInteract.emit(interaction);
  }

  /** Browsers let a video start by itself only without sound. */
  prepareAutoplay(): void {
    this.set({ isMuted: true, isPlaying: true });
    this.followVisibility();
  }

  readonly play = (): void => {
    const starts = !this.state.isPlaying; // else it is the video's echo, or the like
    if (starts) this.tell('play');
    this.set({ isPlaying: true, isStopped: false });
    document.dispatchEvent(new CustomEvent(activePlayerChange, { detail: this.id, bubbles: true }));
    const isIosPhone = isMobile() && isTouchDevice() && BrowserChecks.isIosMobileDevice();
    if (starts && isIosPhone && !this.player.useAsBackground && !this.isPausedOutOfViewport) this.enterFullscreen();
  };

  readonly pause = (): void => {
    if (this.state.isPlaying) this.tell('pause');
    this.set({ isPlaying: false });
  };

  readonly toggle = (): void => (this.state.isPlaying ? this.pause() : this.play());

  readonly stop = (): void => {
    if (this.state.isFullscreen) this.leaveFullscreen();
    this.isPausedOutOfViewport = false;
    this.set({
      hasError: false,
      hasFinishedPlaying: true,
      isPlaying: false,
      isStopped: true,
      secondsPlayed: 0,
      percentPlayed: 0,
    });
    this.seekTo(0);
    this.tell('stop');
  };

  /** What is known of the video before holds no more; whoever was playing goes on with the new one. */
  readonly begin = (): void => {
    const { isFullscreen, isMuted, isPlaying } = this.state;
    this.set({ ...initialState, isFullscreen, isMuted, isPlaying, isStopped: !isPlaying });
  };

  readonly fail = (): void => this.set({ hasError: true, isStopped: true });

  readonly toggleMute = (): void => {
    this.set({ isMuted: !this.state.isMuted });
    this.tell(this.state.isMuted ? 'mute' : 'unmute');
  };

  /** The video is ready. An error that was told meanwhile is that of the one before. */
  readonly takeDuration = (duration: number): void => {
    this.set({ duration, hasError: false });
    if (duration === 0) this.fail();
  };

  readonly takeProgress = ({ percent, seconds }: PlaybackProgress): void =>
    this.set({ percentPlayed: percent, secondsPlayed: seconds });

  readonly seek = (progress: PlaybackProgress): void => {
    this.takeProgress(progress);
    this.seekTo(progress.seconds);
    this.tell('seek');
  };

  /** On (1) or back (-1). Progress comes in whole percent, so in a long video a few seconds would be rounded away. */
  skip(direction: 1 | -1): void {
    const { duration, secondsPlayed } = this.state;
    const onePercent = duration / 100;
    const step = secondsPerSkip > onePercent / 2 ? secondsPerSkip : onePercent;
    this.seekTo(Math.max(0, Math.min(secondsPlayed + direction * step, duration)));
  }

  private seekTo(seconds: number): void {
    const { media } = this.player;
    if (!media) return;
    media.seekTime = undefined; // only a change is heard, and the same second may be asked for again
    media.seekTime = seconds;
  }

  readonly toggleFullscreen = (): void => (this.state.isFullscreen ? this.leaveFullscreen() : this.enterFullscreen());

  /** The page's full screen may be another player's. */
  readonly readFullscreen = (): void =>
    this.set({ isFullscreen: Boolean(this.player.host.shadowRoot?.fullscreenElement) });

  private enterFullscreen(): void {
    if (!screenfull.isEnabled || !this.player.box) return;
    screenfull.request(this.player.box).catch((error: unknown) => console.warn('Full screen was refused.', error));
    this.tell('enterFullscreen');
  }

  private leaveFullscreen(): void {
    if (!screenfull.isEnabled) return;
    void screenfull.exit();
    this.tell('exitFullscreen');
  }

  private readonly onActivePlayerChange = (event: Event): void => {
    const isOther = (event as CustomEvent<string>).detail !== this.id;
    if (isOther && this.state.isPlaying && !this.player.autoplay) this.pause();
  };

  private readonly onVisibility = (isVisible: boolean): void => {
    if (isVisible) {
      if (this.player.autoplay || this.isPausedOutOfViewport) this.play();
      this.isPausedOutOfViewport = false;
    } else if (this.state.isPlaying && !this.state.isFullscreen) {
      this.pause();
      this.isPausedOutOfViewport = true;
    }
  };
}
