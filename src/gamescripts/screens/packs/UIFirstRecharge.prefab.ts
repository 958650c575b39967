/*
 * Lays out the window of the first pack. The button and the words for a bought pack stand almost
 * on the same spot, at -296 and -290, because UIFirstRecharge shows one or the other.
 */
import { prefab } from '#engine';
import { button, goods, label, picture, popup, row, template } from '#kit';
import { UIFirstRecharge } from './UIFirstRecharge';

/**
 * Four goods fit the row: 4 × 122 + 3 × 12 = 524 of 540.
 */
const side = 122;

prefab('gameres/firstRecharge', 'prefabs/UIFirstRecharge', () =>
  popup(
    UIFirstRecharge,
    { size: [620, 860], title: 'layout_firstPack', ribbon: 'yellow', values: { uiZindex: 4 } },
    picture('', 'theme/rays', { y: 166, size: [460, 460] }),
    picture('', 'gameres/firstRecharge:textures/present', { y: 170, size: [434, 330] }),
    row(
      '',
      { y: -80, size: [540, side], gap: 12 },
      template('pb_item', { size: [side, side] }, ...goods(side, 'img_icon', 'lab_num')),
    ),
    label('', { y: -186, size: [520, 44], style: 'name', caption: 'layout_onlyOnce' }),
    label('node_bought', { y: -290, style: 'hint', fontSize: 30, caption: 'dtaskui_001' }),
    button('node_buy', { y: -296, size: [320, 100], click: 'clickBuy', label: 'lab_price' }),
  ),
);
