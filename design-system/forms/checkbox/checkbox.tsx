import { Component, Element, Event, type EventEmitter, Prop, Watch, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { checkbox } from '../../foundations/schemes/checkbox';
import { ToggleComponent, leftHalf, rightHalf } from '../toggle-component';

const square = leftHalf + rightHalf;
const tick = 'M7.7 17L13.9 23.2L24.5 11.7L22.3 9.7L13.9 18.8L9.9 14.8Z';

/**
 * Yes or no.
 * @slot html-label - a label of elements, in place of the text
 * @slot info-icon - help beside the label
 */
@Component({ tag: 'nuvra-ui-checkbox', styleUrl: 'checkbox.css', shadow: { delegatesFocus: true } })
export class Checkbox extends ToggleComponent {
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

  @Watch('checked')
  onChecked(): void {
    if (this.disabled) return;
    this.invalid = false;
    this.valueChanged.emit(this.checked);
  }

  protected override toggle(checked: boolean): void {
    this.checked = checked;
  }

  render() {
    writeScheme(this, checkbox);
    return this.renderAs(
      'checkbox',
      <svg viewBox="0 0 32 32" aria-hidden="true">
        {this.checked ? (
          <path d={square + tick} fill-rule="evenodd" />
        ) : (
          <path d={square} transform="translate(1 1) scale(.9375)" class={classes('outline')} />
        )}
      </svg>,
    );
  }
}
