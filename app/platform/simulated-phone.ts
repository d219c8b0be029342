import { BehaviorSubject, firstValueFrom, skip } from 'rxjs';

/** What the sandbox lets one set of the phone that the browser plays. */
export interface SimulatedPhoneState {
  platform: 'web' | 'ios' | 'android';
  tablet: boolean;
  passcode: boolean;
  biometry: 'none' | 'touchId' | 'faceId' | 'fingerprint' | 'face';
  /** Whether the app may use the camera; with "prompt" the phone asks. */
  camera: 'granted' | 'prompt' | 'denied';
  /** What the user answers when the phone asks for a finger, a face or the camera. */
  prompt: 'accept' | 'decline';
  online: boolean;
  active: boolean;
  /** The on-screen keyboard is up. */
  keyboard: boolean;
}

const unset: SimulatedPhoneState = {
  platform: 'web',
  tablet: false,
  passcode: true,
  biometry: 'none',
  camera: 'prompt',
  prompt: 'accept',
  online: true,
  active: true,
  keyboard: false,
};

let phone: BehaviorSubject<SimulatedPhoneState> | undefined;

/** The phone that the browser plays; it follows the sandbox. */
export function simulatedPhone(): BehaviorSubject<SimulatedPhoneState> {
  if (!phone) {
    const state = (phone = new BehaviorSubject(unset));
    const events = new EventSource('/sandbox/device/events');
    events.onmessage = ({ data }: MessageEvent<string>) => state.next(JSON.parse(data) as SimulatedPhoneState);
    events.onerror = () => state.next(state.value);
  }
  return phone;
}

/** The first state that the sandbox told, or the usual one if there is no sandbox. */
export const simulatedPhoneReady = (): Promise<SimulatedPhoneState> => firstValueFrom(simulatedPhone().pipe(skip(1)));
