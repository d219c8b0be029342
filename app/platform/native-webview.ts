import { Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { filter, Subject } from 'rxjs';
import { native } from './native';

/** A rectangle of the screen, in whole numbers. */
export interface Dimensions {
  width: number;
  height: number;
  x: number;
  y: number;
}

export interface NativeWebviewOpenRequest extends Dimensions {
  url: string;
  /** Runs in each page that is loaded. */
  scriptSource: string;
  injectionTime: number;
  userAgent: string;
}

/** What the native view reports, with what it tells. */
export interface NativeWebviewEvents {
  /** The view is about to be covered: a picture of it can take its place. */
  updateSnapshot: unknown;
  pageLoaded: unknown;
  progress: unknown;
  navigationHandler: { url: string };
}

/** Lays web pages over a rectangle of the app's screen. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (native ? registerPlugin<NativeWebview>('NuvraNativeWebview') : new NuvraNativeWebviewWeb()),
})
export abstract class NativeWebview {
  abstract open(request: NativeWebviewOpenRequest): Promise<void>;
  abstract close(): Promise<void>;
  abstract loadUrl(page: { url: string }): Promise<void>;
  abstract updateDimensions(dimensions: Dimensions): Promise<void>;
  /** A picture of the view: a JPEG in Base64, or the empty text. */
  abstract getSnapshot(): Promise<{ src: string }>;
  abstract show(): Promise<void>;
  abstract hide(): Promise<void>;
  abstract toggleFullscreen(): Promise<void>;
  abstract goBack(): Promise<void>;
  abstract goForward(): Promise<void>;
  abstract reload(): Promise<void>;
  abstract evaluateScript(script: { scriptSource: string }): Promise<{ result: string }>;
  abstract handleNavigationEvent(answer: { allow: boolean }): Promise<void>;
  abstract addListener<E extends keyof NativeWebviewEvents>(
    event: E,
    listener: (data: NativeWebviewEvents[E]) => void,
  ): Promise<{ remove(): Promise<void> }>;
}

/** In a browser a frame over the rectangle, below the app's sheets. */
class NuvraNativeWebviewWeb extends NativeWebview {
  private readonly events = new Subject<{ name: keyof NativeWebviewEvents; data?: unknown }>();
  private frame?: HTMLIFrameElement;

  async open({ url, ...dimensions }: NativeWebviewOpenRequest): Promise<void> {
    await this.close();
    this.frame = Object.assign(document.createElement('iframe'), { src: url, title: 'Nuvra' });
    Object.assign(this.frame.style, { position: 'absolute', border: '0' });
    this.frame.onload = () => {
      this.frame?.contentDocument?.addEventListener('click', (event) => this.reportLink(event));
      this.events.next({ name: 'pageLoaded' });
    };
    await this.updateDimensions(dimensions);
    document.querySelector('ion-app')?.append(this.frame);
  }

  async close(): Promise<void> {
    this.frame?.remove();
    this.frame = undefined;
  }

  async loadUrl({ url }: { url: string }): Promise<void> {
    if (this.frame) this.frame.src = url;
  }

  async updateDimensions({ width, height, x, y }: Dimensions): Promise<void> {
    const style = { width: `${width}px`, height: `${height}px`, left: `${x}px`, top: `${y}px` };
    Object.assign(this.frame?.style ?? {}, style);
  }

  async getSnapshot(): Promise<{ src: string }> {
    return { src: '' };
  }

  async show(): Promise<void> {
    if (this.frame) this.frame.hidden = false;
  }

  async hide(): Promise<void> {
    if (this.frame) this.frame.hidden = true;
  }

  async toggleFullscreen(): Promise<void> {}

  async goBack(): Promise<void> {
    this.frame?.contentWindow?.history.back();
  }

  async goForward(): Promise<void> {
    this.frame?.contentWindow?.history.forward();
  }

  async reload(): Promise<void> {
    this.frame?.contentWindow?.location.reload();
  }

  async evaluateScript(): Promise<{ result: string }> {
    return { result: '' };
  }

  async handleNavigationEvent(): Promise<void> {}

  async addListener<E extends keyof NativeWebviewEvents>(event: E, listener: (data: NativeWebviewEvents[E]) => void) {
    const told = this.events.pipe(filter(({ name }) => name === event));
    const subscription = told.subscribe(({ data }) => listener(data as NativeWebviewEvents[E]));
    return { remove: async () => subscription.unsubscribe() };
  }

  /** A document is not followed: it would take the place of the page. */
  private reportLink(event: MouseEvent): void {
    const link = (event.target as Element).closest('a');
    if (!link?.protocol.startsWith('http')) return;
    this.events.next({ name: 'navigationHandler', data: { url: link.href } });
    if (link.pathname.endsWith('.pdf')) event.preventDefault();
  }
}
