import { Logger } from '#cfw/Logger';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  dealOrderHandleType,
  doorWaiterRoleState,
  RoleType,
  taskTargetType,
} from '#game/definitions/farmDefine';
import { inLine } from './GuestRole';
import { StaffRole } from './StaffRole';

/** Of the usual time, where all that makes it faster would leave less than nothing. */
const leastFactor = 0.1;

/** Stands at the counter, and every few seconds decides for whoever is at the head of its line. */
export class DoorWaiterRole extends StaffRole {
  override state = doorWaiterRoleState.wait;
  override type = RoleType.doorWaiter;
  startWorkTimer = 0;
  /** May lie between two seconds. */
  nextWorkTimer = 0;

  override scheduleUpdate(interval = 1): void {
    super.scheduleUpdate(interval);
    this.working();
  }

  private working(): void {
    const hasGuests = this.getFirstGuy().length > 0;
    if (this.state === doorWaiterRoleState.wait) {
      if (hasGuests) this.startWork();
    } else if (this.sTime >= this.nextWorkTimer) {
      this.stopWork();
      this.dealOrder();
    } else if (!hasGuests) this.stopWork();
  }

  private startWork(): void {
    this.state = doorWaiterRoleState.working;
    this.startWorkTimer = this.sTime;
    this.resetWorkTime();
    this.emit(eEventMap.waiterStateFresh, this.hid);
  }

  stopWork(): void {
    this.state = doorWaiterRoleState.wait;
    this.startWorkTimer = 0;
    this.nextWorkTimer = 0;
    this.emit(eEventMap.waiterStateFresh, this.hid);
  }

  /** Reckons the end of its present work again. */
  resetWorkTime(): void {
    this.nextWorkTimer = this.startWorkTimer + this.getDealWorkTime();
  }

  getDealWorkTime(): number {
    const { func_open_actor_orderTime, actor_orderEffiUp } = gd.config.gameConfig;
    let factor = 1 - this.skillData.value3;
    if (gd.room.song.isSpeedUp && func_open_actor_orderTime) factor -= actor_orderEffiUp;
    return this.row.workTime * (factor < 0 ? leastFactor : factor);
  }

  /** The guests at the head of its line whom it serves together. */
  getFirstGuy(): string[] {
    const { lines } = gd.room;
    const line = lines.counter?.getNpcPosIndex(this.id) ?? -1;
    const guests = lines.getGuestLine(line)?.slice(0, lines.getDoorDealGuestLength(line)) ?? [];
    return guests.filter((guest) => inLine.includes(guest.state)).map(({ hid }) => hid);
  }

  private dealOrder(): void {
    for (const guest of this.getFirstGuy()) {
      const res = gd.room.door.dealGuestOrder(guest, dealOrderHandleType.doorWaiterAI);
      Logger.d('接待客人', guest, res);
      gd.task.addTaskPro2Serv(taskTargetType.TakeOrderAll);
      this.emit(eEventMap.doorWaiterDealOrderResult, { res, guest, hid: this.hid });
      gd.room.staffs.skills.onStaffSkillProUp(this, 1);
    }
  }
}
