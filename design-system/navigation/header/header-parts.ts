/*
 * Finds by slot and tag what the page has put into the header, and prepares it for use. readParts
 * takes the snapshot; markFlyouts writes attributes into its flyouts, and deactivate resets lists
 * of its links. openerOf goes the other way, from a flyout's id back to its link.
 */
import { configure, configureAll } from '../../foundations/children';

interface OpeningLink extends HTMLElement {
  removeActiveState(): Promise<void>;
}

export const FLYOUT_BACKGROUND = 'nuvra-ultralightgrey';

/** What the page has put into the header. */
export function readParts(host: HTMLElement) {
  // A fixed list in document order: elements that come later are missing until readParts runs
  // again.
  const all = <E extends HTMLElement>(selector: string) => Array.from(host.querySelectorAll<E>(selector));
  return {
    metaBar: host.querySelector('[slot="meta"]'),
    toolbar: host.querySelector('[slot="toolbar"]'),
    mainBar: host.querySelector<HTMLNuvraUiNavigationMainElement>('[slot="main"]'),
    extension: host.querySelector('[slot="extension"]'),
    toolbarFlyouts: all('[slot="toolbar-sub"]'),
    mainFlyouts: all('[slot="main-sub"]'),
    mainIconFlyouts: all('[slot="main-icon-sub"]'),
    toolbarIconLinks: all<OpeningLink>('nuvra-ui-navigation-toolbar-icon-link'),
    mainLinks: all<OpeningLink>('nuvra-ui-navigation-main-link'),
    mainIconLinks: all<OpeningLink>('nuvra-ui-navigation-main-icon-link'),
  };
}

export type HeaderParts = Readonly<ReturnType<typeof readParts>>;

/** Tells what stands in the flyouts on which background it is, and to which bar it belongs. */
export function markFlyouts({ toolbarFlyouts, mainFlyouts, mainIconFlyouts }: HeaderParts): void {
  for (const flyout of [...toolbarFlyouts, ...mainFlyouts, ...mainIconFlyouts]) {
    configure(flyout, { 'inner-background': FLYOUT_BACKGROUND });
    // The flyouts of main links and of icon links both count as 'main'.
    configureAll(flyout, 'nuvra-ui-navigation-flyout-link', {
      'data-parent-navigation-type': toolbarFlyouts.includes(flyout) ? 'toolbar' : 'main',
    });
  }
}

export function deactivate(...links: OpeningLink[][]): void {
  // Not awaited, so the caller goes on before the links are done.
  for (const link of links.flat()) void link.removeActiveState();
}

/**
 * Both are optional because openerOf tests every element, plain ones too; without the property it
 * reads the sub-nav-rel attribute.
 */
type Opener = Element & { subNavRel?: string; text?: string };

/** The link that opens a flyout. */
export const openerOf = (id: string, among: Element | null | undefined): Opener | undefined =>
  Array.from(among?.querySelectorAll<Opener>('*') ?? []).find(
    (link) => (link.subNavRel ?? link.getAttribute('sub-nav-rel')) === id,
  );
