import { gd } from '#game/data/DataDrive';
import { MapTool } from '#game/definitions/MapTool';

/** What each level of a place's facility brings, the first level first. */
export function effectsOf(place: number): number[] {
  return Object.values(gd.config.facility_desk)
    .filter((row) => row.position === place)
    .map(({ fa_buff }) => gd.config.facilityBuff[MapTool.getSingleArr(fa_buff)?.[0] ?? 0]?.value ?? 0);
}

export function levelOf(place: number): number {
  return gd.room.tableCave.findCaveByPid(place)?.level ?? 0;
}
