import { asLocator, getByRoleSelector, getByTestIdSelector, getByTextSelector } from 'ivya';
import { type Browser, until } from './browser';
import type * as inPage from './in-page';

type Text = string | RegExp;

/** What the code of `in-page.ts` is called in the page. */
declare const finder: typeof inPage;

const keys: Record<string, string> = { Space: ' ', Tab: '\uE004', Enter: '\uE007', Escape: '\uE00C' };

/** Finds and acts as Playwright's locator of the same methods does, by real events of pointer and keys. */
export class WebKitLocator {
  constructor(
    protected readonly browser: Browser,
    private readonly selector = '',
  ) {}

  private with(part: string): WebKitLocator {
    return new WebKitLocator(this.browser, this.selector ? `${this.selector} >> ${part}` : part);
  }

  locator(css: string, { hasText }: { hasText?: Text } = {}): WebKitLocator {
    return this.with(css).filter({ hasText });
  }

  getByTestId(id: string): WebKitLocator {
    return this.with(getByTestIdSelector('data-test', id));
  }

  getByText(text: Text): WebKitLocator {
    return this.with(getByTextSelector(text));
  }

  getByRole(role: string, options: { name?: Text } = {}): WebKitLocator {
    return this.with(getByRoleSelector(role, options));
  }

  frameLocator(css: string): WebKitLocator {
    return this.with(css).with('internal:control=enter-frame');
  }

  filter({ hasText, visible }: { hasText?: Text; visible?: true }): WebKitLocator {
    const found = visible ? this.with('visible=true') : this;
    return hasText ? found.with(getByTextSelector(hasText).replace('text', 'has-text')) : found;
  }

  or({ selector }: WebKitLocator): WebKitLocator {
    return this.with(`internal:or=${JSON.stringify(selector)}`);
  }

  first(): WebKitLocator {
    return this.with('nth=0');
  }

  last(): WebKitLocator {
    return this.with('nth=-1');
  }

  private get name(): string {
    return asLocator('javascript', this.selector);
  }

  count(): Promise<number> {
    return this.browser.evaluate((selector) => finder.find(selector).length, this.selector);
  }

  async waitFor({ state = 'visible' }: { state?: 'visible' | 'hidden' } = {}): Promise<void> {
    const shown = this.with('visible=true');
    await until(`${this.name} is ${state}`, async () => {
      if ((await shown.count()) > 0 !== (state === 'visible')) throw new Error('it stays as it is');
    });
  }

  async click(): Promise<void> {
    await until(`A tap on ${this.name}`, async () => {
      const spot = await this.browser.evaluate((selector) => finder.tappable(selector), this.selector);
      if (typeof spot === 'string') throw new Error(`it ${spot}`);
      await this.browser.tap(spot);
    });
  }

  async fill(text: string): Promise<void> {
    await this.click();
    await this.browser.evaluate((selector) => (finder.find(selector)[0] as HTMLInputElement).select(), this.selector);
    await this.browser.type(text);
  }

  async press(key: string): Promise<void> {
    await this.waitFor();
    await this.browser.evaluate((selector) => (finder.find(selector)[0] as HTMLElement).focus(), this.selector);
    await this.browser.type([keys[key] ?? key]);
  }
}

/** A tab with the app, in which everything is found. */
export class WebKitPage extends WebKitLocator {
  private address = 'about:blank';

  constructor(
    browser: Browser,
    private readonly origin: string,
    /** Markup that the server puts into the page's head, before the app's own. */
    private readonly head: Set<string>,
  ) {
    super(browser);
  }

  readonly request = {
    post: (path: string) => fetch(this.origin + path, { method: 'POST' }),
  };

  readonly keyboard = {
    press: (key: string) => this.browser.type([keys[key] ?? key]),
  };

  evaluate = this.browser.evaluate.bind(this.browser);

  url(): string {
    return this.address;
  }

  async goto(path: string): Promise<void> {
    this.address = this.origin + path;
    await this.browser.load(this.address);
  }

  addInitScript<T>(script: string | ((arg: T) => void), arg?: T) {
    const text = typeof script === 'string' ? script : `(${String(script)})(${JSON.stringify(arg)})`;
    const element = `<script>${text}</script>`;
    this.head.add(element);
    return { dispose: () => this.head.delete(element) };
  }
}
