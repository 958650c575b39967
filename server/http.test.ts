/*
 * Opens one server on a free port over a temporary folder and checks its answers to page files,
 * service posts and malformed or oversized requests, by HTTP, raw sockets and a game client.
 * Helpers send a request and collect the whole reply, or wrap JSON in Base64. The tests share the
 * server and its folder, so their order matters: hot updates are expected off until a later test
 * makes the updates folder, and settings changed on the running server are put back.
 */
import { createHash } from 'node:crypto';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type IncomingHttpHeaders, request } from 'node:http';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliDecompressSync, gunzipSync } from 'node:zlib';
import { afterAll, beforeAll, describe, expect, test, vi } from 'vitest';
import { Client } from '#tests/support/client';
import { createServer, type RunningServer } from './createServer';

const folder = mkdtempSync(join(tmpdir(), 'http-'));
/**
 * Each line is 23 bytes in UTF-8 but 19 characters, so a length counted in characters would cut
 * the 4,600 bytes short.
 */
const script = 'console.log("云杉");\n'.repeat(200);
let server: RunningServer;

beforeAll(async () => {
  mkdirSync(join(folder, 'dist/res'), { recursive: true });
  writeFileSync(join(folder, 'dist/index.html'), '<!doctype html>');
  writeFileSync(join(folder, 'dist/game-AB12CD34.js'), script);
  writeFileSync(join(folder, 'dist/res/a b.png'), 'png');
  writeFileSync(join(folder, 'dist/.secret'), 'secret');
  writeFileSync(join(folder, 'outside.txt'), 'secret');
  server = await createServer({
    port: 0,
    dataFolder: join(folder, 'data'),
    pageFolder: join(folder, 'dist'),
    updateFolder: join(folder, 'updates'),
    log: () => {},
  });
});
afterAll(async () => {
  // Closing stores the accounts, so the folder may go only afterwards.
  await server.close();
  rmSync(folder, { recursive: true });
});

interface Reply {
  status: number;
  headers: IncomingHttpHeaders;
  body: Buffer;
}

/** Unlike fetch, this sends the path as it stands. */
function ask(path: string, headers = {}, method = 'GET', body = ''): Promise<Reply> {
  return new Promise((resolve, reject) => {
    const options = { host: '127.0.0.1', port: server.port, path, headers, method };
    const sent = request(options, async (response) => {
      const parts: Buffer[] = [];
      for await (const part of response) parts.push(part);
      resolve({ status: response.statusCode!, headers: response.headers, body: Buffer.concat(parts) });
    });
    sent.on('error', reject);
    sent.end(body);
  });
}

const askJson = async (path: string, host = 'localhost:8080') =>
  JSON.parse(String((await ask(path, { host })).body));
const toBase64 = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64');
const command = async (path: string, cmd: string, args: object) =>
  JSON.parse(
    Buffer.from(String((await ask(path, {}, 'POST', toBase64({ cmd, args }))).body), 'base64').toString(),
  );

