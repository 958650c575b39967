/*
 * Checks the text of the built scripts against browser compatibility data. The first test collects
 * the names that are called, keeps those that an oldest browser lacks and the scripts don't
 * define, and expects exactly a fixed list. The second strips newer methods from a separate
 * context, runs the lending script there and compares results with an untouched context.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createContext, runInContext } from 'node:vm';
import browsers from '@mdn/browser-compat-data/forLegacyNode';
import type { CompatStatement } from '@mdn/browser-compat-data/types';
import { expect, it } from 'vitest';
import { oldestBrowsers } from './oldestBrowsers';
import { buildScripts, lendingScript } from './scripts';

/** All that a new player's browser runs. */
async function gameScripts(): Promise<string> {
  const folder = mkdtempSync(join(tmpdir(), 'scripts-'));
  try {
    const { outputs } = await buildScripts(folder);
    const files = Object.keys(outputs).map((file) => readFileSync(file, 'utf8'));
    return [lendingScript(), ...files].join('\n');
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/**
 * A browser may have one statement, a list or none; one that fits is enough. '≤79' is read as 79
 * and passes for Chrome 80, while `false` becomes NaN, which fails the comparison and so counts as
 * lacking.
 */
const isKnownToAll = ({ support }: CompatStatement): boolean =>
  Object.entries(oldestBrowsers).every(([browser, oldest]) =>
    [support[browser as keyof typeof oldestBrowsers]].flat().some((statement) => {
      const { version_added: since, version_removed, flags, prefix, alternative_name } = statement ?? {};
      if (version_removed || flags || prefix || alternative_name) return false;
      return Number.parseFloat(String(since).replace('≤', '')) <= oldest;
    }),
  );

/** What at least one of the oldest browsers lacks, as "Promise.any", and as "any" where it knows nothing of that name. */
function newerNames(): Set<string> {
  const known = new Set<string>();
  const newer = new Set<string>();
  for (const [name, whole] of Object.entries({ ...browsers.javascript.builtins, ...browsers.api })) {
    for (const [member, { __compat: entry }] of [[name, whole] as const, ...Object.entries(whole)]) {
      if (!entry) continue;
      const own = member.replace('_static', '');
      if (isKnownToAll(entry)) known.add(own);
      else newer.add(own).add(`${name}.${own}`);
    }
  }
  // A bare name is dropped once one interface has it in all the browsers, since the text of a call
  // doesn't show its receiver. Names with a dot stay, as `known` holds bare ones.
  return new Set([...newer].filter((name) => !known.has(name)));
}

it('the built scripts call nothing that the oldest browsers lack', async () => {
  const scripts = await gameScripts();
  const names = (pattern: RegExp): Set<string> =>
    new Set([...scripts.matchAll(pattern)].map(([, name]) => name!));
  // `Promise.any(` gives `any` by the first pattern and `Promise.any` by the second.
  const called = [...names(/(\w+)\(/g), ...names(/\b([A-Z]\w+\.\w+)\(/g)];
  // Methods of the game's own may have the same names: the compiler tells them apart.
  const own = names(/(\w+)(?:\([^()]*\)\{|[:=])/g);
  const newer = newerNames();
  // Libraries and `readPixels.ts` look first whether the browser has them.
  const askedFor = [
    'Error.captureStackTrace',
    'OffscreenCanvas',
    'cancelVideoFrameCallback',
    'captureStackTrace',
    'convertToBlob',
    'getPreferredCanvasFormat',
    'requestVideoFrameCallback',
  ];
  // An exempted name that the scripts no longer call fails this too.
  expect(called.filter((name) => newer.has(name) && !own.has(name)).sort()).toEqual(askedFor);
  // The bundler would leave a look-behind as a text that fails only when the script runs.
  expect(scripts).not.toMatch(/\(\?<[=!]/);
});

it('lends older browsers what newer ones have', () => {
  // The braces keep the constants in a block, so that this text can run twice in one context
  // without declaring them again.
  const calls = `{
    const list = [3, 10, 2];
    const bytes = new Uint8Array(list);
    const isOdd = (value) => value % 2 === 1;
    JSON.stringify([
      [list.at(-1), list.at(0), list.at(3), bytes.at(-2), 'word'.at(-1)],
      [list.findLast(isOdd), list.findLast((value) => value > 10), list.findLastIndex(isOdd), bytes.findLast(isOdd)],
      [list.toReversed(), list.toSorted(), list.toSorted((a, b) => a - b), [...bytes.toSorted()]],
      [list.with(-1, 7), list.toSpliced(1, 1), list.toSpliced(1, 0, 4, 5), list],
    ]);
  }`;
  const older = createContext({ Element: class {} });
  runInContext(
    `for (const kind of [Array, Object.getPrototypeOf(Uint8Array), String])
      for (const name of ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with'])
        delete kind.prototype[name];`,
    older,
  );
  // Shows that the methods are gone; otherwise Node's own could satisfy the comparison below.
  expect(() => runInContext(calls, older)).toThrow();
  runInContext(lendingScript(), older);
  expect(runInContext(calls, older)).toBe(runInContext(calls, createContext()));
});
