import type { CTableViewCell } from '#cfw/CTableViewCell';
import type { GameMacro } from '#game/definitions/GameMacro';
import { isTurnOf, type Lesson, teach } from './lesson';
import { pointAtTarget } from './taskPointer';

/** A step of the tutorial that asks for a tap on an entry of a list. */
export interface CellLesson {
  line?: GameMacro.GuideTask;
  step: number;
  isItsTask?: () => boolean;
  /** The entry's id. */
  target: () => number;
}

/** Where the explanation stands: to the right of a cell and below it. */
const besideCell = ({ contentHeight }: CTableViewCell): Lesson['words'] => [220, -contentHeight - 135];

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
  words = besideCell(cell),
): void {
  const lesson = lessons.find((one) => isTurnOf(one) && one.isItsTask?.() !== false && one.target() === id);
  if (lesson) teach(cell, { ...lesson, target: cell.node, words, uiNames, tap: open });
  else pointAtTarget(cell, id, open);
}
