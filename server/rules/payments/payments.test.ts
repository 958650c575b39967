import { describe, expect, test } from 'vitest';
import { spItemId } from '#content/tables/goods/ids';
import { developer, TestGame } from '#server/rules/fixture';
import { phoneStore, publisher, serve } from '#server/rules/index';

const tickets = 10;

/** A player with a phone, whose store and publisher answer by the same rules. */
class Customer extends TestGame {
  order(mall_id: number): string {
    return this.ask('C2s_purchase_order', { mall_id, plat: 'GooglePlay' }).out_trade_no;
  }

  /** Pays for an order; nothing when the store refuses. */
  pay(order: string, product: string) {
    const { value } = serve(this.account, this.env, (turn) => phoneStore.pay(turn, { order, product }));
    const purchase = value?.purchase;
    return purchase && { ...purchase, token: JSON.parse(purchase.text).purchaseToken as string };
  }

  consume(token: string) {
    return serve(this.account, this.env, (turn) => phoneStore.consume(turn, { token })).value?.purchase;
  }

  purchases() {
    return serve(this.account, this.env, (turn) => phoneStore.look(turn, { products: [] })).value!.purchases;
  }

  report(out_trade_no: string, purchaseToken: string): number {
    return this.ask('C2s_google_pay_back', { mall_id: 1, out_trade_no, purchaseToken }).result;
  }

  publisher(path: string, request: object): any {
    const { pushes, value } = serve(this.account, this.env, (turn) =>
      publisher[`v1.payment/${path}`]!(turn, request as Record<string, unknown>),
    );
    this.messages = pushes;
    return value;
  }

  deliver(serialId: string, mall_id = 1): number {
    return this.ask('C2s_sdk_pay_back', { mall_id, serialId }).result;
  }

  /** Different ids also where the test draws nothing. */
  dice(): this {
    let last = 0;
    this.env.random = () => (last = (last + 0.618) % 1);
    return this;
  }

  get told() {
    return this.pushed('S2c_Sync_store_back').map(({ result, mall_id, msg }) => [result, mall_id, msg]);
  }
}

const customer = (...game: ConstructorParameters<typeof TestGame>) => new Customer(...game).dice();

test('a store purchase brings its goods once, however often it is paid and reported', () => {
  const game = customer();
  const { diamond } = game.account.player;
  const order = game.order(1);
  expect([game.report(order, ''), game.told]).toEqual([1, [[1, 1, 'server_notBought']]]);
  expect(game.pay(order, 'store_0002')).toBeUndefined();

  const { token } = game.pay(order, 'store_0001')!;
  expect(game.pay(order, 'store_0001')!.token).toBe(token);
  const other = game.order(1);
  expect(game.pay(other, 'store_0001')!.token).not.toBe(token);
  expect(game.report(other, token)).toBe(1);
  expect(game.consume(token)).toBeUndefined();

  expect([game.report(order, token), game.told]).toEqual([0, [[0, 1, '']]]);
  expect([game.report(order, token), game.told]).toEqual([0, []]);
  expect(game.account.player.diamond).toBe(diamond + 220);

  expect(game.purchases()).toHaveLength(2);
  expect(JSON.parse(game.consume(token)!.text)).toMatchObject({ purchaseToken: token });
  expect(game.purchases()).toHaveLength(1);
  const writeOff = { mall_id: 1, out_trade_no: order, purchaseToken: token };
  expect(game.ask('C2s_pay_write_off', writeOff)).toMatchObject({ result: 0, purchaseToken: token });
  expect(game.report(order, token)).toBe(0);
  expect(game.account.player.diamond).toBe(diamond + 220);
});

test('what was bought isn’t remembered for ever, and nothing is sold while much waits to be fetched', () => {
  const game = customer();
  const buy = () => {
    const order = game.order(1);
    return [order, game.pay(order, 'store_0001')?.token ?? ''] as const;
  };
  const first = buy();
  for (let count = 0; count < 300; count += 1) expect(game.report(...buy())).toBe(0);
  expect(Object.keys(game.account.payments.orders).length).toBeLessThan(210);
  for (let count = 1; count < 50; count += 1) buy();
  expect(game.order(1)).toBe('');
  expect(game.report(...first)).toBe(0);
  expect(game.order(1)).not.toBe('');
});

