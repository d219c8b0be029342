import type { Page } from '@playwright/test';
import type { Platform } from './phone';

/**
 * Plays the on-screen keyboard.
 * iOS (Keyboard.m:208-300): keyboardWillShow; keyboardDidShow after the animation (0.25 s); the web view shrinks 0.2 s after
 * that (delay = duration + 0.2). Back: the web view grows after 10 ms, keyboardWillHide comes with the next turn, keyboardDidHide 0.25 s later.
 * Android (SystemBars.java:194, Keyboard.java:67): the insets come first, so the web view shrinks, then keyboardWillShow, keyboardDidShow.
 * Back: it grows, keyboardWillHide, keyboardDidHide. Its own button leaves the focus in the field.
 */
export class PlayedKeyboard {
  up = false;
  wanted = false;
  log: string[] = [];
  private work: Promise<unknown> = Promise.resolve();
  private last = Date.now();
  readonly height: number;
  constructor(
    readonly page: Page,
    readonly platform: Platform,
    readonly full: { width: number; height: number },
    height?: number,
  ) {
    this.height = height ?? (platform === 'ios' ? (full.height > 700 ? 336 : 253) : full.height > 700 ? 300 : 250);
  }

  async install(): Promise<void> {
    await this.page.exposeBinding('phoneField', (_, wants: boolean) => this.want(wants));
    await this.page.addInitScript(() => {
      if (window !== top) return;
      const texts = /^(text|tel|email|number|search|password|url)$/;
      const isField = (e: any) =>
        !!e &&
        !e.readOnly &&
        !e.disabled &&
        e.inputMode !== 'none' &&
        (e.localName === 'textarea' || (e.localName === 'input' && texts.test(e.type)));
      const deep = () => {
        let e: any = document.activeElement;
        while (e?.shadowRoot?.activeElement) e = e.shadowRoot.activeElement;
        return e;
      };
      const look = () => setTimeout(() => (window as any).phoneField(isField(deep())), 0);
      addEventListener('focusin', look, true);
      addEventListener('focusout', look, true);
      addEventListener('click', look, true);
    });
  }

  want(wants: boolean): void {
    this.last = Date.now();
    if (wants === this.wanted) return;
    this.wanted = wants;
    this.work = this.work.then(() => this.go()).catch((e) => this.log.push(String(e).slice(0, 100)));
  }

  private async tell(event: string, data?: object): Promise<void> {
    this.log.push(event);
    await this.page.evaluate(
      ([name, more]) => {
        dispatchEvent(Object.assign(new Event(name as string), more));
        (window as any).phoneTell?.(`Keyboard.${name}`, more ?? {});
      },
      [event, data] as const,
    );
  }
  private resize(): Promise<void> {
    const height = this.full.height - (this.up ? this.height : 0);
    this.log.push(`resize ${height}`);
    return this.page.setViewportSize({ width: this.full.width, height });
  }

  private async go(): Promise<void> {
    await wait(20);
    if (this.wanted === this.up) return;
    this.up = this.wanted;
    const data = { keyboardHeight: this.height };
    if (this.up && this.platform === 'ios') {
      await this.tell('keyboardWillShow', data);
      await wait(250);
      await this.tell('keyboardDidShow', data);
      await wait(200);
      if (this.wanted) await this.resize();
      else this.up = false;
    } else if (this.up) {
      await wait(100);
      await this.resize();
      await this.tell('keyboardWillShow', data);
      await wait(285);
      await this.tell('keyboardDidShow', data);
    } else if (this.platform === 'ios') {
      await this.tell('keyboardWillHide');
      await wait(10);
      await this.resize();
      await wait(250);
      await this.tell('keyboardDidHide');
    } else {
      await wait(50);
      await this.resize();
      await this.tell('keyboardWillHide');
      await wait(285);
      await this.tell('keyboardDidHide');
    }
  }

  async settled(ms = 350): Promise<void> {
    do await wait(60);
    while (Date.now() - this.last < 60);
    await this.work;
    await wait(ms);
  }

  /** By the keyboard's own button: iOS takes the focus away, Android leaves it. */
  async dismiss(): Promise<void> {
    if (this.platform === 'ios')
      await this.page.evaluate(() => {
        let e: any = document.activeElement;
        while (e?.shadowRoot?.activeElement) e = e.shadowRoot.activeElement;
        e?.blur();
      });
    else this.want(false);
    await this.settled();
  }
}

export const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
