import { Component, Element, Prop, h } from '@stencil/core';
import { configureAll, followChildren, holds } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { clean } from '../../foundations/clean';

/**
 * The last bar of a page.
 * @slot socialmedia - links to social networks
 * @slot links - the legal links
 * @slot logo - one image
 */
@Component({ tag: 'nuvra-ui-footer-bar', styleUrl: 'footer-bar.css', shadow: true })
export class FooterBar {
  @Element() host!: HTMLElement;
  /** The line beside the logo, as markup. */
  @Prop() copyright?: string;

  private isSocialMediaSlotUsed = false;

  componentWillLoad(): void {
    followChildren(this);
  }

  componentWillRender(): void {
    // `:scope >` keeps to direct children, so links nested deeper in slotted content stay
    // untouched.
    const { host } = this;
    this.isSocialMediaSlotUsed = holds(host, ':scope > nuvra-ui-link[slot="socialmedia"]');
    configureAll(host, ':scope > nuvra-ui-link[slot="links"]', { 'hide-icon': true });
    // Null removes the attribute, so a ratio set by the page does not compete with the fixed
    // width.
    configureAll(host, ':scope > nuvra-ui-image', { 'use-as-background': false, width: '100px', 'aspect-ratio': null });
  }

  render() {
    return (
      <footer aria-label="footer-bar">
        <div class={classes('footer-content-wrapper')}>
          <div class={classes('footer-wrapper')}>
            <div class={classes('link-content')}>
              {this.isSocialMediaSlotUsed && (
                <div class={classes('socialmedia')}>
                  <slot name="socialmedia" />
                </div>
              )}
              <div class={classes('links')}>
                <slot name="links" />
              </div>
            </div>
            <div class={classes('logo-content')}>
              {this.copyright && (
                <div class={classes('copyright-content')}>
                  <span class={classes('copyright')} innerHTML={clean(this.copyright)} />
                </div>
              )}
              <div class={classes('logo')}>
                <slot name="logo" />
              </div>
            </div>
          </div>
        </div>
        <nuvra-ui-color-separator />
      </footer>
    );
  }
}
