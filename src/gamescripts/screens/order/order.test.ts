/*
 * Checks the order window against orders whose states and timers are set by hand. Before each test
 * a new room is made and the window is opened and filled, so a test adds its orders afterwards and
 * then causes a redraw: by a tap on another tab, by setInfo, or by an event followed by a tick.
 * What is drawn is read back from the running cells and labels.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { engine, Label } from '#engine';
import { gd } from '#game/data/DataDrive';
import {
  dealOrderHandleType,
  guestGroupType,
  menuMtype,
  orderOverState,
  orderStateType,
  RoleType,
} from '#game/definitions/farmDefine';
import type { Order } from '#game/restaurant/orders/Order';
import type { SubOrder } from '#game/restaurant/orders/SubOrder';
import type { CookRole } from '#game/restaurant/roles/CookRole';
import { QuietRoom } from '#game/restaurant/room/fixture';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { PbOrderItem } from './PbOrderItem';
import { UIOrder } from './UIOrder';

const bundle = 'gameres/order';
const done = '0';
let stage: QuietRoom;
let list: UIOrder;

beforeAll(() => useScreens('order', bundle));
beforeEach(() => {
  vi.restoreAllMocks();
  stage = new QuietRoom();
  list = openScreen(bundle, UIOrder);
  list.setInfo();
});

/**
 * Lets a guest in with the given menu, then overwrites fields of the order, its state included.
 * The list has to be redrawn afterwards before a test looks at it.
 */
function order(menuId: number, state: orderStateType, values: Partial<Order> = {}): Order {
  const made = stage.letIn(stage.record(guestGroupType.normalGuest, 1, menuId));
  return Object.assign(made, { state, ...values });
}

const [wait, eating, deleted] = [orderStateType.wait, orderStateType.eating, orderStateType.delete];
const plates = (): number[] => gd.room.menus.getUnlockMenusByType(menuMtype.singleMenu, true);
const cells = (): PbOrderItem[] => list.node.getAll(PbOrderItem).filter(({ node }) => node.isRunning);
/**
 * The cast reaches the order inside a cell, which the cell's type doesn't offer.
 */
const hids = (): string[] => cells().map((cell) => (cell as unknown as { order: Order }).order.hid);
/**
 * Counts such as '1/2' are told from other labels by their slash.
 */
const texts = (): string[] =>
  list.node.getAll(Label).flatMap(({ node, text }) => (node.isRunning && text.includes('/') ? [text] : []));

it('lists the ten newest of the finished orders, those still served before the ended ones', () => {
  const [plate] = plates() as [number];
  const ended = Array.from({ length: 12 }, (_, i) =>
    order(plate, deleted, { orderTimer: i, overTimer: 100 + i }),
  );
  // Neither gets an end, so both precede the ended ones, the later arrival first: 9, then 5.
  const served = [5, 9].map((orderTimer) => order(plate, eating, { orderTimer }));
  // A guest of the buffet takes one of the ten places, and isn't shown.
  ended[11]!.menuId = undefined;
  list.clickType(null, done);
  // The ten places go to the two served and to ended 11 down to 4. Number 11 has no menu and is
  // dropped only after that cut, so seven ended ones remain, 10 down to 4, and nothing moves up.
  const expected = [served[1]!, served[0]!, ...ended.slice(4, 11).reverse()];
  expect(hids()).toEqual(expected.map(({ hid }) => hid));
});

it('is cross only with those who have failed', () => {
  const [plate] = plates() as [number];
  const { success, noSeat } = orderOverState;
  // Still being eaten, so its noSeat must not count as a failure. Having no end, it is the first
  // row; the ends at 2 and 1 follow, and only the last row may be cross.
  order(plate, eating, { orderTimer: 3, overState: noSeat });
  order(plate, deleted, { overTimer: 2, overState: success });
  order(plate, deleted, { overTimer: 1, overState: noSeat });
  list.clickType(null, done);
  expect(cells().map(({ img_fail, node_angry }) => [img_fail.active, node_angry.active])).toEqual([
    [false, false],
    [false, false],
    [true, true],
  ]);
});

