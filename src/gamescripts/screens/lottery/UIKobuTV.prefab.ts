/*
 * Describes the window of the television lottery: a grid of nine cells and, below it, the buttons
 * for one draw and for five. `UIKobuTV` finds its parts by the names given here and lights the
 * cells by their index. The nodes for five draws and for the privilege at the bottom are shown or
 * hidden together by its `setInfo`, which also moves the button for one draw.
 */
import { type NodeDescription, node, prefab } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { label, picture, pictureButton, plate, popup, richText, row, stretched } from '#kit';
import { UIKobuTV } from './UIKobuTV';

/** What the cells promise, in reading order. */
const gifts = [
  'brush',
  'gold',
  'feature_staff',
  'diamond',
  'gold',
  'feature_menu',
  'feature_menu',
  'brush',
  'diamond',
];
/**
 * Side of a cell. With the gap of 10, neighbours stand 122 apart.
 */
const side = 112;

/**
 * Places the cells in rows of three around the middle. Index 5 is column 2 and row 1, so x is 122
 * and y is 0. `UIKobuTV` numbers the cells from 1 and calls this one 6, which its table gives to
 * recipes; the order of `gifts` and those tables must change together. Both lights start inactive,
 * and the index in their names ties them to the cell.
 */
const cell = (name: string, index: number): NodeDescription =>
  plate(
    '',
    {
      look: 'well',
      x: ((index % 3) - 1) * (side + 10),
      y: (1 - Math.floor(index / 3)) * (side + 10),
      size: [side, side],
    },
    stretched(`bg2${index}`, 'theme/card_on', { size: [side, side], active: false }),
    picture(`bg3${index}`, 'theme/rays', { size: [side + 50, side + 50], active: false }),
    picture('', `icons_new/${name}`, { size: [74, 74] }),
  );

/**
 * Both video buttons have the same size; they differ in the method they call, the name of their
 * sign and their caption.
 */
const video = (name: string, click: string, sign: string, caption: string): NodeDescription =>
  videoButton(name, { size: [260, 84], click, sign, caption });

// `fiveLotteryNode` stands at x 148, the mirror image of the place `UIKobuTV` gives the button for
// one draw when both are offered. `oneLotteryNode` needs no x here, as `setInfo` sets it.
prefab('gameres/kobuTV', 'prefabs/UIKobuTv', () =>
  popup(
    UIKobuTV,
    { size: [660, 1010], title: 'lotterui_001', ribbon: 'yellow', values: { uiZindex: 4 } },
    richText('lab_descmain', { y: 408, size: [440, 44], style: 'name', caption: 'lotterui_003' }),
    node(
      'lotteryTable',
      { y: 110 },
      picture('', 'gameres/kobuTV:textures/television', { x: 26, y: 16, size: [542, 507] }),
      ...gifts.map(cell),
    ),
    node(
      'oneLotteryNode',
      { y: -226 },
      adTicket('ticketNode_once', { y: 64 }),
      video('btn_getad', 'clickOnce', 'adIcon', 'lotterui_004'),
      label('lab_time', { y: -66, style: 'name' }),
    ),
    node(
      'fiveLotteryNode',
      { x: 148, y: -226 },
      adTicket('ticketNode_Five', { y: 64 }),
      video('btn_getadF', 'clickFive', 'adIcon_F', 'lotterui_005'),
      row(
        '',
        { y: -66, size: [260, 40], gap: 8 },
        label('', { style: 'small', caption: 'lotterui_013' }),
        label('fiveLotteryTimes', { style: 'name' }),
      ),
    ),
    plate(
      'bottomLotteryNode',
      { look: 'tip', y: -382, size: [580, 84] },
      richText('lab_desctips', { x: -30, size: [470, 60], style: 'small', caption: 'lotterui_006' }),
      pictureButton('', 'theme/right', { x: 252, size: [52, 52], click: 'clickJump' }),
    ),
    pictureButton(
      'turnBgn2',
      'theme/wheel',
      { x: -268, y: 330, size: [76, 76], click: 'onClickJumpFoodLottery' },
      label('', { y: -52, size: [76, 32], style: 'small', caption: 'lotterui_011' }),
    ),
  ),
);
