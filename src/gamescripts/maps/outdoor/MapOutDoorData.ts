import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type GameMessages, type LandAreaInfo } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { EventMapOutDoorId, eEventMapOutDoor } from '../../definitions/eventIds';
import type { RoleType } from '../../definitions/farmDefine';
import { GameMacro } from '../../definitions/GameMacro';
import { landWorkers } from '../../definitions/GameMacro/figures';
import type { BlockInfo } from './BlockInfo';
import { LandArea } from './LandArea';
import { OutDoorWorkShop } from './OutDoorWorkShop';

const { LandIds } = GameMacro;
const landCount = 4;

/** The farm: its four lands and the workshop. */
export class MapOutDoorData extends FrameBase {
  readonly workshop = new OutDoorWorkShop();
  private areas = new Map<number, LandArea>();
  isInit = false;
  outDoorStay = true;

  sendGetOutDoorInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_Map_OutDoor_info);
  }

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    this.workshop.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    if (cmd === CMD.C2s_Rsp_Get_Map_OutDoor_info) this.receiveLands(data.landAreaInfos);
    else if (cmd === CMD.C2s_Rsp_Set_area_npc && data.result === 0) this.receiveWorkers(data);
    else if (cmd === CMD.C2s_Rsp_Map_Unlock_Block && data.result === 0) {
      this.getAreaBlock(data.landId, data.id)?.setIsUnlock();
      tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
    }
  }

  private receiveLands(lands: readonly LandAreaInfo[]): void {
    this.areas = new Map(lands.map(({ id, blocks, role_ids }) => [id, new LandArea(blocks, role_ids, id)]));
    this.isInit = true;
    this.emitEvent(EventMapOutDoorId, { code: eEventMapOutDoor.FreshOutDoor });
    this.autoUnlockBlockByStar();
    gd.room.staffs.checkMapOutdoorRoleAutoToWork();
    gd.addStep();
  }

  /** Gives a member of the staff the place of its kind, if it is free. Tells whether it was. */
  npcUnlockWork(staffId: number): boolean {
    const place = landWorkers.indexOf(gd.config.staff[staffId]?.staffType as RoleType);
    const landId = (place % landCount) + 1;
    const slot = Math.floor(place / landCount);
    const area = this.getLandArea(landId);
    if (place < 0 || !area || area.role_ids[slot]) return false;
    area.role_ids = [0, 1].map((index) => (index === slot ? staffId : (area.role_ids[index] ?? 0)));
    this.network.sendCmdData(CMD.C2s_Set_area_npc, { landId, role_ids: area.role_ids });
    return true;
  }

  private receiveWorkers({ landArea, staff }: GameMessages['C2s_Rsp_Set_area_npc']): void {
    const area = landArea && this.getLandArea(landArea.landAreaType);
    if (area) area.role_ids = landArea.role_ids;
    gd.room.staffs.updateStaffsByServ(staff);
  }

  /** The worker is faster now. */
  eventStaffSkillProUp(_staffId: number): void {}

  /** None before the server has described the farm. */
  getLandArea(landId: number): LandArea | undefined {
    return this.areas.get(landId);
  }

  getAreaBlock(landId: number, blockId: number): BlockInfo | undefined {
    return this.getLandArea(landId)?.getBlock(blockId);
  }

  /** Animals get their place as soon as the player has the stars; fields wait for a tap. */
  autoUnlockBlockByStar(): void {
    for (const landId of [LandIds.Yutang, LandIds.Yangzhichang]) {
      const area = this.getLandArea(landId);
      if (!area) continue;
      for (const block of area.blocks.values()) this.sendUnlockBlock(landId, block);
      tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
    }
  }

  sendUnlockBlock(landId: number, block: BlockInfo): void {
    if (block.isUnlock() || !block.isCanUnlock()) return;
    this.network.sendCmdData(CMD.C2s_Map_Unlock_Block, { landId, id: block.id });
  }

  /** The first block where something can be planted. */
  findLandAreaBlock(landId: number): BlockInfo | undefined {
    const blocks = this.getLandArea(landId)?.blocks.values() ?? [];
    return [...blocks].find((block) => block.isUnlock() && !block.isHasCrop);
  }

  freshOutdoorBlocks(): void {}
}
