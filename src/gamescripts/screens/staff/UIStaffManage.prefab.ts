/*
 * Builds the window about one staff member: portrait, state and description on top, and below them
 * a column of cards for tastes, skill and the ways to get them hired. The cards are constants put
 * together in the `prefab` call at the end, and `has` attaches the component that drives a group
 * of them. Node names and click handlers are plain strings that the components rely on, so a
 * rename has to be made on both sides.
 */
import { has, type NodeDescription, node, prefab } from '#engine';
import { debugData } from '#game/definitions/farmDefine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import {
  bar,
  button,
  colors,
  column,
  icon,
  label,
  picture,
  pictureButton,
  plate,
  popup,
  richText,
  row,
  stretched,
  tip,
} from '#kit';
import { StaffNeeds } from './StaffNeeds';
import { StaffSkill } from './StaffSkill';
import { staffState } from './StaffState';
import { StaffTalent } from './StaffTalent';
import { UIStaffManage } from './UIStaffManage';

const width = 584;
/**
 * Left edge of the words on a card, 24 inside its rim: 24 - 584 / 2 = -268. Its negative, 268, is
 * the matching edge on the right.
 */
const left = 24 - width / 2;
const words = { align: 'left' } as const;

/**
 * The marks are named by index, `img0` to `img2`, so code can reach them by number. Side by side
 * they take 3 × 32 + 2 × 2 = 100 of the row's 180.
 */
const taste = (name: string, fruit: string): NodeDescription =>
  node(
    name,
    { size: [182, 72] },
    row(
      'marks',
      { y: 14, size: [180, 32], gap: 2 },
      ...[0, 1, 2].map((mark) => picture(`img${mark}`, `icons_new/${fruit}`, { size: [32, 32] })),
    ),
    label('lab', { y: -18, size: [180, 28], style: 'small' }),
  );

/**
 * Three tastes of 182 and two gaps of 6 make 558, which fits the 584 of the card. `lab_other` lies
 * over the same area, so it has to be hidden while the tastes show.
 */
const talent = plate(
  'talent',
  { size: [width, 84] },
  has(StaffTalent),
  label('lab_other', { y: 2, size: [width - 48, 64] }),
  row(
    '',
    { y: 2, size: [width, 72], gap: 6 },
    taste('node_suan', 'lemon'),
    taste('node_sweet', 'peach'),
    taste('node_la', 'chilli'),
  ),
);

/** What the skill is worth, and the bar that fills up to its next level. */
const skillCard = plate(
  '',
  { size: [width, 196] },
  label('lab_skillTitle', { x: left, y: 68, ...words, style: 'name' }),
  label('lab_skillLv', { x: left + 92, y: 67, ...words, style: 'small' }),
  label('lab_skillDesc', { x: -left, y: 68, align: 'right', style: 'hint' }),
  richText('txt_skillDesb', { y: 14, size: [width - 48, 62], ...words }),
  node(
    'node_progress',
    { y: -56 },
    bar('img_progressb', { size: [width - 48, 36], color: 'yellow', label: 'lab_progress' }),
  ),
  label('node_max', { y: -56, style: 'name', caption: 'seedui_013' }),
);

/** Cards fill the bar, and diamonds pay for the level. */
const training = plate(
  'node_skillUP',
  { look: 'card_on', size: [width, 104] },
  label('lab_skillNeedDesc', { x: -180, y: 2, size: [176, 40], ...words, style: 'name' }),
  icon('img_skillNeedIcon', { x: -52, y: 2, size: [52, 52] }),
  label('lab_skillNeedb', { x: -16, y: 2, ...words, style: 'name' }),
  node(
    'btnLevelUp',
    { x: 186, y: 2, size: [180, 76] },
    button('btn_add', {
      size: [180, 76],
      color: 'yellow',
      icon: 'icons_new/chef_hat',
      caption: { text: `+${debugData.npcExpItemAddNum}` },
    }),
    button('btn_leveUp', { size: [180, 76], click: 'clickLevelup', icon: 'theme/up', label: 'lab_nextLv' }),
  ),
  tip('node_skillTips', { x: 150, y: 84, size: [270, 64], caption: 'staffui_022' }),
);

