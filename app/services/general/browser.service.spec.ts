/*
 * Checks which address BrowserService hands to the phone, above all when the session's tokens go
 * along and when nothing may open. `start` stores the addresses as remote configuration and signs
 * in, and the tests then look at `openedUrls`.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { later } from '../../test/later';
import { inSeconds, startPhone } from '../../test/phone';
import { UrlProvider } from '../config-providers/url.provider';
import { BrowserService } from './browser.service';
import { ResetService } from './reset.service';
import { TokenService } from './token.service';

async function start(urls: object) {
  const phone = startPhone({ remoteConfig: { urls: JSON.stringify(urls) } });
  // The addresses must be loaded before a test asks for one by its key.
  await TestBed.inject(UrlProvider).setUrlForKey();
  const tokens = { idToken: 'id', accessToken: 'access', refreshToken: 'r', expiryTime: inSeconds(600) * 1000 };
  await TestBed.inject(TokenService).setTokens('ciam', tokens);
  return { phone, browser: TestBed.inject(BrowserService) };
}

// The first and fourth row differ only in the "#" at the end, without which the site is opened
// instead. The script address does end in "#", so it has to fail by its scheme. The closing "$"
// proves that no token is attached to the site.
test.each([
  [{ url: 'https://portal/login#' }, /^https:\/\/portal\/login#access_token_legacy=access&/],
  [null, /^https:\/\/site$/],
  [{ url: null }, /^https:\/\/site$/],
  [{ url: 'https://portal/login' }, /^https:\/\/site$/],
  [{ url: 'javascript:steal()//#' }, /^https:\/\/site$/],
])('tokens travel only as parameters of a hand-over page: %j', async (page, opened) => {
  const { phone, browser } = await start({ SESSION_TRANSFER_PROD: page });
  await browser.openUrlInBrowser('https://site', '', [], true);
  expect(phone.openedUrls).toEqual([expect.stringMatching(opened)]);
});

test('without a session the page itself is opened', async () => {
  const { phone, browser } = await start({ SESSION_TRANSFER_PROD: { url: 'https://portal/login#' } });
  TestBed.inject(TokenService).clearTokens();
  await browser.openUrlInBrowser('https://site', '', [], true);
  expect(phone.openedUrls).toEqual(['https://site']);
});

// The leading space and the capital letter make sure that the check doesn't rest on the exact
// spelling. Unlike an unusable hand-over page, such a target is refused with an error.
test.each([
  { url: 'javascript:alert(1)' },
  { url: ' Data:text/html,<script>alert(1)</script>' },
  { url: 'javascript:alert(1)', transferSession: true },
])('no address that would run script is opened: %j', async (entry) => {
  const { phone, browser } = await start({ SESSION_TRANSFER_PROD: { url: 'https://portal/login#' }, IMPRINT: entry });
  await expect(browser.openUrlInBrowser('IMPRINT')).rejects.toThrow('script');
  expect(phone.openedUrls).toEqual([]);
});

describe('a page that needs a login', () => {
  const sheet = document.createElement('ion-modal');
  // A sheet left in the document would keep the next row at 0 pages for the wrong reason.
  afterEach(() => sheet.remove());

  // Each row has what happens while the token is awaited, and how many pages are open afterwards.
  test.each<[string, () => unknown, number]>([
    ['opens late', () => {}, 1],
    ['does not open over the next page', () => TestBed.inject(Router).navigateByUrl('/next'), 0],
    ['does not open over a sheet', () => document.body.append(sheet), 0],
    ['does not open for the next account', () => TestBed.inject(ResetService).contractSwitch(), 0],
  ])('%s', async (_, meanwhile, opened) => {
    const { phone, browser } = await start({ SESSION_TRANSFER_PROD: { url: 'https://portal/login#' } });
    // Accepts every address, so that the navigation to /next succeeds.
    TestBed.inject(Router).resetConfig([{ path: '**', children: [] }]);
    const token = later<string>();
    vi.spyOn(TestBed.inject(TokenService), 'getToken').mockReturnValue(token.promise);
    // Not awaited here, since it can't end before the token is given. This leaves room for
    // `meanwhile` in between.
    const opening = browser.openUrlInBrowser('https://site', '', [], true);
    await meanwhile();
    token.give('token');
    await opening;
    expect(phone.openedUrls).toHaveLength(opened);
  });
});
