/*
 * Finds out what the staff at work are doing, and takes them off it when an order is gone. Nothing
 * is stored here: each look-up filters the shared Roster by type and state, so an answer holds
 * only for the moment. Staff who are not at work are neither found nor changed.
 */
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  cleanWaiterRoleState,
  cookRoleState,
  doorWaiterRoleState,
  drumPlayerState,
  type facilityCaveType,
  RoleType,
  waiterRoleState,
} from '#game/definitions/farmDefine';
import type { CookRole } from '#game/restaurant/roles/CookRole';
import type { Roster } from './Roster';

/**
 * A cook in cookingStop is not free: the dish is still in hand.
 */
const isFree = ({ state }: CookRole): boolean => state === cookRoleState.wait;

/** What those at work are doing right now. */
export class Jobs extends ModelPart {
  constructor(private readonly roster: Roster) {
    super();
  }

  /** Who cooks at this kind of hearth: somebody free, or with `alsoBusy` anybody. */
  getWorkingCookByCookType(kind: facilityCaveType, alsoBusy = false): CookRole | null {
    const cooks = this.roster
      .ofType(RoleType.cook)
      .filter(({ id }) => gd.config.getStaffCookInfo(id).workType === kind);
    // With `alsoBusy` the busy cook of lowest id steps in, as the roster is sorted. Null then
    // means that nobody at work cooks at this hearth.
    return cooks.find(isFree) ?? (alsoBusy ? (cooks[0] ?? null) : null);
  }

  getCookBySubOrder(hid: string): CookRole | null {
    const cooks = this.roster.ofType(RoleType.cook);
    // Free cooks are passed over, even if cookingOrder still names a dish.
    return cooks.find((cook) => !isFree(cook) && cook.cookingOrder?.hid === hid) ?? null;
  }

  /** Where cleaners are at work, or on their way to it. */
  get tablesBeingCleaned(): (number | undefined)[] {
    const cleaners = this.roster.ofType(RoleType.cleanWaiter, [cleanWaiterRoleState.cleaning]);
    return cleaners.map(({ workOnTable }) => workOnTable);
  }

  checkPlayDrum(): boolean {
    return this.roster.ofType(RoleType.drumPlayer, [drumPlayerState.play]).length > 0;
  }

  /** The order is gone: nobody cooks or carries for it any more. */
  clearStaffJobByOrder(orderHid: string): void {
    const { cook: cooking, cookingStop } = cookRoleState;
    for (const cook of this.roster.ofType(RoleType.cook, [cooking, cookingStop])) {
      const dish = cook.cookingOrder;
      // A cook may also be busy with something other than a SubOrder; such work belongs to no
      // guest's order and goes on.
      if (dish?.orderName === 'SubOrder' && dish.rootOrder === orderHid) cook.leaveWork();
    }
    const { goGetFood, goGiveFood } = waiterRoleState;
    for (const waiter of this.roster.ofType(RoleType.waiter, [goGetFood, goGiveFood])) {
      if (waiter.sendingOrder?.hid !== orderHid) continue;
      waiter.leaveWork();
      waiter.goMyPoint();
      // Told last, when the waiter has already left the work and been sent back.
      this.emitCenterEvent(eEventMap.waiterStateFresh, waiter.hid);
    }
  }

  // The song begins or ends

  resetWaiterSpeed(): void {
    for (const waiter of this.roster.ofType(RoleType.waiter)) waiter.resetSpeed();
  }

  resetCookTime(): void {
    // Cooks in cookingStop are left alone; only a dish in progress is timed afresh.
    for (const cook of this.roster.ofType(RoleType.cook, [cookRoleState.cook])) cook.resetCookTime();
  }

  resetOrderTime(): void {
    const busy = this.roster.ofType(RoleType.doorWaiter, [doorWaiterRoleState.working]);
    for (const doorWaiter of busy) doorWaiter.resetWorkTime();
  }
}
