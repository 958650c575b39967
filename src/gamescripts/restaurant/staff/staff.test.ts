/*
 * Tests the staff manager and its parts inside a whole model game, with the test speaking for the
 * server. Answers go in through gd.serverCenter, while commands are caught in `said` and get no
 * reply unless the test gives one. Most tests empty staffMap and bring in a few members by record,
 * so that it is plain who must get a post, a seat or a level. The game is built anew before each
 * test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { gd } from '#game/data/DataDrive';
import { ePropId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import { RoleType, staffRestState, staffWorkState } from '#game/definitions/farmDefine';
import type { StaffRestPot } from '#game/restaurant/facilities/StaffRestPot';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD, type StaffInfo } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';
import type { StaffMgr } from './StaffMgr';

const { working, noWork } = staffWorkState;
const counter = 10001;
const waiterCounter = 140001;

let game: ModelGame;
let staffs: StaffMgr;
let said: [CMD, unknown][];

beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  ({ staffs } = gd.room);
  said = [];
  // The spy is set after the game is built, so `said` holds nothing that was sent during the
  // start.
  vi.spyOn(NetworkMgr.gateNet, 'sendCmdData').mockImplementation((...args: unknown[]) => {
    said.push(args as [CMD, unknown]);
  });
});

const answer = (cmd: CMD, data: object): void =>
  gd.serverCenter!.netDealBufferMessages({ cmd, data } as never);

/** Those of a job, by ascending id. */
const idsOf = (type: RoleType): number[] =>
  Object.values(gd.config.staff)
    .filter(({ staffType }) => staffType === type)
    .map(({ id }) => id);

/**
 * A bare record means no work, level 0 and no experience; `more` is spread last and overrides
 * these. Since a record replaces what the member had, leaving out skillPrograss empties the bar.
 */
const record = (tid: number, state = noWork, more: Partial<StaffInfo> = {}): StaffInfo => {
  const buffId = gd.config.staff[tid]!.bSkill;
  const reSkill = { buffId, value_1: 40, value_2: 20, value_3: 0.3 };
  return { tid, state, getTime: 0, skillLevel: 0, skillPrograss: 0, reSkill, ...more };
};
const hire = (tid: number, state = noWork): void =>
  answer(CMD.S2c_Sync_hire_staff, { staff: record(tid, state) });
/**
 * The index in npcId is the post, counted from 0, and a 0 in it is an empty post.
 */
const desk = (id: number, level: number, npcId: number[]) => ({
  id,
  level,
  used: 0,
  clean: 0,
  cur_tid: 1,
  npcId,
});
const build = (id: number, level: number, npcId: number[]) =>
  gd.room.tableCave.resetCavesDataFromServ([desk(id, level, npcId)]);
/**
 * Here posIndex counts from 1, as the server does: slot 0 is sent as 1.
 */
const toWork = (staffId: number, posId: number, posIndex: number) => [
  CMD.C2s_Staff_To_Work,
  { staffId, posId, posIndex },
];

it('knows everybody whom the server names, at their posts', () => {
  const told = game.server.ask('C2s_Get_Staff_Info').staffs;
  // The order counts too: staffMap must run by ascending id, however the server lists its staff.
  expect([...staffs.staffMap.keys()]).toEqual(told.map(({ tid }) => tid).sort((a, b) => a - b));
  for (const role of staffs.getRolesByWorkState(working).filter(({ type }) => type <= RoleType.cleanWaiter)) {
    expect(role.nowGrid, `${role.id}`).toBeDefined();
  }
});

