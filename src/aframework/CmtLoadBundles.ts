import { AssetMgr } from './AssetMgr';
import type { BundleDescriptor } from './CmtBundleBase';
import type { CmtBundleLoad } from './CmtBundleLoad';
import { Define } from './Define';

const { BundleLoadType } = Define;

/** Loads bundles one after another. */
export class CmtLoadBundles {
  protected m_cmtBundles: CmtBundleLoad[] = [];
  protected m_loadType = BundleLoadType.AllLoad;

  setLoadType(type = BundleLoadType.AllLoad): void {
    this.m_loadType = type;
  }

  setLoadList(descriptors: readonly BundleDescriptor[]): void {
    this.m_cmtBundles.push(...descriptors.map((descriptor) => AssetMgr.instance.addBundleObject(descriptor)));
  }

  /**
   * `fresh` hears the share that is done; each bundle counts for whole percents, so that the last share may stay below 1.
   * `failed` hears which bundle can't be fetched. Another start then goes on with that one.
   */
  startLoad(
    fresh: (fraction: number) => void,
    complete: () => void,
    failed?: (bundleName: string) => void,
  ): void {
    const share = Math.floor(100 / this.m_cmtBundles.length);
    const load = (index: number): void => {
      const loader = this.m_cmtBundles[index];
      if (!loader) {
        complete();
        return;
      }
      if (index > 0) fresh((share * index) / 100);
      loader.setFreshListener((fraction) => fresh((share * (index + fraction)) / 100));
      loader.setCompleteListener(() => load(index + 1));
      loader.setFailListener(() => failed?.(loader.bundleName));
      if (this.m_loadType === BundleLoadType.AllLoad) loader.startAllLoad();
      else loader.startPreload();
    };
    load(0);
  }
}
