/*
 * Builds the node descriptions of the research screen's windows: a list of recipes, a shop for
 * them, a hint and the result of an attempt. Each exported function goes through panel, which
 * wraps the contents in a popup, adds a close button and leaves the window inactive. The lists
 * take one cell description, from recipe or offer, as the template of their cells. Node names and
 * click handlers are plain strings that the component classes go by, so a renaming has to be made
 * on both sides.
 */
import { Button, type Content, extend, has, type NodeDescription, node } from '#engine';
import { adSign, adTicket } from '#game/interface/popups/ads/adParts';
import {
  amount,
  button,
  type Caption,
  cell,
  icon,
  label,
  list,
  picture,
  pictureButton,
  plate,
  popup,
  row,
  tab,
} from '#kit';
import { gradeSign } from './GradeSign';
import { PbResExchangeItem } from './PbResExchangeItem';
import { PbResMenuItem } from './PbResMenuItem';
import type { ResearchPanel } from './ResearchPanel';
import { UIResearchExchange } from './UIResearchExchange';
import { UIResearchmenu } from './UIResearchmenu';
import { UIResearchTips } from './UIResearchTips';
import { UIResearcResult } from './UIResearcResult';

interface PanelOptions {
  size: readonly [number, number];
  /**
   * A window gets a fixed caption through title or, through titleName, a named title label that
   * code can fill.
   */
  title?: Caption;
  titleName?: string;
}

/** A window within the laboratory, hidden until it is asked for. */
const panel = (
  name: string,
  type: new () => ResearchPanel,
  options: PanelOptions,
  ...contents: Content[]
): NodeDescription => {
  const [width, height] = options.size;
  // Measured from the window's centre, the close button sits 20 in from the right edge and 24
  // below the top. The recipe list of 680 by 980 gets x 320 and y 466.
  const place = { x: width / 2 - 20, y: height / 2 - 24 };
  // The fixed settings follow the spread options and so win over them. The popup's own close
  // setting is off, as the picture button below calls clickClose.
  return extend(
    popup(
      type,
      { ...options, name, close: false, ribbon: 'yellow', values: { closeEmit: false } },
      ...contents,
      pictureButton('', 'theme/close', { ...place, click: 'clickClose' }),
    ),
    { active: false },
  );
};

/**
 * The handler belongs to the whole cell, so a tap anywhere on it calls onClick.
 */
const recipe = () =>
  cell(
    PbResMenuItem,
    { size: [142, 176] },
    has(Button, { click: 'onClick' }),
    icon('img_icon', { y: 20, size: [84, 84] }),
    label('lab_name', { y: -46, size: [130, 44], style: 'small' }),
    label('lab_num', { x: 58, y: -14, align: 'right', style: 'count' }),
    gradeSign('level_sp', { x: -44, y: 62 }),
    picture('img_select', 'theme/check_on', { x: 46, y: 62, size: [40, 40] }),
  );

/**
 * Four cells fill the list's width exactly: 4 * 142 plus 3 gaps of 10 makes 598. A wider cell or
 * gap no longer fits four to a row.
 */
export const recipes = () =>
  panel(
    'uiResearchmenu',
    UIResearchmenu,
    { size: [680, 980], title: 'layout_researchList' },
    row('', { y: 390, size: [616, 60], gap: 4 }, tab('btn_tab', { size: [118, 60] })),
    plate('', { look: 'well', y: 20, size: [620, 680] }),
    list('tableView', { y: 20, size: [598, 660], gap: [10, 10] }, recipe()),
    row(
      '',
      { x: -180, y: -358, size: [240, 44], gap: 10, align: 0 },
      label('lab_num_lab', { style: 'name' }),
      label('lab_num', { style: 'heading' }),
    ),
    node(
      'node_exchange',
      { y: -416 },
      amount('lab_exchangeNum', { x: 220, y: 58, icon: 'icons_new/recipe_scrap' }),
      button('', {
        x: -130,
        size: [230, 76],
        color: 'plain',
        click: 'clickSelectAll',
        caption: 'layout_selectAll',
      }),
      button('', { x: 130, size: [230, 76], click: 'clickExchange', caption: 'layout_exchange' }),
    ),
  );

