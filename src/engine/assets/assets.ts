import { type Answer, type AssetSource, answer, Bundle } from './bundle';
import type { Picture } from './kinds';

/** The bundle of pictures, texts and sounds that everything may use by path alone. */
export const commonBundle = 'resources';

/** All bundles of the game by folder name. */
export class Assets {
  #source: AssetSource | undefined;
  #bundles = new Map<string, Bundle>();
  #loading = new Map<string, Promise<Bundle>>();

  useSource(source: AssetSource): void {
    this.#source = source;
    this.#bundles.clear();
    this.#loading.clear();
  }

  get source(): AssetSource {
    if (!this.#source) throw new Error('No asset source has been set');
    return this.#source;
  }

  /** A bundle that has been loaded. */
  bundle(name: string): Bundle | undefined {
    return this.#bundles.get(name);
  }

  get common(): Bundle {
    const common = this.#bundles.get(commonBundle);
    if (!common) throw new Error(`The bundle "${commonBundle}" isn't loaded yet`);
    return common;
  }

  loadBundle(name: string, done: Answer<Bundle>): void {
    answer(this.#load(name), done);
  }

  async #load(name: string): Promise<Bundle> {
    const known = this.#bundles.get(name);
    if (known) return known;
    const running = this.#loading.get(name);
    if (running) return running;
    const loading = this.#fetch(name);
    this.#loading.set(name, loading);
    try {
      return await loading;
    } finally {
      this.#loading.delete(name);
    }
  }

  async #fetch(name: string): Promise<Bundle> {
    const [manifest] = await Promise.all([this.source.manifest(name), this.source.code(name)]);
    const bundle = new Bundle(name, manifest ?? { assets: [], sheets: [] }, this.source);
    this.#bundles.set(name, bundle);
    return bundle;
  }

  /** Forgets a bundle; the next use fetches it again. */
  drop(name: string): void {
    this.#bundles.get(name)?.releaseAll();
    this.#bundles.delete(name);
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
    const picture = this.#bundles.get(bundle)?.picture(full);
    if (!picture) throw new Error(`There is no picture "${path}" in the bundle "${bundle}"`);
    return picture;
  }
}

export const assets = new Assets();