describe('the game page', () => {
  test('files come with their type, compressed, and once', async () => {
    const page = await ask('/?channel=tarko');
    expect([page.status, page.headers['content-type'], String(page.body)]).toEqual([
      200,
      'text/html; charset=utf-8',
      '<!doctype html>',
    ]);
    const path = '/game-AB12CD34.js';
    const plain = await ask(path);
    // Brotli is expected although gzip stands first in the list; without the header the file comes
    // as it is.
    const brotli = await ask(path, { 'accept-encoding': 'gzip, deflate, br' });
    const gzip = await ask(path, { 'accept-encoding': 'gzip' });
    expect(String(plain.body)).toBe(script);
    expect(String(brotliDecompressSync(brotli.body))).toBe(script);
    expect(String(gunzipSync(gzip.body))).toBe(script);
    // The page must be checked again on each use, whereas the file with a code in its name may be
    // kept for a year: 365 × 86,400 = 31,536,000 seconds.
    expect([page.headers['cache-control'], plain.headers['cache-control']]).toEqual([
      'no-cache',
      'max-age=31536000, immutable',
    ]);
    expect((await ask(path, { 'if-none-match': plain.headers.etag })).status).toBe(304);
    // The name on disk has a space, so %20 must be decoded; HEAD tells the three bytes of the file
    // but sends none.
    const head = await ask('/res/a%20b.png', {}, 'HEAD');
    expect([head.status, head.headers['content-length'], head.body.length]).toEqual([200, '3', 0]);
  });

  // A path gets the same 404 whether it climbs out, names a folder or a hidden file, or cannot be
  // decoded, so the answer does not tell what exists. %2f and %5c become separators only after
  // decoding, %00 is a null byte, and a lone % makes decodeURIComponent throw.
  test.each([
    '/../outside.txt',
    '/res/../../outside.txt',
    '/%2e%2e/outside.txt',
    '/..%2foutside.txt',
    '/..%5coutside.txt',
    '/updates/../outside.txt',
    '/.secret',
    '/res',
    '/%00',
    '/%',
    '//outside.txt',
    '/missing.js',
  ])('%s is not found', async (path) => {
    const { status, body } = await ask(path);
    expect([status, String(body)]).toEqual([404, 'Not Found']);
  });
});

// The second value continues a request head that is still open. The first case thus sends 101
// whole requests at once; the third brings just 1,000 bytes of body, each in a chunk of its own
// and with no closing chunk, so that request never becomes complete.
test.each([
  ['asks on and on without waiting for answers', '\r\nGET / HTTP/1.1\r\nHost: a\r\n\r\n'.repeat(100)],
  ['brings too large a body', `Content-Length: 70000\r\n\r\n${'x'.repeat(70_000)}`],
  ['brings a body in crumbs', `Transfer-Encoding: chunked\r\n\r\n${'1\r\nx\r\n'.repeat(1000)}`],
])('a line that %s ends without an answer', async (_what, rest) => {
  const line = connect(server.port, '127.0.0.1');
  const heard = vi.fn();
  // The server may cut the line while bytes are still on their way, which can show as an error;
  // without a listener Node would throw it. The close event follows in either case.
  line.on('error', () => {}).on('data', heard);
  line.write(`GET / HTTP/1.1\r\nHost: a\r\n${rest}`);
  await new Promise((resolve) => line.on('close', resolve));
  expect(heard).not.toHaveBeenCalled();
  expect((await ask('/')).status).toBe(200);
});

test('version records and the server list follow the address that the player uses', async () => {
  const record = await askJson('/resources/app/kp/channel_tarko/custom_version.json', 'game.example:8443');
  expect(record.http_server_url).toBe('http://game.example:8443/server_list.json');
  expect(record.androidInfo).toEqual({ jumpRealAuth: true, jumpAgree: true, openHotUpdate: false });
  // The host in the link does not lead to this server, so only its path is taken.
  const privacy = await ask(new URL(record.http_pricy_weburl).pathname);
  expect([privacy.status, String(privacy.body)]).toEqual([200, expect.stringContaining('隐私政策')]);
  const gated = await askJson('/resources/app/kp/channel_qemb/custom_version.json');
  expect(gated.androidInfo).toEqual({ jumpRealAuth: false, jumpAgree: false, openHotUpdate: false });
  expect((await ask('/resources/app/kp/channel_nowhere/custom_version.json')).status).toBe(404);

  const { server_list } = await askJson('/server_list.json', 'game.example:8443');
  expect(server_list).toHaveLength(9);
  // Both ports come from the Host header, not from the port that the server listens at.
  const entry = { login_url: 'game.example', l_port: 8443, g_port: 8443, status: 'on' };
  expect(server_list).toContainEqual(expect.objectContaining({ server_name: 'TarKo', ...entry }));

  // Takes effect without a restart. With https and no port in the Host header, the port becomes
  // 443.
  server.options.closed = true;
  server.options.publicScheme = 'https';
  const closed = await askJson('/server_list.json', 'game.example');
  expect(closed.server_list[0]).toMatchObject({ status: 'off', l_port: 443 });
  expect(closed.account_center_cn).toBe('https://game.example');
  server.options.closed = false;
  server.options.publicScheme = 'http';
  // A Host header that is no host name is not passed on; localhost takes its place.
  expect((await askJson('/server_list.json', 'a b/c')).server_list[0].login_url).toBe('localhost');
});

