/*
 * Tells by resolving or rejecting, not by a value, whether a passcode is set: on a phone a native
 * plugin answers, in a browser the simulated phone's state.
 */
import { Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { native } from './native';
import { simulatedPhone } from './simulated-phone';

/** Whether the phone is locked with a passcode. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativePinCheck() : new PinCheckWeb()) })
export abstract class PinCheck {
  /** Fails when no passcode is set. */
  abstract isPinSetup(): Promise<unknown>;
}

class NativePinCheck extends PinCheck {
  private readonly plugin = registerPlugin<{ isPinSetup(): Promise<unknown> }>('PinCheck');

  isPinSetup(): Promise<unknown> {
    return this.plugin.isPinSetup();
  }
}

class PinCheckWeb extends PinCheck {
  async isPinSetup(): Promise<void> {
    // Before the sandbox has told a state, a passcode counts as set.
    if (!simulatedPhone().value.passcode) throw new Error('No passcode');
  }
}
