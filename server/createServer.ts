import { mkdirSync } from 'node:fs';
import { createServer as createHttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { tables } from '#content/tables/index';
import { optionsFrom, type ServerOptions } from './options';
import { createWorld, type World } from './rules';
import { Accounts } from './shell/accounts';
import { CloseCode } from './shell/closeCodes';
import { answerHttp } from './shell/http';
import type { Shell } from './shell/shell';
import { acceptSockets } from './shell/sockets';
import { StoredFile } from './shell/storedFile';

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
  const { now, random, development, log } = options;

  mkdirSync(options.dataFolder, { recursive: true });
  const worldFile = new StoredFile<World>(join(options.dataFolder, 'world.json'), log);
  // What a world stored by an older game lacks comes with a new one.
  const world = { ...createWorld(), ...(await worldFile.read(isWorld)) };
  const report = (problem: unknown) =>
    log(`Rule failed: ${problem instanceof Error ? problem.stack : problem}`);
  const shell: Shell = {
    options,
    accounts: new Accounts(join(options.dataFolder, 'accounts'), log, () => worldFile.save(world)),
    environment: (port) => ({ now, random, development, port, tables, world, report }),
    players: new Map(),
  };

  const server = createHttpServer(answerHttp(shell));
  const sockets = acceptSockets(shell, server);
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(options.port, options.host, resolve);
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
      await shell.accounts.settle();
      for (const socket of sockets.clients) socket.terminate();
      server.closeAllConnections();
      await closed;
    },
  };
}

function isWorld(value: any): value is World {
  return typeof value?.giftCodeUsers === 'object';
}
