import { gd } from '#game/data/DataDrive';
import { CMD, type MassifBlock } from '#protocol';
import type { Good } from '../../definitions/MapTool';

/** One block of a land, as the server last described it. */
export class BlockInfo {
  constructor(
    public m_info: MassifBlock,
    readonly landId = 0,
  ) {}

  /** What a seed yields. */
  static getProdcuts(seedId: number): Good[] {
    const seed = gd.config.getSeed(seedId);
    if (!seed) return [];
    const { product_1, value_1, product_2, value_2, product_3, value_3 } = seed;
    const pairs = [
      { id: product_1, num: value_1 },
      { id: product_2, num: value_2 },
      { id: product_3, num: value_3 },
    ];
    return pairs.filter(({ id, num }) => id && num);
  }

  get id(): number {
    return this.m_info.id;
  }

  /** The seed that grows here; 0 for none. */
  get cropid(): number {
    return this.m_info.cropid;
  }

  isUnlock(): boolean {
    return this.m_info.isUnlock;
  }

  isCanUnlock(): boolean {
    return gd.player.stars >= (gd.config.getGrid(this.id)?.unlockStar ?? 0);
  }

  setIsUnlock(): void {
    this.m_info.isUnlock = true;
  }

  get cfgSeed() {
    return gd.config.getSeed(this.cropid);
  }
  get unlockStar(): number {
    return gd.config.getGrid(this.id)?.unlockStar ?? 0;
  }
  get isHasCrop(): boolean {
    return this.cropid > 0;
  }
  get cropSurTime(): number {
    return Math.max(0, this.m_info.endTm - gd.map.outDoor.network.serverTime);
  }
  get cropProgress(): number {
    const time = this.cfgSeed?.time ?? 1;
    return (time - this.cropSurTime) / time;
  }
  get isCanHarvest(): boolean {
    return this.isHasCrop && this.cropSurTime === 0;
  }

  fresh(): void {}

  netHarvestProduct(): void {
    if (!this.isUnlock() || !this.isCanHarvest) return;
    gd.map.outDoor.network.sendCmdData(CMD.C2s_Harvest_product, { landId: this.landId, blockId: this.id });
  }
  netUnlockBlock(): void {
    gd.map.outDoor.sendUnlockBlock(this.landId, this);
  }
}
