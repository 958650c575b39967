import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { isPlayerFile } from './accounts';
import { isWorld, parse, worldRow } from './commits';
import type { Row, Storage } from './storage';

const fileName = /^(\d+)-([0-9a-f]{32})\.json$/;
/** So many are stored at a time: nobody needs all of them in memory. */
const atATime = 100;

/**
 * Takes over what earlier servers kept in files. The files stay where they are, and each row notes when the file was
 * written, and a digest of it: where an earlier server has run on the folder again, a changed file is newer than its row.
 */
export async function takeOver(folder: string, storage: Storage, log: (line: string) => void): Promise<void> {
  const accounts = join(folder, 'accounts');
  if (!existsSync(accounts)) return;
  /** By user: of two files of the same one, earlier servers read the last. */
  const files = new Map<string, { uid: number; path: string }>();
  for (const name of readdirSync(accounts)) {
    const [, uid, user] = fileName.exec(name) ?? [];
    if (uid && user) files.set(user, { uid: Number(uid), path: join(accounts, name) });
  }
  const world = join(folder, 'world.json');
  if (existsSync(world)) files.set(worldRow.user, { uid: worldRow.uid, path: world });

  const known = new Map(storage.rows().map((row) => [row.user, row]));
  const uids = new Set([...known.values()].map(({ uid }) => uid));
  let last = [...known.values(), ...files.values()].reduce((highest, { uid }) => Math.max(highest, uid), 0);
  const waiting: Row[] = [];
  let count = 0;
  for (const [user, { uid, path }] of files) {
    const row = known.get(user);
    const time = String(statSync(path).mtimeMs);
    if (row?.file?.startsWith(`${time} `)) continue;
    const content = readFileSync(path, 'utf8');
    const digest = createHash('sha256').update(content).digest('hex');
    // Copies of a folder may have new times.
    if (row?.file?.endsWith(digest)) continue;
    const value = uid === worldRow.uid ? parse(content, isWorld) : parse(content, isPlayerFile);
    if (row && !value) {
      log(`Damaged file not taken over: ${path}`);
      continue;
    }
    // Both servers may have given the same number to a new player of theirs.
    const own = row?.uid ?? (uids.has(uid) ? ++last : uid);
    uids.add(own);
    waiting.push({ uid: own, user, content, file: `${time} ${digest}` });
    count += 1;
    if (waiting.length === atATime) await storage.commit(waiting.splice(0));
  }
  await storage.commit(waiting);
  if (count > 0)
    log(`${count} files of an earlier server taken over. They stay in ${folder} for going back to it.`);
}
