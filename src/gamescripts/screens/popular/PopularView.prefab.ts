/*
 * Lays out the popularity popup: two tabs over two pages that lie in the same place, of which
 * PopularView shows one at a time. Names tie this layout to the code: the part fields of
 * PopularView, DrumPage and SingerPage carry the names of nodes given here, and the click strings
 * are names of their methods, so a rename has to be made on both sides. Texts without a caption
 * here, such as lblClaim or lblState, are filled in by the page classes.
 */
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Button, has, type NodeDescription, node, prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import {
  type BarColor,
  bar,
  button,
  column,
  label,
  picture,
  plate,
  popup,
  richText,
  stretched,
  tab,
  template,
} from '#kit';
import { DrumPage } from './DrumPage';
import { PopularView } from './PopularView';
import { SingerPage } from './SingerPage';

/**
 * PopularView.setInfo looks up lab_name and bg_chose inside each tab to mark the chosen one, so
 * those names must stay. Tabs 250 wide at -132 and 132 leave a gap of 14 between them.
 */
const pageTab = (name: string, x: number, click: string, caption: string): NodeDescription =>
  tab(name, { x, y: 401, size: [250, 66], click, caption, names: ['lab_name', 'bg_chose', 'red'] });

/** A bar with something that goes along on its end. */
const gauge = (width: number, color: BarColor, rider: NodeDescription): NodeDescription[] => [
  bar('bar', { y: 75, size: [width, 36], color }),
  rider,
];

/**
 * The bar's width of 354 is tied to flowerStart in DrumPage, which is minus half of it; change
 * both together. When DrumPage moves the gauge to -92, the bar ends at 85, just short of btn_max,
 * whose left edge is at 190 - 90 = 100. The drum pictures have a node of their own inside btn_gu
 * because DrumPage shakes that node, not the button.
 */
const drumPage = node(
  'drumPage',
  {},
  has(DrumPage),
  label('', { y: 322, size: [540, 60], caption: 'popularui_002' }),
  node(
    'gauge',
    { y: 172 },
    ...gauge(354, 'yellow', picture('flower', 'icons_new/sunflower', { y: 75, size: [64, 64] })),
  ),
  videoButton('btn_max', {
    x: 190,
    y: 248,
    size: [180, 70],
    click: 'onClickToMaxPopu',
    caption: 'popularui_004',
    sign: 'maxSign',
  }),
  node(
    'btn_gu',
    { y: -4, size: [380, 330] },
    has(Button, { click: 'clickGU', zoom: 1 }),
    node(
      'drum',
      {},
      picture('img_left', 'gameres/popular:drum_left'),
      picture('img_right', 'gameres/popular:drum_right', { active: false }),
    ),
    node('finger', { x: 40, y: 20, active: false }, has(PbPublicSpine), node('spine')),
  ),
  label('', { y: -206, size: [540, 34], style: 'hint', caption: 'popularui_010' }),
  plate(
    '',
    { look: 'card_green', y: -344, size: [564, 190] },
    plate('', { look: 'well', x: -206, size: [130, 130] }),
    picture('', 'icons_new/drumstick', { x: -206, y: 8, size: [96, 96] }),
    label('lblStick', { x: -152, y: -44, align: 'right', style: 'count' }),
    label('', { x: -32, y: 48, size: [200, 36], style: 'name', align: 'left', caption: 'popularui_003' }),
    label('lblClaim', { x: -32, y: 8, size: [200, 34], style: 'small', align: 'left' }),
    label('lblFree', { x: -32, y: -38, size: [200, 40], style: 'count', fontSize: 30, align: 'left' }),
    button('btn_get', { x: 172, size: [190, 80], click: 'onClickGetTool', caption: 'popularui_009' }),
    videoButton('btn_adGet', {
      x: 172,
      size: [190, 80],
      click: 'onClickAdGetTool',
      caption: 'popularui_009',
      sign: 'adSign',
    }),
  ),
);

/**
 * The pattern row from which SingerPage makes one row for each effect in force. Five rows of 46
 * with four gaps of 12 take 278, which fits the column's height of 290.
 */
const effect = template(
  'node_effect',
  { size: [540, 46] },
  stretched('', 'theme/well', { size: [540, 44] }),
  label('lab_name', { x: -70, size: [360, 36], align: 'left' }),
  label('lab_value', { x: 252, align: 'right', style: 'name' }),
);

/**
 * Starts hidden, since the popup opens on the drum. SingerPage shows either cover or content,
 * never both. In the same way btn_free and btn_playing share one place and size, and freshProgress
 * shows one of them. The bar's width of 306 goes with noteStart in SingerPage, minus half of it.
 */
const singerPage = node(
  'singerPage',
  { active: false },
  has(SingerPage),
  node(
    'cover',
    {},
    picture('', 'restaurant/tables/fa_1_28_1', { y: 100 }),
    label('lblCover', { y: -130, size: [500, 80], style: 'heading' }),
    button('btn_go', { y: -230, size: [260, 86], click: 'cliclGo', label: 'lblGo' }),
  ),
  node(
    'content',
    {},
    plate(
      'btn_singer',
      { look: 'card_green', x: -196, y: 202, size: [160, 210] },
      has(Button, { click: 'clickGoStaff' }),
      node('singer', { y: -78, scale: 1.35 }, has(PbPublicSpine), node('spine')),
    ),
    node(
      'gauge',
      { x: 80, y: 176 },
      label('lblState', { y: 132, size: [330, 40], style: 'heading' }),
      ...gauge(306, 'purple', picture('note', 'gameres/popular:note', { y: 75, size: [56, 56] })),
      label('lblTime', { y: 32, style: 'small' }),
    ),
    richText('lblSkill', { x: 80, y: 138, size: [380, 84] }),
    label('', { y: 76, size: [540, 40], style: 'name', caption: 'popularui_019' }),
    column('', { y: -100, size: [540, 290], gap: 12, align: 0 }, effect),
    adTicket('ticketNode', { x: 170, y: -280 }),
    videoButton('btn_free', {
      y: -350,
      size: [250, 86],
      click: 'clickFreePlay',
      caption: 'popularui_013',
      sign: 'freeSign',
    }),
    label('lblCount', { y: -412, style: 'small' }),
    stretched(
      'btn_playing',
      'theme/button_gray',
      { y: -350, size: [250, 86], active: false },
      label('', { y: 4, size: [210, 60], style: 'light', fontSize: 30, caption: 'popularui_022' }),
    ),
  ),
);

// The tabs' lower edge, 401 - 33 = 368, reaches 4 below the top of the plate at -44 + 416 = 372,
// so they join without a gap.
prefab('gameres/popular', 'prefabs/PopularView', () =>
  popup(
    PopularView,
    { size: [660, 1000], title: 'popularui_001', values: { uiZindex: 5 } },
    plate('', { y: -44, size: [600, 832] }),
    pageTab('btn_drum', -132, 'clickBtnDrum', 'popularui_011'),
    pageTab('btn_play', 132, 'clickBtnPlay', 'popularui_012'),
    drumPage,
    singerPage,
  ),
);
