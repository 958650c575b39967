import { RoleType } from '#content/tables/staff/kinds';
import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { OpenRequest } from '#game/data/OpenRequest';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eResearchLevel } from '#game/definitions/eMatrialState';
import { Place } from '#game/definitions/farmDefine';
import { menuState } from '#game/definitions/farmDefine/menus';
import { MapTool } from '#game/definitions/MapTool';
import { CMD, type GameMessages, type ResearchMenu } from '#protocol';
import type { BagData } from './BagData';
import { effectsOf, levelOf } from './facilityEffects';

/** `result` of an attempt that found nothing; what is above it was no attempt. */
export const nothingFound = 1;

const countMenus = (ids: readonly number[]): number =>
  new Set(ids.map((id) => gd.config.kobuDrink[id]!.menuId)).size;

/** Incomplete recipes: the player finds out what belongs into them, and learns the menu. Ids are those of `kobuDrink`. */
export class BagResearch extends ModelPart {
  researchMenusMap: Record<number, ResearchMenu> = {};
  /** The recipe in the laboratory. */
  selectResearchMenuId: number | null = null;
  /** The product in each of its slots, 0 for none. */
  selectResearchInfo: number[] = [];
  selectExchangeMenus: number[] = [];
  private readonly attempt = new OpenRequest();
  private readonly purchase = new OpenRequest();

  constructor(private readonly bag: Pick<BagData, 'askFor' | 'getItemNum'>) {
    super();
  }

  // The laboratory

  private get chosen(): ResearchMenu | undefined {
    return this.researchMenusMap[this.selectResearchMenuId ?? 0];
  }

  /** Clears the slots, so many as the recipe has. */
  setResearchInfo(count: number): void {
    this.selectResearchInfo = Array(count).fill(0);
  }

  /** Puts a product into the first empty slot, or takes it out again. */
  setSelectResearchInfo(productId: number): void {
    const slot = this.selectResearchInfo.indexOf(productId);
    if (slot >= 0) this.clearUpItem(slot);
    else if (this.getSelectIndex() >= 0) this.selectResearchInfo[this.getSelectIndex()] = productId;
  }

  clearUpItem(slot: number): void {
    this.selectResearchInfo[slot] = 0;
  }

  isSelectItem(productId: number): boolean {
    return this.selectResearchInfo.includes(productId);
  }

  checkCanUse(): boolean {
    return this.selectResearchMenuId !== null;
  }

  /** The first empty slot; -1 when all are full. */
  getSelectIndex(): number {
    return this.selectResearchInfo.indexOf(0);
  }

  getHadUpNum(): number {
    return this.selectResearchInfo.filter((productId) => productId !== 0).length;
  }

  /** Whether every slot has a product of which the player holds enough. */
  checkCanResearch(): boolean {
    const isFilled = (count: number, slot: number): boolean => {
      const productId = this.selectResearchInfo[slot];
      return !!productId && this.bag.getItemNum(productId) >= count;
    };
    return this.chosen?.counts.every(isFilled) ?? false;
  }

  /** The share of the price that the table saves. */
  getResearchFacCost(): number {
    return effectsOf(Place.researchTable)[levelOf(Place.researchTable) - 1] ?? 0;
  }

  private get researcher() {
    return gd.room.staffs.getRolesByTypeAndState(RoleType.researcher)[0];
  }

  /** The share of the price that the researcher saves. */
  getResearchStaffCost(): number {
    return this.researcher?.skillData.value3 ?? 0;
  }

  /** What both save. */
  getResearchDownValue(): number {
    return this.getResearchStaffCost() + this.getResearchFacCost();
  }

  /** The gold for an attempt, in whole thousandths as the server reckons it: fractions would lose a coin now and then. */
  getResearchCost(): number {
    const spend = gd.config.kobuDrink[this.selectResearchMenuId ?? 0]?.spend ?? 0;
    const share = 1000 - Math.round(1000 * this.getResearchDownValue());
    return Math.floor((share * spend) / 1000);
  }

  // The recipes

  private idsWhere(isWanted: (id: number) => boolean): number[] {
    return Object.values(this.researchMenusMap)
      .filter(({ id, num }) => num > 0 && isWanted(id))
      .map(({ id }) => id);
  }

  /** The player can make its drink already. */
  isWorkedOut(id: number): boolean {
    return gd.room.menus.getMenuStateById(gd.config.kobuDrink[id]!.menuId) === menuState.freeUse;
  }

  getAllResearch(): number[] {
    return this.idsWhere(() => true);
  }

  getHadResearch(): number[] {
    return this.idsWhere((id) => this.isWorkedOut(id));
  }

  /** Recipes to research, of one grade. */
  getResearchMenuByLevel(level: string): number[] {
    return this.idsWhere((id) => !this.isWorkedOut(id) && gd.config.kobuDrink[id]!.level === level);
  }