test('a folder of updates switches hot updates on, and the package has its digest', async () => {
  const updates = join(folder, 'updates');
  // Versions must be compared number by number: as text v1.0.9 would come after v1.0.10, and vnext
  // after both.
  for (const version of ['v1.0.9', 'v1.0.10', 'vnext'])
    mkdirSync(join(updates, version), { recursive: true });
  writeFileSync(join(updates, 'v1.0.10/version.manifest'), '{"version":"1.0.10"}');
  writeFileSync(join(updates, 'game.apk'), 'package');
  const record = await askJson(
    '/resources/app/kp/channel_qemb/custom_version.json',
    `127.0.0.1:${server.port}`,
  );
  expect(record.version).toBe('1.0.10');
  expect(record.androidInfo).toEqual({ jumpRealAuth: false, jumpAgree: false, openHotUpdate: true });
  const manifest = await fetch(`${record.http_hot_url}v${record.version}/version.manifest`);
  expect(await manifest.json()).toEqual({ version: '1.0.10' });
  const newGame = await fetch(record.http_apkdownload_url);
  expect(
    createHash('md5')
      .update(await newGame.text())
      .digest('hex'),
  ).toBe(record.apkdownload_md5);
});

test('accounts are registered and names verified', async () => {
  expect(await command('/serverid.action', 'regist_user', { openid: 'somebody' })).toEqual({ result: 0 });
  const verify = async (name: string, idcard: string) =>
    (await command('/realname.action', 'realname_auth', { name, idcard, dev_id: '' })).result;
  expect(await verify('李小云', '11010119900307123X')).toBe(0);
  expect(await verify(' ', '11010119900307123X')).toBe(1);
  // In turn: 30 February, two characters short, and a birth date in the year 2990.
  for (const wrong of ['110101199002301234', '1101011990030712', '11010129900307123X']) {
    expect(await verify('李小云', wrong), wrong).toBe(1);
  }
});

test('a video proves itself only for a player who is logged in, also while the line is down, and pays once', async () => {
  const client = await Client.play(server.port, 'viewer');
  const watch = (login: object) =>
    ask('/device/video', {}, 'POST', JSON.stringify({ ...login, scene: 'Polular_Max_Ad' }));
  const { transId } = JSON.parse(String((await watch(client.pair)).body));
  expect((await watch({ uid: client.pair.uid })).status).toBe(403);
  const report = { scene_name: 'Polular_Max_Ad', trans_id: transId };
  expect((await client.ask('C2s_Video_ad_report', report)).result).toBe(0);
  // The first report used up the trans_id, so the same one is now refused.
  expect((await client.ask('C2s_Video_ad_report', report)).result).toBe(10);
  await client.leave();
  expect((await watch(client.pair)).status).toBe(200);
});

// Objects whose toString is a number throw when they are turned into text; that has to end as a
// 400, not as a failure of the server. The path /toString is a name that plain objects inherit, so
// a bare lookup by name would find something there.
test.each([
  ['/device/video', '{"uid":"1"}', 403],
  ['/device/video', 'nonsense', 400],
  ['/device/video', '{"uid":{"toString":1}}', 400],
  ['/minigame.action', toBase64({ cmd: '', args: { pid: { toString: 1 } } }), 400],
  ['/realname.action', toBase64({ cmd: 'realname_auth', args: { name: 'a', idcard: { toString: 1 } } }), 400],
  ['/serverid.action', 'nonsense', 400],
  ['/realname.action', toBase64({ cmd: 'regist_user', args: {} }), 400],
  ['/toString', '', 404],
])('a bad request to %s gets its status', async (path, body, status) => {
  expect((await ask(path, {}, 'POST', body)).status).toBe(status);
});
