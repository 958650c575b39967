/*
 * Checks the restaurant's positions through their manager, against a fresh model game for each
 * test. State is set either by desk records, which go in as server data, or by hand-made answers
 * put into the server centre. Results are read back from the caves, from the player's gold and
 * bag, from events and from the commands that would have gone out. The position ids and level
 * counts come from the game's own config, so a change of that data can break expectations here
 * without any change of code.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId } from '#game/definitions/eCurrencyId';
import { eEventMap } from '#game/definitions/eEventMap';
import {
  decorateLinkType,
  facilityBuffType,
  facilityCaveType,
  forwardEnum,
} from '#game/definitions/farmDefine';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CMD, type RoomCave as DeskRecord } from '#protocol';
import { ModelGame } from '#tests/support/modelGame';
import { ActorTable } from './ActorTable';
import type { PositionMgr } from './PositionMgr';
import type { PotTable } from './PotTable';
import { RestTable } from './RestTable';
import type { StaffRestPot } from './StaffRestPot';

const { hireStaffCount, drumpTollAdd, makeFoodSpeedUp } = facilityBuffType;

let game: ModelGame;
let caves: PositionMgr;

beforeEach(() => {
  vi.restoreAllMocks();
  game = new ModelGame('mid');
  // Fetched after the new game is made; a manager taken earlier could still be the previous
  // test's.
  caves = gd.room.tableCave;
});

/**
 * A record with nobody on its posts, no cleaning due and the look of its own level, unless `more`
 * says otherwise.
 */
const desk = (id: number, level: number, more: Partial<DeskRecord> = {}): DeskRecord => ({
  id,
  level,
  used: 0,
  clean: 0,
  cur_tid: caves.desks.deskIdOf(id, level),
  npcId: [],
  ...more,
});
/**
 * The record replaces the whole state, not just the level: building again without npcId empties
 * the posts, and without cur_tid resets the look.
 */
const build = (id: number, level: number, more?: Partial<DeskRecord>) =>
  caves.resetCavesDataFromServ([desk(id, level, more)]);
/**
 * The cast checks nothing. An unknown position gives null, which fails only where the table is
 * first used.
 */
const table = (pid: number) => caves.findCaveByPid(pid) as RestTable;

function answer(cmd: CMD, data: object): void {
  gd.serverCenter!.netDealBufferMessages({ cmd, data } as never);
}

/** What is sent from now on, by command. */
function sent(): [CMD, unknown][] {
  const said: [CMD, unknown][] = [];
  // The stub swallows the commands, so no answer follows by itself; tests that need one call
  // `answer`. The list is returned while still empty and fills as commands are sent.
  vi.spyOn(NetworkMgr.gateNet, 'sendCmdData').mockImplementation((...args: unknown[]) => {
    said.push(args as [CMD, unknown]);
  });
  return said;
}

it('stands as the server says', () => {
  const told = game.server.ask('C2s_Get_Staff_Info').roomData;
  // Without this an empty list would pass, since the loop would check nothing.
  expect(told.length).toBeGreaterThan(10);
  for (const { id, level, npcId, cur_tid } of told) {
    const cave = caves.findCaveByPid(id)!;
    expect([cave.level, cave.workNpcs, cave.showId]).toEqual([level, npcId.filter(Boolean), cur_tid]);
    // A list shorter than the number of posts is filled up with zeros, a longer one is kept whole,
    // hence the larger of the two.
    expect(cave.npcId.length).toBe(Math.max(npcId.length, caves.getCaveFaNum(id)));
  }
  expect(caves.findCaveByPid(90001), 'a spot that no build has').toBeNull();
});

