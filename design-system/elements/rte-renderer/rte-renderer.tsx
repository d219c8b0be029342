import { Component, Element, Host, Method, Prop, Watch, h } from '@stencil/core';
import { holds } from '../../foundations/children';
import { classes, states } from '../../foundations/classes';
import { clean } from '../../foundations/clean';
import { writeScheme } from '../../foundations/scheme';
import { rteRenderer } from '../../foundations/schemes/rte-renderer';

/** Rich text as an editor wrote it. @slot info-icon - help beside the text */
@Component({ tag: 'nuvra-ui-rte-renderer', styleUrl: 'rte-renderer.css', shadow: true })
export class RteRenderer {
  @Element() host!: HTMLNuvraUiRteRendererElement;
  /** The colour scheme; without one the background decides. */
  @Prop({ reflect: true }) scheme?: string;
  /** Whose markup it is: quill, an editor with classes of its own, or aem, plain markup. */
  @Prop() rteSource = 'quill';
  /** The markup. */
  @Prop() content?: string;

  private text!: HTMLElement;
  private hasInfoIcon = false;

  componentWillLoad(): void {
    this.hasInfoIcon = holds(this.host, '[slot="info-icon"]');
  }

  componentDidLoad(): void {
    this.text.innerHTML = clean(this.content);
  }

  /** Shows other markup, until `content` changes. */
  @Method()
  @Watch('content')
  async setContent(markup: string): Promise<void> {
    await this.host.componentOnReady();
    this.text.innerHTML = clean(markup);
  }

  render() {
    writeScheme(this, rteRenderer);
    return (
      <Host data-state={states(this.hasInfoIcon && 'info-icon-display')}>
        <div class={classes('renderer-content', `rte-source-${this.rteSource}`)} ref={(text) => (this.text = text!)} />
        {this.hasInfoIcon && (
          <div class={classes('rte-renderer-info-icon')}>
            <slot name="info-icon" />
          </div>
        )}
      </Host>
    );
  }
}
