import { Component, Element, Event, type EventEmitter, Prop, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { KeyName } from '../../foundations/dom';
import { wearScheme } from '../../foundations/scheme';
import { checkbox } from '../../foundations/schemes/checkbox';
import { FormComponent } from '../form-component';

const square =
  'M16 0C11.2 0 7.5.3 5 .8 2.8 1.2 1.2 2.8.8 5 .3 7.5 0 11.2 0 16s.3 8.5.8 11c.4 2.2 2 3.8 4.2 4.2 2.5.5 6.2.8 11 .8s8.5-.3 11-.8c2.2-.4 3.8-2 4.2-4.2.5-2.5.8-6.2.8-11s-.3-8.5-.8-11C30.8 2.8 29.2 1.2 27 .8 24.5.3 20.8 0 16 0Z';
const tick = 'M7.7 17L13.9 23.2L24.5 11.7L22.3 9.7L13.9 18.8L9.9 14.8Z';

/**
 * Yes or no.
 * @slot html-label - a label of elements, in place of the text
 * @slot info-icon - help beside the label
 */
@Component({ tag: 'nuvra-ui-checkbox', styleUrl: 'checkbox.css', shadow: { delegatesFocus: true } })
export class Checkbox extends FormComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop() scheme?: string;
  /** What `value` is called in a form. */
  @Prop() name?: string;
  /** What a form gets while the box is checked. */
  @Prop() value = 'on';
  /** The label, as markup. */
  @Prop() label?: string;
  /** normal or small. */
  @Prop() size = 'normal';
  /** Yes. */
  @Prop({ reflect: true, mutable: true }) checked = false;
  /** Must be checked. */
  @Prop() required = false;
  /** Can't be changed now. */
  @Prop({ reflect: true }) disabled = false;
  /** False takes the box out of the tab order. */
  @Prop() navigable = true;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid = false;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when it must be checked; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;

  /** Checked or no longer, by the user or by the page. */
  @Event({ bubbles: false }) valueChanged!: EventEmitter<boolean>;

  private hasHtmlLabel = false;
  private hasInfoIcon = false;
  private firstChecked = false;

  componentWillLoad(): void {
    this.firstChecked = this.checked;
    this.hasInfoIcon = this.host.querySelector('[slot="info-icon"]') !== null;
    this.findHtmlLabel();
  }

  @Watch('label')
  findHtmlLabel(): void {
    this.hasHtmlLabel = this.host.querySelector('[slot="html-label"]') !== null;
  }

  @Watch('checked')
  onChecked(): void {
    if (this.disabled) return;
    this.invalid = false;
    this.valueChanged.emit(this.checked);
  }

  protected override hasValue(): boolean {
    return this.checked;
  }

  protected override reset(): void {
    this.checked = this.firstChecked;
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (event.key !== KeyName.SPACE || this.disabled) return;
    event.preventDefault(); // else the page scrolls
    this.checked = !this.checked;
  };

  render() {
    wearScheme(this, checkbox);
    const { checked, disabled, hasHtmlLabel, invalid, label, name, required, size, value } = this;
    const hasLabel = hasHtmlLabel || Boolean(label);
    return [
      <div class={classes('checkbox choice', size)}>
        <label class={classes(checked && 'checked', invalid && 'invalid', disabled && 'disabled')}>
          <input
            type="checkbox"
            name={name}
            value={value}
            checked={checked}
            disabled={disabled}
            required={required}
            onChange={(event) => (this.checked = (event.target as HTMLInputElement).checked)}
          />
          <span
            class={classes('box')}
            role="checkbox"
            tabindex={this.navigable && !disabled ? 0 : -1}
            aria-checked={String(checked)}
            aria-disabled={String(disabled)}
            aria-labelledby={hasLabel ? 'label' : undefined}
            {...this.aria()}
            onKeyDown={this.onKeyDown}
          >
            <svg viewBox="0 0 32 32" aria-hidden="true">
              {checked ? (
                <path d={square + tick} fill-rule="evenodd" />
              ) : (
                <path d={square} transform="translate(1 1) scale(.9375)" class={classes('outline')} />
              )}
            </svg>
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
