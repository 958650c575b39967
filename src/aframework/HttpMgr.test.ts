/*
 * Runs `HttpMgr` against a transport that only records what is sent, so each test plays the server
 * itself. A request lands in `sent`, its callback in `answer`, and calling that takes the reply
 * through `Http` and `HttpTask.finish` to the caller. Both are shared by the tests and tied to the
 * transport set up before each one.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { type HttpAnswer, type HttpRequest, useServices } from '#engine';
import { headlessServices } from '#engine/headless/headless';
import { CryptoUtils } from './CryptoUtils';
import { Env } from './Env';
import { HttpMgr } from './HttpMgr';
import { EncryType, HttpEncry } from './HttpTask';

let sent: HttpRequest[];
/**
 * Answers the latest request only; each send overwrites it.
 */
let answer: (answer: HttpAnswer) => void;

const base64 = new HttpEncry(EncryType.Base64);
const ok = (text: string): HttpAnswer => ({ status: 200, text });

beforeEach(() => {
  Env.isDebug = false;
  sent = [];
  const send = (request: HttpRequest, done: typeof answer) => {
    sent.push(request);
    answer = done;
    // Answers before it returns, while the task is still active, so the callback hears of the
    // abort.
    return () => done({ failure: 'aborted' });
  };
  useServices(headlessServices({ http: { send, download: () => () => {} } }));
});

it.each<[string, HttpAnswer, HttpEncry | undefined, [boolean, unknown]]>([
  ['JSON', ok('{"a":1}'), undefined, [true, { a: 1 }]],
  ['JSON behind a stray character', ok('\uFEFF{"a":1}'), undefined, [true, { a: 1 }]],
  ['Base64 of JSON', ok(CryptoUtils.encryptBase64('{"a":"茶"}')), base64, [true, { a: '茶' }]],
  ['something else', ok('<html>'), undefined, [false, -1]],
  ['no Base64', ok('{"a":1}'), base64, [false, -1]],
  ['an error status', { status: 502, text: '{}' }, undefined, [false, -1]],
  ['no connection', { failure: 'network' }, undefined, [false, -1]],
  ['nothing in time', { failure: 'timeout' }, undefined, [false, -2]],
])('reports %s', (_, reply, encry, result) => {
  const done = vi.fn();
  // `own` is the local data, which comes back as the callback's third argument.
  new HttpMgr().get('/a', done, 'own', 0, encry);
  answer(reply);
  expect(done.mock.calls).toEqual([[...result, 'own']]);
});

it('sends the body in its encoding, the usual header or only the given ones, and waits five seconds', () => {
  const requests = new HttpMgr();
  // A timeout of 0 counts as none given, so the request goes out with 5.
  requests.post('/a', '{"name":"茶"}', undefined, undefined, 0, base64);
  expect(sent[0]).toEqual({
    url: '/a',
    method: 'POST',
    body: CryptoUtils.encryptBase64('{"name":"茶"}'),
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    timeout: 5,
  });
  requests.get('/b', undefined, undefined, 9, undefined, new Map([['X-Key', '1']]));
  expect(sent[1]).toMatchObject({ headers: { 'X-Key': '1' }, timeout: 9 });
});

it('reports an abort at once, and nothing after it', () => {
  const done = vi.fn();
  const requests = new HttpMgr();
  requests.get('/a', done);
  // Kept here because the next `get` replaces `answer`.
  const late = answer;
  // Whoever asks again when a request ends must not keep the owner from its end.
  requests.get('/b', () => requests.get('/b'));
  requests.abortAll();
  late(ok('{}'));
  // The late answer finds the task inactive and is dropped.
  expect(done.mock.calls).toEqual([[false, -3, undefined]]);
  // `/a`, `/b`, and the `/b` that the abort's callback sends.
  expect(sent.length).toBe(3);
});
