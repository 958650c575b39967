// Purchases from the game's models over the phone to the server's rules, in one process.
import { expect, it, vi } from 'vitest';
import { useHost } from '#cfw/bridge/HostBridge';
import { CusNative } from '#cfw/CusNative';
import { LocalMgr } from '#cfw/LocalMgr';
import { clock, useServices } from '#engine';
import { HeadlessDevice } from '#engine/headless/headless';
import { deviceServices } from '#engine/services/services';
import { gd } from '#game/data/DataDrive';
import { PublicTool } from '#game/interface/PublicTool';
import { FeeData } from '#game/payments/FeeData';
import { builds } from '#host/builds';
import { Phone } from '#host/Phone';
import { Card, type Outcome, type Purchase } from '#host/Purchase';
import { PlatCore } from '#platform/PlatCore';
import { phoneStore, publisher, serve } from '#server/rules/index';
import { ModelGame } from './support/modelGame';

/**
 * The order of the entries matters: Object.values(step) is compared with the reports as they came
 * in.
 */
const step = { ordered: '点击购买', paid: '购买成功', checked: '校验成功', delivered: '发货成功' };

/** The diamonds of the store's first row. */
const bought = 220;

/** A player on a channel with a store. */
class Customer extends ModelGame {
  /** The store's sheet. */
  sheet: Purchase | undefined;
  readonly phone: Phone;
  /** What the analytics heard of purchases. */
  readonly steps: unknown[] = [];
  /**
   * The balance before the purchases are set up; earned counts from here.
   */
  readonly diamonds: number;
  /** The store's answers are lost. */
  isStoreAway = false;
  /** How long the store takes to answer (ms). */
  storePause = 10;

  constructor(channel: string) {
    super();
    const services = deviceServices()!;
    // Replaces the services after super(), so that the game talks to this.http and takes the
    // device for an Android phone. The phone below shares the same storage.
    useServices({ ...services, device: new HeadlessDevice('Android', true), http: this.http });
    this.phone = new Phone({
      channel,
      build: builds[channel]!,
      isDeveloper: false,
      storage: services.storage,
      screen: {
        showVideo() {},
        hideVideo() {},
        // The phone's sheet is kept in a field for the tests to press on. Because hiding it clears
        // the field, an undefined sheet means that no purchase is open.
        showPurchase: (purchase) => {
          this.sheet = purchase;
        },
        hidePurchase: () => {
          this.sheet = undefined;
        },
        offerUpdate() {},
        showEnd() {},
      },
      ask: (path, fields, done) => {
        // The path “store/x” leads to the function x of phoneStore.
        const request = path.replace('store/', '') as keyof typeof phoneStore;
        clock.later(this.storePause, () => {
          // The request is carried out even when the store is away. Only the answer is dropped, so
          // the server may know of a payment that the phone doesn't.
          const answer = this.act((turn) => phoneStore[request](turn, fields as never));
          done(this.isStoreAway ? undefined : answer);
        });
      },
    });
    useHost(this.phone);
    // Many customers on different channels live in one process; the name is cleared before
    // setPlatform() so that none is carried over from the last one.
    CusNative._platname = undefined;
    PlatCore.instance.setPlatform();
    for (const [path, answer] of Object.entries(publisher)) {
      this.http.services[path] = ({ body = '', headers }) => {
        // The login below gives the token as “a%2Fb”; it has to come back decoded, as “a/b”.
        expect(headers!['X-VASK-TOKEN']).toBe('a/b');
        return JSON.stringify({ data: this.act((turn) => answer(turn, JSON.parse(body))) });
      };
    }
    this.http.services['v1.user/login'] = ({ headers }) => {
      expect(headers).not.toHaveProperty('X-VASK-TOKEN');
      return JSON.stringify({ userId: 'somebody', token: 'a%2Fb' });
    };
    // Keeps the third value after the row's name, and only for purchases; other reports are
    // swallowed.
    vi.spyOn(gd.trackEvent, 'new_trackevent').mockImplementation((row, ...values) => {
      if (row === 'purchase') this.steps.push(values[2]);
    });
    this.diamonds = gd.player.diamond;
    gd.fee.init();
    this.run();
  }

  /**
   * Runs one of the server's rules on this player's account. What the rule pushes is sent to the
   * game before the value goes back to the caller, so a delivery can be on its way ahead of the
   * answer to the request.
   */
  private act<Value>(act: Parameters<typeof serve<Value>>[2]): Value | undefined {
    const { pushes, value } = serve(this.account, this.server.env, act);
    this.send(pushes);
    return value;
  }

  /** Asks for the store's first row, and waits for the sheet. */
  order(row = 1): void {
    gd.fee.startPurchasePay(row);
    this.run();
  }

