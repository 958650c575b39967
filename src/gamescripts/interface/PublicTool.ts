import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { GlobalMgr } from '#globals/GlobalMgr';
import { eCurrencyId } from '../definitions/eCurrencyId';
import type { Good } from '../definitions/MapTool';

/** Short messages above everything. */
export class PublicTool {
  /** What navigation last pointed at; 0: nothing. */
  static importId = 0;

  /** Shows the text of a key; a key without one shows itself. */
  static showGameToast(key: string): void {
    GlobalMgr.showToast(i18nMgr.getCfgTxt(key) || key);
  }

  /** What the server says about a purchase. */
  static showStoreTips(text: string): void {
    PublicTool.showGameToast(text);
  }

  static showRewardsTips(goods: readonly Good[]): void {
    for (const { id, num } of goods) PublicTool.showStartsChange(num, id);
  }

  /** Announcements wait for the band that they run over. */
  static showRaceLamp(): void {}

  /** The player has got so much of an item. */
  static showStartsChange(amount: number | string, itemId: number = eCurrencyId.Stars): void {
    GlobalMgr.showToast(`${i18nMgr.getCfgTxt(gd.config.getProductItemName(itemId))} +${amount}`);
  }
}
