import { Injectable } from '@angular/core';
import { native } from './native';

/** The store's own question for a rating. Whether it appears is up to the phone. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeAppReview() : new NoAppReview()) })
export abstract class AppReview {
  abstract request(): Promise<void>;
}

class NativeAppReview extends AppReview {
  async request(): Promise<void> {
    const { InAppReview } = await import('@capacitor-community/in-app-review');
    await InAppReview.requestReview();
  }
}

class NoAppReview extends AppReview {
  async request(): Promise<void> {}
}
