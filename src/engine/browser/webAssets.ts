import type { AssetSource } from '#engine/assets/bundle';
import type { Sheet } from '#engine/assets/kinds';
import { Loads } from '#engine/assets/loads';
import type { BundleManifest, Catalogue } from '#engine/assets/manifest';
import { searchPaths } from '#engine/assets/searchPaths';
import { fetchFile, wholeAnswer } from './fetchFile';
import type { Textures } from './textures';

/** Brings in the code of a bundle's prefabs and scenes; bundles without any aren't listed. */
export type BundleCode = Record<string, () => Promise<unknown>>;

/** Bundles from the page's own server. */
export class WebAssets implements AssetSource {
  private readonly files = new Loads<unknown>();

  constructor(
    private readonly textures: Textures,
    private readonly bundleCode: BundleCode,
    /** The file of all manifests; without it each bundle has its own. */
    private readonly catalogueFile?: string,
  ) {}

  async manifest(bundle: string): Promise<BundleManifest | undefined> {
    const updated = searchPaths.find(bundle, 'manifest.json');
    if (this.catalogueFile && !updated) return (await this.catalogue())[bundle];
    const read = async (response: Response): Promise<BundleManifest | null> =>
      response.status === 404 ? null : wholeAnswer(response).json();
    return (await fetchFile(updated ?? this.url(bundle, 'manifest.json'), read)) ?? undefined;
  }

  private async catalogue(): Promise<Catalogue> {
    const file = this.catalogueFile;
    return file ? ((await this.files.get(file, () => this.json(file))) as Catalogue) : {};
  }

  /** Browsers may remember an import that has failed: the scripts are fetched before they are imported. */
  async code(bundle: string): Promise<void> {
    const { scripts = [] } = (await this.catalogue())[bundle] ?? {};
    await Promise.all(scripts.map((file) => this.cache(file)));
    await this.bundleCode[bundle]?.();
  }

  /** Its code, and the documents that come together. */
  async expect(bundle: string): Promise<void> {
    const { scripts = [], assets = [] } = (await this.catalogue())[bundle] ?? {};
    const documents = assets.flatMap((entry) =>
      'isShared' in entry && entry.isShared ? this.url(bundle, entry.file) : [],
    );
    // Whoever needs one asks again.
    for (const file of new Set([...scripts, ...documents])) this.cache(file).catch(() => {});
  }

  /** Has the browser keep a file. */
  private cache(file: string): Promise<unknown> {
    return this.files.get(file, async () => {
      await fetchFile(file, (response) => wholeAnswer(response).arrayBuffer());
    });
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
