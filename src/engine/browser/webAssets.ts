import type { AssetSource } from '../assets/bundle';
import type { Sheet } from '../assets/kinds';
import type { BundleManifest } from '../assets/manifest';
import { searchPaths } from '../assets/searchPaths';
import type { Textures } from './textures';

/** Brings in the code of a bundle's prefabs and scenes; bundles without any aren't listed. */
export type BundleCode = Record<string, () => Promise<unknown>>;

/** Bundles from the page's own server. */
export class WebAssets implements AssetSource {
  constructor(
    private readonly textures: Textures,
    private readonly bundleCode: BundleCode,
    private readonly root = 'bundles',
  ) {}

  async manifest(bundle: string): Promise<BundleManifest | undefined> {
    const response = await fetch(this.url(bundle, 'manifest.json'));
    if (response.status === 404) return undefined;
    if (!response.ok) throw new Error(`Bundle ${bundle}: status ${response.status}`);
    return response.json();
  }

  async code(bundle: string): Promise<void> {
    await this.bundleCode[bundle]?.();
  }

  async json(url: string): Promise<unknown> {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`${url}: status ${response.status}`);
    return response.json();
  }

  sheet(sheet: Sheet): Promise<void> {
    return this.textures.load(sheet);
  }

  url(bundle: string, file: string): string {
    return searchPaths.find(bundle, file) ?? `${this.root}/${bundle}/${file}`;
  }
}
