/*
 * Builds the mailbox popup: a list whose rows are the cell declared first, and a text in its place
 * for an empty box. PbMailItem and UIMail find their parts by the node names given here, so a name
 * has to change on both sides.
 */
import { Button, has, node, prefab } from '#engine';
import { cell, icon, label, list, picture, plate, popup, redDot } from '#kit';
import { PbMailItem } from './PbMailItem';
import { UIMail } from './UIMail';

/**
 * The row is 4 narrower than the list: 560 and a padding of 2 on either side make 564.
 */
const [width, height] = [560, 132];

const letter = cell(
  PbMailItem,
  { size: [width, height] },
  has(Button, { click: 'onClick' }),
  plate('', { look: 'well', x: -212, size: [104, 104] }),
  icon('img_head', { x: -212, y: 2, size: [88, 88] }),
  label('label_name', { x: -18, y: 38, size: [252, 36], style: 'name', align: 'left' }),
  label('label_time', { x: 262, y: 38, style: 'hint', align: 'right' }),
  label('label_desc', { x: 16, y: -18, size: [320, 62], style: 'small', align: 'left' }),
  label('node_readed', { x: 262, y: -42, style: 'hint', align: 'right', caption: 'mailui_002' }),
  picture('node_gift', 'icons_new/pack_first', { x: 230, y: -3, size: [46, 46] }),
  redDot('node_red', { x: -166, y: 46 }),
);

prefab('gameres/mail', 'prefabs/UIMail', () =>
  popup(
    UIMail,
    { size: [640, 900], title: 'mailui_001', values: { uiZindex: 4 } },
    plate('', { look: 'well', y: -20, size: [580, 780] }),
    list('tableView', { y: -20, size: [564, 764], gap: [0, 8], padding: [2, 4] }, letter),
    node(
      'node_empty',
      { y: -20 },
      label('', { size: [440, 80], style: 'body', caption: 'layout_emptyMail' }),
    ),
  ),
);
