/*
 * Lays out the window of the weekly video gifts and registers it for UIPrivilege. The two pages,
 * pb_privilege and pb_rank, fill the same area and lie over each other, so UIPrivilege has to show
 * one and hide the other. Names tie the nodes to the code: a node is found through the part field
 * of the same name and a click names a method, so a rename must be made on both sides. Positions
 * derive from one width and count from the middle.
 */
import { has, type NodeDescription, node, Pin, prefab } from '#engine';
import { rankRow } from '#game/minigames/ranks/rankRow';
import { book } from '#game/screens/shared/book';
import {
  button,
  cell,
  column,
  icon,
  label,
  list,
  pictureButton,
  plate,
  richText,
  row,
  stretched,
  tab,
  template,
} from '#kit';
import { ladder } from './ladder';
import { PbFiveDraws } from './PbFiveDraws';
import { PbPrivilegeItem } from './PbPrivilegeItem';
import { PbPrivilegePart } from './PbPrivilegePart';
import { PbPrivilegeRankItem } from './PbPrivilegeRankItem';
import { UIPrivilege } from './UIPrivilege';
import { UIPrivilegeRnak } from './UIPrivilegeRnak';
import { WeekCountdown } from './WeekCountdown';

const width = 654;
/**
 * With x counted from the middle, the left edge is at -327 and barX comes to -285.
 */
const left = -width / 2;
/** The bar with its marks, left of the gifts. */
const barX = left + 42;
/**
 * What the bar leaves free: 654 - 88 = 566. The gift's plate sits at x 44, half of those 88, so it
 * ends at 327, flush with the right edge of the row.
 */
const giftWidth = width - 88;

/**
 * Pinned to all four sides, a page follows the size of whatever holds it.
 */
const filled = has(Pin, { left: 0, right: 0, top: 0, bottom: 0 });

/**
 * Called once for each page, so there are two WeekCountdown parts, each with the lab_time of its
 * own row.
 */
const countdown = (y: number): NodeDescription =>
  row(
    '',
    { y, size: [width, 36], gap: 4 },
    has(WeekCountdown),
    label('', { style: 'small', caption: 'privilegeui_002' }),
    label('lab_time', { style: 'name' }),
  );

/**
 * The height must stay ladder.rowHeight, as the bar is reckoned from the same numbers: a row of
 * 105 and the gap of 10 make the step of 115 from mark to mark. The plate with lab_progress is
 * centred on barX so that it lies on the bar.
 */
const gift: NodeDescription = node(
  PbPrivilegeItem.name,
  { size: [width, ladder.rowHeight] },
  has(PbPrivilegeItem),
  plate(
    '',
    { look: 'card_green', x: barX, size: [78, 50] },
    label('lab_progress', { size: [66, 36], style: 'name' }),
  ),
  plate('', { x: 44, size: [giftWidth, ladder.rowHeight] }),
  row(
    '',
    { x: -88, size: [290, 92], gap: 0, align: 0 },
    template(
      'node_item',
      { size: [72, 92] },
      icon('icon', { y: 12, size: [54, 54] }),
      label('lab', { y: -28, size: [72, 26], style: 'count', fontSize: 18 }),
    ),
  ),
  column(
    '',
    { x: 166, size: [210, 98], gap: 4 },
    node(
      'node_ad',
      { size: [210, 40] },
      has(PbFiveDraws),
      label('lab_lotterTimes', { x: -44, size: [116, 36], style: 'small' }),
      button('btn_yyy', { x: 62, size: [84, 40], click: 'clickGo', caption: 'privilegeui_005' }),
    ),
    node(
      'node_get',
      { size: [210, 48] },
      button('btn_get', { size: [200, 48], color: 'yellow', click: 'clickGet', caption: 'taskui_005' }),
    ),
    label('node_done', { size: [200, 40], style: 'hint', caption: 'dtaskui_001' }),
  ),
  pictureButton('btn_check', 'theme/magnifier', { x: 296, size: [42, 42], click: 'clickcheck' }),
);

// Both bars start without height and hang from their upper edge, so a height set later lets them
// grow downwards. The pins keep the lists clear of the plates: 10 + 84 = 94 above the gifts, which
// begin at 100, and 10 + 88 = 98 below the ranks, which end at 108.
prefab('gameres/privilege', 'prefabs/UIPrivilege', () =>
  book(
    UIPrivilege,
    {
      title: 'privilegeui_001',
      values: { uiZindex: 4 },
      tabs: [tab('btn_tab', { size: [200, 64] })],
    },
    node(
      'pb_privilege',
      {},
      has(PbPrivilegePart),
      filled,
      plate(
        '',
        { size: [width, 84] },
        has(Pin, { top: 10 }),
        richText('', { y: 20, size: [width - 40, 40], style: 'name', caption: 'privilegeui_009' }),
        countdown(-18),
      ),
      list(
        'tableView',
        {
          size: [width, 700],
          gap: [0, ladder.gap],
          behind: [
            stretched('bg_progress', 'theme/bar', { x: barX, size: [32, 0], anchor: [0.5, 1] }),
            stretched('img_progress', 'theme/bar_yellow', { x: barX, size: [22, 0], anchor: [0.5, 1] }),
          ],
        },
        gift,
        has(Pin, { top: 100, bottom: 12 }),
      ),
    ),
    node(
      'pb_rank',
      {},
      has(UIPrivilegeRnak),
      filled,
      node(
        '',
        { size: [width, 80] },
        has(Pin, { top: 10 }),
        countdown(22),
        label('', { x: left + 36, y: -20, size: [80, 34], style: 'small', caption: 'rankui_008' }),
        label('', { y: -20, size: [width - 272, 34], align: 'left', style: 'small', caption: 'rankui_009' }),
        label('', { x: -left - 20, y: -20, align: 'right', style: 'small', caption: 'rankui_010' }),
      ),
      list(
        'tableView',
        { size: [width, 600], gap: [0, 8] },
        cell(PbPrivilegeRankItem, { size: [width, 74] }, ...rankRow(width)),
        has(Pin, { top: 96, bottom: 108 }),
      ),
      plate(
        '',
        { look: 'card_green', size: [width, 88] },
        has(Pin, { bottom: 10 }),
        label('lab_mRank', { x: left + 35, size: [58, 40], style: 'name' }),
        node('node_mhand', { x: left + 96, size: [60, 60] }),
        label('lab_mName', { size: [width - 272, 36], align: 'left', style: 'name' }),
        label('lab_mTimec', { x: -left - 20, align: 'right', style: 'name' }),
      ),
    ),
  ),
);