it('has a point for everybody and everything', () => {
  const lacking = caves.facilityMap.filter((cave) => {
    // Raised to as many levels as it has desks, because posts grow with the level and the highest
    // one needs the most points.
    build(cave.pid, caves.desks.posCfgMap.get(cave.pid)?.length ?? 1);
    if (cave instanceof ActorTable) return !cave.getPoint || !cave.dropPropPos[0] || !cave.poss[0];
    if (cave instanceof RestTable) {
      const { maxSeat, seatPos, foodPos, dropMoneyPos, dropPropPos } = cave;
      return seatPos.length < maxSeat || !foodPos[0] || !dropMoneyPos[0] || !dropPropPos[0];
    }
    // PotTable and StaffRestPot are imported as types only, so these branches go by ptype instead
    // of instanceof.
    if (cave.ptype === facilityCaveType.facilityItem) {
      const spot = cave as PotTable;
      return !spot.getPoint || spot.seatPos.length < spot.maxSeat;
    }
    if (cave.ptype === facilityCaveType.staffRestPot) return !(cave as StaffRestPot).arrivePos;
    // The piggy bank, the cold store and the mill have nobody here.
    return caves.getCaveFaNum(cave.pid) > cave.poss.length && cave.mapType === 2;
  });
  // Comparing ids instead of a count makes a failure name each position that lacks a point.
  expect(lacking.map(({ pid }) => pid)).toEqual([]);
});

it('adds up what the levels bring', () => {
  const posts = [1, 4, 5, 7, 8].map((level) => caves.desks.getCaveAskillNum(10001, level, hireStaffCount));
  // Levels add to those below: the second post comes with level 5 and is still there at 7, the
  // third comes with level 8.
  expect(posts).toEqual([1, 1, 2, 2, 3]);
  expect(caves.desks.getCaveAskillNum(160001, 3, drumpTollAdd)).toBe(30);
  expect(caves.desks.getCaveAskillNum(160001, 0, drumpTollAdd)).toBe(0);
  // Tea is made faster by the bench's levels, as dishes are by the hearths'.
  expect(caves.desks.getCaveAskillNum(230001, 8, makeFoodSpeedUp)).toBeGreaterThan(0.1);
  // Level 5 has two posts and one id is sent, so the list becomes [400030001, 0]. The first empty
  // post is then index 1, and there is no second.
  build(10001, 5, { npcId: [400030001] });
  const counter = caves.findCaveByPid(10001)!;
  expect([counter.npcId, counter.getNoWorkPosByIndex(0), counter.getNoWorkPosByIndex(1)]).toEqual([
    [400030001, 0],
    1,
    -1,
  ]);
});

it('seats groups where they fit', () => {
  const four = table(20007);
  four.takeSeat('20007_0', 'a');
  four.takeSeat('20007_1', 'b');
  expect(four.getEmptySeat(2)).toEqual(['20007_2', '20007_3']);
  // Two of the four seats are left, and a group of three gets null, not a shorter list.
  expect(four.getEmptySeat(3)).toBeNull();

  const pot = table(40001);
  expect(pot.getEmptySeat(8)).toHaveLength(8);
  pot.takeSeat('40001_7', 'a');
  // Seven seats are still free here, but one holder closes the whole table to others.
  expect(pot.getEmptySeat(1), 'one group alone').toBeNull();

  random.seed(1);
  // Nobody sits down between the draws, so all ten seats stay open to each of them. The seed makes
  // the 60 draws repeatable.
  const draws = new Set(Array.from({ length: 60 }, () => table(120001).getEmptySeat(1)![0]));
  random.unseed();
  expect(draws.size, 'any seat of the buffet').toBe(10);
});

it('frees a seat only for whoever holds it', () => {
  const two = table(20001);
  two.takeSeat('20001_0', 'first');
  // Refused, as the seat has a holder; the release by 'second' that follows therefore changes
  // nothing.
  two.takeSeat('20001_0', 'second');
  two.releaseSeat('20001_0', 'second');
  expect(two.seats.get('20001_0')).toBe('first');
  two.releaseSeat('20001_0', 'first');
  two.takeSeat('20001_0', 'second');
  // A late release by the earlier guest must not unseat the one who came after.
  two.releaseSeat('20001_0', 'first');
  expect(two.seats.get('20001_0')).toBe('second');

  const tea = table(260005);
  tea.takeDrinkSeat('260005_0', 7);
  tea.takeDrinkSeat('260005_0', 8);
  expect([tea.drinkSeats.get('260005_0'), tea.getEmptyDrinkSeat()]).toEqual([7, '260005_1']);
  // A drink seat is freed whatever holder is named: 7 had it, and this text doesn't match.
  tea.releaseSeat('260005_0', 'whoever drank it');
  expect(tea.getEmptyDrinkSeat()).toBe('260005_0');
});

