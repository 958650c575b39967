import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';

/** Games that are open go on with the files of the build that they began with. */
const buildsKept = 5;

/** Stands beside the files and says what each of these builds named, the last one first. */
const listName = '.builds.json';

/** Removes from a folder, and all in it, what none of the last builds named. This build names these files. */
export function keepRecent(names: Iterable<string>, folder: string, kind = /^/): void {
  const list = join(folder, listName);
  const own = [...names].sort();
  const earlier: string[][] = existsSync(list) ? JSON.parse(readFileSync(list, 'utf8')) : [];
  const builds = [own, ...earlier.filter((other) => other.join() !== own.join())].slice(0, buildsKept);
  writeFileSync(list, JSON.stringify(builds));
  const named = new Set([listName, ...builds.flat()]);
  for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    const name = relative(folder, join(entry.parentPath, entry.name)).replaceAll('\\', '/');
    // Another build may be just as tidy.
    if (entry.isFile() && kind.test(name) && !named.has(name)) rmSync(join(folder, name), { force: true });
  }
}
