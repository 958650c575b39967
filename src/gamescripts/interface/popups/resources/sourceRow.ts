import { has, type NodeDescription, node } from '#engine';
import { button, icon, label, plate, row, template } from '#kit';
import { PbAddStartsItem } from './PbAddStartsItem';

/** What a place yields, from left to right. */
const sourceIcons = (name: string, x: number, y: number): NodeDescription =>
  node(
    name,
    { x, y, size: [280, 48] },
    has(PbAddStartsItem),
    row(
      '',
      { size: [280, 48], gap: 6, align: 0 },
      template('node_item', { size: [44, 44] }, icon('icon', { size: [42, 42] })),
    ),
  );

/** What the rows of places that yield something are copied from. `SourceRows` fills them. */
export const sourceRow = (name: string): NodeDescription =>
  template(
    name,
    { size: [556, 112] },
    plate('', { size: [556, 112] }),
    label('lab_name', { x: -72, y: 22, size: [380, 40], style: 'name', align: 'left' }),
    label('', { x: -222, y: -24, size: [80, 34], style: 'hint', align: 'left', caption: 'adsiconui_003' }),
    sourceIcons('icons', -36, -24),
    button('btn_go', { x: 200, size: [130, 64], caption: 'taskui_004' }),
  );
