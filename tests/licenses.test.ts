/*
 * Holds the names between "==" in the built licenses.txt against the first column of the table
 * below the first "## " heading of LICENSES.md, order included; slice(2) drops the table's head
 * and rule.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { builtGame } from './support/content';

it('LICENSES.md lists what the built game brings of others', async () => {
  const shipped = readFileSync(join(await builtGame(), 'licenses.txt'), 'utf8').matchAll(/^== (.+) ==$/gm);
  const downloaded = readFileSync('LICENSES.md', 'utf8').split('\n## ')[1]!;
  const listed = [...downloaded.matchAll(/^\| (.+?) +\|/gm)].map(([, name]) => name).slice(2);
  expect(listed).toEqual([...shipped].map(([, name]) => name));
});
