import { Button, extend, has, type NodeDescription, node, Pin, prefab } from '#engine';
import { Bobbing } from '#game/restaurant/views/guest/Bobbing';
import {
  amount,
  button,
  cell,
  icon,
  label,
  list,
  picture,
  pictureButton,
  plate,
  richText,
  row,
  sheet,
  stretched,
  tab,
} from '#kit';
import { gradeSign } from './GradeSign';
import { PbResearchItem } from './PbResearchItem';
import { offers, recipes, result, riddle } from './panels';
import { ResearchSlot } from './ResearchSlot';
import { UIResearch } from './UIResearch';

/**
 * Shared by the rows. Six slots of 104 with gaps of 6 take 654, so a seventh wouldn't fit.
 */
const width = 670;

/**
 * The index goes into the node's name, from `node_matials0` to `node_matials5`, which `UIResearch`
 * gathers into one array. It also goes into both clicks, as text, so the handlers turn it back
 * into a number. The pictures share one spot, and `ResearchSlot.show` decides which of them is
 * seen.
 */
const slot = (index: number): NodeDescription =>
  node(
    `node_matials${index}`,
    { size: [104, 140] },
    has(ResearchSlot),
    has(Button, { click: ['clickDownItem', String(index)] }),
    plate('', { y: 16, size: [100, 104] }),
    stretched('img_select', 'theme/card_on', { y: 16, size: [104, 108] }),
    icon('img_status', { y: 18, size: [70, 70] }),
    icon('img_icon', { y: 18, size: [74, 74] }),
    pictureButton('img_no', 'theme/secret', {
      y: 18,
      size: [64, 64],
      click: ['clickShowTips', String(index)],
    }),
    label('lab_name', { y: -54, size: [100, 32], style: 'name', fontSize: 22 }),
  );

/** The recipe on the table. */
const recipe = (): NodeDescription =>
  plate(
    '',
    { look: 'card_on', size: [width, 136] },
    has(Pin, { top: 146 }),
    node(
      'node_icon',
      {},
      icon('img_icon', { x: -270, y: 2, size: [100, 100] }),
      gradeSign('level_sp', { x: -306, y: 44 }),
      label('lab_num', { x: -222, y: -44, align: 'right', style: 'count' }),
      label('lab_menu_name', { x: 10, y: 26, size: [400, 44], style: 'heading', align: 'left' }),
      label('', { x: -190, y: -26, style: 'small', align: 'left', caption: 'layout_researchCost' }),
      picture('', 'icons_new/gold', { x: -98, y: -26, size: [36, 36] }),
      richText('lab_menu_cost', { x: 60, y: -26, size: [270, 36], align: 'left', fontSize: 24 }),
      label('lab_progress', { x: 312, y: 0, align: 'right', style: 'heading' }),
    ),
    label('node_noneMenu', { size: [560, 90], style: 'name', caption: 'layout_researchNone' }),
  );

/**
 * Used for the alembic at rest and for the moving one, so both look the same when they change
 * places.
 */
const still = 'theme/alembic';

/**
 * Holds the controls for rest and for work side by side; `UIResearch.setResearching` switches
 * between them, and `sk_ani` starts hidden. The x of -262 is repeated there as `besideButtons`, so
 * moving the alembic means changing both files.
 */
const actions = (): NodeDescription =>
  node(
    '',
    { size: [width, 100] },
    has(Pin, { top: 438 }),
    picture('node_ani', still, { x: -262, size: [92, 92] }),
    node(
      'sk_ani',
      { x: -262, active: false },
      picture('', 'theme/rays', { size: [150, 150] }),
      picture('', still, { size: [100, 100] }, has(Bobbing)),
    ),
    pictureButton('node_reset', 'theme/back', { x: -120, click: 'clickResetMatials' }),
    button('node_research', { x: 90, size: [280, 84], click: 'clickWork', caption: 'layout_researchStart' }),
    label('node_researching', { x: 60, size: [340, 60], style: 'heading', caption: 'layout_researching' }),
  );

/**
 * The cell of the product list. Five columns of 122 with four gaps of 10 make 650, the exact width
 * of the list, so a wider cell or gap needs fewer columns in `UIResearch`.
 */
const product = cell(
  PbResearchItem,
  { size: [122, 138] },
  has(Button, { click: 'onClick' }),
  icon('img_icon', { y: 18, size: [76, 76] }),
  label('lab_num', { x: 52, y: -16, align: 'right', style: 'count' }),
  label('lab_name', { y: -44, size: [112, 32], style: 'small' }),
  picture('img_select', 'theme/check_on', { x: 40, y: 48, size: [38, 38] }),
);

// The `top` values depend on the heights above them: the recipe starts at 146 and is 136 high, so
// it ends at 282, and the slots follow at 294. A higher row means moving those below it.
prefab('gameres/research', 'prefabs/UIResearch', () =>
  extend(
    sheet(
      UIResearch,
      { top: 130, title: 'layout_researchTitle', values: { uiZindex: 4 } },
      node(
        '',
        { size: [width, 60] },
        has(Pin, { top: 78 }),
        amount('txt_gold', { x: -240, icon: 'icons_new/gold' }),
        button('', {
          x: 60,
          size: [170, 58],
          color: 'yellow',
          click: 'clickMenu',
          caption: 'layout_researchList',
        }),
        button('', {
          x: 242,
          size: [170, 58],
          color: 'yellow',
          click: 'clickResExchange',
          caption: 'layout_exchange',
        }),
      ),
      recipe(),
      row('', { size: [width, 140], gap: 6 }, has(Pin, { top: 294 }), ...[0, 1, 2, 3, 4, 5].map(slot)),
      actions(),
      row('', { size: [width, 58], gap: 4 }, has(Pin, { top: 544 }), tab('btn_tab', { size: [160, 58] })),
      plate(
        '',
        { look: 'well', size: [width + 10, 500] },
        has(Pin, { top: 600, bottom: 22 }),
        list('tableView', { size: [650, 480], gap: [10, 10] }, product, has(Pin, { top: 10, bottom: 10 })),
      ),
    ),
    {},
    recipes(),
    offers(),
    riddle(),
    result(),
  ),
);