it('gives new staff the first free post, and sends them home without one', () => {
  const [first, second, third] = idsOf(RoleType.waiter) as [number, number, number];
  staffs.staffMap.clear();
  hire(first, working);
  build(waiterCounter, 3, [first]);
  const free = gd.room.tableCave.getCaveFaNum(waiterCounter) - 1;
  expect(free).toBeGreaterThan(0);
  hire(second);
  // The first member holds slot 0, so the second is sent to slot 1, which is posIndex 2.
  expect(said.at(-1)).toEqual(toWork(second, waiterCounter, 2));
  // Nothing changes before the server says so.
  expect(staffs.getRoleById(second)!.workState).toBe(noWork);

  answer(CMD.C2s_Rsp_Staff_To_Work, {
    result: 0,
    roomData: desk(waiterCounter, 3, [first, second]),
    staff: [record(second, working)],
  });
  expect(staffs.getRolesByTypeAndState(RoleType.waiter).map(({ id }) => id)).toEqual([first, second]);
  expect(staffs.getRoleById(second)!.nowGrid).toBeDefined();

  // At level 1 the first member fills the counter: slot 1 isn't below getCaveFaNum, so no request
  // goes out for the third.
  build(waiterCounter, 1, [first]);
  said.length = 0;
  hire(third);
  expect(said.filter(([cmd]) => cmd === CMD.C2s_Staff_To_Work)).toEqual([]);
  expect(staffs.getRoleById(third)!.resetState).toBe(staffRestState.onHireGoHome);

  // A post behind an empty one is nobody's.
  build(waiterCounter, 3, [0, first]);
  // The number of staff serves as the next slot. One member sitting at index 1 makes it try slot
  // 1, which is taken, and it gives up rather than fill index 0.
  expect(staffs.workPlaces.checkWorkPosForIdelStaff(staffs.getRoleById(third)!)).toBe(false);
  build(waiterCounter, 3, [first]);
  staffs.workPlaces.checkStaffGoCave(gd.room.tableCave.findCaveByPid(waiterCounter)!);
  expect(said.at(-1)).toEqual(toWork(third, waiterCounter, 2));
});

it('lets two members change places', () => {
  const [atWork, idle] = idsOf(RoleType.doorWaiter) as [number, number];
  staffs.staffMap.clear();
  staffs.initByServer([record(atWork, working), record(idle)]);
  build(counter, 1, [atWork]);
  const role = staffs.getRoleById(idle)!;
  expect(staffs.workPlaces.getAllChangeStaffId(role)).toEqual([atWork]);
  // The slot is occupied, so the search for a free post would never offer it; this call asks for
  // it directly.
  staffs.workPlaces.sendChangeStaffPos(idle, counter, 0);
  expect(said.at(-1)).toEqual(toWork(idle, counter, 1));
  // Even with a result of 1 the desk and both records are taken over.
  answer(CMD.C2s_Rsp_Staff_To_Work, {
    result: 1,
    roomData: desk(counter, 1, [idle]),
    staff: [record(idle, working), record(atWork)],
  });
  expect([role.workState, staffs.getRoleById(atWork)!.workState]).toEqual([working, noWork]);
  // Now atWork is hired but not working, which puts it ahead of staff yet to be hired.
  expect(staffs.workPlaces.getNextNpcIdByPid(counter)).toBe(atWork);
});

it('lets those without work rest, and keeps no seat for those who have left', () => {
  const [idle] = idsOf(RoleType.waiter) as [number];
  staffs.staffMap.clear();
  staffs.initByServer([record(idle)]);
  staffs.workPlaces.initNoWorkStaffs();
  const spot = gd.room.tableCave.findCaveByPid(gd.config.staff[idle]!.restPos) as StaffRestPot;
  const taken = () => [...spot.seats.values()].filter(Boolean);
  gd.room.arrivals.openDoor = false;
  gd.room.scheduleUpdate();
  expect(taken()).toEqual([]);
  gd.room.arrivals.openDoor = true;
  gd.room.scheduleUpdate();
  // A second tick must not give the same member a second seat.
  gd.room.scheduleUpdate();
  expect(taken()).toEqual([`${idle}`]);

  // The member learns something and is sent home by the record.
  answer(CMD.C2s_Rsp_Staff_Skill_ProUp, { staff: [record(idle, noWork, { skillPrograss: 5 })] });
  expect([taken(), staffs.getRoleById(idle)!.resetState]).toEqual([[], staffRestState.inHome]);
  // Being inHome again is what lets this pass seat the member once more.
  staffs.workPlaces.checkRestZoom();
  expect(taken()).toEqual([`${idle}`]);
});

