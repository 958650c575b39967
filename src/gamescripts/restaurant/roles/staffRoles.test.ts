/*
 * Plays the working lives of the staff second by second and checks how long things take and whom
 * they call. Each test hires members with skill values of its own, then lets `stage.live` run
 * frames and seconds until a state is reached. The stage and the stubs in `room` are shared and
 * made ready before each test. `live` gives its limit when the awaited state never comes, so an
 * exact number of seconds also proves that the state was reached.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  actorState,
  cleanAreaPos,
  cleanWaiterRoleState,
  cookDishFormat,
  cookRoleState,
  doorWaiterRoleState,
  facilityCaveType,
  guestRoleState,
  menuMtype,
  type RoleType,
  staffRestState,
  staffWorkState,
  waiterRoleState,
} from '#game/definitions/farmDefine';
import type { Order } from '#game/restaurant/orders/Order';
import { Actor } from './Actor';
import { CleanWaiterRole } from './CleanWaiterRole';
import { CookRole } from './CookRole';
import { DoorWaiterRole } from './DoorWaiterRole';
import { DrumPlayerRole } from './DrumPlayerRole';
import type { Dish } from './dishes';
import { Stage, standIn } from './fixture';
import type { GuestRole } from './GuestRole';
import { HearthBowlRole, HearthCutRole } from './hearthHelpers';
import { StaffRole } from './StaffRole';
import { WaiterRole } from './WaiterRole';

const { working, noWork } = staffWorkState;

let stage: Stage;
/** The parts of the restaurant that the staff turn to. */
const room = {
  arrivals: { openDoor: true },
  orders: { getOrderByHid: vi.fn() },
  kitchen: { checkCookTask: vi.fn(), checkOrderCookOver: () => true, cookOrderOver: vi.fn() },
  service: { checkWaiterGiveDoneFood: vi.fn() },
  lines: { getGuestLine: vi.fn((): GuestRole[] => []), getDoorDealGuestLength: () => 2 },
  door: { dealGuestOrder: vi.fn((_hid: string) => ({ type: 1, resPara: 0 })) },
};

/**
 * Takes the first row that fits. The kind is needed where one role has several workplaces, as
 * cooks do with their hearths.
 */
const staffOf = (type: RoleType, kind?: facilityCaveType) =>
  Object.values(gd.config.staff).find((row) => row.staffType === type && (!kind || row.workType === kind))!;

/** Hires somebody with these values of the skill, and puts her at her post. */
function hire<Member extends StaffRole>(
  member: Member,
  values: [number, number, number],
  kind?: facilityCaveType,
  state = working,
): Member {
  const row = staffOf(member.type, kind);
  // The skill's kind still comes from the member's own row, through `buffId`; only its numbers are
  // the test's.
  const reSkill = { buffId: row.bSkill, value_1: values[0], value_2: values[1], value_3: values[2] };
  member.resetByServ({ tid: row.id, state, getTime: 0, skillLevel: 0, skillPrograss: 0, reSkill });
  // The member is taken off every facility first, because `workCave` uses the first one that lists
  // its id. An old entry could otherwise win over the post given below.
  for (const cave of gd.room.tableCave.facilityMap)
    cave.npcId = cave.npcId.map((id) => (id === row.id ? 0 : id));
  const [post] = gd.room.tableCave.getDataByType([row.workType as facilityCaveType]);
  // Has to happen before `defaultBorn`, which looks up the post to find where to stand. Without
  // work no post is given, and `defaultBorn` then leaves the member off the map.
  if (state === working && post) post.npcId = [row.id, ...post.npcId.slice(1)];
  member.defaultBorn();
  gd.room.staffs.staffMap.hire(row.id, member);
  return member;
}

// The stage comes first, as it sets up the game whose room is then stubbed. Clearing the mocks
// forgets their calls but keeps the answers that a test has given them. Facility levels add 0, so
// only skills, helpers and the song change the results.
beforeEach(() => {
  vi.clearAllMocks();
  stage = new Stage();
  standIn(gd.room, room);
  vi.spyOn(gd.room.tableCave.desks, 'getCaveAskillNum').mockReturnValue(0);
});

