/// <reference lib="dom" />
import { randomUUID } from 'node:crypto';
import { afterAll, afterEach, describe, expect, test, vi } from 'vitest';
import { Control } from './control';
import { startSandbox } from './server';

/**
 * Awaited up here because the addresses below need the port, which is known only once the server
 * listens. All tests of the file share this one world.
 */
const { url, close } = await startSandbox();
const control = new Control(url);
// Tests revoke tokens, lock accounts and take the phone offline; without the reset the next test
// would start from that.
afterEach(() => control.reset());
afterAll(close);

// The app's own record, so that the two can't drift apart.
vi.stubGlobal('location', { origin: url });
/**
 * Imported this late on purpose: a static import would run before `location` is stubbed, and the
 * record is meant to take this server's origin from it.
 */
const { record: environment } = (await import('../app/environments/sandbox')).sandbox;
/**
 * The address ends where the nonce belongs, so the appended 4711 comes back as the `nonce` claim
 * of the ID token.
 */
const ciamPage = `${environment.sCIAMLoginEndpiontPart1}4711`;
const sfPage = `${environment.sfLoginEndpoint}0815&redirect_uri=dovezivor://auth/nx/success`;

type Headers = Record<string, string>;
interface Link {
  rel: string;
  href: string;
}

const form = 'application/x-www-form-urlencoded; charset=UTF-8';
const gatewayHeaders = {
  client_id: environment.sNXEndpointClientId,
  client_secret: environment.sNXEndpointClientSecret,
};

/** Opens an identity provider's page and reads the address that it leads back to. */
async function signIn(page: string, headers: Headers = {}) {
  // The customer is named by the page's query or by a cookie in `headers`, depending on the
  // provider.
  const response = await fetch(page, { headers });
  // The page holds a link and is no redirect, so the address is cut out of its HTML. The tokens
  // stand behind the "#". A page without such a link makes this throw, which fails the test.
  const [redirect, fragment] = /href="(dovezivor:[^"]*)"/.exec(await response.text())![1]!.split('#');
  // In an HTML attribute "&" is written "&amp;". Left as it is, the second parameter would be
  // called "amp;" plus its name.
  const tokens = Object.fromEntries(new URLSearchParams(fragment!.replaceAll('&amp;', '&')));
  // Keeps just name=value of the cookie, without its attributes, so that it can go straight into a
  // Cookie header.
  return { redirect, tokens, cookie: response.headers.get('Set-Cookie')!.split(';')[0]! };
}

async function legacyHeaders(customer: string): Promise<Headers> {
  const { tokens } = await signIn(`${ciamPage}&customer=${customer}`);
  // ContentType without a hyphen is a header in its own right, which the backends demand. Tests
  // that post JSON add Content-Type beside it.
  return { ContentType: form, 'S-Client': '', Authorization: `Bearer ${tokens['id_token']}` };
}

async function nxHeaders(customer: string): Promise<Headers> {
  // This provider learns from the cookie who is there; its address names no customer.
  const { tokens } = await signIn(sfPage, { Cookie: `customer=${customer}` });
  return { ContentType: form, id_token: tokens['id_token']!, access_token: tokens['access_token']!, ...gatewayHeaders };
}

async function send(address: string, headers: Headers, init: RequestInit = {}) {
  // Gives each request a fresh ID. The caller's headers are spread last, so a test can put an ID
  // of its own in its place.
  const response = await fetch(address, { ...init, headers: { 'X-Request-ID': `app-${randomUUID()}`, ...headers } });
  const text = await response.text();
  // An empty answer becomes undefined, since JSON.parse would throw on it. An answer that is
  // neither empty nor JSON fails the test here.
  return { status: response.status, body: (text ? JSON.parse(text) : undefined) as unknown };
}

/**
 * A string is matched as a part, not as a whole: 'ERR_TOKEN' also fits ERR_TOKEN_EXPIRED. Pass an
 * anchored expression where that matters. The list has to hold exactly one error.
 */
