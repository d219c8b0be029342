import { Component, Element, Event, type EventEmitter, Listen, Prop, State, Watch, h } from '@stencil/core';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import type { TagPillSelection, TagPillSortOrder } from '../../foundations/composites';
import { isActivation } from '../../foundations/keys';
import { currentLocalization } from '../../foundations/languages';
import { writeScheme } from '../../foundations/scheme';
import { tagPill } from '../../foundations/schemes/tag-pill';
import type { TagPill } from '../tag-pill/tag-pill';
import { TagPillGroupTexts } from './tag-pill-group-texts';

type Pill = HTMLElement & Partial<TagPill>;

const orders = new Map<TagPillSortOrder, (a: Pill, b: Pill) => number>([
  ['alphabetically_asc', ({ text: a = '' }, { text: b = '' }) => Number(a > b) - Number(a < b)],
  ['count_desc', (a, b) => (b.count || 0) - (a.count || 0)],
]);

/** No sum where a count is missing. */
const sumOf = (pills: Pill[]): number | null =>
  pills.every(({ count }) => Number.isFinite(count)) ? pills.reduce((sum, { count }) => sum + count!, 0) : null;

const nameOf = (pill: Pill) => pill.filterName ?? '';

/** A filter of which any number of choices can be on. @slot - the pills */
@Component({ tag: 'nuvra-ui-tag-pill-group', styleUrl: 'tag-pill-group.css', shadow: true })
export class TagPillGroup {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop() scheme?: string;
  /** Begins with a pill that stands for no filter at all. */
  @Prop({ reflect: true }) isAllButtonVisible?: boolean;
  /** How many things there are in all; without it the sum of the pills' counts. */
  @Prop({ reflect: true }) allButtonCount?: number;
  /** alphabetically_asc or count_desc; else the pills stand as written. */
  @Prop() sortOrder?: string;
  /** The pills show their counts. */
  @Prop({ reflect: true }) showCount = true;
  /** left or right. */
  @Prop({ reflect: true }) align = 'left';

  /** In the order in which they were selected. */
  @State() selectedItems: Pill[] = [];

  /** The filter: once at the start, then after every click or key in the group. */
  @Event() tagPillClick!: EventEmitter<TagPillSelection>;

  private texts = TagPillGroupTexts.en;
  private pills: Pill[] = [];
  private sorted: Pill[] = [];

  componentWillLoad(): void {
    this.texts = currentLocalization(this.host, TagPillGroupTexts);
    followChildren(this, () => this.collectPills());
  }

  componentDidLoad(): void {
    this.report();
  }

  /** Counts change with what the pills stand for, and with them the sum. */
  componentWillRender(): void {
    this.sort();
  }

  private collectPills(): void {
    this.pills = Array.from(this.host.children) as Pill[];
    this.selectedItems = this.selectedItems.filter((pill) => this.pills.includes(pill));
    this.passShowCount();
  }

  private sort(): void {
    this.sorted = this.pills.toSorted(orders.get(this.sortOrder as TagPillSortOrder) ?? (() => 0));
    const names = this.sorted.map(nameOf);
    for (const pill of this.pills) pill.style.order = String(names.lastIndexOf(nameOf(pill)));
  }

  @Watch('showCount')
  passShowCount(): void {
    for (const pill of this.pills) pill.showCount = this.showCount;
  }

  @Watch('scheme')
  passScheme(): void {
    for (const pill of this.pills) pill.scheme = this.scheme;
  }

  private totalCount(): number | null {
    return Number.isFinite(this.allButtonCount) ? this.allButtonCount! : sumOf(this.pills);
  }

  private select(selection: Pill[]): void {
    this.selectedItems = selection;
    for (const pill of this.pills) pill.isSelected = selection.includes(pill);
  }

  @Listen('toggle')
  toggle({ target }: Event): void {
    const pill = this.pills.find((each) => each.contains(target as Node));
    if (!pill) return; // the one that stands for no filter
    const others = this.selectedItems.filter((selected) => selected !== pill);
    const selection = this.selectedItems.includes(pill) ? others : [...others, pill];
    this.select(this.isAllButtonVisible && selection.length === this.pills.length ? [] : selection);
  }

  private readonly report = (): void => {
    const { selectedItems } = this;
    const isFiltered = selectedItems.length > 0;
    const total = this.totalCount();
    this.tagPillClick.emit({
      filterNames: (isFiltered ? selectedItems : this.sorted).map(nameOf),
      ...(total ? { totalCount: isFiltered ? sumOf(selectedItems) : total } : {}),
    });
  };

  render() {
    writeScheme(this, tagPill);
    return (
      <div
        class={classes('tag-pill-group', `tag-pill-group-align-${this.align}`)}
        role="group"
        onClick={this.report}
        onKeyDown={(event) => isActivation(event) && this.report()}
      >
        {this.isAllButtonVisible && (
          <nuvra-ui-tag-pill
            isSelected={this.selectedItems.length === 0}
            text={this.texts.allButtonLabel}
            count={this.totalCount() ?? undefined}
            showCount={this.showCount}
            scheme={this.scheme}
            onToggle={() => this.select([])}
          />
        )}
        <slot />
      </div>
    );
  }
}
