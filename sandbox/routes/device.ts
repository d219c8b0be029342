/*
 * Exposes the simulated phone: its state as JSON and as an event stream, plus small pages for
 * scanning, settings and sharing. A stream sends the current state once and then again at each
 * 'device' event. Both the settings page here and the device route in control.ts change the state
 * first and emit afterwards, so listeners receive the new one.
 */
import { Router } from 'express';
import { escapeHtml, page } from '../page';
import type { Device, World } from '../world';

/** The phone's own state, as its plugins tell it: at once, and at each change. */
export function device(world: World): Router {
  const router = Router();

  router.get('/', (_req, res) => void res.json(world.device));

  router.get('/events', (_req, res) => {
    // The headers go out at once and the response stays open; the blank line after each data line
    // ends one event.
    res.type('text/event-stream').flushHeaders();
    const send = (state: Device) => void res.write(`data: ${JSON.stringify(state)}\n\n`);
    send(world.device);
    world.events.on('device', send);
    // Without this, every closed connection would leave a listener behind that goes on writing to
    // its finished response.
    res.on('close', () => world.events.off('device', send));
  });

  router.get('/scanner', (_req, res) => void res.send(page('Zähler scannen', scanView)));

  router.get('/settings', (req, res) => {
    const { camera } = req.query;
    // Any other value, or none, just shows the page, so opening the settings changes nothing and
    // emits no event.
    if (camera === 'granted' || camera === 'denied') {
      world.device.camera = camera;
      world.events.emit('device', world.device);
    }
    res.send(page('Einstellungen', cameraSetting(world.device.camera === 'granted')));
  });

  router.get('/share', (req, res) => {
    const { url = '' } = req.query as Record<string, string>;
    res.send(page('Teilen', `<label>Link<input readonly value="${escapeHtml(url)}" onfocus="select()"></label>`));
  });

  return router;
}

/** One types what the camera would see. The app's frame around it can cancel. */
const scanView = `
  <form onsubmit="parent.postMessage({ meterResult: { value: this.figures.value } }); return false">
    <label>Die Kamera sieht<input name="figures" inputmode="decimal" placeholder="12345.6" required autofocus></label>
    <button>Erkennen</button>
  </form>
  <button class="quiet" onclick="parent.postMessage({ failure: 'The camera is in use' })">Fehlschlagen</button>`;

/**
 * The link asks for the opposite of the present state: when granted it leads to ?camera=denied,
 * and the reloaded page offers the way back.
 */
const cameraSetting = (granted: boolean) => `
  <p role="status">Die App darf die Kamera ${granted ? '' : 'nicht '}verwenden.</p>
  <a class="button" href="?camera=${granted ? 'denied' : 'granted'}">Kamera ${granted ? 'verbieten' : 'erlauben'}</a>`;