/**
 * The price button covers x from 35 to 265 and the column with the ad ticket from -264 to 96. They
 * overlap, so `node_getByMoney` and `node_getByAd` can't be shown together.
 */
const hiring = plate(
  'node_hire',
  { look: 'card_green', size: [width, 104] },
  row(
    'node_con',
    { x: -174, y: 2, size: [190, 50], gap: 8 },
    label('lab_con', {}),
    picture('', 'icons_new/star', { size: [38, 38] }),
    label('lab_condition', { style: 'name' }),
  ),
  node(
    'node_getByMoney',
    { x: 150, y: 2 },
    button('btn_hire', { size: [230, 76], click: 'clickHire', icon: 'icons_new/gold', label: 'lab_price' }),
  ),
  node(
    'node_getByAd',
    { y: 2 },
    column(
      '',
      { x: -84, y: 2, size: [360, 88], gap: 2 },
      label('lab_getByAd', { size: [360, 40], style: 'name' }),
      adTicket('ticketNode'),
    ),
    videoButton('btn_ad', {
      x: 186,
      size: [180, 76],
      sign: 'adIcon',
      click: 'clickAdForNpc',
      caption: 'popularui_013',
    }),
  ),
);

/**
 * Both buttons share one handler and differ in the value that goes with the click: '2' for the
 * wheel, '3' for the television.
 */
const winning = row(
  'node_get',
  { size: [width, 80], gap: 16 },
  button('node_kobu', {
    color: 'yellow',
    click: ['clickJump', '2'],
    icon: 'theme/wheel',
    caption: 'lotterui_014',
  }),
  button('node_tv', {
    color: 'yellow',
    click: ['clickJump', '3'],
    icon: 'theme/television',
    caption: 'lotterui_015',
  }),
);

/**
 * The texts are 360 wide around -84 and so end at 96; the button begins at 194 - 82 = 112. Longer
 * texts would need a smaller button.
 */
const building = plate(
  'node_fac',
  { look: 'card_off', size: [width, 104] },
  label('lab_facState', { x: -84, y: 24, size: [360, 36], ...words, style: 'name' }),
  label('lab_NeedFac', { x: -84, y: -18, size: [360, 44], ...words, style: 'small' }),
  button('btn_fac', { x: 194, y: 2, size: [164, 76], click: 'clickToEqipment', caption: 'facui_007' }),
);

/**
 * Used by the outer column and the nested ones, so cards are spaced alike whichever group they
 * belong to. Tastes, skill card and training take 84 + 196 + 104 plus two gaps, 408 of the 420
 * there are. `hiring` is 104 high too: it fits in place of `training`, not below it.
 */
const gap = 12;

prefab('gameres/staff', 'prefabs/UIStaffManager', () =>
  popup(
    UIStaffManage,
    { size: [660, 750], titleName: 'lab_name', values: { uiZindex: 5 } },
    plate('', { look: 'well', x: -204, y: 202, size: [176, 176] }),
    icon('img_icon', { x: -204, y: 202, size: [160, 160] }),
    stretched('img_iconNone', 'theme/white_round', { x: -204, y: 202, size: [166, 166], opacity: 70 }),
    staffState('state', { x: -40, y: 264 }),
    button('node_change', {
      x: 98,
      y: 264,
      size: [130, 52],
      color: 'yellow',
      click: 'clickchange',
      caption: 'staffui_007',
    }),
    pictureButton('btn_tips', 'theme/help', { x: 264, y: 264, size: [48, 48], click: 'ClickshowTips' }),
    label('lab_des', { x: 92, y: 192, size: [388, 80], ...words }),
    node(
      'node_FacNotEnough',
      { x: 92, y: 132 },
      label('lab_FacNotEnough', { size: [388, 44], ...words, style: 'small', color: colors.bad }),
    ),
    column(
      '',
      { y: -116, size: [width, 420], gap },
      talent,
      column('skill', { size: [width, 0], gap, fits: true }, has(StaffSkill), skillCard, training),
      column('needs', { size: [width, 0], gap, fits: true }, has(StaffNeeds), hiring, winning, building),
    ),
    tip('node_tips', { x: 112, y: 264, size: [248, 62], label: 'lab_upDesc' }),
  ),
);
