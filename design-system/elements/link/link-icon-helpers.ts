import { formatPlaceholders } from '../../foundations/strings';
import type { LinkTexts } from './link-aria-texts';

export const DEFAULT_LINK_ICON = 'arrow_right';

const maps = 'maps.google';

/** The first address that fits decides. */
const services: [part: string, icon: string][] = [
  ['twitter.', 'social_twitter'],
  ['youtube.', 'social_youtube'],
  ['youtu.be', 'social_youtube'],
  ['facebook.', 'social_facebook'],
  ['fb.me', 'social_facebook'],
  ['instagram.', 'social_instagram'],
  ['linkedin.', 'social_linked_in'],
  ['lnkd.in', 'social_linked_in'],
  ['pinterest.', 'social_pinterest'],
  ['snapchat.', 'social_snapchat'],
  [maps, 'location'],
  ['spotify', 'social_spotify'],
  ['connect.', 'social_connect'],
  ['tiktok.com', 'social_tiktok'],
  ['xing.', 'social_xing'],
  ['kununu.', 'social_kununu'],
];

/** The icon that tells where an address leads. One on the page's own host has none, except on a link. */
export function linkIconForHref(
  href: string | undefined,
  download: boolean,
  kind: 'link' | 'button',
): string | undefined {
  const plain = kind === 'link' ? DEFAULT_LINK_ICON : undefined;
  if (!href) return plain;
  const address = href.toLowerCase();
  if (address.startsWith('tel:')) return 'phone';
  if (address.startsWith('mailto:')) return 'notification';
  if (address.startsWith('file://') || download) return 'download';
  const service = services.find(([part]) => address.includes(part));
  if (service) return service[1];
  const { host } = Object.assign(document.createElement('a'), { href });
  return host === location.host ? plain : 'link_external';
}

/** The class for links to a map. */
export const linkStyleForHref = (href: string | undefined): string | undefined =>
  href?.toLowerCase().includes(maps) ? 'maps-link' : undefined;

/** What a screen reader says of a link without a label of its own. */
export function buildLinkAriaLabel(
  { ariaLabel: texts }: { ariaLabel: LinkTexts },
  href: string | undefined,
  download: boolean,
): string {
  if (href?.startsWith('tel:')) return formatPlaceholders(texts.phone, href.replace('tel:', ''));
  if (href?.startsWith('mailto:')) return formatPlaceholders(texts.mail, href.replace('mailto:', ''));
  if (href && (href.startsWith('file:') || download))
    return formatPlaceholders(texts.download, href.replace('file://', ''));
  return formatPlaceholders(texts.default, href);
}
