import { gd } from '#game/data/DataDrive';
import type { MassifBlock } from '#protocol';
import { BlockInfo } from './BlockInfo';
import { OutDoorNpc } from './OutDoorNpc';

/** One of the farm's lands with its blocks. */
export class LandArea {
  readonly blocks = new Map<number, BlockInfo>();

  constructor(
    blocks: readonly MassifBlock[],
    /** Who harvests and who carries; 0: nobody. */
    public role_ids: number[] = [],
    readonly landId = 0,
  ) {
    for (const block of blocks) this.setBlock(block);
  }

  get allblockCount(): number {
    return this.blocks.size;
  }

  get unlockBlockCount(): number {
    return [...this.blocks.values()].filter((block) => block.isUnlock()).length;
  }

  getBlock(blockId: number): BlockInfo | undefined {
    return this.blocks.get(blockId);
  }

  setBlock(block: MassifBlock): void {
    this.blocks.set(block.id, new BlockInfo(block, this.landId));
  }

  get canUseBlockCount(): number {
    return [...this.blocks.values()].filter((block) => block.isUnlock() && !block.isHasCrop).length;
  }
  /** The first locked block, 0 for none. */
  get nextBlockId(): number {
    return [...this.blocks.values()].find((block) => !block.isUnlock())?.id ?? 0;
  }
  get nextBlockUnlcokStar(): number {
    return gd.config.getGrid(this.nextBlockId)?.unlockStar ?? 0;
  }

  get gainNpc(): OutDoorNpc {
    return new OutDoorNpc(this.role_ids[0] ?? 0);
  }
  get sendNpc(): OutDoorNpc {
    return new OutDoorNpc(this.role_ids[1] ?? 0);
  }
}
