import { Injectable } from '@angular/core';
import type { BiometricAuthPlugin } from '@aparajita/capacitor-biometric-auth';
import { native } from './native';
import { simulatedPhone } from './simulated-phone';

export type BiometryKind = 'none' | 'touchId' | 'faceId' | 'fingerprint' | 'face' | 'other';

export interface BiometryAvailability {
  available: boolean;
  kind: BiometryKind;
  /** Why there is none. */
  code?: string;
}

export interface BiometryPrompt {
  title: string;
  text: string;
  cancelText?: string;
  /** Lets the user take the phone's PIN or pattern instead. */
  allowDeviceCredential: boolean;
}

/** The phone's check of a finger or a face. */
@Injectable({ providedIn: 'root', useFactory: () => (native ? new NativeBiometry() : new SimulatedBiometry()) })
export abstract class Biometry {
  abstract check(): Promise<BiometryAvailability>;
  /** Fails unless the user passes. */
  abstract verify(prompt: BiometryPrompt): Promise<void>;
}

class NativeBiometry extends Biometry {
  /** By the plugin's numbers of the kinds. */
  private readonly kinds: BiometryKind[] = ['none', 'touchId', 'faceId', 'fingerprint', 'face'];

  private async plugin(): Promise<{ BiometricAuth: BiometricAuthPlugin }> {
    return import('./start-plugins');
  }

  async check(): Promise<BiometryAvailability> {
    const { isAvailable, biometryType, code } = await (await this.plugin()).BiometricAuth.checkBiometry();
    // after too many failed tries an iPhone asks for the passcode until that has been entered
    const available = isAvailable || `${code}` === 'biometryLockout';
    return { available, kind: this.kinds[biometryType] ?? 'other', code };
  }

  async verify({ title, text, cancelText, allowDeviceCredential }: BiometryPrompt): Promise<void> {
    await (
      await this.plugin()
    ).BiometricAuth.authenticate({ reason: text, androidTitle: title, cancelTitle: cancelText, allowDeviceCredential });
  }
}

class SimulatedBiometry extends Biometry {
  async check(): Promise<BiometryAvailability> {
    const { biometry } = simulatedPhone().value;
    const available = biometry !== 'none';
    return { available, kind: biometry, code: available ? undefined : 'biometryNotAvailable' };
  }

  async verify(): Promise<void> {
    if (simulatedPhone().value.prompt === 'decline') throw new Error('userCancel');
  }
}
