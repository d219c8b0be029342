/** The values of `key` that elements listen for. */
export const KeyName = {
  ENTER: 'Enter',
  TAB: 'Tab',
  SPACE: ' ',
  LEFT: 'ArrowLeft',
  UP: 'ArrowUp',
  RIGHT: 'ArrowRight',
  DOWN: 'ArrowDown',
  ESCAPE: 'Escape',
} as const;

/** The keys that use a control. */
export const isActivation = ({ key }: KeyboardEvent): boolean => key === KeyName.ENTER || key === KeyName.SPACE;

/** A `keydown` handler that makes those keys use a plain element, and do nothing else. */
export const onActivation =
  (use: () => void) =>
  (event: KeyboardEvent): void => {
    if (!isActivation(event)) return;
    event.preventDefault();
    use();
  };

/** Where an arrow key leads: the index before or after, going round; from none (-1) it is the last or the first. */
export const neighbourOf = (index: number, step: -1 | 1, count: number): number =>
  step < 0 ? (index > 0 ? index : count) - 1 : (index + 1) % count;
