/*
 * Holds the state of the farm and keeps it in step with the server. Requests leave through the
 * plots and workers parts, which read the same map of lands that is filled here. Answers come in
 * through `cnetDealBufferMessage`, which changes the land or plot concerned and then tells the
 * map, the screens, the tasks or the workshop. Until the first description arrives the map is
 * empty, so lookups give undefined or an empty list. The once-a-second and per-frame calls are
 * passed on to the lands, and the frames to the workshop as well.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { EventMapOutDoorId, eEventMapOutDoor } from '#game/definitions/eventIds';
import { taskTargetType } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { Good } from '#game/definitions/MapTool';
import { PublicTool } from '#game/interface/PublicTool';
import { GlobalMgr } from '#globals/GlobalMgr';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type LandAreaInfo } from '#protocol';
import type { BlockInfo } from './BlockInfo';
import { FarmPlots } from './FarmPlots';
import { FarmWorkers } from './FarmWorkers';
import { LandArea } from './LandArea';
import type { Harvest } from './outdoorEvents';
import { OutDoorWorkShop } from './workshop/OutDoorWorkShop';

const { FirstOutDoorBlockID, GuideTask, LandIds } = GameMacro;
const { L9_First } = GameMacro.Guide_Line9;

/** The player's stars have changed meanwhile: whoever looks at them looks again. */
const starsDiffer = 1;

/** The farm: its four lands, who works there, and the workshop. */
export class MapOutDoorData extends FrameBase {
  /** By land id, in ascending order. */
  private readonly areas = new Map<number, LandArea>();
  /**
   * Both parts keep a reference to `areas`, so that field has to be initialised above them, and
   * the map must be filled in place, never replaced.
   */
  readonly plots = new FarmPlots(this.areas);
  readonly workers = new FarmWorkers(this.areas);
  readonly workshop = new OutDoorWorkShop();
  /** The server has described the farm. */
  isInit = false;

  constructor() {
    super();
    this.enableSUpdate = true;
    this.enableSFrame = true;
    this.bindDefaultEvents();
  }

  // The lands

  /** None before the server has described the farm. */
  getLandArea(landId: number): LandArea | undefined {
    return this.areas.get(landId);
  }
  getAreaBlock(landId: number, blockId: number): BlockInfo | undefined {
    return this.getLandArea(landId)?.getBlock(blockId);
  }
  /** The first plot where something can be planted. */
  findLandAreaBlock(landId: number): BlockInfo | undefined {
    const blocks = this.getLandArea(landId)?.blocks.values() ?? [];
    // `LandArea` stores its plots by ascending id, so the first match is the free plot with the
    // lowest id.
    return [...blocks].find(({ isUnlock, isHasCrop }) => isUnlock && !isHasCrop);
  }
  getWareHouseData(landId: number): Good[] {
    return this.getLandArea(landId)?.store ?? [];
  }

  /** Animals get their place as soon as the player has the stars; fields wait for a tap. */
  autoUnlockBlockByStar(): void {
    for (const landId of [LandIds.Yutang, LandIds.Yangzhichang]) {
      const area = this.getLandArea(landId);
      if (!area) continue;
      // Goes through every plot of the land; `sendUnlockBlock` sends a request only for those
      // still locked whose stars are reached.
      area.autoUnlockBlockByStar();
      tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
    }
  }

  /** The map comes or goes: what waited to be seen shows at once. */
  freshOutdoorBlocks(): void {
    for (const area of this.areas.values()) {
      area.freshBlocks();
      // The waiting harvests have just been applied by `freshBlocks`, so the worker has no need to
      // act them out any more.
      area.gainNpc.clearTasks();
    }
  }

  // Each second and each frame

  /** The game begins: everybody sets out. */
  startWorkState(): void {
    for (const { sendNpc } of this.areas.values()) sendNpc.startWork();
    this.workshop.gotoPickUp();
  }

  override scheduleUpdate(): void {
    for (const area of this.areas.values()) area.c_scheduleUpdate();
  }

  override scheduleFrame(dt: number): void {
    for (const area of this.areas.values()) area.c_scheduleFrame(dt);
    this.workshop.c_scheduleFrame(dt);
  }

  // What the map is told

