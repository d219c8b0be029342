import { Component, Element, Prop, Watch, h } from '@stencil/core';

/** The addresses of the captcha service's two scripts: the page names them, parted by a blank. */
const scripts = (): string[] =>
  document.querySelector<HTMLMetaElement>('meta[name="nuvra-ui-mt-captcha-scripts"]')?.content.split(' ') ?? [];

/** The captcha of a form: the service draws it into the page's own tree, where the form reads what it found. */
@Component({ tag: 'nuvra-ui-mt-captcha' })
export class MtCaptcha {
  @Element() host!: HTMLElement;
  /** The page's key at the service; nothing is loaded without it. */
  @Prop({ reflect: true }) siteKey = '';
  /** Where the page's server checks what the service found. */
  @Prop({ reflect: true }) validationUrl = '';
  /** What the server knows the page as. */
  @Prop({ reflect: true }) resourcePage = '';

  componentWillLoad(): void {
    this.host.querySelector('#mtchaptcha')?.remove(); // a copy brings what the original and the service have drawn
  }

  componentDidLoad(): void {
    this.load();
  }

  @Watch('siteKey')
  load(): void {
    if (!this.siteKey) return;
    const mtcaptchaConfig = {
      sitekey: this.siteKey,
      lang: document.documentElement.lang,
      loadAnimation: 'false',
      widgetSize: 'mini',
      miniFormHeight: '44',
      theme: 'overcast',
      render: 'auto',
      renderQueue: [],
    };
    Object.assign(window, { mtcaptchaConfig });
    for (const src of scripts())
      document.body.append(Object.assign(document.createElement('script'), { src, async: true }));
  }

  render() {
    return <div id="mtchaptcha" class="mtcaptcha" data-url={this.validationUrl || undefined} />;
  }
}
