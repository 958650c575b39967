import { createHash } from 'node:crypto';
import { createReadStream, readdirSync } from 'node:fs';
import { stat } from 'node:fs/promises';
import { join } from 'node:path';

/** Where updates are found in the address, and what the application package is called there. */
export const updatePath = '/updates/';
export const packageName = 'game.apk';

/** Below 0 when the first version ("1.10.0") is older than the other, above 0 when it is newer. */
export function compareVersions(one: string, other: string): number {
  const numbers = other.split('.').map(Number);
  const own = one.split('.').map(Number);
  return (
    numbers.map((number, index) => (own[index] || 0) - number).find((difference) => difference !== 0) ?? 0
  );
}

/** The highest version that has a folder "v" + version, if any. */
export function newestUpdate(folder: string): string | undefined {
  let names: string[];
  try {
    names = readdirSync(folder);
  } catch {
    return undefined;
  }
  const versions = names.flatMap((name) => /^v(\d+\.\d+\.\d+)$/.exec(name)?.[1] ?? []);
  return versions.sort(compareVersions).at(-1);
}

/** By package file: its digest, as long as the file stays the same. */
const digests = new Map<string, { state: string; digest: Promise<string> }>();

/** The MD5 digest of the application package, if there is one: the client installs only what matches it. */
export async function packageDigest(folder: string): Promise<string | undefined> {
  const file = join(folder, packageName);
  try {
    const { size, mtimeMs } = await stat(file);
    const state = `${size} ${mtimeMs}`;
    const known = digests.get(file);
    if (known?.state === state) return await known.digest;
    const digest = digestOf(file);
    digests.set(file, { state, digest });
    return await digest;
  } catch {
    digests.delete(file);
    return undefined;
  }
}

async function digestOf(file: string): Promise<string> {
  const digest = createHash('md5');
  for await (const part of createReadStream(file)) digest.update(part);
  return digest.digest('hex');
}
