/*
 * Describes the popup for a single gift, which `UIDraw` fills and controls. Node names match the
 * parts that class declares, and each `click` value is the name of one of its methods, so a rename
 * has to be made on both sides. Labels without a caption get their text in `setInfo`, which also
 * decides which of the overlapping rows and button groups are visible.
 */
import { node, prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { button, icon, label, picture, pictureButton, plate, popup, row, tag } from '#kit';
import { UIDraw } from './UIDraw';

/**
 * Shared by `node_s` and `node_b`: they occupy the same place, which works because `setInfo`
 * activates one and deactivates the other.
 */
const buttonsAt = -226;

prefab('gameres/draw', 'prefabs/UIDraw', () =>
  popup(
    UIDraw,
    { size: [600, 660], titleName: 'lab_title', ribbon: 'yellow', values: { uiZindex: 5 } },
    picture('', 'theme/rays', { y: 120, size: [380, 380] }),
    icon('img_icon', { y: 120, size: [170, 170] }),
    tag('level_sp', { x: 90, y: 190, size: [56, 42], color: 'yellow', label: 'lab_level' }),
    label('lab_name', { y: -10, size: [460, 56], style: 'heading', fontSize: 36 }),
    tag('node_new', { y: -66, size: [130, 44], color: 'green', caption: 'drawui_017' }),
    row(
      'node_had',
      { y: -72, size: [480, 54], gap: 10 },
      label('', { style: 'hint', caption: 'drawui_018' }),
      label('', { style: 'name', caption: 'drawui_015' }),
      icon('img_iconOther', { size: [50, 50] }),
      label('lab_numOther', { style: 'name' }),
    ),
    plate(
      'node_staffTips',
      { y: -132, size: [480, 64] },
      label('', { x: -30, size: [380, 50], style: 'small', caption: 'layout_needInventor' }),
      pictureButton('', 'theme/right', { x: 208, size: [44, 44], click: 'clickTipsJump' }),
    ),
    node(
      'node_s',
      { y: buttonsAt },
      button('node_tips', { x: -130, click: 'clickNormal', caption: 'taskui_005' }),
      videoButton('btn_getDouble', { x: 130, click: 'clickDouble', sign: 'adIcon', label: 'lab_double' }),
      adTicket('ticketNode', { x: 130, y: 66 }),
    ),
    node('node_b', { y: buttonsAt }, button('btn_get', { click: 'clickBlank', caption: 'taskui_007' })),
  ),
);
