import { gd } from '#game/data/DataDrive';
import type { MassifBlock } from '#protocol';

/** One block of a land, as the server last described it. */
export class BlockInfo {
  constructor(public m_info: MassifBlock) {}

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
}
