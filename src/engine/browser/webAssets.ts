import type { AssetSource } from '../assets/bundle';
import type { Sheet } from '../assets/kinds';
import type { BundleManifest } from '../assets/manifest';
import { searchPaths } from '../assets/searchPaths';
import { fetchFile, wholeAnswer } from './fetchFile';
import type { Textures } from './textures';

/** Brings in the code of a bundle's prefabs and scenes; bundles without any aren't listed. */
export type BundleCode = Record<string, () => Promise<unknown>>;

/** Bundles from the page's own server. */
export class WebAssets implements AssetSource {
  constructor(
    private readonly textures: Textures,
    private readonly bundleCode: BundleCode,
  ) {}

  async manifest(bundle: string): Promise<BundleManifest | undefined> {
    const read = async (response: Response): Promise<BundleManifest | null> =>
      response.status === 404 ? null : wholeAnswer(response).json();
    return (await fetchFile(this.url(bundle, 'manifest.json'), read)) ?? undefined;
  }

  async code(bundle: string): Promise<void> {
    await this.bundleCode[bundle]?.();
  }

  json(url: string): Promise<unknown> {
    return fetchFile(url, (response) => wholeAnswer(response).json());
  }

  sheet(sheet: Sheet, isForLater = false): Promise<void> {
    return isForLater ? this.textures.prepare(sheet) : this.textures.load(sheet);
  }

  url(bundle: string, file: string): string {
    return searchPaths.find(bundle, file) ?? `bundles/${bundle}/${file}`;
  }
}
