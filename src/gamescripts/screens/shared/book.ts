import { type Component, type Content, has, type NodeDescription, Pin, view } from '#engine';
import { plate, row, sheet, type WindowOptions } from '#kit';

/** The upper bar with the player's money stays in sight. */
const top = 190;
const width = 684;
const tabsHeight = 64;
const tabsTop = 82;
const footHeight = 84;

/**
 * A high sheet with tabs and a page below them, which grows with the screen. Hold the page's contents at its edges
 * with `Pin`. What stands below the page is `foot`: buttons side by side.
 */
export const book = <T extends Component>(
  type: new () => T,
  options: WindowOptions<T> & { tabs: Content[]; foot?: Content[] },
  ...page: Content[]
): NodeDescription => {
  const { tabs, foot = [], ...window } = options;
  const below = foot.length > 0 ? footHeight : 20;
  const pageTop = tabsTop + tabsHeight - 2;
  return sheet(
    type,
    { top, ...window },
    row('', { size: [width, tabsHeight], gap: 4 }, has(Pin, { top: tabsTop }), ...tabs),
    plate(
      '',
      { look: 'well', size: [width, view.height - top - pageTop - below] },
      has(Pin, { top: pageTop, bottom: below }),
      ...page,
    ),
    foot.length > 0 && row('', { size: [width, footHeight], gap: 12 }, has(Pin, { bottom: 0 }), ...foot),
  );
};
