/*
 * Lays out three reward popups: one for a single thing and two with a grid of cells. In both grids
 * the template is the node that the class hands to its `Strip` for copying.
 */
import { has, prefab } from '#engine';
import { button, goods, grid, icon, label, picture, popup, richText, template } from '#kit';
import { GetRewardsUI } from './GetRewardsUI';
import { NormalGetRewardUI } from './NormalGetRewardUI';
import { RewardItemUI } from './RewardItemUI';
import { UIRewardView } from './UIRewardView';

prefab('gameres/public', 'restaurant/NormalGetRewardUI', () =>
  popup(
    NormalGetRewardUI,
    { size: [540, 544], titleName: 'lblTitle', ribbon: 'yellow', values: { uiZindex: 5 } },
    picture('', 'theme/rays', { y: 70, size: [320, 320] }),
    icon('img_icon', { y: 84, size: [120, 120] }),
    label('lblCount', { y: 2, style: 'big' }),
    richText('lblDesc', { y: -80, size: [440, 90] }),
    button('ok', { y: -176, click: 'clickBlank', caption: 'drawui_004' }),
  ),
);

// The parts of a cell keep the default names of `goods` here, which `UIRewardView` looks up as
// "icon" and "lab".
prefab('gameres/ui_public', 'prefabs/UIRewardView', () =>
  popup(
    UIRewardView,
    { size: [620, 644], titleName: 'lab_title', ribbon: 'yellow', values: { uiZindex: 5 } },
    grid(
      '',
      { y: 44, size: [540, 0], gap: 16, fits: true },
      template('node_item', { size: [120, 120] }, ...goods(120)),
    ),
    button('btn_sure', { y: -226, click: 'clickSure', caption: 'drawui_004' }),
  ),
);

// The cells carry a `RewardItemUI`, so their parts are named after its fields. The popup has
// `close: false` because leaving must go through `onClickClose`: closing it any other way would
// skip the event `CloseActivityMulUI`.
prefab('gameres/public', 'restaurant/getRewardsUI', () =>
  popup(
    GetRewardsUI,
    { size: [620, 644], title: 'rankui_011', ribbon: 'yellow', close: false, values: { uiZindex: 5 } },
    grid(
      '',
      { y: 44, size: [540, 0], gap: 16, fits: true },
      template('itemPrefab', { size: [120, 120] }, has(RewardItemUI), ...goods(120, 'img_icon', 'lblNum')),
    ),
    button('btn_Charge', { y: -226, click: 'onClickClose', caption: 'drawui_004' }),
  ),
);
