import { Button, has, type NodeDescription, node, prefab, Sprite } from '#engine';
import { videoButton } from '#game/interface/popups/ads/adParts';
import { ingredientRow } from '#game/screens/shared/IngredientRow';
import { button, cell, frames, icon, label, list, picture, plate, popup, redDot, stretched, tag } from '#kit';
import { PbBuffetItem } from './PbBuffetItem';
import { PbBuffetViewItem } from './PbBuffetViewItem';
import { PbHelpAwardItem } from './PbHelpAwardItem';
import { UIBuffet } from './UIBuffet';
import { UIBuffetView } from './UIBuffetView';
import { UIHelpAward } from './UIHelpAward';

/**
 * The tests open the windows by the same string, so the two have to change together.
 */
const bundle = 'gameres/buffet';

// All places

const place = () =>
  cell(
    PbBuffetItem,
    { size: [198, 232], values: { coinIcons: frames('icons_new/gold', 'icons_new/star') } },
    has(Button, { click: 'onClick' }),
    plate('', { look: 'well', y: 34, size: [150, 128] }),
    icon('img_icon', { y: 36, size: [112, 112] }),
    picture('node_lock', 'theme/lock', { y: 36, size: [84, 84] }),
    node(
      'node_add',
      { y: 36 },
      picture('', 'theme/plus', { size: [64, 64] }),
      label('', { y: -116, size: [170, 36], style: 'hint', caption: 'buffetui_003' }),
    ),
    label('lab_name', { y: -54, size: [178, 40], style: 'name', fontSize: 22 }),
    stretched(
      'node_icon',
      'theme/counter',
      { y: -88, size: [134, 40] },
      node('img_coinicon', { x: -48, size: [40, 40] }, has(Sprite)),
      label('lab_value', { x: 16, size: [86, 32], style: 'count' }),
    ),
    tag('node_help', { x: -52, y: 94, size: [92, 38], color: 'green', caption: 'buffetui_002' }),
    picture('node_change', 'theme/again', { x: 70, y: -16, size: [44, 44] }),
    redDot('node_red', { x: 90, y: 106 }),
  );

// The list is exactly three cells wide, 3 × 198 + 2 × 10 = 614, to match the three columns that
// `UIBuffet` sets. Its height of 728 takes three rows, 3 × 232 + 2 × 10 = 716; more are reached by
// scrolling.
prefab(bundle, 'prefabs/UIBuffet', () =>
  popup(
    UIBuffet,
    { size: [690, 1000], title: 'buffetui_001', values: { uiZindex: 4 } },
    label('lab_tips', { y: 408, size: [500, 40], style: 'name' }),
    list('tableView', { y: 16, size: [614, 728], gap: [10, 10] }, place()),
    button('node_award', {
      y: -414,
      size: [290, 78],
      color: 'yellow',
      click: 'clickGetHelpAward',
      icon: 'icons_new/gold',
      caption: 'buffetui_011',
    }),
  ),
);

// One place

const width = 600;

/** What a dish sells for, and how long it cooks. */
const facts = (x: number, y: number): NodeDescription[] => [
  picture('', 'icons_new/gold', { x, y, size: [32, 32] }),
  label('lab_price', { x: x + 24, y, align: 'left', style: 'body' }),
  picture('', 'theme/clock', { x: x + 130, y, size: [32, 32] }),
  label('lab_time', { x: x + 154, y, align: 'left', style: 'body' }),
];

/**
 * `node_had` and `node_none` cover the same area, and `reload` turns on one of them; `node_up` and
 * `node_hadup` likewise share x 202. `facts(-164, -22)` puts the price at x -140, the clock at -34
 * and the time at -10, so the price lines up with `lab_lock` in the empty look.
 */
