/*
 * Reads the game's source as plain text, collects quoted names that look like numbered text keys,
 * and reports those without a text. Nothing of that source is run. Only names in single quotes are
 * seen, not keys put together from parts.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { allTexts } from './index';

/** "toast_game_0012" belongs to "toast_game_####". */
const family = (key: string) => key.replace(/\d/g, '#');

test('every text that code names is there', () => {
  const keys = new Set(allTexts().keys());
  // Only keys ending in two digits found a family. This keeps other quoted words with a digit at
  // the end out of the result, but a key like "minigame_name_2" goes unchecked.
  const families = new Set([...keys].filter((key) => /\d{2}$/.test(key)).map(family));
  const source = join(import.meta.dirname, '../../src');
  const files = readdirSync(source, { recursive: true, encoding: 'utf8' });
  // If toast_game_0099 had no text, naming it would be reported, because its family
  // toast_game_#### exists.
  const missing = files
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .flatMap((file) =>
      [...readFileSync(join(source, file), 'utf8').matchAll(/'([a-zA-Z]\w*\d)'/g)]
        .map(([, key]) => key!)
        .filter((key) => families.has(family(key)) && !keys.has(key))
        .map((key) => `${file}: ${key}`),
    );
  expect(missing).toEqual([]);
});
