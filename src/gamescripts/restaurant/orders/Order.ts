import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  dealOrderResultType,
  type guestGroupType,
  orderOverState,
  orderResultState,
  orderStateType,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';

const overStateOf: Readonly<Record<orderResultState, orderOverState>> = {
  [orderResultState.normalOver]: orderOverState.success,
  [orderResultState.eatTimeOut]: orderOverState.waitOutTime,
  [orderResultState.lineTimeOut]: orderOverState.lineOutTime,
};

const refusals: Readonly<Partial<Record<dealOrderResultType, orderOverState>>> = {
  [dealOrderResultType.noSeat]: orderOverState.noSeat,
  [dealOrderResultType.noMeterial]: orderOverState.noMeterial,
  [dealOrderResultType.noCook]: orderOverState.noCook,
  [dealOrderResultType.noMenu]: orderOverState.noMenu,
  [dealOrderResultType.noHearth]: orderOverState.noHearth,
  [dealOrderResultType.serverClose]: orderOverState.lineOutTime,
};

/** Before the group sits. */
const coming: readonly orderStateType[] = [
  orderStateType.outDoorWait,
  orderStateType.lineWait,
  orderStateType.goBuffetWait,
  orderStateType.goBuffetSeat,
];

/** What a group of guests wants, from the street until it has paid or given up. Others are named by their hids. */
export class Order {
  hid = '';
  /** The group's kind of guest. */
  id = 1;
  gtype: guestGroupType | undefined;
  memberCount = 0;
  /** Its dishes. */
  subOrders: string[] = [];
  /** The dish that a guest of the buffet took. */
  buffetOrderHid: string | undefined;
  tablePid: number | undefined;
  menuId: number | undefined;
  /** The guest who queues for all. */
  deputyRole: string | undefined;
  /** Guests, and the seats that they have, in the same order. */
  guestIds: string[] = [];
  guestTableIds: string[] = [];
  state = orderStateType.outDoorWait;
  sendWaiterHid: string | undefined;
  /** The server's time at which it came, and at which it ended. */
  orderTimer = 0;
  overTimer: number | undefined;
  /** Guests whom the player meets for the first time. */
  newGuest: number[] = [];
  overState: orderOverState | undefined;
  /** What a refusal was for. */
  overResPara: unknown;

  setId(hid: string, guestKind: number, guests: string[]): void {
    this.hid = hid;
    this.id = guestKind;
    this.guestIds = guests;
    this.deputyRole = guests[0];
    this.memberCount = guests.length;
    this.gtype = gd.config.guest[guestKind]?.mType;
  }

  setMenuId(menuId: number): void {
    this.menuId = menuId;
  }

  /** Whether the group is still on its way to a table. */
  get isComing(): boolean {
    return coming.includes(this.state);
  }

  /** The dishes of a set meal. */
  get subMenus(): number[] {
    return MapTool.getSubMenu(gd.config.menu_1[this.menuId ?? 0]?.setMune) ?? [];
  }

  get isSetMeal(): boolean {
    return this.subMenus.length > 0;
  }

  matchTables(seats: string[]): void {
    this.guestTableIds = seats;
    this.tablePid = MapTool.getTablePidByHid(seats[0]!);
  }

  // On its way through the kitchen

  private become(state: orderStateType): void {
    this.state = state;
    EventCenter.instance.emit(eEventMap.OrderStateUpdate2UI);
  }

  takeOrder(): void {
    this.state = orderStateType.wait;
  }

  startCook(): void {
    this.become(orderStateType.cooking);
  }

  pauseCook(): void {
    this.state = orderStateType.cookingStop;
  }

  cookFinish(): void {
    this.become(orderStateType.cookDone);
  }

  assignWaiter(waiterHid: string): void {
    this.sendWaiterHid = waiterHid;
    this.state = orderStateType.waitSend;
  }

  sendToGuest(): void {
    this.state = orderStateType.send;
  }

  waitOnTable(): void {
    this.state = orderStateType.waitOnTable;
  }

  eatOver(): void {
    this.state = orderStateType.eatingOver;
  }

  deleteOrder(): void {
    this.state = orderStateType.delete;
  }

  /** The group's seats are forgotten. */
  delOrder(): void {
    this.guestTableIds = [];
  }

  // Why it ended

  dealOrderOver(result: orderResultState | undefined): void {
    if (result !== undefined) this.overState = overStateOf[result];
  }

  dealLineOrderOver(result: dealOrderResultType, detail: unknown): void {
    this.overResPara = detail;
    this.overState = refusals[result] ?? this.overState;
  }
}
