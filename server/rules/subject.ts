import type { CMD, Draft, GameMessages } from '#protocol';
import type { Account, Identity, Profile } from './account';
import type { Environment } from './environment';
import type { Turn } from './turn';

type MessageName = keyof GameMessages & keyof typeof CMD;
type Without<Name, Part> = Name extends Part ? never : Name;

export type RequestName = Without<Extract<MessageName, `C2s_${string}`>, `C2s_Rsp_${string}`>;
export type PushName = Extract<MessageName, `S2c_${string}`>;

type AnswerName<Name extends RequestName> = Name extends `C2s_${infer What}`
  ? Extract<MessageName, `C2s_Rsp_${What}`>
  : never;
type AnswerMessage<Name extends RequestName> = GameMessages[AnswerName<Name>];

/** Fields may be left out, but never these: the client must see a 0 as well. */
type Kept<Message> = Pick<Message, Extract<keyof Message, 'result' | 'piggy_bank'>>;
export type Answer<Name extends RequestName> = Draft<AnswerMessage<Name>> & Kept<AnswerMessage<Name>>;

/**
 * One command: checks the request, changes the account and gives the answer. Refuse by `demand` (refusal.ts) at any
 * moment: the account is then as it was before the request, and nothing is pushed.
 */
export type Rules = {
  [Name in RequestName]?: (turn: Turn, request: GameMessages[Name]) => Answer<Name>;
};

/** What an answer must carry beside its result when the request is refused. The turn may push, but changes nothing. */
export type Refusals = {
  [Name in RequestName]?: (turn: Turn, request: GameMessages[Name]) => Draft<AnswerMessage<Name>>;
};

/** What happens beside the answers. Subjects hear of it in the order in which they are registered. */
export interface Happenings {
  /** The player logged in or came back after a lost socket; nothing can be pushed yet. */
  entered: [];
  /** The player logged in, and hears all totals anew. */
  loggedIn: [];
  /** The game has said something. */
  heard: [];
  /** The game runs again after it stood still for so many seconds: below 0 when the clock was set back. */
  cameBack: [away: number];
  /** The game asks for the restaurant: before anything else only after a lost socket. */
  roomAsked: [];
  /** Midnight has passed. */
  dayTurned: [];
  /** Monday has come; the day has turned before. */
  weekTurned: [];
  starsRisen: [by: number];
  /** A group of guests has eaten an order and left this much gold. */
  orderPaid: [gold: number, guests: number];
  /** A rewarded video (or what stands in for it) has paid for something. */
  videoPaid: [];
  /** The player did `amount` times what tasks may count; `detail` is the id that it was done with. */
  progressed: [target: number, amount: number, detail?: number];
  /** A second or so has passed for a player who is in the game: time to act without being asked. */
  ticked: [];
  /** A request or a tick was carried out; last chance to change the account and push. */
  settled: [];
}

/** What a new account starts from. */
export interface Start {
  identity: Identity;
  profile: Profile;
  env: Environment;
  /** The sections created so far, in the order of the subjects. */
  account: Account;
}

/** One subject of the game: its section of the account, its commands, and what it does when something happens. */
export interface Subject {
  create?(start: Start): Partial<Account>;
  rules?: Rules;
  refusals?: Refusals;
  on?: { [Name in keyof Happenings]?: (turn: Turn, ...details: Happenings[Name]) => void };
  /** Items that don't lie in the bag, by item kind (`item.type`): what receiving one does. */
  receive?: Record<number, (turn: Turn, id: number, num: number) => void>;
}
