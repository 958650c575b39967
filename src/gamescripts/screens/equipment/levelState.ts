import { gd } from '#game/data/DataDrive';
import { facilityCaveType } from '#game/definitions/farmDefine';

/** What the player can do with a level of a facility. */
export enum LevelState {
  /** The stars don't reach it. */
  locked = 0,
  buyable = 1,
  owned = 2,
  inUse = 3,
}

export type Desk = (typeof gd.config.facility_desk)[number];

export function stateOf({ id, position, deskLevel, unlocktStar }: Desk): LevelState {
  const cave = gd.room.tableCave.findCaveByPid(position);
  const level = cave?.level ?? 0;
  const isClosedSpot = cave?.ptype === facilityCaveType.facilityItem && level <= 0;
  if (gd.player.stars < unlocktStar) return LevelState.locked;
  if (isClosedSpot || deskLevel > level) return LevelState.buyable;
  return cave?.showId === id ? LevelState.inUse : LevelState.owned;
}
