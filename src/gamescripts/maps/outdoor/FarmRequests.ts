import { i18nMgr } from '#cfw/i18nMgr';
import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import { GlobalMgr } from '#globals/GlobalMgr';
import { CMD } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { EventMapOutDoorId, eEventMapOutDoor } from '../../definitions/eventIds';
import type { RoleType } from '../../definitions/farmDefine';
import { GameMacro } from '../../definitions/GameMacro';
import { landWorkers } from '../../definitions/GameMacro/figures';
import type { Good } from '../../definitions/MapTool';
import type { BlockInfo } from './BlockInfo';
import type { LandArea } from './LandArea';
import type { Harvest } from './outdoorEvents';

const { LandIds } = GameMacro;
const landCount = 4;

/** The farm's lands, what is asked of them, and what the player and the workers ask of the server. */
export abstract class FarmRequests extends FrameBase {
  /** By land id, in ascending order. */
  protected areas = new Map<number, LandArea>();
  /** The server has described the farm. */
  isInit = false;

  getLandAreas(): ReadonlyMap<number, LandArea> {
    return this.areas;
  }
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
    return [...blocks].find(({ isUnlock, isHasCrop }) => isUnlock && !isHasCrop);
  }
  getWareHouseData(landId: number): Good[] {
    return this.getLandArea(landId)?.store ?? [];
  }

  emitBlockFresh(landId: number, blockId: number): void {
    this.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.FreshBlockInfo, landId, blockId });
  }
  emitGainOperator(harvest: Harvest): void {
    this.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.GainOperator, ...harvest });
  }

  sendGetOutDoorInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_Map_OutDoor_info);
  }

  // Plots

  /** Plants a seed; what grows there makes way. The map shows it at once. */
  sendPlatSeed(landId: number, blockId: number, seedId: number): void {
    const area = this.getLandArea(landId);
    const block = area?.getBlock(blockId);
    if (!block) return;
    if (!block.isHasCrop && block.startTime > 0) this.sendResetBlock(landId, blockId);
    else if (block.cropid === seedId) GlobalMgr.showToast(i18nMgr.getCfgTxt('toast_0003'));
    else {
      const overlay = block.isHasCrop;
      area!.gainNpc.clearTask(blockId);
      block.setTempPlantInfo(seedId);
      this.network.sendCmdData(CMD.C2s_Plant_seed, { landId, blockId, seedId, overlay });
    }
  }
  sendResetBlock(landId: number, blockId: number): void {
    this.network.sendCmdData(CMD.C2s_Reset_block, { landId, blockId });
  }
  sendUnlockBlock(landId: number, blockId: number): void {
    const block = this.getAreaBlock(landId, blockId);
    if (!block || block.isUnlock || !block.isCanUnlock) return;
    this.network.sendCmdData(CMD.C2s_Map_Unlock_Block, { landId, id: blockId });
  }
  /** Animals get their place as soon as the player has the stars; fields wait for a tap. */
  autoUnlockBlockByStar(): void {
    for (const landId of [LandIds.Yutang, LandIds.Yangzhichang]) {
      const area = this.getLandArea(landId);
      if (!area) continue;
      area.autoUnlockBlockByStar();
      tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
    }
  }
  sendHarvestProduct(landId: number, blockId: number): void {
    this.network.sendCmdData(CMD.C2s_Harvest_product, { landId, blockId });
  }
  /** The worker brings in all that is ripe. */
  sendHarvestProductBatch(landId: number): void {
    this.network.sendCmdData(CMD.C2s_Harvest_product_npc, { landId });
  }

  // Warehouses and workers

  /** Sends a warehouse's goods to the kitchen: the carrier on his way, or the player. */
  sendSendProduct(landId: number, isAutomatic = true): void {
    if (this.getWareHouseData(landId).length === 0) return;
    this.network.sendCmdData(CMD.C2s_Send_product, { landId, b_atuo: isAutomatic });
  }

  /** The place of a member's job: land, and 0 for harvesting or 1 for carrying. */
  private placeOf(staffId: number): { area: LandArea; slot: number } | undefined {
    const place = landWorkers.indexOf(gd.config.staff[staffId]?.staffType as RoleType);
    const area = this.getLandArea((place % landCount) + 1);
    return place < 0 || !area ? undefined : { area, slot: Math.floor(place / landCount) };
  }

  /** Gives a member of the staff the place of its kind, if it is free. Tells whether it was. */
  npcUnlockWork(staffId: number): boolean {
    const { area, slot } = this.placeOf(staffId) ?? {};
    if (!area || area.role_ids[slot!]) return false;
    area.role_ids = area.role_ids.with(slot!, staffId);
    this.sendSetAreaNpc(area.landId, area.role_ids);
    return true;
  }
  sendSetAreaNpc(landId: number, role_ids: number[]): void {
    this.network.sendCmdData(CMD.C2s_Set_area_npc, { landId, role_ids });
  }

  /** The worker has learned something. */
  eventStaffSkillProUp(staffId: number): void {
    const { area, slot } = this.placeOf(staffId) ?? {};
    const staff = gd.room.staffs.getRoleById(staffId);
    const worker = slot ? area?.sendNpc : area?.gainNpc;
    if (staff && worker?.roleId === staffId) worker.freshRoleInfo(staff);
  }
}
