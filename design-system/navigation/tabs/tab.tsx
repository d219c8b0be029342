import { Component, Element, Prop, Watch, forceUpdate, h } from '@stencil/core';
import { classes } from '../../foundations/classes';

/** A pane among tabs. @slot - the content */
@Component({ tag: 'nuvra-ui-tab', styleUrl: 'tab.css', shadow: true })
export class Tab {
  @Element() host!: HTMLElement;
  /** The header, as markup, which the tabs show. */
  @Prop() header?: string;
  /** Shown; the tabs decide. */
  @Prop() isActive = false;

  @Watch('header')
  onHeader(): void {
    const tabs = this.host.closest('nuvra-ui-tabs');
    if (tabs) forceUpdate(tabs);
  }

  render() {
    return (
      <div class={classes('tab-pane', this.isActive && 'active')}>
        <slot />
      </div>
    );
  }
}
