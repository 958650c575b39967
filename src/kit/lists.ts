import { CTableView } from '#cfw/CTableView';
import {
  type Component,
  type Content,
  has,
  Layout,
  type NodeDescription,
  node,
  Pin,
  type Placement,
  Prefab,
  ScrollView,
  Template,
  type Values,
} from '#engine';
import { type Box, plate } from './pictures';
import type { PlateLook } from './theme';

/** The window of a list, with its content anchored where the list begins. */
function viewport(
  [width, height]: readonly [number, number],
  horizontal: boolean,
  ...contents: Content[]
): NodeDescription {
  const start: Placement = horizontal
    ? { x: -width / 2, anchor: [0, 0.5] }
    : { y: height / 2, anchor: [0.5, 1] };
  return node(
    '',
    { size: [width, height], clips: true },
    has(Pin, { left: 0, right: 0, top: 0, bottom: 0 }),
    node('content', { ...start, size: [width, height] }, ...contents),
  );
}

/** A scrolled column (or row) of anything. It grows with what is in it. */
export function scroll(
  name: string,
  options: Box & { horizontal?: boolean; gap?: number; padding?: number },
  ...contents: Content[]
): NodeDescription {
  const { horizontal = false, gap = 12, padding = 8, ...place } = options;
  return node(
    name,
    place,
    has(ScrollView, { horizontal, vertical: !horizontal }),
    viewport(
      place.size,
      horizontal,
      has(Layout, { kind: horizontal ? 'row' : 'column', gap, padding, align: 0, fits: true }),
      ...contents,
    ),
  );
}

/**
 * A list of any length: only the cells in view exist. They are made from the template, whose component is a
 * `CTableViewCell`. The code says how many stand side by side (`setLimitCol`) and hands over the entries (`setCellData`):
 *
 *     list('tableView', { size: [620, 700], gap: [10, 10] }, cell(PbBagItem, { size: [145, 160] }, …))
 */
export function list(
  name: string,
  options: Box & {
    /** `CTableView_Out` and `CTableView_Inner` for lists in a list. */
    type?: new () => CTableView;
    horizontal?: boolean;
    /** Between columns and between rows. */
    gap?: readonly [number, number];
    /** Before the first column and above the first row. */
    padding?: readonly [number, number];
    /** What scrolls along behind the cells, placed from the list's beginning. */
    behind?: Content[];
  },
  template: NodeDescription,
  /** What stands beside the cells, such as `btn_left` and `btn_right`. */
  ...contents: Content[]
): NodeDescription {
  const {
    type = CTableView,
    horizontal = false,
    gap = [0, 0],
    padding = [0, 0],
    behind = [],
    ...place
  } = options;
  return node(
    name,
    place,
    has(type, {
      pbItem: new Prefab(name, template.name, () => template),
      horizontal,
      vertical: !horizontal,
      spacing: { x: gap[0], y: gap[1] },
      paddingLeft: padding[0],
      paddingTop: padding[1],
    }),
    viewport(place.size, horizontal, ...behind),
    ...contents,
  );
}

/** A list's cell: a card with its class, and the values of that. */
export const cell = <T extends Component>(
  type: new () => T,
  options: { size: readonly [number, number]; look?: PlateLook; name?: string; values?: Values<T> },
  ...contents: Content[]
): NodeDescription => {
  const { name = type.name, values, ...place } = options;
  return plate(name, place, has(type, values), ...contents);
};

type Line = Placement & { gap?: number; padding?: number; align?: number; fits?: boolean };

const line =
  (kind: Layout['kind']) =>
  (
    name: string,
    { gap = 12, padding = 0, align = 0.5, fits = false, ...place }: Line,
    ...contents: Content[]
  ) =>
    node(name, place, has(Layout, { kind, gap, padding, align, fits }), ...contents);

/** Contents side by side, in the middle of the row unless `align` says otherwise (0 to 1). */
export const row = line('row');
/** Contents one below the other. */
export const column = line('column');
/** Contents in lines that break at the width. */
export const grid = line('grid');

/** What copies are made from, by a `Strip`. Fields of the window never reach into it. */
export const template = (name: string, place: Placement, ...contents: Content[]): NodeDescription =>
  node(name, { active: false, ...place }, has(Template), ...contents);
