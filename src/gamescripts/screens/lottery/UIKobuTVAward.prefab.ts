/*
 * Describes the popup for several gifts at once, filled by `UIKobuTVAward`. Its two templates,
 * `pb_ItemsF` for a gift and `node_awardItem` for what doubles became, are repeated once for each
 * entry. The names inside them matter, because the class looks up the children of each copy by
 * name.
 */
import { prefab } from '#engine';
import { button, grid, icon, label, plate, popup, row, tag, template } from '#kit';
import { UIKobuTVAward } from './UIKobuTVAward';

// The plate `node_had` lies below the grid and is hidden when no gift was exchanged. The button
// calls `clickBlank`, so it closes the popup just as a tap beside it does.
prefab('gameres/kobuTV', 'prefabs/UIKobuAward', () =>
  popup(
    UIKobuTVAward,
    { size: [640, 820], title: 'lotterui_007', ribbon: 'yellow', values: { uiZindex: 5 } },
    grid(
      'pb_ItemF',
      { y: 90, size: [560, 440], gap: 12 },
      template(
        'pb_ItemsF',
        { size: [176, 206] },
        plate('', { size: [176, 206] }),
        icon('img_iconOther', { y: 26, size: [104, 104] }),
        label('lab_name', { y: -50, size: [164, 40], style: 'name', fontSize: 23 }),
        label('lab_state', { y: -82, size: [150, 28], style: 'hint' }),
        tag('icon_Sji', { x: 58, y: 82, size: [50, 38], color: 'yellow', label: 'lab_level' }),
      ),
    ),
    plate(
      'node_had',
      { look: 'card_green', y: -206, size: [560, 112] },
      label('', { y: 30, size: [500, 34], style: 'small', caption: 'lotterui_008' }),
      row(
        'award_content',
        { y: -18, size: [540, 56], gap: 6 },
        template(
          'node_awardItem',
          { size: [126, 56] },
          icon('img_icon', { x: -38, size: [50, 50] }),
          label('lab_award', { x: -10, align: 'left', style: 'name', fontSize: 23 }),
        ),
      ),
    ),
    button('btn_get', { y: -322, click: 'clickBlank', caption: 'taskui_007' }),
  ),
);
