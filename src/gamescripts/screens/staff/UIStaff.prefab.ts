/*
 * Lays out the staff book: a scrolling list of cards, a tab, and a line at the foot. staffCard
 * describes one cell, which PbStaffItem fills and whose click goes to its onClick.
 */
import { Button, has, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { cell, icon, label, list, picture, plate, stretched, tab } from '#kit';
import { PbStaffItem } from './PbStaffItem';
import { staffState } from './StaffState';
import { UIStaff } from './UIStaff';

/**
 * Two cards of 320 and a gap of 10 make exactly the list's 650, so a wider card would break the
 * two columns. lab_onway also hangs on the width: 320 / 2 - 14 puts it at 146.
 */
const [width, height] = [320, 148];
/** Where the words beside the portrait stand. */
const words = { x: 62, size: [180, 34], align: 'left' } as const;

const staffCard = cell(
  PbStaffItem,
  { size: [width, height] },
  has(Button, { click: 'onClick' }),
  plate('', { look: 'well', x: -94, y: 2, size: [112, 118] }),
  icon('img_icon', { x: -94, y: 2, size: [104, 104] }),
  stretched('img_iconNone', 'theme/white_round', { x: -94, y: 2, size: [104, 110], opacity: 70 }),
  label('lab_name', { ...words, y: 42, style: 'name' }),
  label('lab_job', { ...words, y: 8, size: [180, 28], style: 'hint' }),
  staffState('node_state', { x: 36, y: -36 }),
  label('lab_onway', { x: width / 2 - 14, y: 8, align: 'right', style: 'small' }),
  picture(
    'img_getType',
    '',
    { x: -134, y: 48, size: [52, 52] },
    label('lab_cj', { y: -22, size: [70, 26], style: 'count', fontSize: 18 }),
  ),
  picture('node_tip', 'theme/up', { x: -50, y: 46, size: [40, 40] }),
);

prefab('gameres/staff', 'prefabs/UIStaff', () =>
  book(
    UIStaff,
    {
      title: 'bar_staff',
      values: { uiZindex: 4 },
      tabs: [tab('btn_oringe', { size: [164, 64] })],
      foot: [label('lab_hadWork', { size: [500, 40], style: 'name' })],
    },
    list('tableView', { size: [650, 700], gap: [10, 10] }, staffCard, has(Pin, { top: 10, bottom: 10 })),
  ),
);
