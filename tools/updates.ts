import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { filesOf } from '#content/build/files';
import type { BundleManifest } from '#engine/assets/manifest';
import type { UpdateManifest } from '#engine/assets/updater';

const manifestName = 'manifest.json';

/** Where a build says which version it is, and lists its files for later updates to compare with. */
const ownBundle = 'loading';
const ownDocuments = [
  { type: 'json', path: 'version/project', file: 'version.project.json' },
  { type: 'json', path: 'version/files', file: 'version.files.json' },
] as const;
const isOwn = (name: string): boolean =>
  ownDocuments.some(({ file }) => name === `bundles/${ownBundle}/${file}`);

/** The files of a built game that an update may replace. Its scripts come anew with each start. */
function describeVersion(page: string, version: string): UpdateManifest {
  const names = readdirSync(join(page, 'bundles'), { recursive: true, encoding: 'utf8' })
    .filter((name) => basename(name) === manifestName)
    .flatMap((name) => {
      const bundle = `bundles/${dirname(name).replaceAll('\\', '/')}`;
      const manifest = JSON.parse(readFileSync(join(page, bundle, manifestName), 'utf8'));
      return filesOf(manifest).map((file) => `${bundle}/${file}`);
    });
  const assets = names
    .filter((name) => !isOwn(name))
    .sort()
    .map((name) => {
      const content = readFileSync(join(page, name));
      return [name, { size: content.length, md5: createHash('md5').update(content).digest('hex') }] as const;
    });
  return { version, assets: Object.fromEntries(assets) };
}

/** Part of each build, once all its bundles are written. */
export function writeOwnList(page: string, version: string): void {
  const folder = join(page, 'bundles', ownBundle);
  const manifestFile = join(folder, manifestName);
  const manifest: BundleManifest = existsSync(manifestFile)
    ? JSON.parse(readFileSync(manifestFile, 'utf8'))
    : { assets: [], sheets: [] };
  const others = manifest.assets.filter(({ path }) => !ownDocuments.some((own) => own.path === path));
  manifest.assets = [...others, ...ownDocuments];
  mkdirSync(folder, { recursive: true });
  writeFileSync(manifestFile, JSON.stringify(manifest));
  const [project, files] = ownDocuments;
  writeFileSync(join(folder, project.file), JSON.stringify({ version }));
  writeFileSync(join(folder, files.file), JSON.stringify(describeVersion(page, version)));
}

/** Puts a built game among the server's updates: games of another version fetch from there what has changed. */
export function publishUpdate(page: string, updates: string, version: string): void {
  const folder = join(updates, `v${version}`);
  if (existsSync(folder)) throw new Error(`Version ${version} has been published already`);
  const manifest = describeVersion(page, version);
  // Players are offered the folder as soon as it has its name: it gets that when it is whole.
  const draft = `${folder}.draft`;
  rmSync(draft, { recursive: true, force: true });
  for (const name of Object.keys(manifest.assets)) cpSync(join(page, name), join(draft, name));
  writeFileSync(join(draft, 'project.manifest'), JSON.stringify(manifest));
  writeFileSync(join(draft, 'version.manifest'), JSON.stringify({ version }));
  renameSync(draft, folder);
}
