import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Metafile } from 'esbuild';

/** What isn't code, by the file of its licence. */
const art = {
  'Fluent Emoji, 3D style': 'content/pictures/MIT.txt',
  'Spruce Round': 'content/fonts/OFL.txt',
};

/** The folders of the packages that have come into the scripts. */
function packagesIn({ outputs }: Metafile): string[] {
  const sources = Object.values(outputs).flatMap(({ inputs }) =>
    Object.keys(inputs).filter((source) => inputs[source]!.bytesInOutput > 0),
  );
  const folders = sources.map((source) => /^.*node_modules\/(@[^/]+\/)?[^/]+/.exec(source)?.[0]);
  return [...new Set(folders)].filter((folder) => folder !== undefined).sort();
}

function licenseOf(folder: string): string {
  const file = readdirSync(folder).find((name) => /^licen[cs]e/i.test(name));
  if (!file) throw new Error(`${folder} has no licence to be shipped with it`);
  return join(folder, file);
}

/** Writes what players get of others' work, each with its licence, beside the page. */
export function writeLicenses(folder: string, metafile: Metafile): void {
  const packages = packagesIn(metafile).map((path) => [path.split('node_modules/').at(-1)!, licenseOf(path)]);
  const texts = [...Object.entries(art), ...packages].map(
    ([name, file]) => `== ${name} ==\n\n${readFileSync(file!, 'utf8').trim()}\n`,
  );
  writeFileSync(join(folder, 'licenses.txt'), texts.join('\n\n'));
}
