import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ModelPart } from '#game/data/ModelPart';
import { facilityCaveType, guestGroupType, orderStateType, Place } from '#game/definitions/farmDefine';
import type { PositionMgr } from '#game/restaurant/facilities/PositionMgr';
import type { Order } from '#game/restaurant/orders/Order';
import { CMD } from '#protocol';
import type { Guests } from './Guests';
import type { Kitchen } from './Kitchen';
import type { Lines } from './Lines';
import type { Orders } from './Orders';

/** Which tables a group of a kind sits at. */
export const tablesOf = {
  [guestGroupType.normalGuest]: facilityCaveType.normalTable,
  [guestGroupType.manyGuest]: facilityCaveType.taocanTable,
  [guestGroupType.huoguoGuest]: facilityCaveType.huoguoTable,
  [guestGroupType.buffetGuest]: facilityCaveType.buffet,
} as const;

/** Finds tables for the groups, and takes their orders there. */
export class Seating extends ModelPart {
  constructor(
    private readonly tableCave: PositionMgr,
    private readonly guests: Guests,
    private readonly orders: Orders,
    private readonly kitchen: Kitchen,
    private readonly lines: Lines,
    /** The server is about to be told that a group sits. */
    private readonly onSeated: (order: Order) => void,
  ) {
    super();
  }

  /** Whether anybody could sit down at all. */
  get isFurnished(): boolean {
    return this.tableCave.isBuilt(Place.firstTable);
  }

  /** Free seats for the group at some table. */
  checkEatPos({ gtype, memberCount }: Order): string[] | null {
    const tables = this.tableCave.getDataByType([tablesOf[gtype!]], true);
    const free = tables.flatMap((table) => {
      const seats = table.getEmptySeat(memberCount);
      return seats ? [seats] : [];
    });
    if (free.length === 0) return null;
    return gd.guide.isGuideState() ? free[0]! : random.pick(free);
  }

  /** From the counter to the table. */
  goEat(order: Order, seats: string[]): void {
    const deputy = this.guests.deputyOf(order)!;
    this.guests.takeSeats(order, seats);
    this.kitchen.orderCook(order);
    this.guests.letFollow(order);
    // The line moves up once its head has left.
    deputy.goEat(deputy.seatHid!);
    this.sendTakeOrder(order);
    this.lines.leaveLine(deputy);
  }

  private sendTakeOrder(order: Order): void {
    this.onSeated(order);
    const { hid, tablePid: pos_id, menuId } = order;
    const { serverTime: orderTimer } = this.network;
    this.network.sendCmdData(CMD.C2s_Guest_Take_Order, { hid, menuId, pos_id, orderTimer });
  }

  /** The connection was lost, and with it maybe the news of who sits where. */
  repeatOrders(): void {
    for (const order of this.orders.orderLine) this.sendTakeOrder(order);
  }

  // The buffet

  goBuffet(order: Order, seats: string[]): void {
    this.guests.takeSeats(order, seats);
    order.state = orderStateType.goBuffetSeat;
    this.guests.deputyOf(order)!.goBuffetSeat(seats[0]!);
  }

  /** The guest sits at the belt, and will take what it likes. */
  dealBuffetWaitOrder(order: Order): void {
    this.orders.orderLine.push(order);
    this.sendTakeOrder(order);
  }
}
