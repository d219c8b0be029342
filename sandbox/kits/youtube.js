// What the video player needs of YouTube's frame API. The frame is of the page's own origin, so no messages are needed.
(() => {
  // A second load keeps the Player class in use, and doesn't call the ready callback again.
  if (window.YT) return;
  const PlayerState = { UNSTARTED: -1, ENDED: 0, PLAYING: 1, PAUSED: 2, BUFFERING: 3, CUED: 5 };
  const videoNotFound = 100;

  class Player {
    #frame = document.createElement('iframe');
    #video;

    constructor(placeholder, { videoId, host, playerVars, events }) {
      // URLSearchParams would write an undefined value out as the word "undefined".
      const given = Object.entries(playerVars).filter(([, value]) => value !== undefined);
      // Silent once the frame is out of the page, so a destroyed player reports nothing more;
      // events without a handler are passed over.
      const tell = (name, data) => this.#frame.isConnected && events[name]?.({ target: this, data });
      Object.assign(this.#frame, {
        id: placeholder.id,
        title: 'YouTube video player',
        src: `${host}/embed/${encodeURIComponent(videoId)}?${new URLSearchParams(given).toString()}`,
      });
      this.#frame.addEventListener('load', () => {
        // Found only when the frame has loaded. The methods that steer the video need it, so
        // callers have to wait for onReady.
        const video = (this.#video = this.#frame.contentDocument.querySelector('video'));
        if (!video) return tell('onError', videoNotFound);
        video.loop = playerVars.loop === 1 && playerVars.playlist === videoId;
        video.onplay = () => tell('onStateChange', PlayerState.PLAYING);
        // Browsers send a pause right before the end as well; only ENDED should be told then.
        video.onpause = () => video.ended || tell('onStateChange', PlayerState.PAUSED);
        video.onended = () => tell('onStateChange', PlayerState.ENDED);
        // The metadata may have arrived before the frame's load event, and its own event would
        // then never come.
        if (video.readyState) tell('onReady');
        else video.onloadedmetadata = () => tell('onReady');
      });
      placeholder.replaceWith(this.#frame);
    }

    playVideo = () => void this.#video.play().catch(() => {}); // a pause came first
    pauseVideo = () => this.#video.pause();
    mute = () => (this.#video.muted = true);
    unMute = () => (this.#video.muted = false);
    seekTo = (seconds) => (this.#video.currentTime = seconds);
    cueVideoById = () => this.seekTo(0);
    getDuration = () => this.#video.duration;
    getCurrentTime = () => this.#video.currentTime;
    getIframe = () => this.#frame;
    loadModule = () => {}; // the video has no captions
    destroy = () => this.#frame.remove();
  }

  window.YT = { Player, PlayerState };
  window.onYouTubeIframeAPIReady?.();
})();
