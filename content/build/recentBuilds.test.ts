/*
 * Runs eight builds against a temporary folder and looks at which files outlast them. `tables-old`
 * matches the pattern but no build names it, so it goes; `icon.png` does not match and stays.
 */
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { keepRecent } from './recentBuilds';

it('keeps what the last five builds named, however often one is repeated', () => {
  const folder = mkdtempSync(join(tmpdir(), 'builds-'));
  const build = (number: number): void => {
    for (const name of ['menu', `tables-${number}`]) writeFileSync(join(folder, name), '');
    keepRecent(['menu', `tables-${number}`], folder, /^(menu|tables)/);
  };
  writeFileSync(join(folder, 'tables-old'), '');
  writeFileSync(join(folder, 'icon.png'), '');
  // The three runs of 6 name the same files and count as one build, so 2 to 6 remain and only 1
  // drops out.
  for (const number of [1, 2, 3, 4, 5, 6, 6, 6]) build(number);
  const kept = readdirSync(folder).filter((name) => !name.startsWith('.'));
  expect(kept).toEqual(['icon.png', 'menu', 'tables-2', 'tables-3', 'tables-4', 'tables-5', 'tables-6']);
  rmSync(folder, { recursive: true });
});
