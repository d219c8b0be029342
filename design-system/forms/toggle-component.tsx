import { type VNode, Watch, h } from '@stencil/core';
import { followChildren, holds } from '../foundations/children';
import { classes } from '../foundations/classes';
import { clean } from '../foundations/clean';
import { KeyName } from '../foundations/keys';
import { FormComponent } from './form-component';

/** The halves of a square of 32 with soft corners; a line between them makes it longer. */
export const leftHalf =
  'M16 0C11.2 0 7.5.3 5 .8 2.8 1.2 1.2 2.8.8 5 .3 7.5 0 11.2 0 16s.3 8.5.8 11c.4 2.2 2 3.8 4.2 4.2 2.5.5 6.2.8 11 .8';
export const rightHalf =
  'c4.8 0 8.5-.3 11-.8 2.2-.4 3.8-2 4.2-4.2.5-2.5.8-6.2.8-11s-.3-8.5-.8-11c-.4-2.2-2-3.8-4.2-4.2-2.5-.5-6.2-.8-11-.8Z';

/**
 * What the checkbox and the switch have in common: a mark with its label, and two states. No field has a first value here,
 * for Stencil would set it before the base class is there.
 */
export abstract class ToggleComponent extends FormComponent {
  abstract checked: boolean;
  abstract readonly navigable: boolean;
  abstract readonly size: string;

  private hasHtmlLabel: boolean;
  private hasInfoIcon: boolean;
  private firstChecked: boolean;

  componentWillLoad(): void {
    this.firstChecked = this.checked;
    followChildren(this, () => {
      this.hasInfoIcon = holds(this.host, '[slot="info-icon"]');
      this.findHtmlLabel();
    });
  }

  @Watch('label')
  findHtmlLabel(): void {
    this.hasHtmlLabel = holds(this.host, '[slot="html-label"]');
  }

  /** The user has changed it. */
  protected abstract toggle(checked: boolean): void;

  protected override hasValue(): boolean {
    return this.checked;
  }

  protected override reset(): void {
    this.checked = this.firstChecked;
  }

  private onKeyDown(event: KeyboardEvent): void {
    if (event.key !== KeyName.SPACE || this.disabled) return;
    event.preventDefault(); // else the page scrolls
    this.toggle(!this.checked);
  }

  protected renderAs(role: 'checkbox' | 'switch', mark: VNode) {
    const { checked, disabled, hasHtmlLabel, invalid, label, name, required, size, value } = this;
    const hasLabel = hasHtmlLabel || Boolean(label);
    return [
      <div class={classes('choice', size)}>
        <label class={classes(checked && 'checked', invalid && 'invalid', disabled && 'disabled')}>
          <input
            type="checkbox"
            name={name}
            value={value}
            // at every drawing: a tap that the page takes back at once changes no property in between
            ref={(input) => input && (input.checked = Boolean(checked))}
            disabled={disabled}
            required={required}
            onChange={(event) => this.toggle((event.target as HTMLInputElement).checked)}
          />
          <span
            class={classes('mark')}
            role={role}
            tabindex={this.navigable && !disabled ? 0 : -1}
            aria-checked={String(Boolean(checked))}
            aria-disabled={String(Boolean(disabled))}
            aria-labelledby={hasLabel ? 'label' : undefined}
            {...this.aria()}
            onKeyDown={(event) => this.onKeyDown(event)}
          >
            {mark}
          </span>
          {hasLabel && (
            <span id="label" class={classes('label')}>
              {hasHtmlLabel ? <slot name="html-label" /> : <span innerHTML={clean(label)} />}
            </span>
          )}
        </label>
        {this.hasInfoIcon && <slot name="info-icon" />}
      </div>,
      this.errorLine(),
    ];
  }
}
