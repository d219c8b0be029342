/** How much of a video is played. */
export interface PlaybackProgress {
  /** 0 to 100. */
  percent: number;
  seconds: number;
}

export const progressAt = (percent: number, duration: number): PlaybackProgress => ({
  percent,
  seconds: (percent / 100) * duration,
});

/** In whole percent. Before its length is known, and in a live stream, nothing counts as played. */
export const progressOf = (currentTime: number, duration: number): PlaybackProgress =>
  duration > 0 && Number.isFinite(duration)
    ? progressAt(Math.round((100 / duration) * currentTime), duration)
    : progressAt(0, 0);
