import { assets, type Bundle, JsonAsset, Picture, Prefab, type Sprite } from '#engine';
import { BaseComponent } from './BaseComponent';
import { Define } from './Define';
import { requestsOf } from './LatestRequest';
import { Logger } from './Logger';

const { BundleLoadState } = Define;

/** What is known of a bundle before it is loaded. */
export interface BundleDescriptor {
  /** The folder by which the engine finds the bundle. */
  dirName: string;
  bundleName: string;
  /** A title for people. */
  modelName?: string;
  /** A scene in the bundle. Its description comes with the bundle itself. */
  sceneName?: string;
  loadType?: number;
  /** The folders that a full load brings in, in this order. */
  dirs: readonly string[];
}

/** One bundle: how far it is loaded, and its assets by path. */
export class CmtBundleBase extends BaseComponent {
  m_info: BundleDescriptor = { dirName: '', bundleName: '', dirs: [] };
  m_loadState = BundleLoadState.Unload;
  protected m_bundle: Bundle | undefined;

  setInfo(descriptor: BundleDescriptor): void {
    this.m_info = descriptor;
  }

  get dirName(): string {
    return this.m_info.dirName;
  }
  get bundleName(): string {
    return this.m_info.bundleName;
  }
  get modelName(): string {
    return this.m_info.modelName ?? '';
  }
  get sceneName(): string | undefined {
    return this.m_info.sceneName;
  }
  get allDirs(): readonly string[] {
    return this.m_info.dirs;
  }
  get cfgLoadType(): number | undefined {
    return this.m_info.loadType;
  }
  /** The engine's bundle, once it has been fetched. */
  get bundle(): Bundle | undefined {
    return this.m_bundle;
  }

  /** The state only rises while the bundle is loaded. */
  __changeLoadState(state: Define.BundleLoadState): void {
    this.m_loadState = Math.max(this.m_loadState, state);
  }
  isLoaded(): boolean {
    return this.m_loadState >= BundleLoadState.Loaded;
  }
  isPreloaded(): boolean {
    return this.m_loadState >= BundleLoadState.Preloaded;
  }
  isAllLoaded(): boolean {
    return this.m_loadState >= BundleLoadState.AllLoaded;
  }

  /** Frees all assets; with `remove`, the bundle is fetched anew at its next use. */
  removeBundle(remove = false): void {
    if (!this.m_bundle) return;
    this.m_bundle.releaseAll();
    this.m_loadState = BundleLoadState.Preloaded;
    if (!remove) return;
    assets.drop(this.dirName);
    this.m_bundle = undefined;
  }

  /** Gives a picture; nothing happens before the bundle has been fetched. */
  loadSpriteFrame(path: string, callback: (picture: Picture) => void): void {
    this.m_bundle?.load(`${path}/spriteFrame`, Picture, (error, picture) => {
      if (picture) callback(picture);
      else Logger.e('Error: CmtBundleBase loadFrame err, ', error);
    });
  }

  /** Shows a picture on a sprite, without counting references. */
  freshSpriteFrame(path: string, sprite: Sprite, done?: () => void): void {
    if (!this.m_bundle) return;
    const arrived = requestsOf<boolean>(sprite).start((shown) => shown && done?.());
    this.m_bundle.load(`${path}/spriteFrame`, Picture, (_error, picture) =>
      arrived(() => {
        if (!picture || !sprite.isValid) return false;
        sprite.picture = picture;
        return true;
      }),
    );
  }

  /** Gives a prefab, after fetching the bundle if need be. */
  loadPrefab(path: string, callback: (prefab: Prefab) => void, failed?: () => void): void {
    this.__loadBundle((bundle) => {
      bundle.load(path, Prefab, (error, prefab) => {
        if (prefab) {
          callback(prefab);
          return;
        }
        console.error(error);
        failed?.();
      });
    }, failed);
  }

  /** Gives a document; nothing happens before the bundle has been fetched. */
  loadJson(path: string, callback: (asset: JsonAsset) => void): void {
    if (!this.m_bundle) Logger.w('Warining CmtBundleBase loadPrefab faild, ', path);
    this.m_bundle?.load(path, JsonAsset, (error, asset) => {
      if (asset) callback(asset);
      else console.error(error);
    });
  }

  /** Gives the bundle: at once when it has been fetched, else later. */
  protected __loadBundle(callback: (bundle: Bundle) => void, failed?: () => void): void {
    if (this.m_bundle) {
      callback(this.m_bundle);
      return;
    }
    assets.loadBundle(this.dirName, (error, bundle) => {
      if (bundle) {
        this.m_bundle = bundle;
        callback(bundle);
        return;
      }
      Logger.e('Error: loadBundle err, ', this.dirName, error);
      failed?.();
    });
  }
}
