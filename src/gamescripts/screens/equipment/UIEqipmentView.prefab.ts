/*
 * Lays out the details of one facility level: picture and description at the top, a plate with its
 * effects in the middle, and the condition, buttons or in-use tag at the bottom. UIEqipmentView
 * supplies the method behind the clicks.
 */
import { prefab } from '#engine';
import { button, column, icon, label, picture, plate, popup, row, tag, template } from '#kit';
import { UIEqipmentView } from './UIEqipmentView';

/**
 * Inner parts are measured from this: the caption of the plate starts at 30 - 270 = -240, and the
 * column of effects is 480 wide.
 */
const width = 540;

// Both buttons call clickState. The lower column is 180 high, which holds the condition and one
// button (40 + 16 + 88 = 144) but not both buttons. Two effect lines fit in theirs: 2 * 48 + 4 =
// 100 of 110.
prefab('gameres/eqipment', 'prefabs/UIEqipmentView', () =>
  popup(
    UIEqipmentView,
    { size: [620, 760], titleName: 'lab_name', values: { uiZindex: 5 } },
    plate('', { look: 'well', x: -150, y: 190, size: [230, 210] }),
    icon('img_icon', { x: -150, y: 190, size: [200, 180] }),
    label('lab_des', { x: 126, y: 190, size: [290, 190], align: 'left' }),
    plate(
      '',
      { y: -38, size: [width, 194] },
      label('', { x: 30 - width / 2, y: 62, align: 'left', style: 'name', caption: 'facui_002' }),
      picture('', 'icons_new/star', { x: 150, y: 64, size: [38, 38] }),
      label('lab_PJnum', { x: 176, y: 62, align: 'left', style: 'name' }),
      column(
        '',
        { y: -24, size: [width - 60, 110], gap: 4, align: 0 },
        template(
          'item_orige',
          { size: [width - 60, 48] },
          picture('', 'theme/up', { x: 50 - width / 2, size: [30, 30] }),
          label('lab_desc', { x: 22, size: [width - 120, 46], align: 'left' }),
        ),
      ),
    ),
    column(
      '',
      { y: -234, size: [width, 180], gap: 16 },
      row(
        'node_state',
        { size: [width, 40], gap: 8 },
        label('', { style: 'body', caption: 'seedui_010' }),
        picture('', 'icons_new/star', { size: [34, 34] }),
        label('lab_conditionNeed', { style: 'name' }),
      ),
      button('btn_Get', {
        size: [260, 88],
        click: 'clickState',
        icon: 'icons_new/gold',
        label: 'lab_price',
      }),
      button('btn_Use', { size: [260, 88], color: 'yellow', click: 'clickState', caption: 'facui_006' }),
      tag('node_using', { size: [200, 56], color: 'green', caption: 'facui_003' }),
    ),
  ),
);
