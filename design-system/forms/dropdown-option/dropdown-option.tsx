import { Component, Element, Host, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { chooseScheme, writeScheme } from '../../foundations/scheme';
import { dropdownOption } from '../../foundations/schemes/dropdown-option';

/** One of the choices of a dropdown, which marks and chooses it. */
@Component({ tag: 'nuvra-ui-dropdown-option', styleUrl: 'dropdown-option.css', shadow: true })
export class DropdownOption {
  @Element() host!: HTMLElement;
  /** The colour scheme. */
  @Prop({ reflect: true }) scheme?: string;
  /** What it stands for. */
  @Prop({ reflect: true }) value?: string;
  /** What it shows. */
  @Prop({ reflect: true }) label?: string;
  /** Chosen. */
  @Prop({ reflect: true }) selected = false;
  /** The keys are at it. */
  @Prop() hasFocus = false;
  /** Can't be chosen, in the list of a phone. */
  @Prop() disabled = false;
  /** One of several that can be chosen. */
  @Prop() multiselect = false;
  /** The token of its own background, for what stands on it. */
  @Prop({ reflect: true, mutable: true }) innerBackground?: string;

  componentWillRender(): void {
    this.innerBackground = chooseScheme(this, dropdownOption).backgroundColor;
  }

  render() {
    writeScheme(this, dropdownOption);
    const { hasFocus, label, multiselect, selected } = this;
    // alone, in no list, it is no option for a screen reader
    const aria = this.host.closest('nuvra-ui-dropdown') && {
      role: 'option',
      'aria-selected': String(Boolean(selected)),
      'aria-label': label,
    };
    return (
      <Host {...aria}>
        <div class={classes('option', hasFocus && 'has-focus', multiselect ? 'multiselect' : selected && 'selected')}>
          {multiselect && <nuvra-ui-checkbox size="small" checked={selected} inert />}
          {label}
        </div>
      </Host>
    );
  }
}
