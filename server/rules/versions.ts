import type { Account } from './account';
import type { Environment, World } from './environment';
import { cutScores } from './ranks';
import type { Start } from './subject';
import { subjects } from './subjects';

// How stored accounts follow the game: changes of meaning are steps from one version to the next, and what is new is
// filled in as for a player who begins where this one stands.

type Stored = Record<string, any>;

/**
 * Each step takes an account from its version to the next: the first from 1 to 2. New steps go to the end; one is
 * needed when a field changes its meaning or its place, and when the entries of a dictionary gain a field.
 */
const steps: readonly ((stored: Stored) => void)[] = [
  // The restaurant became five subjects.
  (stored) => {
    const { facilities, staff, menus, recommended, buffet, decorations, spots, piggyBank, guests } =
      stored.restaurant;
    delete stored.restaurant;
    Object.assign(stored, {
      profile: 'new',
      facilities,
      staff,
      menus: { owned: menus, recommended, buffet },
      guests: { met: guests, piggyBank },
      decorations: { owned: decorations, spots },
    });
  },
  // Default heads were stored with the address of that day.
  (stored) => {
    const [, head] = /^https?:.*\/defaulthead\/(img_toux\d+)\.jpg$/.exec(stored.player.headurl) ?? [];
    if (head) stored.player.headurl = `default:${head}`;
  },
  // Any score of a mini-game counted.
  ({ ranks = {} }) => cutScores(ranks),
];

/** The same for what all accounts share. */
const worldSteps: readonly ((world: World) => void)[] = [
  ({ contestants }) => {
    for (const { scores } of Object.values(contestants)) cutScores(scores);
  },
];

export const currentVersion = steps.length + 1;

/** A new player's account. What it has, every account needs. */
let example: Stored | undefined;

function bringWorldUpToDate(world: World): void {
  for (const step of worldSteps.slice(world.version - 1)) {
    step(world);
    world.version += 1;
    world.changes += 1;
  }
}

/** Brings an account to the present version, and creates what it lacks: everything, for a new one. */
export function bringUpToDate(account: Account, env: Environment): void {
  bringWorldUpToDate(env.world);
  for (const step of steps.slice(account.version - 1)) {
    step(account);
    account.version += 1;
  }
  if (!example) {
    example = { version: currentVersion, identity: account.identity, profile: 'new' };
    complete(example as Account, { ...env, random: () => 0 });
  }
  if (lacks(account, example)) complete(account, env);
}

function complete(account: Account, env: Environment): void {
  const start: Start = { identity: account.identity, profile: account.profile, env, account };
  for (const { create } of subjects) fillIn(account, create?.(start) ?? {});
}

const isRecord = (value: unknown): value is Stored =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Numbers are no fields but ids: a player doesn't have what isn't there. */
const isField = (name: string): boolean => !/^\d+$/.test(name);

/** Whether fields are missing. Most accounts have them all, and creating them takes its time. */
const lacks = (stored: Stored, created: Stored): boolean =>
  Object.entries(created).some(([name, value]) => {
    if (stored[name] === undefined) return isField(name);
    return isRecord(value) && isRecord(stored[name]) && lacks(stored[name], value);
  });

/** Adds the fields that are missing. */
function fillIn(stored: Stored, created: Stored): void {
  for (const [name, value] of Object.entries(created)) {
    if (stored[name] === undefined) {
      if (isField(name)) stored[name] = value;
    } else if (isRecord(value) && isRecord(stored[name])) fillIn(stored[name], value);
  }
}
