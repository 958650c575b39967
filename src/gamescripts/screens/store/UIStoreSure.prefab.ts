/*
 * Describes the popup that asks before diamonds are spent. Price, picture and amount stay open
 * here, as lab_price, img_icon and lab_count; the two buttons call clickBlank and clickSure of
 * UIStoreSure by name.
 */
import { prefab } from '#engine';
import { button, icon, label, picture, popup, row } from '#kit';
import { UIStoreSure } from './UIStoreSure';

// Its uiZindex of 5 is one above the store's 4. The buttons stand 122 to either side of the
// middle, so moving one calls for moving the other.
prefab('gameres/store', 'prefabs/UIStoreSure', () =>
  popup(
    UIStoreSure,
    { size: [560, 624], title: 'layout_store', ribbon: 'yellow', values: { uiZindex: 5 } },
    label('', { y: 176, size: [460, 50], style: 'heading', caption: 'storeui_003' }),
    row(
      '',
      { y: 126, size: [460, 50], gap: 6 },
      picture('', 'icons_new/diamond', { size: [46, 46] }),
      label('lab_price', { style: 'heading' }),
    ),
    picture('', 'theme/rays', { y: 0, size: [260, 260] }),
    icon('img_icon', { y: 6, size: [168, 168] }),
    label('', { y: -96, size: [460, 36], style: 'body', caption: 'storeui_004' }),
    label('lab_count', { y: -136, style: 'big' }),
    button('btn_no', { x: -122, y: -216, color: 'plain', click: 'clickBlank', caption: 'drawui_005' }),
    button('btn_yes', { x: 122, y: -216, click: 'clickSure', caption: 'drawui_004' }),
  ),
);
