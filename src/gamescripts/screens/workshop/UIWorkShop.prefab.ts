/*
 * Lays out the mill's window from top to bottom: the goods to choose from with a confirm button,
 * the list of working lines, and the capacity with a button beside it. Nodes carry the names of
 * the parts that UIWorkShop declares, and the window's click strings spell its methods, `cliclGo`
 * included, so a rename has to be made on both sides. The messages for empty lists lie at the
 * centres of those lists, and the class switches them on and off. The two helps and the speed
 * question are added after the popup as panels of their own.
 */
import { Button, extend, has, type NodeDescription, prefab } from '#engine';
import { button, cell, icon, label, list, picture, pictureButton, plate, popup, tag } from '#kit';
import { lineCell } from './lineCell';
import { PbWorkShopProductItem } from './PbWorkShopProductItem';
import { lineHelp, recipeHelp, speedQuery } from './panels';
import { UIWorkShop } from './UIWorkShop';

/**
 * Four goods of 145 and three gaps of 8 fill it exactly: 580 + 24 = 604. UIWorkShop sets the four
 * columns, so the cell size, the gap and this number change together.
 */
const width = 604;

/**
 * Both check marks have the same place and size, so going from one to the other doesn't shift the
 * picture.
 */
const product = () =>
  cell(
    PbWorkShopProductItem,
    { size: [145, 150] },
    has(Button, { click: 'clickItem' }),
    icon('sprIcon', { y: 8, size: [80, 80] }),
    label('txtName', { y: -50, size: [130, 34], style: 'name', fontSize: 22 }),
    picture('selects0', 'theme/check_off', { x: 50, y: 54, size: [34, 34] }),
    picture('selects1', 'theme/check_on', { x: 50, y: 54, size: [34, 34] }),
    tag('node_state', { x: -28, y: 60, size: [88, 30], color: 'green', caption: 'workshop_0012_st' }),
  );

/** A heading with its counter and a question mark. */
const section = (y: number, caption: string, counter: string, help: string): NodeDescription[] => [
  label('', { x: -width / 2, y, align: 'left', style: 'heading', caption }),
  label(counter, { x: width / 2 - 70, y, align: 'right', style: 'name' }),
  pictureButton('', 'theme/help', { x: width / 2 - 28, y, size: [50, 50], click: help }),
];

// The strip `node_mask` ends at -384 - 52 = -436, just where the list of lines ends at -180 - 256.
// A list of another height needs the strip moved too.
prefab('gameres/tipnodes/workshop', 'prefabs/UIWorkShop', () =>
  extend(
    popup(
      UIWorkShop,
      { size: [680, 1130], title: 'workshop_0000_st', values: { uiZindex: 4 } },
      ...section(440, 'workshop_0001_st', 'txtSelctPercent', 'clickHelpMaterial'),
      plate('', { look: 'well', y: 324, size: [width + 20, 172] }),
      list('tbviewProducts', { y: 324, size: [width, 160], gap: [8, 8], padding: [0, 4] }, product()),
      label('node_noGoods', { y: 324, size: [460, 80], style: 'body', caption: 'layout_millNoGoods' }),
      button('btnSelectSure', {
        y: 190,
        size: [240, 76],
        click: 'clickSelectSure',
        caption: 'workshopui_003',
      }),
      ...section(114, 'workshop_0002_st', 'txtTaskPercent', 'clickHelpTask'),
      plate('', { look: 'well', y: -180, size: [width + 20, 528] }),
      list('tbviewTasks', { y: -180, size: [width, 512], gap: [0, 8], padding: [0, 2] }, lineCell()),
      label('node_noLines', { y: -180, size: [460, 80], style: 'body', caption: 'layout_millEmpty' }),
      plate(
        'node_mask',
        // At the foot of the list, whose first lines stay in sight.
        { look: 'card_on', y: -384, size: [width, 104] },
        label('', { x: -100, size: [360, 70], style: 'name', caption: 'workshopui_014' }),
        button('btn_go', { x: 190, size: [190, 72], click: 'cliclGo', caption: 'staffui_020' }),
      ),
      label('', { x: -width / 2 + 10, y: -484, align: 'left', style: 'name', caption: 'workshop_0003_st' }),
      label('txtCapacity', { x: 20, y: -484, align: 'left', style: 'heading' }),
      button('btn_add', {
        x: 206,
        y: -484,
        size: [190, 64],
        color: 'yellow',
        click: 'gotoAdd',
        caption: 'workshop_0005_btn',
      }),
    ),
    {},
    recipeHelp(),
    lineHelp(),
    speedQuery(),
  ),
);
