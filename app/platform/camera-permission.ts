import { Injectable } from '@angular/core';
import { native } from './native';
import { simulatedPhone } from './simulated-phone';

/** Whether the app may use the camera. Both calls answer the state; only "granted" is a yes. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (native ? new NativeCameraPermission() : new SimulatedCameraPermission()),
})
export abstract class CameraPermission {
  abstract check(): Promise<string>;
  /** Asks the user, unless the user has refused for good. */
  abstract request(): Promise<string>;
}

class NativeCameraPermission extends CameraPermission {
  async check(): Promise<string> {
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.checkPermissions()).camera;
  }

  async request(): Promise<string> {
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.requestPermissions({ permissions: ['camera'] })).camera;
  }
}

class SimulatedCameraPermission extends CameraPermission {
  async check(): Promise<string> {
    return simulatedPhone().value.camera;
  }

  async request(): Promise<string> {
    const { camera, prompt } = simulatedPhone().value;
    return camera !== 'denied' && prompt === 'accept' ? 'granted' : 'denied';
  }
}
