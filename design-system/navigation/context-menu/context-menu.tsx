import { Component, Element, Event, type EventEmitter, Host, Listen, Prop, State, Watch, h } from '@stencil/core';
import { safeAddress } from '../../foundations/address';
import { lieOver } from '../../foundations/beside';
import { classes, states } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { elementsByTag, onChildListChange } from '../../foundations/dom';
import { KeyName, neighbourOf } from '../../foundations/keys';
import { writeScheme } from '../../foundations/scheme';
import { contextMenu } from '../../foundations/schemes/context-menu';
import { stripTags } from '../../foundations/strings';
import { isTouchDevice } from '../../foundations/viewport';
import { tabStopOf } from '../tab-stop';

type Item = HTMLNuvraUiContextMenuItemElement;

/**
 * Choices that open from the link or icon in whose `context-menu` slot it stands: a list, or on touch devices the
 * system's picker, which lies unseen over its opener.
 * @slot - its items
 */
@Component({ tag: 'nuvra-ui-context-menu', styleUrl: 'context-menu.css', shadow: true })
export class ContextMenu {
  @Element() host!: HTMLElement;
  /** The colour scheme. */
  @Prop({ reflect: true }) scheme?: string;
  /** Open. */
  @Prop({ reflect: true, mutable: true }) visible = false;
  /** The title, as markup. */
  @Prop({ reflect: true }) label?: string;
  /** An icon beside the title. */
  @Prop({ reflect: true }) iconName?: string;
  /** left or right: the half of the window in which the opener stands. The menu decides. */
  @Prop({ reflect: true, mutable: true }) iconAlignment = 'right';
  /** Moves the list towards the window's middle, in px. */
  @Prop() menuOffsetX = 0;
  /** The value of the item that the user has chosen. Setting it chooses nothing. */
  @Prop({ reflect: true, mutable: true }) value?: string;
  /** normal or small. */
  @Prop() size = 'normal';
  /** Keeps icon and title together. */
  @Prop({ reflect: true }) iconWithLabel = false;

  @State() menuItems: Item[] = [];
  @State() selectedMenuItem?: Item;

  /** The picker has the focus, or is ready for it. */
  @Event() contextMenuFocus!: EventEmitter<FocusEvent | undefined>;
  /** The picker has lost the focus. */
  @Event() contextMenuBlur!: EventEmitter<FocusEvent>;
  /** Another item is selected; tells which. */
  @Event() contextMenuItemOnSelect!: EventEmitter<HTMLElement>;

  private focusedMenuItem?: Item;
  /** The next key only goes back to the selected item. */
  private collapseMenu = false;
  /** The tap that is under way closes the picker. */
  private isClosing = false;
  private list?: HTMLElement;
  private titleRow?: HTMLElement;
  private leave?: () => void;

  componentWillLoad(): void {
    this.collectMenuItems();
    this.chooseSide();
  }

  componentDidLoad(): void {
    onChildListChange(() => this.menuElementSelectionHandler(), this.host);
    this.menuElementSelectionHandler();
    this.follow();
  }

  connectedCallback(): void {
    this.follow();
  }

  disconnectedCallback(): void {
    this.leave?.();
  }

  @Watch('visible')
  onVisible(): void {
    this.collectMenuItems();
    this.follow();
  }

  @Watch('selectedMenuItem')
  handleNewSelectedMenuItem(item: Item): void {
    this.contextMenuItemOnSelect.emit(item);
  }

  @Listen('contextMenuFocus')
  openContextMenu(): void {
    this.visible = true;
  }

  @Listen('click', { target: 'document' })
  onDocumentClick(event: MouseEvent): void {
    const closesPicker = this.isClosing;
    this.isClosing = false;
    const path = event.composedPath();
    if (path.includes(this.host.parentElement ?? this.host)) {
      if (this.collapseMenu) this.showHighlight(undefined);
      return;
    }
    if (isTouchDevice()) {
      if (!closesPicker) return;
      event.stopImmediatePropagation(); // it does nothing else
    }
    this.closeContextMenu();
  }

  /** Who leaves menu and opener by Tab leaves no list behind. */
  @Listen('focusout', { target: 'document' })
  onFocusOut(event: FocusEvent): void {
    const { parentElement: opener } = this.host;
    if (!this.visible || isTouchDevice() || !opener || !event.relatedTarget) return;
    if (event.composedPath().includes(opener) && !opener.contains(event.relatedTarget as Node)) this.visible = false;
  }

  /** The list reaches towards the window's middle. */
  private chooseSide(): void {
    const { parentElement: opener } = this.host;
    if (opener) this.iconAlignment = opener.getBoundingClientRect().left > window.innerWidth / 2 ? 'right' : 'left';
  }

  /** The open list lies over its opener, title on text. */
  private follow(): void {
    this.leave?.();
    this.leave = undefined;
    const { host, list, titleRow, visible } = this;
    const { parentElement: opener } = host;
    if (!opener || !list || !titleRow) return;
    Object.assign(tabStopOf(opener) ?? {}, { ariaExpanded: String(Boolean(visible)) });
    if (!visible || !host.isConnected) return;
    this.leave = lieOver(opener, list, titleRow, () => {
      this.chooseSide();
      return { placement: this.iconAlignment === 'left' ? 'bottom-start' : 'bottom-end', along: this.menuOffsetX };
    });
  }