it('finds everybody at their posts after answers were lost with the connection', () => {
  const [atWork, idle, hired] = idsOf(RoleType.doorWaiter) as [number, number, number];
  staffs.staffMap.clear();
  staffs.initByServer([record(atWork, working), record(idle)]);
  // At level 5 the counter has a second post, so the new member is sent to slot 1.
  build(counter, 5, [atWork]);
  gd.room.arrivals.openDoor = true;
  staffs.workPlaces.checkRestZoom();
  const spot = gd.room.tableCave.findCaveByPid(gd.config.staff[idle]!.restPos) as StaffRestPot;
  expect([...spot.seats.values()]).toContain(`${idle}`);
  hire(hired);
  expect(said.at(-1)).toEqual(toWork(hired, counter, 2));

  // The resting one has got a post, and nobody has heard of the new one's wish.
  build(counter, 5, [atWork, idle]);
  staffs.resetStaffsByServ([record(atWork, working), record(idle, working), record(hired)]);
  expect([...spot.seats.values()]).not.toContain(`${idle}`);
  // Index 1 in poss matches the member's index in npcId.
  expect(staffs.getRoleById(idle)!.nowPosX).toBe(gd.room.tableCave.findCaveByPid(counter)!.poss[1]!.x);
  expect(gd.room.lines.getGuestLine(1)).toBeDefined();
  // The request for a post was never answered, and the record without work settles it.
  expect(staffs.getRoleById(hired)!.resetState).toBe(staffRestState.inHome);
});

it('raises a skill by cards, and then for diamonds', () => {
  const { bag } = gd;
  const [cook] = idsOf(RoleType.cook) as [number];
  staffs.staffMap.clear();
  staffs.initByServer([record(cook, working)]);
  const role = staffs.getRoleById(cook)!;
  bag.setItems([{ id: ePropId.cookCard, num: 3, pLv: 0, tLv: 0 }]);
  staffs.skills.useStaffCard(cook, ePropId.cookCard);
  // With no card locked, unlockAll gives 0 and nothing is sent.
  expect(said, 'none was chosen').toEqual([]);
  staffs.skills.localUseStaffCard(cook, 2);
  // Only one of the three cards is left after the first two, so 5 shrinks to 1. Three cards make
  // 15, which is 5 for each.
  staffs.skills.localUseStaffCard(cook, 5);
  expect([role.skillPro, bag.getItemNum(ePropId.cookCard)], 'no more than there are').toEqual([15, 0]);
  staffs.skills.useStaffCard(cook, ePropId.cookCard);
  expect(said).toEqual([[CMD.C2s_Use_exp_card, { tid: ePropId.cookCard, target_id: cook, num: 3 }]]);
  answer(CMD.C2s_Rsp_Use_exp_card, game.server.ask('C2s_Use_exp_card', { target_id: cook }));
  // A refusal drops the experience shown in advance, and the bar returns to what the server last
  // said.
  expect(role.skillPro, 'refused').toBe(0);
  answer(CMD.C2s_Rsp_Use_exp_card, { result: 0, target_id: cook, target_exp: role.lvMaxExp });
  expect([role.skillPro, staffs.skills.getCanlevelStaffs()]).toEqual([role.lvMaxExp, [cook]]);
  // A full bar returns early and takes no card.
  staffs.skills.localUseStaffCard(cook, 1);
  expect(role.skillPro).toBe(role.lvMaxExp);

  const gone = vi.fn();
  EventCenter.instance.on(eEventMap.staffExpUpdate, 'test', gone);
  // This record carries no experience, so the bar is empty at the new level and nobody can level
  // up.
  answer(CMD.C2s_Rsp_Staff_Level_Up, { result: 0, staff: record(cook, working, { skillLevel: 1 }) });
  expect([role.skillLevel, staffs.skills.isHaveStaffCanUp()]).toEqual([1, false]);
  expect(gone).toHaveBeenCalledWith(cook, undefined);
});

it('names the level that brings a post, but never the next one', () => {
  const [doorWaiter] = idsOf(RoleType.doorWaiter) as [number];
  const deskOf = (level: number) => gd.room.tableCave.desks.deskIdOf(counter, level);
  // Posts come with levels 5 and 8. From 3, level 5 is two steps away and is named; from 4 it is
  // the very next, so the answer is 8. From 7 the next is 8 itself, and nothing is left to name.
  const named = [1, 3, 4, 7, 8].map((level) => {
    build(counter, level, []);
    return staffs.workPlaces.getStaffFacilityID(doorWaiter);
  });
  expect(named).toEqual([deskOf(5), deskOf(5), deskOf(8), 0, 0]);
});
