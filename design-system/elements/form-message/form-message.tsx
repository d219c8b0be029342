import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { writeScheme } from '../../foundations/scheme';
import { formMessage } from '../../foundations/schemes/form-message';

const icons: Record<string, string> = { error: 'alert', success: 'radio_checkbox_tick', info: '' };

/** A line under a form field: what is wrong, what went well, what to know. */
@Component({ tag: 'nuvra-ui-form-message', styleUrl: 'form-message.css', shadow: true })
export class FormMessage {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The message, as markup. */
  @Prop() message?: string;
  /** error, success or info. */
  @Prop() type?: string;
  /** An icon of the set, in place of the type's. */
  @Prop({ mutable: true }) icon?: string;
  /** Has no effect: the icon has the colour of the message. */
  @Prop() iconScheme?: any;

  private iconName?: string;

  componentWillRender(): void {
    this.iconName = this.icon || (icons[this.type ?? ''] ?? this.iconName); // an unknown type changes nothing
  }

  render() {
    writeScheme(this, formMessage);
    const { iconName, message } = this;
    const type = this.type ?? '';
    return (
      <div class={classes('form-message', type in icons && type)}>
        {iconName && <nuvra-ui-icon class={classes('icon-content')} name={iconName} size="tiny" aria-hidden="true" />}
        <span innerHTML={clean(message)} />
      </div>
    );
  }
}
