import { join } from 'node:path';
import { buildContent } from '#content/build/main';

/** The game's built content in a folder of its own. What hasn't changed comes from the build's cache. */
export async function builtContent(name: string): Promise<string> {
  const folder = join('.cache', 'tests', name);
  // Faults in the tables are for the tables' own tests.
  await buildContent(folder, '.cache', () => {});
  return folder;
}
