import { Component, Element, Event, type EventEmitter, Prop, State, h } from '@stencil/core';
import { load, type ReCaptchaInstance } from 'recaptcha-v3';
import { safeAddress } from '../../foundations/address';
import { isWebComponentsDebug } from '../../foundations/debug';
import { firstElementByTag } from '../../foundations/dom';
import { KeyName } from '../../foundations/keys';
import { reveal, surroundingsOf } from '../../foundations/reveal';
import { scrollToElement } from '../../foundations/scroll';
import { isDesktopOrLarger } from '../../foundations/viewport';
import { type FormComponent, answerOf } from '../form-component';

const json = { Accept: 'application/json', 'Content-Type': 'application/json' };

type Control = HTMLElement & FormComponent & { checked?: boolean };

/** What a form has taken in and, if it sends by itself, what the server said. */
export interface FormSubmitDetail {
  /** What began it: a key, a click or the form's own event. */
  event: Event;
  formData: FormData;
  /** Empty when no answer came. */
  response?: string;
}

/** No control holds a file. */
const pairsOf = (formData: FormData) => [...formData] as [string, string][];

function encode(formData: FormData, enctype: string | undefined): RequestInit {
  // the browser names this type itself, together with the boundary between the parts
  if (!enctype || enctype.startsWith('multipart/form-data')) return { body: formData };
  const pairs = pairsOf(formData);
  const body = enctype.includes('json') ? JSON.stringify(Object.fromEntries(pairs)) : new URLSearchParams(pairs);
  return { body, headers: { 'Content-Type': enctype } };
}

/** What the bars at the top of the page cover, and some air. */
function coveredHeight(): number {
  const heights = ['main', 'toolbar', 'meta'].map(
    (bar) => document.querySelector<HTMLElement>(`nuvra-ui-navigation-${bar}`)?.offsetHeight ?? 0,
  );
  const hasThirdLevel = document.querySelector('nuvra-ui-third-level-navigation') !== null;
  return heights.reduce((sum, height) => sum + height, 48 + (hasThirdLevel ? (isDesktopOrLarger() ? 68 : 48) : 0));
}

/** Enter sends, from several lines too, except where it chooses or presses something else. */
const isSending = ({ key, repeat, isComposing, defaultPrevented }: KeyboardEvent, pressed: Element): boolean =>
  key === KeyName.ENTER &&
  !repeat &&
  !isComposing &&
  !defaultPrevented &&
  !pressed.matches('button, a, [role="button"]');

/**
 * Checks all controls in it, leads to the first error, and sends what was answered.
 * @slot - the controls and their buttons
 * @slot 200 - shown after an answer with this status; likewise any other status, and 0 when none came
 * @slot captchaMessage - shown when the visitor may not be human
 * @slot captchaError - shown when the captcha could not be checked
 */
@Component({ tag: 'nuvra-ui-form', styles: ':host(:not([hidden])) { display: block }', shadow: true })
export class Form {
  @Element() host!: HTMLElement;
  /** How it is sent. */
  @Prop() method?: string;
  /** Where it is sent; without it the page hears what was answered, and nobody else. */
  @Prop() action?: string;
  /** How the answers are written: multipart/form-data, as without it; JSON; or, for any other type, as in an address. */
  @Prop() enctype?: string;
  /** What the captcha service knows the form as. */
  @Prop() name?: string;
  /** Whether the browser may fill it in. */
  @Prop() autocomplete?: string;
  /** The page that comes after it. */
  @Prop() redirect?: string;
  /** The page's key at the captcha service that watches by itself; turns it on. */
  @Prop() recaptchaPublicKey?: string;
  /** Where the page's server turns what that service found into a score. */
  @Prop() recaptchaValidationUrl?: string;
  /** The score must be higher. */
  @Prop() recaptchaScore = '0.5';

  @State() requestStatus?: string;
  @State() captchaIsValid = true;
  @State() captchaError = false;
  /** Its service has not come, and may be blocked. */
  @State() lacksCaptcha = false;

  /** Drawn for the first time. */
  @Event() formLoad!: EventEmitter<void>;
  /** Checked, and sent if it has somewhere to go: also when the server refused it or could not be reached. */
  @Event() formSubmit!: EventEmitter<FormSubmitDetail>;

  private recaptcha?: ReCaptchaInstance;
  private isBusy = false;

  componentDidLoad(): void {
    if (this.recaptchaPublicKey)
      load(this.recaptchaPublicKey).then((instance) => (this.recaptcha = instance), this.onCaptchaError);
    this.formLoad.emit();
  }

  /** A modal in it is on its own. */
  private owns(element: Element): boolean {
    return element.closest('nuvra-ui-modal') === this.host.closest('nuvra-ui-modal');
  }

  private readonly onKeyDown = (event: KeyboardEvent): void => {
    if (isSending(event, event.composedPath()[0] as Element)) void this.submit(event);
  };

  private readonly onClick = (event: Event): void => {
    const button = (event.target as Element).closest('nuvra-ui-button');
    if (button?.inputType === 'submit') void this.submit(event);
  };

