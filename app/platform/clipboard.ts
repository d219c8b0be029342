import { Injectable } from '@angular/core';
import { Clipboard as plugin } from '@capacitor/clipboard';

/** The phone's clipboard. The plugin serves a browser too, which lets only a tap write: so it is loaded beforehand. */
@Injectable({ providedIn: 'root' })
export class Clipboard {
  /** Fails when nothing was copied. */
  write(text: string): Promise<void> {
    return plugin.write({ string: text });
  }
}
