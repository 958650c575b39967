/*
 * Lays out the popup shown before a mini-game and registers it as a prefab. The part names match
 * the fields of UIMiniGameQuery and each click names one of its methods, so a rename has to be
 * made on both sides.
 */
import { prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { button, label, popup, richText } from '#kit';
import { UIMiniGameQuery } from './UIMiniGameQuery';

/**
 * Shared by both start buttons: they lie on the same spot, and playShow leaves just one of them
 * active.
 */
const start = { x: 130, y: -150, size: [230, 84], caption: 'minigame_tip_004' } as const;

prefab('gameres/public', 'prefabs/UIMiniGameQuery', () =>
  popup(
    UIMiniGameQuery,
    { size: [600, 500], titleName: 'lab_title', ribbon: 'yellow' },
    richText('rtxt', { y: 76, size: [500, 180], fontSize: 27 }),
    label('txtSurFreeDes', { x: 80, y: -36, align: 'right', style: 'name' }),
    label('txtSurFreeTimes', { x: 86, y: -36, align: 'left', style: 'heading' }),
    button('nNext', {
      x: -130,
      y: -150,
      size: [230, 84],
      color: 'plain',
      click: 'onClickNext',
      caption: 'minigame_tip_003',
    }),
    button('nComplete', { ...start, click: 'onComplete' }),
    videoButton(
      'nCompleteAd',
      { ...start, click: 'onCompleteAd', sign: 'adIcon' },
      adTicket('ticketNode', { y: 68 }),
    ),
  ),
);