test('what can be had only once is neither ordered nor paid again; ticket packs are', () => {
  const game = customer();
  const buy = (row: number) => {
    const order = game.order(row);
    if (!order) return game.told;
    return game.report(order, game.pay(order, `store_${row}`)!.token);
  };
  const early = game.order(3001);
  expect(buy(3001)).toBe(0);
  expect(game.pay(early, 'store_3001')).toBeUndefined();
  expect(buy(3001)).toEqual([[1, 3001, 'server_soldOnce']]);

  // Paid, but not reported yet.
  game.pay(game.order(3002), 'store_3002');
  expect(game.order(3002)).toBe('');

  const held = game.held().get(spItemId.ITEM_AdTicket) ?? 0;
  expect([buy(4001), buy(4001)]).toEqual([0, 0]);
  expect(game.held().get(spItemId.ITEM_AdTicket)).toBe(held + 2 * tickets);

  const [card, second] = [game.order(5004), game.order(5004)];
  const { token } = game.pay(card, 'store_5004')!;
  expect([game.pay(second, 'store_5004'), game.order(5001)]).toEqual([undefined, '']);
  expect([game.report(card, token), buy(5001)]).toEqual([0, [[1, 5001, 'server_vipForEver']]]);
  expect(game.order(101)).toBe('');
});

describe('the publisher', () => {
  const request = { productId: 'store_0001', amount: 99, amount_code: 'US' };

  test('lists a paid order until the player has the goods, and they come once', () => {
    const game = customer();
    const { diamond } = game.account.player;
    const { serialId } = game.publisher('createOrder', request);
    // Nothing was paid: there is no receipt to show.
    expect(game.publisher('verifyOrder', { serialId }).state).toBe(0);
    const { text, signature } = game.pay(serialId, request.productId)!;
    expect(game.deliver(serialId)).toBe(1);
    expect(game.publisher('verifyOrder', { serialId, dataJson: text, sign: 'forged' }).state).toBe(0);
    expect(game.publisher('cost', { serialId })).toBeUndefined();
    expect(game.publisher('queryOrder', {})).toEqual([]);

    expect(game.publisher('verifyOrder', { serialId, dataJson: text, sign: signature }).state).toBe(1);
    expect(game.publisher('queryOrder', {})).toEqual([{ serialId, productId: request.productId }]);
    expect([game.deliver(serialId, 6), game.deliver(serialId), game.deliver(serialId)]).toEqual([1, 0, 0]);
    expect(game.account.player.diamond).toBe(diamond + 220);

    game.publisher('cost', { serialId });
    expect([game.publisher('queryOrder', {}), game.purchases()]).toEqual([[], []]);
    expect(game.deliver(serialId)).toBe(0);
    expect(game.account.player.diamond).toBe(diamond + 220);
  });

  test('opens no order at another price, nor for what the player has', () => {
    const game = customer();
    expect(game.publisher('createOrder', { ...request, amount: 1 })).toBeUndefined();
    game.account.player.vipEnd = -1;
    const card = { productId: 'store_5001', amount: 299, amount_code: 'US' };
    expect([game.publisher('createOrder', card), game.told]).toEqual([{}, [[1, 5001, 'server_vipForEver']]]);
  });
});

test.each([
  ['a developer', true, developer, 0],
  ['a developer at a server for players', false, developer, 1],
  ['a player', true, undefined, 1],
])('%s names serials for tests', (_who, development, identity, result) => {
  const game = customer('new', { development }, undefined, identity);
  expect(game.deliver('test_serialId_17')).toBe(result);
  expect(game.deliver('test_serialId_17')).toBe(result);
  expect(game.deliver('toString')).toBe(1);
  expect('1' in game.account.purchases).toBe(result === 0);
  if (result === 0) expect(game.account.purchases[1]!.times).toBe(1);
});