  /** Pays, and closes the sheet when it says how that went. */
  pay(card = Card.good): Outcome | undefined {
    let told: Outcome | undefined;
    // Held in a constant because closing the sheet clears the field.
    const { sheet } = this;
    sheet!.onEnd = (outcome) => {
      told = outcome;
      sheet!.close();
    };
    sheet!.pay(card);
    // Ten times the store's usual pause of 10 ms, so the outcome is normally there. If it isn't,
    // pay() returns undefined and the sheet stays open.
    this.run(0.1);
    return told;
  }

  /** The game ends and starts once more; its settings stay. */
  restart(): void {
    // The old object is taken down before the new one starts, so that two don't handle the same
    // purchase. What LocalMgr has stored isn't touched, and the new one picks up from there.
    gd.fee.comdestroy();
    gd.fee = new FeeData();
    gd.fee.init();
    this.run();
  }

  /** How often the server has handed over the store's first row. */
  get deliveries(): number {
    // Counted on the server, so it can be ahead of what the player has earned while the line is
    // down.
    return this.account.purchases[1]?.times ?? 0;
  }

  get earned(): number {
    return gd.player.diamond - this.diamonds;
  }
}

/**
 * Purchases that the game has noted and not yet written off. No list at all counts as an empty
 * one.
 */
const unfinished = () => Object.values(LocalMgr.instance.getLocalData('local_fee_list') ?? {});

it('a purchase at the phone’s store is paid, delivered, closed and written off', () => {
  const game = new Customer('tarko');
  expect(PlatCore.instance.platform.getGoogleShopStore('store_0001')).toMatchObject({ price: '$0.99' });
  // Asked for twice with no time in between: order() starts the same purchase again, and only one
  // order may reach the server.
  gd.fee.startPurchasePay(1);
  game.order();
  expect(game.heard.filter((name) => name === 'C2s_purchase_order')).toHaveLength(1);
  expect(game.pay()).toBe('paid');
  game.run();
  expect([game.earned, unfinished(), game.steps]).toEqual([bought, [], [step.paid]]);
  const [income] = game.phone.log.entries.filter(({ service }) => service === 'Income');
  // The price is reported in cents: $0.99 is 99.
  expect(income!.data).toEqual({ productId: 'store_0001', price: 99 });
  // Another product can be bought straight away, which shows that the finished purchase no longer
  // blocks the way.
  game.order(2);
  expect(game.sheet!.product.productId).toBe('store_0002');
});

it.each([
  ['cancelled', 'tarko', (game: Customer) => game.sheet!.close()],
  ['declined', 'tarko', (game: Customer) => game.pay(Card.empty)],
  ['cancelled', 'velmo', (game: Customer) => game.sheet!.close()],
  ['declined', 'velmo', (game: Customer) => game.pay(Card.empty)],
  ['cancelled', 'googleplay', (game: Customer) => game.sheet!.close()],
  ['declined', 'googleplay', (game: Customer) => game.pay(Card.empty)],
])('a purchase that is %s on %s costs nothing, and the next one starts at once', (_how, channel, end) => {
  const game = new Customer(channel);
  game.order();
  // Either closes the sheet unpaid or pays with an empty card; both must leave no sheet, no
  // diamonds and no note behind.
  end(game);
  game.run();
  expect([game.sheet, game.earned, unfinished()]).toEqual([undefined, 0, []]);
  game.order();
  expect(game.sheet).toBeDefined();
});

it.each([
  ['before the server hears', 'tarko', false],
  ['before the server’s answer', 'tarko', true],
  ['before the server hears', 'velmo', false],
  ['before the server’s answer', 'velmo', true],
])('a line lost %s of the payment on %s delivers once, as soon as it is back', (_when, channel, isHeard) => {
  const game = new Customer(channel);
  game.order();
  const { sheet } = game;
  sheet!.onEnd = () => sheet!.close();
  // The two cuts lie on either side of pay(), with no game time between. In the first case the
  // server can't hear of the payment; in the second it does, but its answer finds no line.
  if (!isHeard) game.breakLine();
  sheet!.pay(Card.good);
  if (isHeard) game.breakLine();
  game.run(0.1);
  // Number(true) is 1: the server has delivered already, though the player may not know it.
  expect(game.deliveries).toBe(Number(isHeard));
  game.run(8);
  expect([game.earned, game.deliveries, unfinished()]).toEqual([bought, 1, []]);
  game.order();
  expect(game.sheet).toBeDefined();
});

it('an order that is lost with the line doesn’t keep the next one from starting', () => {
  const game = new Customer('tarko');
  // Not order(), which would let the game run and the answer arrive before the line is lost.
  gd.fee.startPurchasePay(1);
  game.loseLine(1);
  game.run(8);
  game.order();
  expect(game.sheet).toBeDefined();
});

