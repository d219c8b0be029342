import { Component, Element, Prop, Watch, forceUpdate, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** A part of an accordion. @slot - the content */
@Component({ tag: 'nuvra-ui-accordion-pane', styleUrl: 'accordion-pane.css', shadow: true })
export class AccordionPane {
  @Element() host!: HTMLElement;
  /** The headline, which the accordion shows. */
  @Prop() paneTitle?: string;
  /** Open; the accordion decides. */
  @Prop() isActive = false;

  @Watch('paneTitle')
  onTitle(): void {
    const accordion = this.host.closest('nuvra-ui-accordion');
    if (accordion) forceUpdate(accordion);
  }

  render() {
    return (
      <div class={classes('accordion-pane', this.isActive && 'active')}>
        <div class={classes('content')}>
          <slot />
        </div>
      </div>
    );
  }
}
