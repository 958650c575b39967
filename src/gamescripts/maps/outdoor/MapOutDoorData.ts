import { gd } from '#game/data/DataDrive';
import { FrameBase } from '#game/data/FrameBase';
import { tellScreens } from '#game/data/tellScreens';
import type { ServerMessage } from '#loading/network/ServerMessage';
import { CMD, type LandAreaInfo } from '#protocol';
import { eEventMapBag } from '../../definitions/EventBagId';
import { GameMacro } from '../../definitions/GameMacro';
import type { BlockInfo } from './BlockInfo';
import { LandArea } from './LandArea';
import { OutDoorWorkShop } from './OutDoorWorkShop';

const { LandIds } = GameMacro;

/** The farm: its four lands and the workshop. */
export class MapOutDoorData extends FrameBase {
  readonly workshop = new OutDoorWorkShop();
  private areas = new Map<number, LandArea>();

  sendGetOutDoorInfo(): void {
    this.network.sendCmdData(CMD.C2s_Get_Map_OutDoor_info);
  }

  override cnetDealBufferMessage(message: ServerMessage): void {
    super.cnetDealBufferMessage(message);
    this.workshop.cnetDealBufferMessage(message);
    const { cmd, data } = message;
    if (cmd === CMD.C2s_Rsp_Get_Map_OutDoor_info) this.receiveLands(data.landAreaInfos);
    else if (cmd === CMD.C2s_Rsp_Map_Unlock_Block && data.result === 0) {
      this.getAreaBlock(data.landId, data.id)?.setIsUnlock();
      tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
    }
  }

  private receiveLands(lands: readonly LandAreaInfo[]): void {
    this.areas = new Map(lands.map(({ id, blocks }) => [id, new LandArea(blocks)]));
    this.autoUnlockBlockByStar();
    gd.addStep();
  }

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
}