/**
 * The button node_exchange and the label node_had lie on the same spot at y -80, so one has to be
 * hidden while the other shows.
 */
const offer = () =>
  cell(
    PbResExchangeItem,
    { size: [142, 228] },
    icon('img_icon', { y: 44, size: [88, 88] }),
    label('lab_name', { y: -28, size: [130, 50], style: 'small' }),
    gradeSign('level_sp', { x: -44, y: 86 }),
    button('node_exchange', {
      y: -80,
      size: [130, 52],
      click: 'clickExchange',
      iconName: 'coin_icon',
      label: 'lab_price',
    }),
    label('node_had', { y: -80, size: [130, 50], style: 'hint', caption: 'kobuDrink0033' }),
  );

/**
 * The cells are as wide as those of the recipe list, but taller: two full rows take 2 * 228 + 10 =
 * 466 of the 490 in height.
 */
export const offers = () =>
  panel(
    'uiResearchExchange',
    UIResearchExchange,
    { size: [680, 690], title: 'layout_exchange' },
    amount('lab_sp_num', { x: -20, y: 251, icon: 'icons_new/recipe_scrap' }),
    pictureButton('', 'theme/help', { x: 96, y: 251, size: [44, 44], click: 'clickShowSPTips' }),
    plate('', { look: 'well', y: -38, size: [620, 510] }),
    list('tableView', { y: -38, size: [598, 490], gap: [10, 10] }, offer()),
  );

/**
 * node_ad and node_close overlap near the bottom edge, so they are alternatives and cannot both be
 * shown.
 */
export const riddle = () =>
  panel(
    'uiResearchTips',
    UIResearchTips,
    { size: [580, 480], title: 'layout_researchHint' },
    label('lab_tips', { y: 60, size: [470, 150], style: 'name' }),
    node(
      'node_ad',
      { y: -110, size: [260, 84] },
      button('', { size: [260, 84], color: 'blue', click: 'clickAd' }),
      adSign('adIcon', { x: -80, y: 4 }),
      label('', { x: 30, y: 4, size: [150, 56], style: 'light', caption: 'layout_researchMore' }),
      adTicket('ticketNode', { y: -62 }),
    ),
    button('node_close', { y: -120, click: 'clickClose', caption: 'gameguide_003' }),
  );

/**
 * node_sucess and node_fail share the middle of the window and are switched by their active flags,
 * one at a time. Both are described as active here.
 */
export const result = () =>
  panel(
    'uiResearchResult',
    UIResearcResult,
    { size: [560, 640], titleName: 'lab_title' },
    node(
      'node_sucess',
      {},
      picture('', 'theme/rays', { y: 90, size: [360, 360] }),
      icon('img_sucess_icon', { y: 100, size: [170, 170] }),
      label('lab_sucess_name', { y: -26, size: [440, 50], style: 'heading' }),
      amount('lab_sucess_price', { x: -104, y: -92, icon: 'icons_new/gold' }),
      amount('lab_sucess_times', { x: 104, y: -92, icon: 'icons_new/recipe_scrap' }),
    ),
    node(
      'node_fail',
      {},
      icon('img_fail_icon', { y: 100, size: [150, 150] }),
      gradeSign('level_sp', { x: -84, y: 160 }),
      label('lab_fail_name', { y: -20, size: [440, 50], style: 'heading' }),
      row(
        '',
        { y: -84, size: [400, 44], gap: 10 },
        label('', { style: 'name', caption: 'layout_researchLeft' }),
        label('lab_fail_times', { style: 'heading' }),
      ),
    ),
    button('', { y: -220, click: 'clickClose', caption: 'gameguide_003' }),
  );
