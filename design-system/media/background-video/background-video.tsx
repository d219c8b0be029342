import { forceUpdate, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { currentLocalization } from '../../foundations/languages';
import { observeVisibility } from '../../foundations/visibility';
import { BackgroundVideoTexts } from './background-video-texts';

const bars = 'M6 4.5h4v16H6zm8 0h4v16h-4z';
const triangle = 'M7 4.5l13 8-13 8z';

/** The video behind a section or a stage, and the button that pauses it. Its style sheet is `background-video.css`. */
export class BackgroundVideo {
  player: HTMLNuvraUiVideoplayerElement | null = null;
  private isPlaying = true;
  private texts = BackgroundVideoTexts.en;
  private stopObserving?: () => void;

  constructor(private readonly element: { readonly host: HTMLElement }) {}

  /** Before the element is first drawn, and when its content has changed. */
  load(): void {
    const { host } = this.element;
    const player = firstElementByTag(host, 'nuvra-ui-videoplayer');
    this.texts = currentLocalization(host, BackgroundVideoTexts);
    if (player === this.player) return; // the user may have paused it
    this.player = player;
    this.connect();
  }

  /** The player pauses out of view and resumes in view by itself; the button only keeps up. */
  connect(): void {
    this.disconnect();
    if (this.player) this.stopObserving = observeVisibility(this.element.host, (isVisible) => this.show(isVisible));
  }

  disconnect(): void {
    this.stopObserving?.();
  }

  private show(isPlaying: boolean): void {
    if (isPlaying === this.isPlaying) return;
    this.isPlaying = isPlaying;
    forceUpdate(this.element);
  }

  private readonly onClick = (): void => {
    void (this.isPlaying ? this.player?.pausePlayback() : this.player?.startPlayback());
    this.show(!this.isPlaying);
  };

  /** The button, "light" or "dark". */
  toggle(color: string | undefined) {
    return (
      <button
        type="button"
        tabindex={0}
        class={classes('icon-text-wrapper', color === 'dark' ? 'video-control-dark' : 'video-control-light')}
        onClick={this.onClick}
      >
        <svg width="24" height="25" viewBox="0 0 24 25" aria-hidden="true">
          <path d={this.isPlaying ? bars : triangle} />
        </svg>
        <span>{this.isPlaying ? this.texts.play : this.texts.pause}</span>
      </button>
    );
  }
}
