import type { ServerOptions } from '#server/options';
import type { Environment } from '#server/rules/index';
import type { Accounts } from './accounts';
import type { Complaints } from './complaints';
import type { GameConnection } from './gameConnection';
import type { Line } from './line';

/** What the parts of one running server share. */
export interface Shell {
  options: ServerOptions;
  accounts: Accounts;
  complaints: Complaints;
  /** Where all wait who come from outside, so that a crowd can't keep the disk from those who play. */
  door: Line;
  /** Where those who play wait for their turn. */
  backlog: Line;
  /** The rules' surroundings; the port is that of the player's own address. */
  environment(port: number): Environment;
  /** The players in the game, by their number. */
  players: Map<number, GameConnection>;
}
