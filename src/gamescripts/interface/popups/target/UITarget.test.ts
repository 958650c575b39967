/*
 * Checks where the tutorial points on the board with the main task, by catching the call that
 * would show the hint.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { UITarget } from './UITarget';

const bundle = 'gameres/target';
const { L1_TaskGo1, L1_Facilitie1, L1_Facilitie2, L1_TaskGo2, L1_StarTips } = GameMacro.Guide_Line1;

beforeAll(() => useScreens('target', 'gameres/ui_public', bundle));

it('points the way to the first table, also to those who have lost it, and at the reward only when it is earned', () => {
  new ModelGame('new');
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMaskGuideInfo').mockReturnValue();
  const board = openScreen(bundle, UITarget);
  const pointsAt = (step: number): string | undefined => {
    // Calls of the step before are forgotten, so `undefined` means that `setInfo` asked for no
    // hint this time.
    point.mockClear();
    gd.guide.setGuide(GameMacro.GuideTask.Line_1, step);
    board.setInfo();
    const { over, step: words } = point.mock.lastCall?.[0] ?? {};
    return typeof over === 'object' ? `${over.name} ${words}` : undefined;
  };
  const way = [L1_TaskGo1, L1_Facilitie1, L1_Facilitie2, L1_TaskGo2];
  expect(way.map(pointsAt)).toEqual(way.map(() => `node_go ${L1_TaskGo1}`));
  expect(pointsAt(L1_StarTips)).toBeUndefined();
  // From here on the task counts as done, and the same step that led to `node_go` above now leads
  // to `node_btn`.
  vi.spyOn(gd.task.main, 'currentTaskPro', 'get').mockReturnValue(1);
  expect(pointsAt(L1_TaskGo2)).toBe(`node_btn ${L1_TaskGo2}`);
});
