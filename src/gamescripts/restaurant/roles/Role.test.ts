/*
 * Checks how Role walks, with a real map from ModelGame and a bare subclass. Each test starts one
 * or more walks, runs clock and frames together through walk, and compares the roleMove events
 * with the expected steps. The default speed gives steps of 0.25 seconds, on which the durations
 * below rest.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { clock, ManualClock, type Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { mapModelType, RoleType } from '#game/definitions/farmDefine';
import { ModelGame } from '#tests/support/modelGame';
import { Role, type RoleMove } from './Role';

const { farm, room } = mapModelType;
const frame = 1 / 60;

class Walker extends Role {
  /**
   * Role calls the method that belongs to its type on arrival, so calls of traderBehv count
   * finished walks.
   */
  override type = RoleType.trader;
  override traderBehv = vi.fn();
}

let walker: Walker;
let moves: RoleMove[];

function walk(seconds: number): void {
  for (let time = 0; time < seconds; time += frame) {
    // Both are needed: a step ends by the clock, in milliseconds, while the delay before a walk
    // runs down by the frame's seconds.
    clock.advance(1000 * frame);
    walker.scheduleFrame(frame);
  }
}

/** A point so many columns away from the walker's, in the open. */
const away = (columns: number): Point => {
  const { rowNum, colNum } = walker.nowGrid!;
  return gd.mapmgr!.getGridByIJ(rowNum, colNum - columns, room)!.getPosition();
};

beforeEach(() => {
  new ModelGame();
  walker = new Walker();
  moves = [];
  EventCenter.instance.on(`${eEventMap.roleMove}${walker.hid}`, 'test', (move: RoleMove) => moves.push(move));
  walker.resetPos(gd.mapmgr!.getLinePointByIJ(1, 5)!);
});

it('takes one timed step after the other, the last one to the very point', () => {
  // Seven beside the cell's own position, to show that the last step leads to the point and not to
  // the cell.
  const target = { ...away(4), x: away(4).x + 7 };
  walker.goPoint(target);
  expect(moves).toHaveLength(1);
  walk(0.3);
  // A change of speed counts from the next step on.
  walker.moveSpeed = 25;
  walk(0.1);
  expect(moves.map(({ time }) => time)).toEqual([0.25, 0.25]);
  expect(walker.traderBehv).not.toHaveBeenCalled();
  // The second step still ends at 0.5 seconds. The two slower ones end at 1.0 and 1.5, within the
  // 1.8 walked by now.
  walk(1.4);
  expect(moves.map(({ time, final }) => [time, final])).toEqual([
    [0.25, false],
    [0.25, false],
    [0.5, false],
    [0.5, true],
  ]);
  expect(moves.at(-1)).toMatchObject(target);
  expect([walker.nowPosX, walker.nowPosY]).toEqual([target.x, target.y]);
  expect(walker.traderBehv).toHaveBeenCalledOnce();
});

it('finishes its step before it sets out for somewhere else', () => {
  // Worked out before the walk, because away measures from the cell reached last.
  const [first, back, ahead] = [away(1), away(0), { ...away(1), x: away(1).x + 7 }];
  walker.goPoint(away(4));
  walk(0.1);
  walker.goPoint(back);
  expect(moves).toHaveLength(1);
  walk(1);
  expect(moves.map(({ x, y, final }) => [x, y, final])).toEqual([
    [first.x, first.y, false],
    [back.x, back.y, true],
  ]);
  walker.goPoint(away(4));
  // The step under way leads to the same cell but not to the same point, so one more step within
  // that cell must follow.
  walker.goPoint(ahead);
  walk(1);
  expect([walker.nowPosX, walker.nowPosY, moves.at(-1)!.final]).toEqual([ahead.x, ahead.y, true]);
});

it('walks on when the device’s time is set back', () => {
  const device = new ManualClock();
  clock.use(device);
  walker.goPoint(away(4));
  // Four steps take a second in spite of the jump, since they are timed by the clock's steady
  // time.
  device.set(0);
  walk(1.1);
  expect(walker.traderBehv).toHaveBeenCalledOnce();
});

it('waits before the first step, and has arrived at once where it stands', () => {
  walker.goPoint(away(2), room, [], 0.6);
  walk(0.55);
  expect(moves).toHaveLength(0);
  walk(0.1);
  expect(moves).toHaveLength(1);
  // Drops the step just begun; the cell reached last is still the starting one, so the next walk
  // ends at once without a move.
  walker.cleanWalkInfo();
  walker.goPoint(away(0));
  expect(moves).toHaveLength(1);
  expect(walker.traderBehv).toHaveBeenCalledOnce();
});

it('passes the points of named ways, and leaves out unknown ones', () => {
  walker.moveSpeed = 3000;
  const points = gd.mapmgr!.points.pathData[room].outPath1!;
  walker.goPoint(away(2), room, ['nowhere', 'outPath1']);
  walk(5);
  // Each waypoint ends a stretch of its own and is marked final, so these moves are the way's
  // points in order and then the target.
  const passed = moves.filter(({ final }) => final).map(({ x, y }) => ({ x, y }));
  expect(passed).toEqual([...points, away(0)].map(({ x, y }) => ({ x, y })));
});

it('leaves by the exit for the other map, and comes in at its gate', () => {
  const changed = vi.fn();
  // Reads the walker during the event, so map and cell must have changed before it is sent.
  EventCenter.instance.on(eEventMap.roleChangeMap, 'test', () =>
    changed(walker.inMapType, walker.nowGrid === gd.mapmgr!.farmBornGrid),
  );
  walker.moveSpeed = 3000;
  const [target] = gd.mapmgr!.points.actorPoint;
  walker.goPoint(gd.mapmgr!.points.outPoint_farm!, farm, ['outPath1']);
  walk(10);
  expect(changed.mock.calls).toEqual([[farm, true]]);
  // One final move at the room's exit and one at the target on the farm: the named way isn't used
  // on a walk to another map.
  expect(moves.filter(({ final }) => final)).toHaveLength(2);
  walker.goPoint(target!);
  walk(10);
  expect([walker.inMapType, walker.nowPosX]).toEqual([room, target!.x]);
  // One arrival for each goPoint; the changes of map in between don't count as arrivals.
  expect(walker.traderBehv).toHaveBeenCalledTimes(2);
});
