/*
 * Tests the rules of the tile game on `LinkModel` and `LinkFloors`, without a window. Before each
 * test a seeded game starts, its events are gathered in `told`, and the reward call is replaced by
 * `report`. Most rule tests then put known tiles on the first group with `lay`, take them with
 * `takeKinds` and compare tray, score and events. The last test plays whole dealt games with a
 * simple strategy.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { EventCenter } from '#cfw/EventCenter';
import { random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { isScoreReachable } from '#server/rules/miniGames/scores';
import { ModelGame } from '#tests/support/modelGame';
import { LinkFloors } from './LinkFloors';
import { ChessState, Link_EventId, LinkGameState, type LinkStep, special } from './LinkGameDefine';
import { LinkModel } from './LinkModel';
import { groupOf, type LinkTile } from './LinkTile';
import { ChessPosType, overlap } from './positions';

const model = LinkModel.inst;
const report = vi.fn();
const told: [event: string, data: unknown][] = [];

beforeEach(() => {
  new ModelGame();
  // Must come before `startLevel`, which deals the floors from this generator.
  random.seed(11);
  report.mockClear();
  vi.spyOn(gd.miniGame, 'sendGetLink3Reward').mockImplementation(report);
  told.length = 0;
  for (const event of Object.values(Link_EventId)) {
    EventCenter.instance.on(event, 'view', (data: unknown) => void told.push([event, data]));
  }
  model.startLevel();
});

const tile = (id: number, categoryId: number, floorIndex = 0): LinkTile => ({
  id,
  categoryId,
  floorIndex,
  posInfo: { posType: ChessPosType.normal, posIndex: id % 36 },
  state: ChessState.normal,
  showPriority: id,
  linePos: -1,
  tempLinePos: -1,
});

/** Lays these kinds on the first floors, and nothing else on them. */
const lay = (...floors: number[][]): void => {
  // Covers the whole first group: floors without a list become empty, while the dealt floors from
  // 4 on stay.
  for (let floor = 0; floor < 4; floor++) {
    const kinds = floors[floor] ?? [];
    model.floors!.levelMap.set(
      floor,
      kinds.map((kind, index) => tile(1000 * (floor + 1) + index, kind, floor)),
    );
  }
};
/** Takes the first tile of each kind, wherever it lies. */
const takeKinds = (...kinds: number[]): void => {
  for (const kind of kinds) {
    // Searches from the top floor down. Covered tiles are found too, as `onClickChess` doesn't
    // look at a tile's state.
    const found = [...model.floors!.levelMap.values()].flat().find(({ categoryId }) => categoryId === kind)!;
    model.onClickChess(found.floorIndex, found.id);
  }
};
const tray = () => model.handleArr.map(({ categoryId }) => categoryId);
const last = (event: string) => told.findLast(([name]) => name === event)?.[1];

it('deals every pair of floors in triples that never overlap on their floor', () => {
  for (let game = 0; game < 100; game++) {
    const { levelMap } = new LinkFloors();
    for (let floor = 0; floor < levelMap.size; floor += 2) {
      const pair = [...levelMap.get(floor)!, ...levelMap.get(floor + 1)!];
      const counts = new Map<number, number>();
      // Counted over both floors, because a triple may be split between them.
      for (const { categoryId } of pair) counts.set(categoryId, (counts.get(categoryId) ?? 0) + 1);
      expect([...counts.values()].filter((count) => count % 3 !== 0)).toEqual([]);
    }
    for (const tiles of levelMap.values()) {
      const touching = tiles.filter((one) =>
        tiles.some((other) => other !== one && overlap(one.posInfo, other.posInfo)),
      );
      expect(touching).toEqual([]);
    }
  }
});

it('lets the player take what nothing lies on', () => {
  const { levelMap } = model.floors!;
  expect(levelMap.get(0)!.every(({ state }) => state === ChessState.normal)).toBe(true);
  for (const { posInfo, state } of levelMap.get(1)!) {
    const isCovered = levelMap.get(0)!.some((above) => overlap(posInfo, above.posInfo));
    expect(state).toBe(isCovered ? ChessState.shelter : ChessState.normal);
  }
  expect(levelMap.get(2)!.every(({ state }) => state === ChessState.forbid)).toBe(true);
});

it('puts like tiles side by side and takes three of them away', () => {
  // The 1012 is never taken. It keeps the floor from running empty, which would send `Add_Floor`
  // after the step expected last.
  lay([1003, 1001, 1003, 1002, 1001, 1001, 1012]);
  takeKinds(1003, 1001, 1003);
  expect(tray()).toEqual([1003, 1003, 1001]);
  takeKinds(1002, 1001);
  expect(tray()).toEqual([1003, 1003, 1001, 1001, 1002]);
  takeKinds(1001);
  expect(tray()).toEqual([1003, 1003, 1002]);
  expect(model.handleArr.map(({ linePos }) => linePos)).toEqual([0, 1, 2]);
  expect([model.score, (last(Link_EventId.Base_Event_Stream) as LinkStep).type]).toEqual([
    3,
    'CHESS_DISAPPEAR_EVENT',
  ]);
});

