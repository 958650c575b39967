import { ModelPart } from '#game/data/ModelPart';
import { eEventMap } from '#game/definitions/eEventMap';
import { farmDefine, guestRoleState, type mapModelType, orderStateType } from '#game/definitions/farmDefine';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import { RestTable } from '#game/restaurant/facilities/RestTable';
import type { Order } from '#game/restaurant/orders/Order';
import { GuestRole } from '#game/restaurant/roles/GuestRole';
import type { GuestInfo } from '#protocol';

const { eating, drinking, waitEat, waitOthers, waitSendFood } = guestRoleState;
/** The food isn't ready. */
const inKitchen: readonly orderStateType[] = [
  orderStateType.wait,
  orderStateType.cooking,
  orderStateType.cookingStop,
];

/** Companions who still walk in, one after the other. */
interface Followers {
  waitFactor: number;
  line: string[];
}

/** The guests of all groups, from the street until they are gone, and the seats that they hold. */
export class Guests extends ModelPart {
  /** By their hids, in the order in which they came. */
  readonly allRoles = new Map<string, GuestRole>();
  private readonly othersLine = new Map<string, Followers>();

  constructor(private readonly tableCave: PositionMgr) {
    super();
  }

  /** A group comes to the street. */
  add(order: Order, group: readonly GuestInfo[]): void {
    for (const { id, hid } of group) {
      const guest = Object.assign(new GuestRole(), { id, hid, eatingOrder: order });
      this.allRoles.set(hid, guest);
    }
  }

  getRoleByHid(hid: string): GuestRole | undefined {
    return this.allRoles.get(hid);
  }
  getAllGuestsInMap(map: mapModelType): GuestRole[] {
    return [...this.allRoles.values()].filter(({ inMapType }) => inMapType === map);
  }
  getGuestRoleByTableHid(seatHid: string): GuestRole | undefined {
    return [...this.allRoles.values()].find((guest) => guest.seatHid === seatHid);
  }

  cleanGuest(guest: GuestRole): void {
    if (this.allRoles.get(guest.hid) === guest) this.allRoles.delete(guest.hid);
  }

  tellOfGuest(guest: GuestRole): void {
    this.emitCenterEvent(eEventMap.roleStateFresh, guest.hid);
  }

  // Groups

  /** Those of a group who are on the map, or will be. */
  guestsOf(order: Order): GuestRole[] {
    return order.guestIds.flatMap((hid) => this.allRoles.get(hid) ?? []);
  }
  deputyOf(order: Order): GuestRole | undefined {
    return this.allRoles.get(order.deputyRole ?? '');
  }

  /** Whether the guest speaks for the group. */
  isMealDeputyRole({ hid, eatingOrder }: GuestRole): boolean {
    return !eatingOrder || eatingOrder.memberCount <= 1 || eatingOrder.deputyRole === hid;
  }

  /** All but the first of a group, who is on the way to the table already. */
  letFollow(order: Order): void {
    const [, ...others] = this.guestsOf(order);
    if (others.length === 0) return;
    this.othersLine.set(order.hid, { waitFactor: 0, line: others.map(({ hid }) => hid) });
  }

  /** In each frame: companions come in one by one. */
  letFollowersIn(dt: number): void {
    for (const [orderHid, followers] of this.othersLine) {
      followers.waitFactor += dt;
      if (followers.waitFactor <= farmDefine.othersLineInter) continue;
      followers.waitFactor = 0;
      const guest = this.getRoleByHid(followers.line.shift() ?? '');
      if (guest) this.follow(guest);
      if (followers.line.length === 0) this.othersLine.delete(orderHid);
    }
  }

  private follow(guest: GuestRole): void {
    guest.state = guestRoleState.goSeat;
    guest.defaultBorn();
    this.emitCenterEvent(eEventMap.guestInRoom, guest.hid);
    guest.goEat(guest.seatHid!);
  }

  /** Companions who never came in go with their group. */
  dropUnseen(order: Order): void {
    this.othersLine.delete(order.hid);
    for (const guest of this.guestsOf(order)) if (!guest.nowGrid) this.cleanGuest(guest);
  }

  // Seats

  takeSeats(order: Order, seats: string[]): void {
    order.matchTables(seats);
    const table = this.tableCave.findCaveByPid(order.tablePid!);
    this.guestsOf(order)
      .slice(0, seats.length)
      .forEach((guest, index) => {
        if (table instanceof RestTable) table.takeSeat(seats[index]!, guest.hid);
        guest.takeSeat(seats[index]!);
      });
  }

  /** The group's seats are free again; those of guests who sit elsewhere by now stay theirs. */
  realseSeat(order: Order): void {
    const table = this.tableCave.findCaveByPid(order.tablePid ?? 0);
    order.guestTableIds.forEach((seat, index) => {
      const hid = order.guestIds[index] ?? '';
      if (table instanceof RestTable) table.releaseSeat(seat, hid);
      this.allRoles.get(hid)?.realseSeat();
    });
  }

  // At the table

  /** Whether everybody sits. */
  checkGroupOnPos(order: Order): boolean {
    const seated = this.guestsOf(order).filter(({ state }) => state === waitOthers || state === waitSendFood);
    return seated.length === order.memberCount;
  }

  /** Everybody sits, or the food has come. */
  startEat(order: Order): void {
    if (order.state === orderStateType.waitOnTable) {
      this.emitCenterEvent(eEventMap.foodOnTable, { order: order.hid, table: order.tablePid });
      for (const guest of this.guestsOf(order)) guest.eatFood();
    } else if (inKitchen.includes(order.state)) {
      for (const guest of this.guestsOf(order)) guest.waitEat(order.id);
    }
  }

  /** The food is cooked: whoever waits for it waits on without losing patience. */
  stopWaiting(order: Order): void {
    if (this.deputyOf(order)?.state !== waitEat) return;
    for (const guest of this.guestsOf(order)) guest.stopWait();
  }

  // While the singer sings

  resetAllRolesSpeed(): void {
    for (const guest of this.allRoles.values()) guest.resetSpeed();
  }

  /** Meals end sooner. */
  resetAllRolesEat(): void {
    for (const guest of this.allRoles.values()) {
      if (guest.state === eating || guest.state === drinking) guest.resetEatTime();
    }
  }
}