const dishOf = (orderName: Dish['orderName'], mType = menuMtype.singleMenu): Dish => {
  const menu = Object.values(gd.config.menu_1).find((row) => row.mType === mType)!;
  // Fixes the recipe at 20 seconds, so that the expected times don't depend on the game's data.
  standIn(gd.config.menu_1, { [menu.id]: { ...menu, time: 20 } });
  room.orders.getOrderByHid.mockReturnValue({ menuId: menu.id });
  return {
    orderName,
    hid: 'dish',
    menuId: menu.id,
    rootOrder: 'order',
    cookFinish: vi.fn(),
  } as unknown as Dish;
};

describe('a cook', () => {
  it('cooks as long as recipe, skill and helpers say', () => {
    const cook = hire(new CookRole(), [30, 0.3, 60], facilityCaveType.hearth_zhu);
    const dish = dishOf('SubOrder');
    cook.cook(dish);
    expect(stage.live(cook, 60, () => cook.state === cookRoleState.wait)).toBe(21);
    expect(room.kitchen.cookOrderOver).toHaveBeenCalledWith('order');
    expect(room.kitchen.checkCookTask).toHaveBeenCalledOnce();

    cook.skillData.skillOn = true;
    cook.cook(dish);
    // The skill takes its second value off the time: 20 × (1 - 0.3) = 14.
    expect(cook.orderEndTimer - cook.orderStartTimer).toBe(14);
    hire(new HearthBowlRole(), [0, 0, 0.2]);
    const cutter = hire(new HearthCutRole(), [0.1, 10, 10]);
    const times = (['single', 'set meal', 'song'] as const).map((which) => {
      if (which === 'song') standIn(gd.room.song, { isSpeedUp: true });
      cutter.skillData.skillOn = which !== 'single';
      cook.cook(dishOf('SubOrder', which === 'set meal' ? menuMtype.setMeal : menuMtype.singleMenu));
      return cook.orderEndTimer - cook.orderStartTimer;
    });
    // The single dish stays at 14: the dishwasher's 0.2 doesn't count for it, and the cutter's
    // skill is off. For the set meal all shares are added before they are taken off: 20 × (1 - 0.3
    // - 0.2 - 0.1) = 8. Multiplying them one after another would give about 10. Rounding removes
    // floating-point remainders.
    expect(times.map((time) => Math.round(time * 10) / 10)).toEqual([14, 8, 1]);
  });

  it('is sooner done with the dish in its hands once the skill is on', () => {
    const cook = hire(new CookRole(), [5, 0.5, 60], facilityCaveType.hearth_chao);
    cook.cook(dishOf('BuffetOrder'));
    // The skill is off for its first 5 seconds, then on. The halved time counts for the whole
    // dish, 20 × 0.5 = 10, and is seen one second later, just as 20 was seen at 21 above. Halving
    // only what was left would end later than 11.
    expect(stage.live(cook, 60, () => cook.state === cookRoleState.wait)).toBe(11);
    cook.normalSuborderCount = 4;
    expect(cook.getCookType()).toBe(cookDishFormat.normal);
    // Pins the limit: four normal dishes still let the cook go on with normal ones, the fifth
    // turns it to the buffet.
    cook.normalSuborderCount = 5;
    expect(cook.getCookType()).toBe(cookDishFormat.buffet);
  });
});

it('a waiter fetches the food, brings it to the table and goes back', () => {
  const waiter = hire(new WaiterRole(), [5, 0.5, 60]);
  const post = { x: waiter.nowPosX, y: waiter.nowPosY };
  const order = { hid: 'order', guestTableIds: ['20007_1'], sendToGuest: vi.fn() } as unknown as Order;
  waiter.sendOrder(order);
  stage.live(waiter, 60, () => waiter.state === waiterRoleState.goGiveFood);
  // Already called here, while the waiter is only on the way to the table.
  expect(order.sendToGuest).toHaveBeenCalledOnce();
  stage.live(waiter, 60, () => waiter.state === waiterRoleState.giveFoodOver);
  expect(room.service.checkWaiterGiveDoneFood).toHaveBeenCalledOnce();
  // Set by hand, since the stubbed service does nothing that would make the waiter free.
  waiter.state = waiterRoleState.wait;
  stage.live(waiter, 60, () => !waiter.onWalk);
  expect({ x: waiter.nowPosX, y: waiter.nowPosY }).toEqual(post);
  standIn(gd.room.song, { isSpeedUp: true });
  waiter.skillData.skillOn = true;
  waiter.resetSpeed();
  // 1 + 0.5 from the skill + 2 from the song, which is the configured bonus.
  expect(waiter.moveSpeed).toBe(waiter.baseSpeed * 3.5);
});

