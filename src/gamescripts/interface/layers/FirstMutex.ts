/*
 * Gives callers a named method for opening or closing a screen, so that they need not know its
 * window record. Opening goes through `open` with at most one value for the window, or through
 * `openWindow` where options or a function to run on the window are needed. Closing goes through
 * `close`, `hideUI` or `destroyNode`, and the last is for windows whose bundle goes too. The class
 * keeps no state of its own; all of these come from `PopupLayer`.
 */
import type { LandType } from '#game/definitions/LandType';
import type { Good } from '#game/definitions/MapTool';
import type { RewardAdQueryParam } from '#game/interface/popups/ads/UIRewardAdQuery';
import { windows } from '#game/interface/windows';
import { PopupLayer } from './PopupLayer';

/** The screens. */
export class FirstMutex extends PopupLayer {
  // The restaurant

  showMenu(menuId?: number): void {
    // Without an id, undefined is handed on, and the window has to cope with that; the other
    // methods with an optional id do the same.
    this.open(windows.UIMenu, menuId);
  }
  showOrder(): void {
    this.open(windows.UIOrder);
  }
  showStaffUI(staffId?: number, then?: () => void): void {
    // Uses `openWindow` because two things have to follow in order: the window learns its staff
    // member, and only then does the caller's `then` run.
    this.openWindow({
      type: windows.UIStaff,
      laterShowFunc: (window) => {
        // Called even without an id, so `setInfo` has to accept undefined.
        window.setInfo(staffId);
        then?.();
      },
    });
  }
  showEqipment(facilityId?: number): void {
    this.open(windows.UIEqipment, facilityId);
  }
  showBuffet(): void {
    this.open(windows.UIBuffet);
  }
  showBuffetHelpAward(): void {
    this.open(windows.UIHelpAward);
  }
  showDrinkPro(): void {
    this.open(windows.DrinkProUI);
  }
  showResearchUI(): void {
    this.open(windows.UIResearch);
  }
  showDecorate(decorationId?: number): void {
    this.open(windows.UIDecorate, decorationId);
  }
  showDecorateChange(placed: { pid: number; dtype: number }): void {
    this.open(windows.UIChangeDecorate, placed);
  }
  /** 0 the drum, 1 the singer. */
  showPupolar(tab = 0): void {
    // The default makes sure that the window gets a number, unlike `showStore`, which may hand on
    // undefined.
    this.open(windows.PopularView, tab);
  }
  showGuest(guestId?: number): void {
    this.open(windows.UIGuest, guestId);
  }
  showShakeEventView(): void {
    this.open(windows.ShakeEventViewUI);
  }
  showTraderUI(): void {
    this.open(windows.TraderView);
  }

  // The farm

  showPlantUI(plot: LandType): void {
    // Takes the plot itself, whereas `showWareHouse` takes only the id of its land.
    this.open(windows.UIPlant, plot);
  }
  /** Another crop in place of the one that grows. */
  showCoverPlant(change: LandType): void {
    this.open(windows.UICover, change);
  }
  showWareHouse(landId: number): void {
    this.open(windows.UIWareHouse, landId);
  }
  showWorkShop(): void {
    // Opened by its record alone: no value and no function go along.
    this.openWindow({ type: windows.UIWorkShop });
  }
  showSeed(seedId?: number): void {
    this.open(windows.UISeed, seedId);
  }

  // Goods and progress

  showBag(): void {
    this.open(windows.UIBag);
  }
  showMail(): void {
    this.open(windows.UIMail);
  }
  showExchangeCode(): void {
    this.open(windows.UIExchangeCode);
  }
  showTarget(): void {
    this.open(windows.UITarget);
  }
  /** 0 daily tasks, 1 achievements. */
  showDailyTask(tab = 0): void {
    this.open(windows.UITask, tab);
  }
  showAddStars(): void {
    this.open(windows.UIAddStars);
  }
  showRank(): void {
    this.open(windows.UIRank);
  }
  showMulRewards(won: { goods: readonly Good[]; activity: number }): void {
    this.open(windows.GetRewardsUI, won);
  }
  showOfflieReward(): void {
    this.open(windows.UITipOfflineReward);
  }

  // Shop and events

