import { Capacitor } from '@capacitor/core';

/** Whether a phone runs the app, with its plugins; else a browser plays one. */
export const native = Capacitor.isNativePlatform();
