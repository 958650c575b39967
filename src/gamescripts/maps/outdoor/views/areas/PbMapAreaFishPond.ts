/*
 * Adds a decoration to the common area: an idling skeleton from the pool, hung on nLeafs. The
 * animals are left wholly to the base class.
 */
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { PoolMgr } from '#cfw/PoolMgr';
import { type Node, type Point, part } from '#engine';
import { GameMacro } from '#game/definitions/GameMacro';
import { PbMapAreaCommon } from './PbMapAreaCommon';

/** The fish pond, with its lotus leaves. */
export class PbMapAreaFishPond extends PbMapAreaCommon {
  readonly landNumber = GameMacro.LandIds.Yutang;
  @part() nLeafs!: Node;
  private m_spineHeye: PbPublicSpine | undefined;

  override setData(data: { p: Point; mapdata: Readonly<Record<string, Point>> }): void {
    super.setData(data);
    // A second setData moves the area and renews its slots, but must not fetch another skeleton.
    if (this.m_spineHeye) return;
    this.m_spineHeye = PoolMgr.instance.getPublicSpine(this.nLeafs).get(PbPublicSpine)!;
    this.m_spineHeye.setupUi();
    this.m_spineHeye.setSkeleton(GameMacro.resSpineOutDoorUrl('bl_3_heye'), 'idle');
  }
}