const choice = cell(
  PbBuffetViewItem,
  { size: [width, 120] },
  node(
    'node_had',
    {},
    icon('img_icon', { x: -236, y: 2, size: [92, 92] }),
    label('lab_name', { x: -40, y: 26, size: [280, 40], align: 'left', style: 'name' }),
    ...facts(-164, -22),
    button('node_up', { x: 202, size: [160, 72], click: 'upMenu', caption: 'buffetui_008' }),
    picture('node_hadup', 'theme/check_on', { x: 202, size: [60, 60] }),
  ),
  node(
    'node_none',
    {},
    picture('', 'theme/secret', { x: -236, y: 2, size: [80, 80] }),
    label('', { x: -40, y: 26, size: [280, 40], align: 'left', style: 'name', caption: 'buffetui_006' }),
    picture('', 'icons_new/star', { x: -164, y: -22, size: [32, 32] }),
    label('lab_lock', { x: -140, y: -22, align: 'left', style: 'body' }),
    label('', { x: -6, y: -22, size: [160, 34], align: 'left', style: 'body', caption: 'buffetui_005' }),
    videoButton('btn_help', {
      x: 196,
      size: [176, 72],
      sign: 'ad',
      click: 'getHelpMenu',
      caption: 'buffetui_007',
    }),
  ),
);

// The title is a named label because `setInfo` chooses its text. `node_spine` starts inactive, as
// it takes the place of `node_ui` only while a dish is brought in. The card and its empty
// counterpart both sit at y 280 and reach down to 162; the list begins at -150 + 295 = 145, which
// leaves 17 between them. Three rows for borrowing need 3 × 120 + 2 × 10 = 380 of its 590, so they
// fit without scrolling.
prefab(bundle, 'prefabs/UIBuffetView', () =>
  popup(
    UIBuffetView,
    { size: [676, 960], titleName: 'lab_title', values: { uiZindex: 5 } },
    node(
      'node_ui',
      {},
      node(
        'node_menu',
        { y: 280 },
        plate('', { look: 'card_on', size: [width, 236] }),
        label('', { x: -186, y: 88, size: [190, 36], style: 'small', caption: 'buffetui_010' }),
        plate('', { look: 'well', x: -204, y: -14, size: [150, 150] }),
        icon('img_icon', { x: -204, y: -12, size: [120, 120] }),
        label('lab_name', { x: 84, y: 82, size: [360, 44], align: 'left', style: 'heading' }),
        ...facts(-80, 34),
        label('lab_fun', { x: 280, y: 34, align: 'right', style: 'body' }),
        ingredientRow('needs', 66, -48),
      ),
      plate(
        'node_none',
        { look: 'card_off', y: 280, size: [width, 236] },
        label('', { size: [440, 60], style: 'heading', caption: 'buffetui_012' }),
      ),
      list('tableView', { y: -150, size: [width, 590], gap: [0, 10] }, choice),
    ),
    node(
      'node_spine',
      { active: false },
      picture('', 'theme/rays'),
      picture('sk_into', 'icons_new/feature_buffet', { size: [200, 200] }),
    ),
  ),
);

// What neighbours owe

const borrowed = cell(
  PbHelpAwardItem,
  { size: [480, 96] },
  icon('img_icon', { x: -186, size: [76, 76] }),
  label('lab_menuName', { x: -26, size: [230, 44], align: 'left', style: 'name' }),
  label('lab_num', { x: 160, size: [144, 30], style: 'small' }),
);

// `close: false` goes with `closesOutside` in `UIHelpAward`: `icon_lingqu` is the button that
// leads out. The list shows three dishes at once, 3 × 96 + 2 × 10 = 308 of 312.
prefab(bundle, 'prefabs/UIHelpAward', () =>
  popup(
    UIHelpAward,
    {
      size: [580, 748],
      title: 'layout_borrowTitle',
      ribbon: 'yellow',
      close: false,
      values: { uiZindex: 5 },
    },
    picture('', 'theme/rays', { y: 196, size: [260, 260] }),
    picture('', 'icons_new/gold', { y: 214, size: [110, 110] }),
    label('lab_num', { y: 134, style: 'big' }),
    list('tableView', { y: -60, size: [480, 312], gap: [0, 10] }, borrowed),
    button('icon_lingqu', { y: -276, size: [260, 84], click: 'clickGet', caption: 'drawui_004' }),
  ),
);