it('a door waiter decides for those who stand at the head of its line, every six seconds', () => {
  const host = hire(new DoorWaiterRole(), [0, 0, 0]);
  const guests = [guestRoleState.lineWait, guestRoleState.goLine, guestRoleState.lineWait].map(
    (state, i) => ({ state, hid: `guest ${i}` }) as GuestRole,
  );
  const served = () => room.door.dealGuestOrder.mock.calls.length;
  stage.live(host, 5);
  expect(host.state).toBe(doorWaiterRoleState.wait);
  room.lines.getGuestLine.mockReturnValue(guests);
  expect(stage.live(host, 60, () => served() === 1)).toBe(6);
  expect(stage.live(host, 60, () => served() === 2)).toBe(6);
  // Guest 0 is served twice because the stub doesn't take anybody out of the line. Guest 1 is
  // still walking to its place, and guest 2 stands behind the two places that count as the head.
  expect(room.door.dealGuestOrder.mock.calls.map(([hid]) => hid)).toEqual(['guest 0', 'guest 0']);
  host.skillData.value3 = 0.3;
  standIn(gd.room.song, { isSpeedUp: true });
  expect(host.getDealWorkTime()).toBe(0.5);
});

describe('a cleaner', () => {
  it('comes to everything that gets dirty', () => {
    const way: readonly number[] = Object.values(cleanAreaPos).flat();
    const dirty = Object.values(gd.config.facility_desk).filter(({ clean }) => clean > 0);
    expect(dirty.filter(({ position }) => !way.includes(position))).toEqual([]);
    // Without this, an empty list of dirty facilities would pass the check above unnoticed.
    expect(dirty.length).toBeGreaterThan(0);
  });

  it('waits, goes through the tables of its area, and comes back', () => {
    const cleaner = hire(new CleanWaiterRole(), [10, 0, 40]);
    const slots = gd.room.tableCave;
    const dirty = new Set([90002, 90003, 20003]);
    vi.spyOn(slots, 'checkPosCanClean').mockImplementation((pid) => dirty.has(pid));
    const cleaned: number[] = [];
    vi.spyOn(slots, 'pickMoneyByPid').mockImplementation((pid) => {
      // A cleaned table must stop being dirty, or the cleaner would find it again and the round
      // wouldn't end.
      dirty.delete(pid);
      cleaned.push(pid);
    });
    room.arrivals.openDoor = false;
    stage.live(cleaner, 30);
    // With the door closed, even dirty tables don't get the cleaner going.
    expect(cleaner.state).toBe(cleanWaiterRoleState.wait);
    room.arrivals.openDoor = true;
    standIn(gd.config.staff, { [cleaner.id]: { ...gd.config.staff[cleaner.id]!, workpriority: '3,2,1,4' } });
    expect(stage.live(cleaner, 60, () => cleaner.state === cleanWaiterRoleState.cleaning)).toBe(12);
    stage.live(cleaner, 45, () => cleaner.state === cleanWaiterRoleState.wait);
    expect(cleaned).toEqual([90002, 90003, 20003]);
    stage.live(cleaner, 60, () => !cleaner.onWalk);
    expect(cleaner.nextSkillStateTimer).toBeGreaterThan(stage.now);
  });

  it('leaves a table alone that another one works on', () => {
    const [first, second] = [hire(new CleanWaiterRole(), [1, 0, 40]), new CleanWaiterRole()];
    // Not made with `hire`, which would find the same row again and put this member in the first
    // one's place. It shares the id but is stored under another key, and since it is never given
    // time to live, it stays at its table.
    second.resetByServ({
      tid: first.id,
      state: working,
      getTime: 0,
      skillLevel: 0,
      skillPrograss: 0,
      reSkill: null,
    });
    second.state = cleanWaiterRoleState.cleaning;
    second.workOnTable = 20001;
    gd.room.staffs.staffMap.hire(first.id + 1, second);
    vi.spyOn(gd.room.tableCave, 'checkPosCanClean').mockImplementation(
      (pid) => pid === 20001 || pid === 20002,
    );
    stage.live(first, 20, () => first.workOnTable !== undefined);
    expect(first.workOnTable).toBe(20002);
  });
});

