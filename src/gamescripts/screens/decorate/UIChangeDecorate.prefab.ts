/*
 * Lays out the sheet for choosing a look: a list of cells pinned to the top, and a row with a text
 * and a button pinned to the bottom.
 */
import { Button, has, node, Pin, prefab } from '#engine';
import { button, cell, icon, label, list, picture, sheet } from '#kit';
import { PbchangeDecoItem } from './PbchangeDecoItem';
import { UIChangeDecorate } from './UIChangeDecorate';

const [width, height] = [158, 176];

const look = cell(
  PbchangeDecoItem,
  { size: [width, height] },
  has(Button, { click: 'onClick' }),
  icon('img_icon', { y: 18, size: [126, 104] }),
  label('lab_name', { y: -58, size: [width - 14, 44], style: 'name', fontSize: 20 }),
  picture('node_select', 'theme/check_on', { x: 56, y: 64, size: [38, 38] }),
);

// Four cells fit side by side, 4 × 158 + 3 × 10 = 662 of 664. The list ends 38 + 300 = 338 below
// the top, and `mulNode` starts at 440 - 12 - 76 = 352.
prefab('gameres/decorate', 'prefabs/UIChangeDecorate', () =>
  sheet(
    UIChangeDecorate,
    { height: 440, paper: 'bgNode', values: { uiZindex: 4 } },
    list('tableView', { size: [664, 300], gap: [10, 10] }, look, has(Pin, { top: 38 })),
    node(
      'mulNode',
      { size: [664, 76] },
      has(Pin, { bottom: 12 }),
      label('', { x: -120, size: [390, 44], style: 'name', caption: 'decorate_201' }),
      button('againBtn', {
        x: 220,
        size: [190, 64],
        color: 'yellow',
        click: 'onClickMulRepalce',
        caption: 'decorate_202',
      }),
    ),
  ),
);