  private readonly onSubmit = (event: Event): void => {
    if (this.owns(event.target as Element)) event.preventDefault(); // the browser would load the page anew
    void this.submit(event);
  };

  /** One at a time: Enter and a click, or two of them, may come together. */
  private readonly submit = async (event: Event): Promise<void> => {
    if (this.isBusy || !this.owns(event.target as Element)) return;
    this.isBusy = true;
    try {
      if (await this.isValid()) await this.send(event);
    } finally {
      this.isBusy = false;
    }
  };

  private async send(event: Event): Promise<void> {
    const { action, method } = this;
    const redirect = safeAddress(this.redirect);
    const formData = this.answers();
    const response = action && method ? await this.request(action, method, formData) : undefined;
    this.formSubmit.emit({ event, formData, response });
    if (redirect && (response === undefined || this.requestStatus === '200')) location.replace(redirect);
  }

  private async request(action: string, method: string, formData: FormData): Promise<string> {
    const url = new URL(action, document.baseURI);
    const isQuery = method.toUpperCase() === 'GET';
    if (isQuery) for (const [name, value] of pairsOf(formData)) url.searchParams.append(name, value);
    const request = { method, ...(!isQuery && encode(formData, this.enctype)) };
    try {
      const response = await fetch(url, request);
      const answer = await response.text();
      this.requestStatus = String(response.status);
      return answer;
    } catch {
      this.requestStatus = '0';
      return '';
    }
  }

  private get controls(): Control[] {
    const all = Array.from(this.host.querySelectorAll<Control>('*'));
    return all.filter((element) => 'isFormComponent' in element && this.owns(element));
  }

  private answers(): FormData {
    const formData = new FormData();
    for (const control of this.controls) {
      const { checked = true, name } = control;
      const answer = answerOf(control);
      if (checked && name && answer) formData.append(name, answer);
    }
    return formData;
  }

  private isValid(): Promise<boolean> {
    const captcha = firstElementByTag(this.host, 'nuvra-ui-mt-captcha');
    if (captcha) return this.checkCaptcha(captcha.resourcePage);
    return this.recaptchaPublicKey ? this.checkScore() : this.checkControls();
  }

  private async checkControls(): Promise<boolean> {
    let first: Control | undefined;
    for (const control of this.controls) {
      // what nobody can change must not stop the form
      if (control.disabled || (await control.validate())) continue;
      if (!first) void this.leadTo(control);
      first ??= control;
    }
    return !first;
  }

  /** The focus follows the scroll, and scrolls areas inside the page, or over it: there only the page behind would move. */
  private async leadTo(control: Control): Promise<void> {
    await reveal(control);
    const isOverPage = surroundingsOf(control).some((around) => getComputedStyle(around).position === 'fixed');
    if (!isOverPage) await scrollToElement(control, { offset: -coveredHeight() });
    (control.querySelector<HTMLElement>('input, nuvra-ui-answer-card') ?? control).focus();
  }

  private async checkCaptcha(resourcePage: string): Promise<boolean> {
    const token = this.host.querySelector<HTMLInputElement>('[name="mtcaptcha-verifiedtoken"]')?.value;
    this.lacksCaptcha = this.host.querySelector('#mtchaptcha:empty') !== null;
    if (!token) return false;
    const address = this.host.querySelector('#mtchaptcha')?.getAttribute('data-url');
    if (!address) {
      if (isWebComponentsDebug) console.log("Captcha validation URL isn't set");
      return false;
    }
    const url = new URL(address, document.baseURI);
    url.searchParams.append('token', token);
    url.searchParams.append('resource-page', resourcePage);
    const response = await fetch(url, { headers: json }).catch(this.onCaptchaError);
    return (await this.checkControls()) && Boolean(response?.headers.get('success'));
  }

  private async checkScore(): Promise<boolean> {
    this.lacksCaptcha = !this.recaptcha;
    if (!this.recaptcha) return false;
    let score: unknown;
    try {
      const token = await this.recaptcha.execute(`${this.name?.replace(/\s/g, '_') || 'Form'}_submit`);
      const body = JSON.stringify({ recaptcha_token: token });
      const response = await fetch(this.recaptchaValidationUrl!, { method: 'POST', headers: json, body });
      score = ((await response.json()) as { google_response: { score: unknown } }).google_response.score;
      if (typeof score !== 'number') throw new TypeError('There is no score');
    } catch (error) {
      this.onCaptchaError(error);
      return false;
    }
    this.captchaIsValid = score > Number(this.recaptchaScore);
    return this.captchaIsValid && this.checkControls();
  }

  private readonly onCaptchaError = (error: unknown): void => {
    this.captchaError = true;
    if (isWebComponentsDebug) console.log('Connection refused:', error);
  };

  render() {
    return [
      <form autoComplete={this.autocomplete} onClick={this.onClick} onKeyDown={this.onKeyDown} onSubmit={this.onSubmit}>
        <slot />
      </form>,
      <div role="status">
        {this.requestStatus && <slot name={this.requestStatus} />}
        {!this.captchaIsValid && <slot name="captchaMessage" />}
        {(this.captchaError || this.lacksCaptcha) && <slot name="captchaError" />}
      </div>,
    ];
  }
}
