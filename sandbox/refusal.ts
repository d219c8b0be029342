import type { ErrorRequestHandler, Request, RequestHandler } from 'express';

/** Ends a request as the services do: with a status and a code. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
  ) {
    super(code);
  }
}

/** Express's own errors (a malformed body, say) carry a status as well. */
export const refusals: ErrorRequestHandler = (error: Error & { status?: number; code?: string }, _req, res, next) => {
  if (res.headersSent) return next(error);
  if (!error.status) console.error(error);
  res.status(error.status ?? 500).json({ errors: [{ code: error instanceof Refusal ? error.code : 'ERR_REQUEST' }] });
};

export function demandHeader(req: Request, name: string, form: RegExp | string): void {
  const value = req.get(name);
  if (value === undefined || (typeof form === 'string' ? value !== form : !form.test(value)))
    throw new Refusal(400, `ERR_HEADER_${name.toUpperCase()}`);
}

/** Every request of the app's own services has an id; pages that it opens have none. */
export const demandRequestId: RequestHandler = (req, _res, next) => {
  demandHeader(req, 'X-Request-ID', /^app-[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  next();
};

/** Both backends want to be told of a form in reads, under an odd name, and of JSON in writes. */
export function demandContentType(req: Request): void {
  if (req.method === 'GET') demandHeader(req, 'ContentType', /^application\/x-www-form-urlencoded/);
  else demandHeader(req, 'Content-Type', /^application\/json/);
}

/** The fields of a body that has to be a record. */
export function demandBody(req: Request): Partial<Record<string, string>> {
  const body = req.body as unknown;
  if (typeof body !== 'object' || body === null) throw new Refusal(400, 'ERR_BODY');
  return body;
}

/** Some look-ups know no customer, only the app. */
export function demandStaticToken(req: Request, token: string): void {
  if (req.get('Authorization') !== `Bearer ${token}`) throw new Refusal(401, 'ERR_TOKEN');
}
