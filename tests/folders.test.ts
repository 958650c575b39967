// The folders of the game lie one above the other, and each imports only from those below it.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { imports } from '../package.json';

const floors = [
  'engine',
  'aframework',
  'kit',
  'host',
  'globals',
  'aplatform',
  'loading',
  'gamescripts',
  'main',
];

/** "#game" stands for `src/gamescripts`. */
const folders = new Map(
  Object.entries(imports).map(([alias, path]) => [alias.replace('/*', ''), path.split('/')[2]!]),
);

it.each(floors)('%s imports from below', (floor) => {
  const folder = join('src', floor);
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
    /^(?!.*(\.test|fixture)\.ts$).*\.ts$/.test(file),
  );
  const above = files.flatMap((file) =>
    [...readFileSync(join(folder, file), 'utf8').matchAll(/(?:from|import)[ (]'(#\w+)[^']*'/g)]
      .filter(([, alias]) => floors.indexOf(folders.get(alias!) ?? '') > floors.indexOf(floor))
      .map(([line]) => `${file}: ${line}`),
  );
  expect(above).toEqual([]);
});
