import { Injectable } from '@angular/core';
import { native } from './native';

/** What the phone draws around and before the app: status bar and splash screen. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeScreenFrame() : new BrowserScreenFrame()) })
export abstract class ScreenFrame {
  /** Puts the web view below the status bar instead of under it. */
  abstract keepStatusBarFree(): Promise<void>;
  /** Also on a phone in dark mode: the app is always light. */
  abstract useDarkStatusBarText(): Promise<void>;
  abstract hideSplashScreen(): Promise<void>;
}

class NativeScreenFrame extends ScreenFrame {
  private readonly plugins = import('./start-plugins');

  async keepStatusBarFree(): Promise<void> {
    const { StatusBar } = await this.plugins;
    await StatusBar.setOverlaysWebView({ overlay: false });
  }

  async useDarkStatusBarText(): Promise<void> {
    const { StatusBar, Style } = await this.plugins;
    await StatusBar.setStyle({ style: Style.Light });
  }

  async hideSplashScreen(): Promise<void> {
    const { SplashScreen } = await this.plugins;
    await SplashScreen.hide();
  }
}

class BrowserScreenFrame extends ScreenFrame {
  async keepStatusBarFree(): Promise<void> {}
  async useDarkStatusBarText(): Promise<void> {}
  async hideSplashScreen(): Promise<void> {}
}
