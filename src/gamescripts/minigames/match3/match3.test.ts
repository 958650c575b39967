/*
 * Tests the rules of match-3 without a view: which lines a move makes, what a swap costs and
 * scores, and whether whole games reach their end. A listener takes the view's place and calls
 * each completion at once, so a swap with all that follows is over when `startSwitchGrid` returns.
 * Most tests lay a small pattern with `lay`, make one move and look at the model. The board, the
 * level and `shown` are shared, which is why everything is set up anew before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { ModelGame } from '#tests/support/modelGame';
import { GridCtrl } from './GridCtrl';
import { GridModel } from './GridModel';
import { boardColumns, boardRows, GridUtil } from './GridUtil';
import { type GridActionGroupData, GridActionType, XXL_EventId } from './OtherGameDefine';

const board = GridModel.inst;

/** Everything that the view is to show, shown at once. */
const shown: GridActionGroupData[] = [];

beforeEach(() => {
  new ModelGame();
  // With a fixed seed the boards and refills are the same in every run, so a failure can be
  // repeated.
  random.seed(7);
  shown.length = 0;
  // Stubbed, so that the end of a game calls no service; the stub also counts the games that
  // ended.
  vi.spyOn(gd.miniGame, 'sendGetMatch3Reward').mockReturnValue();
  vi.spyOn(GameAudioMgr, 'playMatchRewoke').mockReturnValue();
  EventCenter.instance.on(
    XXL_EventId.EVENT_HANDLE_ACTION_GROUP_RESULT,
    'view',
    (group: GridActionGroupData) => {
      shown.push(group);
      group.actionCompleteCallback?.();
    },
  );
  // Comes after the listener, so that whatever the new board sends to be shown is caught too.
  gd.xxlData.startLevelData();
});

/** Lays a board: digits are kinds from 1 on, and what isn't named never makes a line. */
function lay(...rows: string[]): void {
  board.gridDataMap.clear();
  for (let x = 0; x < boardColumns; x++) {
    for (let y = 0; y < boardRows; y++) {
      // A dot or a missing row turns into NaN and then 0. Such a cell gets a filler from 1101 to
      // 1105 that differs from its neighbours: one step right adds 1, one step down adds 2, modulo
      // 5.
      const named = Number(rows[y]?.[x]) || 0;
      board.createGridData(x, y, named ? 1000 + named : 1101 + ((x + 2 * y) % 5));
    }
  }
}

type Cell = readonly [x: number, y: number];

// Each case gives the rows, the cell moved from, the cell moved to and the sizes of the groups. A
// line reaches two cells at most from the moved piece: in "1.111" the piece lands at column 1, so
// the one at column 4 stays and the size is 3, not 4.
it.each<[string, string[], Cell, Cell, number[]]>([
  ['three in a row', ['1.11'], [0, 0], [1, 0], [3]],
  ['the end of four, whose far piece stays', ['1.111'], [0, 0], [1, 0], [3]],
  ['the second of four', ['11.1', '..1.'], [2, 1], [2, 0], [4]],
  ['the middle of five', ['11.11', '..1..'], [2, 1], [2, 0], [5]],
  ['a corner', ['.1.11', '..1..', '..1..'], [1, 0], [2, 0], [5]],
  ['a line for each of the two', ['112', '221'], [2, 1], [2, 0], [3, 3]],
  ['nothing', ['11.1', '....'], [2, 1], [2, 0], []],
])('a move makes %s', (_name, rows, from, to, sizes) => {
  // Both pieces are fetched before the swap; after it, `b` stands at `to` and `a` at `from`.
  lay(...rows);
  const [a, b] = [board.getGridByXY(...to)!, board.getGridByXY(...from)!];
  board.switchOpGrids(a, b);
  expect(board.getCanMergeGrids([a, b]).map(({ length }) => length)).toEqual(sizes);
});

it('joins lines that share a piece, so that nothing climbs that is gone', () => {
  // The upper line begins in the first column, the long one crosses it further right.
  lay('111', '..1', '..1', '..1', '..1');
  // The row has 3 pieces and the column 5, and they share the one at (2, 0): 3 + 5 - 1 = 7 in a
  // single group.
  const groups = board.getCanMergeGrids(board.gridDataMap.values());
  expect(groups.map(({ length }) => length)).toEqual([7]);
  expect(groups[0]![0]).toBe(board.getGridByXY(0, 0));
});

it('takes a piece back that makes no line, at no cost', () => {
  const before = gd.xxlData.leftStep;
  lay('1.2');
  const [a, b] = [board.getGridByXY(0, 0)!, board.getGridByXY(1, 0)!];
  // The swap gives ".12", which is no line. Both the move and the way back are over when this
  // returns.
  GridCtrl.inst.startSwitchGrid(a, b);
  expect([a.x, b.x, gd.xxlData.leftStep, gd.xxlData.score]).toEqual([0, 1, before, 0]);
});

it('lets a line of the highest kind vanish, and counts it', () => {
  lay('8.88');
  GridCtrl.inst.startSwitchGrid(board.getGridByXY(1, 0)!, board.getGridByXY(0, 0)!);
  // The three are counted although they have left the board. One group of 1008 brings 2 ** 8 = 256
  // points, and lines made by the refill may add more.
  expect(board.countGridCountById(1008)).toBe(3);
  expect(gd.xxlData.score).toBeGreaterThanOrEqual(256);
});

it('plays seeded games to their end, always with a full board and a move to make', () => {
  const { xxlData } = gd;
  for (let game = 0; game < 40; game++) {
    xxlData.startLevelData();
    for (let moves = 0; xxlData.gameRun; moves++) {
      // Stops a game that would never end, for instance when no swap changes the board.
      expect(moves).toBeLessThan(500);
      expect(board.getGridArrays().flat()).not.toContain(undefined);
      expect(board.getCanMergeGrids(board.gridDataMap.values())).toEqual([]);
      // The latest hint names a piece that can make a line, but not the neighbour to swap it with.
      const { gridId } = shown.findLast(
        ({ actionDatas }) => actionDatas[0]?.actionType === GridActionType.HINT,
      )!.actionDatas[0]!;
      const piece = board.gridDataMap.get(gridId)!;
      const others = [...board.gridDataMap.values()].filter((other) => GridUtil.gridsCanSwith(piece, other));
      // A swap that is taken back leaves the same ids, while a merge or refill changes them. So
      // the comparison below tells whether the move counted.
      const ids = [...board.gridDataMap.keys()].join();
      // One of the neighbours is the right one; the others cost nothing.
      for (const other of others) {
        GridCtrl.inst.startSwitchGrid(other, piece);
        if ([...board.gridDataMap.keys()].join() !== ids) break;
      }
    }
  }
  expect(gd.miniGame.sendGetMatch3Reward).toHaveBeenCalledTimes(40);
});

// Here the view keeps the completion instead of calling it, so the swap is still being shown when
// the game is left. Called after a new game has begun, it must not touch the new board.
it('ends nothing of a game that was left', () => {
  let end: (() => void) | undefined;
  EventCenter.instance.on(
    XXL_EventId.EVENT_HANDLE_ACTION_GROUP_RESULT,
    'view',
    (group: GridActionGroupData) => {
      end = group.actionCompleteCallback ?? end;
    },
  );
  lay('1.11');
  GridCtrl.inst.startSwitchGrid(board.getGridByXY(1, 0)!, board.getGridByXY(0, 0)!);
  GridCtrl.inst.leave();
  gd.xxlData.startLevelData();
  const before = [...board.gridDataMap.keys()];
  end!();
  expect([...board.gridDataMap.keys()]).toEqual(before);
});
