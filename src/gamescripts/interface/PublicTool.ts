import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { GlobalMgr } from '#globals/GlobalMgr';
import { eCurrencyId } from '../definitions/eCurrencyId';

/** Short messages above everything. */
export class PublicTool {
  /** Shows the text of a key; a key without one shows itself. */
  static showGameToast(key: string): void {
    GlobalMgr.showToast(i18nMgr.getCfgTxt(key) || key);
  }

  static showStoreTips(text: string): void {
    GlobalMgr.showToast(text);
  }

  /** The player has got so much of an item. */
  static showStartsChange(amount: number | string, itemId: number = eCurrencyId.Stars): void {
    GlobalMgr.showToast(`${i18nMgr.getCfgTxt(gd.config.getProductItemName(itemId))} +${amount}`);
  }
}
