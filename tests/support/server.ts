import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import Database from 'libsql';
import { createServer, type RunningServer } from '#server/createServer';
import type { ServerOptions } from '#server/options';
import type { Account } from '#server/rules/index';

/** The real server at a free port. Its folders are its own, unless others are named, and go when it closes. */
export async function startServer(settings: Partial<ServerOptions> = {}): Promise<RunningServer> {
  const folder = mkdtempSync(join(tmpdir(), 'server-'));
  const server = await createServer({
    port: 0,
    dataFolder: join(folder, 'data'),
    pageFolder: join(folder, 'page'),
    updateFolder: join(folder, 'updates'),
    log: () => {},
    ...settings,
  });
  return {
    ...server,
    async close() {
      await server.close();
      rmSync(folder, { recursive: true });
    },
  };
}

/** What a server has stored of its players, one text each. */
export function storedPlayers(dataFolder: string): string[] {
  const database = new Database(join(dataFolder, 'players.db'));
  const rows = database.prepare('SELECT content FROM players WHERE uid > 0').all() as { content: string }[];
  database.close();
  return rows.map(({ content }) => content);
}

/** What the server has stored of its only player. */
export const storedAccount = ({ options }: RunningServer): Account =>
  JSON.parse(storedPlayers(options.dataFolder)[0]!).account;
