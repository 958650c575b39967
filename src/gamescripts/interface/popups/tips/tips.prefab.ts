/*
 * Lays out a bubble that explains a tapped thing and a popup that leads to research. Names of
 * nodes and clicks are strings that match parts and methods of the two classes.
 */
import { has, node, prefab } from '#engine';
import { button, FillScreen, icon, label, picture, plate, popup, splash } from '#kit';
import { UIMenuSPTips } from './UIMenuSPTips';
import { UIPropTips } from './UIPropTips';

// Only move_node is shifted to the tapped place. Being 320 wide, it reaches 160 to each side,
// within the 165 that UIPropTips keeps from the screen's sides.
prefab('gameres/public', 'prefabs/UIPropTips', () =>
  node(
    'UIPropTips',
    {},
    has(FillScreen),
    has(UIPropTips, { uiZindex: 7 }),
    splash(),
    node(
      'nodeContent',
      {},
      has(FillScreen),
      plate(
        'move_node',
        { look: 'bubble', size: [320, 210] },
        icon('icon', { x: -102, y: 50, size: [80, 80] }),
        label('lab_name', { x: 46, y: 64, size: [196, 40], style: 'name' }),
        label('lab_Type', { x: 46, y: 30, size: [196, 28], style: 'hint' }),
        label('lab_desc', { y: -46, size: [284, 92], style: 'small' }),
      ),
    ),
  ),
);

// clickBlank is inherited, while clickGoResearch is the class's own.
prefab('gameres/ui_public', 'prefabs/ui_sp_tips', () =>
  popup(
    UIMenuSPTips,
    { size: [580, 468], title: 'drawui_001', close: false, values: { uiZindex: 6 } },
    picture('', 'icons_new/recipe_scrap', { y: 86, size: [96, 96] }),
    label('', { y: -20, size: [480, 110], caption: 'menuui_009' }),
    button('btn_close', { x: -122, y: -138, color: 'plain', click: 'clickBlank', caption: 'gameguide_003' }),
    button('btn_go', { x: 122, y: -138, click: 'clickGoResearch', caption: 'menuui_010' }),
  ),
);
