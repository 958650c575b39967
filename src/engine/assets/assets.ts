import type { Asset } from './asset';
import { type Answer, type AssetSource, answer, Bundle, type Soon } from './bundle';
import { Picture, Sheet } from './kinds';

/** The bundle of pictures, texts and sounds that everything may use by path alone. */
export const commonBundle = 'resources';

/** Of the six that browsers allow. */
const loadsAtOnce = 3;

/** All bundles of the game by folder name. */
export class Assets {
  private _source: AssetSource | undefined;
  private bundles = new Map<string, Bundle>();
  private loading = new Map<string, Promise<Bundle>>();
  /** Images from the web by address. */
  private remote = new Map<string, Sheet>();

  useSource(source: AssetSource): void {
    this._source = source;
    this.bundles.clear();
    this.loading.clear();
    this.remote.clear();
  }

  get source(): AssetSource {
    if (!this._source) throw new Error('No asset source has been set');
    return this._source;
  }

  /** A bundle that has been loaded. */
  bundle(name: string): Bundle | undefined {
    return this.bundles.get(name);
  }

  get common(): Bundle {
    const common = this.bundles.get(commonBundle);
    if (!common) throw new Error(`The bundle "${commonBundle}" isn't loaded yet`);
    return common;
  }

  loadBundle(name: string, done: Answer<Bundle>): void {
    answer(this.load(name), done);
  }

  /** A new picture of an image from the web. The image itself is fetched once and then shared. */
  loadRemotePicture(address: string, done: Answer<Picture>): void {
    const sheet = this.remote.get(address) ?? new Sheet(address);
    this.remote.set(address, sheet);
    answer(
      this.source.sheet(sheet).then(() => Picture.whole(sheet)),
      done,
    );
  }

  /** Brings what everybody will see before it is asked for. The line has room left for what is wanted now. */
  async loadExpected(soon: Soon): Promise<void> {
    const sheets = [...this.bundles.values()].flatMap(({ expected }) => expected[soon]);
    const load = async (): Promise<void> => {
      for (let next = sheets.shift(); next; next = sheets.shift()) {
        // Whoever shows it asks again.
        await this.source.sheet(next).catch(() => {});
      }
    };
    await Promise.all(Array.from({ length: loadsAtOnce }, load));
  }

  private async load(name: string): Promise<Bundle> {
    const known = this.bundles.get(name);
    if (known) return known;
    const running = this.loading.get(name);
    if (running) return running;
    const loading = this.fetch(name);
    this.loading.set(name, loading);
    try {
      return await loading;
    } finally {
      this.loading.delete(name);
    }
  }

  private async fetch(name: string): Promise<Bundle> {
    const [manifest] = await Promise.all([this.source.manifest(name), this.source.code(name)]);
    const bundle = new Bundle(name, manifest ?? { assets: [], sheets: [] }, this.source);
    this.bundles.set(name, bundle);
    return bundle;
  }

  /** A loaded asset by its id. */
  byId(uuid: string): Asset | undefined {
    for (const bundle of this.bundles.values()) {
      const asset = bundle.byId(uuid);
      if (asset) return asset;
    }
    return undefined;
  }

  /** How many assets are loaded, in all bundles. */
  get loadedCount(): number {
    return [...this.bundles.values()].reduce((sum, bundle) => sum + bundle.loadedCount, 0);
  }

  /** Forgets a bundle; the next use fetches it again. */
  drop(name: string): void {
    this.bundles.get(name)?.releaseAll();
    this.bundles.delete(name);
  }

  /**
   * A picture by a short reference: "theme/panel" lies in the common bundle, "gameres/store:textures/coin" in the named
   * one, which must have been loaded. "/spriteFrame" may be left out.
   */
  picture(reference: string): Picture {
    const [bundle, path] = reference.includes(':')
      ? (reference.split(':') as [string, string])
      : [commonBundle, reference];
    const full = path.endsWith('/spriteFrame') ? path : `${path}/spriteFrame`;
    const picture = this.bundles.get(bundle)?.picture(full);
    if (!picture) throw new Error(`There is no picture "${path}" in the bundle "${bundle}"`);
    return picture;
  }
}

export const assets = new Assets();
