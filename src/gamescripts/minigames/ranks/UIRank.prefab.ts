/*
 * Describes the window with the boards for stars and for three mini-games. One row description
 * serves both the list's cells and the player's own plate, so their columns line up. The tabs for
 * today and all time share a height with the column captions, and UIRank shows one or the other;
 * in the rows, node_maindata and lab_mScore take turns in the same way.
 */
import { type NodeDescription, node, prefab } from '#engine';
import { cell, label, list, picture, plate, popup, tab } from '#kit';
import { PbRankItem } from './PbRankItem';
import { UIRank } from './UIRank';

const width = 610;
/**
 * The left edge counted from the middle, here -305. The medal at left + 38 thus stands at -267,
 * and the score ends at 281, which is 24 short of the right edge.
 */
const left = -width / 2;

/** A player's head, name, and what the place was won with. */
const row = (): NodeDescription[] => [
  node('node_mhand', { x: left + 100, size: [60, 60] }),
  label('lab_mName', { x: -71, size: [202, 36], align: 'left', style: 'name' }),
  label('lab_mScore', { x: -left - 24, align: 'right', style: 'name' }),
  node(
    'node_maindata',
    { active: false },
    picture('', 'theme/star_on', { x: 58, size: [34, 34] }),
    label('lab_mStar', { x: 119, size: [82, 32], align: 'left', style: 'name' }),
    picture('', 'icons_new/gold', { x: 182, size: [34, 34] }),
    label('lab_mMoney', { x: 251, size: [98, 32], align: 'left', style: 'name' }),
  ),
];

/**
 * Indices 0 to 3 give x = -225, -75, 75 and 225, with gaps of 4 between tabs 146 wide. The index
 * goes to onClickRank as text and picks the entry of the boards in UIRank, so both orders must
 * agree.
 */
const board = (name: string, index: number, caption: string): NodeDescription =>
  tab(name, { x: (index - 1.5) * 150, size: [146, 60], click: ['onClickRank', String(index)], caption });

prefab('gameres/rank', 'prefabs/UIRank', () =>
  popup(
    UIRank,
    { size: [690, 1060], title: 'rankui_001' },
    node(
      'tabs',
      { y: 414 },
      board('btn_main', 0, 'rankui_005'),
      board('btn_xxl', 1, 'rankui_006'),
      board('btn_merg', 2, 'rankui_007'),
      board('btn_link', 3, 'rankui_012'),
    ),
    plate('', { look: 'well', y: -5, size: [width + 16, 780] }),
    node(
      'node_gameBtn',
      { y: 346 },
      tab('img_daily', { x: -84, size: [164, 54], click: 'onClickDaily', caption: 'rankui_003' }),
      tab('img_all', { x: 84, size: [164, 54], click: 'onClickAll', caption: 'rankui_004' }),
    ),
    node(
      'captions',
      { y: 346 },
      label('', { x: left + 38, size: [80, 34], style: 'small', caption: 'rankui_008' }),
      label('', { x: -62, size: [220, 34], align: 'left', style: 'small', caption: 'rankui_009' }),
    ),
    list(
      'tableView',
      { y: -40, size: [width, 690], gap: [0, 8] },
      cell(
        PbRankItem,
        { size: [width, 74] },
        picture('img_rank', 'restaurant/medal/1', { x: left + 38, size: [46, 46] }),
        label('lab_mRank', { x: left + 38, size: [60, 40], style: 'name' }),
        ...row(),
      ),
    ),
    plate(
      '',
      { look: 'card_green', y: -450, size: [width, 88] },
      label('lab_mRank', { x: left + 38, size: [68, 40], style: 'name' }),
      ...row(),
    ),
  ),
);
