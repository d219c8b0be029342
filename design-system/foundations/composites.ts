// What containers, their items and the elements that place them must agree on.

export type CardState = 'default' | 'hover' | 'selected' | 'selected hover';
export type BulletListItemSize = 'normal' | 'large';
export type ContentAggregatorLayout = 'carousel' | 'tile' | 'list' | 'list_expanded';
export type ContentAggregatorItemVariant = Exclude<ContentAggregatorLayout, 'carousel'>;
export type ContentAggregatorAlignment = 'left' | 'right' | 'alternate';
export type DateEventType = 'type-one' | 'type-two' | 'type-three';
export type TableSize = 'small' | 'medium' | 'large';
export type TableSortOrder = 'asc' | 'desc' | 'none';
export type TagPillSortOrder = 'alphabetically_asc' | 'count_desc';
/** A file plays directly; a moving image first gives away its address. */
export type VideoSourceType = 'file' | 'youtube' | 'moving-image';

/** The filter of a tag pill group. */
export interface TagPillSelection {
  /** Of the selected pills; of all, while none is selected. */
  filterNames: string[];
  /** The sum of their counts, if the group has a total. */
  totalCount?: number | null;
}

/** What a table is to be sorted by. */
export interface SortChange {
  sortOrder: TableSortOrder;
  sortKey: string;
}
