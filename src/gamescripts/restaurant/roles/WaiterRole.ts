/*
 * Takes one order at a time from the pass to its table, as a small state machine. `sendOrder`
 * starts the walk to the pass; each later call of `waiterBehv` moves the state on, from
 * `goGetFood` through `goGiveFood` to `giveFoodOver`, and sends the waiter to its next point.
 * `putDown` makes it free again. The walking speed is worked out anew in every `scheduleUpdate`,
 * from the base speed that `resetByServ` has stored.
 */
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { facilityBuffType, RoleType, waiterRoleState } from '#game/definitions/farmDefine';
import type { Order } from '#game/restaurant/orders/Order';
import type { StaffInfo } from '#protocol';
import { StaffRole } from './StaffRole';

/** Fetches the dishes of an order at the pass and carries them to the table. */
export class WaiterRole extends StaffRole {
  override state = waiterRoleState.wait;
  override type = RoleType.waiter;
  baseSpeed = 0;
  sendingOrder: Order | undefined;

  override resetByServ(record: StaffInfo): void {
    super.resetByServ(record);
    this.baseSpeed = this.row.workSpeed;
    // Must come last: it reads the base speed set just above and the skill values filled in by the
    // parent.
    this.checkSpeed();
  }

  sendOrder(order: Order): void {
    this.state = waiterRoleState.goGetFood;
    this.sendingOrder = order;
    const { getFoodPoint } = gd.mapmgr!.points;
    if (getFoodPoint) this.goPoint(getFoodPoint);
    gd.room.staffs.skills.onStaffSkillProUp(this, 1);
  }

  private sendFood(): void {
    const order = this.sendingOrder!;
    this.state = waiterRoleState.goGiveFood;
    // The order is told when the food leaves the pass, not when it reaches the table.
    order.sendToGuest();
    const point = gd.mapmgr!.points.getGiveFoodPointBySeatId(order.guestTableIds[0] ?? '');
    if (point) this.goPoint(point);
  }

  /** Another waiter takes the order, unless it is at its table already. */
  override leaveWork(): void {
    if (this.state === waiterRoleState.giveFoodOver) return;
    if (this.sendingOrder) gd.room.service.waiterLeaveOrder(this.sendingOrder);
    this.putDown();
  }

  /** Is free for the next order. */
  putDown(): void {
    this.sendingOrder = undefined;
    this.state = waiterRoleState.wait;
  }

  override waiterBehv(): void {
    // `giveFoodOver` has no case, so a call in that state changes nothing.
    switch (this.state) {
      case waiterRoleState.wait:
        this.emit(eEventMap.waiterRestFresh, this.hid);
        break;
      case waiterRoleState.goGetFood:
        this.sendFood();
        this.emit(eEventMap.takeOrderAway, this.sendingOrder!.hid);
        this.emit(eEventMap.waiterStateFresh, this.hid);
        break;
      case waiterRoleState.goGiveFood:
        this.state = waiterRoleState.giveFoodOver;
        this.emit(eEventMap.waiterStateFresh, this.hid);
        this.goMyPoint();
        gd.room.service.checkWaiterGiveDoneFood();
    }
  }

  override scheduleUpdate(interval = 1): void {
    super.scheduleUpdate(interval);
    this.checkSpeed();
  }

  checkSpeed(): void {
    const { func_open_actor_waiterMove, actor_waiterSpeedUp } = gd.config.gameConfig;
    let factor = 1 + this.effectOfPost(facilityBuffType.waiterMoveSpeedUp);
    if (this.skillData.skillOn) factor += this.skillData.value2;
    if (gd.room.song.isSpeedUp && func_open_actor_waiterMove) factor += actor_waiterSpeedUp;
    // Bonuses are added up before they multiply: a skill of 0.5 and a song bonus of 2 give 1 + 0.5
    // + 2 = 3.5 times the base speed. A negative sum ends at 0.
    this.moveSpeed = Math.max(0, this.baseSpeed * factor);
  }

  resetSpeed(): void {
    this.checkSpeed();
  }
}
