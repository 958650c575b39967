import { gd } from '#game/data/DataDrive';
import { RoleType, teaOrderState } from '#game/definitions/farmDefine';

let made = 0;

/** A cup of tea: made, put on a table, and drunk by a guest after the meal. */
export class TeaOrder {
  readonly orderName = 'TeaOrder';
  readonly hid = `tea_${++made}`;
  menuId = 0;
  cookHearth: number | undefined;
  cookerId: number | undefined;
  /** The seat before which it stands. */
  tableHid: string | undefined;
  drinkGuest: string | undefined;
  /** Who sold it. */
  sellId: number | undefined;
  state = teaOrderState.waitToCook;

  setMenuId(menuId: number): void {
    this.menuId = menuId;
  }

  startCook(cookId: number, hearth: number): void {
    this.cookerId = cookId;
    this.cookHearth = hearth;
    this.state = teaOrderState.cooking;
  }

  wait(): void {
    this.state = teaOrderState.waitToCook;
  }

  cookFinish(): void {
    this.state = teaOrderState.cookDone;
    this.sellId = gd.room.staffs.getRolesByTypeAndState(RoleType.teaSeller)[0]?.id;
  }

  seatDrink(seatHid: string): void {
    this.state = teaOrderState.onTable;
    this.tableHid = seatHid;
  }

  lockGuest(guestHid: string): void {
    this.state = teaOrderState.LockGuest;
    this.drinkGuest = guestHid;
  }

  drink(): void {
    this.state = teaOrderState.drinkOver;
  }
}
