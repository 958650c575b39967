/*
 * Ties each kind of position to the class that models it, for the compiler and at run time alike.
 * CaveOf and newCave read the same table, so an entry changed there changes both the type and the
 * object built.
 */
import { facilityCaveType } from '#game/definitions/farmDefine';
import { ActorTable } from './ActorTable';
import { PotTable } from './PotTable';
import { RestTable } from './RestTable';
import { RoomCave } from './RoomCave';
import { StaffRestPot } from './StaffRestPot';
import { TeaSellTable } from './TeaSellTable';

/** The kinds that are more than a place with posts. */
const classes = {
  [facilityCaveType.normalTable]: RestTable,
  [facilityCaveType.huoguoTable]: RestTable,
  [facilityCaveType.taocanTable]: RestTable,
  [facilityCaveType.buffet]: RestTable,
  [facilityCaveType.teaDrinkTable]: RestTable,
  [facilityCaveType.facilityItem]: PotTable,
  [facilityCaveType.actorTable]: ActorTable,
  [facilityCaveType.hearth_teaSell]: TeaSellTable,
  [facilityCaveType.staffRestPot]: StaffRestPot,
} as const satisfies Partial<Record<facilityCaveType, new () => RoomCave>>;

type Classes = typeof classes;

export type CaveOf<Kind extends facilityCaveType> = Kind extends keyof Classes
  ? InstanceType<Classes[Kind]>
  : RoomCave;

/**
 * The cast lets a kind without an entry, such as hearthCut, index the table and fall back to a
 * plain RoomCave. Its pid stays 0 until init runs.
 */
export const newCave = (kind: facilityCaveType): RoomCave =>
  new ((classes as Partial<Record<facilityCaveType, new () => RoomCave>>)[kind] ?? RoomCave)();
