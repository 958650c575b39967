import type { SyncProductInfo } from '#game/data/config/SyncProductInfo';
import { gd } from '#game/data/DataDrive';
import type { Production_line } from '#protocol';

/** One of the workshop's lines: what it works on, and how far it is. */
export class WorkShpProductionLine {
  constructor(private readonly m_info: Production_line) {}

  /** The product that goes in. */
  get recipe_id(): number {
    return this.m_info.recipe_id;
  }
  get order_num(): number {
    return this.m_info.order_num;
  }
  get complete(): number {
    return this.m_info.complete;
  }
  get hammer_time(): number {
    return this.m_info.hammer_time;
  }
  get hammer_duration(): number {
    return this.m_info.hammer_duration;
  }
  /** What comes out. */
  get m_syncInfo(): SyncProductInfo {
    return gd.config.getProdcut2SyncInfo(this.recipe_id);
  }
  /** Whose warehouse has what goes in. */
  get recipeLandId(): number {
    return gd.config.package[this.recipe_id]!.farmType;
  }

  private get now(): number {
    return gd.map.outDoor.network.serverTime;
  }
  /** Seconds left of the unit in work. */
  get oneSurplusTime(): number {
    const { start_time, update_time, duration } = this.m_info;
    const whole = this.isAddSpeed ? this.hammer_duration : duration;
    // The game's clock may be a little behind the server's.
    const spent = Math.max(0, this.now - (start_time + update_time));
    return Math.max(0, whole - spent);
  }
  /** Seconds that the hammers still help; none when 0 or less. */
  get addSurplusSpeedTime(): number {
    return this.hammer_time - this.now;
  }
  get isAddSpeed(): boolean {
    return this.addSurplusSpeedTime > 0;
  }

  get isHasOrder(): boolean {
    return this.complete < this.order_num;
  }
  get isLackMater(): boolean {
    return this.order_num === 0;
  }
  /** Where the miller finds what the line waits for. */
  get lackInfo(): Need | undefined {
    const { recipeLandId: landId, recipe_id } = this;
    const isThere = gd.map.outDoor.getLandArea(landId)?.isHasGood(recipe_id);
    return this.isLackMater && isThere ? { landId, recipe_id } : undefined;
  }
  /** It waits for what isn't there. */
  get isStoreLackMater(): boolean {
    return this.isLackMater && !this.lackInfo;
  }
}

export interface Need {
  landId: number;
  recipe_id: number;
}
