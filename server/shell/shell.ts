import type { ServerOptions } from '../options';
import type { Environment } from '../rules';
import type { Accounts } from './accounts';
import type { Complaints } from './complaints';
import type { GameConnection } from './gameConnection';
import type { WaitingLine } from './waitingLine';

/** What the parts of one running server share. */
export interface Shell {
  options: ServerOptions;
  accounts: Accounts;
  complaints: Complaints;
  waitingLine: WaitingLine;
  /** The rules' surroundings; the port is that of the player's own address. */
  environment(port: number): Environment;
  /** The players in the game, by their number. */
  players: Map<number, GameConnection>;
}
