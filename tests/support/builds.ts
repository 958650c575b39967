import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { RunningServer } from '#server/createServer';
import { publishUpdate, writeOwnList } from '#tools/updates';
import { startServer } from './server';

export function writeFile(root: string, name: string, content: unknown): void {
  const file = join(root, name);
  mkdirSync(dirname(file), { recursive: true });
  const asIs = typeof content === 'string' || content instanceof Uint8Array;
  writeFileSync(file, asIs ? content : JSON.stringify(content));
}

/** A picture of one pixel. */
const png =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/** A small build: the bundle `shop` with the document `menu` and the picture `sign`, and the list of its own files. */
export function buildGame(page: string, version: string, menu: string): void {
  const menuEntry = { type: 'json', path: 'menu', file: 'menu.json' };
  const sign = { type: 'picture', path: 'sign/spriteFrame', sheet: 0, rect: [0, 0, 1, 1], size: [1, 1] };
  writeFile(page, 'bundles/shop/manifest.json', { assets: [menuEntry, sign], sheets: ['sign.png'] });
  writeFile(page, 'bundles/shop/menu.json', { menu });
  // What follows a picture's end makes another file of it, and nobody sees it.
  writeFile(page, 'bundles/shop/sign.png', Buffer.concat([Buffer.from(png, 'base64'), Buffer.from(version)]));
  writeOwnList(page, version);
}

/** A server with version 1.0.0 of the small build, and with 1.0.1 among its updates. */
export async function serveUpdate(): Promise<RunningServer> {
  const server = await startServer();
  const { pageFolder, updateFolder } = server.options;
  buildGame(pageFolder, '1.0.1', 'tea and cake');
  publishUpdate(pageFolder, updateFolder, '1.0.1');
  buildGame(pageFolder, '1.0.0', 'tea');
  return server;
}