const refusal = (code: RegExp | string) => ({ errors: [{ code: expect.stringMatching(code) as string }] });
/**
 * Decodes the middle one of the token's three parts without checking the signature. A missing
 * token throws, because there is no such part.
 */
const claimsOf = (token = '') => JSON.parse(Buffer.from(token.split('.')[1]!, 'base64url').toString()) as unknown;

const nxList = `${environment.sApiEndpointNexaltNew}/links`;
const legacyList = `${environment.sApiEndpointZLC}/custrefsigns/v1?ignorePending=true`;
const autoregistration = `${environment.sApiEndpointZLC}/autoregistration/v1?ignorePending=true`;

describe('the identity providers', () => {
  test('send the app what it asked for, the second one without asking who is there', async () => {
    const first = await signIn(`${ciamPage}&customer=both`);
    expect(first.redirect).toBe('dovezivor://auth/success');
    expect(claimsOf(first.tokens['id_token'])).toMatchObject({
      nonce: '4711',
      custom_attributes: { WKCID: '7000926415' },
    });

    // Nothing but the cookie of the first sign-in tells the second provider that it is "both" who
    // asks.
    const second = await signIn(sfPage, { Cookie: first.cookie });
    expect(second.redirect).toBe('dovezivor://auth/nx/success');
    expect(claimsOf(second.tokens['id_token'])).toMatchObject({ sub: 'both', nonce: '0815' });
  });

  // Each row spoils one part of the address that works in the test above, so the refusal can be
  // put down to that part.
  test.each([
    ['another client', /client_id=\w+/, 'client_id=other'],
    ['another way back', 'dovezivor:', 'https:'],
    ['no nonce', '4711', ''],
  ])('refuse a sign-in with %s', async (_, part, other) => {
    expect(await send(ciamPage.replace(part, other), {})).toMatchObject({ status: 400, body: refusal(/^ERR_/) });
  });

  test('refresh tokens until they are revoked', async () => {
    const { tokens } = await signIn(`${ciamPage}&customer=nx`);
    // Without arguments it sends the token of the first sign-in again, as often as it is called.
    // This works as long as `singleUse` is not set.
    const refresh = (token = tokens['refresh_token']!, endpoint = environment.sOAuthEndpointCiam) => {
      // The client ID follows the endpoint, so that a token taken to the other provider is refused
      // for its own sake and not for a wrong client.
      const client_id =
        endpoint === environment.sOAuthEndpointCiam ? environment.sCiamClientId : environment.sSfClientId;
      const body = new URLSearchParams({ grant_type: 'refresh_token', refresh_token: token, client_id });
      return send(endpoint, { 'Content-Type': form }, { method: 'POST', body });
    };

    const renewed = await refresh();
    expect(renewed.body).toMatchObject({ id_token: expect.any(String), refresh_token: expect.any(String) });
    // Both tokens may be made within the same second with equal claims; the random `jti` still
    // makes them differ.
    expect(renewed.body).not.toMatchObject({ refresh_token: tokens['refresh_token'] });
    await control.tokens({ renewRefreshToken: false });
    // The old refresh token is good for another round here, although it has already been renewed
    // once.
    expect((await refresh()).body).not.toHaveProperty('refresh_token');

    // Both tokens are properly signed. The first fails on its kind (`use`), the second on its
    // provider (`iss`).
    expect(await refresh(tokens['access_token'])).toMatchObject({ status: 401 });
    expect(await refresh(tokens['refresh_token'], environment.sOAuthEndpointSf)).toMatchObject({ status: 401 });

    const revocation = `${environment.sCiamTokenRevocationEndpoint}?token=${tokens['refresh_token']}`;
    expect(await send(revocation, { 'Content-Type': form })).toMatchObject({ status: 200 });
    expect(await refresh()).toMatchObject({ status: 400, body: refusal('ERR_TOKEN_REVOKED') });

    // A new sign-in of the same customer: revoking the one token leaves this one working, while
    // revoking by customer ends it too.
    const other = (await signIn(`${ciamPage}&customer=nx`)).tokens['refresh_token'];
    expect(await refresh(other)).toMatchObject({ status: 200 });
    await control.revokeTokens('nx');
    expect(await refresh(other)).toMatchObject({ status: 400 });
  });

  // Tokens are signed with a constant key and name the customer by key, so a second sandbox with a
  // world of its own accepts them. A random key per start would break this.
  test('make tokens that outlive the sandbox', async () => {
    const headers = await legacyHeaders('legacy');
    const next = await startSandbox();
    expect(await send(legacyList.replace(url, next.url), headers)).toMatchObject({ status: 200 });
    await next.close();
  });
});

