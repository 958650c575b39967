/*
 * Lays out the popup that `KobuMoneyUI` drives. The names given to the pieces here match that
 * class's fields, and the `click` values match its methods, so a rename has to be made in both.
 */
import { prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { button, label, picture, popup } from '#kit';
import { KobuMoneyUI } from './KobuMoneyUI';

/**
 * Both pictures share this place and start inactive; `freshView` switches on the one that fits the
 * reward, so they don't overlap.
 */
const gift = { y: 84, size: [150, 150] } as const;

prefab('gameres/kobuMoney', 'prefabs/KobuMoneyUI', () =>
  popup(
    KobuMoneyUI,
    { size: [580, 640], title: 'layout_title', ribbon: 'yellow', values: { uiZindex: 4 } },
    label('', { y: 200, size: [480, 60], style: 'name', caption: 'layout_moneyGift' }),
    picture('', 'theme/rays', { y: 84, size: [250, 250] }),
    picture('diamandNode', 'icons_new/diamond', { ...gift, active: false }),
    picture('moneyNode', 'icons_new/gold', { ...gift, active: false }),
    label('lblAdd', { y: -50, size: [400, 64], style: 'big' }),
    adTicket('ticketNode', { x: 124, y: -126 }),
    button('backBtn', {
      x: -124,
      y: -206,
      color: 'plain',
      click: 'onClickClose',
      caption: 'xxl_reward_btn_lbl_back',
    }),
    videoButton('againAdBtn', {
      x: 124,
      y: -206,
      click: 'onClickGetReward',
      sign: 'adIcon',
      caption: 'taskui_005',
    }),
  ),
);
