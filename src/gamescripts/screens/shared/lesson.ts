import type { BaseNode } from '#cfw/BaseNode';
import type { Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';

/** A step of the tutorial that asks for a tap on a part of a screen. */
export interface Lesson {
  line: GameMacro.GuideTask;
  step: number;
  target: Node;
  /** Where the words stand, from the target's middle. */
  words: readonly [dx: number, dy: number];
  /** The windows that stay open meanwhile. */
  uiNames: readonly string[];
  /** What a tap on the target does. */
  tap: () => void;
  /** Whether the maps and bars hear that the tutorial went on. */
  tells?: boolean;
}

/** Points at the target, if it is the turn of that step. */
export function teach(view: BaseNode, lesson: Lesson): boolean {
  const { line, step, target, words, uiNames, tap, tells = true } = lesson;
  if (!gd.guide.isStep(line, step)) return false;
  NodeMgr.instance.mainMutex.showMaskGuideInfo({
    over: target,
    desminVec: view.toCenterVec(target, ...words),
    uiNames,
    maskcb: () => {
      gd.guide.setNextGuide(line, step, tells);
      tap();
    },
  });
  return true;
}
