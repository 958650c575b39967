import { services } from '#engine/services/services';
import { searchPaths } from './searchPaths';

export interface UpdateFile {
  /** Bytes. */
  size: number;
  md5: string;
}

/** All files of one version of the game, by their path, and where the next version is looked for. */
export interface UpdateManifest {
  version: string;
  assets: Record<string, UpdateFile>;
  /** The folder of the other version's files; ends with a slash. */
  packageUrl?: string;
  /** Its manifest without the files, and the whole one. */
  remoteVersionUrl?: string;
  remoteManifestUrl?: string;
}

export type UpdateNews =
  | { kind: 'noLocalManifest' | 'noRemoteManifest' | 'upToDate' | 'finished' }
  | { kind: 'found'; bytes: number }
  | { kind: 'progress'; files: number; totalFiles: number; bytes: number; totalBytes: number }
  | { kind: 'fileFailed'; path: string; message: string }
  | { kind: 'failed'; message: string };

type Tell = (news: UpdateNews) => void;

/** What of a version has to be fetched. */
interface Difference {
  manifest: UpdateManifest;
  files: [path: string, file: UpdateFile][];
  bytes: number;
}

export const manifestName = 'project.manifest';

const downloadsAtOnce = 4;

/** Brings the files of another version into a folder of the device. They are used when the game has restarted. */
export class Updater {
  private local: UpdateManifest | undefined;
  /** Files that were fetched and found right, by their digest: a second try goes on from them. */
  private fetched = new Map<string, Uint8Array>();

  constructor(
    readonly folder: string,
    private readonly isOther: (local: string, remote: string) => boolean,
    private readonly isRight: (bytes: Uint8Array, file: UpdateFile) => boolean,
  ) {}

  /** The manifest of the files in use, with the addresses of the version to be fetched. */
  load(manifest: UpdateManifest | undefined): void {
    this.local = manifest;
  }

  async check(listener: Tell): Promise<void> {
    const tell = outside(listener);
    const difference = await this.compare(tell);
    if (difference) tell({ kind: 'found', bytes: difference.bytes });
  }

  async update(listener: Tell): Promise<void> {
    const tell = outside(listener);
    const difference = await this.compare(tell);
    if (!difference) return;
    try {
      await this.fetchAll(difference, tell);
      await this.install(difference);
      tell({ kind: 'finished' });
    } catch (error) {
      tell({ kind: 'failed', message: (error as Error).message });
    }
  }

  /** Nothing when there is nothing to fetch; the reason has been told then. */
  private async compare(tell: Tell): Promise<Difference | undefined> {
    const local = this.local;
    if (!local) {
      tell({ kind: 'noLocalManifest' });
      return undefined;
    }
    const version = (await fetchJson(local.remoteVersionUrl))?.version;
    if (typeof version === 'string' && !this.isOther(local.version, version)) {
      tell({ kind: 'upToDate' });
      return undefined;
    }
    const manifest = await fetchJson(local.remoteManifestUrl);
    if (typeof version !== 'string' || !isManifest(manifest)) {
      tell({ kind: 'noRemoteManifest' });
      return undefined;
    }
    const files = Object.entries(manifest.assets).filter(
      ([path, { md5 }]) => local.assets[path]?.md5 !== md5,
    );
    return { manifest, files, bytes: files.reduce((sum, [, { size }]) => sum + size, 0) };
  }

  private async fetchAll({ files, bytes: totalBytes }: Difference, tell: Tell): Promise<void> {
    const received = new Map<string, number>();
    const report = (path: string, bytes: number): void => {
      received.set(path, bytes);
      const bytesNow = [...received.values()].reduce((sum, part) => sum + part, 0);
      const filesNow = files.filter(([, { md5 }]) => this.fetched.has(md5)).length;
      tell({ kind: 'progress', files: filesNow, totalFiles: files.length, bytes: bytesNow, totalBytes });
    };
    const waiting = [...files];
    const stops = new Set<() => void>();
    const work = async (): Promise<void> => {
      for (let next = waiting.shift(); next; next = waiting.shift()) {
        const [path, file] = next;
        if (!this.fetched.has(file.md5)) {
          await this.fetchOne(path, file, stops, (bytes) => report(path, Math.min(bytes, file.size)));
        }
        report(path, file.size);
      }
    };
    try {
      await Promise.all(Array.from({ length: downloadsAtOnce }, work));
    } catch (error) {
      waiting.length = 0;
      for (const stop of stops) stop();
      const { path, message } = error as FileError;
      tell({ kind: 'fileFailed', path, message });
      throw error;
    }
  }

  private async fetchOne(
    path: string,
    file: UpdateFile,
    stops: Set<() => void>,
    progress: (bytes: number) => void,
  ): Promise<void> {
    const address = this.local!.packageUrl + path.split('/').map(encodeURIComponent).join('/');
    const bytes = await new Promise<Uint8Array | undefined>((resolve) => {
      const stop = services.http.download(address, progress, (result) => {
        stops.delete(stop);
        resolve(result);
      });
      stops.add(stop);
    });
    if (!bytes) throw new FileError(path, '下载失败');
    if (!this.isRight(bytes, file)) throw new FileError(path, '校验失败');
    this.fetched.set(file.md5, bytes);
  }

  private async install({ manifest, files }: Difference): Promise<void> {
    const own = services.files;
    // Should the game end in the middle of this, it starts with its own files and not with parts of two versions.
    searchPaths.forget();
    for (const path of own.list(this.folder)) {
      if (!(path.slice(this.folder.length + 1) in manifest.assets)) own.remove(path);
    }
    for (const [path, { md5 }] of files) own.write(`${this.folder}/${path}`, this.fetched.get(md5)!);
    own.write(`${this.folder}/${manifestName}`, new TextEncoder().encode(JSON.stringify(manifest)));
    await own.saved();
    this.fetched.clear();
  }
}

/** Tells outside of the promise, so that a listener's error doesn't look like a failed update. */
const outside =
  (tell: Tell): Tell =>
  (news) =>
    queueMicrotask(() => tell(news));

class FileError extends Error {
  constructor(
    readonly path: string,
    message: string,
  ) {
    super(message);
  }
}

const fetchJson = (url: string | undefined): Promise<any> =>
  new Promise((resolve) => {
    services.http.send({ url: url ?? '' }, (answer) => {
      try {
        resolve('text' in answer && answer.status === 200 ? JSON.parse(answer.text) : undefined);
      } catch {
        resolve(undefined);
      }
    });
  });

/** Whether it lists files, each with a path that stays in the folder. */
export function isManifest(value: any): value is UpdateManifest {
  if (typeof value?.version !== 'string' || typeof value.assets !== 'object' || !value.assets) return false;
  return Object.entries<any>(value.assets).every(
    ([path, file]) =>
      path.split(/[\\/]/).every((name) => !['', '.', '..'].includes(name)) &&
      typeof file?.md5 === 'string' &&
      file.size >= 0,
  );
}
