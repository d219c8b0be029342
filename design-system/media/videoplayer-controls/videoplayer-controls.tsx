import { Component, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { formatSeconds } from '../../foundations/dates';
import { formatPlaceholders } from '../../foundations/strings';
import { type PlaybackProgress, progressAt } from '../videoplayer/progress';
import { VideoPlayerTexts, type VideoTexts } from '../videoplayer/videoplayer-texts';

const time = (seconds?: number) => formatSeconds(Number.isFinite(seconds) ? seconds! : 0);

/** The control bar of the video player. It shows what it is told, and reports what is asked of it. */
@Component({ tag: 'nuvra-ui-videoplayer-controls', styleUrl: 'videoplayer-controls.css' })
export class VideoplayerControls {
  /** The length of the video, in seconds. */
  @Prop() duration?: number;
  /** The player fills the screen. */
  @Prop() isFullscreen?: boolean;
  /** The sound is off. */
  @Prop() isMuted?: boolean;
  /** The video plays. */
  @Prop() isPlaying?: boolean;
  /** How much is played, from 0 to 100. */
  @Prop() percentPlayed?: number;
  /** The same in seconds. */
  @Prop() secondsPlayed?: number;
  /** Leaves the mute button out. */
  @Prop() hideMuteButton?: boolean;
  /** Leaves the full screen button out. */
  @Prop() hideFullscreenButton?: boolean;
  /** The player's texts. */
  @Prop() currentLocalization?: VideoTexts;

  /** The play button was clicked. */
  @Event() playToggleEvent!: EventEmitter<void>;
  /** The mute button was used. */
  @Event() muteToggleEvent!: EventEmitter<void>;
  /** The full screen button was used. */
  @Event() fullscreenToggleEvent!: EventEmitter<void>;
  /** The progress bar was clicked at this place. */
  @Event() seekEvent!: EventEmitter<PlaybackProgress>;

  /** A click without a place comes from a key, which the player has already answered. */
  private readonly onPlay = ({ clientX, clientY }: MouseEvent): void => {
    if (clientX || clientY) this.playToggleEvent.emit();
  };

  private readonly onSeek = ({ clientX, currentTarget }: MouseEvent): void => {
    const { left, width } = (currentTarget as HTMLElement).getBoundingClientRect();
    const share = Math.min(Math.max((clientX - left) / width, 0), 1);
    this.seekEvent.emit(progressAt(share * 100, this.duration ?? 0));
  };

  private button(name: string, title: string, icon: string, onClick: (event: MouseEvent) => void) {
    return (
      <button key={name} type="button" class={classes('button', name)} title={title} onClick={onClick}>
        <nuvra-ui-icon name={icon} noSpace={false} title={title} aria-hidden="true" />
      </button>
    );
  }

  render() {
    const { isFullscreen, isMuted, isPlaying } = this;
    const texts = this.currentLocalization ?? VideoPlayerTexts.en;
    const percent = this.percentPlayed || 0;
    const played = formatPlaceholders(texts.percentPlayed, String(percent));
    return (
      <div class={classes('controls', isFullscreen && 'fullscreen')}>
        {this.button('play', texts.togglePlayPause, isPlaying ? 'pause' : 'play', this.onPlay)}
        <div class={classes('progress-bar')}>
          <progress max={100} value={percent} tabindex={0} aria-label={played} onClick={this.onSeek}>
            {played}
          </progress>
          <span class={classes('progress-bar-time')}>{`${time(this.secondsPlayed)}/${time(this.duration)}`}</span>
        </div>
        {!this.hideMuteButton &&
          this.button('mute', texts.toggleMute, isMuted ? 'volume_mute' : 'volume_normal', () =>
            this.muteToggleEvent.emit(),
          )}
        {!this.hideFullscreenButton &&
          this.button('fullscreen', texts.toggleFullscreen, isFullscreen ? 'fullscreen_exit' : 'fullscreen_enter', () =>
            this.fullscreenToggleEvent.emit(),
          )}
      </div>
    );
  }
}
