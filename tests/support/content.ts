import { join } from 'node:path';
import { buildContent } from '#content/build/main';
import { build } from '#tools/build';

const folderOf = (name: string): string => join('.cache', 'tests', name);

/** The game's built content in a folder of its own. What hasn't changed comes from the build's cache. */
export async function builtContent(name: string): Promise<string> {
  const folder = folderOf(name);
  // Faults in the tables are for the tables' own tests.
  await buildContent(folder, '.cache', () => {});
  return folder;
}

/** The whole game as players get it. */
export async function builtGame(): Promise<string> {
  const folder = folderOf('game');
  await build(folder);
  return folder;
}
