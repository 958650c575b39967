/*
 * Lays out the pack's window from top to bottom: a picture on rays, a plate with the grid of
 * goods, a row with the count left and a struck-out caption, and the button. The names of the
 * parts match the fields of BigPackUI, and click names its method, so both sides change together.
 */
import { extend, has, node, prefab, Sprite } from '#engine';
import { RewardItemUI } from '#game/interface/popups/rewards/RewardItemUI';
import { button, colors, goods, grid, label, picture, plate, popup, row, template } from '#kit';
import { BigPackUI } from './BigPackUI';

/**
 * Three rows fill the grid's height exactly, 3 × 104 + 2 × 12 = 336; three cells of 150 take 474
 * of its 484.
 */
const side = 104;

/** Through the price that it once had. */
const strike = node(
  '',
  { angle: 6, size: [124, 4] },
  has(Sprite, { source: 'theme/white', tint: colors.bad }),
);

prefab('gameres/bigPack', 'prefabs/BigPackUI', () =>
  popup(
    BigPackUI,
    { size: [650, 1040], title: 'layout_bigPack', ribbon: 'red', values: { uiZindex: 4 } },
    picture('', 'theme/rays', { y: 290, size: [440, 440] }),
    picture('', 'gameres/bigPack:textures/present', { y: 280, size: [434, 330] }),
    plate('', { look: 'card_on', y: -72, size: [570, 376] }),
    grid(
      '',
      { y: -70, size: [484, 336], gap: 12 },
      template('itemPrefab', { size: [150, side] }, has(RewardItemUI), ...goods(side, 'img_icon', 'lblNum')),
    ),
    row(
      '',
      { y: -298, size: [560, 44], gap: 8 },
      label('', { style: 'name', caption: 'layout_leftCount' }),
      label('lblLeftCount', { style: 'heading' }),
      node('', { size: [60, 20] }),
      extend(label('', { style: 'hint', fontSize: 26, caption: 'layout_formerPrice' }), {}, strike),
    ),
    button('btn_buy', { y: -396, size: [320, 100], click: 'clickBuy', label: 'lblPayMoney' }),
  ),
);
