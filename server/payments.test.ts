// Payments over the wire: the phone's store and the publisher's service beside the game's own line.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Client, logIn } from '#tests/support/client';
import { createServer, type RunningServer } from './createServer';

const dataFolder = mkdtempSync(join(tmpdir(), 'payments-'));
const log: string[] = [];
let server: RunningServer;

/**
 * Runs twice, on the same folder: what the second server knows of the order can only come from
 * disk. The port may differ then, so requests read server.port when they are sent.
 */
const start = async () => {
  server = await createServer({ port: 0, dataFolder, log: (line) => log.push(line) });
};
beforeAll(start);
afterAll(async () => {
  await server.close();
  rmSync(dataFolder, { recursive: true });
});

/**
 * Of a refusal only the status is kept; its body need not be JSON.
 */
async function post(path: string, body: object, headers: Record<string, string> = {}): Promise<any> {
  const init = { method: 'POST', body: JSON.stringify(body), headers };
  const answer = await fetch(`http://127.0.0.1:${server.port}/${path}`, init);
  const fields = answer.ok ? ((await answer.json()) as object) : {};
  return { status: answer.status, ...fields };
}

test('an order that was paid survives a restart of the server, and the publisher then has it delivered', async () => {
  const pair = await logIn(server.port, 'customer');
  expect((await post('publisher/api/v1.user/login', { code: 'nobody' })).status).toBe(403);
  const { userId, token } = await post('publisher/api/v1.user/login', { code: 'customer' });
  expect(userId).toBe(pair.uid);
  const ask = async (what: string, body: object, secret = decodeURIComponent(token)) =>
    post(`publisher/api/v1.payment/${what}`, body, { 'X-VASK-TOKEN': secret });
  // Empty, without its second half, under another user's number, and a name that plain objects
  // inherit: none may pass as a login.
  for (const secret of ['', `${userId}:`, `99:${token}`, 'constructor:x']) {
    expect((await ask('queryOrder', {}, secret)).status).toBe(401);
  }

  const order = { productId: 'store_0001', amount: 99, amount_code: 'US', userId, type: 1, afId: '' };
  const { serialId } = (await ask('createOrder', order)).data;
  const payment = { ...pair, order: serialId, product: order.productId };
  const here = await Client.enter(server.port, pair);
  // The same payment with an empty subid is refused; the full one yields the text and signature
  // that are looked up again after the restart.
  expect((await post('device/store/pay', { ...payment, subid: '' })).status).toBe(403);
  const { text, signature } = (await post('device/store/pay', payment)).purchase;
  await here.leave();
  // The restart falls between paying and delivery, so the order and its purchase must both have
  // been stored.
  await server.close();
  await start();

  const back = await Client.enter(server.port, pair);
  // The unknown product is left out of the answer: toMatchObject wants arrays of equal length, so
  // exactly one product may come back.
  const look = { ...pair, products: ['store_0001', 'nonsense'] };
  expect(await post('device/store/look', look)).toMatchObject({
    products: [{ productId: 'store_0001', price: '$0.99' }],
    purchases: [{ text, signature }],
  });
  expect((await ask('verifyOrder', { serialId, dataJson: text, sign: signature })).data.state).toBe(1);
  expect((await back.ask('C2s_sdk_pay_back', { mall_id: 1, serialId })).result).toBe(0);
  // Settles the order after the game's line has answered; from then on queryOrder has nothing left
  // to list.
  expect((await ask('cost', { serialId })).status).toBe(200);
  expect((await ask('queryOrder', {})).data).toEqual([]);
  await back.leave();
  expect(log).toEqual([]);
});
