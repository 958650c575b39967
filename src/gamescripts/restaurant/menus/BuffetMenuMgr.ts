import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { isAccepted } from '#game/data/isAccepted';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { menuType } from '#game/definitions/farmDefine';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages } from '#protocol';
import type { MenuMgr } from './MenuMgr';

export interface BuffetMenu {
  menuId: number;
  /** The slot, the place among the player's own, or the row of the offer: from 1. */
  index: number;
}

/** The dishes on the buffet's numbered slots: the player's own, and those borrowed for a video. */
export class BuffetMenuMgr extends FrameBase {
  /** By slot; menu 0: it is free. */
  readonly showMenus = new Map<number, BuffetMenu>();
  readonly mineMenuMap = new Map<number, BuffetMenu>();
  readonly helpMenuMap = new Map<number, BuffetMenu>();
  /** The own dish that was sent to a slot last. */
  temp_setMenuId = 0;

  constructor(private readonly menus: MenuMgr) {
    super();
  }

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    if (cmd === CMD.C2s_Rsp_Help_buffet_menu) this.receiveHelp(data);
    else if (cmd === CMD.C2s_Rsp_Set_help_buffet_menu && data.result === 0) {
      this.receiveSlots(data.menus_show);
      tellScreens(eEventMapBag.FreshHelpBuffetInfo, { info: data });
    } else if (cmd === CMD.C2s_Rsp_Set_buffet_menu_show && data.result === 0) {
      this.receiveSlots(data.menus_show);
      tellScreens(eEventMapBag.FreshMineBuffetInfo, { info: this.temp_setMenuId });
    }
  }

  private receiveHelp(answer: GameMessages['C2s_Rsp_Help_buffet_menu']): void {
    const { result, menus_show, other_menus } = answer;
    if (!isAccepted(result)) return;
    if (menus_show.length > 0) {
      this.initShowMenus(menus_show);
      tellScreens(eEventMapBag.FreshBuffetInfo, { info: answer });
    }
    if (other_menus.length > 0) {
      this.initHelpMenus(other_menus);
      tellScreens(eEventMapBag.RspGetBuffetHelp, { info: answer });
    }
  }

  private receiveSlots(menus: readonly number[]): void {
    this.initShowMenus(menus);
    gd.trackEvent.set_buffet_menu();
  }

  /** Takes the menus of the slots in their order, 0 for a free one. */
  initMenusByServer(menus: readonly number[]): void {
    this.initShowMenus(menus);
    this.initMineMenus();
  }

  initShowMenus(menus: readonly number[]): void {
    for (const [place, menuId] of menus.entries())
      this.showMenus.set(place + 1, { menuId, index: place + 1 });
  }

  initMineMenus(): void {
    this.mineMenuMap.clear();
    for (const [place, menuId] of this.menus.getMineBuffetMens().entries()) {
      this.mineMenuMap.set(menuId, { menuId, index: place + 1 });
    }
  }

  initHelpMenus(menus: readonly number[]): void {
    this.helpMenuMap.clear();
    for (const [place, menuId] of menus.entries()) {
      if (menuId) this.helpMenuMap.set(menuId, { menuId, index: place + 1 });
    }
  }

  clearHelpMap(): void {
    this.helpMenuMap.clear();
  }

  /** What the kitchen makes for the belt, by slot. */
  getBuffetCookList(): number[] {
    const slots = [...this.showMenus.values()].sort((a, b) => a.index - b.index);
    return slots.map(({ menuId }) => menuId).filter((menuId) => menuId > 0);
  }

  /** The player's own dishes that are on no slot. */
  getMineMap(): BuffetMenu[] {
    return this.getRefrashMainMap(0);
  }

  /** The same, and the one given. */
  getRefrashMainMap(kept: number): BuffetMenu[] {
    const shown = this.getBuffetCookList();
    return [...this.mineMenuMap.values()].filter(({ menuId }) => menuId === kept || !shown.includes(menuId));
  }

  // Slots

  /** The screen of a slot opens: its last offers lapse. */
  cleanHelpServMap(index: number): void {
    this.clearHelpMap();
    this.network.sendCmdData(CMD.C2s_Reset_help_buffet_menu, { index });
  }

  /** For a rewarded video the server offers dishes that the player doesn't have. */
  sendGetHelpMenu(help_index: number, index = 0): void {
    const { menus } = this;
    const taken = [...this.getBuffetCookList(), ...menus.getMineBuffetMens(), ...this.helpMenuMap.keys()];
    const other_menus_pool = menus.getMenusByTypes([menuType.buffet]).filter((id) => !taken.includes(id));
    const { rewardVideoTransId: trans_id } = gd.updata;
    this.network.sendCmdData(CMD.C2s_Help_buffet_menu, { other_menus_pool, index, help_index, trans_id });
  }

  /** Puts an offered dish on a slot. */
  useHelpResultMenu(menuId: number, index = 0): void {
    this.network.sendCmdData(CMD.C2s_Set_help_buffet_menu, { index, menuId });
  }

  /** Puts an own dish on a slot. */
  setMenuBySingleItem(menuId: number, index: number): void {
    this.temp_setMenuId = menuId;
    this.network.sendCmdData(CMD.C2s_Set_buffet_menu_show, { index, menuId });
  }

  reChrckMineMenus(): void {}
}
