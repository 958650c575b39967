import { facilityCaveType } from '#content/tables/places/facilityKinds';
import { RoleType } from '#content/tables/staff/kinds';

/** `state` of a staff record of the server. */
export enum staffWorkState {
  working = 1,
  noWork = 2,
  /** Hired and on the way. */
  coming = 3,
  rest = 4,
}

/** The round of an idle staff member. */
export enum staffRestState {
  inHome = 1,
  /** On the way to a seat of a rest spot. */
  goOutPoint = 2,
  rest = 3,
  backHome = 4,
  /** Newly hired, on the way to the staff home. */
  onHireGoHome = 5,
}

/** The facilities that a kind of staff can work at. Which hearth is a cook's own says `workType` of its row. */
export const staffWorkFacilityMap: Readonly<Partial<Record<RoleType, readonly facilityCaveType[]>>> = {
  [RoleType.cook]: [
    facilityCaveType.hearth_zhu,
    facilityCaveType.hearth_kao,
    facilityCaveType.hearth_chao,
    facilityCaveType.hearth_zheng,
    facilityCaveType.hearth_teaMake,
  ],
  [RoleType.waiter]: [facilityCaveType.waiterTable],
  [RoleType.doorWaiter]: [facilityCaveType.barTable],
  [RoleType.cleanWaiter]: [facilityCaveType.cleanTable],
  [RoleType.drumPlayer]: [facilityCaveType.drum],
  [RoleType.hearthCut]: [facilityCaveType.hearthCut],
  [RoleType.hearthWash]: [facilityCaveType.hearthWash],
  [RoleType.hearthBowl]: [facilityCaveType.hearthBowl],
  [RoleType.actor]: [facilityCaveType.actorTable],
  [RoleType.teaSeller]: [facilityCaveType.hearth_teaSell],
  [RoleType.researcher]: [facilityCaveType.researchTable],
  [RoleType.factory_man]: [facilityCaveType.hearth_mian],
};
