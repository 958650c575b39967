import type { BaseNode } from '#cfw/BaseNode';
import type { Node } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';

/** A step of the tutorial that asks for a tap on a part of a screen. */
export interface Lesson {
  /** None for a step of the line that runs beside the others. */
  line?: GameMacro.GuideTask | undefined;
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

export const isTurnOf = ({ line, step }: Pick<Lesson, 'line' | 'step'>): boolean =>
  line === undefined ? gd.guide.isTempStep(step) : gd.guide.isStep(line, step);

/** Points at the target, if it is the turn of that step. */
export function teach(view: BaseNode, lesson: Lesson): boolean {
  const { line, step, target, words, uiNames, tap, tells = true } = lesson;
  if (!isTurnOf(lesson)) return false;
  const { x, y } = view.toCenterVec(target);
  NodeMgr.instance.mainMutex.showMaskGuideInfo({
    over: target,
    desminVec: { x: x + words[0], y: y + words[1] },
    uiNames,
    maskcb: () => {
      if (line === undefined) gd.guide.setNextTempStep(step, tells);
      else gd.guide.setNextGuide(line, step, tells);
      tap();
    },
  });
  return true;
}
