import { facilityCaveType } from './facilities';
import { RoleType } from './roles';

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

/** `type` of the staff skills (`bSkill`) that the game acts on. */
export enum staffSkillType {
  cook_zhu_time = 1,
  cook_chao_time = 2,
  cook_kao_time = 3,
  cook_zheng_time = 4,
  /** Of those who see to the bowls: the names of this and the next are each other's. */
  cut_dish = 5,
  /** Of those who cut. */
  wash_bowl = 6,
  order_speed_up = 7,
  clean_speed_up = 8,
  sendFood_speed_up = 9,
  drumPlay = 18,
}

/** `type` of the staff talents (`aSkill`). */
export enum staffAskillType {
  getMoreMoneyAfterEat = 1,
  checkGuestRequest = 2,
  getMoreMoneyByCleanTable = 3,
  getGoodsMoreByTimes = 4,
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
