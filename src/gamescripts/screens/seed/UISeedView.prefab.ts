/*
 * Lays out the window of a single seed: picture and description on top, then the two upgrade
 * tracks, the ways to win the seed, a button to where it grows, and the stocks of sunshine and
 * dew. track, means and way each build a piece that occurs twice, with the differences passed in.
 * UISeedView fills the named nodes and receives the clicks, also those from the buttons inside the
 * tracks, while SeedTrackRow draws the rows.
 */
import { has, type NodeDescription, node, prefab } from '#engine';
import type { SeedTrack } from '#game/data/bag/seedLevels';
import { amount, button, icon, label, picture, pictureButton, plate, popup, richText, row } from '#kit';
import { SeedTrackRow } from './SeedTrackRow';
import { UISeedView } from './UISeedView';

/**
 * Shared by the tracks and the row of ways. A track counts from its centre, so its level label
 * starts at 26 - 556 / 2 = -252, which is 26 in from the left edge.
 */
const width = 556;

/** A way to make the seed better, with its button. */
const track = (name: string, y: number, kind: SeedTrack, means: string, click: string): NodeDescription =>
  plate(
    name,
    { y, size: [width, 116] },
    has(SeedTrackRow, { track: kind }),
    label('lab_lv', { x: 26 - width / 2, y: 24, align: 'left', style: 'hint' }),
    richText('txt', { x: -84, y: -14, size: [350, 56], align: 'left' }),
    node(
      'node_up',
      { x: 186, y: 2 },
      button(
        '',
        { size: [156, 72], click },
        picture('node_icon', means, { x: -42, y: 3, size: [40, 40] }),
        label('lab_cost', { x: 20, y: 3, size: [88, 40], style: 'light' }),
      ),
    ),
    row(
      'node_start',
      { x: 186, y: 2, size: [150, 40], gap: 6 },
      picture('', 'icons_new/star', { size: [36, 36] }),
      label('lab_starts', { style: 'name' }),
    ),
  );

/** What the player has of sunshine or dew, and where more is to be had. */
const means = (name: string, x: number, source: string, click: string): NodeDescription =>
  node(
    '',
    { x, y: -338 },
    amount(name, { width: 200, plus: 'clickAddProp' }),
    pictureButton('', source, { x: -80, y: 1, size: [52, 52], click }),
  );

/**
 * The second entry of click is handed to clickJump as its way argument. It arrives as a string,
 * and clickJump turns it into a number to compare it with menuGetType.lottery; other values lead
 * to the television.
 */
const way = (name: string, sign: string, caption: string, custom: string): NodeDescription =>
  node(
    name,
    { size: [200, 72] },
    button('', { size: [200, 72], color: 'yellow', icon: sign, click: ['clickJump', custom], caption }),
  );

// The arguments of a track have to agree with UISeedView: pLevel_ is paid in dew through
// clickUpProduct, tLevel_ in sunshine through clickUpTime. A mixed pair would show one means and
// spend the other. The names yields and time are also those of the view's parts.
prefab('gameres/seed', 'prefabs/UISeedView', () =>
  popup(
    UISeedView,
    { size: [640, 860], titleName: 'lab_name', values: { uiZindex: 5 } },
    plate('', { look: 'well', x: -180, y: 240, size: [190, 190] }),
    icon('img_icon', { x: -180, y: 240, size: [150, 150] }),
    label('lab_des', { x: 98, y: 276, size: [340, 110], align: 'left' }),
    row(
      'node_con',
      { x: 98, y: 196, size: [340, 36], gap: 8, align: 0 },
      label('', { style: 'hint', caption: 'seedui_012' }),
      picture('', 'icons_new/star', { size: [32, 32] }),
      label('lab_star', { style: 'name' }),
    ),
    row(
      'node_plant',
      { x: 98, y: 158, size: [340, 36], gap: 8, align: 0 },
      label('lab_grow', { style: 'hint' }),
      picture('icon_plant', '', { size: [32, 32] }),
      label('lab_plant', { style: 'name' }),
    ),
    track('yields', 68, 'pLevel_', 'icons_new/dew', 'clickUpProduct'),
    track('time', -60, 'tLevel_', 'icons_new/sunshine', 'clickUpTime'),
    row(
      'node_get',
      { y: -164, size: [width, 76], gap: 16 },
      way('node_kobu', 'theme/wheel', 'lotterui_014', '2'),
      way('node_tv', 'theme/television', 'lotterui_015', '3'),
    ),
    button('btn_go', {
      y: -238,
      size: [240, 76],
      color: 'blue',
      click: 'clickGoPlant',
      caption: 'seedui_014',
    }),
    means('lab_ty_num', -130, 'icons_new/sunshine', 'clickSun'),
    means('lab_lz_num', 130, 'icons_new/dew', 'clickWater'),
  ),
);
