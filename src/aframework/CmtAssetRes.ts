import type { Asset } from '#engine';

/** Assets in use: each holder keeps one reference, on the asset that it shows. */
export class CmtAssetRes<T extends Asset> {
  private held = new WeakMap<object, T>();

  /** The holder shows this asset from now on, in place of the one before. */
  bindAsset(asset: T | null, holder: object): void {
    const before = this.held.get(holder);
    if (asset === before) return;
    asset?.retain();
    if (asset) this.held.set(holder, asset);
    else this.held.delete(holder);
    if (before) this.letGo(before);
  }

  /** The holder shows nothing any more. */
  release(holder: object): void {
    this.bindAsset(null, holder);
  }

  protected letGo(asset: T): void {
    asset.release();
  }
}
