import { inject, Injectable } from '@angular/core';
import { type HttpRequest, HttpTransport } from '../../platform/http-transport';
import { FailedAnswer, LostAnswer } from './answers';
import { NetworkService } from './network.service';
import { withUsableEntries } from './usable-data';

export type Headers = Record<string, string>;

/** The headers with which both backends begin. They know that of a read without a hyphen. */
export const readHeaders: Headers = { ContentType: 'application/x-www-form-urlencoded; charset=UTF-8' };
export const changeHeaders: Headers = { 'Content-Type': 'application/json' };

/** A gateway that got no usable answer itself, or none in time. */
const gatewayTroubles = [502, 504];

/** A gateway in trouble or the login of a hotel's network answers with a page and status 200. */
const isWebPage = (data: unknown) => typeof data === 'string' && /^\s*<(!doctype html|html)/i.test(data);

/** Sends the app's requests. An empty answer counts as `{ success: true }`, and one outside 200 to 299 is a failure. */
@Injectable({ providedIn: 'root' })
export class HttpService {
  private readonly transport = inject(HttpTransport);
  private readonly online = inject(NetworkService).internetConnectivitySubject;

  getData<T>(url: string, bearer?: string, params?: Record<string, string>, headers?: Headers): Promise<T> {
    return this.send({ method: 'GET', url, params }, bearer, headers);
  }

  postData<T>(url: string, data: unknown, bearer?: string, headers?: Headers): Promise<T> {
    return this.send({ method: 'POST', url, data }, bearer, headers);
  }

  putData<T>(url: string, data: unknown, bearer?: string, headers?: Headers): Promise<T> {
    return this.send({ method: 'PUT', url, data }, bearer, headers);
  }

  deleteData<T>(url: string, _data?: unknown, bearer?: string, headers?: Headers): Promise<T> {
    return this.send({ method: 'DELETE', url }, bearer, headers);
  }

  refreshTokenPostData<T>(url: string, data: Record<string, string>, bearer?: string, headers?: Headers): Promise<T> {
    return this.send({ method: 'POST', url, data }, bearer, headers);
  }

  /** A fresh request id: "app-" and a random UUID. */
  generateUUID(): string {
    return `app-${'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
      const random = crypto.getRandomValues(new Uint8Array(1))[0]!;
      return (place === 'x' ? random & 15 : (random & 3) | 8).toString(16);
    })}`;
  }

  /** A caller with headers of its own puts its bearer there too. */
  private async send<T>(request: Omit<HttpRequest, 'headers'>, bearer?: string, own?: Headers): Promise<T> {
    const headers: Headers = own ?? {
      'Content-Type': 'application/json',
      Accept: 'application/json',
      ...(bearer !== undefined && { Authorization: `Bearer ${bearer}` }),
    };
    const id = { 'X-Request-ID': this.generateUUID() };
    const offline = !this.online.value;
    const { status, data } = await this.transport
      .send({ ...request, headers: { ...headers, ...id } })
      .catch((cause: unknown) => {
        const message = cause instanceof Error ? cause.message : String(cause);
        // without a connection nothing has left the phone
        throw new (offline && !this.online.value ? Error : LostAnswer)(message, { cause });
      });
    if (!`${status}`.startsWith('2')) {
      const failure = new FailedAnswer(status, data);
      throw gatewayTroubles.includes(status) ? new LostAnswer(failure.message) : failure;
    }
    if (request.method !== 'GET' && isWebPage(data)) throw new LostAnswer('A web page came in place of an answer');
    return (data === undefined ? { success: true } : withUsableEntries(data)) as T;
  }
}
