import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.apk': 'application/vnd.android.package-archive',
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.m4a': 'audio/mp4',
  '.manifest': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

const compressible = /^text|json|svg|ttf/;
const smallestCompressed = 1024;
/** Nearly as small as it gets, in a tenth of the time. */
const brotliQuality = 6;
/** A digest in the name, as the bundler writes it: such a file never changes. */
const digestInName = /-[A-Z0-9]{8}\.\w+$/;

const compressors = {
  br: (data: Buffer) =>
    promisify(brotliCompress)(data, { params: { [constants.BROTLI_PARAM_QUALITY]: brotliQuality } }),
  gzip: (data: Buffer) => promisify(gzip)(data),
};
type Encoding = keyof typeof compressors;

/** Serves the files of one folder. */
export class StaticFiles {
  /** By encoding and file; the tag tells whether the file is still the same. */
  private readonly compressed = new Map<string, { tag: string; content: Promise<Buffer> }>();

  constructor(private readonly folder: string) {}

  /** Answers with the file that a path of the address names; false when there is none. */
  async serve(request: IncomingMessage, response: ServerResponse, path: string): Promise<boolean> {
    const file = this.locate(path);
    if (!file) return false;
    const stats = await stat(file).catch(() => undefined);
    if (!stats?.isFile()) return false;

    const type = types[extname(file)] ?? 'application/octet-stream';
    const tag = `"${stats.size.toString(36)}-${Math.floor(stats.mtimeMs).toString(36)}"`;
    response.setHeader('Content-Type', type);
    response.setHeader('ETag', tag);
    response.setHeader('Cache-Control', digestInName.test(file) ? 'max-age=31536000, immutable' : 'no-cache');
    response.setHeader('Vary', 'Accept-Encoding');
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end();
      return true;
    }

    const isWorthIt = compressible.test(type) && stats.size >= smallestCompressed;
    const encoding = isWorthIt ? encodingFor(request) : undefined;
    const content = encoding && (await this.compress(file, tag, encoding));
    if (encoding) response.setHeader('Content-Encoding', encoding);
    response.setHeader('Content-Length', content?.length ?? stats.size);
    if (request.method === 'HEAD') response.end();
    else if (content) response.end(content);
    else await pipeline(createReadStream(file), response);
    return true;
  }

  /** Where the file would be; nothing for a path that could leave the folder or names a hidden file. */
  private locate(path: string): string | undefined {
    let names: string[];
    try {
      names = decodeURIComponent(path).split('/').slice(1);
    } catch {
      return undefined;
    }
    if (names.at(-1) === '') names.splice(-1, 1, 'index.html');
    const isSafe = names.every((name) => name !== '' && !name.startsWith('.') && !/[\\:\0]/.test(name));
    return isSafe ? join(this.folder, ...names) : undefined;
  }

  private compress(file: string, tag: string, encoding: Encoding): Promise<Buffer> {
    const key = `${encoding} ${file}`;
    const known = this.compressed.get(key);
    if (known?.tag === tag) return known.content;
    const content = readFile(file).then(compressors[encoding]);
    this.compressed.set(key, { tag, content });
    content.catch(() => this.compressed.delete(key));
    return content;
  }
}

function encodingFor(request: IncomingMessage): Encoding | undefined {
  const accepted = String(request.headers['accept-encoding'] ?? '').split(/[\s,;]+/);
  return (['br', 'gzip'] as const).find((encoding) => accepted.includes(encoding));
}