  /** On a touch device the menu opens itself with this: the picker is always ready for a tap. */
  private collectMenuItems(): void {
    this.menuItems = elementsByTag(this.host, 'nuvra-ui-context-menu-item');
    if (isTouchDevice()) this.contextMenuFocus.emit();
  }

  private menuElementSelectionHandler(): void {
    this.collectMenuItems();
    for (const item of this.menuItems) item.size = this.size;
    const selected = this.menuItems.findLast((item) => item.selectedItem);
    if (selected) {
      this.selectedMenuItem = selected;
      this.focusOnMenuItems(selected);
    }
  }

  private showHighlight(item: Item | undefined): void {
    for (const other of this.menuItems) other.focusedItem = other === item;
    if (this.list) Object.assign(this.list, { ariaActiveDescendantElement: item ?? null }); // no id reaches into the page
  }

  private focusOnMenuItems(item: Item): void {
    this.focusedMenuItem = item;
    this.showHighlight(item);
  }

  private selectionOfMenuItems(item: Item): void {
    for (const other of this.menuItems) other.selectedItem = other === item;
    this.value = item.value;
    this.selectedMenuItem = item;
  }

  private closeContextMenu(): void {
    this.visible = false;
    this.collapseMenu = !this.collapseMenu;
    if (this.collapseMenu) this.showHighlight(undefined);
  }

  private readonly onItemClick = (event: MouseEvent): void => {
    const item = this.menuItems.find((item) => event.composedPath().includes(item));
    if (!item) return;
    if (item !== this.selectedMenuItem) this.focusOnMenuItems(item);
    this.selectionOfMenuItems(item);
    this.closeContextMenu();
  };

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    const step = event.key === KeyName.DOWN ? 1 : event.key === KeyName.UP ? -1 : 0;
    if (!step && event.key !== KeyName.SPACE) return;
    event.preventDefault();
    const { focusedMenuItem: focused, menuItems, selectedMenuItem: selected } = this;
    if (this.collapseMenu) {
      this.collapseMenu = false;
      this.focusedMenuItem = selected ?? focused;
      if (selected && step) this.showHighlight(selected);
    } else if (step) {
      const index = focused ? menuItems.indexOf(focused) : -1;
      const next = menuItems[index < 0 ? 0 : neighbourOf(index, step, menuItems.length)];
      if (next) this.focusOnMenuItems(next);
    } else {
      if (focused) this.selectionOfMenuItems(focused);
      this.closeContextMenu();
      tabStopOf(this.host.parentElement)?.focus();
    }
  };

  /** No page is told when the picker opens or closes. */
  private expectClosing(isOpen: boolean): void {
    const listen = isOpen ? 'addEventListener' : 'removeEventListener';
    document[listen]('pointerdown', this.onNextTap, true);
  }

  private readonly onNextTap = (): void => {
    this.expectClosing(false);
    this.isClosing = true;
  };

  /** By its place: items need no value. */
  private readonly handleSelectionChange = ({ target }: globalThis.Event): void => {
    this.expectClosing(false);
    const item = this.menuItems[(target as HTMLSelectElement).selectedIndex - (this.label ? 1 : 0)];
    if (!item) return;
    this.selectionOfMenuItems(item);
    const address = safeAddress(item.href);
    if (address) location.assign(address);
  };

  private picker() {
    const { label, selectedMenuItem: selected } = this;
    return (
      <div class={classes('context-menu-container touch-device', this.visible && 'visible', this.size)}>
        <select
          aria-label={this.accessibleName()}
          onFocus={(event) => this.contextMenuFocus.emit(event)}
          onBlur={(event) => {
            this.expectClosing(false);
            this.contextMenuBlur.emit(event);
          }}
          onClick={() => this.expectClosing(true)}
          onChange={this.handleSelectionChange}
          ref={(select) => {
            // else the first item stands chosen from the start, and choosing it changes nothing
            if (select && !label && !selected) select.selectedIndex = -1;
          }}
        >
          {label && (
            <option value="" label={label} selected={!selected} disabled>
              {label}
            </option>
          )}
          {this.menuItems.map((item) => (
            <option value={item.value ?? ''} label={item.label} selected={item === selected}>
              {item.label}
            </option>
          ))}
        </select>
      </div>
    );
  }

  private accessibleName(): string {
    return stripTags(this.label ?? '') || this.host.parentElement?.ariaLabel || 'Menu';
  }

  private listBox(side: string) {
    const size = this.size;
    return (
      <div
        class={classes('context-menu-container', this.visible && 'visible', size, `position-${side}`)}
        role="listbox"
        tabindex={0}
        aria-label={this.accessibleName()}
        ref={(list) => (this.list = list)}
        onKeyDown={this.onKeyDown}
      >
        <div
          class={classes('context-menu-title', `icon-${side}`, this.iconWithLabel && 'icon-with-label')}
          aria-hidden="true"
          ref={(row) => (this.titleRow = row)}
        >
          <label innerHTML={clean(this.label)} />
          {this.iconName && <nuvra-ui-icon name={this.iconName} aria-label={this.iconName} size={size} />}
        </div>
        <div onClick={this.onItemClick}>
          <slot />
        </div>
      </div>
    );
  }

  render() {
    writeScheme(this, contextMenu);
    const side = this.iconAlignment;
    const isTouch = isTouchDevice();
    return (
      <Host data-state={states(!isTouch && `position-${side}`)}>{isTouch ? this.picker() : this.listBox(side)}</Host>
    );
  }
}