  emitBlockFresh(landId: number, blockId: number): void {
    this.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.FreshBlockInfo, landId, blockId });
  }
  emitGainOperator(harvest: Harvest): void {
    this.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.GainOperator, ...harvest });
  }

  // The server's answers

  sendGetOutDoorInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_Map_OutDoor_info);
  }

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    // The workshop sees each message before the lands are changed by it, so it must not count on
    // their new state here.
    this.workshop.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    switch (cmd) {
      case CMD.C2s_Rsp_Get_Map_OutDoor_info:
        this.receiveLands(data.landAreaInfos);
        break;
      case CMD.C2s_Rsp_Map_Unlock_Block:
        if (data.result === 0) this.receiveUnlock(data);
        break;
      case CMD.C2s_Rsp_Plant_seed:
        if (data.result === 0) this.receivePlanting(data);
        else this.receiveRefusal(data);
        break;
      case CMD.C2s_Rsp_Harvest_product:
        // A refused harvest leaves the plot as it is; only the code for differing stars has the
        // stars announced again.
        if (data.result === 0) this.receiveHarvest(data);
        else if (data.result === starsDiffer) gd.player.emitStar();
        break;
      case CMD.C2s_Rsp_Reset_block:
        if (data.result === 0 && data.blockInfo) {
          this.getLandArea(data.landId)?.setBlock(data.blockInfo);
          this.emitBlockFresh(data.landId, data.blockInfo.id);
        }
        break;
      case CMD.C2s_Rsp_Harvest_product_npc:
        if (data.result === 0) this.receiveBatch(data);
        break;
      case CMD.C2s_Rsp_Set_area_npc:
        this.receiveWorkers(data);
        break;
      case CMD.C2s_Rsp_Send_product:
        this.receiveDelivery(data);
    }
  }

  private receiveLands(lands: readonly LandAreaInfo[]): void {
    // Sorts a copy, which leaves the message untouched. The map keeps insertion order, so the
    // first filling decides the ascending order that the loops over `areas` follow.
    for (const land of [...lands].sort((a, b) => a.id - b.id)) {
      // A known land is kept with its two workers and only gets new contents. Its plots are made
      // anew, though, so a `BlockInfo` held from before no longer belongs to the land.
      const area = this.areas.get(land.id) ?? new LandArea(land.id);
      this.areas.set(land.id, area);
      area.setInfo(land);
    }
    // Set once all lands are in place and before the event, so listeners already find the farm
    // ready.
    this.isInit = true;
    this.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.FreshOutDoor });
    this.autoUnlockBlockByStar();
    gd.room.staffs.workPlaces.checkMapOutdoorRoleAutoToWork();
    gd.addStep();
  }

  private receiveUnlock({ landId, id }: GameMessages['C2s_Rsp_Map_Unlock_Block']): void {
    const area = this.getLandArea(landId);
    const block = area?.getBlock(id);
    if (!block) return;
    gd.task.addTaskPro(taskTargetType.unlockFarmLand, block.blockType);
    block.setIsUnlock();
    // The figure reported is open plots minus empty open ones. With 5 open and 2 empty it is 3;
    // after one more opens it is 6 - 3, still 3.
    area!.reAnsyBlocks();
    this.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.UnlockBlock, landId, blockId: id });
    tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
    if (id === FirstOutDoorBlockID) gd.guide.setNextGuide(GuideTask.Line_9, L9_First);
  }

  private receivePlanting({ landId, blockInfo, overlay }: GameMessages['C2s_Rsp_Plant_seed']): void {
    const area = this.getLandArea(landId);
    if (!area || !blockInfo) return;
    gd.task.addTaskPro(taskTargetType.plantSeeds, blockInfo.cropid);
    // Ends the waiting: the server's times replace the provisional 99 seconds, and the remembered
    // earlier record is dropped.
    area.setBlock(blockInfo);
    area.reAnsyBlocks();
    if (overlay) gd.trackEvent.framExchange(landId);
    tellScreens(eEventMapBag.FreshSeedRed);
  }

  /** What was shown too early goes back to what the server knows. */
  private receiveRefusal({ landId, blockInfo, msg }: GameMessages['C2s_Rsp_Plant_seed']): void {
    const area = this.getLandArea(landId);
    for (const block of area?.blocks.values() ?? []) {
      // Only plots with a planting under way are touched. If plots 3 and 5 wait and the refusal
      // carries the record of 3, only 3 goes back; without a record both do.
      if (!block.advance || (blockInfo && blockInfo.id !== block.id)) continue;
      block.recoverAdvance();
      // The server's record, where there is one, wins over the remembered one.
      if (blockInfo) block.setInfo(blockInfo);
      this.emitBlockFresh(landId, block.id);
    }
    // `msg` is taken as a text key first, and shown as it stands if no text is found for it.
    if (msg) GlobalMgr.showGrayToast(i18nMgr.getCfgTxt(msg) || msg);
  }

  private receiveHarvest(answer: GameMessages['C2s_Rsp_Harvest_product']): void {
    const { landId, blockInfo, update_store } = answer;
    const area = this.getLandArea(landId);
    const block = blockInfo && area?.getBlock(blockInfo.id);
    if (!block) return;
    // Kept before `setInfo` replaces the record, because the event has to name the crop that was
    // harvested, not what the plot holds afterwards.
    const { cropid } = block;
    block.setInfo(blockInfo);
    this.emitGainOperator({ landId, blockId: block.id, cropid });
    // Merges new totals: with 4 and 9 of two goods in store, an update of 6 for the first gives 6
    // and 9. A total of 0 removes the good.
    area!.setStore(update_store);
    this.workshop.gotoPickUp();
  }

  /** The plots look ripe until the worker has been there. */
  private receiveBatch({ landId, blockInfos, store }: GameMessages['C2s_Rsp_Harvest_product_npc']): void {
    const area = this.getLandArea(landId);
    if (!area) return;
    area.setStore(store);
    for (const info of blockInfos) {
      const block = area.getBlock(info.id);
      if (!block) continue;
      // Only set aside: the getters go on reading `m_info`, so the plot looks unchanged until
      // `fresh` takes this over. The warehouse above already has the goods.
      block.tempInfo = info;
      area.gainNpc.pushAutoGain(info.id);
    }
    this.workshop.gotoPickUp();
    this.tellOfStores();
  }

  /** Whatever came of the request: the land has these workers. */
  private receiveWorkers({ landArea, staff }: GameMessages['C2s_Rsp_Set_area_npc']): void {
    // The land's id comes as `landAreaType` in this answer. The staff below are updated even if no
    // land is given.
    if (landArea) this.getLandArea(landArea.landAreaType)?.setRoleIds(landArea.role_ids);
    gd.room.staffs.updateStaffsByServ(staff);
  }

  private receiveDelivery({ result, landId, store, msg }: GameMessages['C2s_Rsp_Send_product']): void {
    if (result !== 0) {
      PublicTool.showGameToast(msg);
      return;
    }
    // Unlike after a harvest, the list replaces the whole store, so goods it doesn't name are
    // gone.
    this.getLandArea(landId)?.setStore(store, true);
    this.tellOfStores();
  }

  private tellOfStores(): void {
    this.emitEvent(EventBagId, { code: eEventMapBag.FreshWareHouseData });
  }
}