  /** Recipes to research, the best grade first. */
  getAll(): number[] {
    return Object.values(eResearchLevel).flatMap((level) => this.getResearchMenuByLevel(level));
  }

  getResearchFirst(): number | undefined {
    return this.getAll()[0];
  }

  getCanResearchNum(): number {
    return countMenus(this.getAll());
  }

  getSucessResearchNum(): number {
    return countMenus(this.getHadResearch());
  }

  // Exchange and purchase

  clearExchangeMenus(): void {
    this.selectExchangeMenus = [];
  }

  selectAllExchangeMenus(): void {
    this.selectExchangeMenus = this.getHadResearch();
  }

  setSelectExchangeMenus(id: number): void {
    const others = this.selectExchangeMenus.filter((other) => other !== id);
    this.selectExchangeMenus = this.isSelectExchangeMenu(id) ? others : [...others, id];
  }

  isSelectExchangeMenu(id: number): boolean {
    return this.selectExchangeMenus.includes(id);
  }

  /** How many menu fragments the selected recipes bring. */
  getExchangeItems(): number {
    const piecesOf = (id: number): number => MapTool.strToGood(gd.config.kobuDrink[id]!.exchange)?.num ?? 0;
    return this.selectExchangeMenus.reduce(
      (sum, id) => sum + piecesOf(id) * (this.researchMenusMap[id]?.num ?? 0),
      0,
    );
  }

  /** Recipes that are for sale. */
  getExchangeResearchMenu(): number[] {
    return Object.values(gd.config.kobuDrink)
      .filter(({ buyShow }) => buyShow === 1)
      .map(({ id }) => id);
  }

  // Requests

  sendGetResearchMenu(): void {
    this.bag.askFor(CMD.C2s_Get_Research_info);
  }

  /** Reveals what belongs into a slot, for a video. Slots count from 1. */
  sendGetMatrial(id: number, index: number): void {
    const trans_id = gd.updata.rewardVideoTransId;
    this.network.sendCmdData(CMD.C2s_Get_research_matrial_info, { id, index, trans_id });
  }

  /** One at a time: what it finds says what to try next. */
  sendResearchMenu(menuId: number, products: number[]): void {
    this.attempt.begin(() => {
      if (this.researcher) gd.room.staffs.skills.sendStaffSkillProUp(this.researcher.id);
      this.network.sendCmdData(CMD.C2s_Research_menu, { menuId, products });
    });
  }

  sendExchangeResearchMenu(menuIds: number[]): void {
    this.network.sendCmdData(CMD.C2s_Exchange_Research_menu, { menuIds });
  }

  /** One at a time: a second tap would buy another copy. */
  sendBuyResearchMenu(menuId: number): void {
    this.purchase.begin(() => this.network.sendCmdData(CMD.C2s_Buy_Research_menu, { menuId }));
  }

  // Answers

  receiveInfos({ infos }: GameMessages['C2s_Rsp_Get_Research_info']): void {
    this.researchMenusMap = {};
    for (const menu of infos) this.keep(menu);
    tellScreens(eEventMapBag.FreshResearchInfo);
  }

  receiveMatrial({ result, menu }: GameMessages['C2s_Rsp_Get_research_matrial_info']): void {
    if (!isAccepted(result)) return;
    this.keep(menu);
    tellScreens(eEventMapBag.RspResearchAdInfo);
  }

  receiveAttempt(answer: GameMessages['C2s_Rsp_Research_menu']): void {
    const { result, menu, menuId, del_menuIds } = answer;
    this.attempt.answered();
    if (result <= nothingFound) {
      this.keep(menu);
      this.drop(del_menuIds);
    }
    if (result === 0) gd.room.menus.UpdataMenuMap(menuId);
    tellScreens(eEventMapBag.RspResearchEnd, { info: answer });
  }

  receiveExchange({ result, menuIds, good }: GameMessages['C2s_Rsp_Exchange_Research_menu']): void {
    if (result !== 0) return;
    this.drop(menuIds);
    tellScreens(eEventMapBag.RspFreshExchangeMenus, { info: good });
  }

  receivePurchase({ result, menu }: GameMessages['C2s_Rsp_Buy_Research_menu']): void {
    this.purchase.answered();
    if (result !== 0) return;
    this.keep(menu);
    tellScreens(eEventMapBag.RspFreshBuyResearchMenus, { info: menu });
  }

  private keep(menu: ResearchMenu | null): void {
    if (!menu) return;
    if (menu.num > 0) this.researchMenusMap[menu.id] = menu;
    else this.drop([menu.id]);
  }

  private drop(ids: readonly number[]): void {
    for (const id of ids) delete this.researchMenusMap[id];
  }
}
