import { hostOf } from '../../foundations/hosts';
import { formatPlaceholders, stripProtocol } from '../../foundations/strings';

/** One way to reach a person, as the settings of a link. */
export interface Channel {
  href: string;
  target: string;
  /** As markup. */
  text: string;
  icon?: string;
  ariaLabel?: string;
}

const asMarkup = (textContent: string) => Object.assign(document.createElement('span'), { textContent }).innerHTML;

/** A postal address with commas between its lines, which leads to a map. */
export const addressChannel = (address: string): Channel => ({
  href: `${hostOf('maps-search')}/?q=${encodeURIComponent(address)}`,
  target: '_blank',
  text: asMarkup(address).replaceAll(',', '<br>'),
});

const direct = {
  mail: { prefix: 'mailto:', target: '_blank', icon: 'notification' },
  phone: { prefix: 'tel:', target: '_self', icon: 'phone' },
  fax: { prefix: 'fax:', target: '_self', icon: 'fax' },
};

/** A mail address or a number. `label` is what a screen reader says, with {0} for the value. */
export function directChannel(kind: keyof typeof direct, value: string, label: string, text?: string): Channel {
  const { prefix, ...link } = direct[kind];
  return { ...link, href: prefix + value, text: text || asMarkup(value), ariaLabel: formatPlaceholders(label, value) };
}

const networkIcons = {
  facebook: 'social_facebook',
  linkedin: 'social_linked_in',
  twitter: 'social_twitter',
  instagram: 'social_instagram',
};

export type Network = keyof typeof networkIcons;
export const networks = Object.keys(networkIcons) as Network[];

export const profileChannel = (network: Network, href: string, accountName?: string): Channel => ({
  href,
  target: '_blank',
  text: accountName || asMarkup(stripProtocol(href)),
  icon: networkIcons[network],
});
