/*
 * Lays out the warehouse window: a list of goods, a picture with words for when it is empty, and a
 * button that calls ClickRecoverToBag. UIWareHouse finds the parts by their names and switches
 * node_empty.
 */
import { node, prefab } from '#engine';
import { button, cell, icon, label, list, picture, plate, popup, tag } from '#kit';
import { PbWareHouseItem } from './PbWareHouseItem';
import { UIWareHouse } from './UIWareHouse';

/**
 * Three cells and two gaps fill the list exactly: 3 * 166 + 2 * 12 = 522. A change of width needs
 * a change of the list or of the columns in UIWareHouse.
 */
const [width, height] = [166, 184];

const good = cell(
  PbWareHouseItem,
  { size: [width, height] },
  icon('img_icon', { y: 18, size: [104, 104] }),
  label('lab_num', { x: width / 2 - 16, y: -24, align: 'right', style: 'count', fontSize: 26 }),
  label('lab_name', { y: -64, size: [width - 16, 34], style: 'name', fontSize: 23 }),
  tag('node_next', { x: -26, y: 76, size: [112, 34], color: 'green', caption: 'warehouseui_001' }),
);

// node_empty comes after the list and lies over the same area, so it must be hidden while there
// are goods.
prefab('gameres/warehouse', 'prefabs/UIWareHouse', () =>
  popup(
    UIWareHouse,
    { size: [620, 924], titleName: 'lab_title', values: { uiZindex: 4 } },
    plate('', { look: 'well', y: 26, size: [550, 670] }),
    list('tableView', { y: 26, size: [522, 654], gap: [12, 10], padding: [0, 6] }, good),
    node(
      'node_empty',
      { y: 40 },
      picture('', 'icons_new/feature_field', { y: 60, size: [150, 150], opacity: 130 }),
      label('', { y: -66, size: [400, 80], style: 'body', caption: 'layout_emptyBarn' }),
    ),
    button('btn_get', {
      y: -362,
      size: [300, 88],
      click: 'ClickRecoverToBag',
      caption: 'warehouseui_003',
    }),
  ),
);
