import { h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** The cross of a contact layer, and of the contact bar on a phone. Its style sheet is `close-button.css`. */
export const CloseButton = ({ onClick }: { onClick: () => void }) => (
  <button type="button" class={classes('close')} aria-label="close" onClick={onClick}>
    <nuvra-ui-icon name="close" noSpace={false} aria-hidden="true" />
  </button>
);
