import { h } from '@stencil/core';
import { copyOf } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { KeyName } from '../../foundations/keys';

/** A copy of one of the page's pictures, which covers the box that takes this `ref`. */
export const coveredBy = (picture: Element | null) => copyOf(picture, { 'use-as-background': true });

interface TileProps {
  item: HTMLNuvraUiMultiContentStageItemElement;
  isActive: boolean;
  width?: number;
  /** The user has turned to it, by pointer or by key. */
  onChoose: () => void;
  onClick: () => void;
}

/** What stands for an item in the row. */
export function Tile({ item, isActive, width, onChoose, onClick }: TileProps) {
  const picture = item.querySelector('[slot="stage-item-image"]');
  const loadingBar = <div class={classes('loading-bar')} />;
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key === KeyName.SPACE) event.preventDefault(); // it would scroll the page
    onChoose();
  };
  return (
    <div
      class={classes('tile', isActive && 'active', !picture && 'no-image')}
      style={{ flex: width ? `0 0 ${width}px` : undefined }}
      role="button"
      tabindex={0}
      aria-current={String(isActive)}
      onClick={onClick}
      onFocus={onChoose}
      onKeyDown={onKeyDown}
    >
      {picture && (
        <div class={classes('image-box')}>
          <div class={classes('image')} ref={coveredBy(picture)} />
          {loadingBar}
        </div>
      )}
      <div class={classes('description')}>
        {!picture && loadingBar}
        <div class={classes('headline')}>
          {item.icon && <nuvra-ui-icon name={item.icon} size="small" aria-hidden="true" />}
          <span>{item.headline}</span>
        </div>
        <div class={classes('text')}>{item.text}</div>
      </div>
    </div>
  );
}
