/*
 * Lays out the seed catalogue as a book page: a template tab, a foot with the stocks of sunshine
 * and dew, and a list that repeats one seed cell. UISeed fills the tabs and the list, and
 * PbSeedItem fills each cell.
 */
import { Button, has, node, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { amount, button, cell, icon, label, list, picture, redDot, row, tab, tag } from '#kit';
import { PbSeedItem } from './PbSeedItem';
import { UISeed } from './UISeed';

/**
 * Four cells and three gaps of 10 make 4 * 155 + 30 = 650, the width of the list. UISeed sets the
 * same four columns.
 */
const [width, height] = [155, 206];

/**
 * node_con and node_none share the strip at y -72, and PbSeedItem shows at most one of them.
 */
const seed = cell(
  PbSeedItem,
  { size: [width, height] },
  has(Button, { click: 'onMyClick' }),
  icon('img_icon', { y: 32, size: [100, 100] }),
  label('lab_name', { y: -34, size: [width - 14, 34], style: 'name', fontSize: 21 }),
  row(
    'node_con',
    { y: -72, size: [width - 10, 36], gap: 4 },
    picture('', 'icons_new/star', { size: [32, 32] }),
    label('lab_price', { style: 'name', fontSize: 24 }),
  ),
  node(
    'node_none',
    { y: -72 },
    button('btn_choujiang', { size: [124, 46], color: 'yellow', click: 'clickJump', caption: 'bagui_008' }),
  ),
  picture('img_getType', '', { x: -54, y: 78, size: [42, 42] }),
  tag('node_new', { x: 40, y: 86, size: [74, 34], caption: 'mainui_001' }),
  redDot('node_red', { x: 66, y: 92 }),
);

prefab('gameres/seed', 'prefabs/UISeed', () =>
  book(
    UISeed,
    {
      title: 'seedui_011',
      values: { uiZindex: 4 },
      tabs: [tab('btn_oringe', { size: [150, 64] })],
      foot: [
        amount('lab_ty_num', { width: 180, icon: 'icons_new/sunshine' }),
        amount('lab_lz_num', { width: 180, icon: 'icons_new/dew' }),
      ],
    },
    list('tableView', { size: [650, 700], gap: [10, 10] }, seed, has(Pin, { top: 10, bottom: 10 })),
  ),
);