it('a drummer drums and rests in turn', () => {
  const drumGrow = vi.fn();
  standIn(gd.room.popular, { drumGrow });
  const drummer = hire(new DrumPlayerRole(), [40, 20, 30]);
  stage.live(drummer, 60);
  // The first turn is on and lasts 40 seconds, from 1001 to 1040; the off turn of 20 runs from
  // 1041 to 1060. So 60 seconds hold 40 beats, each worth the third value, 30.
  expect(drumGrow).toHaveBeenCalledTimes(40);
  expect(drumGrow).toHaveBeenLastCalledWith(30);
  stage.live(drummer, 60);
  expect(drumGrow).toHaveBeenCalledTimes(80);
});

it('a singer rests, strolls while singing, and rests again', () => {
  const song = standIn(gd.room.song, { speedUp: vi.fn(), noSpeedUp: vi.fn() });
  const actor = hire(new Actor(), [30, 0, 60]);
  expect(actor.nowGrid, 'on the stage').toBeDefined();
  const stops: number[] = [];
  EventCenter.instance.on(eEventMap.actorStateUpdate, 'test', () => {
    // Notes a stop only when it differs from the last one, so repeated events at one place don't
    // count as strolling.
    if (actor.state === actorState.sing && actor.nowStayPos !== stops.at(-1)) stops.push(actor.nowStayPos);
  });
  expect(stage.live(actor, 100, () => actor.state === actorState.sing)).toBe(33);
  expect(song.speedUp).toHaveBeenCalledOnce();
  expect(stage.live(actor, 100, () => actor.state === actorState.idle)).toBe(61);
  expect(song.noSpeedUp).toHaveBeenCalledOnce();
  expect(stops.length).toBeGreaterThan(2);
  expect(stage.live(actor, 100, () => actor.state === actorState.sing)).toBe(31);
});

it('staff without work rest for some seconds, and give the seat back', () => {
  const resting = hire(new WaiterRole(), [0, 0, 0], undefined, noWork);
  const pid = gd.config.staff[resting.id]!.restPos;
  const [cave] = gd.room.tableCave
    .getDataByType([facilityCaveType.staffRestPot])
    .filter((spot) => spot.pid === pid);
  const [seat] = cave!.getEmptySeat()!;
  // `goRest` only remembers the seat; taking it is up to the caller. The member gives it back
  // itself when it gets up.
  cave!.takeSeat(seat!, resting.hid);
  resting.resetState = staffRestState.inHome;
  resting.goRest(seat!);
  const live = (until: staffRestState) => {
    for (let second = 1; second < 100; second++) {
      stage.live(resting, 1);
      // `stage.live` doesn't call this, and without it nobody would ever get up.
      resting.checkRestState();
      if (resting.resetState === until) return second;
    }
    return 100;
  };
  live(staffRestState.rest);
  expect(resting.nowPosX).toBe(cave!.resetPos[0]!.x);
  const rested = resting.endRestTimer! - resting.startRestTimer!;
  expect(rested).toBeGreaterThanOrEqual(5);
  expect(rested).toBeLessThan(10);
  live(staffRestState.backHome);
  // The seat is free as soon as the member gets up, while it is still walking home.
  expect(cave!.getEmptySeat()).toEqual([seat]);
  live(staffRestState.inHome);
  // The helper gives 100 instead of failing when the state never comes, so the state is checked
  // once more.
  expect(resting.resetState).toBe(staffRestState.inHome);
});

it('experience up to the next level is read from the skill, and stays at the last one', () => {
  const cook = hire(new CookRole(), [0, 0, 0], facilityCaveType.hearth_zhu);
  const ladder = gd.config.staffBSkill_1[gd.config.staff[cook.id]!.bSkill]!;
  // At level 0 the next step is level 1, whose experience is the second part of its
  // comma-separated entry.
  expect(cook.lvMaxExp).toBe(Number(String(Object.values(ladder)[3]).split(',')[1]));
  cook.skillLevel = ladder.mostLevle;
  // There is no step above the highest level, yet the value must stay above 0.
  expect(cook.lvMaxExp).toBeGreaterThan(0);
  cook.localAddExp(5);
  // Unconfirmed experience counts at once: 0 from the server + 5 local.
  expect(cook.skillPro).toBe(5);
  expect(StaffRole.getAskillValueById(1)).toBe(0);
});
