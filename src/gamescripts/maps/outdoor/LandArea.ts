import type { MassifBlock } from '#protocol';
import { BlockInfo } from './BlockInfo';

/** One of the farm's lands with its blocks. */
export class LandArea {
  readonly blocks = new Map<number, BlockInfo>();

  constructor(
    blocks: readonly MassifBlock[],
    /** Who harvests and who carries; 0: nobody. */
    public role_ids: number[] = [],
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
    this.blocks.set(block.id, new BlockInfo(block));
  }
}
