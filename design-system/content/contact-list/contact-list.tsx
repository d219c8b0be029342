import { Component, Element, Prop, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { writeScheme } from '../../foundations/scheme';
import { contactList } from '../../foundations/schemes/contact-list';

/**
 * Ways to get in touch, under a headline.
 * @slot - the items
 * @slot editor - the controls of a page editor
 */
@Component({ tag: 'nuvra-ui-contact-list', styleUrl: 'contact-list.css', shadow: true })
export class ContactList {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The headline, as markup. */
  @Prop() headline?: string;

  render() {
    writeScheme(this, contactList);
    return [
      <div class={classes('contact-list')}>
        {this.headline && (
          <div key="headline" class={classes('contact-list-headline')} innerHTML={clean(this.headline)} />
        )}
        <div class={classes('contact-list-content')}>
          <slot />
        </div>
      </div>,
      <slot name="editor" />,
    ];
  }
}
