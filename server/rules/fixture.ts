import { tables } from '#content/tables/index';
import { CMD, type Draft, type GameMessages, gameProtos } from '#protocol';
import {
  type Account,
  createAccount,
  createWorld,
  type Environment,
  enter,
  handle,
  type Identity,
  type Message,
  type Profile,
  playMiniGame,
  tick,
} from '.';
import { currencyIds, heldOf } from './goods';
import type { PushName, RequestName } from './subject';

/** A player on the build that shows what the others show, too. */
export const developer: Identity = { uid: 1001, channel: 'dev_test', sdk: 'test' };

/** Always the same draws for the same seed. */
export function seededDice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0;
    return state / 2 ** 32;
  };
}

/** For tests: one player's game, played straight against the rules with a clock and dice that the test holds. */
export class TestGame {
  /** Milliseconds; a Wednesday noon. */
  time = new Date(2026, 2, 4, 12).getTime();
  /** What the next random draws give; 0.5 when none is left. */
  draws: number[] = [];
  readonly problems: unknown[] = [];
  readonly env: Environment;
  readonly account: Account;
  /** All that the last request or tick brought, an answer last. */
  messages: Message[] = [];
  /** What a client that only listens believes to hold: currencies and goods by item id. */
  readonly believed = new Map<number, number>();

  constructor(
    profile: Profile = 'new',
    surroundings: Partial<Environment> = {},
    stored?: Account,
    readonly identity: Identity = { uid: 1001, channel: 'TarKo', sdk: 'tarko' },
  ) {
    this.env = {
      now: () => this.time,
      random: () => this.draws.shift() ?? 0.5,
      development: false,
      headHosts: [],
      port: 8080,
      tables,
      world: createWorld(),
      report: (problem) => this.problems.push(problem),
      ...surroundings,
    };
    this.account = stored ?? createAccount(this.identity, this.env, profile);
    enter(this.account, this.identity, this.env);
    this.ask('C2s_Get_bag_info');
  }

  /** Sends a request over the wire format and gives the answer as the client would read it. */
  ask<Name extends RequestName>(
    name: Name,
    request: Draft<GameMessages[Name]> = {} as never,
  ): FullAnswer<Name> {
    this.hear(handle(this.account, { cmd: CMD[name], body: overTheWire(name, request) }, this.env));
    const answer = this.messages.at(-1)!;
    if (answer.cmd === CMD.C2s_Rsp_Get_bag_info) {
      this.believe((answer.body as GameMessages['C2s_Rsp_Get_bag_info']).bag_info);
    }
    return overTheWire(CMD[answer.cmd] as keyof GameMessages, answer.body) as FullAnswer<Name>;
  }

  /** Asks the mini-games' service, and hears what it pays. */
  play(cmd: string, args: Record<string, unknown>): any {
    const { pushes, answer } = playMiniGame(this.account, { cmd, args }, this.env);
    this.hear(pushes);
    return answer;
  }

  /** Lets the server act on its own, after some time if wanted; `messages` are what it pushed. */
  tick(seconds = 0): void {
    this.pass(seconds);
    this.hear(tick(this.account, this.env));
  }

  private hear(messages: Message[]): void {
    this.messages = messages;
    for (const { goods_list } of this.pushed('S2c_Sync_goods')) this.believe(goods_list);
    for (const push of this.pushed('S2c_Sync_Currency')) {
      const before = this.believed.get(push.currency_type) ?? push.update_value;
      if (push.change_value !== 0 && before + push.change_value !== push.update_value) {
        throw new Error(
          `${push.currency_type}: ${before} + ${push.change_value} became ${push.update_value}`,
        );
      }
      this.believe([{ id: push.currency_type, num: push.update_value }]);
    }
  }

  /** What the last request or tick pushed under this name. */
  pushed<Name extends PushName>(name: Name): GameMessages[Name][] {
    const bodies = this.messages.filter(({ cmd }) => cmd === CMD[name]).map(({ body }) => body);
    return bodies.map((body) => overTheWire(name, body)) as GameMessages[Name][];
  }

  /** What the account holds, in the form of `believed`. */
  held(): Map<number, number> {
    const { bag } = this.account;
    const ids = [...currencyIds, ...Object.keys(bag.goods).map(Number)];
    return new Map(ids.map((id) => [id, heldOf(this.account, id)]));
  }

  private believe(totals: readonly { id: number; num: number }[]): void {
    for (const { id, num } of totals) {
      if (num !== 0 || currencyIds.includes(id as never)) this.believed.set(id, num);
      else this.believed.delete(id);
    }
  }

  pass(seconds: number): void {
    this.time += seconds * 1000;
  }

  /** The same while the game runs, which says something every quarter of a minute. */
  playOn(seconds: number): void {
    for (let left = seconds; left > 0; left -= 15) {
      this.pass(Math.min(left, 15));
      this.ask('C2s_Heartbeat');
    }
  }
}

type FullAnswer<Name extends RequestName> = Name extends `C2s_${infer What}`
  ? GameMessages[Extract<keyof GameMessages, `C2s_Rsp_${What}`>]
  : never;

function overTheWire(name: keyof GameMessages, body: object): object {
  const type = gameProtos[name];
  const problem = type.verify(body as never);
  if (problem) throw new Error(problem);
  return type.decode(type.encode(body as never));
}
