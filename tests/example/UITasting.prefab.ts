/*
 * Builds the node tree of the tasting window from kit pieces and exports it as a prefab. The parts
 * above the export are plain values, which the prefab's callback puts together in a popup. Node
 * names are the link to the code: 'lab_dish' or 'tab0' must match the fields marked as parts in
 * the component classes, and clicks name the method to call. The lists are nested: a course is the
 * cell of the outer list and holds a list of dishes itself.
 */
import { CTableView_Inner } from '#cfw/CTableView_Inner';
import { CTableView_Out } from '#cfw/CTableView_Out';
import { FigurePlayer, has, node, prefab, Sprite } from '#engine';
import { badge, button, cell, input, label, list, picture, plate, popup, richText, row, tab } from '#kit';
import { PbCourse, PbDish } from './cells';
import { UITasting } from './UITasting';
import { Waiter } from './Waiter';

/** The house at dusk, seen through a window in which the waiter walks by. */
const yard = plate(
  'yard',
  { y: 330, size: [596, 252] },
  node(
    'view',
    { y: 2, size: [568, 222], clips: true },
    picture('', 'loading:textures/evening', { y: 254, size: [576, 1280] }),
    node('lamp', { x: 230, y: -92 }, has(FigurePlayer)),
    node(
      'waiter',
      { y: -98, size: [90, 130], anchor: [0.5, 0] },
      has(Waiter),
      node('figure', {}, has(FigurePlayer)),
      node('dish', { size: [46, 46] }, has(Sprite)),
    ),
  ),
);

/**
 * The button names onTaste, a method of PbDish and not of the window; the window hears of it
 * through an event.
 */
const dish = cell(
  PbDish,
  { size: [150, 192] },
  plate('', { look: 'well', y: 38, size: [124, 98] }),
  picture('img_dish', 'restaurant/icon/dumplings', { y: 40, size: [88, 88] }),
  label('lab_dish', { y: -29, size: [136, 28], style: 'small' }),
  button('btn_taste', { y: -67, size: [116, 42], click: 'onTaste', caption: { text: '试吃' } }),
);

/**
 * Five dishes of 150 with four gaps of 10 need 790, more than the 560 of the list, so a row has
 * something to scroll.
 */
const course = node(
  'PbCourse',
  { size: [560, 240] },
  has(PbCourse),
  label('lab_course', { x: -266, y: 102, align: 'left', style: 'name' }),
  list(
    'dishList',
    { type: CTableView_Inner, y: -18, size: [560, 202], horizontal: true, gap: [10, 0], padding: [5, 5] },
    dish,
  ),
);

/**
 * Has the place and size of page0, so the two pages cover each other and showPage must leave just
 * one active.
 */
const letter = plate(
  'page1',
  { y: -187, size: [596, 638] },
  input('editbox', {
    y: 260,
    size: [530, 64],
    limit: 8,
    placeholder: { text: '写下你的名字' },
    change: 'onWrite',
  }),
  richText('lab_letter', { y: 190, width: 510, align: 'left' }),
  row(
    'guests',
    { y: -110, size: [530, 120] },
    ...['01', '07', '12', '19'].map((guest) =>
      plate(
        '',
        { look: 'well', size: [118, 118] },
        picture('', `restaurant/guest/guest${guest}`, { size: [100, 100] }),
      ),
    ),
  ),
  button('btn_send', { y: -250, color: 'yellow', click: 'onSend', caption: 'drawui_004' }),
);

/**
 * The number at the end of a tab's name, the string in its click and the number of its page belong
 * together: tab1 sends '1', which shows page1.
 */
export const tastingPrefab = prefab('example', 'prefabs/UITasting', () =>
  popup(
    UITasting,
    { size: [660, 1080], title: { text: '街坊试吃会' } },
    yard,
    row(
      'tabs',
      { y: 164, size: [540, 64] },
      tab('tab0', { size: [180, 64], click: ['onTab', '0'], caption: { text: '菜品' } }),
      tab('tab1', { size: [180, 64], click: ['onTab', '1'], caption: { text: '来信' } }),
    ),
    badge('badge', { x: 262, y: 434, label: 'lab_count' }),
    plate(
      'page0',
      { y: -187, size: [596, 638] },
      list('courseList', { type: CTableView_Out, size: [580, 618], gap: [0, 10], padding: [10, 8] }, course),
    ),
    letter,
  ),
);
