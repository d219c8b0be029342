import { inject, Injectable } from '@angular/core';
import { type Dimensions, NativeWebview, type NativeWebviewEvents } from './native-webview';

export enum ScriptInjectionTime {
  atDocumentStart,
  atDocumentEnd,
}

export interface NativeWebviewOpenOptions {
  url: string;
  /** What the native view covers. */
  element: HTMLElement;
  /** Runs in each page that is loaded. */
  script?: { text: string; injectionTime?: ScriptInjectionTime };
  userAgent?: string;
}

/** Keeps the native view over an element of the page. What the app itself doesn't call is for later callers. */
@Injectable({ providedIn: 'root' })
export class NativeWebviewBridge {
  private readonly plugin = inject(NativeWebview);
  private readonly listeners = new Map<keyof NativeWebviewEvents, ReturnType<NativeWebview['addListener']>>();
  private readonly sizeWatcher = new ResizeObserver(([change]) => {
    void this.plugin.updateDimensions(measure(change!.target));
  });
  private element?: HTMLElement;

  constructor() {
    for (const event of ['beforeunload', 'pagehide']) addEventListener(event, () => void this.close());
  }

  open({ url, element, script, userAgent = '' }: NativeWebviewOpenOptions): Promise<void> {
    this.sizeWatcher.disconnect();
    this.element = element;
    Object.assign(element.style, {
      backgroundSize: 'cover',
      backgroundRepeat: 'no-repeat',
      backgroundPosition: 'center',
    });
    this.listen('updateSnapshot', () => setTimeout(() => void this.toggleSnapshot(true), 100));
    this.sizeWatcher.observe(element);
    return this.plugin.open({
      url,
      scriptSource: script?.text ?? '',
      injectionTime: script?.injectionTime ?? ScriptInjectionTime.atDocumentStart,
      userAgent,
      ...measure(element),
    });
  }

  close(): Promise<void> {
    this.element = undefined;
    this.sizeWatcher.disconnect();
    for (const event of this.listeners.keys()) this.stopListening(event);
    return this.plugin.close();
  }

  /** Puts a picture of the native view in its place, or the view back. */
  async toggleSnapshot(show: boolean): Promise<void> {
    const { src } = await this.plugin.getSnapshot();
    const picture = show && src ? `data:image/jpeg;base64,${src}` : undefined;
    if (picture) await Object.assign(new Image(), { src: picture }).decode();
    if (this.element) this.element.style.backgroundImage = picture ? `url(${picture})` : '';
    if (picture) await new Promise((drawn) => setTimeout(drawn, 25));
    await (show ? this.plugin.hide() : this.plugin.show());
  }

  async evaluateScript(scriptSource: string): Promise<string> {
    return (await this.plugin.evaluateScript({ scriptSource })).result;
  }

  onPageLoaded(callback: (data: unknown) => void): void {
    this.listen('pageLoaded', callback);
  }

  onProgress(callback: (data: unknown) => void): void {
    this.listen('progress', callback);
  }

  handleNavigation(callback: (event: { url: string; complete(allow: boolean): void }) => void): void {
    const complete = (allow: boolean) => void this.plugin.handleNavigationEvent({ allow });
    this.listen('navigationHandler', (event) => callback({ ...event, complete }));
  }

  loadUrl(url: string): Promise<void> {
    return this.plugin.loadUrl({ url });
  }

  show(): void {
    void this.plugin.show();
  }

  hide(): void {
    void this.plugin.hide();
  }

  toggleFullscreen(): void {
    void this.plugin.toggleFullscreen();
  }

  goBack(): void {
    void this.plugin.goBack();
  }

  goForward(): void {
    void this.plugin.goForward();
  }

  reload(): void {
    void this.plugin.reload();
  }

  private listen<E extends keyof NativeWebviewEvents>(
    event: E,
    callback: (data: NativeWebviewEvents[E]) => void,
  ): void {
    this.stopListening(event);
    this.listeners.set(event, this.plugin.addListener(event, callback));
  }

  private stopListening(event: keyof NativeWebviewEvents): void {
    void this.listeners.get(event)?.then((listener) => listener.remove());
    this.listeners.delete(event);
  }
}

function measure(element: Element): Dimensions {
  const { width, height, x, y } = element.getBoundingClientRect();
  return { width: Math.round(width), height: Math.round(height), x: Math.round(x), y: Math.round(y) };
}
