import { gd } from '#game/data/DataDrive';
import { decorateLinkType } from '#game/definitions/farmDefine';
import type { DecorateCave } from '#game/restaurant/facilities/DecorateCave';
import type { RoomCave } from '#game/restaurant/facilities/RoomCave';

/** The place whose look is being changed: a decoration's or a facility's. */
export function placeOf(pid: number): DecorateCave | RoomCave | null {
  const { tableCave } = gd.room;
  return tableCave.looks.cur_decorate_view_dtype === decorateLinkType.decorate
    ? tableCave.decorations.findDecorateByPid(pid)
    : tableCave.findCaveByPid(pid);
}