it('counts what is at hand for a waiting order, and everything for one that a cook has taken', () => {
  const plate = plates().find((id) => gd.config.menu_1[id]!.value_1 === 2)!;
  const { productId_1 } = gd.config.menu_1[plate]!;
  // Leaves one piece at hand: of 5 in the bag 4 are locked, and the plate that needs 2 reads 1/2.
  gd.bag.lockItem(productId_1, gd.bag.getItemNum(productId_1) - 1);
  const waiting = order(plate, wait);
  list.setInfo();
  expect(texts()).toContain('1/2');
  waiting.state = eating;
  // setInfo has chosen the waiting tab, so this tap isn't ignored, and the same order is drawn
  // from its new state.
  list.clickType(null, done);
  expect(texts()).toContain('2/2');
});

it('keeps a set meal unfolded while others come and go', () => {
  const [meal] = gd.room.menus.getUnlockMenusByType(menuMtype.setMeal) as [number];
  const unfolded = stage.letIn(stage.record(guestGroupType.manyGuest, 2, meal));
  gd.room.door.dealGuestOrder(unfolded.deputyRole!, dealOrderHandleType.playerHandle);
  // Set by hand after the order was dealt with, so that the meal is listed on the waiting tab,
  // which setInfo opens.
  unfolded.state = wait;
  list.setInfo();
  const [cell] = cells() as [PbOrderItem];
  const folded = cell.node.height;
  cell.ClickListSuborder();
  const open = cell.node.height;
  expect(open).toBeGreaterThan(folded);
  // Arrives one later than the meal and so sorts above it: the unfolded row has to move from the
  // first place to the second.
  order(plates()[0]!, wait, { orderTimer: unfolded.orderTimer + 1 });
  gd.room.emitCenterEvent('OrderStateUpdate2UI');
  // The event only marks the list as stale; the tick runs update, which draws it.
  engine.tick();
  expect(hids()[1]).toBe(unfolded.hid);
  expect(cells().map(({ node }) => node.height)).toEqual([140, open]);
});

it('holds the bars of patience and work while the restaurant sleeps', () => {
  const [plate] = plates() as [number];
  const cooked = order(plate, wait);
  gd.room.door.dealGuestOrder(cooked.deputyRole!, dealOrderHandleType.playerHandle);
  cooked.state = orderStateType.cooking;
  const guest = gd.room.guests.getRoleByHid(cooked.deputyRole!)!;
  const [dish] = cooked.subOrders.map((hid) => gd.room.orders.getSubOrderByHid(hid)!) as [SubOrder];
  const [cook] = gd.room.staffs.getRolesByTypeAndState(RoleType.cook) as [CookRole];
  const begun = NetworkMgr.gateNet.serverTime;
  // 25 of 100 have passed for the guest, a share of 0.25; of the cook's 10, 5 are done, which
  // leaves 1 - 0.5 = 0.5.
  Object.assign(guest, { startWaitTimer: begun, patientTimer: begun + 100, curTimePro: begun + 25 });
  Object.assign(cook, { orderStartTimer: begun, orderEndTimer: begun + 10, curTimePro: begun + 5 });
  // Through this id the dish finds its cook; without it the share of work left is unknown.
  dish.cookerHid = cook.hid;
  // Far beyond both ends: bars drawn from the server's time would have run out, so the expected
  // values show that each role's own curTimePro counts.
  vi.spyOn(NetworkMgr.gateNet, 'serverTime', 'get').mockReturnValue(begun + 1000);
  list.clickType(null, '1');
  const [cell] = cells() as [PbOrderItem];
  expect([cell.img_progress.fill, cell.img_mask.fill]).toEqual([0.25, 0.5]);
});
