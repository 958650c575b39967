import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { gd } from '#game/data/DataDrive';
import type { Good } from '#game/definitions/MapTool';
import type { LandAreaInfo, MassifBlock } from '#protocol';
import { BlockInfo } from './BlockInfo';
import { GainNpcRole } from './npcs/GainNpcRole';
import { SendNpcRole } from './npcs/SendNpcRole';

/** One of the farm's lands: its plots, its warehouse, and the two who work there. */
export class LandArea extends BaseNoOnLoadMgr {
  /** By ascending id. */
  readonly blocks = new Map<number, BlockInfo>();
  /** Who harvests and who carries; 0: nobody. */
  role_ids: number[] = [0, 0];
  readonly gainNpc = new GainNpcRole();
  readonly sendNpc = new SendNpcRole();
  private readonly m_store = new Map<number, Good>();

  constructor(readonly landId: number) {
    super();
    this.gainNpc.landId = landId;
    this.sendNpc.landId = landId;
  }

  /** Takes the server's description. Whoever works there already goes on with it. */
  setInfo({ role_ids, store, blocks }: LandAreaInfo): void {
    this.setRoleIds(role_ids);
    this.setStore(store, true);
    this.blocks.clear();
    for (const block of [...blocks].sort((a, b) => a.id - b.id)) {
      this.blocks.set(block.id, new BlockInfo(block, this.landId));
    }
    this.gainNpc.clearTasks();
    this.reAnsyBlocks();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.gainNpc.destroy();
    this.sendNpc.destroy();
  }

  setRoleIds(roleIds = this.role_ids): void {
    this.role_ids = roleIds;
    this.gainNpc.setRoleId(roleIds[0] ?? 0);
    this.sendNpc.setRoleId(roleIds[1] ?? 0);
  }

  // Plots

  private get list(): BlockInfo[] {
    return [...this.blocks.values()];
  }
  getBlock(blockId: number): BlockInfo | undefined {
    return this.blocks.get(blockId);
  }
  setBlock(block: MassifBlock): void {
    this.getBlock(block.id)?.setInfo(block);
  }
  freshBlocks(): void {
    for (const block of this.list) block.fresh();
  }

  get allblockCount(): number {
    return this.blocks.size;
  }
  get unlockBlockCount(): number {
    return this.list.filter(({ isUnlock }) => isUnlock).length;
  }
  /** Where something can be planted. */
  get canUseBlockCount(): number {
    return this.list.filter(({ isUnlock, isHasCrop }) => isUnlock && !isHasCrop).length;
  }
  /** The first locked plot, 0 for none. */
  get nextBlockId(): number {
    return this.list.find(({ isUnlock }) => !isUnlock)?.id ?? 0;
  }
  get nextBlockUnlcokStar(): number {
    return gd.config.getGrid(this.nextBlockId)?.unlockStar ?? 0;
  }
  /** On how many plots a seed grows. */
  getHadPlantIdNum(seedId: number): number {
    return this.list.filter(({ isUnlock, cropid }) => isUnlock && cropid === seedId).length;
  }

  /** Reports how much is planted. */
  reAnsyBlocks(): void {
    gd.trackEvent.farmUnlock(this.landId, this.unlockBlockCount - this.canUseBlockCount);
  }

  /** As soon as the stars are there. */
  autoUnlockBlockByStar(): void {
    for (const block of this.list) block.netUnlockBlock();
  }

  /** Has the worker's harvest brought in, if anything is ripe. */
  harvestBatch(): void {
    if (this.list.some(({ isCanHarvest }) => isCanHarvest)) {
      gd.map.outDoor.plots.sendHarvestProductBatch(this.landId);
    }
  }

  // The warehouse

  get store(): Good[] {
    return [...this.m_store.values()];
  }

  /** Takes new totals; 0 for what is used up. With `replaces` there is nothing else. */
  setStore(totals: readonly Good[], replaces = false): void {
    if (replaces) this.m_store.clear();
    for (const { id, num } of totals) {
      if (num > 0) this.m_store.set(id, { id, num });
      else this.m_store.delete(id);
    }
  }

  isHasGood(id: number): boolean {
    return this.m_store.has(id);
  }

  /** As much of a good as can be taken along. */
  getLackGood(id: number, most: number): Good | undefined {
    const good = this.m_store.get(id);
    return good && { id, num: Math.min(most, good.num) };
  }

  // Each second and each frame, as the farm calls it

  c_scheduleUpdate(): void {
    this.gainNpc.c_scheduleUpdate();
    this.sendNpc.c_scheduleUpdate();
  }
  c_scheduleFrame(dt: number): void {
    this.sendNpc.c_scheduleFrame(dt);
  }
}
