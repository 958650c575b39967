/*
 * Lays out the details of one prop for `UIItemView`. The popup's title is itself the part
 * `lab_name`, so the heading is filled from the item.
 */
import { prefab } from '#engine';
import { button, icon, label, plate, popup, row } from '#kit';
import { UIItemView } from './UIItemView';

// `uiZindex` is one above the 4 of `UIBag`.
prefab('gameres/bag', 'prefabs/UIItemView', () =>
  popup(
    UIItemView,
    { size: [560, 560], titleName: 'lab_name', values: { uiZindex: 5 } },
    plate('', { look: 'well', x: -160, y: 110, size: [160, 160] }),
    icon('img_icon', { x: -160, y: 112, size: [124, 124] }),
    label('lab_des', { x: 90, y: 130, size: [290, 130], style: 'body' }),
    row(
      '',
      { x: 90, y: 46, size: [290, 40], gap: 10 },
      label('lab_numDesc', { style: 'small', caption: 'bagui_004' }),
      label('lab_num', { style: 'name' }),
    ),
    plate('', { y: -50, size: [480, 92] }, label('lab_way', { size: [440, 70], style: 'small' })),
    button('lab_go', { y: -174, click: 'clickGo', caption: 'bagui_009' }),
  ),
);
