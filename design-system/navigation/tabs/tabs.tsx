import { Component, Element, Event, type EventEmitter, Listen, Prop, State, Watch, h } from '@stencil/core';
import { configure, markActive } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { onChildListChange } from '../../foundations/dom';
import { KeyName, neighbourOf } from '../../foundations/keys';
import { writeScheme } from '../../foundations/scheme';
import { tabs } from '../../foundations/schemes/tabs';
import { centreIn } from '../../foundations/scroll';
import { Timer } from '../../foundations/timer';
import { hasOnlyOtherHeight, isMobile } from '../../foundations/viewport';
import { underline } from '../strip';

type Pane = HTMLElement & { header?: string };

/** Shows one of several panes, chosen by its header. @slot - the tabs */
@Component({ tag: 'nuvra-ui-tabs', styleUrls: ['../strip.css', 'tabs.css'], shadow: true })
export class Tabs {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The tab that is shown, counted from 0. One that is not there changes nothing. */
  @Prop({ reflect: true, mutable: true }) activeTabIndex = 0;

  @State() tabs: Pane[] = [];
  /** Where the user is; -1 after a click elsewhere. */
  @State() highlightedTabIndex = -1;

  /** Drawn for the first time. */
  @Event() tabsLoad!: EventEmitter<void>;
  /** Another tab is shown, or the tabs have changed; tells the index. */
  @Event() tabChanged!: EventEmitter<number>;

  /** None before the first selection. */
  private shownIndex?: number;
  /** The page has just named a tab: if it changes them in the same go, it means them as they stand then. */
  private isAsked = false;
  private strip?: HTMLElement;
  private bar?: HTMLElement;
  private readonly underlining = new Timer();
  /** Headers change their size with the font, with the window, and when hidden tabs come into sight. */
  private readonly headerSizes = new ResizeObserver(() => this.moveBar());

  connectedCallback(): void {
    this.observeHeaders();
    this.placeHighlight();
  }

  disconnectedCallback(): void {
    this.underlining.cancel();
    this.headerSizes.disconnect();
  }

  componentWillLoad(): void {
    this.readTabs();
  }

  componentDidRender(): void {
    this.observeHeaders();
  }

  componentDidLoad(): void {
    this.tabsLoad.emit();
    onChildListChange(() => this.readTabs(), this.host);
    this.placeHighlight();
  }

  /** The tab that is shown stays so, wherever it stands now; if it has gone, its neighbour takes its place. */
  private readTabs(): void {
    const { activeTabIndex, shownIndex = -1, tabs } = this;
    this.tabs = Array.from(this.host.children) as Pane[];
    const place = tabs[shownIndex] ? this.tabs.indexOf(tabs[shownIndex]) : shownIndex;
    const index = place < 0 ? Math.min(shownIndex, this.tabs.length - 1) : place;
    const stays = !this.isAsked && shownIndex === activeTabIndex;
    if (stays && index >= 0 && index !== activeTabIndex) this.change(index);
    else this.select();
  }

  @Watch('activeTabIndex')
  onActiveTabIndex(): void {
    this.isAsked = true;
    setTimeout(() => (this.isAsked = false));
    this.select();
  }

  /** The tabs' own word, not the page's. */
  private change(index: number): void {
    this.activeTabIndex = index;
    this.isAsked = false;
  }

  private select(): void {
    const index = this.activeTabIndex;
    if (!this.tabs[index]) return;
    markActive(this.tabs, (other) => other === index);
    const isFirst = this.shownIndex === undefined;
    this.shownIndex = index;
    if (!isFirst) this.tabChanged.emit(index);
    this.placeHighlight();
  }

  @Watch('highlightedTabIndex')
  onHighlight(index: number): void {
    if (this.tabs[index]) this.tabs.forEach((tab, other) => configure(tab, { 'force-hover-state': other === index }));
  }

  @Listen('resize', { target: 'window', passive: true })
  onResize(): void {
    if (isMobile() && !hasOnlyOtherHeight()) this.placeHighlight();
  }

  @Listen('click', { target: 'document' })
  onDocumentClick({ target }: MouseEvent): void {
    if ((target as HTMLElement).localName !== this.host.localName) this.highlightedTabIndex = -1;
  }

  private headers(): HTMLElement[] {
    return Array.from(this.strip?.querySelectorAll<HTMLElement>('[role="button"]') ?? []);
  }

  private observeHeaders(): void {
    this.headerSizes.disconnect();
    if (this.host.isConnected)
      for (const header of this.headers()) this.headerSizes.observe(header, { box: 'border-box' });
  }

  private placeHighlight(): void {
    const index = this.shownIndex;
    if (index === undefined || !this.strip || !this.host.isConnected) return;
    centreIn(this.strip, this.headers(), this.headers()[index]);
    this.moveBar();
  }

  /** The active header is bolder, and has its width only when it is drawn. */
  private moveBar(): void {
    this.underlining.start(100, () => underline(this.bar, this.headers(), this.headers()[this.shownIndex ?? -1]));
  }

  private activate(index: number): void {
    if (index === this.activeTabIndex && index !== this.highlightedTabIndex) this.placeHighlight();
    this.change(index);
    this.highlightedTabIndex = index;
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (event.key !== KeyName.LEFT && event.key !== KeyName.RIGHT) return;
    event.preventDefault();
    const index = neighbourOf(this.highlightedTabIndex, event.key === KeyName.LEFT ? -1 : 1, this.tabs.length);
    this.headers()[index]?.focus({ preventScroll: true });
    this.activate(index);
  };

  private header(tab: Pane, index: number) {
    const isActive = index === this.shownIndex;
    const isTabStop = this.tabs[this.shownIndex ?? -1] ? isActive : index === 0;
    return (
      <div
        class={classes('tab-header', isActive && 'active', index === this.highlightedTabIndex && 'forceHoverState')}
        role="button"
        tabindex={isTabStop ? 0 : -1}
        aria-pressed={String(isActive)}
        innerHTML={clean(tab.header ?? tab.getAttribute('header'))}
        onClick={() => this.activate(index)}
        onFocus={() => this.activate(index)}
        onKeyDown={this.onKeyDown}
      />
    );
  }

  render() {
    writeScheme(this, tabs);
    return [
      <div class={classes('tab-headers')}>
        <div class={classes('absolute-wrapper strip')} ref={(strip) => (this.strip = strip)}>
          <div class={classes('highlight-border')} ref={(bar) => (this.bar = bar)} />
          {this.tabs.map((tab, index) => this.header(tab, index))}
        </div>
      </div>,
      <div class={classes('tab-panes')}>
        <slot />
      </div>,
    ];
  }
}
