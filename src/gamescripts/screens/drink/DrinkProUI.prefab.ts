/*
 * Lays out the popup of ready drinks: a header with the total and a plus button, and below it a
 * scrolling list of drink rows on a plate.
 */
import { prefab } from '#engine';
import { cell, icon, label, list, picture, pictureButton, plate, popup, row } from '#kit';
import { DrinkProItemUI } from './DrinkProItemUI';
import { DrinkProUI } from './DrinkProUI';

/**
 * Header, rows and list share this width. The plate is 22 wider and 24 higher than the list, which
 * leaves a rim of 11 at the sides and 12 above and below.
 */
const width = 540;

const drink = cell(
  DrinkProItemUI,
  { size: [width, 112] },
  icon('img_icon', { x: -206, y: 2, size: [88, 88] }),
  label('lblTitle', { x: -4, y: 24, size: [290, 40], align: 'left', style: 'name' }),
  picture('', 'icons_new/gold', { x: -132, y: -22, size: [32, 32] }),
  label('lblSpendMoney', { x: -108, y: -22, align: 'left', style: 'body' }),
  picture('', 'theme/clock', { x: -4, y: -22, size: [32, 32] }),
  label('lblTime', { x: 20, y: -22, align: 'left', style: 'body' }),
  label('lblCount', { x: 240, align: 'right', style: 'heading' }),
);

prefab('gameres/drinkPro', 'prefabs/DrinkProUI', () =>
  popup(
    DrinkProUI,
    { size: [636, 820], title: 'layout_drinkTitle', values: { uiZindex: 4 } },
    row(
      '',
      { y: 316, size: [width, 60], gap: 10 },
      label('', { style: 'name', caption: 'message_0014' }),
      label('lblCount', { style: 'heading' }),
      pictureButton('', 'theme/plus', { click: 'onClickAddBtn' }),
    ),
    plate('', { look: 'well', y: -42, size: [width + 22, 640] }),
    list('tableView', { y: -42, size: [width, 616], gap: [0, 10] }, drink),
  ),
);
