import { createHmac, randomUUID } from 'node:crypto';
import type { Request } from 'express';
import type { Customer } from './customers/customer';
import { Refusal } from './refusal';
import type { World } from './world';

export type Provider = 'ciam' | 'sf';
type Kind = 'id' | 'access' | 'refresh';

interface Claims {
  iss: Provider;
  use: Kind;
  /** The customer's key in the sandbox, so that a sign-in outlives it. */
  sub: string;
  exp: number;
  nonce?: string;
}

const refreshTokenLifetime = 90 * 24 * 3600;

const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');
const sign = (content: string) => createHmac('sha256', 'sandbox').update(content).digest('base64url');

function write(claims: Claims & Record<string, unknown>): string {
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, jti: randomUUID() })}`;
  return `${content}.${sign(content)}`;
}

/** The three tokens of a sign-in or of a refresh, under the names that the providers give them. */
export function issueTokens(world: World, iss: Provider, sub: string, nonce?: string) {
  const now = Math.floor(Date.now() / 1000);
  const exp = now + world.tokens.lifetime;
  return {
    id_token: write({ iss, use: 'id', sub, exp, nonce, custom_attributes: { WKCID: world.customers[sub]?.wkcId } }),
    access_token: write({ iss, use: 'access', sub, exp }),
    refresh_token: write({ iss, use: 'refresh', sub, exp: now + refreshTokenLifetime }),
  };
}

/** What a token says, if it is one of this provider and kind and still valid. */
export function readToken(iss: Provider, use: Kind, token = ''): Claims {
  const end = token.lastIndexOf('.');
  if (end < 0 || sign(token.slice(0, end)) !== token.slice(end + 1)) throw new Refusal(401, 'ERR_TOKEN');
  const claims = JSON.parse(Buffer.from(token.split('.')[1]!, 'base64url').toString()) as Claims;
  if (claims.iss !== iss || claims.use !== use) throw new Refusal(401, 'ERR_TOKEN');
  if (claims.exp * 1000 <= Date.now()) throw new Refusal(401, 'ERR_TOKEN_EXPIRED');
  return claims;
}

export function holderOf(world: World, iss: Provider, use: Kind, token?: string): Customer {
  const customer = world.customers[readToken(iss, use, token).sub];
  if (!customer) throw new Refusal(401, 'ERR_TOKEN');
  return customer;
}

/** Who asks with an ID token of the first provider. */
export const bearerOf = (world: World, req: Request): Customer =>
  holderOf(world, 'ciam', 'id', /^Bearer (.*)/.exec(req.get('Authorization') ?? '')?.[1]);