it('makes room for more visitors with its level, and forgets who was there', () => {
  build(90002, 1);
  const spot = caves.findCaveByPid(90002) as PotTable;
  const [seat] = spot.getEmptySeat()!;
  spot.takeSeat(seat!, 'visitor');
  expect(spot.getEmptySeat()).toBeNull();
  build(90002, 4);
  // Level 4 brings a second seat, and the visitor's hold on the first is gone as well.
  expect([...spot.seats.values()]).toEqual([null, null]);
});

it('looks towards the table where no place says how', () => {
  const { left, forward, right, behind } = forwardEnum;
  const looks = (pid: number) => {
    const it = table(pid);
    // Drops the directions that came with the points, so that the fallback by seat number answers.
    it.seatForward = [];
    return [0, 1, 2, 4, 6].map((seat) => it.getSeatForward(seat));
  };
  // The results belong to seats 0, 1, 2, 4 and 6 in that order, so at 40001 seat 2 looks behind
  // and seat 6 forward.
  expect(looks(20001)).toEqual([left, forward, left, left, left]);
  expect(looks(40001)).toEqual([right, right, behind, left, forward]);
});

it('keeps what guests leave until it is picked up', () => {
  const { player, bag } = gd;
  const [gold, events] = [player.gold, [] as unknown[]];
  for (const name of [eEventMap.pickMoneyEvent, eEventMap.pickPropEvent] as const) {
    EventCenter.instance.on(name, 'test', (data) => events.push(data));
  }
  const wheat = bag.bagData.find(({ id }) => gd.config.package[id])!.id;
  const held = bag.getItemNum(wheat);

  table(20001).addMoneyPack('a', 0, null);
  table(20001).addMoneyPack('a', 30, null);
  table(20001).addMoneyPack('b', 12, null);
  table(20001).addPropPackMap('a', [{ id: wheat, num: 1 }]);
  // What lies on the table is held back from the purse and the bag until picked up: 0 + 30 + 12 =
  // 42 gold, and one wheat.
  expect([player.gold, bag.getItemNum(wheat), caves.getHaveMoneyPid()]).toEqual([gold - 42, held - 1, 20001]);
  caves.pickMoneyByPid(20001);
  caves.pickPropByPid(20001);
  caves.pickMoneyByPid(20001);
  expect([player.gold, bag.getItemNum(wheat)]).toEqual([gold, held]);
  // Exactly two events: the second money pickup finds nothing and stays silent.
  expect(events).toMatchObject([{ hids: ['a', 'b'], num: 42 }, { goods: { [wheat]: { num: 1 } } }]);

  const belt = table(120001);
  belt.addMoneyPack('c', 5, 2);
  belt.addMoneyPack('d', 6, 3);
  belt.pickUpMoneyPack(2);
  expect([...belt.moneyPackMap.keys()], 'the buffet has a place at each seat').toEqual(['d']);
});

it('asks for levels one by one, and tells what a new one brings', () => {
  const level = caves.findCaveByPid(20001)!.level;
  const [now, next, afterNext] = [0, 1, 2].map((more) => caves.desks.deskIdOf(20001, level + more));
  // Plenty of stars and gold, so that only the skipped level can be the reason for the refusal
  // below.
  gd.player.db_info.stars = 1e6;
  gd.player.purse.setCurrency([{ id: eCurrencyId.Gold, num: 1e9 }] as never);
  expect(caves.checkUnlockFacilityById(afterNext!).msg).toBe('toast_game_0015');
  expect(caves.checkUnlockFacilityById(next!)).toEqual({ err: 0, msg: '' });
  gd.player.db_info.stars = 0;
  expect(caves.checkUnlockFacilityById(next!).msg).toBe('toast_game_0011');

  const opened = vi.fn();
  const reported = vi.spyOn(gd.trackEvent, 'facilityUnlock');
  EventCenter.instance.on(eEventMap.newTableUnlock, 'test', opened);
  const upgrade = { result: 0, roomData: [desk(20001, level + 1)], facility_id: next };
  // A result other than 0 must leave the level as it was, although the answer carries the higher
  // record.
  answer(CMD.C2s_Rsp_unlock_facility, { ...upgrade, result: 1 });
  expect(caves.isPositionUnock(next!)).toBe(false);
  answer(CMD.C2s_Rsp_unlock_facility, upgrade);
  expect([caves.isPositionUnock(now!), caves.isPositionUnock(next!)]).toEqual([true, true]);
  // Raising a table that already stands isn't an opening; the first level of 50002 below is.
  expect(opened).not.toHaveBeenCalled();

  const feast = caves.desks.deskIdOf(50002, 1);
  answer(CMD.C2s_Rsp_unlock_facility, { result: 0, roomData: [desk(50002, 1)], facility_id: feast });
  expect(opened).toHaveBeenCalledOnce();
  // One answer gives two reports, because this table's kind is in groups 0 and 2. The slice leaves
  // out whatever the upgrade before reported.
  expect(reported.mock.calls.slice(-2)).toEqual([
    [0, feast],
    [2, feast],
  ]);
});

