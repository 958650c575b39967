/*
 * Lays out the window for offline earnings, with a plain claim on the left and a doubled one for a
 * video on the right.
 */
import { prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { button, label, picture, plate, popup, richText } from '#kit';
import { UITipOfflineReward } from './UITipOfflineReward';

// The nodes with names are filled by `UITipOfflineReward`, so renaming one here means renaming its
// field there. The click names have to match its methods in the same way. The "x2" is fixed text
// and doesn't follow from any number in the code.
prefab('gameres/tipnodes/offline', 'prefabs/UITipOfflineReward', () =>
  popup(
    UITipOfflineReward,
    { size: [600, 700], titleName: 'lab_title', ribbon: 'yellow', values: { uiZindex: 5 } },
    picture('', 'theme/rays', { y: 130, size: [380, 380] }),
    picture('', 'icons_new/money_sack', { y: 160, size: [190, 190] }),
    plate('', { look: 'tip', y: 36, size: [260, 64] }),
    picture('', 'icons_new/gold', { x: -92, y: 36, size: [56, 56] }),
    label('showCountLbl', { x: 22, y: 36, size: [170, 56], style: 'big' }),
    richText('lblDesc2', { y: -54, size: [490, 78] }),
    label('lblHourTime', { y: -112, style: 'heading' }),
    adTicket('ticketNode', { x: 128, y: -168 }),
    button('get', { x: -132, y: -244, size: [230, 86], click: 'onClickGet', label: 'lab_get' }),
    videoButton('adGet', {
      x: 128,
      y: -244,
      size: [240, 86],
      click: 'onClickAdGet',
      caption: { text: 'x2' },
      sign: 'adBtnIcon',
    }),
  ),
);
