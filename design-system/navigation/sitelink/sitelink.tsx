import { Component, Element, Prop, Watch, h } from '@stencil/core';
import { followChildren } from '../../foundations/children';
import { classes } from '../../foundations/classes';
import { firstElementByTag } from '../../foundations/dom';
import { writeScheme } from '../../foundations/scheme';
import { sitelink } from '../../foundations/schemes/sitelink';
import { followWidth, isDesktopOrLarger, unfollowWidth } from '../../foundations/viewport';

/**
 * A titled group of links: always open on desktops, folded away below 1024 px.
 * @slot headline-link - the link to the whole topic
 * @slot links - the others
 */
@Component({ tag: 'nuvra-ui-sitelink', styleUrl: 'sitelink.css', shadow: true })
export class Sitelink {
  @Element() host!: HTMLElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** The group's title. On desktops the headline link shows it in place of its own text. */
  @Prop() paneTitle?: string;

  private headlineLink?: HTMLNuvraUiLinkElement;
  private headlineLinkTitle?: string;

  connectedCallback(): void {
    followWidth(this, () => this.onViewportChange());
  }

  disconnectedCallback(): void {
    unfollowWidth(this);
  }

  componentWillLoad(): void {
    followChildren(this, () => this.takeHeadlineLink());
  }

  private takeHeadlineLink(): void {
    const first = firstElementByTag(this.host, 'nuvra-ui-link');
    if (first === this.headlineLink || first?.slot !== 'headline-link') return;
    this.headlineLink = first;
    this.headlineLinkTitle = first.text;
    this.onViewportChange();
  }

  @Watch('paneTitle')
  onViewportChange(): void {
    if (this.headlineLink) this.headlineLink.text = isDesktopOrLarger() ? this.paneTitle : this.headlineLinkTitle;
  }

  render() {
    writeScheme(this, sitelink);
    return (
      <nuvra-ui-accordion scheme={this.scheme} hidePaneTitleOnDesktop expandOnDesktop>
        <nuvra-ui-accordion-pane slot="sitelinkPane" paneTitle={this.paneTitle}>
          <div class={classes('headline-link')}>
            <slot name="headline-link" />
          </div>
          <div class={classes('links')}>
            <slot name="links" />
          </div>
        </nuvra-ui-accordion-pane>
      </nuvra-ui-accordion>
    );
  }
}
