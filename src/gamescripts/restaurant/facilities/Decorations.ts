/*
 * Keeps two tables for decorating: the places, built from the location config and then overlaid
 * with server records, and the state of each decoration, which moves from locked through buyable
 * to owned. initDecorate has to run first, since owned ids and place records are matched against
 * what it builds, and unknown ones change nothing. Buying and swapping check local state and then
 * send a command; neither table changes until the server's answer reaches receiveDecoration or
 * receivePlace. Those update the state before they emit their event, so that listeners read the
 * new values.
 */
import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { decorateItemState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { CMD, type DecorateCave as DecorateRecord } from '#protocol';
import { DecorateCave } from './DecorateCave';

/** What came of a wish for a decoration: `type` 1 if it was sent, and why not otherwise. */
interface DecorateVerdict {
  type: number;
  msg: string;
}

/**
 * The amounts are functions so that each check reads the player's balance at that moment, not the
 * one at load time.
 */
const shortOf = new Map<number, { type: number; msg: string; held: () => number }>([
  [eCurrencyId.Gold, { type: 3, msg: 'systips_004', held: () => gd.player.gold }],
  [eCurrencyId.Brush, { type: 4, msg: 'decorateui_001', held: () => gd.player.brush }],
  [eCurrencyId.Diamond, { type: 5, msg: 'storeui_001', held: () => gd.player.diamond }],
]);

/** The places for decorations, and which decorations the player has. */
export class Decorations extends ModelPart {
  /** By ascending id. */
  decorateMap: DecorateCave[] = [];
  /** The state of each decoration. */
  readonly decorateItemMap = new Map<number, decorateItemState>();
  /** The player moves decorations. */
  editModel = false;

  initDecorate(): void {
    this.decorateMap = Object.values(gd.config.decorateLocation).map((row) => {
      const cave = new DecorateCave();
      cave.init(row);
      return cave;
    });
    for (const { id } of Object.values(gd.config.decorateItems)) {
      this.decorateItemMap.set(id, decorateItemState.lock);
    }
    // Needs the loop above, because it walks decorateItemMap and looks only at entries that are
    // locked.
    this.freshDecorateLockMap();
  }

  /** Opens what the player's stars reach; what costs nothing is the player's from the start. */
  freshDecorateLockMap(): void {
    for (const [id, state] of this.decorateItemMap) {
      // Leaving other states alone lets this run again whenever stars change, without turning an
      // owned decoration back into one for sale.
      if (state !== decorateItemState.lock) continue;
      const { cType, unlockStar } = gd.config.decorateItems[id]!;
      if (!cType) this.updataDecorateItem(id);
      else if (gd.player.stars >= unlockStar) this.decorateItemMap.set(id, decorateItemState.noBuy);
    }
  }

  /** Takes the ids of those that the player owns. */
  resetDecorateItemsData(owned: readonly number[]): void {
    // Adds to what is owned and takes nothing away: an id missing from the list keeps its state.
    for (const id of owned) this.updataDecorateItem(id);
  }

  resetDecorateCaveDataFromServ(records: readonly DecorateRecord[]): void {
    for (const record of records) this.resetDecorateDataFromServ(record);
  }

  resetDecorateDataFromServ(record: DecorateRecord): void {
    const cave = this.findDecorateByPid(record.id);
    if (cave) cave.initFromServ(record);
    else Logger.w('没有找到装饰点', record.id);
  }

  updataDecorateItem(id: number): void {
    // Ids that the item config doesn't know are dropped, so the map holds no state without a
    // config row.
    if (this.decorateItemMap.has(id)) this.decorateItemMap.set(id, decorateItemState.freeUse);
  }

  isDecorateFreeUse(id: number): boolean {
    return this.decorateItemMap.get(id) === decorateItemState.freeUse;
  }

  findDecorateByPid(pid: number): DecorateCave | null {
    return this.decorateMap.find((cave) => cave.pid === pid) ?? null;
  }

  decorateShowIdByPid(slotId: number): number | undefined {
    // Undefined if there is no such place, which then equals no item id in changeDecorateDisplay.
    return this.findDecorateByPid(slotId)?.showId;
  }

  getDecorateByType(type: number): number[] {
    return Object.values(gd.config.decorateItems)
      .filter((row) => row.type === type && GameMacro.isShowDailyTask(row.versionControl))
      .map(({ id }) => id);
  }

  // What the player does with them

  buyDecorateItem(itemId: number): DecorateVerdict {
    const { cType, price } = gd.config.decorateItems[itemId]!;
    // A currency outside the table finds no purse, and the price then goes unchecked here.
    const purse = shortOf.get(Number(cType));
    // With a price of 100, holding 99 is refused and holding 100 passes.
    if (purse && purse.held() < price) return { type: purse.type, msg: purse.msg };
    if (this.isDecorateFreeUse(itemId)) return { type: 2, msg: '已经拥有装饰' };
    gd.guide.purchases.ask(CMD.C2s_Buy_Decorate_Item);
    this.network.sendCmdData(CMD.C2s_Buy_Decorate_Item, { id: itemId });
    return { type: 1, msg: '' };
  }

  receiveDecoration(itemId: number): void {
    this.updataDecorateItem(itemId);
    this.emitCenterEvent(eEventMap.buyDecorateItemSuc, itemId);
    gd.trackEvent.dressupUnlock(itemId);
  }

  receivePlace(place: DecorateRecord): void {
    this.resetDecorateDataFromServ(place);
    this.emitCenterEvent(eEventMap.replaceDecorateItemSuc, { pid: place.id });
  }

  changeDecorateDisplay(slotId: number, itemId: number): DecorateVerdict {
    // Compares with the look last confirmed by the server, as nothing is changed when a swap is
    // sent.
    if (this.decorateShowIdByPid(slotId) === itemId) return { type: 2, msg: '不能切换成相同装饰' };
    if (!this.isDecorateFreeUse(itemId)) return { type: 3, msg: '装饰未解锁' };
    this.network.sendCmdData(CMD.C2s_Replace_Decorate_Item, { caveId: slotId, decorateId: itemId });
    return { type: 1, msg: '替换成功' };
  }

  changeEditModel(): void {
    // Flipped before the event, which carries no value: listeners have to read editModel
    // themselves.
    this.editModel = !this.editModel;
    this.emitCenterEvent(eEventMap.onEditDecorateModelChange);
  }

  enterEditModel(): void {
    // Calling it again while editing emits nothing and doesn't switch the mode off.
    if (!this.editModel) this.changeEditModel();
  }
}