it('gives a look to all facilities of the kind that have reached it', () => {
  const said = sent();
  const look = (pid: number, level: number) => caves.desks.deskIdOf(pid, level);
  for (const pid of [20001, 20002, 20003, 20004, 20005, 20006]) build(pid, pid === 20006 ? 0 : 3);
  build(20001, 3, { cur_tid: look(20001, 2) });
  build(20002, 3, { cur_tid: look(20002, 2) });
  build(20003, 1);
  // 20001 and 20002 already show the level 2 look, 20003 is only at level 1 and 20006 isn't built,
  // which leaves two.
  expect(caves.looks.getAllCanReplacePid(20001, decorateLinkType.facility)).toEqual([20004, 20005]);
  caves.looks.changeAllCanReplaceShow(20001, decorateLinkType.facility);
  // The two lists run in parallel: each position takes the look at the same place.
  expect(said).toEqual([
    [CMD.C2s_set_facility_show, { pos_ids: [20004, 20005], cur_tids: [look(20004, 2), look(20005, 2)] }],
  ]);
  // One look out of reach refuses the whole request, including the part for 20001.
  expect(caves.looks.changeFacilityDisplay([look(20001, 1), look(20003, 2)]).err, 'one is too high').toBe(1);
  expect(caves.looks.changeFacilityDisplay([look(20001, 2)]).msg).toBe('change display error');
  expect(said).toHaveLength(1);
});

it('buys decorations and puts them up', () => {
  const { decorations } = caves;
  const said = sent();
  const priced = Object.values(gd.config.decorateItems).find(({ cType, price }) => cType && price > 0)!;
  const [slot] = priced.showList.split(',').map(Number);
  gd.player.purse.setCurrency([{ id: priced.cType, num: 0 }] as never);
  expect(decorations.buyDecorateItem(priced.id).type).toBeGreaterThan(2);
  gd.player.purse.setCurrency([{ id: priced.cType, num: priced.price }] as never);
  // The purse holds exactly the price. Putting up gives 3 while the decoration isn't owned; buying
  // gives 1 as its command goes out.
  expect([
    decorations.changeDecorateDisplay(slot!, priced.id).type,
    decorations.buyDecorateItem(priced.id).type,
  ]).toEqual([3, 1]);
  answer(CMD.C2s_Rsp_Buy_Decorate_Item, { result: 0, id: priced.id });
  // Only the server's answer makes it owned: now putting up is accepted with 1, and buying again
  // gives 2.
  expect([
    decorations.changeDecorateDisplay(slot!, priced.id).type,
    decorations.buyDecorateItem(priced.id).type,
  ]).toEqual([1, 2]);
  answer(CMD.C2s_Rsp_Replace_Decorate_Item, { result: 0, caveInfo: { id: slot, decorateItem: priced.id } });
  expect(decorations.changeDecorateDisplay(slot!, priced.id).type).toBe(2);
  // Of the calls above just the two that returned 1 sent a command.
  expect(said.map(([cmd]) => cmd)).toEqual([CMD.C2s_Buy_Decorate_Item, CMD.C2s_Replace_Decorate_Item]);
});
