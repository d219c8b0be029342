import { hostOf } from '../../foundations/hosts';

interface VideoSources {
  videoSources?: { html?: Record<string, { source?: string }[] | undefined> };
}

/** The address of a video of the platform; none if it has no file in 720p. */
export async function lookUpVideo(id: string, signal: AbortSignal): Promise<string | undefined> {
  const address = `${hostOf('video-platform')}/play/public/v1/video/${encodeURIComponent(id)}`;
  const videoSourcesJson = (await (await fetch(address, { signal })).json()) as VideoSources | null;
  return videoSourcesJson?.videoSources?.html?.['720p']?.[0]?.source;
}
