import { hostOf } from '../../foundations/hosts';

/** Shared through the window, so that other scripts of the page can wait for the API too. */
interface ApiQueue {
  isReady: boolean;
  callbacks: (() => void)[];
  enqueueOnYoutubeIframeAPIReady(callback: () => void): void;
  /** The API calls it by this name. */
  onYouTubeIframeAPIReady(): void;
}

const queue = window as unknown as ApiQueue;

export function loadYoutubeApi(): void {
  const script = Object.assign(document.createElement('script'), { src: `${hostOf('youtube')}/iframe_api` });
  const [first] = document.scripts;
  if (first) first.before(script);
  else document.head.append(script);

  queue.isReady ??= false;
  queue.callbacks ??= [];
  queue.enqueueOnYoutubeIframeAPIReady = (callback) =>
    queue.isReady ? callback() : void queue.callbacks.push(callback);
  queue.onYouTubeIframeAPIReady = () => {
    queue.isReady = true;
    for (const callback of queue.callbacks.splice(0)) callback();
  };
}

/** Calls back once the API is there; the answer ends the wait. */
export function whenYoutubeApiReady(callback: () => void): () => void {
  queue.enqueueOnYoutubeIframeAPIReady(callback);
  return () => (queue.callbacks = queue.callbacks.filter((waiting) => waiting !== callback));
}

interface Video {
  source?: string;
  autoplay?: boolean;
  captions: boolean;
  languageCode?: string;
}

/** A player without any controls of its own. */
export const playerVarsFor = ({ source, autoplay, captions, languageCode }: Video): YT.PlayerVars => ({
  cc_load_policy: (captions ?? true) ? 1 : 0,
  cc_lang_pref: languageCode ?? undefined,
  autoplay: autoplay ? 1 : 0,
  loop: autoplay ? 1 : 0,
  ...(autoplay && { playlist: source }), // only a list loops, be it one of a single video
  modestbranding: 1,
  controls: 0,
  disablekb: 1,
  rel: 0,
  showinfo: 0,
  fs: 0,
  iv_load_policy: 3,
  playsinline: 0,
});
