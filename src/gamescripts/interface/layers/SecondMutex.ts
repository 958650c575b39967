/*
 * Opens the popups that show one thing in detail: an item, a guest, a mail, a reward. The methods
 * pass their data on to PopupLayer, which drops a waiting entry for the same window and then shows
 * it exclusively. Those using openFilled hand the data over before the window appears, those using
 * open only afterwards, so a window's setInfo must suit the moment chosen here.
 */
import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { Prize } from '#game/data/player/Lotteries';
import type { buffetItem } from '#game/definitions/farmDefine';
import type { Good } from '#game/definitions/MapTool';
import { windows } from '#game/interface/windows';
import type { StaffRole } from '#game/restaurant/roles/StaffRole';
import type { Mail } from '#protocol';
import { PopupLayer } from './PopupLayer';

/** From so many stars on the game tells where a missing resource can be had. */
const needHintFrom = 500;

/** Details of what a screen shows. */
export class SecondMutex extends PopupLayer {
  showBagItem(itemId: number): void {
    this.openFilled(windows.UIItemView, itemId);
  }
  /**
   * Takes the whole row of facility_desk, not its id as showBagItem does.
   */
  showEqipmentItem(desk: (typeof gd.config.facility_desk)[number]): void {
    this.openFilled(windows.UIEqipmentView, desk);
  }
  showMenuItem(menu: { id: number | null; state: number }): void {
    this.openFilled(windows.UIMenuView, menu);
  }
  showStaffItem(staffId: number): void {
    this.openFilled(windows.UIStaffManage, staffId);
  }
  showStaffChange(staff: StaffRole): void {
    this.openFilled(windows.UIStaffChange, staff);
  }
  showBuffetView(slot: buffetItem): void {
    this.openFilled(windows.UIBuffetView, slot);
  }
  showGuestView(guestId: number): void {
    this.openFilled(windows.UIGuestView, guestId);
  }
  showMailView(mail: Mail): void {
    this.openFilled(windows.UIMailView, mail);
  }
  /**
   * From here on the windows get their data after they have appeared.
   */
  showStoreSure(storeId: number): void {
    this.open(windows.UIStoreSure, storeId);
  }
  showSeedView(seedId: number): void {
    this.open(windows.UISeedView, seedId);
  }
  /** `type`: 0 a daily chest, 1 an achievement. */
  showTaskReward(reward: { id: number; type: number; goods: readonly Good[] }): void {
    this.open(windows.UITaskReward, reward);
  }
  showRewardView(reward: { title: string; goods: readonly Good[] }): void {
    this.open(windows.UIRewardView, reward);
  }
  showReward(reward: { title: string; desc: string; item: number; count: number }): void {
    this.open(windows.NormalGetRewardUI, reward);
  }
  /** What a lottery has brought. */
  showPrizes(prizes: readonly Prize[]): void {
    // One prize gets the single-draw window. Any other number, an empty list included, goes to the
    // award window: 1 opens UIDraw, 10 open UIKobuTVAward.
    if (prizes.length === 1) this.showDrawReward(prizes);
    else this.showKobuTvAward(prizes);
  }
  showKobuTvAward(prizes: readonly Prize[]): void {
    this.open(windows.UIKobuTVAward, prizes);
  }
  showDrawReward(prizes: readonly Prize[]): void {
    this.open(windows.UIDraw, prizes);
  }
  showPrivilegeView(rowId: number): void {
    this.open(windows.UIPrivilegeView, rowId);
  }
  /** Explains an item, or with `isItem` off a function of the game, beside a point of the interface. */
  showItemView(id: number, pos: Point, isItem = true): void {
    this.open(windows.UIPropTips, { id, pos, isItem });
  }
  showNeedRes(itemId: number): void {
    // With 499 stars the call does nothing and tells the caller nothing, with 500 the window
    // opens.
    if (gd.player.stars >= needHintFrom) this.open(windows.UINeedRes, itemId);
  }
  showMenuSPTips(): void {
    // This window's setInfo is called without data.
    this.open(windows.UIMenuSPTips);
  }
}
