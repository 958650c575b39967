/*
 * Lays out the popup with its two pages, hintNode for the alerts and accountNode for four rows of
 * figures; ShakeEventViewUI shows one of them at a time. Node names have to match the part fields
 * of the classes, and each click names a method. The itemKey given to a row decides which figure
 * AccountItemUI reads and how it is told.
 */
import { has, type NodeDescription, node, prefab } from '#engine';
import { bar, button, cell, icon, label, list, picture, plate, popup, row, stretched, tab } from '#kit';
import { AccountItemUI } from './AccountItemUI';
import { ShakeEventItemUI } from './ShakeEventItemUI';
import { ShakeEventViewUI } from './ShakeEventViewUI';

const width = 604;

/**
 * bg2 draws nothing but has to exist, as ShakeEventItemUI.drawAge looks up both backgrounds and
 * switches them. An older alert thus shows its time without the green.
 */
const alert = cell(
  ShakeEventItemUI,
  { size: [width, 138] },
  plate('', { look: 'well', x: -236, y: 2, size: [104, 106] }),
  icon('img_icon', { x: -236, y: 2, size: [88, 88] }),
  label('lblPos', { x: -168, y: 40, align: 'left', style: 'hint' }),
  node(
    'timeNode',
    { x: 218, y: 42, size: [140, 34] },
    stretched('bg1', 'theme/small_green', { size: [140, 38] }),
    node('bg2'),
  ),
  label('lblTime', { x: 218, y: 43, size: [128, 30], style: 'small' }),
  label('lblDesc', { x: -36, y: -18, size: [264, 74], align: 'left' }),
  button('actionBtn', {
    x: 206,
    y: -20,
    size: [164, 68],
    click: 'onClickJumpAction',
    label: 'lblAction',
  }),
);

/**
 * The index goes into the names, such as bar1 and lblData1. AccountItemUI writes today's figures
 * to 1 and yesterday's to 2, so the captions passed in must keep to that order.
 */
const day = (index: 1 | 2, y: number, color: 'green' | 'yellow', caption: string): NodeDescription[] => [
  label('', { x: -216, y, size: [130, 34], style: 'small', caption }),
  bar(`bar${index}`, { x: 2, y, size: [290, 32], color }),
  label(`lblData${index}`, { x: 224, y, size: [136, 34], style: 'name' }),
];

/**
 * The const assertion keeps the exact strings, so a sign that has no picture in entryIcons does
 * not compile.
 */
const entries = [
  ['online_time', 'sign'],
  ['guest_num', 'guests'],
  ['gold_num', 'gold'],
  ['stars_num', 'star'],
] as const;
const entryIcons = {
  sign: 'icons_new/feature_sign',
  guests: 'icons_new/feature_guests',
  gold: 'icons_new/gold',
  star: 'icons_new/star',
};

/**
 * The number in the name is the row's place in accountItemList. Rows go down in steps of 182, a
 * height of 170 and a gap of 12, so y is 236, 54, -128 and -310.
 */
const entry = ([itemKey, sign]: (typeof entries)[number], index: number): NodeDescription =>
  plate(
    `accountItemList${index}`,
    { y: 236 - index * 182, size: [width, 170] },
    has(AccountItemUI, { itemKey }),
    picture('', entryIcons[sign], { x: -262, y: 50, size: [40, 40] }),
    label('lblTitle', { x: -230, y: 50, align: 'left', style: 'name' }),
    ...day(1, 6, 'green', 'layout_today'),
    ...day(2, -38, 'yellow', 'layout_yesterday'),
  );

prefab('gameres/shake_event', 'prefabs/ShakeEventView', () =>
  popup(
    ShakeEventViewUI,
    { size: [680, 1060], title: 'layout_businessTitle', values: { uiZindex: 4 } },
    row('', { y: 408, size: [width, 64], gap: 8 }, tab('tabBtn', { size: [200, 64] })),
    plate('', { look: 'well', y: -52, size: [width + 20, 860] }),
    node(
      'hintNode',
      {},
      list('tableView', { y: -4, size: [width, 750], gap: [0, 10] }, alert),
      label('noneNode', { y: 20, size: [480, 80], style: 'name', caption: 'layout_noHints' }),
      button('clearBtn', {
        y: -432,
        size: [260, 72],
        color: 'plain',
        click: 'onClickClearShakeEvent',
        caption: 'layout_clearAll',
      }),
    ),
    node('accountNode', { y: -40 }, label('lblToday', { y: 366, style: 'heading' }), ...entries.map(entry)),
  ),
);
