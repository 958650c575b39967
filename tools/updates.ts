import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { BundleManifest } from '#engine/assets/manifest';
import type { UpdateManifest } from '#engine/assets/updater';

/** The document in which a build lists its own files, for later updates to compare with. */
const ownList = { type: 'json', path: 'version/project', file: 'version.project.json' } as const;
const ownListBundle = 'bundles/loading';

/** The files of a built game that an update may replace. Its scripts come anew with each start. */
function describeVersion(page: string, version: string): UpdateManifest {
  const assets = readdirSync(join(page, 'bundles'), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name).slice(join(page, '/').length).replaceAll('\\', '/'))
    .filter((name) => name !== `${ownListBundle}/${ownList.file}`)
    .sort()
    .map((name) => {
      const content = readFileSync(join(page, name));
      return [name, { size: content.length, md5: createHash('md5').update(content).digest('hex') }] as const;
    });
  return { version, assets: Object.fromEntries(assets) };
}

/** Part of each build, once all its bundles are written. */
export function writeOwnList(page: string, version: string): void {
  const folder = join(page, ownListBundle);
  const manifestFile = join(folder, 'manifest.json');
  const manifest: BundleManifest = existsSync(manifestFile)
    ? JSON.parse(readFileSync(manifestFile, 'utf8'))
    : { assets: [], sheets: [] };
  manifest.assets = [...manifest.assets.filter(({ path }) => path !== ownList.path), ownList];
  mkdirSync(folder, { recursive: true });
  writeFileSync(manifestFile, JSON.stringify(manifest));
  writeFileSync(join(folder, ownList.file), JSON.stringify(describeVersion(page, version)));
}

/** Puts a built game among the server's updates: games of another version fetch from there what has changed. */
export function publishUpdate(page: string, updates: string, version: string): void {
  const folder = join(updates, `v${version}`);
  if (existsSync(folder)) throw new Error(`Version ${version} has been published already`);
  const manifest = describeVersion(page, version);
  for (const name of Object.keys(manifest.assets)) cpSync(join(page, name), join(folder, name));
  writeFileSync(join(folder, 'project.manifest'), JSON.stringify(manifest));
  // Players look at this one first, so it comes last.
  writeFileSync(join(folder, 'version.manifest'), JSON.stringify({ version }));
}
