/** What the roles ask of the restaurant's models. */
import { gd } from '#game/data/DataDrive';
import type {
  cleanWaiterRoleState,
  dealOrderHandleType,
  dealOrderResultType,
  orderResultState,
  orderStateType,
  RoleType,
} from '../../definitions/farmDefine';
import type { GuestRole } from './GuestRole';
import type { Role } from './Role';
import type { StaffRole } from './StaffRole';

export interface Order {
  hid: string;
  id: number;
  menuId: number;
  tablePid: number;
  guestIds: string[];
  guestTableIds: string[];
  /**
   * The key has to be there even without a buffet order; it then holds undefined.
   */
  buffetOrderHid: string | undefined;
  state: orderStateType;
  sendToGuest(): void;
  eatOver(): void;
}

/** A dish for one cook, of any of the three kinds. */
export type Dish = {
  /**
   * Check `orderName` first: `rootOrder` exists only on a SubOrder, and TypeScript lets it be read
   * only after that check.
   */
  hid: string;
  menuId: number;
  cookFinish(): void;
} & ({ orderName: 'SubOrder'; rootOrder: string } | { orderName: 'BuffetOrder' } | { orderName: 'TeaOrder' });

/**
 * Has the same shape as `Lack` in dishes.ts, so values of one fit the other as long as both are
 * changed together.
 */
export interface Lack {
  full: boolean;
  lackOfItem: { subMenuId: number; proId: number; proNum: number }[];
}

interface Verdict {
  type: dealOrderResultType;
  /**
   * Its type is unknown, so a reader has to narrow it before use.
   */
  resPara: unknown;
}

interface Restaurant {
  openDoor: boolean;
  guideState: boolean;
  popular: {
    isSpeedUp: boolean;
    drumGrow(amount: number): void;
    speedUp(): void;
    noSpeedUp(): void;
  };
  staffs: {
    getRolesByTypeAndState(type: RoleType, state?: cleanWaiterRoleState | -1): StaffRole[];
    onStaffSkillProUp(role: StaffRole, units: number): void;
    checkWorkPosForIdelStaff(role: StaffRole): boolean;
  };
  cleanGuest(role: Role): void;
  /**
   * Callers must allow for undefined, as a hid may have no order.
   */
  getOrderByHid(hid: string): Order | undefined;

  // Lines
  getGuestLine(line: number): GuestRole[] | undefined;
  getLineByRoleId(hid: string): number;
  getLineIndexByRoleId(hid: string): number;
  getDoorDealGuestLength(line: number): number;
  roleResetLineIndex(guest: GuestRole): void;
  dealGuestOrder(hid: string, by: dealOrderHandleType): Verdict;
  leaveOnWait(orderHid: string, result?: orderResultState): void;

  // Meals
  checkGroupOnPos(order: Order): boolean;
  startEat(order: Order): void;
  checkBuffetOrder(hid: string): Verdict;
  goBuffet(order: Order, seats: string[]): void;
  dealBuffetWaitOrder(order: Order): void;
  eatingOverBuffet(guestHid: string, dishHid: string): void;

  // After the meal
  checkGuestNextMove(guest: GuestRole): void;
  rewardActor(guest: GuestRole): void;
  checkGoDrinkTable(guest: GuestRole): void;
  drinkTea(guest: GuestRole): void;
  drinkOver(guest: GuestRole): void;
  guestVisitFacility(guest: GuestRole, pid: number): void;
  guestLeaveFacility(guest: GuestRole, pid: number): void;

  // Kitchen
  checkCookTask(): void;
  checkOrderCookOver(orderHid: string): boolean;
  cookOrderOver(orderHid: string): void;
  checkWaiterGiveDoneFood(): void;
  /**
   * Compare the result with null before using it as a number.
   */
  getCleanWaiterTable(): number | null;
}

/**
 * The cast goes through unknown, so the compiler doesn't compare `gd.room` with this interface: a
 * member that differs shows only at run time. Being a function, it reads `gd.room` on each call
 * and so finds a room that was set after this module loaded.
 */
export const restaurant = (): Restaurant => gd.room as unknown as Restaurant;
