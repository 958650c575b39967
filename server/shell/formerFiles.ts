import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { worldRow } from './commits';
import type { Row, Storage } from './storage';

const fileName = /^(\d+)-([0-9a-f]{32})\.json$/;

/** Takes over what earlier servers kept in files, as long as nobody is stored. Then the database has the last word. */
export async function takeOver(folder: string, storage: Storage, log: (line: string) => void): Promise<void> {
  const accounts = join(folder, 'accounts');
  if (!existsSync(accounts)) return;
  if (storage.rows().length === 0) {
    await storage.commit(read(accounts, join(folder, 'world.json')));
    log(`Files of an earlier server taken over: ${storage.rows().length}`);
  }
  log(`What is played on an earlier server from now on stays in ${accounts}, and isn't read here.`);
  log(`Whoever wants that instead closes the server and moves ${storage.path} away.`);
}

/** One by one: nobody needs all of them in memory. */
function* read(accounts: string, world: string): Iterable<Row> {
  for (const name of readdirSync(accounts)) {
    const [, uid, user] = fileName.exec(name) ?? [];
    if (uid && user) yield { uid: Number(uid), user, content: readFileSync(join(accounts, name), 'utf8') };
  }
  if (existsSync(world)) yield { ...worldRow, content: readFileSync(world, 'utf8') };
}