it.each([
  ['tarko', [step.paid]],
  ['velmo', Object.values(step)],
])('a log-out at any moment of a purchase on %s delivers once and reports once', (channel, steps) => {
  // The frames put the log-out at 0, 33 and 100 ms after the payment, and so at different stages
  // of it. Each round has a new customer, so the counts start from zero.
  for (const frames of [0, 2, 6]) {
    const game = new Customer(channel);
    game.order();
    const { sheet } = game;
    sheet!.onEnd = () => sheet!.close();
    sheet!.pay(Card.good);
    game.run(frames / 60);
    game.logOut();
    game.logIn();
    // The purchases are set up once more after the login, as the constructor does, so that an
    // unfinished one is taken up again.
    gd.fee.init();
    game.run(100);
    expect([game.earned, game.deliveries, unfinished(), game.steps]).toEqual([bought, 1, [], steps]);
  }
});

it.each(['tarko', 'velmo', 'qemb_g', 'googleplay'])(
  'on %s a slow payment arrives when the player comes back',
  (channel) => {
    const game = new Customer(channel);
    // The spy outlives a single case of this table, so the calls of the channel before are
    // cleared.
    const shown = vi.spyOn(PublicTool, 'showRewardsTips').mockClear().mockReturnValue();
    game.order();
    expect(game.pay(Card.slow)).toBe('late');
    game.run(40);
    expect(game.earned).toBe(0);
    game.restart();
    game.run(40);
    // The second restart looks for a double delivery: the diamonds must stay at 220, and the
    // reward must have been shown a single time.
    game.restart();
    game.run(40);
    expect([game.earned, unfinished()]).toEqual([bought, []]);
    expect(shown.mock.calls).toEqual([[[expect.objectContaining({ num: bought })]]]);
  },
);

it('a payment whose answer is lost isn’t called declined, and arrives when the player comes back', () => {
  const game = new Customer('tarko');
  game.order();
  game.isStoreAway = true;
  // The server has taken the payment, but the phone hears nothing and can only say that it doesn't
  // know. Calling it declined would invite the player to pay twice.
  expect(game.pay()).toBe('unknown');
  game.isStoreAway = false;
  game.restart();
  game.run();
  expect([game.earned, game.deliveries, unfinished()]).toEqual([bought, 1, []]);
});

it('a purchase that the store is slow to close counts as one income', () => {
  const game = new Customer('tarko');
  game.order();
  const { sheet } = game;
  sheet!.onEnd = () => {
    // Raised once the payment is through, so that only the closing is slow. Each answer now takes
    // 100 seconds, and the 250 below leave room for more than two of them.
    game.storePause = 100_000;
    sheet!.close();
  };
  sheet!.pay(Card.good);
  game.run(250);
  expect([game.earned, unfinished(), game.steps]).toEqual([bought, [], [step.paid]]);
});

it('a purchase goes through the publisher, step by step', () => {
  const game = new Customer('velmo');
  game.order();
  game.pay();
  game.run();
  expect([game.earned, game.steps]).toEqual([bought, Object.values(step)]);
  const [income] = game.phone.log.entries.filter(({ service }) => service === 'Income');
  expect(income).toMatchObject({ call: 'af_purchase', data: { productId: 'store_0001', price: 99 } });
});

it.each(['requests', 'answers'] as const)('lost %s of the publisher hold a purchase up, no more', (fault) => {
  const game = new Customer('velmo');
  game.order();
  // Set after the order, so the fault strikes only what follows the payment.
  game.http.fault = fault;
  game.pay();
  game.run(5);
  expect(game.earned).toBe(0);
  game.http.fault = 'none';
  // With the publisher back, the purchase must finish by itself, with each step reported once and
  // in order.
  game.run(100);
  expect([game.earned, game.steps]).toEqual([bought, Object.values(step)]);
});

it.each(['tarko', 'velmo'])('an order that is refused on %s says why, and frees the way', (channel) => {
  const game = new Customer(channel);
  const tips = vi.spyOn(PublicTool, 'showStoreTips').mockClear().mockReturnValue();
  // This row is sold once. The second order is refused, opens no sheet and gives the one message;
  // after that the first row can still be ordered.
  game.order(3002);
  game.pay();
  game.run();
  game.order(3002);
  expect([game.sheet, tips.mock.calls]).toEqual([undefined, [['server_soldOnce']]]);
  game.order();
  expect(game.sheet).toBeDefined();
});

it('the developers’ page buys without a store, and other channels sell nothing', () => {
  const game = new ModelGame();
  const { diamond } = gd.player;
  gd.fee.init();
  gd.fee.startPurchasePay(1);
  gd.fee.startPurchasePay(1);
  gd.fee.startPurchasePay(101);
  game.run();
  // Two orders of the first row bring 2 × 220 = 440 diamonds; row 101 adds none.
  expect(gd.player.diamond).toBe(diamond + 2 * bought);

  const other = new Customer('taptap_m');
  other.order();
  // Neither a sheet nor any message with pay or purchase in its name: the order stops inside the
  // game.
  expect([other.sheet, other.heard.filter((name) => /pay|purchase/.test(name))]).toEqual([undefined, []]);
});
