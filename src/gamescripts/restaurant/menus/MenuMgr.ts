import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { eEventMap } from '#game/definitions/eEventMap';
import { menuGetType, menuState, menuType, taskTargetType } from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import type { Ingredients } from '#game/restaurant/room/Ingredients';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD } from '#protocol';

/** Which menus a page of the book lists. */
export enum MenuFilter {
  all = 0,
  owned = 1,
  notOwned = 2,
}

/** Menus that are bought, for gold or for fragments. */
const forSale: readonly menuGetType[] = [menuGetType.normal, menuGetType.exchange];

/** Whether an order can be taken; if not, for want of which menu, and of which set meal that is a part. */
export interface MenuVerdict {
  canIn: boolean;
  lackMenu?: number;
  bigOrderMenu?: number;
}

/** The book of menus: which the player has, which can be bought, and which are recommended. */
export class MenuMgr extends FrameBase {
  readonly menuMap = new Map<number, menuState>();
  /** The menu's place on its page, from 1. */
  readonly menuShowId = new Map<number, number>();
  recommendMenus: readonly number[] = [];

  /** `onOwned`: the player has got a menu. */
  constructor(
    private readonly ingredients: Ingredients,
    private readonly onOwned: () => void,
  ) {
    super();
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_unlock_menu && data.result === 0) {
      this.unlockMenuFromServ(data.menuId);
      this.UpdataMenuMap(data.menuId);
      this.trackMenu(data.menuId);
    } else if (cmd === CMD.C2s_Rsp_Set_Recommend_Menu) this.resetRecommendMenus(data.recommen_menus);
  }

  /** Takes the ids of the menus that the player has. */
  initByServer(owned: readonly number[]): void {
    const onPage: Record<string, number> = {};
    for (const { id, unlockStar, showType, showType_2 } of Object.values(gd.config.menu_1)) {
      const state = gd.player.stars >= unlockStar ? menuState.noBuy : menuState.lock;
      this.menuMap.set(id, owned.includes(id) ? menuState.freeUse : state);
      const page = `${showType}_${showType_2}`;
      onPage[page] = (onPage[page] ?? 0) + 1;
      this.menuShowId.set(id, onPage[page]);
    }
  }

  getMenuStateById(id: number): menuState {
    return this.menuMap.get(id) ?? menuState.lock;
  }

  private isOwned(id: number): boolean {
    return this.getMenuStateById(id) === menuState.freeUse;
  }

  // New menus

  buyMenu(id: number): void {
    const menu = gd.config.menu_1[id];
    if (!menu || menu.getType === menuGetType.lottery || gd.player.stars < menu.unlockStar) return;
    this.network.sendCmdData(CMD.C2s_unlock_menu, { menuId: id });
  }

  unlockMenuFromServ(id: number): void {
    this.menuMap.set(id, menuState.freeUse);
    this.emitCenterEvent(eEventMap.menuStateFresh, id);
    gd.task.addTaskPro(taskTargetType.unlockMenu, gd.config.menu_1[id]?.mType);
  }

  UpdataMenuMap(id: number): void {
    this.menuMap.set(id, menuState.freeUse);
    this.onOwned();
  }

  trackMenu(id: number): void {
    gd.trackEvent.menuUnlock(id);
  }

  /** Menus that the player's stars reach can be bought. */
  updataMenuState(): void {
    for (const [id, state] of this.menuMap) {
      const { getType, unlockStar } = gd.config.menu_1[id]!;
      const isReached = state === menuState.lock && gd.player.stars >= unlockStar;
      if (!isReached || !forSale.includes(getType)) continue;
      this.menuMap.set(id, menuState.noBuy);
      this.emitCenterEvent(eEventMap.menuStateFresh, id);
    }
  }

  // Recommended menus

  resetRecommendMenus(ids: readonly number[]): void {
    this.recommendMenus = ids;
    this.emitCenterEvent(eEventMap.recommendMenuUpdate);
  }

  resetRecommend(id: number, on: boolean): void {
    this.network.sendCmdData(CMD.C2s_Set_Recommend_Menu, { action: on ? 1 : 2, id });
  }

  get maxRecommendNum(): number {
    return gd.config.gameConfig.addInitHotRecipeNum;
  }

  isRecommend(id: number): boolean {
    return this.recommendMenus.includes(id);
  }

  // Orders

  /** Whether the restaurant makes the dish at all; of a set meal every part. */
  checkOrderMenuCanGetIn(id: number): MenuVerdict {
    if (!this.isOwned(id)) return { canIn: false, lackMenu: id };
    const parts = MapTool.getSubMenu(gd.config.menu_1[id]!.setMune) ?? [];
    const lackMenu = parts.find(
      (part) => gd.config.menu_1[part]?.getType !== menuGetType.noCheck && !this.isOwned(part),
    );
    return lackMenu === undefined ? { canIn: true } : { canIn: false, lackMenu, bigOrderMenu: id };
  }

  // Pages

  /** A page of the book, with an empty entry at its end. */
  getMenusByType(
    showType: number,
    showType_2: number,
    filter = MenuFilter.all,
  ): { id: number | null; state: number }[] {
    const page = Object.values(gd.config.menu_1)
      .filter((menu) => menu.showType === showType && menu.showType_2 === showType_2)
      .filter(({ id }) => filter === MenuFilter.all || this.isOwned(id) === (filter === MenuFilter.owned));
    return [...page.map(({ id }) => ({ id, state: this.getMenuStateById(id) })), { id: null, state: 0 }];
  }

  getMenusByTypes(showTypes: readonly number[]): number[] {
    const menus = Object.values(gd.config.menu_1);
    return menus.filter(({ showType }) => showTypes.includes(showType)).map(({ id }) => id);
  }

  getMineBuffetMens(): number[] {
    return this.getMenusByTypes([menuType.buffet]).filter((id) => this.isOwned(id));
  }

  getCanUseMenuCount(mType?: number): number {
    const owned = [...this.menuMap.keys()].filter((id) => this.isOwned(id));
    return owned.filter((id) => mType === undefined || gd.config.menu_1[id]!.mType === mType).length;
  }

  /** `inStock`: only those whose ingredients are there; a set meal needs what its parts need. */
  getUnlockMenusByType(mType: number, inStock = false): number[] {
    const menus = Object.values(gd.config.menu_1).filter((menu) => menu.mType === mType);
    return menus
      .map(({ id }) => id)
      .filter((id) => this.isOwned(id) && (!inStock || this.ingredients.checkOrderMenProduct(id).full));
  }
}
