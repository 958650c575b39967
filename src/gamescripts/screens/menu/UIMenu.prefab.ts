/*
 * Builds the menu book: cards in a list, filters at the foot, a row of sub-pages or of drink
 * counters above, a notice for an empty list, and the help on recommending. PbMenuItem and UIMenu
 * find the nodes by name, and the clicks name their methods. btn_oringe and btn_Type are there
 * once each, as patterns from which UIMenu makes as many buttons as a page needs.
 */
import { Button, extend, has, node, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { pill } from '#game/screens/shared/pills';
import {
  amount,
  button,
  cell,
  icon,
  label,
  list,
  picture,
  pictureButton,
  plate,
  redDot,
  row,
  splash,
  tab,
  tag,
} from '#kit';
import { PbMenuItem } from './PbMenuItem';
import { UIMenu } from './UIMenu';

/**
 * Price, stars, hint and check mark share the place at y -84, because PbMenuItem shows at most one
 * of them. Three cards of 210 and two gaps of 10 take up exactly the 650 of the list, so a wider
 * card would break the three columns.
 */
const card = cell(
  PbMenuItem,
  { size: [210, 238] },
  has(Button, { click: 'onClick' }),
  picture('node_wenhao', 'theme/secret', { y: 10, size: [96, 96] }),
  icon('img_icon', { y: 36, size: [112, 112] }),
  label('lab_name', { y: -38, size: [190, 40], style: 'name', fontSize: 23 }),
  button('node_state', {
    y: -84,
    size: [160, 50],
    color: 'green',
    click: 'clickState',
    label: 'lab_state',
    iconName: 'coin_icon',
  }),
  node('node_unlock', { y: -84 }, amount('lab_star', { width: 140, icon: 'icons_new/star' })),
  label('node_useless', { y: -84, size: [160, 36], style: 'hint', caption: 'staffui_003' }),
  picture('node_had', 'theme/check_on', { y: -84, size: [36, 36] }),
  tag('img_getType', { x: 62, y: 92, size: [86, 38], label: 'lab_cj' }),
  picture('node_commend', 'theme/favourite', { x: 76, y: 90, size: [44, 44] }),
  picture('node_zq', 'theme/holiday', { x: -74, y: 40, size: [44, 44] }),
  picture(
    'node_num',
    'theme/round_plain',
    { x: -80, y: 94, size: [40, 40] },
    label('lab_Num', { y: 2, size: [30, 30], style: 'small' }),
  ),
  redDot('node_red', { x: 96, y: 108 }),
);

/**
 * The index goes into both the name and the click: filter 2 becomes select_btns2 and calls
 * SelectBtnClick with '2', which UIMenu turns back into a number. The captions at the foot must
 * therefore stand in the order of the filters there.
 */
const filter = (index: number, caption: string) =>
  pill(`select_btns${index}`, { size: [150, 52], click: ['SelectBtnClick', String(index)], caption });

/** What recommending does. */
const tips = node(
  'node_tips',
  { active: false },
  extend(splash(), { opacity: 168 }),
  plate(
    '',
    { size: [560, 360] },
    label('', { y: 50, size: [480, 180], caption: 'menuui_011' }),
    button('', { y: -110, click: 'closeRecommendTips', caption: 'gameguide_003' }),
  ),
);

/**
 * Holds both rows at the same place, as they take turns. They are 54 high and end at 64, which
 * leaves 6 before a list that begins at 70.
 */
const top = has(Pin, { top: 10 });

// The list's top of 10 is only its start: UIMenu sets it anew for each page it opens. The help
// starts switched off and comes last, after the whole book.
prefab('gameres/menu', 'prefabs/UIMenu', () =>
  extend(
    book(
      UIMenu,
      {
        title: 'menuui_001',
        values: { uiZindex: 4 },
        tabs: [tab('btn_oringe', { size: [132, 64] })],
        foot: ['guestui_0', 'drawui_018', 'staffui_003', 'menuui_006'].map((caption, index) =>
          filter(index, caption),
        ),
      },
      row('', { size: [650, 54], gap: 12 }, top, pill('btn_Type', { active: false })),
      node(
        'node_drinks',
        { size: [650, 54] },
        top,
        row(
          '',
          { size: [330, 54], x: -160, align: 0 },
          label('', { style: 'name', caption: 'menuui_006' }),
          label('lab_recommend', { style: 'name' }),
          pictureButton('', 'theme/help', { size: [42, 42], click: 'showRecommendTips' }),
        ),
        amount('lab_sp_num', { x: 188, icon: 'icons_new/recipe_scrap' }),
        pictureButton('', 'theme/help', { x: 304, size: [42, 42], click: 'clickShowSPTips' }),
      ),
      list('tableView', { size: [650, 700], gap: [10, 10] }, card, has(Pin, { top: 10, bottom: 10 })),
      node(
        'node_none',
        {},
        label('', { y: 40, size: [480, 60], style: 'name', caption: 'menuui_007' }),
        button('', { y: -50, click: 'clickGoAdd', caption: 'menuui_008' }),
      ),
    ),
    {},
    tips,
  ),
);
