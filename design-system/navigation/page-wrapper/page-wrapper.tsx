import { Component, Event, type EventEmitter, h } from '@stencil/core';
import { classes } from '../../foundations/classes';
import { isWebComponentsDebug } from '../../foundations/debug';

/** Encloses a page, and tells when its elements have loaded. @slot - the page */
@Component({ tag: 'nuvra-ui-page-wrapper', styleUrl: 'page-wrapper.css', shadow: true })
export class PageWrapper {
  /** About to be drawn. */
  @Event() pageWrapperWillLoad!: EventEmitter<void>;
  /** Drawn for the first time, with all that stands in it. */
  @Event() pageWrapperLoad!: EventEmitter<void>;

  componentWillLoad(): void {
    if (isWebComponentsDebug) {
      console.log('Log: page-wrapper will load');
      console.time('pageWrapper');
    }
    this.pageWrapperWillLoad.emit();
  }

  componentDidLoad(): void {
    if (isWebComponentsDebug) {
      console.log('Log: page-wrapper load');
      console.timeEnd('pageWrapper');
    }
    this.pageWrapperLoad.emit();
  }

  render() {
    return (
      <div class={classes('page-wrapper')}>
        <slot />
      </div>
    );
  }
}
