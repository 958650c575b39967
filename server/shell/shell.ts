import type { ServerOptions } from '#server/options';
import type { Environment } from '#server/rules/index';
import type { Accounts } from './accounts';
import type { Backlog } from './backlog';
import type { Complaints } from './complaints';
import type { Door } from './door';
import type { GameConnection } from './gameConnection';

/** What the parts of one running server share. */
export interface Shell {
  options: ServerOptions;
  accounts: Accounts;
  complaints: Complaints;
  door: Door;
  backlog: Backlog;
  /** The rules' surroundings; the port is that of the player's own address. */
  environment(port: number): Environment;
  /** The players in the game, by their number. */
  players: Map<number, GameConnection>;
}
