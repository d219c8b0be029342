import { Component, Element, Prop, State, Watch, h } from '@stencil/core';
import { holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { onChildListChange } from '../../foundations/dom';
import { randomId } from '../../foundations/strings';

/** Tells the groups of a page apart. */
const groupIds = new WeakMap<Element, string>();

/**
 * One answer of a radio-button group, which gives it its name, size, state and colours. It has no shadow tree, so that the
 * browser takes the radios of a group for one set.
 * @slot html-label - a label of elements, in place of the text
 * @slot info-icon - help beside the label
 */
@Component({ tag: 'nuvra-ui-radio-button', styleUrl: 'radio-button.css' })
export class RadioButton {
  @Element() host!: HTMLElement;
  /** The label, as markup. */
  @Prop() label?: string;
  /** normal or small. */
  @Prop() size = 'normal';
  /** Shared by the radios of which one can be checked. */
  @Prop() name?: string;
  /** What the group's value is while this radio is checked. */
  @Prop() value?: string;
  /** Chosen. */
  @Prop({ reflect: true, mutable: true }) checked = false;
  /** Chosen at first, if the group has no value. */
  @Prop({ reflect: true }) initiallyChecked = false;
  /** Can't be chosen now. */
  @Prop({ reflect: true }) disabled = false;
  /** Looks wrong. */
  @Prop({ reflect: true }) invalid = false;

  @State() hasHtmlLabel = false;
  @State() hasInfoIcon = false;
  /** Stands before the name where no <form> does so: there the browser takes all radios of one name for one set. */
  @State() groupId = '';

  private input?: HTMLInputElement;

  connectedCallback(): void {
    const group = this.host.closest('nuvra-ui-radio-button-group');
    // a modal keeps what stands in it out of the form around it
    const isInForm = this.host.closest('form, nuvra-ui-modal')?.localName === 'form';
    if (group && !groupIds.has(group)) groupIds.set(group, randomId());
    this.groupId = (!isInForm && group && groupIds.get(group)) || '';
  }

  componentWillLoad(): void {
    this.removeOldDrawing();
    this.readContent();
    onChildListChange(() => this.readContent(), this.host, { childList: true, subtree: true });
  }

  /** A copy of a radio button that was drawn brings what that one has drawn, with the page's own elements in it. */
  private removeOldDrawing(): void {
    const drawing = this.host.querySelector(':scope > .nuvraui-radio-button');
    drawing?.replaceWith(...drawing.querySelectorAll(':scope > [slot], :scope > label > .nuvraui-label > [slot]'));
  }

  private readContent(): void {
    this.hasHtmlLabel = holds(this.host, '[slot="html-label"]');
    this.hasInfoIcon = holds(this.host, '[slot="info-icon"]');
  }

  /** At once, since a form sends what the browser's own radio says; and even if a tap was taken back before it was drawn. */
  @Watch('checked')
  showChecked(): void {
    if (this.input) this.input.checked = Boolean(this.checked);
  }

  render() {
    const { checked, disabled, groupId, invalid, name, value } = this;
    return (
      <div class={classes('radio-button choice', this.size)}>
        <label class={classes('nuvra-radio-button', invalid && 'invalid', disabled && 'disabled')}>
          <input
            type="radio"
            class={classes('native-control')}
            name={name && groupId + name}
            value={value}
            checked={checked}
            ref={(input) => (this.input = input)}
            disabled={disabled}
            onChange={() => (this.checked = true)}
          />
          <span class={classes('nuvra-radio-button-background')}>
            <span
              class={classes(
                'nuvra-radio-button-outer-circle',
                checked && 'checked',
                invalid && 'error',
                disabled && 'disabled',
                disabled && !this.initiallyChecked && 'disabled-unchecked',
              )}
            />
          </span>
          <span class={classes('label')}>
            {this.hasHtmlLabel ? <slot name="html-label" /> : <span innerHTML={clean(this.label)} />}
          </span>
        </label>
        {this.hasInfoIcon && <slot name="info-icon" />}
      </div>
    );
  }
}
