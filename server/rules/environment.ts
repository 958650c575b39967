import type { tables } from '#content/tables/index';
import type { Contestant } from './contestants';

/** What the rules take from outside. Nothing else reaches them: no clock, no socket, no file. */
export interface Environment {
  /** Milliseconds since 1970. */
  now(): number;
  /** At least 0, below 1. */
  random(): number;
  /** Lets the debug commands through. */
  development: boolean;
  /** The hosts whose pictures players may have as heads on others' screens. */
  headHosts: readonly string[];
  /** Port of the mini-games' HTTP service, as the client reaches it. */
  port: number;
  tables: typeof tables;
  world: World;
  /** Takes what went wrong inside a rule; the player gets a refusal and the account stays as it was. */
  report(problem: unknown): void;
}

/** The part of the surroundings that never changes. */
export type Content = Pick<Environment, 'tables'>;

/** What all accounts share. Plain JSON; the shell stores it together with the account whose request changed it. */
export interface World {
  /** Rises with the steps in versions.ts. */
  version: number;
  /** Whoever changes anything below raises this: the world is stored only then. */
  changes: number;
  /** The accounts that used a gift code, by code. */
  giftCodeUsers: Record<string, number[]>;
  /** The players that the rank boards know, by their number. */
  contestants: Record<number, Contestant>;
}

export function createWorld(): World {
  return { version: 1, changes: 0, giftCodeUsers: {}, contestants: {} };
}