describe('the backends', () => {
  test('answer every link of every account', async () => {
    for (const customer of ['nx', 'legacy', 'both', 'business', 'pending', 'empty']) {
      const legacy = await legacyHeaders(customer);
      const lists = [{ list: legacyList, headers: legacy, base: environment.sApiEndpointZLC }];
      // These two customers are asked for at the legacy backend alone. The links in its list lack
      // the endpoint, which `base` puts in front of them.
      if (!['legacy', 'pending'].includes(customer))
        lists.push({ list: nxList, headers: await nxHeaders(customer), base: '' });

      // A refused list is an object and can't be iterated, so it throws here instead of passing as
      // a list without links. An empty list does pass.
      for (const { list, headers, base } of lists)
        for (const account of (await send(list, headers)).body as { links: Link[] }[])
          for (const { rel, href } of account.links)
            expect(await send(base + href, headers), `${customer} ${rel}`).toMatchObject({
              status: 200,
              body: expect.any(Object),
            });
    }
  });

  test('refuse a request that lacks any of its headers', async () => {
    const { Authorization } = await legacyHeaders('both');
    const requests: [string, Headers][] = [
      [nxList, await nxHeaders('both')],
      [legacyList, await legacyHeaders('both')],
      [`${environment.sNewLookupApplicationUrl}appId=1006`, { ...gatewayHeaders, Authorization: Authorization! }],
      [environment.sMfaStatusLegacy, { ...gatewayHeaders, Authorization: Authorization! }],
      [
        environment.sApiEndpointZLC + environment.sSystemStatusUrl,
        { 'Content-Type': 'application/json', Authorization: `Bearer ${environment.sSystemStatusApiStaticToken}` },
      ],
      [`${environment.sAddressLookupZip}&query=144`, { Authorization: `Bearer ${environment.sAddressApiStaticToken}` }],
    ];
    // The complete request has to succeed first; otherwise a refusal further down would prove
    // nothing about the header left out.
    for (const [address, headers] of requests) {
      expect(await send(address, headers), address).toMatchObject({ status: 200 });
      // Replaces the ID that `send` makes: the prefix alone is not enough, the backends check the
      // rest as well.
      expect(await send(address, { ...headers, 'X-Request-ID': 'app-1' }), address).toMatchObject({ status: 400 });
      for (const name of Object.keys(headers)) {
        // Copies all headers but one. X-Request-ID is never the one left out, since `send` adds
        // it.
        const { [name]: _, ...others } = headers;
        const refused = {
          status: expect.toSatisfy((status) => status === 400 || status === 401),
          body: refusal(/^ERR_/),
        };
        expect(await send(address, others), `${address} without ${name}`).toMatchObject(refused);
      }
    }
  });

  test("refuse expired tokens, changed ones and the other provider's", async () => {
    const headers = await nxHeaders('both');
    const { tokens } = await signIn(`${ciamPage}&customer=both`);
    // Puts an "x" into the claims, behind the first dot, and leaves the signature alone, so that
    // the two no longer fit.
    const changed = headers['id_token']!.replace(/\.\w+/, (claims) => `${claims}x`);
    // In order: the other provider's token, a changed one, one of the wrong kind, one without a
    // dot and one with a false signature. `readToken` checks the signature before it parses the
    // claims, so the last two end as a 401 and not as a JSON error.
    for (const id_token of [tokens['id_token']!, changed, headers['access_token']!, 'x', 'a.b.c'])
      expect(await send(nxList, { ...headers, id_token })).toMatchObject({ status: 401, body: refusal('ERR_TOKEN') });

    // With -1 a token's `exp` lies a second back when it is made. The setting touches new tokens
    // only, hence the new sign-in in the next line.
    await control.tokens({ lifetime: -1 });
    expect(await send(nxList, await nxHeaders('both'))).toMatchObject({ body: refusal('ERR_TOKEN_EXPIRED') });
  });

  // The "3" is valid JSON and gets past the parser, which is not strict, so the route itself has
  // to turn it down. The last body is an object that lacks the other fields.
  test.each(['', '3', '{"autoregId"', '{"autoregId":"1"}'])('refuse the body %j', async (body) => {
    const headers = { ...(await legacyHeaders('pending')), 'Content-Type': 'application/json' };
    const refused = { status: 400, body: refusal(/^ERR_/) };
    expect(await send(autoregistration, headers, { method: 'POST', body })).toEqual(refused);
  });

  test('take a new contract up once its postcode is given', async () => {
    const headers = await legacyHeaders('pending');
    // A GET lists the contracts that wait for their postcode; `validate` posts the first of them
    // back with one added.
    const { body: waiting } = (await send(autoregistration, headers)) as {
      body: [{ autoregId: string; crsId: string }];
    };
    const validate = (zipCode: string) =>
      send(
        autoregistration,
        { ...headers, 'Content-Type': 'application/json' },
        { method: 'POST', body: JSON.stringify({ ...waiting[0], zipCode }) },
      );

    // One wrong postcode neither takes the contract up nor locks it: the list stays empty, and the
    // right one still works afterwards.
    expect(await validate('10115')).toMatchObject({ body: refusal('ERR_ZIPCODE_VALIDATION_REQUIRED') });
    expect((await send(legacyList, headers)).body).toEqual([]);
    expect(await validate('04109')).toEqual({ status: 200, body: { success: true } });
    expect((await send(legacyList, headers)).body).toMatchObject([{ id: waiting[0].crsId }]);
    expect((await send(autoregistration, headers)).body).toEqual([]);

    // Brings the contract back and forgets the failed try. The token and the contract read earlier
    // are used again, so a reset has to keep customers and their IDs the same.
    await control.reset();
    // After three wrong tries even the right postcode is refused.
    for (const zipCode of ['1', '2', '3']) await validate(zipCode);
    expect(await validate('04109')).toMatchObject({ body: refusal('ERR_AUTOREGISTRATION_ACCOUNT_LOCKED') });
  });
});

