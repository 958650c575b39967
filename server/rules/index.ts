import { CMD } from '#protocol';
import type { Account, Identity, Profile } from './account';
import { turnCalendar } from './calendar';
import type { Environment } from './environment';
import { miniGameCommand, miniGameRefusals } from './miniGames/miniGames';
import { demand, Refusal, refusedResult, videoNotProven } from './refusal';
import { collect } from './registry';
import type { RequestName } from './subject';
import { subjects } from './subjects';
import { type Message, Turn } from './turn';
import { bringUpToDate, currentVersion } from './versions';

// The rules of the game server: pure functions over an account and its surroundings. The shell gives them one request
// after the other, stores the account when it changed, and only then sends what they return.

export type { Account, Identity, Profile } from './account';
export { createWorld, type Environment, type World } from './environment';
export { phoneStore } from './payments/phoneStore';
export { publisher } from './payments/publisher';
export { shortestAbsence } from './piggyBank';
export type { Message, Turn } from './turn';
export { issueProof } from './videos';

type Rule = (turn: Turn, request: object) => object;

const rules = collect(subjects, 'rules') as Map<string, Rule>;
const refusals = collect(subjects, 'refusals') as Map<string, Rule>;

export function createAccount(identity: Identity, env: Environment, profile: Profile = 'new'): Account {
  const account = { version: currentVersion, identity, profile } as Account;
  bringUpToDate(account, env);
  return account;
}

/** The player logged in, or came back after a lost socket. Call it before the first request of every game socket. */
export function enter(account: Account, identity: Identity, env: Environment): void {
  account.identity = identity;
  bringUpToDate(account, env);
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
  arrival.tell('heard');
  // Copies: the messages may wait while the next request changes the account.
  const answer = (body: object, pushes: Message[] = []) =>
    structuredClone([...arrival.pushes, ...pushes, { cmd: answerCommand, body }]);

  const refuse = (result: number) => {
    const refusal = new Turn(account, env, subjects);
    const body = refusals.get(name)?.(refusal, request.body);
    return answer({ result, ...body }, refusal.pushes);
  };

  const rule = rules.get(name);
  if (!rule) return refuse(refusedResult);
  const { turn, value, problem } = attempt(account, env, (turn) => rule(turn, request.body));
  if (value) return answer(value, turn.pushes);
  return refuse(problem instanceof Refusal ? problem.result : refusedResult);
}

/** Carries out one command of the mini-games' service. What it pays is pushed; the answer goes its own way. */
export function playMiniGame(
  account: Account,
  { cmd, args }: { cmd: string; args: Record<string, unknown> },
  env: Environment,
): { pushes: Message[]; answer: object } {
  const { pushes, value, problem } = serve(account, env, (turn) => {
    const command = miniGameCommand(cmd);
    demand(command);
    return command(turn, args);
  });
  if (value) return { pushes, answer: Array.isArray(value) ? value : { result: 0, ...value } };
  const result = problem instanceof Refusal ? problem.result : refusedResult;
  const msg = result === videoNotProven ? undefined : miniGameRefusals[cmd];
  return { pushes, answer: { result, msg, reward: [] } };
}

/** Lets the subjects act on their own for a player who is in the game, and returns what they push. */
export function tick(account: Account, env: Environment): Message[] {
  return serve(account, env, (turn) => turn.tell('ticked')).pushes;
}

/** Does something that the player didn't ask for on the game's own line. What it pushes is for the player to hear. */
export function serve<Value>(account: Account, env: Environment, act: (turn: Turn) => Value) {
  const arrival = new Turn(account, env, subjects);
  turnCalendar(arrival);
  const { turn, value, problem } = attempt(account, env, act);
  const pushes = [...arrival.pushes, ...(problem ? [] : turn.pushes)];
  return { ...structuredClone({ pushes, value }), problem };
}

/** Changes the account as a whole or not at all. */
function attempt<Value>(account: Account, env: Environment, act: (turn: Turn) => Value) {
  const before = JSON.stringify(account);
  const turn = new Turn(account, env, subjects);
  try {
    const value = act(turn);
    turn.tell('settled');
    return { turn, value };
  } catch (problem) {
    if (!(problem instanceof Refusal)) env.report(problem);
    if (JSON.stringify(account) !== before) Object.assign(account, JSON.parse(before));
    return { turn, problem };
  }
}
