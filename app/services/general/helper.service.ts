import type { Router } from '@angular/router';
import type { TranslateService } from '@ngx-translate/core';
import type { LoggingService } from './logging.service';

/** The address of a further resource, as the backends return them with an account or a resource. */
export interface ResourceLink {
  rel: string;
  href: string;
}

export const getLink = (links: ResourceLink[] | undefined, rel: string): string | undefined =>
  links?.find((link) => link.rel === rel)?.href;

/** For a change that can't go anywhere else. */
export function demandLink(links: ResourceLink[], rel: string): string {
  const link = getLink(links, rel);
  if (link === undefined) throw new Error(`The account has no link "${rel}"`);
  return link;
}

/** An empty list or nothing has to be asked for; anything else, an empty record too, is known. */
export const refreshRequired = (cache: unknown, force: boolean): boolean =>
  cache === undefined || (Array.isArray(cache) && cache.length === 0) || force;

/** A parameter of the query or the fragment: its value, the empty text without one, nothing without the parameter. */
export function getURLParams(name: string, url: string): string | undefined {
  const literal = name.replace(/[[\]]/g, '\\$&');
  const found = new RegExp(`[#?&]${literal}(?:=([^&#]*)|&|#|$)`).exec(url);
  return found ? decodeURIComponent((found[1] ?? '').replaceAll('+', ' ')) : undefined;
}

/** An address in its parts; nothing if it is none. */
export function parseUrl(url: string, base?: string): URL | undefined {
  try {
    return new URL(url, base);
  } catch {
    return undefined;
  }
}

/** An address without what may identify somebody: origin and path. */
export function sanitizeUrl(url: string | undefined): string {
  const parts = parseUrl(url ?? '');
  return parts ? `${parts.protocol}//${parts.host}${parts.pathname}` : '';
}

/** An address up to its first "?" or "#", behind which tokens may stand. */
export const withoutParameters = (url: string): string => url.replace(/[?#].*/s, '');

/** A value for a text with markup: it shows as it is. */
export const escapeHtml = (value: string): string => value.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

export const isStringValid = (value: unknown): value is string => typeof value === 'string' && value !== '';

export function isValidJSONString(value: unknown): boolean {
  if (typeof value !== 'string') return false;
  try {
    JSON.parse(value);
    return true;
  } catch {
    return false;
  }
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const transformObjectToUrlParameter = (record: Record<string, string | number | boolean> = {}): string =>
  Object.entries(record)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');

/** The page that the customer came from, in whichever tab it is. */
export function previousPage(router: Router): string {
  return router.lastSuccessfulNavigation()?.previousNavigation?.finalUrl?.toString() ?? '/tabs/dashboard';
}

/** The root outlet, over which a sheet opens when no other is open. */
export const getRouterOutlet = (): HTMLElement | null => document.getElementById('root-outlet');

/** Starts the app anew. */
export const reloadApp = (): void => location.assign(document.baseURI);

/** What a backend said with a refusal; empty if that was a page or nothing. Absent if the request had no answer. */
export function answerOf(error: unknown): { errors?: { code?: string }[] } | undefined {
  if (!(error instanceof Error)) return undefined;
  if (error.message === '') return {};
  if (!isValidJSONString(error.message)) return undefined;
  const answer: unknown = JSON.parse(error.message);
  return isRecord(answer) ? answer : {};
}

/** Takes no umlauts, though some servers would. */
export const EMAIL_REGEXP =
  /^(?:[^<>()[\]\\.,;:\s@"äöüÄÖÜßẞ€]+(?:\.[^<>()[\]\\.,;:\s@"äöüÄÖÜßẞ€]+)*|".+")@(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/i;

/** Whether the field holds an e-mail address; if not, the field says so. */
export function validateEmail(input: HTMLNuvraUiInputElement, translate: TranslateService): boolean {
  const valid = EMAIL_REGEXP.test(input.value ?? '');
  const message = translate.instant('MY_DATA.COMMUNICATION.VALIDATION.NEWEMAILADDRESS.EMAIL') as string;
  void input.handleCustomValidation(valid ? undefined : message);
  return valid;
}

type PageContent = Pick<HTMLIonContentElement, 'getScrollElement' | 'scrollToPoint'>;

/** Scrolls a pane that was just opened to the middle of the screen. */
export async function triggerAutoScrollInAccordion(content: PageContent, id: string): Promise<void> {
  const top = document.getElementById(id)?.getBoundingClientRect().top;
  if (top !== undefined) await scrollToMiddle(content, top);
}

/** `top` counts from the top of the window. Without the scroll element the page goes to `top` itself. */
export async function scrollToMiddle(content: PageContent, top: number, log?: LoggingService): Promise<void> {
  const scrolled = await content.getScrollElement().then(
    ({ scrollTop }) => scrollTop - innerHeight / 2,
    (error: unknown) => {
      log?.warn('An error occured while getting html element', error);
      return 0;
    },
  );
  await content.scrollToPoint(undefined, top + scrolled, 250);
}
