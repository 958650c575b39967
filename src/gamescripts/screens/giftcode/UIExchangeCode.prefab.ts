/*
 * Lays out the gift code window: a field and button for the code, a card with the players' group,
 * and two notes for "copied" and for a refusal. The node names are those of the parts in
 * UIExchangeCode and the click names are its methods, so either has to be renamed on both sides.
 */
import { prefab } from '#engine';
import { button, input, label, plate, popup, row } from '#kit';
import { UIExchangeCode } from './UIExchangeCode';

// The card hangs below the window: half of 470 is 235, and the card's top edge lies at -350 + 95 =
// -255, which leaves 20 between them.
prefab('gameres/exchangeCode', 'prefabs/UIExchangeCode', () =>
  popup(
    UIExchangeCode,
    { size: [620, 470], title: 'giftcodeui_001', values: { uiZindex: 4 } },
    label('', { y: 98, size: [500, 80], style: 'body', caption: 'giftcodeui_003' }),
    label('', { x: -212, y: 0, size: [110, 40], style: 'name', caption: 'giftcodeui_004' }),
    input('edit_id', { x: 60, y: 0, size: [400, 72], placeholder: 'giftcodeui_010' }),
    button('', { y: -116, click: 'ClickSure', caption: 'giftcodeui_005' }),
    plate(
      'node_group',
      { look: 'card', y: -350, size: [560, 190] },
      label('', { y: 44, size: [470, 70], style: 'small', caption: 'giftcodeui_006' }),
      row(
        '',
        { y: -40, size: [480, 56], gap: 8 },
        label('', { style: 'name', caption: 'giftcodeui_007' }),
        label('lab_qq', { style: 'name' }),
        button('', { size: [110, 54], color: 'yellow', click: 'ClickCopy', caption: 'layout_copy' }),
      ),
    ),
    plate(
      'node_copy',
      { look: 'tip', y: -470, size: [200, 60], active: false },
      label('', { style: 'light', caption: 'giftcodeui_009' }),
    ),
    plate(
      'node_Error',
      { look: 'tip', y: 0, size: [540, 84], active: false },
      label('lab_Error', { size: [500, 60], style: 'light' }),
    ),
  ),
);
