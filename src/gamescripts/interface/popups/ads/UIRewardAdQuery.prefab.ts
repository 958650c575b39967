/*
 * Lays out the window that offers a video: a picture, the question, the ticket cost and two
 * buttons. The names `rctDes1` and `ticketNode` and the `click` names must match the members of
 * `UIRewardAdQuery`.
 */
import { prefab } from '#engine';
import { button, picture, popup, richText } from '#kit';
import { adTicket } from './adParts';
import { UIRewardAdQuery } from './UIRewardAdQuery';

prefab('gameres/ui_public', 'prefabs/UIRewardAdQuery', () =>
  popup(
    UIRewardAdQuery,
    { size: [580, 488], title: 'layout_watchVideo', ribbon: 'yellow', values: { uiZindex: 6 } },
    picture('', 'gameres/ui_public:textures/icon_bofang2', { y: 118, size: [96, 92] }),
    richText('rctDes1', { y: 18, size: [480, 104], fontSize: 28 }),
    adTicket('ticketNode', { y: -64 }),
    button('btn_no', { x: -122, y: -148, color: 'plain', click: 'onClickCancle', caption: 'layout_no' }),
    button('btn_yes', { x: 122, y: -148, click: 'onClickSure', caption: 'layout_yes' }),
  ),
);
