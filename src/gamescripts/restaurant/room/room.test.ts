/*
 * Plays out what happens to guests, cooks and waiters, and checks both the state of gd.room and
 * what the server was told. A new QuietRoom stands ready before each test, with plate and setMeal
 * as ids of dishes the player has unlocked. A typical test lets a group in, serves it, and then
 * changes one thing by hand: a role's state, a mocked look-up or the server's answer. The groups
 * of tests go from the counter through the kitchen to the table, and then to a lost connection.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import {
  buffetOrderState,
  cookRoleState,
  dealOrderHandleType,
  dealOrderResultType,
  guestGroupType,
  guestRoleState,
  menuMtype,
  orderOverState,
  orderResultState,
  orderStateType,
  RoleType,
  shakeEventType,
} from '#game/definitions/farmDefine';
import { MapTool } from '#game/definitions/MapTool';
import { RestTable } from '#game/restaurant/facilities/RestTable';
import type { Order } from '#game/restaurant/orders/Order';
import type { GuestRole } from '#game/restaurant/roles/GuestRole';
import { CMD, type orderInfo } from '#protocol';
import { QuietRoom } from './fixture';

const { normalGuest, manyGuest } = guestGroupType;

let stage: QuietRoom;
let plate: number;
let setMeal: number;

beforeEach(() => {
  // Must come before the new QuietRoom, whose constructor puts its own spy on sendCmdData;
  // restoring afterwards would take that one away too.
  vi.restoreAllMocks();
  stage = new QuietRoom();
  [plate] = gd.room.menus.getUnlockMenusByType(menuMtype.singleMenu, true) as [number];
  [setMeal] = gd.room.menus.getUnlockMenusByType(menuMtype.setMeal) as [number];
});

/**
 * Deals with the group as if by the player's hand, and gives only the kind of result. The order
 * must still have its deputyRole.
 */
const serve = (order: Order) =>
  gd.room.door.dealGuestOrder(order.deputyRole!, dealOrderHandleType.playerHandle).type;

/**
 * The first product is enough for these tests: with it hidden, the dish can not be cooked.
 */
const ingredientOf = (menuId: number) => gd.config.menu_1[menuId]!.productId_1;

/** Takes everything of a product out of the bag, and puts it back. */
function hide(product: number): () => void {
  // The amount is remembered here, so the returned function gives back just what was locked, even
  // if the bag has changed meanwhile.
  const num = gd.bag.getItemNum(product);
  gd.bag.lockItem(product, num);
  return () => gd.bag.unlockItem(product, num);
}

describe('at the counter', () => {
  it('a group gets a table, and its companions follow one by one', () => {
    const order = stage.letIn(stage.record(normalGuest, 2, plate));
    expect(serve(order)).toBe(dealOrderResultType.succ);
    expect(stage.said(CMD.C2s_Guest_Take_Order)).toMatchObject([{ hid: order.hid, pos_id: order.tablePid }]);
    const companion = gd.room.guests.getRoleByHid(order.guestIds[1]!)!;
    // The companion has no grid cell after one second and has one after two, so the entry falls
    // into the second of them.
    stage.pass(1);
    expect(companion.nowGrid).toBeFalsy();
    stage.pass(1);
    expect(companion.nowGrid).toBeTruthy();
  });

  it('who can not be served goes home, and the player hears why', () => {
    const back = hide(ingredientOf(plate));
    const hungry = stage.letIn(stage.record(normalGuest, 1, plate));
    expect(serve(hungry)).toBe(dealOrderResultType.noMeterial);
    // Given back before the next group comes, so that the missing cook is the only thing in its
    // way.
    back();
    vi.spyOn(gd.room.staffs.jobs, 'getWorkingCookByCookType').mockReturnValue(null);
    const unlucky = stage.letIn(stage.record(normalGuest, 1, plate));
    expect(serve(unlucky)).toBe(dealOrderResultType.noCook);
    // The cook is still mocked away, so this result also shows that a missing menu outranks a
    // missing cook.
    const curious = stage.letIn(stage.record(normalGuest, 1, 1));
    expect(serve(curious)).toBe(dealOrderResultType.noMenu);

    const { noMeterial, noCook, noMenu } = orderOverState;
    expect([hungry, unlucky, curious].map(({ overState }) => overState)).toEqual([
      noMeterial,
      noCook,
      noMenu,
    ]);
    // To the server all three ended in the same way; the finer reason stays in overState and in
    // the alerts.
    expect(stage.said(CMD.C2s_Guest_Order_Over).map(({ state }) => state)).toEqual(
      Array(3).fill(orderResultState.lineTimeOut),
    );
    const { doorWaiterNoPass_noMetar, doorWaiterNoPass_noCook, doorWaiterNoPass_noMenu } = shakeEventType;
    expect(gd.room.alerts.shakeEvent.map(({ type }) => type)).toEqual([
      doorWaiterNoPass_noMetar,
      doorWaiterNoPass_noCook,
      doorWaiterNoPass_noMenu,
    ]);
  });

  it('without a free table a group stays in its line, and is told of once', () => {
    const order = stage.letIn(stage.record(normalGuest, 1, plate));
    // Mocked on the prototype, so each RestTable seems full, whichever one is asked.
    vi.spyOn(RestTable.prototype, 'getEmptySeat').mockReturnValue(null);
    expect([serve(order), serve(order)]).toEqual(Array(2).fill(dealOrderResultType.noSeat));
    // An index of 0 or more means that the guest still stands in a line.
    expect(gd.room.lines.getLineByRoleId(order.deputyRole!)).toBeGreaterThanOrEqual(0);
    expect(gd.room.alerts.shakeEvent).toHaveLength(1);
  });

  it('asks for more guests the fewer new ones came, but never for more than fifty', () => {
    // The same 30 records arrive three times. At first all are new, so the second request still
    // asks for 20; the next two answers bring nobody new, and the requests rise to 35 and then 50.
    const records = Array.from({ length: 30 }, () => stage.record(normalGuest, 1, plate));
    gd.room.arrivals.getNewGuests();
    stage.hear('C2s_Rsp_Get_Order_Line', { orders: records });
    gd.room.arrivals.getNewGuests();
    stage.hear('C2s_Rsp_Get_Order_Line', { orders: records });
    gd.room.arrivals.getNewGuests();
    stage.hear('C2s_Rsp_Get_Order_Line', { orders: records });
    gd.room.arrivals.getNewGuests();
    expect(stage.said(CMD.C2s_Get_Order_Line).map(({ len }) => len)).toEqual([20, 20, 35, 50]);
  });
});

