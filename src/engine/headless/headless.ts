import { existsSync, readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import WebSocket from 'ws';
import type { AssetSource } from '../assets/bundle';
import type { SoundAsset } from '../assets/kinds';
import type { BundleManifest } from '../assets/manifest';
import { FetchHttp } from '../services/fetch-http';
import { MemoryFiles, MemoryStorage } from '../services/memory';
import type { Device, Services, SoundClip, Sounds } from '../services/services';
import { WebSockets } from '../services/web-sockets';

/** Built bundles read from disk: the same game without a screen. */
export class DiskAssets implements AssetSource {
  constructor(
    private readonly root: string,
    private readonly bundleCode: Record<string, () => Promise<unknown>> = {},
  ) {}

  async manifest(bundle: string): Promise<BundleManifest | undefined> {
    const file = this.url(bundle, 'manifest.json');
    return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
  }

  async code(bundle: string): Promise<void> {
    await this.bundleCode[bundle]?.();
  }

  async json(url: string): Promise<unknown> {
    return JSON.parse(await readFile(url, 'utf8'));
  }

  async sheet(): Promise<void> {}

  url(bundle: string, file: string): string {
    return join(this.root, bundle, file);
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
