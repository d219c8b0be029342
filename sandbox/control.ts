import type { Customer } from './customers/customer';
import type { Changes } from './merge';
import type { Answer, Device, RecordedRequest, TokenSettings } from './world';

/** Steers a running sandbox, from a test or a tool. */
export class Control {
  constructor(private readonly url: string) {}

  reset(): Promise<void> {
    return this.send('POST', 'reset');
  }

  /** What the app has asked for, in order; with the end of a path only the requests to it. */
  async requests(path = ''): Promise<RecordedRequest[]> {
    const response = await fetch(`${this.url}/sandbox/control/requests`);
    const requests = (await response.json()) as RecordedRequest[];
    return requests.filter((request) => request.path.split('?')[0]!.endsWith(path));
  }

  answer(answer: Answer): Promise<void> {
    return this.send('POST', 'answers', answer);
  }

  /** Without a value the key is not set. */
  remoteConfig(key: string, value?: unknown): Promise<void> {
    return this.send(value === undefined ? 'DELETE' : 'PUT', `remote-config/${key}`, value);
  }

  customer(id: string, changes: Changes<Customer>): Promise<void> {
    return this.send('PUT', `customers/${id}`, changes);
  }

  device(changes: Partial<Device>): Promise<void> {
    return this.send('PUT', 'device', changes);
  }

  tokens(settings: Changes<TokenSettings>): Promise<void> {
    return this.send('PUT', 'tokens', settings);
  }

  /** Until the customer signs in again, the identity providers refresh nothing. */
  revokeTokens(customer: string): Promise<void> {
    return this.send('DELETE', `customers/${customer}/tokens`);
  }

  private async send(method: string, path: string, body?: unknown): Promise<void> {
    const response = await fetch(`${this.url}/sandbox/control/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${method} ${path}: ${await response.text()}`);
  }
}
