/*
 * Lays out the bag as a book page: tabs by kind, a strip of pills, the list of cards, and a bar at
 * the foot with the holding limit. `UIBag` copies the tab and pill templates and moves the list's
 * lower edge when the bar is hidden.
 */
import { Button, has, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { pill } from '#game/screens/shared/pills';
import { button, cell, icon, label, list, plate, row, tab, tag } from '#kit';
import { PbBagItem } from './PbBagItem';
import { UIBag } from './UIBag';

/**
 * Four cards with three gaps of 8 take 4 * 156 + 24 = 648, which with 3 of padding on either side
 * fills the list's 654.
 */
const [width, height] = [156, 186];

const card = cell(
  PbBagItem,
  { size: [width, height] },
  has(Button, { click: 'onClick' }),
  icon('img_icon', { y: 22, size: [96, 96] }),
  label('lab_num', { x: width / 2 - 14, y: -24, align: 'right', style: 'count', fontSize: 25 }),
  label('lab_name', { y: -66, size: [width - 14, 42], style: 'name', fontSize: 21 }),
  tag('node_max', { x: -36, y: 78, size: [76, 34], caption: { text: 'MAX' } }),
  tag('level_sp', { x: -46, y: 76, size: [50, 38], color: 'yellow', label: 'lab_level' }),
);

// The pins stack with gaps of 8: the pills end at 10 + 54 = 64 and the list starts at 72; the bar
// reaches 8 + 68 = 76 and the list ends at 84.
prefab('gameres/bag', 'prefabs/UIBag', () =>
  book(
    UIBag,
    { title: 'bagui_001', values: { uiZindex: 4 }, tabs: [tab('btn_tab', { size: [132, 64] })] },
    row('', { size: [650, 54], gap: 10 }, has(Pin, { top: 10 }), pill('btn_oringe', { active: false })),
    list(
      'tableView',
      { size: [654, 700], gap: [8, 8], padding: [3, 4] },
      card,
      has(Pin, { top: 72, bottom: 84 }),
    ),
    label('node_empty', { y: 20, size: [460, 80], style: 'body', caption: 'layout_emptyBag' }),
    plate(
      'node_max_value',
      { look: 'card_green', size: [640, 68] },
      has(Pin, { bottom: 8 }),
      label('', { x: -150, size: [300, 40], style: 'name', align: 'left', caption: 'bagui_010' }),
      label('lab_max_value', { x: 60, size: [130, 40], style: 'heading' }),
      button('', {
        x: 220,
        y: 2,
        size: [170, 54],
        color: 'yellow',
        click: 'clickUpMax',
        caption: 'workshopui_006',
      }),
    ),
  ),
);
