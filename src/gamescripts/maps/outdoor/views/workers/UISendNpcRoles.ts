/*
 * Refreshes the carriers of the lands and passes each movement on to the right one. A figure is
 * made when it is first asked for, so a movement can come before any refresh.
 */
import { gd } from '#game/data/DataDrive';
import type { NpcMove } from '#game/maps/outdoor/outdoorEvents';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { UIOutdoorBase } from '#game/maps/outdoor/views/UIOutdoorBase';
import type { PbLandSendRole } from './PbLandSendRole';

/** Places those who carry goods to the restaurant. */
export class UISendNpcRoles extends UIOutdoorBase {
  override freshActive(): void {
    this.comScheduleUpdate();
  }

  comScheduleUpdate(): void {
    // Object keys are strings, while lands are looked up by number.
    for (const landId of Object.keys(gd.config.outdoorMapData.send_people).map(Number)) {
      if (gd.map.outDoor.getLandArea(landId)?.sendNpc.isUnlock) this.roleOf(landId).freshActive();
    }
  }

  startMove(move: NpcMove): void {
    this.roleOf(move.landId).startMove(move);
  }

  private roleOf(landId: number): PbLandSendRole {
    const { outdoor, eOutDoorNewLayer } = MapActiveCtr;
    const layer = outdoor!.getChildLayer(eOutDoorNewLayer.NpcRole);
    const { create, obj } = MapActiveCtr.getCreateSendRole(landId, layer);
    // Only the land is set here; the place follows from `freshActive` or `startMove`.
    if (create) obj.landId = landId;
    return obj;
  }
}
