/*
 * Builds the order screen: a book page with a scrolling list of order rows and a label beside it.
 * Each row holds a column for the dishes of a set meal. Node names and click strings repeat the
 * fields and methods of the components, so both sides have to be renamed together.
 */
import { extend, has, type NodeDescription, node, Pin, prefab, Sprite } from '#engine';
import { book } from '#game/screens/shared/book';
import { ingredientRow } from '#game/screens/shared/IngredientRow';
import {
  bar,
  button,
  column,
  frames,
  icon,
  label,
  outlines,
  picture,
  pictureButton,
  plate,
  scroll,
  stretched,
  tab,
} from '#kit';
import { PbOrderItem, singleHeight } from './PbOrderItem';
import { PbSubOrderItem } from './PbSubOrderItem';
import { UIOrder } from './UIOrder';

const width = 650;
const dishHeight = 96;
const shade = outlines.wood;

/** A dish whose shade shrinks while it is cooked. */
const dishPicture = (x: number, y: number, side: number): NodeDescription[] => [
  plate('', { look: 'well', x, y, size: [side, side] }),
  icon('img_icon_menu', { x, y: y + 1, size: [side * 0.78, side * 0.78] }),
  node(
    'img_mask',
    { x, y, size: [side - 6, side - 6], opacity: 150 },
    has(Sprite, { source: 'theme/white_round', mode: 'sliced', tint: shade, fillFrom: 'bottom' }),
  ),
];

/**
 * Starts inactive because it is the pattern from which the strip in PbOrderItem fills the column.
 * A side of 74 gives a shade of 68, three units in from each edge.
 */
const dish = node(
  'node_dish',
  { active: false, size: [width - 40, dishHeight] },
  has(PbSubOrderItem, { enableSUpdate: true }),
  plate('', { size: [width - 40, dishHeight - 8] }),
  ...dishPicture(-250, 0, 74),
  ingredientRow('needs', 0, 0),
);

/**
 * The anchor sits at the top edge, so a row that unfolds grows downwards. Its contents are centred
 * at -70, in the middle of the first 140 units, and stay there while the column below grows. The
 * four signs at x 282 can share one place because PbOrderItem shows at most one of them: cancel
 * while waiting, the cooking sign during the work, and success or failure afterwards.
 */
const order = () =>
  node(
    'node_order',
    { active: false, size: [width, singleHeight], anchor: [0.5, 1] },
    has(PbOrderItem, { enableSUpdate: true, bg_types: frames('theme/card', 'theme/card_on') }),
    stretched(
      'img_bg',
      'theme/card',
      { size: [width, singleHeight] },
      has(Pin, { left: 0, right: 0, top: 0, bottom: 0 }),
    ),
    node(
      '',
      { y: -singleHeight / 2 },
      icon('img_icon_guest', { x: -266, y: 10, size: [88, 88] }),
      picture('node_angry', 'theme/angry', { x: -230, y: 44, size: [40, 40] }),
      node('node_progress', { x: -266, y: -50 }, bar('img_progress', { size: [100, 20], color: 'yellow' })),
      ...dishPicture(-152, 2, 104),
      ingredientRow('needs', 80, 2),
      picture('img_success', 'theme/check_on', { x: 282, size: [56, 56] }),
      picture('img_fail', 'theme/failed', { x: 282, size: [56, 56] }),
      picture('node_doing', 'theme/cooking', { x: 282, size: [60, 60] }),
      pictureButton('node_cancle', 'theme/close', { x: 282, size: [56, 56], click: 'onClickCancel' }),
    ),
    column('node_list', { y: -singleHeight, size: [width, 0], anchor: [0.5, 1], gap: 0, fits: true }, dish),
    button(
      'node_show',
      { size: [120, 44], color: 'plain', click: 'ClickListSuborder' },
      has(Pin, { bottom: 8 }),
      picture('arrow', 'theme/down', { size: [36, 36], y: 1 }),
    ),
  );

prefab('gameres/order', 'prefabs/UIOrder', () =>
  book(
    UIOrder,
    { title: 'orderui_001', values: { uiZindex: 4 }, tabs: [tab('btn_tab', { size: [196, 64] })] },
    extend(
      scroll('', { size: [width + 10, 800], gap: 10, padding: 6 }, order()),
      {},
      has(Pin, { top: 8, bottom: 8 }),
    ),
    label('node_none', { size: [460, 80], style: 'name', caption: 'orderui_005' }),
  ),
);
