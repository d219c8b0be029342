/*
 * Draws one tile of the stage's row as a focusable button, with the item's picture, icon, headline
 * and text. It keeps no state: the stage passes in the item, whether it is active, its width and
 * the handlers. The picture is copied, so the original stays in the page.
 */
import { h } from '@stencil/core';
import { copyOf } from '../../foundations/children';
import { classes } from '../../foundations/classes';

/** A copy of one of the page's pictures, which covers the box that it stands in. */
export const coverOf = (picture: Element | null) => picture && copyOf(picture, { useAsBackground: true });

interface TileProps {
  item: HTMLNuvraUiMultiContentStageItemElement;
  isActive: boolean;
  /**
   * In px; without it the style sheet decides how the tiles share the frame.
   */
  width?: number;
  onFocus: (event: FocusEvent) => void;
  onKeyDown: (event: KeyboardEvent) => void;
  onClick: () => void;
}

/** What stands for an item in the row. */
export function Tile({ item, isActive, width, onFocus, onKeyDown, onClick }: TileProps) {
  // Read anew at each drawing, so a picture that is added later appears with the next one.
  const picture = item.querySelector('[slot="stage-item-image"]');
  // Stands in one place only: with the picture if there is one, else in the description.
  const loadingBar = <div class={classes('loading-bar')} />;
  return (
    <div
      class={classes('tile', isActive && 'active', !picture && 'no-image')}
      style={{ flex: width ? `0 0 ${width}px` : undefined }}
      role="button"
      tabindex={0}
      aria-current={String(isActive)}
      onClick={onClick}
      onFocus={onFocus}
      onKeyDown={onKeyDown}
    >
      {picture && (
        <div class={classes('image-box')}>
          <div class={classes('image')}>{coverOf(picture)}</div>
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
