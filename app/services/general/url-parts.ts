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

export const transformObjectToUrlParameter = (record: Record<string, string | number | boolean> = {}): string =>
  Object.entries(record)
    .map((pair) => pair.map(encodeURIComponent).join('='))
    .join('&');
