/*
 * Serves two JSON files of consent wording, one route for each entry of a table. Both pass
 * demandRequestId first, then refuse any request that carries a token header, and finally wrap the
 * plain texts in the nested shape of the answer.
 */
import { Router } from 'express';
import { demandRequestId, Refusal } from '../refusal';

/**
 * Spread into both files, so a change here shows in each answer.
 */
const common = {
  footnoteText: '<p>* Nuvra Energie GmbH, Sandkastenweg 1, 12345 Musterstadt</p>',
  revokeText: '<p>Sie können Ihre Einwilligung jederzeit mit Wirkung für die Zukunft widerrufen.</p>',
};

const files = {
  'optin-config1.json': {
    ...common,
    consentText:
      '<p>Ja, Nuvra* darf mich auf den gewählten Wegen über <b>Angebote zu Strom, Gas und Wärme</b> informieren.</p>',
    optinVersion: 'P-3',
  },
  'optin-config.json': {
    ...common,
    consentText: '<p>Ja, Nuvra* darf mir <b>Angebote per E-Mail und SMS</b> schicken.</p>',
    hiddenConsentText: '<p>Dafür darf Nuvra meine Vertrags- und Verbrauchsdaten auswerten.</p>',
    readMoreLabel: 'Mehr lesen',
    readLessLabel: 'Weniger lesen',
    optinVersion: 'U-2',
  },
};

/** The wording of the marketing consents: two files on the public web site, which must never see a token. */
export function consentTexts(): Router {
  const router = Router();
  for (const [name, texts] of Object.entries(files))
    router.get(`/${name}`, demandRequestId, (req, res) => {
      if (req.get('Authorization') || req.get('id_token')) throw new Refusal(400, 'ERR_REQUEST');
      // Each text becomes an object of its own: optinVersion 'P-3' ends up as
      // properties.elements.optinVersion.value.
      const elements = Object.fromEntries(Object.entries(texts).map(([element, value]) => [element, { value }]));
      res.json({ properties: { elements } });
    });
  return router;
}
