import { Component, Element, Event, type EventEmitter, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { writeScheme } from '../../foundations/scheme';
import { switchToggle } from '../../foundations/schemes/switch-toggle';
import { ToggleComponent, leftHalf, rightHalf } from '../toggle-component';

/**
 * On or off.
 * @slot html-label - a label of elements, in place of the text
 * @slot info-icon - help beside the label
 */
@Component({ tag: 'nuvra-ui-switch-toggle', styleUrl: 'switch-toggle.css', shadow: { delegatesFocus: true } })
export class SwitchToggle extends ToggleComponent {
  @Element() host!: HTMLElement;
  /** Forms find their controls by it. */
  @Prop({ reflect: true }) isFormComponent = true;
  /** The colour scheme; without one the background decides. */
  @Prop() scheme?: string;
  /** What `value` is called in a form. */
  @Prop() name?: string;
  /** What a form gets while the switch is on. */
  @Prop() value = 'on';
  /** The label, as markup. */
  @Prop() label?: string;
  /** normal or small. */
  @Prop() size = 'normal';
  /** On. */
  @Prop({ reflect: true, mutable: true }) checked = false;
  /** Must be on. */
  @Prop() required = false;
  /** Can't be changed now. */
  @Prop({ reflect: true }) disabled = false;
  /** False takes the switch out of the tab order. */
  @Prop() navigable = true;
  /** Shows `errorMessage`. */
  @Prop({ reflect: true, mutable: true }) invalid = false;
  /** What is wrong. */
  @Prop({ mutable: true }) errorMessage?: string;
  /** What the page has found wrong. */
  @Prop({ mutable: true }) customErrorMessage?: string;
  /** What to say when it must be on; without it a text in the page's language. */
  @Prop() customRequiredMessage?: string;

  /** The user has switched it on or off. */
  @Event() valueChanged!: EventEmitter<boolean>;

  protected override toggle(checked: boolean): void {
    this.checked = checked;
    this.invalid = false;
    this.valueChanged.emit(checked);
  }

  render() {
    const { isInverted } = writeScheme(this, switchToggle);
    return this.renderAs(
      'switch',
      <svg class={classes(isInverted && 'inverted')} viewBox={this.size === 'small' ? '0 0 40 24' : '0 0 56 32'}>
        {this.size === 'small'
          ? [
              <rect x=".75" y=".75" width="38.5" height="22.5" rx="11.25" />,
              <circle class={classes('knob')} cx="12.5" cy="12" r="8" />,
            ]
          : [
              <path d={`${leftHalf}h25.6${rightHalf}`} transform="translate(1 1) scale(.9375)" />,
              <path class={classes('knob')} d={leftHalf + rightHalf} transform="translate(4.5 4.5) scale(.72)" />,
            ]}
      </svg>,
    );
  }
}
