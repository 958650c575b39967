/*
 * Turns a RoleType into a fresh role object by way of one table from type to class. The table
 * serves twice: makeStaff reads it at run time, and StaffOf derives the matching instance type
 * from it, so a new entry changes both. Types without an entry become a plain StaffRole.
 */
import { RoleType } from '#game/definitions/farmDefine';
import { Actor } from '#game/restaurant/roles/Actor';
import { CleanWaiterRole } from '#game/restaurant/roles/CleanWaiterRole';
import { CookRole } from '#game/restaurant/roles/CookRole';
import { Researcher, TeaSeller } from '#game/restaurant/roles/counterStaff';
import { DoorWaiterRole } from '#game/restaurant/roles/DoorWaiterRole';
import { DrumPlayerRole } from '#game/restaurant/roles/DrumPlayerRole';
import { HearthBowlRole, HearthCutRole, HearthWashRole } from '#game/restaurant/roles/hearthHelpers';
import { StaffRole } from '#game/restaurant/roles/StaffRole';
import { WaiterRole } from '#game/restaurant/roles/WaiterRole';

/**
 * Here `satisfies` checks the entries without widening them; a plain annotation would lose the
 * exact classes that StaffOf needs.
 */
const classes = {
  [RoleType.cook]: CookRole,
  [RoleType.waiter]: WaiterRole,
  [RoleType.doorWaiter]: DoorWaiterRole,
  [RoleType.cleanWaiter]: CleanWaiterRole,
  [RoleType.drumPlayer]: DrumPlayerRole,
  [RoleType.hearthCut]: HearthCutRole,
  [RoleType.hearthBowl]: HearthBowlRole,
  [RoleType.hearthWash]: HearthWashRole,
  [RoleType.actor]: Actor,
  [RoleType.teaSeller]: TeaSeller,
  [RoleType.researcher]: Researcher,
} as const satisfies Partial<Record<RoleType, new () => StaffRole>>;

type Classes = typeof classes;

export type StaffOf<Type extends RoleType> = Type extends keyof Classes
  ? InstanceType<Classes[Type]>
  : StaffRole;

/** The farm's workers have no behaviour in the restaurant. */
export function makeStaff(type: RoleType): StaffRole {
  const role = new ((classes as Partial<Record<RoleType, new () => StaffRole>>)[type] ?? StaffRole)();
  // Constructors get no arguments, so they can't depend on the type assigned here.
  role.type = type;
  return role;
}
