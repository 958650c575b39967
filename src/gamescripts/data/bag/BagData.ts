import type { ConfigTables } from '#game/data/config/configTables';
import { gd } from '#game/data/DataDrive';
import { RecordsBase } from '#game/data/RecordsBase';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { ePropId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { type ItemTypeId, Place, spItemId, vipItemId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { Good } from '#game/definitions/MapTool';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type Goods } from '#protocol';
import { AdTickets } from './AdTickets';
import { BagResearch } from './BagResearch';
import { BagSeeds } from './BagSeeds';
import { effectsOf, levelOf } from './facilityEffects';
import { groupBy } from './groupBy';
import { HearthItemPool } from './HearthItemPool';
import { ItemVo } from './ItemVo';

/** `mostValue` of what the bag holds without a limit. */
const noLimit = -1;

/** The best one first. */
const vipCards = [vipItemId.vip4, vipItemId.vip3, vipItemId.vip2, vipItemId.vip1];

/**
 * What the player holds. Goods that wait on a table or for a dish are the player's already, but can't be spent. Each
 * login has a new bag.
 */
export class BagData extends RecordsBase {
  readonly seeds = new BagSeeds(this);
  readonly research = new BagResearch(this);
  readonly tickets = new AdTickets(this);

  readonly _bagTypeMap = GameMacro.BagTypePicks;
  _bagData: readonly Goods[] = [];
  /** In the order in which the items came. */
  readonly _bagDataMap_byID = new Map<number, ItemVo>();
  /** Props that a guest has left on a table, by guest. */
  readonly lockPropMap = new Map<string, readonly Good[]>();
  readonly propHammerFactoryUseConsume = 5;

  /** The farm types on each tab of the bag. */
  get bagTypeMap(): typeof GameMacro.BagTypePicks {
    return this._bagTypeMap;
  }
  /** The last full list, as it came. */
  get bagData(): readonly Goods[] {
    return this._bagData;
  }
  get bagDataMap_byID(): ReadonlyMap<number, ItemVo> {
    return this._bagDataMap_byID;
  }
  /** By farm type. */
  get bagDataMap_byType(): Record<number, ItemVo[]> {
    return groupBy(this._bagDataMap_byID.values(), ({ info }) => info.farmType);
  }

  // Amounts

  getItemNum(id: number): number {
    const held = this.getItemVOById(id)?.data.num ?? 0;
    const onTables = [...this.lockPropMap.values()].flat().filter((good) => good.id === id);
    const locked = onTables.reduce((sum, { num }) => sum + num, HearthItemPool.inst.getLockNum(id));
    return Math.max(0, held - locked);
  }

  get propChefhatCount(): number {
    return this.getItemNum(ePropId.cookCard);
  }
  get propSunCount(): number {
    return this.getItemNum(ePropId.sunshine);
  }
  get propWaterCount(): number {
    return this.getItemNum(ePropId.water);
  }
  get propDrumstickCount(): number {
    return this.getItemNum(spItemId.ITEM_DrumTool);
  }
  get propHammerCount(): number {
    return this.getItemNum(spItemId.ITEM_FacTool);
  }
  get prop(): number {
    return this.propHammerCount;
  }
  get propAdFreeCount(): number {
    return this.getItemNum(spItemId.ITEM_AdTicket);
  }
  get propLanternCount(): number {
    return this.getItemNum(spItemId.ITEM_DENGLONG);
  }
  /** Menu fragments. */
  get propSPCount(): number {
    return this.getItemNum(ePropId.menuSp);
  }
  /** Whether the hammers are enough to speed up a line of the workshop. */
  get canWorlkQuick(): boolean {
    return this.propHammerCount >= this.propHammerFactoryUseConsume;
  }

  /** The best VIP card that the player holds, or 0. */
  getVipItemId(): number {
    return vipCards.find((id) => this.getItemNum(id) > 0) ?? 0;
  }

  // Items

  getItemVOById(id: number): ItemVo | undefined {
    return this._bagDataMap_byID.get(id);
  }

  getItemVOByType(type: ItemTypeId): ItemVo[] {
    return [...this._bagDataMap_byID.values()].filter(({ id }) => gd.config.item[id]?.type === type);
  }

  getItemNumByType(type: ItemTypeId): number {
    return this.getItemVOByType(type).reduce((sum, { id }) => sum + this.getItemNum(id), 0);
  }

  /** The ids of all items of the type, held or not. */
  getItemsByType(type: ItemTypeId): number[] {
    return Object.values(gd.config.item)
      .filter((row) => row.type === type)
      .map(({ id }) => id);
  }

  /** What a page of the bag shows. */
  getPickData(farmType: number, itemType: number): ItemVo[] {
    return [...this._bagDataMap_byID.values()].filter(
      ({ info }) => info.farmType === farmType && info.itemType === itemType && info.show === 1,
    );
  }

  setItems(goods: readonly Goods[]): void {
    for (const good of goods) this.setItem(good, gd.config.package[good.id]);
    tellScreens(eEventMapBag.FreshSeedBtnStatus);
  }

  /** Items without a row, such as the currencies, don't go into the bag. */
  setItem(good: Goods, row: ConfigTables['package'][number] | undefined): void {
    if (!good.num || !row) return;
    const held = this.getItemVOById(row.id);
    if (held) held.data = good;
    else this._bagDataMap_byID.set(row.id, new ItemVo(row, good));
  }

  delItem(item: ItemVo | undefined): void {
    if (item) this._bagDataMap_byID.delete(item.id);
  }

  clearMaps(): void {
    this._bagData = [];
    this._bagDataMap_byID.clear();
  }

  // Limits

  /** By how much the cold store raises every limit. */
  getMax(): number {
    const reached = effectsOf(Place.coldStore).slice(0, levelOf(Place.coldStore));
    return reached.reduce((sum, value) => sum + value, 0);
  }

  getItemMaxValue(id: number): number {
    return gd.config.package[id]!.mostValue + this.getMax();
  }

  itemIsMax(id: number, limit: number): boolean {
    return gd.config.package[id]!.mostValue !== noLimit && this.getItemNum(id) >= limit;
  }

  /** Whether the bag is full of something. */
  isHaveItemMax(): boolean {
    const more = this.getMax();
    return [...this._bagDataMap_byID.values()].some(({ id, info }) =>
      this.itemIsMax(id, info.mostValue + more),
    );
  }

  // Goods that can't be spent

  lockPropByHid(hid: string, goods: readonly Good[]): void {
    this.lockPropMap.set(hid, goods);
  }

  /** The guest's props are picked up: gives what they were. */
  unlockPropByHid(hid: string): readonly Good[] | undefined {
    const goods = this.lockPropMap.get(hid);
    this.lockPropMap.delete(hid);
    return goods;
  }

  clearLockMap(): void {
    this.lockPropMap.clear();
  }

  lockItem(id: number, amount: number): void {
    HearthItemPool.inst.lockItem(id, amount);
  }

  unlockItem(id: number, amount: number): void {
    HearthItemPool.inst.unlockItem(id, amount);
  }

  /** Gives how much it was. */
  unlockAll(id: number): number {
    const locked = HearthItemPool.inst.getLockNum(id);
    if (locked > 0) this.unlockItem(id, locked);
    return locked;
  }

  /** The dishes that the next player's restaurant cooks aren't these. */
  override onDestroy(): void {
    super.onDestroy();
    HearthItemPool.inst.clear();
  }

  // What the server says

  override cnetDealBufferMessage({ cmd, data }: ServerMessage): void {
    switch (cmd) {
      case CMD.C2s_Rsp_Get_bag_info:
        this.receiveBag(data.bag_info);
        break;
      case CMD.S2c_Sync_goods:
        this.receiveTotals(data.goods_list);
        break;
      case CMD.C2s_Rsp_Use_goods:
        this.receiveUse(data);
        break;
      case CMD.C2s_Rsp_Use_gift_code:
        this.receiveGiftCode(data);
        break;
      case CMD.C2s_Rsp_Upgrade_seed:
        this.seeds.receiveUpgrade(data);
        break;
      case CMD.C2s_Rsp_Get_Research_info:
        this.research.receiveInfos(data);
        break;
      case CMD.C2s_Rsp_Get_research_matrial_info:
        this.research.receiveMatrial(data);
        break;
      case CMD.C2s_Rsp_Research_menu:
        this.research.receiveAttempt(data);
        break;
      case CMD.C2s_Rsp_Exchange_Research_menu:
        this.research.receiveExchange(data);
        break;
      case CMD.C2s_Rsp_Buy_Research_menu:
        this.research.receivePurchase(data);
    }
  }

  sendGetBagInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_bag_info);
  }

  private receiveBag(goods: Goods[]): void {
    this.clearMaps();
    this._bagData = goods;
    this.setItems(goods);
    const { gold, diamond, stars } = gd.player;
    const { propChefhatCount, propSunCount, propWaterCount, propDrumstickCount } = this;
    const props = [propChefhatCount, propSunCount, propWaterCount, propDrumstickCount];
    gd.trackEvent.initinfo([gold, diamond, ...props, this.propAdFreeCount, this.propHammerCount, stars]);
    tellScreens(eEventMapBag.FreshBagMax);
  }

  private receiveTotals(goods: readonly Goods[]): void {
    for (const good of goods) {
      const held = this.getItemVOById(good.id);
      if (good.num === 0) this.delItem(held);
      else if (held) held.data = good;
      else this.setItems([good]);
    }
    gd.player.purse.setCurrency(goods);
    this.emitCenterEvent(eEventMap.useGoodsFreshUI);
    tellScreens(eEventMapBag.FreshBagMax);
  }

  sendUseGoods(id: number, num: number): void {
    this.network.sendCmdData(CMD.C2s_Use_goods, { good: { id, num } });
  }

  private receiveUse({ result, id, trans_id }: GameMessages['C2s_Rsp_Use_goods']): void {
    this.emitCenterEvent(eEventMap.useGoodsFreshUI);
    gd.updata.rewardVideoTransId = trans_id;
    if (id === spItemId.ITEM_AdTicket) this.tickets.receiveTicket(result === 0);
  }

  /** For testers. */
  test_addItem(id: number, count?: number): void {
    gd.debug.test_addItem(id, count);
  }

  // Gift codes

  sendExchangeCode(code: string): void {
    this.network.sendCmdData(CMD.C2s_Use_gift_code, { code });
  }

  private receiveGiftCode(answer: GameMessages['C2s_Rsp_Use_gift_code']): void {
    const { result, code, mul_type, rewards, msg } = answer;
    const isGiven = result === 0;
    if (isGiven) gd.trackEvent.exchangeCode(code, mul_type, rewards, '使用成功', 1);
    else gd.trackEvent.exchangeCode(code, mul_type, [], msg, 0);
    tellScreens(eEventMapBag.ResExchangeCode, { res: result, goods: isGiven ? rewards : null });
  }
}