describe('forms of web pages', () => {
  // For FormData fetch writes the Content-Type itself, boundary included; pass that header only to
  // spoil it.
  const sendForm = (body: FormData | string, headers: Headers = {}) =>
    fetch(`${url}/sandbox/forms/contact`, { method: 'POST', headers, body });

  test('arrive with their files', async () => {
    const body = new FormData();
    body.append('message', 'Grüße');
    body.append('SelectedFile', new File(['1234'], 'Zähler.txt', { type: 'text/plain' }));
    expect(await (await sendForm(body)).text()).toBe('Vielen Dank für Ihre Nachricht.');
    // The record describes a file and doesn't keep its content: "1234" is 4 bytes. The umlauts
    // show that names and texts survive as UTF-8.
    const file = { name: 'Zähler.txt', type: 'text/plain', size: 4 };
    expect(await control.requests('/contact')).toMatchObject([{ body: { message: 'Grüße', SelectedFile: file } }]);
  });

  test('are refused when they are empty or torn', async () => {
    // The body opens the boundary "a" and breaks off there, without a part or an end.
    const torn = { 'Content-Type': 'multipart/form-data; boundary=a' };
    expect([(await sendForm(new FormData())).status, (await sendForm('--a', torn)).status]).toEqual([400, 400]);
  });
});

