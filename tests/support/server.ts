import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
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

/** What the server has stored of its only player. */
export function storedAccount({ options }: RunningServer): Account {
  const folder = join(options.dataFolder, 'accounts');
  const file = readFileSync(join(folder, readdirSync(folder)[0]!), 'utf8');
  return JSON.parse(file).account;
}
