import { copyFileSync, existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';

/** Copies the files that a folder doesn't have yet. Their names tell what they hold: one that is there is right. */
export function copyMissing(names: Iterable<string>, from: string, to: string): void {
  mkdirSync(to, { recursive: true });
  for (const name of names) {
    if (!existsSync(join(to, name))) copyFileSync(join(from, name), join(to, name));
  }
}

/** Removes what earlier builds left in a folder: everything of a kind, by its name, that isn't among these. */
export function keepOnly(names: Iterable<string>, folder: string, kind = /^/): void {
  const kept = new Set(names);
  for (const name of readdirSync(folder)) {
    // Another build may be just as tidy.
    if (kind.test(name) && !kept.has(name)) rmSync(join(folder, name), { recursive: true, force: true });
  }
}
