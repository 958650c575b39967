import type { Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { GuideDataBase } from '#game/data/guide/GuideDataBase';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { TopBtn } from './TopBtn';
import type { UITopTile } from './UITopTile';

const { Line_1 } = GameMacro.GuideTask;
const { L1_StarTips } = GameMacro.Guide_Line1;
const { L20_First, L20_Set } = GameMacro.Guide_Line20;

/** Seconds in which the first table appears, with its stars. */
const firstTable = 1.5;

/** What the stars are for. */
export function showStarStep(bar: UITopTile): void {
  if (!gd.guide.isStep(Line_1, L1_StarTips)) return;
  NodeMgr.instance.mainMutex.showMaskGuideInfo({
    over: bar.btnHuobi,
    pause: firstTable,
    maskcb: () => gd.guide.setNextGuide(Line_1, L1_StarTips),
  });
}

/** The way to the player's profile leads through "more". */
export function showNextStep(bar: UITopTile, line: GuideDataBase): void {
  const [arrowVec, desminVec] = pointers(bar, line.currStep);
  NodeMgr.instance.mainMutex.showWillGuideInfo({ desflag: 2, desminVec, arrowVec }, line);
}

function pointers(bar: UITopTile, step: number): readonly [arrow: Point, text: Point] {
  if (step === L20_First) {
    const { x, y } = bar.toCenterVec(bar.btns[TopBtn.CD]!);
    return [
      { x: x + 5, y: y - 15 },
      { x: 45, y: y - 15 },
    ];
  }
  if (step === L20_Set) {
    const { x, y } = bar.toCenterVec(bar.guide_more_set);
    return [
      { x: x + 15, y: y - 15 },
      { x: 45, y: y - 150 },
    ];
  }
  return [
    { x: 0, y: 0 },
    { x: 0, y: 0 },
  ];
}
