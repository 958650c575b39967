import type { CTableViewCell } from '#cfw/CTableViewCell';
import { gd } from '#game/data/DataDrive';
import type { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { pointAtTarget } from './taskPointer';

/** A step of the tutorial that asks for a tap on an entry of a list. */
export interface CellLesson {
  line: GameMacro.GuideTask;
  step: number;
  isItsTask: () => boolean;
  /** The entry's id. */
  target: () => number;
}

/** Where the explanation stands beside a cell. */
const right = 220;
const below = 135;

/**
 * Points at the list's cell, if the tutorial or a task means its entry. A tap there opens it. `uiNames` are the windows
 * that stay open meanwhile.
 */
export function teachCell(
  cell: CTableViewCell,
  id: number,
  lessons: readonly CellLesson[],
  uiNames: readonly string[],
  open: () => void,
): void {
  const { guide } = gd;
  const lesson = lessons.find(
    ({ line, step, isItsTask, target }) => guide.isStep(line, step) && isItsTask() && target() === id,
  );
  if (!lesson) {
    pointAtTarget(cell, id, open);
    return;
  }
  const { x, y } = cell.toCenterVec(cell.node);
  NodeMgr.instance.mainMutex.showMaskGuideInfo({
    maskpos: { x, y },
    masksize: cell.contentSize,
    desminVec: { x: x + right, y: y - cell.contentHeight - below },
    uiNames,
    maskcb: () => {
      guide.setNextGuide(lesson.line, lesson.step);
      open();
    },
  });
}
