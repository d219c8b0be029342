/*
 * Serves a catalogue of offers in two ways: as JSON under /api/v1, and as the partner's HTML and
 * PDF pages that the details link to. Requests to the JSON side first pass the checks for an id
 * and against credentials, then the route's own checks of its query. Lists show an offer as a
 * short card, and the details build on the same attributes. Nothing is stored between requests.
 */
import { randomInt } from 'node:crypto';
import { type Request, Router } from 'express';
import { catalogue, type Offer } from '../benefits/catalogue';
import { distance } from '../benefits/distance';
import { page } from '../page';
import { pdf } from '../pdf';
import { places } from '../places';
import { demandRequestId, Refusal } from '../refusal';

/** The service that holds the partners' offers, and the partners' own pages. */
export function benefits(): Router {
  const router = Router();
  router.use('/api/v1', api());

  router.get('/partner/:id', (req, res) => {
    const { title, text } = offerOf(req.params.id);
    res.send(page(title, `<p>${text}</p>`));
  });

  router.get('/partner/:id/:file.pdf', (req, res) => {
    res.type('pdf').send(pdf(`${req.params.file}: ${offerOf(req.params.id).title}`));
  });

  return router;
}

function api(): Router {
  const router = Router();
  router.use(demandRequestId, (req, res, next) => {
    // it is a stranger, and must never be shown a token
    if (req.get('Authorization') ?? req.get('id_token')) throw new Refusal(400, 'ERR_CREDENTIALS');
    res.type('application/vnd.api+json');
    next();
  });

  router.get('/orte', (req, res) => {
    const term = demandQuery(req, 'term').trim().toLowerCase();
    // A zip with several cities gives one entry for each. The term may begin the name or the zip,
    // so "5066" and "50667 k" can both find the same place.
    const found = Object.entries(places)
      .flatMap(([zip, cities]) => cities.map((title) => ({ title, zip })))
      .filter(({ title, zip }) => [title, `${zip} ${title}`].some((text) => text.toLowerCase().startsWith(term)));
    res.json({ data: found.map((attributes) => ({ attributes })) });
  });

  // Order matters: the search for places above answers without a client, the routes below only
  // with client=2.
  router.use((req, _res, next) => {
    if (req.query['client'] !== '2') throw new Refusal(403, 'ERR_CLIENT');
    next();
  });

  /** The nearest come first. Without a known place, and for an offer without one, any radius will do. */
  router.get('/adressen', (req, res) => {
    demandQuery(req, 'city');
    const [zip, radius] = [demandQuery(req, 'zip'), Number(demandQuery(req, 'radius'))];
    const { tag } = req.query as Record<string, string>;
    // Written this way round, the test also refuses a radius that is no number. A missing tag
    // means all offers, an empty one is an error.
    if (!(radius > 0) || tag === '') throw new Refusal(400, 'ERR_REQUEST');
    // An unknown distance counts as the radius itself. With a radius of 25, an offer 10 away comes
    // first and one without a place passes as 25, at the end.
    const away = (offer: Offer) => distance(zip, offer.zip ?? '') ?? radius;
    const found = catalogue.filter((offer) => away(offer) <= radius && (!tag || offer.tags.includes(tag)));
    res.json({ data: found.sort((a, b) => away(a) - away(b)).map((offer) => card(req, offer)) });
  });

  router.get('/vorteile', (req, res) => {
    const ids = demandQuery(req, 'ids').split(',');
    // Keeps the order of the catalogue, not that of the ids; unknown ids are left out without an
    // error.
    res.json({ data: catalogue.filter(({ id }) => ids.includes(`${id}`)).map((offer) => card(req, offer)) });
  });

  router.get('/vorteile/:id', (req, res) => void res.json({ data: details(req, offerOf(req.params.id)) }));

  router.get('/gutscheinaktionen/:codeId/:id', (req, res) => {
    const offer = offerOf(req.params.id);
    if (!offer.code || req.params.codeId !== campaignOf(offer)) throw new Refusal(404, 'ERR_NOT_FOUND');
    // The upper limit is exclusive, so four digits from 1000 to 9999 follow the offer's code,
    // drawn anew for each request.
    res.json({ data: { attributes: { code: `${offer.code}-${randomInt(1000, 10_000)}` } } });
  });

  return router;
}

function demandQuery(req: Request, name: string): string {
  const value = req.query[name];
  // A parameter given twice arrives as a list and is refused like a missing one.
  if (typeof value !== 'string') throw new Refusal(400, 'ERR_REQUEST');
  return value;
}

function offerOf(id: string): Offer {
  const offer = catalogue.find((known) => `${known.id}` === id);
  if (!offer) throw new Refusal(404, 'ERR_NOT_FOUND');
  return offer;
}

const flag = (value: unknown) => (value ? '1' : '0');
/**
 * Offer 12 has the campaign "912". The details hand it out as codeId, and the voucher route
 * compares with it.
 */
const campaignOf = ({ id }: Offer) => `9${id}`;
const sandboxOf = (req: Request) => `${req.protocol}://${req.host}/sandbox`;

const card = (req: Request, { id, name, title, tags, bubble = '', top }: Offer) => ({
  id,
  attributes: {
    title,
    singleSRC: `${sandboxOf(req)}/pictures/benefits/${name}.svg`,
    hasBubble: flag(bubble),
    bubbleText: bubble,
    isTop: flag(top),
    tags,
  },
});

/**
 * An offer has either a code or a target link, by the two flags: hasTargetLink is '1' exactly when
 * hasCode is '0'. Missing prices and codes become empty texts, so that the fields are there for
 * every offer.
 */
function details(req: Request, offer: Offer) {
  const { id, subheadline, text, facts, prices, code, files = [] } = offer;
  const partner = `${sandboxOf(req)}/benefits/partner/${id}`;
  const attributes = {
    ...card(req, offer).attributes,
    subheadline,
    shortDescription: `<p>${text}</p>`,
    longDescription: `<ul>${facts.map((fact) => `<li>${fact}</li>`).join('')}</ul>`,
    annotation: '<p>Nicht mit anderen Rabatten kombinierbar. Es gelten die Bedingungen des Partners.</p>',
    multiSRC: files.map((label) => ({ path: `${partner}/${label}.pdf`, label })),
    hasPrice: flag(prices),
    price: prices?.[0] ?? '',
    priceReduced: prices?.[1] ?? '',
    hasTargetLink: flag(!code),
    targetLink: `${partner}?via=nuvra`,
    hasCode: flag(code),
    codeId: code ? campaignOf(offer) : '',
    codeurl: code ? partner : '',
  };
  return { id, attributes };
}
