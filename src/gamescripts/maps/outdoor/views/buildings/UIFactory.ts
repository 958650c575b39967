/*
 * Shows the unlocked workshop while its place is seen and gives it back otherwise. The worker is
 * handled apart from that: the scheduled call refreshes it and startMove sends it walking, both
 * through one getter.
 */
import { gd } from '#game/data/DataDrive';
import type { NpcMove } from '#game/maps/outdoor/outdoorEvents';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';
import type { PbFactoryRole } from '#game/maps/outdoor/views/workers/PbFactoryRole';

/** Places the workshop and who works there. */
export class UIFactory extends UIOutdoorBase {
  private get layer() {
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    return outdoor!.getChildLayer(eOutDoorNewLayer.Factory);
  }

  override freshActive(): void {
    const { factory1 } = gd.config.outdoorMapData;
    const { isInit, workshop } = gd.map.outDoor;
    if (!isInit || !factory1 || !workshop.factory1.isUnLock) return;
    if (!MapActiveCtr.isSeen(factory1)) {
      MapActiveCtr.recoveryFactory();
      return;
    }
    const { create, obj } = MapActiveCtr.getCreateFactory(this.layer);
    if (create) obj.setData(factory1);
    // Done for an existing view too, so that a changed look of the workshop is taken over.
    obj.freshActive();
  }

  comScheduleUpdate(): void {
    const { npc } = gd.map.outDoor.workshop.factory1;
    // A worker on its way is left alone, and one that isn't unlocked is not even created, since
    // asking for it would do that.
    if (npc.isUnlock && !npc.move.isMoving) this.worker.freshActive();
  }

  startMove(move: NpcMove): void {
    this.worker.startMove(move);
  }

  /** Drawn behind the building. */
  private get worker(): PbFactoryRole {
    // Reading this property creates the worker if there is none yet. Its depth is set just that
    // once.
    const { create, obj } = MapActiveCtr.getCreateFactoryRole('factory_npc', this.layer);
    if (create) obj.setZindex(0);
    return obj;
  }
}
