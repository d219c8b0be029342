import { h } from '@stencil/core';
import { configure, holds, inertCopyOf } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { isActivation } from '../../foundations/keys';
import { tabStopOf } from '../tab-stop';
import { FLYOUT_BACKGROUND, type HeaderParts, openerOf } from './header-parts';

const metaHeight = 46;
const mainHeight = 64;

/** How much of the window's height the bars take from the menu: all of them, and those that stay while it scrolls. */
export function mobilePaddings({ metaBar, mainBar }: HeaderParts, stickyLevel?: string): Record<string, string> {
  const main = mainBar ? mainHeight : 0;
  const all = main + (metaBar ? metaHeight : 0);
  const staying = stickyLevel === 'meta' ? all : stickyLevel === 'toolbar' || stickyLevel === 'main' ? main : 0;
  return { '--mobileNavigationPadding': `${all}px`, '--mobileNavigationPaddingSticky': `${staying}px` };
}

const withAll = (element: Element) => [element, ...element.querySelectorAll('*')];

/** Frameworks give an element properties, which markup does not carry: they become its attributes. */
function writeProperties(element: Element, copy: Element): void {
  for (const name of (element.constructor as { observedAttributes?: string[] }).observedAttributes ?? []) {
    const value = (element as unknown as Record<string, unknown>)[
      name.replace(/-./g, ([, letter]) => letter!.toUpperCase())
    ];
    if (['string', 'number', 'boolean'].includes(typeof value)) copy.setAttribute(name, String(value));
  }
}

function plainCopyOf(element: Element): HTMLElement {
  const copy = inertCopyOf(element) as HTMLElement;
  const copies = withAll(copy);
  withAll(element).forEach((original, index) => writeProperties(original, copies[index]!));
  // the markup stays the same when the original has loaded, so that the copy is left in place
  for (const loaded of copies) configure(loaded, { hydrated: null, 'data-state': null });
  return copy;
}

function mobileCopies(of: Element | null, selector: string): string {
  const copies = Array.from(of?.querySelectorAll(selector) ?? [], plainCopyOf);
  for (const copy of copies) configure(copy, { mobile: true });
  return copies.map((copy) => copy.outerHTML).join('');
}

function stackedCopy(flyout: Element): string {
  const copy = plainCopyOf(flyout);
  copy.style.display = ''; // the original is hidden by now
  // a strict content policy lets no markup with a style pass
  configure(copy, { 'sub-nav-rel': null, 'force-mobile-layout': true, style: copy.style.cssText || null });
  return copy.outerHTML;
}

const openerText = (flyout: Element, bar: Element | null) => openerOf(flyout.id, bar)?.text ?? '';

/** The drawer of small screens: copies of the bars' links, and a panel for each flyout that slides over them. */
export class MobileMenu {
  private box?: HTMLElement;
  private firstLevel?: HTMLElement;
  private isFilled = false;

  constructor(
    public parts: HeaderParts,
    private readonly onBack: () => void,
  ) {}

  private copy<Of extends unknown[]>(make: (...of: Of) => string, ...of: Of): string {
    return this.isFilled ? make(...of) : '';
  }

  openPanel(id: string, { immediately = false } = {}): void {
    const panel = this.panels().find((panel) => panel.id === `mobile-${id}`);
    if (!panel) return;
    if (immediately) panel.classList.add('no-animation');
    panel.classList.add('act');
    // the link that has led here is about to lose the focus
    if (this.firstLevel!.matches(':focus-within'))
      panel.querySelector<HTMLElement>('.mobile-secondary-nav-backlink')?.focus({ preventScroll: true });
    this.cover(true);
  }

  closePanels(): void {
    for (const panel of this.panels()) {
      panel.classList.remove('act');
      panel.lastElementChild!.scrollTop = 0;
    }
    this.firstLevel?.scrollTo(0, 0);
    this.cover(false);
  }

  private panels(): Element[] {
    return Array.from(this.box?.querySelectorAll('.mobile-secondary-nav') ?? []);
  }

  /** What a panel covers is out of the keyboard's reach too. */
  private cover(isCovered: boolean): void {
    this.firstLevel?.classList.toggle('scale', isCovered);
    this.firstLevel?.toggleAttribute('inert', isCovered);
  }

  private backLink(id: string, text: string) {
    const goBack = (event: MouseEvent | KeyboardEvent) => {
      const byKeyboard = event instanceof KeyboardEvent;
      if (byKeyboard && !isActivation(event)) return;
      event.preventDefault();
      this.onBack();
      tabStopOf(openerOf(id, this.firstLevel))?.focus({ preventScroll: !byKeyboard });
    };
    return (
      <div class="mobile-secondary-nav-backlink" role="button" tabindex={0} onClick={goBack} onKeyDown={goBack}>
        <span innerHTML={clean(text)} />
        <nuvra-ui-icon name="chevron_small_left" aria-hidden="true" />
      </div>
    );
  }

  /** The entries of all columns, in one list; or what else stands in the flyout. */
  private mainPanel(flyout: Element) {
    const { mainBar } = this.parts;
    if (!holds(flyout, 'nuvra-ui-grid-control-column')) return this.stackedPanel(flyout, mainBar);
    return (
      <div key={flyout.id} class="mobile-secondary-nav" id={`mobile-${flyout.id}`}>
        {this.backLink(flyout.id, openerText(flyout, mainBar))}
        <div
          class="mobile-secondary-nav-inner"
          innerHTML={this.copy(mobileCopies, flyout, 'nuvra-ui-grid-control-column > *')}
        />
      </div>
    );
  }

  /** The whole flyout, its columns stacked. */
  private stackedPanel(flyout: Element, bar: Element | null) {
    const text = openerText(flyout, bar);
    return (
      <div key={flyout.id} class="mobile-secondary-nav" id={`mobile-${flyout.id}`}>
        {text && this.backLink(flyout.id, text)}
        <div
          class={{ 'mobile-secondary-nav-inner spacing': true, 'spacing-top': !text }}
          innerHTML={this.copy(stackedCopy, flyout)}
        />
      </div>
    );
  }

  /** What it copies has its properties only once it has loaded, and the menu is filled then. */
  render(isOpen: boolean, isFilled: boolean) {
    this.isFilled = isFilled;
    const { mainBar, toolbar, mainFlyouts, mainIconFlyouts, toolbarFlyouts } = this.parts;
    return (
      <div
        class={{ [`${classes('mobile-wrapper')} from-${mainBar?.burgerPosition ?? 'left'}`]: true, act: isOpen }}
        inner-background={FLYOUT_BACKGROUND}
        ref={(box) => (this.box = box)}
      >
        <div class="mobile-main-nav" ref={(level) => (this.firstLevel = level)}>
          <div class="mobile-main-nav-inner">
            <div
              class="main-navigation-links"
              innerHTML={this.copy(mobileCopies, mainBar, 'nuvra-ui-navigation-main-link')}
            />
            <div
              class="toolbar-navigation-links"
              innerHTML={this.copy(mobileCopies, toolbar, 'nuvra-ui-navigation-toolbar-icon-link')}
            />
          </div>
        </div>
        {mainFlyouts.map((flyout) => this.mainPanel(flyout))}
        {mainIconFlyouts.map((flyout) => this.stackedPanel(flyout, mainBar))}
        {toolbarFlyouts.map((flyout) => this.stackedPanel(flyout, toolbar))}
      </div>
    );
  }
}
