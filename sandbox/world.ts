import { EventEmitter } from 'node:events';
import type { IncomingHttpHeaders } from 'node:http';
import { customers } from './customers';
import { remoteConfig } from './remote-config';

/** The phone that the app believes it runs on. */
export interface Device {
  platform: 'web' | 'ios' | 'android';
  passcode: boolean;
  biometry: 'none' | 'touchId' | 'faceId' | 'fingerprint' | 'face';
  /** Finger or face have failed too often: until the passcode is entered, only that opens. */
  lockedOut: boolean;
  /** Whether the app may use the camera; with "prompt" the phone asks. */
  camera: 'granted' | 'prompt' | 'denied';
  /** What the customer does when asked for finger, face, passcode or the camera. */
  prompt: 'accept' | 'decline';
  online: boolean;
  /** False while the app is in the background. */
  active: boolean;
  tablet: boolean;
  /** The on-screen keyboard is up. */
  keyboard: boolean;
}

/** How the identity providers make their tokens. */
export interface TokenSettings {
  /** Seconds until access and ID token expire. */
  lifetime: number;
  /** Whether a refresh also answers a new refresh token. */
  renewRefreshToken: boolean;
  /** Whether a refresh token is refused once it has been used. */
  singleUse?: boolean;
  /** Goes into the ID tokens in place of the app's own nonce. */
  nonce?: string;
}

/** What the next requests to a path get. With neither status nor body it is the usual answer, only later. */
export interface Answer {
  method: string;
  /** The end of the path, without its query. */
  path: string;
  status?: number;
  body?: unknown;
  /** Milliseconds. */
  delay?: number;
  /** Breaks the connection off. */
  drop?: boolean;
  /** How many requests get it: one, if nothing is said. */
  times?: number;
}

export interface RecordedRequest {
  method: string;
  /** With its query. */
  path: string;
  headers: IncomingHttpHeaders;
  body?: unknown;
}

const firstDay = () => ({
  customers: customers(),
  remoteConfig: remoteConfig(),
  device: {
    platform: 'web',
    passcode: true,
    biometry: 'none',
    lockedOut: false,
    camera: 'prompt',
    prompt: 'accept',
    online: true,
    active: true,
    tablet: false,
    keyboard: false,
  } as Device,
  tokens: { lifetime: 3600, renewRefreshToken: true } as TokenSettings,
  /** Refresh tokens that are worth nothing any more, and customers none of whose refresh tokens is. */
  revoked: new Set<string>(),
  answers: [] as Answer[],
  requests: [] as RecordedRequest[],
});

/** All that a sandbox knows and remembers. */
export type World = ReturnType<typeof firstDay> & { events: EventEmitter<{ device: [Device] }> };

export const createWorld = (): World => ({ ...firstDay(), events: new EventEmitter() });

export function resetWorld(world: World): void {
  Object.assign(world, firstDay());
  world.events.emit('device', world.device);
}
