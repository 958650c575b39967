/*
 * Lays out the bottom bar: the row of feature buttons, the marks that go with the target button,
 * the VIP button, the bell and the way out of decorating. UIBottom finds its parts by the names of
 * these nodes, and the click strings are names of its methods, so a name has to change in both
 * places. What starts hidden is switched on there, as guide and game allow.
 */
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { Button, has, node, prefab } from '#engine';
import { button, FillScreen, picture, row } from '#kit';
import { barButton, featureButton, hud } from './barButton';
import { UIBottom } from './UIBottom';

/**
 * For nodes that UIBottom shows later. While the story is told no refresh has run yet, and without
 * this the whole row would already be there.
 */
const hidden = { active: false };

// The order of the row is free of BottomBtn, because UIBottom looks the buttons up by name:
// btn_target comes first here and still has index 5.
prefab('gameres/res_maininfo', 'prefabs/UIBottom', () =>
  node(
    'UIBottom',
    {},
    has(FillScreen),
    has(UIBottom),
    node(
      'nodeContent',
      {},
      row(
        'node_other',
        { y: 14, size: [708, 84], gap: 16 },
        featureButton('btn_target', 'goal', {
          ...hidden,
          click: 'clickShowTarget',
          caption: 'bar_goal',
          medal: 'medal_green',
        }),
        featureButton('btn_sheshi', 'facilities', {
          ...hidden,
          click: 'clickEqipment',
          caption: 'bar_facilities',
        }),
        featureButton('btn_staff', 'staff', { ...hidden, click: 'clickStaff', caption: 'bar_staff' }),
        featureButton('btn_menu', 'menu', { ...hidden, click: 'clickMenu', caption: 'bar_menu' }),
        featureButton('btn_bag', 'bag', { ...hidden, click: 'clickBag', caption: 'bar_bag' }),
        featureButton('btn_decorate', 'decorate', {
          ...hidden,
          click: 'clickDecorate',
          caption: 'bar_decorate',
        }),
        featureButton('btn_QuickMove', 'travel', {
          ...hidden,
          click: 'clickQuickMove',
          caption: 'bar_travel',
        }),
      ),
      node(
        'node_goal',
        {},
        picture('node_wenhao', hud('question'), { x: 30, y: 46, size: [30, 30], ...hidden }),
        node('guideFinger', { x: 4, y: 26, scale: 0.65, ...hidden }, has(PbPublicSpine), node('spine')),
      ),
      node(
        'node_vip',
        { x: -304, y: 118 },
        barButton('Btn_VIP', 'vip', { click: 'clickVip', caption: 'bar_vip' }),
      ),
      node(
        'shakeBtn',
        { x: 304, y: 118, ...hidden },
        picture(
          'btn_hint',
          'theme/medal',
          { size: [84, 84] },
          has(Button, { click: 'clickHint' }),
          node('shakeHintSP', { y: -26 }, has(PbPublicSpine), node('spine')),
        ),
      ),
      node(
        'node_exit',
        { y: 24, ...hidden },
        button('btn_exit', { size: [260, 80], click: 'clickExitDecorate', caption: 'bar_done' }),
      ),
    ),
  ),
);
