/*
 * Checks the player's actions on single plots and turns them into requests to the server. Planting
 * is the only one that changes a plot before the answer comes; the others just send. The lands are
 * looked up in a map that the owner fills later.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { ModelPart } from '#game/data/ModelPart';
import { GlobalMgr } from '#globals/GlobalMgr';
import { CMD } from '#protocol';
import type { LandArea } from './LandArea';

/** What the player does with the farm's plots. */
export class FarmPlots extends ModelPart {
  constructor(private readonly areas: ReadonlyMap<number, LandArea>) {
    super();
  }

  /** Plants a seed; what grows there makes way. The map shows it at once. */
  sendPlatSeed(landId: number, blockId: number, seedId: number): void {
    const area = this.areas.get(landId);
    const block = area?.getBlock(blockId);
    if (!block) return;
    // A plot without a crop but with a start time is reset first; this call plants nothing.
    if (!block.isHasCrop && block.startTime > 0) this.sendResetBlock(landId, blockId);
    else if (block.cropid === seedId) GlobalMgr.showToast(i18nMgr.getCfgTxt('toast_0003'));
    else {
      // Read before `setTempPlantInfo`, which writes the new seed into the plot and would make
      // this true every time.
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
    const block = this.areas.get(landId)?.getBlock(blockId);
    // `LandArea` asks this for all its plots, so those already open or short of stars drop out
    // silently here.
    if (!block || block.isUnlock || !block.isCanUnlock) return;
    this.network.sendCmdData(CMD.C2s_Map_Unlock_Block, { landId, id: blockId });
  }
  sendHarvestProduct(landId: number, blockId: number): void {
    this.network.sendCmdData(CMD.C2s_Harvest_product, { landId, blockId });
  }
  /** The worker brings in all that is ripe. */
  sendHarvestProductBatch(landId: number): void {
    this.network.sendCmdData(CMD.C2s_Harvest_product_npc, { landId });
  }
}
