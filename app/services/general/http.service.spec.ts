/*
 * Runs HttpService against a replaced transport and checks which headers leave it and how its
 * promises settle. A test either gives the phone canned answers and reads the requests it
 * recorded, or provides an HttpTransport whose `send` answers or rejects as the case needs. The
 * service takes its transport when it is created, so the phone is started before the injection.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { expect, test } from 'vitest';
import { HttpTransport } from '../../platform/http-transport';
import { Network } from '../../platform/network';
import { startPhone } from '../../test/phone';
import { LostAnswer } from './answers';
import { HttpService } from './http.service';

/**
 * Every request gets the same object, so a test that keeps it can change the answer between two
 * calls.
 */
const answering = (answer: { status: number; data?: unknown }) => {
  startPhone({}, [{ provide: HttpTransport, useValue: { send: async () => answer } }]);
  return TestBed.inject(HttpService);
};

test('carries no credential over to the next request', async () => {
  const phone = startPhone({ answers: { '/a': {} } });
  const http = TestBed.inject(HttpService);
  await http.getData('/a', 'secret');
  await http.getData('/a');
  // Headers of the caller's own replace the default ones entirely: the bearer "unused" appears
  // nowhere, and only the request id is added.
  await http.getData('/a', 'unused', undefined, { Authorization: 'own' });
  const json = { 'Content-Type': 'application/json', Accept: 'application/json' };
  const id = expect.stringMatching(/^app-[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  expect(phone.requests.map(({ headers }) => headers)).toEqual([
    { ...json, Authorization: 'Bearer secret', 'X-Request-ID': id },
    { ...json, 'X-Request-ID': id },
    { Authorization: 'own', 'X-Request-ID': id },
  ]);
  // A reused id would match the pattern too, so this checks that each request draws a fresh one.
  expect(new Set(phone.requests.map(({ headers }) => headers['X-Request-ID'])).size).toBe(3);
});

test.each([
  ['a body', { status: 200, data: {} }, {}],
  ['none', { status: 204 }, { success: true }],
])('hands %s over', async (_, answer, result) => {
  await expect(answering(answer).getData('/a')).resolves.toEqual(result);
});

test.each([
  [404, { errors: [{ code: 'ERR' }] }, '{"errors":[{"code":"ERR"}]}'],
  [304, 'same', '"same"'],
  [500, undefined, ''],
])('fails for %d with the answer as its message', async (status, data, message) => {
  // The message is the body as JSON, which callers can parse again; without a body it is empty.
  // 304 fails as well, since only statuses that begin with 2 pass.
  await expect(answering({ status, data }).getData('/a')).rejects.toMatchObject({ status, body: data, message });
});

test.each([
  ['no connection', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['a gateway that waited in vain', async () => ({ status: 504, data: '<html>' })],
])('tells of an answer that got lost after %s', async (_, send) => {
  startPhone({}, [{ provide: HttpTransport, useValue: { send } }]);
  await expect(TestBed.inject(HttpService).putData('/a', {})).rejects.toBeInstanceOf(LostAnswer);
});

test('knows that nothing was sent without a connection', async () => {
  const send = () => Promise.reject(new TypeError('Failed to fetch'));
  startPhone({}, [
    { provide: HttpTransport, useValue: { send } },
    { provide: Network, useValue: { connected: of(false) } },
  ]);
  // The service was offline both before and after sending, so a plain Error comes. In the test
  // above the same TypeError becomes a LostAnswer.
  await expect(TestBed.inject(HttpService).putData('/a', {})).rejects.not.toBeInstanceOf(LostAnswer);
});

test('takes a plain word for the answer to a change, but no web page', async () => {
  const answer = { status: 200, data: 'OK' };
  const http = answering(answer);
  await expect(http.putData('/a', {})).resolves.toBe('OK');
  // The line break in front matters: a page is recognised behind leading white space too.
  answer.data = '\n<!DOCTYPE html><h1>Wartung</h1>';
  await expect(http.putData('/a', {})).rejects.toThrow('web page');
});