describe('in the kitchen', () => {
  // Looks at the first dish only, and gives null when no busy cook has it in hand.
  const cookOf = (order: Order) => gd.room.staffs.jobs.getCookBySubOrder(order.subOrders[0]!);

  it('every cook has a place of their own', () => {
    const cooks = gd.room.staffs.getRolesByTypeAndState(RoleType.cook);
    for (const cook of cooks) {
      cook.cleanPosInfo();
      cook.defaultBorn();
    }
    // Equal positions fall together in the set: three cooks on two places would give a size of 2
    // instead of 3.
    expect(new Set(cooks.map(({ nowPosX, nowPosY }) => `${nowPosX},${nowPosY}`)).size).toBe(cooks.length);
  });

  it('a set meal has its dishes, and is done with the last one', () => {
    const order = stage.letIn(stage.record(manyGuest, 2, setMeal));
    expect(serve(order)).toBe(dealOrderResultType.succ);
    const dishes = order.subOrders.map((hid) => gd.room.orders.getSubOrderByHid(hid)!);
    expect(dishes.map(({ menuId }) => menuId)).toEqual(
      MapTool.getSubMenu(gd.config.menu_1[setMeal]!.setMune),
    );
    // The first dish is left open on purpose, so the order can not pass as done merely because the
    // later ones are.
    for (const dish of dishes.slice(1)) dish.cookFinish();
    expect(gd.room.kitchen.checkOrderCookOver(order.hid)).toBe(false);
    dishes[0]!.cookFinish();
    expect(gd.room.kitchen.checkOrderCookOver(order.hid)).toBe(true);
  });

  it('what a dish needs lies ready until the server has settled the order, even if it refuses', () => {
    const product = ingredientOf(plate);
    const before = gd.bag.getItemNum(product);
    const order = stage.letIn(stage.record(normalGuest, 1, plate));
    serve(order);
    expect(gd.bag.getItemNum(product)).toBeLessThan(before);
    // Calling off frees the cook at once, but the ingredients stay locked until the answer comes.
    // That answer has result 1, so even a refusal must bring the count back to `before`.
    gd.room.leaving.cancelOrderByPlayer(order.hid);
    expect(cookOf(order)).toBeNull();
    expect(gd.bag.getItemNum(product)).toBeLessThan(before);
    stage.hear('C2s_Rsp_Guest_Order_Over', { result: 1, hid: order.hid, items: [] });
    expect(gd.bag.getItemNum(product)).toBe(before);
  });

  it('a cook who lacks something waits for it, and goes on', () => {
    const cooks = gd.room.staffs.getRolesByTypeAndState(RoleType.cook);
    // With all cooks busy, the order passes the counter while the product is still there and
    // nobody takes the dish yet. The product is then hidden before the cooks are free, so the lack
    // shows only in the kitchen.
    for (const cook of cooks) cook.state = cookRoleState.cook;
    const order = stage.letIn(stage.record(normalGuest, 1, plate));
    serve(order);
    const back = hide(ingredientOf(plate));
    for (const cook of cooks) cook.state = cookRoleState.wait;
    gd.room.kitchen.checkCookTask();
    gd.room.kitchen.checkPauseCookOrders();
    expect(order.state).toBe(orderStateType.cookingStop);
    // The pause check has run while the product was missing, and still there is a single alert.
    expect(gd.room.alerts.shakeEvent.map(({ type }) => type)).toEqual([shakeEventType.cookStop_noMetar]);
    back();
    gd.room.kitchen.checkPauseCookOrders();
    expect([order.state, cookOf(order)?.state]).toEqual([orderStateType.cooking, cookRoleState.cook]);
  });

  it('a dish that another cook takes over is no longer held up', () => {
    const order = stage.letIn(stage.record(normalGuest, 1, plate));
    const back = hide(ingredientOf(plate));
    // The counter is made to believe that nothing is lacking, so the order gets through and the
    // cook is the first to be held up.
    vi.spyOn(gd.room.ingredients, 'checkOrderMenProduct').mockReturnValue({ full: true, lackOfItem: [] });
    serve(order);
    expect(order.state).toBe(orderStateType.cookingStop);
    back();
    // The cook leaves while the dish is stopped. checkCookTask must then give it out again and
    // bring the order out of cookingStop, without any call of checkPauseCookOrders.
    cookOf(order)!.leaveWork();
    gd.room.kitchen.checkCookTask();
    expect(order.state).toBe(orderStateType.cooking);
  });

  it('cooks go round the list of the buffet again and again', () => {
    const cook = gd.room.staffs.getRolesByTypeAndState(RoleType.cook)[0]!;
    // A single cook, or the dishes would be shared out and their sequence could not be followed.
    // The mock gives this cook for whatever type is asked.
    vi.spyOn(gd.room.staffs, 'getRolesByTypeAndState').mockReturnValue([cook]);
    const kind = gd.config.staff[cook.id]!.workType;
    // The list may hold only dishes for this cook's kind of hearth, as nobody else is there to
    // cook the others.
    const dishes = Object.values(gd.config.menu_1).filter(({ cooking }) => cooking === kind);
    const menus = dishes.slice(0, 3).map(({ id }) => id);
    vi.spyOn(gd.room.buffetMenus, 'getBuffetCookList').mockReturnValue(menus);
    vi.spyOn(gd.room.ingredients, 'checkMenuProduct').mockReturnValue({ full: true, lackOfItem: [] });
    for (const dish of gd.room.buffet.getAllBuffetOrderByOrder()) dish.state = buffetOrderState.eatFinish;
    gd.room.buffet.checkBuffetOrderMake();
    cook.stopCook();
    // Seven turns on a list of three make 3 + 3 + 1, so the list starts over twice and the last
    // dish is the first one again.
    const cooked = Array.from({ length: 7 }, () => {
      gd.room.kitchen.checkCookTask();
      // Read before stopCook, after which cookingOrder need no longer point at this dish.
      const { menuId } = cook.cookingOrder!;
      cook.cookingOrder!.cookFinish();
      cook.stopCook();
      return menuId;
    });
    expect(cooked).toEqual([...menus, ...menus, menus[0]]);
  });
});

