/*
 * Drives one guest through queueing, eating, the buffet and a visit, with the rest of the
 * restaurant replaced by mocks. A test puts the guest into a state, lets the stage run for some
 * seconds or until a condition holds, and then reads the guest's timers and the calls that reached
 * the mocks. As those mocks don't move the guest on, the tests make the next call themselves. The
 * mocks and the order are shared by the tests, so beforeEach sets them back.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  dealOrderResultType,
  facilityBuffType,
  guestRoleState,
  mapModelType,
  orderResultState,
  orderStateType,
} from '#game/definitions/farmDefine';
import { Order } from '#game/restaurant/orders/Order';
import { Stage, standIn } from './fixture';
import { GuestRole } from './GuestRole';

const state = guestRoleState;
const { lineTimeOut, eatTimeOut } = orderResultState;

let stage: Stage;
let guest: GuestRole;
/**
 * One order serves the whole suite; its id and state are set again before each test, because the
 * buffet test changes the state.
 */
const order = Object.assign(new Order(), {
  hid: 'order',
  tablePid: 20001,
  buffetOrderHid: 'dish',
  eatOver: vi.fn(),
});

/** What the levels of every facility add. */
function useEffects(effects: Partial<Record<facilityBuffType, number>>): void {
  vi.spyOn(gd.room.tableCave.desks, 'getCaveAskillNum').mockImplementation(
    (_pid, _level, buff) => effects[buff] ?? 0,
  );
}

/** The parts of the restaurant that guests turn to. */
const room = {
  guests: { checkGroupOnPos: () => true, startEat: vi.fn(), cleanGuest: vi.fn() },
  lines: {
    getLineByRoleId: () => 0,
    getLineIndexByRoleId: vi.fn(() => 0),
    // Places 0 and 1 count as the head of the line; from place 2 on, patience doesn't run.
    getDoorDealGuestLength: () => 2,
    roleResetLineIndex: vi.fn(),
  },
  leaving: { leaveOnWait: vi.fn() },
  door: { checkBuffetOrder: vi.fn() },
  seating: { goBuffet: vi.fn(), dealBuffetWaitOrder: vi.fn() },
  buffet: { eatingOverBuffet: vi.fn() },
  visits: {
    checkGuestNextMove: vi.fn(),
    rewardActor: vi.fn(),
    drinkOver: vi.fn(),
    guestVisitFacility: vi.fn(),
    guestLeaveFacility: vi.fn(),
  },
};

beforeEach(() => {
  // Forgets the calls but keeps return values, which is why the line index is set back to 0 below.
  vi.clearAllMocks();
  stage = new Stage();
  standIn(gd.room, room);
  standIn(gd.guide, { isGuideState: () => false });
  useEffects({});
  room.lines.getLineIndexByRoleId.mockReturnValue(0);
  guest = new GuestRole();
  // A kind with playPro above 0, for the test in which the guest visits scenery.
  const row = Object.values(gd.config.guest).find(({ playPro }) => playPro > 0)!;
  guest.id = row.id;
  guest.hid = 'guest';
  order.id = row.id;
  order.state = orderStateType.lineWait;
  // Fixed times make the expected seconds exact: 150 in the line, 40 at the table, 12 for a meal
  // and 5 for a drink, before any effect.
  standIn(gd.config.guest, { [row.id]: { ...row, time_1: 150, time_2: 40, time_3: 12, time_4: 5 } });
  guest.eatingOrder = order;
});

/**
 * The state has to be set first: a new guest is in outDoorWait, and defaultBorn does nothing in
 * that state.
 */
const walkIn = () => {
  guest.state = state.goLine;
  guest.defaultBorn();
  stage.live(guest, 60, () => guest.state === state.lineWait);
};

