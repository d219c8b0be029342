import { type FunctionalComponent, h } from '@stencil/core';
import { classes } from '../foundations/classes';

interface ChoiceGroupProps {
  group: { label: string; groupLabelFormat?: string; horizontalAlignment: boolean; disabled?: boolean };
  hasInfoIcon: boolean;
}

/** The title of checkboxes or radio buttons, and their place. Its style sheet is `choice-group.css`. */
export const ChoiceGroup: FunctionalComponent<ChoiceGroupProps> = ({ group, hasInfoIcon }) => [
  group.label && (
    <legend class={classes(group.groupLabelFormat, group.disabled && 'disabled')}>
      {group.label}
      {hasInfoIcon && <slot name="group-info-icon" />}
    </legend>
  ),
  <div class={classes('choices', group.horizontalAlignment && 'horizontal')}>
    <slot />
  </div>,
];