it('what a waiter puts down who is called away waits until the whole group sits', () => {
  const order = stage.letIn(stage.record(normalGuest, 2, plate));
  serve(order);
  const [first, second] = order.guestIds.map((hid) => gd.room.guests.getRoleByHid(hid)!) as [
    GuestRole,
    GuestRole,
  ];
  const { waitOthers, eating } = guestRoleState;
  // Only the first guest is put into the waiting state by hand, so the food arrives while the
  // group is incomplete.
  first.state = waitOthers;
  order.sendToGuest();
  gd.room.service.waiterLeaveOrder(order);
  // The waiter is gone but the food stays on the table, and the first guest does not begin alone.
  expect([order.state, first.state]).toEqual([orderStateType.waitOnTable, waitOthers]);
  stage.pass(60);
  expect([first.state, second.state]).toEqual([eating, eating]);
});

describe('after a lost connection', () => {
  const { outDoorWait, lineWait, cooking, eatingBuffet, onBuffetWait } = orderStateType;

  // Each row gives a name, the state on this side, the orderTime in the server's record and the
  // outcome. An orderTime of 0 stands for a group the server has not yet seated, 5 for one whose
  // order it knows.
  it.each([
    ['outside', outDoorWait, 0, 'stays'],
    ['in the line', lineWait, 0, 'stays'],
    ['cooked for, but unknown to the server', cooking, 0, 'begins anew'],
    ['cooked for', cooking, 5, 'stays'],
    ['waiting at the belt', onBuffetWait, 5, 'stays'],
    ['eating at the belt', eatingBuffet, 5, 'stays'],
    ['in the line, but at a table for the server', lineWait, 5, 'ends'],
  ])('a group %s', (_, state, orderTime, outcome) => {
    const record = stage.record(normalGuest, 1, plate);
    const old = stage.letIn(record);
    // Set by hand: the group has really only come into the line, whatever the row says.
    old.state = state;
    gd.room.onReconnect();
    stage.hear('C2s_Rsp_Get_Order_Line', { orders: [{ ...record, orderTime }] });
    const order = gd.room.orders.getOrderByHid(record.hid);
    // Identity decides: the same object went on, another one under the same hid was made anew, and
    // none at all means the end.
    const seen = order === old ? 'stays' : order ? 'begins anew' : 'ends';
    expect(seen).toBe(outcome);
    const ends = stage.said(CMD.C2s_Guest_Order_Over).map((report) => report.state);
    expect(ends).toEqual(outcome === 'ends' ? [orderResultState.eatTimeOut] : []);
    // A group that begins anew must not leave its old guest behind, so the count is 1 there too.
    expect(gd.room.guests.allRoles.size).toBe(outcome === 'ends' ? 0 : 1);
  });

  it('guests outside whom the server no longer lists went elsewhere; all others stay', () => {
    const inside = stage.letIn(stage.record(normalGuest, 1, plate));
    const [gone, waiting] = [1, 2].map(() => stage.record(normalGuest, 1, plate)) as [orderInfo, orderInfo];
    stage.hear('C2s_Rsp_Get_Order_Line', { orders: [gone, waiting] });
    gd.room.onReconnect();
    // The group inside is missing from this list as well, yet stays: absence counts only against
    // those outside.
    stage.hear('C2s_Rsp_Get_Order_Line', { orders: [waiting] });
    const known = [inside, gone, waiting].map(({ hid }) => gd.room.orders.getOrderByHid(hid) !== undefined);
    expect([known, gd.room.guests.allRoles.size]).toEqual([[true, false, true], 2]);
    expect(gd.room.arrivals.outDoorOrders).toEqual([waiting.hid]);
  });

  it('a group keeps the table to which it came before the server had answered', () => {
    const record = stage.record(normalGuest, 1, plate);
    const order = stage.letIn(record);
    gd.room.onReconnect();
    // Served between the reconnect and the answer, so the record below still has orderTime 0
    // although the group already has a table.
    serve(order);
    stage.hear('C2s_Rsp_Get_Order_Line', { orders: [record] });
    expect(gd.room.orders.getOrderByHid(record.hid)).toBe(order);
  });

  it('tells again how an order ended, until the server has answered', () => {
    const order = stage.letIn(stage.record(normalGuest, 1, plate));
    serve(order);
    gd.room.leaving.cancelOrderByPlayer(order.hid);
    // Still unanswered, so the report goes out a second time. The reconnect after the answer adds
    // nothing, which makes two reports and not three.
    gd.room.onReconnect();
    stage.hear('C2s_Rsp_Guest_Order_Over', { result: 0, hid: order.hid, items: [] });
    gd.room.onReconnect();
    expect(stage.said(CMD.C2s_Guest_Order_Over).map(({ state }) => state)).toEqual(
      Array(2).fill(orderResultState.eatTimeOut),
    );
  });

  it('a late answer leaves the seats to those who sit there by now', () => {
    const first = stage.letIn(stage.record(normalGuest, 1, plate));
    serve(first);
    const [seat] = first.guestTableIds as [string];
    gd.room.leaving.cancelOrderByPlayer(first.hid);
    const table = gd.room.tableCave.findCaveByPid(first.tablePid!) as RestTable;
    // Somebody else has the seat before the old order lets go of it twice, through realseSeat and
    // through the late answer. Neither may drive out 'next'.
    table.takeSeat(seat, 'next');
    gd.room.guests.realseSeat(first);
    stage.hear('C2s_Rsp_Guest_Order_Over', { result: 0, hid: first.hid, items: [] });
    expect(table.seats.get(seat)).toBe('next');
  });
});
