/*
 * Offers one and the same clip as a plain file, as the JSON that names its source, and as embed
 * pages that play it. The routes leave out the /sandbox prefix because the router is mounted
 * there, while `file` carries it because browsers ask for it by its whole path.
 */
import { Router } from 'express';
import { escapeHtml } from '../page';
import { Refusal } from '../refusal';

const kits = { root: 'sandbox/kits' };
const file = '/sandbox/video/seconds.webm';

/** A video of 200 seconds: as a file, from the video platform and from YouTube. Every id but "missing" names it. */
export function video(): Router {
  const router = Router();

  router.get('/video/seconds.webm', (_req, res) => res.sendFile('seconds.webm', kits));

  router.get('/video-platform/play/public/v1/video/:id', ({ params }, res) => {
    if (params.id === 'missing') res.status(404).send('Video not found');
    else res.json({ videoSources: { html: { '720p': [{ source: file }] } } });
  });

  router.get('/youtube/iframe_api', (_req, res) => res.sendFile('youtube.js', kits));

  router.get(['/youtube/embed/:id', '/youtube-no-cookie/embed/:id'], ({ params }, res) => {
    const id = String(params['id']);
    // Thrown rather than sent, so that the error handler at the server's end words the answer.
    if (id === 'missing') throw new Refusal(404, 'ERR_NOT_FOUND');
    res.send(`<!doctype html>
      <html lang="de"><title>${escapeHtml(id)}</title>
      <body style="margin: 0; background: #000">
      <video src="${file}" style="position: fixed; width: 100%; height: 100%"
        onclick="this.paused ? this.play() : this.pause()"></video>`);
  });

  return router;
}
