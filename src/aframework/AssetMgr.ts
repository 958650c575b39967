/*
 * Keeps one loader per bundle name and passes requests for a bundle on to it. A bundle has to be
 * registered with its descriptor first; until then lookups give undefined.
 */
import type { Prefab } from '#engine';
import { BaseNoOnLoadMgr } from './BaseNoOnLoadMgr';
import type { BundleDescriptor } from './CmtBundleBase';
import { CmtBundleLoad } from './CmtBundleLoad';
import { loadJsonNickName } from './nickName';

/** The loaders of all bundles that the game knows, by bundle name. */
export class AssetMgr extends BaseNoOnLoadMgr {
  static _ins: AssetMgr | undefined;

  static get instance(): AssetMgr {
    AssetMgr._ins ??= new AssetMgr();
    return AssetMgr._ins;
  }

  m_bundleobjs = new Map<string, CmtBundleLoad>();

  constructor() {
    super();
    loadJsonNickName();
  }

  /** Makes a bundle known. The first descriptor of a name stays. */
  addBundleObject(descriptor: BundleDescriptor): CmtBundleLoad {
    let loader = this.m_bundleobjs.get(descriptor.bundleName);
    if (!loader) {
      loader = new CmtBundleLoad();
      loader.setInfo(descriptor);
      this.m_bundleobjs.set(descriptor.bundleName, loader);
    }
    return loader;
  }

  bundleObject(bundleName: string): CmtBundleLoad | undefined {
    return this.m_bundleobjs.get(bundleName);
  }

  /**
   * The loader stays in the map, so the name remains known and needs no second registration.
   */
  removeBundle(bundleName: string, remove = false): void {
    this.bundleObject(bundleName)?.removeBundle(remove);
  }

  /**
   * For an unknown name nothing happens: the callback is never called and no error is raised, so a
   * caller that waits for it waits forever.
   */
  loadPrefab(bundleName: string, path: string, callback: (prefab: Prefab) => void): void {
    this.bundleObject(bundleName)?.loadPrefab(path, callback);
  }
}
