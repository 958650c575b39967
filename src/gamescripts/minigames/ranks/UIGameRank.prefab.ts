import { node, prefab } from '#engine';
import { cell, label, list, plate, popup, tab } from '#kit';
import { PbGameRankItem } from './PbGameRankItem';
import { rankRow } from './rankRow';
import { UIGameRank } from './UIGameRank';

/**
 * Shared by the list, its rows and the plate below. The well stands out by 8 on either side.
 */
const width = 560;

// Registered on import, which is why ranks.bundle.ts imports the module without using anything
// from it.
prefab('gameres/rank', 'prefabs/UIGameRank', () =>
  popup(
    UIGameRank,
    { size: [640, 920], title: 'rankui_001', values: { uiZindex: 5 } },
    tab('img_daily', { x: -90, y: 342, size: [176, 60], click: 'onClickDaily', caption: 'rankui_003' }),
    tab('img_all', { x: 90, y: 342, size: [176, 60], click: 'onClickAll', caption: 'rankui_004' }),
    plate('', { look: 'well', y: 10, size: [width + 16, 600] }),
    list(
      'tableView',
      { y: 10, size: [width, 580], gap: [0, 8] },
      cell(PbGameRankItem, { size: [width, 74] }, ...rankRow(width)),
    ),
    plate(
      '',
      { look: 'card_green', y: -354, size: [width, 84] },
      label('lab_mRank', { x: 46 - width / 2, size: [70, 40], style: 'name' }),
      node('node_mhand', { x: 116 - width / 2, size: [60, 60] }),
      label('lab_mName', { x: 6, size: [250, 40], align: 'left', style: 'name' }),
      label('lab_mScore', { x: width / 2 - 24, align: 'right', style: 'name' }),
    ),
  ),
);