  /** 0 currencies, 1 goods, 2 VIP. */
  showStore(tab?: number): void {
    // No default here: without a tab, the choice is left to the window.
    this.open(windows.UIStore, tab);
  }
  showBigPack(): void {
    this.open(windows.BigPackUI);
  }
  showFirstRecharge(): void {
    this.open(windows.UIFirstRecharge);
  }
  showActivityCentre(): void {
    this.open(windows.UIActivity);
  }
  showActivity_nationalday(): void {
    // A window of its own, apart from `UIActivity`; `hideActivityCentre` doesn't close it.
    this.openWindow({ type: windows.UIActivity_nationalday });
  }
  showPrivilege(): void {
    this.open(windows.UIPrivilege);
  }
  showSevenSign(): void {
    this.open(windows.UISevenSign);
  }
  showKobuMoneyUI(): void {
    this.open(windows.KobuMoneyUI);
  }
  showKobuTV(): void {
    this.open(windows.UIKobuTV);
  }
  showDrawSure(confirmed: () => void): void {
    // The value handed to the window is the function itself, which is not called here.
    this.open(windows.UIDrawSure, confirmed);
  }

  // The rest

  showQuickMove(): void {
    this.open(windows.UIQuickMove);
  }
  showSystemInfo(): void {
    this.openWindow({ type: windows.UISystemInfo });
  }
  /** The page of tips, not the short message. */
  showGameToast(): void {
    this.open(windows.UIGameTips);
  }
  showPlot(): void {
    this.openWindow({ type: windows.UIPlot });
  }
  showMiniGameQuery(miniGame: number): void {
    this.openWindow({
      type: windows.UIMiniGameQuery,
      // Writes the number straight into the window's `miniGame` field instead of calling a method,
      // so renaming that field there has to be followed here.
      afterShowFunc: (window) => Object.assign(window, { miniGame }),
    });
  }
  /** Stands over the open screen without taking its place. */
  showRewardAdQuery(query: RewardAdQueryParam): void {
    this.openWindow({
      type: windows.UIRewardAdQuery,
      mutex: false,
      // The query reaches the window through `setParam`, once the window is there, and not as the
      // value of `open`.
      afterShowFunc: (window) => window.setParam(query),
    });
  }

  // Closing

  hideBag(): void {
    this.close(windows.UIBag);
  }
  hideStaffUI(): void {
    this.close(windows.UIStaff);
  }
  hideEqipment(): void {
    this.close(windows.UIEqipment);
  }
  hideMenu(): void {
    this.close(windows.UIMenu);
  }
  hideBuffet(): void {
    this.close(windows.UIBuffet);
  }
  hideSeed(): void {
    this.close(windows.UISeed);
  }
  hideDrawSure(): void {
    this.close(windows.UIDrawSure);
  }
  hideDailyTask(): void {
    // Closes the whole window, whether daily tasks or achievements are open.
    this.close(windows.UITask);
  }
  hideAddStars(): void {
    this.close(windows.UIAddStars);
  }
  hideDecorate(): void {
    // Closes `UIDecorate` only; the window of `showDecorateChange` is a different one.
    this.close(windows.UIDecorate);
  }
  hideActivityCentre(): void {
    this.close(windows.UIActivity);
  }
  hidePrivilege(): void {
    this.close(windows.UIPrivilege);
  }
  hideResearchUI(): void {
    this.close(windows.UIResearch);
  }
  hideWorkShop(): void {
    // The workshop is the only window here that can be either hidden or destroyed, and the only
    // one that goes through `hideUI`.
    this.hideUI(windows.UIWorkShop);
  }

  // Windows that take their bundle along when they close

  destroyPupolar(): void {
    // Counterpart of `showPupolar`: both have to name the same record, or the wrong window would
    // be destroyed.
    this.destroyNode(windows.PopularView);
  }
  destroyTrader(): void {
    this.destroyNode(windows.TraderView);
  }
  destroyKobuMoney(): void {
    this.destroyNode(windows.KobuMoneyUI);
  }
  destroyDrinkPro(): void {
    this.destroyNode(windows.DrinkProUI);
  }
  destroyOflineReward(): void {
    // Belongs to `showOfflieReward`; the two names are spelled differently, so a search for one
    // misses the other.
    this.destroyNode(windows.UITipOfflineReward);
  }
  destroyWorkShop(): void {
    this.destroyNode(windows.UIWorkShop);
  }
  destroySystemInfo(): void {
    this.destroyNode(windows.UISystemInfo);
  }
  dectroyPlotUI(): void {
    // Belongs to `showPlot`. Callers use the name as it is spelled, so a change has to reach them
    // as well.
    this.destroyNode(windows.UIPlot);
  }
  destroyActivity_nationalday(): void {
    this.destroyNode(windows.UIActivity_nationalday);
  }
}
