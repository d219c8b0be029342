/*
 * Serves the page for a forgotten password and the set-up of a second factor. The first is a
 * single form described to formPage. The second shows a code form on GET and, on POST, switches
 * the factor on for the customer named in the cookie, before a page leads back to the app.
 */
import { Router } from 'express';
import { formPage, page, pageToApp, readCookie } from '../page';
import type { World } from '../world';

/** The pages around a sign-in: the forgotten password and the second factor. */
export function ciamSite(world: World): Router {
  const router = Router();

  router.get('/s/login/ForgotPassword', (req, res) => {
    res.send(
      formPage(req, {
        title: 'Passwort vergessen?',
        text: 'Wir schicken Ihnen einen Link, mit dem Sie ein neues Passwort vergeben.',
        fields: { email: 'E-Mail-Adresse' },
        button: 'Link anfordern',
        done: 'Wenn es zu dieser Adresse ein Konto gibt, finden Sie den Link gleich in Ihrem Postfach.',
      }),
    );
  });

  router
    .route('/s/2fa-registration')
    .get((_req, res) => {
      res.send(
        page(
          '2-Faktor-Authentifizierung einrichten',
          `<p>Geben Sie den Code ein, den Ihre Authentifizierungs-App anzeigt.</p>
          <form method="post">
            <label>Code<input name="code" inputmode="numeric" autocomplete="one-time-code" value="123456" required></label>
            <button>Aktivieren</button>
            <a class="button quiet" href="dovezivor://mfa/cancel">Abbrechen</a>
          </form>`,
        ),
      );
    })
    .post((req, res) => {
      // The authorize route in identity.ts sets this cookie. The record is changed in place, so
      // the mfa route in gateway.ts reports the new state at once. If no customer matches, nothing
      // is stored and the same page follows.
      const customer = world.customers[readCookie(req, 'customer')];
      if (customer) customer.mfa = { hasMfaMethodRegistered: true, enabled: true };
      res.send(pageToApp('2-Faktor-Authentifizierung aktiviert', 'dovezivor://mfa/success'));
    });

  return router;
}