describe('a guest', () => {
  it('queues with patience only at the head of the line, and with no more than anybody', () => {
    // Place 3 lies behind the two at the head, so 300 seconds pass without a timer.
    room.lines.getLineIndexByRoleId.mockReturnValue(3);
    walkIn();
    stage.live(guest, 300);
    expect(room.leaving.leaveOnWait).not.toHaveBeenCalled();

    // Half as much again would make 150 into 225 seconds, which the limit cuts to 200.
    useEffects({ [facilityBuffType.guestLineWaitMorePaint]: 0.5 });
    room.lines.getLineIndexByRoleId.mockReturnValue(1);
    guest.state = state.freshLine;
    guest.goLineIndex(0, 1, 0.2);
    stage.live(guest, 20, () => guest.state === state.lineWait);
    const left = guest.patientTimer! - stage.now;
    // A move to the next place doesn't begin it anew.
    guest.state = state.freshLine;
    guest.goLineIndex(0, 0, 0.2);
    const waited = stage.live(guest, 300, () => room.leaving.leaveOnWait.mock.calls.length > 0);
    // The timer falls due in the second after its end, hence one more than was left; the span of
    // 200 shows that moving from place 1 to 0 didn't restart it.
    expect([guest.patientTimer! - guest.startWaitTimer!, waited]).toEqual([200, left + 1]);
    expect(room.leaving.leaveOnWait).toHaveBeenCalledWith('order', lineTimeOut);
  });

  it('waits for as long as a player takes to learn how guests are seated', () => {
    const isGuideState = vi.fn(() => true);
    standIn(gd.guide, { isGuideState });
    walkIn();
    // The tutorial holds the timer still, so these 600 seconds use up none of the 150, and nearly
    // the full time must still pass afterwards.
    stage.live(guest, 600);
    expect(room.leaving.leaveOnWait).not.toHaveBeenCalled();
    isGuideState.mockReturnValue(false);
    expect(stage.live(guest, 300, () => room.leaving.leaveOnWait.mock.calls.length > 0)).toBeGreaterThan(140);
  });

  it('walks on when its place has changed on the way', () => {
    // On arrival the guest asks for its place again instead of lining up, so its state stays
    // goLine and walkIn runs through its 60 seconds.
    guest.resetLineIndex = true;
    walkIn();
    expect([guest.state, room.lines.roleResetLineIndex.mock.calls.length]).toEqual([state.goLine, 1]);
  });

  it('sits down, waits, eats and goes home', () => {
    walkIn();
    guest.goEat('20001_0');
    stage.live(guest, 120, () => guest.state === state.waitOthers);
    expect(room.guests.startEat).toHaveBeenCalledWith(order);
    const [seat] = gd.config.facilityPoints[20001]!.seats!;
    expect([guest.nowPosX, guest.nowPosY]).toEqual([seat!.x, seat!.y]);

    guest.waitEat(order.id);
    // 40 seconds of patience fall due in the 41st.
    expect(stage.live(guest, 100, () => room.leaving.leaveOnWait.mock.calls.length > 0)).toBe(41);
    expect(room.leaving.leaveOnWait).toHaveBeenCalledWith('order', eatTimeOut);
    // The mock has left the guest in waitEat; stopWait takes it out of the states in which
    // patience is looked at.
    guest.stopWait();
    stage.live(guest, 300);
    expect(room.leaving.leaveOnWait).toHaveBeenCalledOnce();

    // Noted before the meal, so it must be forgotten by the end of it: below, all three actions
    // can be drawn again.
    guest.addAfterAction(1);
    guest.eatFood();
    expect(stage.live(guest, 100, () => guest.state === state.eatOver)).toBe(13);
    expect(order.eatOver).toHaveBeenCalledOnce();

    // Noting each action before the next draw rules out repeats. The order is random, hence the
    // sorting, and a fourth draw finds nothing.
    const thoughts = [1, 2, 3].map(() => {
      const next = guest.getNextMove()!;
      guest.addAfterAction(next);
      return next;
    });
    expect([thoughts.sort(), guest.getNextMove()]).toEqual([[1, 2, 3], undefined]);
    guest.goHome(['outPath3']);
    stage.live(guest, 120, () => guest.state === state.disappear);
    expect([guest.state, guest.nowGrid]).toEqual([state.disappear, undefined]);
    expect(room.guests.cleanGuest).toHaveBeenCalledWith(guest);
  });

  // With 1.2 the usual 12 seconds would become -2.4, so the minimum of 1 applies. The last row
  // shows that the singer's time overrides both the table and the tutorial.
  it.each([
    ['a very good table', { eatSpeedUp: 1.2, sings: false, tutorial: false }, 1],
    ['the tutorial', { eatSpeedUp: 0, sings: false, tutorial: true }, 1],
    ['the singer', { eatSpeedUp: 1.2, sings: true, tutorial: true }, 8],
  ])('%s decides how long a meal lasts', (_who, { eatSpeedUp, sings, tutorial }, seconds) => {
    useEffects({ [facilityBuffType.eatSpeedUpForTable]: eatSpeedUp });
    standIn(gd.room.song, { isSpeedUp: sings });
    standIn(gd.guide, { isGuideState: () => tutorial });
    guest.eatFood();
    expect(guest.eatOverTime! - guest.startEatTimer!).toBe(seconds);
    guest.resetSpeed();
    expect(guest.moveSpeed).toBe(sings ? 46 : 23);
  });

  it('takes a seat at the buffet, or leaves', () => {
    const arrive = () => {
      guest.state = state.goBuffetArrive;
      guest.defaultBorn();
      stage.live(guest, 120, () => !guest.onWalk);
    };
    // Holds for one call, so the first arrival finds no seat; the value set after it serves the
    // second.
    room.door.checkBuffetOrder.mockReturnValueOnce({ type: dealOrderResultType.noSeat, resPara: 0 });
    arrive();
    // Compares the whole argument list: a guest without a buffet seat leaves with no result given.
    expect(room.leaving.leaveOnWait.mock.calls).toEqual([['order']]);
    room.door.checkBuffetOrder.mockReturnValue({ type: dealOrderResultType.succ, resPara: ['120001_3'] });
    arrive();
    expect(room.seating.goBuffet).toHaveBeenCalledWith(order, ['120001_3']);

    guest.goBuffetSeat('120001_3');
    stage.live(guest, 60, () => guest.state === state.onBuffetWait);
    expect([order.state, room.seating.dealBuffetWaitOrder.mock.calls.length]).toEqual([
      orderStateType.onBuffetWait,
      1,
    ]);
    guest.eatBuffet();
    expect(stage.live(guest, 60, () => guest.state === state.buffetOver)).toBe(13);
    expect(room.buffet.eatingOverBuffet).toHaveBeenCalledWith('guest', 'dish');
    expect(order.state).toBe(orderStateType.buffetOver);
  });

  it('looks at scenery on the farm, and goes home from there', () => {
    walkIn();
    const changes = vi.fn();
    EventCenter.instance.on(eEventMap.roleChangeMap, 'test', changes);
    // A step takes about 4 milliseconds at this speed, so the way to the farm fits into the 60
    // seconds.
    guest.moveSpeed = 3000;
    guest.goVisit(90005);
    stage.live(guest, 60, () => room.visits.guestVisitFacility.mock.calls.length > 0);
    expect([guest.inMapType, changes.mock.calls.length]).toEqual([mapModelType.farm, 1]);
    // The mocked guestVisitFacility assigns no seat, so the test sends the guest to one.
    guest.visitFacility('90005_1');
    stage.live(guest, 60, () => guest.state === state.visiting);
    // The second of the arrival has counted already.
    const stayed = 1 + stage.live(guest, 60, () => room.visits.guestLeaveFacility.mock.calls.length > 0);
    expect(stayed).toBe(guest.getVisitFaciliTime() + 1);
    guest.goHome();
    stage.live(guest, 60, () => guest.state === state.disappear);
    // The guest is still on the farm at the end, so it left by that map's own exit.
    expect([guest.inMapType, guest.state]).toEqual([mapModelType.farm, state.disappear]);
  });
});
