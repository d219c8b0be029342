import { EnvironmentInjector, inject, Injectable, runInInjectionContext } from '@angular/core';
import { injectTexts } from '../general/texts';

/** Short messages at the top of the screen. Durations are milliseconds. */
@Injectable({ providedIn: 'root' })
export class ToastService {
  private readonly injector = inject(EnvironmentInjector);
  private readonly text = injectTexts();

  /** With a piece of an address it shows only while the app shows such a page. */
  async showErrorMessage(message: string, duration: number, urlFragment = ''): Promise<void> {
    if (location.href.includes(urlFragment)) await this.show(message, duration, 'danger');
  }

  /** For later callers. */
  showSuccessMessage(message: string, duration: number): Promise<void> {
    return this.show(message, duration, 'success');
  }

  private async show(message: string, duration: number, color: string): Promise<void> {
    const { ToastController } = await import('@ionic/angular/toast-controller');
    const controller = runInInjectionContext(this.injector, () => new ToastController());
    const close = { text: this.text('ERROR.CLOSE'), role: 'cancel' };
    const toast = await controller.create({ message, duration, color, position: 'top', buttons: [close] });
    await toast.present();
  }
}
