import type { Route } from '@playwright/test';

/** What the app writes to the log when a request has failed. A fault of its own code is no such line. */
export const loggedFailure = /^(?!.*(TypeError(?!: Failed to fetch)|RangeError)).*(\[src:app:|Failed to)/s;

/** Answers a request in the backend's place. */
export type Trouble = (route: Route) => Promise<void>;

type Json = Record<string, unknown>;
const isRecord = (value: unknown): value is Json => typeof value === 'object' && value !== null;

/** The backend's true answer, spoilt. */
const spoilt = (spoil: (answer: unknown) => unknown) => async (route: Route) => {
  const answer: unknown = await (await route.fetch()).json();
  await route.fulfill({ contentType: 'application/json', body: JSON.stringify(spoil(answer)) });
};

/** The record, or each record of a list, with other members. */
function withMembers(value: unknown, change: (member: unknown, name: string) => unknown): unknown {
  if (Array.isArray(value)) return value.map((entry) => withMembers(entry, change));
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, change(member, name)]));
}

/** Lists and records stay at every depth; each text, number and flag in them is `nothing`. */
const emptied = (value: unknown, nothing: null | undefined): unknown =>
  withMembers(value, (member) => (isRecord(member) ? emptied(member, nothing) : nothing));

/** What can come in place of a backend's answer. */
export const troubles = {
  refusal: (route: Route) => route.fulfill({ status: 500 }),
  webPage: (route: Route) => route.fulfill({ contentType: 'text/html', body: '<!DOCTYPE html><h1>Wartung</h1>' }),
  nothing: spoilt(() => null),
  otherKind: spoilt((answer) => (Array.isArray(answer) ? { items: answer } : [answer])),
  nullMembers: spoilt((answer) => withMembers(answer, () => null)),
  nullValues: spoilt((answer) => emptied(answer, null)),
  missingValues: spoilt((answer) => emptied(answer, undefined)),
};
