import { createServer as createHttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tables } from '#content/tables/index';
import { optionsFrom, type ServerOptions } from './options';
import { Backlog } from './shell/backlog';
import { CloseCode } from './shell/closeCodes';
import { Complaints } from './shell/complaints';
import { limitConnections } from './shell/connections';
import { openFolder } from './shell/dataFolder';
import { Door } from './shell/door';
import { answerHttp } from './shell/http';
import type { Shell } from './shell/shell';
import { acceptSockets } from './shell/sockets';

/** So many come in at a time, and share a commit; those who play have their turn in between. */
const atTheDoor = 10;

export interface RunningServer {
  port: number;
  /** The settings in use: `closed` and the client versions may be changed while it runs. */
  options: ServerOptions;
  /** Shows a line to everybody who is in the game: a text, or the key of one. */
  announce(text: string): void;
  /** Resolves once every socket is closed and every account stored. */
  close(): Promise<void>;
}

/** Starts a game server in this process: the game's page, its files and services, and the players' sockets. */
export async function createServer(settings: Partial<ServerOptions> = {}): Promise<RunningServer> {
  const options = { ...optionsFrom({}), ...settings };
  const { now, random, development, headHosts, dataFolder, log } = options;

  const { accounts, leave } = await openFolder(dataFolder, log);
  const { world } = accounts;
  const complaints = new Complaints(log);
  const report = (problem: unknown) =>
    complaints.add(`Rule failed: ${problem}`, problem instanceof Error && problem.stack);
  const shell: Shell = {
    options,
    complaints,
    door: new Door(atTheDoor),
    backlog: new Backlog(),
    accounts,
    environment: (port) => ({ now, random, development, headHosts, port, tables, world, report }),
    players: new Map(),
  };

  const server = createHttpServer(answerHttp(shell));
  const sockets = acceptSockets(shell, server);
  limitConnections(server, complaints);
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(options.port, options.host, resolve);
  }).catch(async (error) => {
    await leave();
    throw error;
  });

  return {
    port: (server.address() as AddressInfo).port,
    options,
    announce(text) {
      for (const player of shell.players.values()) player.announce(text);
    },
    async close() {
      const closed = new Promise((resolve) => server.close(resolve));
      const players = [...shell.players.values()];
      for (const socket of sockets.clients) socket.close(CloseCode.GoingAway);
      await Promise.all(players.map(({ working }) => working));
      for (const socket of sockets.clients) socket.terminate();
      server.closeAllConnections();
      await closed;
      await leave();
    },
  };
}
