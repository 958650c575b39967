import { AssetMgr } from '#cfw/AssetMgr';
import type { BaseNode } from '#cfw/BaseNode';
import { Define } from '#cfw/Define';
import { i18nMgr } from '#cfw/i18nMgr';
import { PoolMgr } from '#cfw/PoolMgr';
import { type WindowRecord, windowRecord } from '#cfw/windowRecord';
import type { Point } from '#engine';
import { eCurrencyId } from '../../definitions/eCurrencyId';
import type { Good } from '../../definitions/MapTool';
import type { PbGameToast } from './PbGameToast';
import type { PbShowIconTips } from './PbShowIconTips';
import type { PbStartsChange } from './PbStartsChange';
import type { PbStoreToast } from './PbStoreToast';

const bundle = 'public';
const gameToast = windowRecord<PbGameToast>('PbGameToast', bundle, 'prefabs/PbGameToast');
const storeToast = windowRecord<PbStoreToast>('PbStoreToast', bundle, 'prefabs/PbStoreBuyToast');
const iconTips = windowRecord<PbShowIconTips>('PbShowIconTips', bundle, 'prefabs/PbShowIconTips');
const startsChange = windowRecord<PbStartsChange>('PbStartsChange', bundle, 'prefabs/PbStartsChange');

/** Short messages above everything. They take no touches and don't wait for one another. */
export abstract class Toasts {
  private static isHeldBack = false;
  static localStarEfts: [itemId: number, amount: number | string][] = [];

  /** While a lottery turns, what it changes isn't told yet. */
  static get inShiedStarChange(): boolean {
    return Toasts.isHeldBack;
  }
  static set inShiedStarChange(isHeldBack: boolean) {
    Toasts.isHeldBack = isHeldBack;
  }

  /** Takes a message from its pool, or makes one. */
  protected static say<T extends BaseNode>(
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
    Toasts.say(gameToast, (toast) => toast.showToast(text, isRefusal));
  }

  /** What the store says: a text, or the key of one. */
  static showStoreTips(text: string): void {
    Toasts.say(storeToast, (toast) => toast.showToast(i18nMgr.getCfgTxt(text) || text));
  }

  /** An item with a word to it, at a point that counts from the middle of the screen. */
  static showItemDance(itemId: number, text: string, position: Point): void {
    Toasts.say(iconTips, (tip) => tip.showToast(itemId, text, position));
  }

  /** The player has got so much of an item. */
  static showStartsChange(amount: number | string, itemId: number = eCurrencyId.Stars): void {
    if (Toasts.inShiedStarChange) Toasts.localStarEfts.push([itemId, amount]);
    else Toasts.say(startsChange, (float) => float.showToast(amount, itemId));
  }

  static showRewardsTips(goods: readonly Good[]): void {
    Toasts.say(startsChange, (float) => float.showRewards(goods));
  }

  /** The lottery has stopped: now it is told. */
  static clearStarChange(): void {
    Toasts.inShiedStarChange = false;
    for (const [itemId, amount] of Toasts.localStarEfts.splice(0)) Toasts.showStartsChange(amount, itemId);
  }
}
