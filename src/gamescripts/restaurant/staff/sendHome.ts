/*
 * Takes a member out of whatever it was doing and leaves it at home without a seat, a post or a
 * walk. What every role shares is reset first, then what belongs to its class: cooks and waiters
 * hand an unfinished order back to gd.room, cleaners lose their area and skill state, actors go
 * idle. leaveDish and leaveOrder can also be called alone, and do nothing for somebody who is
 * already waiting.
 */
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '../../definitions/eEventMap';
import {
  actorState,
  cleanActionState,
  cleanWaiterRoleState,
  cookRoleState,
  mapModelType,
  skillStateClean,
  staffRestState,
  waiterRoleState,
} from '../../definitions/farmDefine';
import { Actor } from '../roles/Actor';
import { CleanWaiterRole } from '../roles/CleanWaiterRole';
import { CookRole } from '../roles/CookRole';
import type { StaffRole } from '../roles/StaffRole';
import { WaiterRole } from '../roles/WaiterRole';

/** The server knows of no work for the member: it is at home, and others do what it has left undone. */
export function sendHome(role: StaffRole): void {
  role.freeRestSeat();
  role.resetState = staffRestState.inHome;
  role.cleanPosInfo();
  role.cleanWalkInfo();
  role.skillData.skillOn = false;
  EventCenter.instance.emit(eEventMap.hideRestStaffRole, role.hid);
  role.inMapType = mapModelType.room;
  if (role instanceof CookRole) leaveDish(role);
  else if (role instanceof WaiterRole) {
    // In giveFoodOver the order isn't handed back, and both the state and sendingOrder stay as
    // they are.
    if (role.state !== waiterRoleState.giveFoodOver) leaveOrder(role);
  } else if (role instanceof CleanWaiterRole) stopCleaning(role);
  else if (role instanceof Actor) {
    gd.room.popular.noSpeedUp();
    role.state = actorState.idle;
  }
}

/** Another cook takes the dish. */
export function leaveDish(cook: CookRole): void {
  if (cook.state === cookRoleState.wait) return;
  // The order goes back before the field is cleared, as the field is what names it.
  if (cook.cookingOrder) gd.room.cookLeaveSubOrder(cook.cookingOrder);
  cook.cookingOrder = undefined;
  cook.state = cookRoleState.wait;
}

/** Another waiter takes the order. */
export function leaveOrder(waiter: WaiterRole): void {
  if (waiter.state === waiterRoleState.wait) return;
  if (waiter.sendingOrder) gd.room.waiterLeaveOrder(waiter.sendingOrder);
  waiter.sendingOrder = undefined;
  waiter.state = waiterRoleState.wait;
}

function stopCleaning(cleaner: CleanWaiterRole): void {
  cleaner.workArea = undefined;
  cleaner.moveSpeed = cleaner.baseSpeed;
  cleaner.actionState = cleanActionState.ideal;
  cleaner.clearWorkState();
  cleaner.nextSkillStateTimer = undefined;
  cleaner.skillState_clean = skillStateClean.ideal;
  cleaner.state = cleanWaiterRoleState.wait;
}
