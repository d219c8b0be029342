interface Showable extends HTMLElement {
  visible: boolean;
  visibility?: string;
}

/** Only the tooltip of the element that has got the focus shows. */
export function showOnlyOwnTooltip(host: HTMLElement): void {
  for (const tooltip of document.querySelectorAll<Showable>('nuvra-ui-tooltip')) {
    if (tooltip.visibility === 'always' || tooltip.contains(host)) continue;
    tooltip.visible = tooltip.visibility === 'onHover' && tooltip.parentElement === host;
  }
}

const owners = new WeakSet<HTMLElement>();

/** The element shows its tooltip by itself at Enter and Space, before the click that follows the key. */
export const showsTooltipByKey = (element: HTMLElement): boolean => owners.has(element);

/** What a page may put into the slots of an icon or a link: a menu that it opens, and a tooltip. */
export class Help {
  readonly menu: Showable | null;
  readonly tooltip: Showable | null;

  constructor(private readonly host: HTMLElement) {
    this.menu = host.querySelector('[slot="context-menu"]');
    this.tooltip = host.querySelector('[slot="tooltip"]');
    if (this.tooltip) owners.add(host);
  }

  /** Until `disconnect`, a click elsewhere hides a tooltip that a click has shown. */
  connect(): void {
    if (this.tooltip && this.host.isConnected) addEventListener('click', this.onClickAnywhere);
  }

  disconnect(): void {
    removeEventListener('click', this.onClickAnywhere);
  }

  readonly onFocus = (): void => showOnlyOwnTooltip(this.host);

  readonly openMenu = (): void => {
    if (this.menu) this.menu.visible = true;
  };

  showTooltip(): void {
    if (this.tooltip) this.tooltip.visible = true;
  }

  private readonly onClickAnywhere = (event: Event): void => {
    const elsewhere = !event.composedPath().includes(this.host);
    if (elsewhere && this.tooltip?.visibility === 'onClick') this.tooltip.visible = false;
  };
}

/**
 * The help that stands in an element before it is first drawn, if any; what comes later doesn't count. Before that is too
 * early to ask: some frameworks put an element on the page first and its children into it after.
 */
export function helpOf(host: HTMLElement): Help | undefined {
  const help = host.firstElementChild ? new Help(host) : undefined;
  if (!help?.menu && !help?.tooltip) return undefined;
  help.connect();
  return help;
}

/** Hides a tooltip whose element has lost the focus. */
export function leaveTooltip({ parentElement: around }: HTMLElement): void {
  const tooltip = around as Showable | null;
  if (tooltip?.localName === 'nuvra-ui-tooltip' && tooltip.visibility !== 'always') tooltip.visible = false;
}
