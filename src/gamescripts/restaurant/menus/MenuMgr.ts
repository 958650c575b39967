import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';
import { eEventMap } from '../../definitions/eEventMap';
import { menuGetType, menuState } from '../../definitions/farmDefine';

/** Which menus the player has, and which can be bought. */
export class MenuMgr extends FrameBase {
  readonly menuMap = new Map<number, number>();

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd !== CMD.C2s_Rsp_unlock_menu || data.result !== 0) return;
    this.unlockMenuFromServ(data.menuId);
    this.trackMenu(data.menuId);
  }

  /** Takes the ids of the menus that the player has. */
  initByServer(owned: readonly number[]): void {
    for (const { id, unlockStar } of Object.values(gd.config.menu_1)) {
      const state = gd.player.stars >= unlockStar ? menuState.noBuy : menuState.lock;
      this.menuMap.set(id, owned.includes(id) ? menuState.freeUse : state);
    }
  }

  getMenuStateById(id: number): number {
    return this.menuMap.get(id) ?? menuState.lock;
  }

  /** The player has a new menu. */
  unlockMenuFromServ(id: number): void {
    this.UpdataMenuMap(id);
    this.emitCenterEvent(eEventMap.menuStateFresh, id);
  }

  UpdataMenuMap(id: number): void {
    this.menuMap.set(id, menuState.freeUse);
  }

  /** Menus that the player's stars reach can be bought. */
  updataMenuState(): void {
    for (const [id, state] of this.menuMap) {
      const { getType, unlockStar } = gd.config.menu_1[id]!;
      const isReached = state === menuState.lock && gd.player.stars >= unlockStar;
      if (!isReached || getType !== menuGetType.normal) continue;
      this.menuMap.set(id, menuState.noBuy);
      this.emitCenterEvent(eEventMap.menuStateFresh, id);
    }
  }

  trackMenu(id: number): void {
    gd.trackEvent.menuUnlock(id);
  }
}
