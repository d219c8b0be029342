import { Component, Element, Prop, h } from '@stencil/core';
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
    const children = (selector: string) => this.host.querySelectorAll(`:scope > ${selector}`);
    this.isSocialMediaSlotUsed = children('nuvra-ui-link[slot="socialmedia"]').length > 0;
    for (const link of children('nuvra-ui-link[slot="links"]')) link.setAttribute('hide-icon', 'true');
    for (const logo of children('nuvra-ui-image')) {
      logo.setAttribute('use-as-background', 'false');
      logo.setAttribute('width', '100px');
      logo.removeAttribute('aspect-ratio');
    }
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
