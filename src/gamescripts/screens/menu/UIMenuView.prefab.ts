/*
 * Lays out the popup for one menu: picture and description, four facts, the contents in a frame,
 * and a row at the foot. node_get, with the ways to obtain the menu, and node_commend, the switch
 * for recommending, both lie at y -354 and would overlap if they were shown together.
 */
import { Button, has, type NodeDescription, node, Pin, prefab } from '#engine';
import { button, frames, grid, icon, label, picture, plate, popup, row, stretched, template } from '#kit';
import { UIMenuView } from './UIMenuView';

/** A caption and its value. */
const fact = (name: string): NodeDescription =>
  plate(
    name,
    { size: [268, 52] },
    label('lab_desc', { x: -58, y: 2, size: [130, 34], style: 'small', align: 'left' }),
    label('lab_num', { x: 64, y: 2, size: [116, 34], style: 'name', fontSize: 23, align: 'right' }),
  );

/**
 * The way reaches clickJump as text, such as '41' from node_research. Three buttons of 176 with
 * gaps of 12 take 552 of the row's 568, so a fourth would need narrower ones.
 */
const source = (name: string, way: string, icon: string, caption: string): NodeDescription =>
  button(name, { size: [176, 76], color: 'yellow', click: ['clickJump', way], icon, caption });

/**
 * With 0 on all four sides the frame and the mask follow the size of node_contents, so that 568 by
 * 334 stands in one place only.
 */
const filled = { left: 0, right: 0, top: 0, bottom: 0 };

// Widths decide the columns. Two facts of 268 and a gap of 12 make 548 of 556, so the four stand
// in two rows, and 52 twice with the gap gives the height of 116. Four contents of 134 with gaps
// of 4 also make 548. node_mask comes after the contents in order to cover them. In node_commend
// the tick lies exactly on the empty box, both at x -70, so switching node_select is enough to
// tick it.
prefab('gameres/menu', 'prefabs/UIMenuView', () =>
  popup(
    UIMenuView,
    {
      size: [640, 880],
      title: 'menuui_001',
      values: { uiZindex: 5, icon_bgs: frames('theme/card', 'theme/card_on') },
    },
    plate('', { look: 'well', x: -194, y: 280, size: [168, 168] }),
    icon('img_icon', { x: -194, y: 282, size: [132, 132] }),
    label('lab_name', { x: 90, y: 330, size: [360, 44], style: 'heading', align: 'left' }),
    label('lab_des', { x: 90, y: 254, size: [360, 100], style: 'small', align: 'left' }),
    grid(
      '',
      { y: 128, size: [556, 116], gap: 12 },
      ...['node_way', 'node_time', 'node_price', 'node_con'].map(fact),
    ),
    label('lab_had', { x: 270, y: 48, align: 'right', style: 'name' }),
    node(
      'node_contents',
      { y: -136, size: [568, 334] },
      plate('', { look: 'well' }, has(Pin, filled)),
      grid(
        '',
        { size: [556, 0], gap: 4, fits: true },
        template(
          'node_orige',
          { size: [134, 156] },
          stretched('bg_yuan', 'theme/card', { y: 18, size: [118, 112] }),
          icon('img_icon', { y: 30, size: [72, 72] }),
          label('lab_num', { y: -18, size: [104, 26], style: 'small' }),
          label('lab_name', { y: -56, size: [130, 36], style: 'small' }),
          picture('icon_xuan', 'theme/check_on', { x: 46, y: 62, size: [36, 36] }),
        ),
      ),
      plate(
        'node_mask',
        { look: 'card_off' },
        has(Pin, filled),
        picture('', 'theme/secret', { y: 50, size: [110, 110] }),
        button('', { y: -80, click: 'clickGoResearch', caption: 'menuui_010' }),
      ),
    ),
    row(
      'node_get',
      { y: -354, size: [568, 80], gap: 12 },
      source('node_kobu', '2', 'theme/wheel', 'lotterui_014'),
      source('node_tv', '3', 'theme/television', 'lotterui_015'),
      source('node_research', '41', 'theme/research', 'kobuDrink0031'),
    ),
    node(
      'node_commend',
      { y: -354, size: [240, 70] },
      has(Button, { click: 'clickRecommend' }),
      picture('', 'theme/check_off', { x: -70 }),
      picture('node_select', 'theme/check_on', { x: -70 }),
      label('', { x: -30, align: 'left', style: 'heading', caption: 'menuui_006' }),
    ),
  ),
);
