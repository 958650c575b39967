import { createHash } from 'node:crypto';
import { copyFileSync, existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import type { BundleManifest } from '#engine/assets/manifest';

/** A name that tells what the file holds, in the way of the scripts': browsers never ask for it again. */
export function nameWithDigest(name: string, extension: string, content: Buffer | string): string {
  const digest = createHash('sha256').update(content).digest('base64url').replace(/[-_]/g, '');
  return `${name}-${digest.toUpperCase().slice(0, 8)}.${extension}`;
}

/** The files that a bundle consists of, its manifest among them. */
export const filesOf = ({ sheets, assets }: BundleManifest): string[] => [
  'manifest.json',
  ...sheets,
  ...new Set(assets.flatMap((entry) => ('file' in entry ? entry.file : []))),
];

/** Copies the files that a folder doesn't have yet. Their names tell what they hold: one that is there is right. */
export function copyMissing(names: Iterable<string>, from: string, to: string): void {
  mkdirSync(to, { recursive: true });
  for (const name of names) {
    if (!existsSync(join(to, name))) copyFileSync(join(from, name), join(to, name));
  }
}

/** Removes what earlier builds left in a folder: everything that isn't among these. */
export function keepOnly(names: Iterable<string>, folder: string): void {
  const kept = new Set(names);
  for (const name of readdirSync(folder)) {
    // Another build may be just as tidy.
    if (!kept.has(name)) rmSync(join(folder, name), { recursive: true, force: true });
  }
}
