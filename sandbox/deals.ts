/**
 * Builds the teasers for both platforms from common defaults. Each deal spreads its own fields
 * last, so they win over the defaults, and may add further ones such as priority. The finished
 * objects are made once on loading, and the two lists share bundle and thg, so changing either
 * object in place would show in both.
 */
const deal = (
  own: { title: string; content: string; buttonText: string; imageUrl: string } & Record<string, unknown>,
) => ({
  type: 'link',
  link: '',
  showBanner: false,
  bannerText: '',
  transferSession: false,
  hideTeaser: false,
  hideForBusiness: false,
  ...own,
});

/**
 * Replaces the default type and sets no link, so that stays empty.
 */
const thg = deal({
  type: 'thg',
  priority: 2,
  title: 'THG-Prämie',
  content: 'Sie fahren elektrisch?\nHolen Sie sich jedes Jahr Ihre Prämie.',
  buttonText: 'Prämie sichern',
  imageUrl: 'assets/images/deal-slider/thg.png',
  showBanner: true,
  bannerText: 'Für E-Autos',
});

const bundle = deal({
  title: 'Gemeinsam sparen',
  content: 'Verbinden Sie zwei Verträge mit Nuvra Plus.',
  buttonText: 'Vorteile ansehen',
  imageUrl: '/sandbox/pictures/neighbours.svg',
  link: '/tabs/menu/nuvra-plus',
  hideForBusiness: true,
});

const productSwitch = deal({
  type: 'productSwitch',
  priority: 1,
  title: 'Ihr neuer Tarif',
  content: 'Wir haben einen Tarif, der besser zu Ihnen passt.',
  buttonText: 'Tarif wechseln',
  imageUrl: '/sandbox/pictures/wind.svg',
  link: '/content/nuvra-de-zwei/de/produktwechsel/angebote',
});

/**
 * The link is a keyword here, not a path as in the other linked deals.
 */
const heatPump = deal({
  nbaId: 'waermepumpe',
  title: 'Heizen mit Strom',
  content: 'Wir beraten Sie zu Wärmepumpe und Förderung.',
  buttonText: 'Beratung anfragen',
  imageUrl: '/sandbox/pictures/heat-pump.svg',
  link: 'CONTACT_FORM',
  transferSession: true,
});

/** The personal offers of the remote settings. */
export const deals = { NX: [bundle, thg, productSwitch, heatPump], Legacy: [bundle, thg] };
