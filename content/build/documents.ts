import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { DocumentEntry } from '#engine/assets/manifest';
import { nameWithDigest } from './files';

/** By their kind and their path. */
export type Documents = Partial<Record<DocumentEntry['type'], Record<string, object>>>;

function write(folder: string, name: string, json: object): string {
  const text = JSON.stringify(json);
  const file = nameWithDigest(name, 'json', text);
  mkdirSync(folder, { recursive: true });
  if (!existsSync(join(folder, file))) writeFileSync(join(folder, file), text);
  return file;
}

/** Writes a document into the folder of its bundle. */
export const writeDocument = (folder: string, path: string, json: object): DocumentEntry => ({
  type: 'json',
  path,
  file: write(folder, path.replaceAll('/', '.'), json),
});

/** Writes many into one file: dozens of requests take their time. */
export function writeTogether(folder: string, name: string, documents: Documents): DocumentEntry[] {
  const file = write(folder, name, Object.assign({}, ...Object.values(documents)));
  return Object.entries(documents).flatMap(([type, list]) =>
    Object.keys(list).map(
      (path): DocumentEntry => ({ type: type as DocumentEntry['type'], path, file, isShared: true }),
    ),
  );
}
