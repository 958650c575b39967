/*
 * Lays out the popup for one gift: its goods, then the line with the button to the videos, then
 * the week's countdown. UIPrivilegeView holds the parts on node_goods and node_ad under these
 * names and fills them in setInfo, while WeekCountdown runs by itself.
 */
import { has, node, prefab } from '#engine';
import { PbTaskAward } from '#game/screens/task/PbTaskAward';
import { button, column, goods, label, picture, plate, popup, row, template } from '#kit';
import { PbFiveDraws } from './PbFiveDraws';
import { UIPrivilegeView } from './UIPrivilegeView';
import { WeekCountdown } from './WeekCountdown';

const width = 540;

// The uiZindex is one above the 4 of UIPrivilege. The blocks take 122 + 84 + 36 and two gaps of
// 18, so 278 of the column's 370.
prefab('gameres/privilege', 'prefabs/UIPrivilegeView', () =>
  popup(
    UIPrivilegeView,
    { size: [620, 480], title: 'privilegeui_006', ribbon: 'yellow', values: { uiZindex: 5 } },
    column(
      '',
      { y: -16, size: [width, 370], gap: 18 },
      node(
        'node_goods',
        { size: [width, 122] },
        has(PbTaskAward),
        row('', { size: [width, 122], gap: 12 }, template('node_item', { size: [122, 122] }, ...goods(122))),
      ),
      plate(
        'node_ad',
        { look: 'well', size: [width, 84] },
        has(PbFiveDraws),
        picture('', 'theme/television', { x: -226, size: [56, 56] }),
        label('', { x: -134, size: [116, 40], style: 'small', caption: 'privilegeui_008' }),
        label('lab_lotterTimes', { x: 4, size: [150, 40], style: 'name' }),
        button('btn_yyy', { x: 176, size: [150, 62], click: 'clickGo', caption: 'privilegeui_005' }),
      ),
      row(
        '',
        { size: [width, 36], gap: 10 },
        has(WeekCountdown),
        label('', { style: 'small', caption: 'privilegeui_007' }),
        label('lab_time', { style: 'name' }),
      ),
    ),
  ),
);
