import { beforeAll, expect, it, vi } from 'vitest';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { ModelGame } from '#tests/support/modelGame';
import { openScreen, useScreens } from '#tests/support/openScreen';
import { UITarget } from './UITarget';

const bundle = 'gameres/target';
const { L1_TaskGo1, L1_Facilitie1, L1_Facilitie2, L1_StarTips } = GameMacro.Guide_Line1;

beforeAll(() => useScreens('target', 'gameres/ui_public', bundle));

it('points the way to the first table, also to those who have lost it', () => {
  new ModelGame('new');
  const point = vi.spyOn(NodeMgr.instance.mainMutex, 'showMaskGuideInfo').mockReturnValue();
  const board = openScreen(bundle, UITarget);
  const pointsAt = (step: number): string | undefined => {
    point.mockClear();
    gd.guide.setGuide(GameMacro.GuideTask.Line_1, step);
    board.setInfo();
    const over = point.mock.lastCall?.[0].over;
    return typeof over === 'object' ? over.name : undefined;
  };
  expect([L1_TaskGo1, L1_Facilitie1, L1_Facilitie2, L1_StarTips].map(pointsAt)).toEqual([
    'node_go',
    'node_go',
    'node_go',
    undefined,
  ]);
});
