import { createHash } from 'node:crypto';
import { copyFileSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { basename, join } from 'node:path';
import { type FontPart, fontParts } from '#content/fonts/characters';
import { fontSources, type Letter, LetterSource } from '#content/fonts/source';
import { type VerticalMetrics, writeFont } from '#content/fonts/woff2';
import { copyMissing, keepOnly, nameWithDigest } from './files';
import { keepRecent } from './recentBuilds';

const fontFamily = 'Spruce Round';

/** The licence asks to travel with the font. */
const licenseFile = 'content/fonts/OFL.txt';

/** Chinese characters stand centred between the two. */
const metrics: VerticalMetrics = { ascent: 980, descent: 220 };
/** The grid is half as fine as that of the sources: nobody sees it, and the files are a fifth smaller. */
const unitsPerEm = 500;
/** Raise it when the letters' look or the file format changes. */
const version = 2;

const names = {
  family: fontFamily,
  copyright: 'Made from Noto Sans SC, Noto Sans TC (Google, Adobe) and Nunito (The Nunito Project Authors)',
  license: 'SIL Open Font License, Version 1.1',
};

/** What the font looks like, without drawing it. */
const fontKey = (): string => {
  const sources = fontSources.map(({ files, only, ...source }) => {
    const { version } = createRequire(import.meta.url)(`${source.package}/package.json`);
    return { ...source, files: String(files), only: String(only), version };
  });
  return JSON.stringify({ version, names, metrics, unitsPerEm, sources });
};

const lettersOf = (source: LetterSource, part: FontPart): Map<string, Letter> => {
  const letters = new Map<string, Letter>();
  for (const character of part.characters) {
    const letter = source.letter(character);
    if (letter) letters.set(character, letter);
  }
  return letters;
};

/** "U+20-7E, U+3001": neighbours joined, as style sheets want them. */
function unicodeRange(characters: Iterable<string>): string {
  const codes = [...characters].map((character) => character.codePointAt(0)!).sort((a, b) => a - b);
  const ranges: [number, number][] = [];
  for (const code of codes) {
    const last = ranges.at(-1);
    if (last && last[1] + 1 === code) last[1] = code;
    else ranges.push([code, code]);
  }
  const hex = (code: number) => code.toString(16).toUpperCase();
  return ranges.map(([from, to]) => (from === to ? `U+${hex(from)}` : `U+${hex(from)}-${hex(to)}`)).join(',');
}

/**
 * Writes the font's parts and "fonts.css", which declares them, to a folder. A browser fetches a part when a text needs
 * it: `document.fonts.load('24px "Spruce Round"', text)` waits for it.
 */
export async function buildFonts(outFolder: string, cacheFolder: string): Promise<void> {
  const cache = join(cacheFolder, 'fonts');
  mkdirSync(cache, { recursive: true });
  let source: LetterSource | undefined;
  const rules: string[] = [];
  const files = new Set(['fonts.css', 'OFL.txt']);
  const indices: string[] = [];
  const style = fontKey();
  for (const part of fontParts()) {
    const key = createHash('sha256')
      .update(style)
      .update(part.characters.join(''))
      .digest('hex')
      .slice(0, 12);
    const index = join(cache, `${key}.json`);
    indices.push(basename(index));
    if (!existsSync(index)) {
      source ??= new LetterSource();
      const letters = lettersOf(source, part);
      const font = await writeFont(letters, names, metrics, unitsPerEm);
      const file = nameWithDigest(`spruce-round-${part.name}`, 'woff2', font);
      writeFileSync(join(cache, file), font);
      writeFileSync(index, JSON.stringify({ file, range: unicodeRange(letters.keys()) }));
    }
    const { file, range }: { file: string; range: string } = JSON.parse(readFileSync(index, 'utf8'));
    copyMissing([file], cache, outFolder);
    files.add(file);
    // One weight serves all, so that no browser thickens letters by itself.
    rules.push(
      `@font-face{font-family:"${fontFamily}";font-weight:100 900;src:url("${file}") format("woff2");` +
        `unicode-range:${range}}`,
    );
  }
  keepOnly([...files, ...indices], cache);
  copyFileSync(licenseFile, join(outFolder, 'OFL.txt'));
  writeFileSync(join(outFolder, 'fonts.css'), `${rules.join('\n')}\n`);
  keepRecent(files, outFolder);
}

export interface FontMeasures {
  family: string;
  /** Shares of the size, from the baseline up and down. */
  ascent: number;
  descent: number;
  /** Characters by their width in thousandths of the size; all others are as wide as the size. */
  widths: Record<string, string>;
}

/** What the engine needs to know how wide a text is. */
export function measureFont(): FontMeasures {
  const source = new LetterSource();
  const widths: Record<string, string> = {};
  for (const character of fontParts()[0]!.characters) {
    const advance = source.letter(character)?.advance;
    if (advance && advance !== 1000) widths[advance] = (widths[advance] ?? '') + character;
  }
  return {
    family: fontFamily,
    ascent: metrics.ascent / 1000,
    descent: metrics.descent / 1000,
    widths,
  };
}
