import { Router } from 'express';
import { demandBody, Refusal } from '../refusal';

/** What the supplier's web pages send their forms to, and the captcha services that guard them. */
export function forms(): Router {
  const router = Router();

  /** The captcha's own scripts: the first draws a box to tick into each place, the second does nothing here. */
  router.get('/mtcv1/client/main.js', (_req, res) => {
    res.type('js').send(`
      for (const place of document.querySelectorAll('.mtcaptcha')) {
        place.innerHTML = '<label><input type="checkbox"> Ich bin kein Roboter</label><input type="hidden" name="mtcaptcha-verifiedtoken">';
        const [box, token] = place.querySelectorAll('input');
        box.onchange = () => (token.value = box.checked && mtcaptchaConfig.sitekey ? 'human' : '');
      }`);
  });
  router.get('/mtcv1/client/companion.js', (_req, res) => void res.type('js').send(''));

  router.get('/captcha', (req, res) => {
    if (!req.query['resource-page']) throw new Refusal(400, 'ERR_REQUEST');
    if (req.query['token'] === 'human') res.set('success', 'true');
    res.json({});
  });

  /** The other service watches by itself, and gives a score. */
  router.get('/recaptcha.js', (_req, res) => {
    res.type('js').send(`
      window.grecaptcha = { ready: (then) => then(), render: () => 0, execute: async (_, { action }) => 'human ' + action };`);
  });

  router.post('/recaptcha', (req, res) => {
    const { recaptcha_token: token = '' } = demandBody(req);
    res.json({ google_response: { score: token.startsWith('human ') ? 0.9 : 0.1 } });
  });

  router.post('/:name', (req, res) => {
    if (!Object.keys(demandBody(req)).length) throw new Refusal(400, 'ERR_BODY');
    res.send('Vielen Dank für Ihre Nachricht.');
  });

  return router;
}
