import { AssetMgr } from '#cfw/AssetMgr';
import type { BaseNode } from '#cfw/BaseNode';
import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';
import { PoolMgr } from '#cfw/PoolMgr';
import { type WindowRecord, windowRecord } from '#cfw/windowRecord';
import type { Point } from '#engine';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import type { Good } from '#game/definitions/MapTool';
import type { PbGameToast } from './toasts/PbGameToast';
import type { PbShowIconTips } from './toasts/PbShowIconTips';
import type { PbStartsChange } from './toasts/PbStartsChange';
import type { PbStoreToast } from './toasts/PbStoreToast';
import type { RaceLampUI } from './toasts/RaceLampUI';

const bundle = 'public';
const gameToast = windowRecord<PbGameToast>('PbGameToast', bundle, 'prefabs/PbGameToast');
const storeToast = windowRecord<PbStoreToast>('PbStoreToast', bundle, 'prefabs/PbStoreBuyToast');
const iconTips = windowRecord<PbShowIconTips>('PbShowIconTips', bundle, 'prefabs/PbShowIconTips');
const startsChange = windowRecord<PbStartsChange>('PbStartsChange', bundle, 'prefabs/PbStartsChange');
const raceLamp = windowRecord<RaceLampUI>('RaceLampUI', bundle, 'restaurant/raceLampUI');

/** Short messages above everything, which take no touches and don't wait for one another. */
export class PublicTool {
  /** Takes a message from its pool, or makes one. */
  private static say<T extends BaseNode>(
    { uiName, bundleName, prefabPath }: WindowRecord<T>,
    tell: (message: T) => void,
  ): void {
    AssetMgr.instance.loadPrefab(bundleName, prefabPath, (prefab) => {
      const root = globalThis.persistRoot?.persisitNode;
      if (!root) return;
      const message = PoolMgr.instance.getNode(prefab, root).getByName(uiName) as T;
      message.setupUi();
      message.show();
      message.setZindex(Define.UILayerZindex.Global);
      tell(message);
    });
  }

  /** Shows the text of a key, and a key without one as it stands; `isText` shows any text. Refusals look graver. */
  static showGameToast(key: string, isText = false, isRefusal = false): void {
    const text = isText ? key : i18nMgr.getCfgTxt(key) || key;
    PublicTool.say(gameToast, (toast) => toast.showToast(text, isRefusal));
  }

  /** What the store says: a text, or the key of one. */
  static showStoreTips(text: string): void {
    PublicTool.say(storeToast, (toast) => toast.showToast(i18nMgr.getCfgTxt(text) || text));
  }

  /** An item with a word to it, at a point that counts from the middle of the screen. */
  static showItemDance(itemId: number, text: string, position: Point): void {
    PublicTool.say(iconTips, (tip) => tip.showToast(itemId, text, position));
  }

  static showRewardsTips(goods: readonly Good[]): void {
    PublicTool.say(startsChange, (float) => float.showRewards(goods));
  }

  // What the player has got

  /** While a lottery turns, what it changes isn't told yet. */
  static inShiedStarChange = false;
  static localStarEfts: [itemId: number, amount: number | string][] = [];

  /** The player has got so much of an item. */
  static showStartsChange(amount: number | string, itemId: number = eCurrencyId.Stars): void {
    if (PublicTool.inShiedStarChange) PublicTool.localStarEfts.push([itemId, amount]);
    else PublicTool.say(startsChange, (float) => float.showToast(amount, itemId));
  }

  /** The lottery has stopped: now it is told. */
  static clearStarChange(): void {
    PublicTool.inShiedStarChange = false;
    for (const [itemId, amount] of PublicTool.localStarEfts.splice(0)) {
      PublicTool.showStartsChange(amount, itemId);
    }
  }

  // Announcements

  /** The band for them is there, or on its way. */
  static onShowRaceLamp = false;

  /** Lets those that wait run over the screen. */
  static showRaceLamp(): void {
    if (PublicTool.onShowRaceLamp || !globalThis.persistRoot) return;
    PublicTool.onShowRaceLamp = true;
    PublicTool.say(raceLamp, (lamp) => lamp.startShow());
  }
}
