import { createHash } from 'node:crypto';
import { createReadStream, readdirSync } from 'node:fs';
import { join } from 'node:path';

/** Where updates are found in the address, and what the application package is called there. */
export const UPDATE_PATH = '/updates/';
export const PACKAGE_NAME = 'game.apk';

/** The highest version that has a folder "v" + version, if any. */
export function newestUpdate(folder: string): string | undefined {
  let names: string[];
  try {
    names = readdirSync(folder);
  } catch {
    return undefined;
  }
  const versions = names.flatMap((name) => /^v(\d+\.\d+\.\d+)$/.exec(name)?.[1] ?? []);
  return versions.sort((a, b) => a.localeCompare(b, 'en', { numeric: true })).at(-1);
}

/** The MD5 digest of the application package: the client installs only what matches it. */
export async function packageDigest(folder: string): Promise<string | undefined> {
  const digest = createHash('md5');
  try {
    for await (const part of createReadStream(join(folder, PACKAGE_NAME))) digest.update(part);
    return digest.digest('hex');
  } catch {
    return undefined;
  }
}
