/*
 * Lays out the decoration shop as a book with a tab, a foot and a list of cards. The card is built
 * once, as the module loads, and handed to the list. The click entries are names of methods: those
 * of the card belong to PbDecorateItem, that of the foot button to UIDecorate.
 */
import { has, node, Pin, prefab } from '#engine';
import { book } from '#game/screens/shared/book';
import { amount, button, cell, icon, label, list, pictureButton, tab } from '#kit';
import { PbDecorateItem } from './PbDecorateItem';
import { UIDecorate } from './UIDecorate';

/**
 * Price, limit and jump buttons share this spot, and star and lock sit at the same height, so two
 * of them shown together would overlap.
 */
const below = { y: -84, size: [166, 52] } as const;

/**
 * Three cards fill a row of the list exactly: 3 * 210 + 2 * 10 = 650.
 */
const card = cell(
  PbDecorateItem,
  { size: [210, 238] },
  icon('img_icon', { y: 32, size: [160, 120] }),
  label('lab_name', { y: -40, size: [190, 36], style: 'name', fontSize: 23 }),
  button('node_pricebg', { ...below, click: 'onClick', label: 'lab_price', iconName: 'coin_icon' }),
  node('node_star', { y: -84 }, amount('lab_star', { width: 140, icon: 'icons_new/star' })),
  button('btn_limit', { ...below, color: 'yellow', click: 'clickActivity', caption: 'decorate_103' }),
  button('jumpBtn', { ...below, color: 'blue', click: 'onClickJumpPos', caption: 'decorate_102' }),
  pictureButton('node_lock', 'theme/lock', { y: -84, size: [52, 52], click: 'clickLock' }),
);

prefab('gameres/decorate', 'prefabs/UIDecorate', () =>
  book(
    UIDecorate,
    {
      title: 'decorate_101',
      values: { uiZindex: 4 },
      tabs: [tab('btn_oringe', { size: [94, 64] })],
      foot: [
        amount('lab_num', { width: 180, icon: 'icons_new/brush' }),
        button('btn_swichmodel', {
          size: [220, 64],
          color: 'yellow',
          click: 'clickSwitchModel',
          caption: 'decorate_102',
        }),
      ],
    },
    list('tableView', { size: [650, 700], gap: [10, 10] }, card, has(Pin, { top: 10, bottom: 10 })),
  ),
);
