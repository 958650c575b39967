import { Button, has, prefab } from '#engine';
import { cell, icon, label, list, picture, plate, popup, row, stretched, tab } from '#kit';
import { PbStaffItem } from './PbStaffItem';
import { staffState } from './StaffState';
import { UIStaff } from './UIStaff';

const [width, height] = [296, 148];
/** Where the words beside the portrait stand. */
const words = { x: 60, size: [164, 34], align: 'left' } as const;

const staffCard = cell(
  PbStaffItem,
  { size: [width, height] },
  has(Button, { click: 'onClick' }),
  plate('', { look: 'well', x: -86, y: 2, size: [112, 118] }),
  icon('img_icon', { x: -86, y: 2, size: [104, 104] }),
  stretched('img_iconNone', 'theme/white_round', { x: -86, y: 2, size: [104, 110], opacity: 70 }),
  label('lab_name', { ...words, y: 42, style: 'name' }),
  label('lab_job', { ...words, y: 8, size: [164, 28], style: 'hint' }),
  staffState('node_state', { x: 40, y: -36 }),
  label('lab_onway', { x: width / 2 - 14, y: 8, align: 'right', style: 'small' }),
  picture(
    'img_getType',
    '',
    { x: -126, y: 48, size: [52, 52] },
    label('lab_cj', { y: -22, size: [70, 26], style: 'count', fontSize: 18 }),
  ),
  picture('node_tip', 'theme/up', { x: -44, y: 46, size: [40, 40] }),
);

prefab('gameres/staff', 'prefabs/UIStaff', () =>
  popup(
    UIStaff,
    { size: [680, 1080], title: 'bar_staff', values: { uiZindex: 4 } },
    row('', { y: 436, size: [604, 62], gap: 6 }, tab('btn_oringe', { size: [146, 62] })),
    plate('', { look: 'well', y: -12, size: [624, 836] }),
    list('tableView', { y: -12, size: [604, 816], gap: [12, 10], padding: [0, 4] }, staffCard),
    label('lab_hadWork', { y: -468, size: [500, 40], style: 'name' }),
  ),
);
