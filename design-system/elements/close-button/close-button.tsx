import { h } from '@stencil/core';
import { classes } from '../../foundations/classes';

interface CloseButtonProps {
  /** What a screen reader says. */
  label?: string;
  size?: 'normal' | 'small';
  onClick: (event: MouseEvent) => void;
}

/** The cross that closes a dialog, a layer or a message, in the colour of its place. Its style sheet is `close-button.css`. */
export const CloseButton = ({ label = 'close', size = 'normal', onClick }: CloseButtonProps) => (
  <button type="button" class={classes('close')} aria-label={label} onClick={onClick}>
    <nuvra-ui-icon name="close" size={size} noSpace={false} aria-hidden="true" />
  </button>
);
