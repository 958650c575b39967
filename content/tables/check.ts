/** Finds what is wrong with the content: every fault names its table, row and column. */
import { allTexts } from '#content/texts/index';
import { doubledKeys } from '#content/texts/text';
import { tables } from './index';
import { rules } from './rules';
import type { Content, Table } from './table';

/**
 * Answers what columns and rules ask about other tables, texts and pictures. The texts are fetched
 * once per run, while rows are looked up on demand.
 */
const content = (pictures: ReadonlySet<string>): Content => {
  const keys = allTexts();
  return {
    // An `asset` that names no table counts as a missing row instead of throwing.
    hasRow: (asset, key) => (tables as Record<string, Table<any>>)[asset]?.get(key) !== undefined,
    hasText: (key) => keys.has(key),
    hasPicture: (path) => pictures.has(path),
  };
};

/** Where the game fills something in. */
const gaps = (words: string): string => `${words.match(/%d|#\d/g)?.sort()}`;

/** `pictures`: the paths of all pictures of the `resources` bundle, without "/spriteFrame". */
export function checkTables(pictures: ReadonlySet<string>): string[] {
  const all = content(pictures);
  const faults = doubledKeys.map((key) => `text "${key}" is given twice`);
  for (const table of Object.values(tables) as Table<any>[]) faults.push(...checkRows(table, all));
  for (const [key, text] of allTexts()) {
    for (const [language, words] of Object.entries(text)) {
      if (!words) faults.push(`text "${key}" is empty in ${language}`);
      // Gaps are sorted before the comparison, so a translation may reorder them: "#2 pays %d" and
      // "%d from #2" both give "#2,%d". Words without gaps give "undefined" on both sides and
      // match.
      if (gaps(words) !== gaps(text.zh)) faults.push(`text "${key}" has other gaps in ${language}`);
    }
  }
  return [...faults, ...rules(all)];
}

function checkRows({ asset, key, columns, rows }: Table<any>, all: Content): string[] {
  const faults: string[] = [];
  const seen = new Set<unknown>();
  for (const row of rows) {
    const where = `${asset} ${row[key]}`;
    if (seen.has(row[key])) faults.push(`${where}: the key is doubled`);
    seen.add(row[key]);
    for (const [name, column] of Object.entries(columns)) {
      // Only cells that the table declares a column for are examined. 0 and '' count as cells and
      // go to the column's own `fault`, if it has one.
      const fault = row[name] === undefined ? 'no cell' : column.fault?.(row[name], all);
      if (fault) faults.push(`${where}, ${name}: ${fault}`);
    }
  }
  return faults;
}
