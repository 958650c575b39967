/*
 * Builds the reward popup: the goods in a row, the plain claim on the left, the video with its
 * tickets on the right. The goods use PbTaskAward like the chests do, so their template must be
 * called node_item too.
 */
import { has, node, prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { button, goods, popup, row, template } from '#kit';
import { PbTaskAward } from './PbTaskAward';
import { UITaskReward } from './UITaskReward';

prefab('gameres/task', 'prefabs/UITaskReward', () =>
  popup(
    UITaskReward,
    { size: [580, 460], titleName: 'lab_title', ribbon: 'yellow', values: { uiZindex: 5 } },
    node(
      'node_goods',
      { y: 60 },
      has(PbTaskAward),
      row('', { size: [500, 130], gap: 16 }, template('node_item', { size: [130, 130] }, ...goods(130))),
    ),
    adTicket('ticketNode', { x: 128, y: -58 }),
    button('btn_get', { x: -128, y: -130, click: 'clickSure', caption: 'taskui_005' }),
    videoButton('btn_ad', { x: 128, y: -130, click: 'clickAd', sign: 'adIcon', label: 'lab_ad' }),
  ),
);
