import { CMD } from '#protocol';
import type { Account, Identity, Profile } from './account';
import { turnCalendar } from './calendar';
import type { Environment } from './environment';
import { Refusal, refusedResult } from './refusal';
import type { Refusals, RequestName, Rules, Start } from './subject';
import { subjects } from './subjects';
import { type Message, Turn } from './turn';

// The rules of the game server: pure functions over an account and its surroundings. The shell gives them one request
// after the other, stores the account when it changed, and only then sends what they return.

export type { Account, Identity, Profile } from './account';
export { createWorld, type Environment, type World } from './environment';
export type { Message } from './turn';
export { issueProof } from './videos';

type Rule = (turn: Turn, request: object) => object;

const rules = new Map(subjects.flatMap(({ rules }) => Object.entries((rules ?? {}) as Rules))) as Map<
  string,
  Rule
>;
const refusals = new Map(
  subjects.flatMap(({ refusals }) => Object.entries((refusals ?? {}) as Refusals)),
) as Map<string, Rule>;

export function createAccount(identity: Identity, env: Environment, profile: Profile = 'new'): Account {
  const account = { version: 1, identity } as Account;
  fillIn({ identity, profile, env, account });
  return account;
}

/** The player logged in, or came back after a lost socket. Call it before the first request of every game socket. */
export function enter(account: Account, identity: Identity, env: Environment): void {
  account.identity = identity;
  fillIn({ identity, profile: 'new', env, account });
  const turn = new Turn(account, env, subjects);
  turnCalendar(turn);
  turn.tell('entered');
}

/** Carries out one request: what the server says on its own comes first, the one answer last. */
export function handle(account: Account, request: Message, env: Environment): Message[] {
  const name = CMD[request.cmd] as RequestName | undefined;
  const answerCommand = CMD[name?.replace('C2s_', 'C2s_Rsp_') as keyof typeof CMD];
  if (!name || answerCommand !== request.cmd + 1) return [];

  const arrival = new Turn(account, env, subjects);
  turnCalendar(arrival);
  // Copies: the messages may wait while the next request changes the account.
  const answer = (body: object, pushes: Message[] = []) =>
    structuredClone([...arrival.pushes, ...pushes, { cmd: answerCommand, body }]);

  const refuse = (result: number) =>
    answer({ result, ...refusals.get(name)?.(new Turn(account, env, subjects), request.body) });

  const rule = rules.get(name);
  if (!rule) return refuse(refusedResult);
  const before = JSON.stringify(account);
  const turn = new Turn(account, env, subjects);
  try {
    const body = rule(turn, request.body);
    turn.tell('settled');
    return answer(body, turn.pushes);
  } catch (problem) {
    if (!(problem instanceof Refusal)) env.report(problem);
    if (JSON.stringify(account) !== before) Object.assign(account, JSON.parse(before));
    return refuse(problem instanceof Refusal ? problem.result : refusedResult);
  }
}

/** Creates the sections that the account lacks: all of them for a new one, new subjects' for a stored one. */
function fillIn(start: Start): void {
  for (const { create } of subjects) {
    for (const [name, section] of Object.entries(create?.(start) ?? {})) {
      if (!(name in start.account)) Object.assign(start.account, { [name]: section });
    }
  }
}
