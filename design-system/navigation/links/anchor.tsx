import { type FunctionalComponent, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { currentLocalization } from '../../foundations/languages';
import { NavigationAriaTexts } from '../../foundations/navigation-texts';
import { formatPlaceholders } from '../../foundations/strings';

/** What the header's links and its logo have in common. */
export interface HeaderLink {
  readonly host: HTMLElement;
  readonly href?: string;
  readonly target: string;
  readonly ariaLabel: string | null;
  readonly current: boolean;
  readonly text?: string;
  readonly mobile?: boolean;
  readonly large?: boolean;
  readonly subNavRel?: string;
  active?: boolean;
}

/** In the language that the page had when the link was first drawn. */
const labelTexts = new WeakMap<HeaderLink, string>();

function labelOf(link: HeaderLink): string {
  if (!labelTexts.has(link))
    labelTexts.set(link, currentLocalization(link.host, NavigationAriaTexts).ariaLabel.default);
  if (link.ariaLabel) return link.ariaLabel;
  return /^(?:tel|mailto|file):/.test(link.href ?? '') ? '' : formatPlaceholders(labelTexts.get(link), link.href);
}

export const classesOf = ({ current, active, mobile, large }: HeaderLink): string | undefined =>
  classes('link', current && 'current', active && 'active', mobile && 'mobile', large && 'large');

/** The token sheet has colours for each kind of link in each state, and for each of those under pointer and focus. */
function colorsOf({ current, active }: HeaderLink, kind: string): Record<string, string> {
  const state = active ? '-active' : current ? '-current' : '';
  const variables = ['font', 'bg', 'border'].flatMap((part) =>
    ['', '-hover', '-focus'].map((use) => [
      `--${part}${use}`,
      `var(--nuvra-navigation-${kind}-${part}-color${state}${use}, transparent)`,
    ]),
  );
  return Object.fromEntries(variables);
}

interface AnchorProps {
  link: HeaderLink;
  /** The name under which the token sheet has its colours. */
  colors?: 'meta-link' | 'toolbar-icon-link' | 'main-link' | 'main-icon-link';
  onClick: (event: MouseEvent) => void;
  onKeyDown?: (event: KeyboardEvent) => void;
}

/** The `a` of a link in the header. Its text has the id "text". */
export const Anchor: FunctionalComponent<AnchorProps> = ({ link, colors, ...handlers }, children) => (
  <a
    id="link"
    class={classesOf(link)}
    style={colors && colorsOf(link, colors)}
    title={link.host.title || undefined}
    href={safeAddress(link.href)}
    target={link.target}
    role={link.href ? undefined : 'link'}
    tabindex={0}
    aria-label={labelOf(link)}
    aria-labelledby={link.text && !link.ariaLabel ? (link.href ? 'text link' : 'text') : undefined} // what one sees comes first
    aria-current={link.current ? 'page' : undefined}
    aria-expanded={link.subNavRel && !link.mobile ? String(Boolean(link.active)) : undefined}
    {...handlers}
  >
    {children}
  </a>
);

/** Icon and text of a link that can open a flyout. */
export const Caption: FunctionalComponent<{ icon?: string; text?: string }> = ({ icon, text }) => [
  icon && (
    <span class={classes('icon-wrapper')}>
      <nuvra-ui-icon class={classes('icon')} name={icon} noSpace={false} aria-hidden="true" />
    </span>
  ),
  text && (
    <span class={classes('text-wrapper')}>
      <span id="text" class={classes('text')} innerHTML={clean(text)} />
    </span>
  ),
];
