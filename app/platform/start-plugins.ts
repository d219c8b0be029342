import { BiometricAuthNative } from '@aparajita/capacitor-biometric-auth/dist/esm/native.js';
import { SecureStorageNative } from '@aparajita/capacitor-secure-storage/dist/esm/native.js';
import { registerPlugin } from '@capacitor/core';

// What a phone needs of its plugins from the start on, as one file: each package would bring some, of a few bytes.

export { App } from '@capacitor/app';
export { Browser } from '@capacitor/browser';
export { Device } from '@capacitor/device';
export { Network } from '@capacitor/network';
export { PrivacyScreen } from '@capacitor/privacy-screen';
export { SplashScreen } from '@capacitor/splash-screen';
export { StatusBar, Style } from '@capacitor/status-bar';

/** Registered by hand: the packages fetch their own code only when it is first called. */
export const BiometricAuth = new BiometricAuthNative(registerPlugin('BiometricAuthNative'));
export const SecureStorage = new SecureStorageNative(registerPlugin('SecureStorage'));
