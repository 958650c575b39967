/*
 * Lays out the window in which a colleague is picked to give up a post: a heading line and one
 * scrolling list, whose rows carry a picture, a name and a button.
 */
import { prefab } from '#engine';
import { button, cell, icon, label, list, plate, popup } from '#kit';
import { PbStaffChangeItem } from './PbStaffChangeItem';
import { UIStaffChange } from './UIStaffChange';

/**
 * Rows and list share it. The well behind them is 20 wider, which leaves a rim of 10 on either
 * side.
 */
const width = 500;

const colleague = cell(
  PbStaffChangeItem,
  { size: [width, 128] },
  plate('', { look: 'well', x: -180, y: 2, size: [100, 102] }),
  icon('img_icon', { x: -180, y: 2, size: [92, 92] }),
  label('lab_name', { x: -22, y: 2, size: [186, 48], align: 'left', style: 'name' }),
  button('btn_change', { x: 160, y: 2, size: [144, 74], click: 'clickChange', label: 'lab_change' }),
);

prefab('gameres/staff', 'prefabs/UIStaffChange', () =>
  popup(
    UIStaffChange,
    { size: [590, 780], titleName: 'lab_title', values: { uiZindex: 5 } },
    label('lab_info', { y: 284, size: [460, 44], style: 'name' }),
    plate('', { look: 'well', y: -42, size: [width + 20, 590] }),
    list('tableView', { y: -42, size: [width, 570], gap: [0, 10] }, colleague),
  ),
);
