import { existsSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import WebSocket from 'ws';
import type { AssetSource } from '#engine/assets/bundle';
import type { Sheet, SoundAsset } from '#engine/assets/kinds';
import type { BundleManifest } from '#engine/assets/manifest';
import { searchPaths } from '#engine/assets/searchPaths';
import { view } from '#engine/core/view';
import { FetchHttp } from '#engine/services/fetchHttp';
import { MemoryFiles, MemoryStorage } from '#engine/services/memory';
import type { Device, Services, SoundClip, Sounds } from '#engine/services/services';
import { WebSockets } from '#engine/services/webSockets';

const isInMemory = (url: string): boolean => url.startsWith('blob:');

/** Built bundles read from disk: the same game without a screen. */
export class DiskAssets implements AssetSource {
  constructor(
    private readonly root: string,
    private readonly bundleCode: Record<string, () => Promise<unknown>> = {},
  ) {}

  async manifest(bundle: string): Promise<BundleManifest | undefined> {
    const url = this.url(bundle, 'manifest.json');
    return isInMemory(url) || existsSync(url) ? ((await this.json(url)) as BundleManifest) : undefined;
  }

  async code(bundle: string): Promise<void> {
    await this.bundleCode[bundle]?.();
  }

  async json(url: string): Promise<unknown> {
    return isInMemory(url) ? (await fetch(url)).json() : JSON.parse(await readFile(url, 'utf8'));
  }

  /** Nothing is drawn, so that only an image from the web can be missing. */
  async sheet({ url }: Sheet): Promise<void> {
    if (!/^https?:/.test(url)) return;
    const response = await fetch(url);
    await response.arrayBuffer();
    if (!response.ok) throw new Error(`status ${response.status}`);
  }

  url(bundle: string, file: string): string {
    return searchPaths.find(bundle, file) ?? join(this.root, bundle, file);
  }
}

/** Sounds that nobody hears; a clip knows what it would be doing. */
export class SilentSounds implements Sounds {
  /** Paths in the order in which they were played. */
  readonly played: string[] = [];

  clip(asset: SoundAsset): SoundClip {
    const { played } = this;
    let state: SoundClip['state'] = 'stopped';
    return {
      loop: false,
      volume: 1,
      get state() {
        return state;
      },
      play() {
        if (state !== 'playing') played.push(asset.path);
        state = 'playing';
      },
      playBeside() {
        played.push(asset.path);
      },
      pause() {
        if (state === 'playing') state = 'paused';
      },
      stop() {
        state = 'stopped';
      },
    };
  }
}

/** A device that opens nothing, copies nowhere, and remembers what it was asked. */
export class HeadlessDevice implements Device {
  readonly asked: string[] = [];
  readonly screen = view;

  constructor(
    readonly system: Device['system'] = 'web',
    readonly isNative = false,
    readonly language = 'zh-CN',
  ) {}

  openAddress(url: string): void {
    this.asked.push(`open ${url}`);
  }
  copy(text: string): void {
    this.asked.push(`copy ${text}`);
  }
  saveFile(name: string): void {
    this.asked.push(`save ${name}`);
  }
  restart(): void {
    this.asked.push('restart');
  }
  onError(): void {}
}

/** Services for Node.js, real towards the network and in memory otherwise. */
export const headlessServices = (changes: Partial<Services> = {}): Services => ({
  storage: new MemoryStorage(),
  http: new FetchHttp(),
  sockets: new WebSockets(WebSocket as never),
  files: new MemoryFiles(),
  sounds: new SilentSounds(),
  device: new HeadlessDevice(),
  ...changes,
});
