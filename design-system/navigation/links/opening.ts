import type { EventEmitter } from '@stencil/core';
import { KeyName, isActivation } from '../../foundations/keys';
import { findNavigation } from '../header/find-navigation';
import type { HeaderLink } from './anchor';

type Header = HTMLNuvraUiNavigationElement;

/** Something of the header that a link opens. One that closes by other means leaves its link as it was. */
export interface Opened {
  open(header: Header, id: string, byKeyboard: boolean): Promise<void>;
  close?(header: Header): Promise<void>;
}

export const mainFlyout: Opened = {
  open: (header, id, byKeyboard) => header.openMainSub(id, byKeyboard),
  close: (header) => header.closeMainSub(),
};

export const toolbarFlyout: Opened = {
  open: (header, id, byKeyboard) => header.openToolbarSub(id, byKeyboard),
  close: (header) => header.closeToolbarSub(),
};

export const menuAtPanel: Opened = {
  open: (header, id) => header.openMobileSubImmediately(id),
  close: (header) => header.closeMobileNav(),
};

export const panel: Opened = { open: (header, id) => header.openMobileSub(id) };

async function toggle(link: HeaderLink, id: string, opened: Opened, byKeyboard: boolean): Promise<void> {
  const header = findNavigation(link.host);
  if (!header) return;
  const wasOpen = link.active && opened.close !== undefined;
  await (wasOpen ? opened.close!(header) : opened.open(header, id, byKeyboard));
  if (opened.close) link.active = !wasOpen;
}

interface Use {
  link: HeaderLink;
  /** Hears of every click with the address, and of every key without. */
  report: EventEmitter<string | undefined>;
  opens: Opened;
  menu?: { visible: boolean } | null;
}

/** A click or a key on a link that can open a flyout or a context menu. */
export function useLink(event: MouseEvent | KeyboardEvent, { link, report, opens, menu }: Use): void {
  const byKeyboard = event instanceof KeyboardEvent;
  report.emit(byKeyboard ? undefined : link.href);
  if (byKeyboard && !isActivation(event)) return;
  // Enter goes on to become a click; Space would scroll the page away from the menu
  if (link.subNavRel || (menu && !(byKeyboard && event.key === KeyName.ENTER))) event.preventDefault();
  if (link.subNavRel) void toggle(link, link.subNavRel, opens, byKeyboard);
  if (menu) menu.visible = true;
}