describe('the control interface', () => {
  const config = () => send(`${url}/sandbox/remote-config`, {});

  test('lays answers ready, in order and as often as asked', async () => {
    const path = '/remote-config';
    // Answers to one path are used up in the order they were laid: two requests get the 503, the
    // third is cut off, the fourth waits.
    await control.answer({ method: 'GET', path, status: 503, body: { errors: [] }, times: 2 });
    await control.answer({ method: 'GET', path, drop: true });
    // Without status and body the usual answer comes, only 50 ms later.
    await control.answer({ method: 'GET', path, delay: 50 });
    expect(await config()).toEqual({ status: 503, body: { errors: [] } });
    expect(await config()).toMatchObject({ status: 503 });
    await expect(config()).rejects.toThrow('fetch failed');
    const start = Date.now();
    expect(await config()).toMatchObject({ status: 200 });
    // Date.now counts whole milliseconds, so a wait of 50 can measure as 49.
    expect(Date.now() - start).toBeGreaterThanOrEqual(49);
  });

  test('tells what was asked for', async () => {
    const body = JSON.stringify({ event: 'login' });
    await send(`${url}/sandbox/analytics?a=1`, { 'Content-Type': 'application/json' }, { method: 'POST', body });
    await config();
    // The list must match in length too. The calls of `control` are missing from it because their
    // routes are mounted ahead of the journal.
    expect(await control.requests()).toMatchObject([
      { method: 'POST', path: '/sandbox/analytics?a=1', body: { event: 'login' } },
      { method: 'GET', path: '/sandbox/remote-config' },
    ]);
    // The filter is held against the end of the path without its query, so "?a=1" doesn't get in
    // the way.
    expect(await control.requests('/analytics')).toHaveLength(1);
  });

  test('sets remote values as texts', async () => {
    await control.remoteConfig('minAppVersion', '6.0.0');
    // A null is stored as the text "null", whereas a call without a value, as in the next line,
    // removes the key.
    await control.remoteConfig('urls', null);
    await control.remoteConfig('featureFlags');
    const { body } = await config();
    expect(body).toMatchObject({ minAppVersion: '6.0.0', urls: 'null', remoteConfig: 'Sandbox' });
    expect(body).not.toHaveProperty('featureFlags');
  });

  test('merges changes into a customer', async () => {
    const headers = await nxHeaders('business');
    const before = (await send(nxList, headers)).body as object[];
    // Changes go into the account at the same place in the list; what they don't mention stays. A
    // null takes a resource away, and its link goes with it.
    await control.customer('business', { nx: [{ deliveryStatus: 'CANCELLED', resources: { meters: null } }] });
    const after = (await send(nxList, headers)).body as { links: Link[] }[];
    expect(after).toEqual([{ ...before[0], deliveryStatus: 'CANCELLED', links: expect.any(Array) }]);
    expect(after[0]!.links.map(({ rel }) => rel)).not.toContain('meters');
    await expect(control.customer('nobody', {})).rejects.toThrow('ERR_NOT_FOUND');
  });

  test('changes the phone, which hears of it and reaches nothing without a connection', async () => {
    // The stream stays open: it tells the present state at once and then each change, which is why
    // every read below waits for one event.
    const events = await fetch(`${url}/sandbox/device/events`);
    const reader = events.body!.pipeThrough(new TextDecoderStream()).getReader();
    expect((await reader.read()).value).toContain('"online":true');
    await control.device({ online: false });
    expect((await reader.read()).value).toContain('"online":false');
    // The stream still delivered the change, so being offline cuts off the app's requests but not
    // the device routes. The reset after the test has to get through as well.
    await expect(config()).rejects.toThrow('fetch failed');
    await reader.cancel();
  });
});