it('ends with a full tray, but not when the last tile clears three', () => {
  lay([1001, 1001, 1002, 1002, 1003, 1004, 1001, 1005, 1006, 1007]);
  // The seventh tile is the third 1001. The triple leaves before the tray is checked, so 7 - 3 = 4
  // tiles remain and the game goes on.
  takeKinds(1001, 1001, 1002, 1002, 1003, 1004, 1001);
  expect([model.gameState, tray().length]).toEqual([LinkGameState.Start, 4]);
  takeKinds(1005, 1006, 1007);
  expect([model.gameState, report.mock.calls.length]).toEqual([LinkGameState.Over, 0]);
  // The board has shown it; then the player leaves, too.
  model.realGameOver();
  // The first call dropped the floors, so this one returns without a second report.
  model.realGameOver();
  expect(report.mock.calls).toEqual([[3]]);
});

it('counts a combo that lasts two seconds', () => {
  // Six triples are cleared below, so three tiles remain and the group never changes.
  lay(Array.from({ length: 21 }, () => 1001));
  const clear = (): number => {
    const before = model.score;
    takeKinds(1001, 1001, 1001);
    return model.score - before;
  };
  const wait = (seconds: number): void => {
    for (let second = 0; second < seconds; second++) model.timeStep();
  };
  // Points are 3 * (1 + combo + round(combo / 3)). Combos 0 to 3 give 3 * 1, 3 * 2, 3 * 4 and 3 *
  // 5.
  expect([clear(), clear(), clear(), clear()]).toEqual([3, 6, 12, 15]);
  wait(2);
  expect(clear()).toBe(18);
  // The last triple fell at 198 and the clock now shows 195. A gap of 3 is over the limit of 2, so
  // the combo ends.
  wait(3);
  expect([last(Link_EventId.Double_Hit_Eft), clear()]).toEqual([0, 3]);
});

it('lets stars count three times, clocks add time, and bombs clear three more', () => {
  const { star, bomb, clock } = special;
  const three = (kind: number) => [kind, kind, kind];
  lay(
    [...three(1001), ...three(1002), ...three(star), ...three(clock), ...three(bomb), 1005, 1003, 1003],
    [1003, 1006],
  );
  takeKinds(...three(1001), ...three(1002), ...three(star));
  // At combo 2 a triple is worth 12. Stars make it 36, of which 24 are extra.
  expect(last(Link_EventId.On_Get_Score)).toEqual({ add: 36, extra: 24 });
  takeKinds(...three(clock));
  expect([model.time, last(Link_EventId.On_Add_Time)]).toEqual([215, { time: 15 }]);
  takeKinds(...three(bomb));
  // Floor 0 has only two 1003 left, so the bomb takes the third from floor 1, leaving 1005 and
  // 1006. Bombs and blast each raise the combo, from 4 to 6.
  expect((last(Link_EventId.Chess_Boom) as { ids: number[] }).ids).toHaveLength(3);
  expect([model.doubleHitCount, model.floors!.tilesOf(0).length, model.floors!.tilesOf(1).length]).toEqual([
    6, 1, 1,
  ]);
});

it('brings the next group when one is cleared, and always keeps four ready', () => {
  lay([1001, 1001, 1001]);
  takeKinds(1001, 1001, 1001);
  expect((last(Link_EventId.Base_Event_Stream) as LinkStep).type).toBe('Add_Floor');
  // 16 floors were dealt at the start, and clearing the group adds four. Emptied floors keep their
  // keys, so the size is 20.
  expect([model.floors!.nowPlayerHandleFloor, model.floors!.levelMap.size]).toEqual([4, 20]);
});

it('stands still while it pauses, and ends when the clock runs out', () => {
  model.gameState = LinkGameState.Pause;
  model.timeStep();
  expect(model.time).toBe(200);
  model.gameState = LinkGameState.Start;
  // 201 steps: at 0 the game still runs, and only -1 ends it.
  for (let second = 0; second <= 200; second++) model.timeStep();
  expect([model.gameState, report.mock.calls.length]).toEqual([LinkGameState.Over, 1]);
});

/** Of what is seen and free, the tile that comes closest to a triple. */
function bestTile(): LinkTile {
  const { floors, handleArr } = model;
  const free = [...floors!.levelMap.values()]
    .flat()
    .filter(
      (one) => one.state === ChessState.normal && groupOf(one.floorIndex) === floors!.nowPlayerHandleGroup,
    );
  // Tiles held weigh ten times as much: two in the tray and one free make 21, five free and none
  // held make 5.
  const worth = ({ categoryId }: LinkTile): number =>
    10 * handleArr.filter((held) => held.categoryId === categoryId).length +
    free.filter((other) => other.categoryId === categoryId).length;
  // Needs at least one free tile. A running game has one, since nothing lies on its top floor.
  return free.reduce((best, other) => (worth(other) > worth(best) ? other : best));
}

it('plays seeded games to their end, whose scores the server accepts', () => {
  const tapsPerSecond = 3;
  for (let game = 0; game < 12; game++) {
    model.startLevel();
    let seconds = 0;
    while (model.gameState === LinkGameState.Start) {
      for (let tap = 0; tap < tapsPerSecond && model.gameState === LinkGameState.Start; tap++) {
        const { floorIndex, id } = bestTile();
        model.onClickChess(floorIndex, id);
        expect(tray().length).toBeLessThanOrEqual(7);
      }
      model.timeStep();
      seconds += 1;
      expect(seconds).toBeLessThan(2000);
    }
    // Reports a game that ended with a full tray. If the clock ended it, the report is already out
    // and this does nothing, hence twelve calls for twelve games.
    model.realGameOver();
    const [score] = report.mock.lastCall!;
    // Score and seconds stand on both sides so that a failure shows them.
    expect([score, seconds, isScoreReachable(4, score, seconds)]).toEqual([score, seconds, true]);
  }
  expect(report).toHaveBeenCalledTimes(12);
});
