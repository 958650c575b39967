/*
 * Builds the window about the restaurant's stars: a card with level, progress and award on top, a
 * row of tabs, and three pages in one place below. Each page has its own component, which fills
 * the rows or cells from the templates given here, while `UIAddStars` is the component of the
 * popup around them.
 */
import { Button, has, type NodeDescription, node, prefab } from '#engine';
import { sourceRow } from '#game/interface/popups/resources/sourceRow';
import {
  bar,
  button,
  cell,
  goods,
  icon,
  label,
  list,
  picture,
  plate,
  popup,
  row,
  scroll,
  tab,
  tag,
  template,
} from '#kit';
import { PbAddStarts } from './PbAddStarts';
import { PbLevelContent } from './PbLevelContent';
import { PbLevelItem } from './PbLevelItem';
import { PbPartProp } from './PbPartProp';
import { UIAddStars } from './UIAddStars';

const width = 608;
/**
 * The page reaches from 196 down to -498. Its top edge meets the lower edge of the tabs, which are
 * 64 high around 228, so a change to either has to move the other.
 */
const page = { y: -151, size: [width, 694] } as const;
/**
 * Shared by the privilege row and the template of `pb_starts`, so the plate from `way` fills each
 * of them exactly.
 */
const rowSize = [556, 96] as const;

/**
 * `award_max` stands on the spot of `node_award`, so only one of them can be shown at a time.
 */
const level: NodeDescription[] = [
  plate('', { look: 'card_green', y: 365, size: [width + 12, 200] }),
  icon('icon_level', { x: -230, y: 382, size: [108, 108] }),
  picture(
    '',
    'theme/medal_green',
    { x: -230, y: 312, size: [62, 62] },
    label('lab_level', { y: 2, style: 'light' }),
  ),
  picture('', 'icons_new/star', { x: -128, y: 430, size: [48, 48] }),
  bar('img_progress', { x: 90, y: 430, size: [380, 38], color: 'yellow', label: 'lab_progress' }),
  node(
    'node_award',
    { x: 66, y: 338 },
    row(
      '',
      { x: -80, size: [290, 92], gap: 8 },
      template('award_item', { size: [90, 90] }, ...goods(90, 'icon', 'lab_num')),
    ),
    button('img_get', {
      x: 148,
      size: [150, 72],
      color: 'yellow',
      click: 'clickGetReward',
      label: 'lab_get',
    }),
  ),
  label('award_max', { x: 66, y: 338, size: [420, 80], style: 'name', caption: 'adsiconui_009' }),
];

/**
 * Three cells of 196 and two gaps of 10 make 608, the full width of the list. This matches the
 * three columns that `PbLevelContent` sets; a wider cell would no longer fit. The whole cell
 * answers to `clickTips`, and the button on it to `clickGo`.
 */
const feature = cell(
  PbLevelItem,
  { size: [196, 210] },
  has(Button, { click: 'clickTips' }),
  icon('img_icon', { y: 48, size: [84, 84] }),
  label('lab_name', { y: -18, size: [176, 36], style: 'name', fontSize: 23 }),
  button('btn_go', { y: -66, size: [136, 54], click: 'clickGo', caption: 'taskui_004' }),
  tag('node_new', { x: -62, y: 84, size: [64, 36], caption: 'mainui_001' }),
);

/** A row with a name and the way there. */
const way = (caption?: string, click?: string): NodeDescription[] => [
  plate('', { size: rowSize }),
  label('lab_name', { x: -72, y: 2, size: [380, 40], style: 'name', align: 'left', caption }),
  button('btn_go', { x: 200, y: 2, size: [130, 64], click, caption: 'taskui_004' }),
];

// The three pages lie on top of each other, so just one should be active. In `pb_starts` the rows
// come from `way()` without a handler, because `PbAddStarts` registers the click with each row's
// own index; the privilege row has a single target and names its handler here.
prefab('gameres/addstars', 'prefabs/UIAddStars', () =>
  popup(
    UIAddStars,
    { size: [680, 1080], title: 'facui_002', values: { uiZindex: 4 } },
    ...level,
    row('', { y: 228, size: [width, 64], gap: 6 }, tab('btns', { size: [180, 64] })),
    plate('', { look: 'well', y: page.y, size: [width + 12, page.size[1] + 4] }),
    node(
      'pb_level',
      page,
      has(PbLevelContent),
      list('tableView', { size: [width, page.size[1] - 8], gap: [10, 10], padding: [0, 4] }, feature),
      label('content_max', { size: [480, 80], style: 'name', caption: 'adsiconui_008' }),
      label('content_later', { size: [480, 80], style: 'name', caption: 'adsiconui_012' }),
      label('content_none', { size: [480, 80], style: 'name', caption: 'adsiconui_013' }),
    ),
    node(
      'pb_prop',
      page,
      has(PbPartProp),
      scroll(
        '',
        { size: [width, page.size[1] - 8] },
        node('node_privilege', { size: rowSize }, ...way('bar_privileges', 'clickprivilege')),
        sourceRow('node_item'),
      ),
    ),
    node(
      'pb_starts',
      page,
      has(PbAddStarts),
      scroll('', { size: [width, page.size[1] - 8] }, template('node_item', { size: rowSize }, ...way())),
    ),
  ),
);
