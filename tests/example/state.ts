/*
 * Reads the live window into a plain object that a test can compare and aim by. The spots are
 * measured anew at each call, so those taken before a scroll stay where the buttons were.
 */
import type { Node } from '#engine';
import type { PbCourse } from './cells';
import type { UITasting } from './UITasting';

/** What a player sees of the example, and where to touch it. */
export type ExampleState = ReturnType<typeof stateOf>;

/**
 * Bounds from x = 100 with a width of 40 give 120.
 */
const middleOf = (node: Node): [x: number, y: number] => {
  const { x, y, width, height } = node.worldBounds;
  return [x + width / 2, y + height / 2];
};

export function stateOf(window: UITasting) {
  // Needs the first course's cell to exist. Its offset is negated below, so that a row dragged to
  // the left counts as positive.
  const { dishList: row } = window.courseList.cells[0] as PbCourse;
  return {
    page: window.shownPage,
    tasted: window.tasted,
    letter: window.lab_letter.text,
    listOffset: window.courseList.offset.y,
    rowOffset: -row.offset.x,
    waiter: middleOf(window.waiter.node),
    spots: {
      taste: middleOf(row.content.children[1]!.child('btn_taste')!),
      letterTab: middleOf(window.tab[1]!),
      editBox: middleOf(window.editbox.node),
      send: middleOf(window.page[1]!.child('btn_send')!),
    },
  };
}
