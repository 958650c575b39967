import { Button, has, type NodeDescription, node } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { PbGameOverRankItem } from '#game/minigames/ranks/PbGameRankItem';
import { rankRow } from '#game/minigames/ranks/rankRow';
import { button, cell, icon, label, list, plate, popup, row, type WindowOptions } from '#kit';
import type { MiniGameResult } from './MiniGameResult';
import { RewardRows, rowLength } from './RewardRows';
import { XXLrewardItemUI } from './XXLrewardItemUI';

const width = 540;

/** A cell of that height for something that was won. */
const won =
  (height: number) =>
  (index: number): NodeDescription =>
    node(
      `r${index}`,
      { size: [height + 8, height] },
      has(XXLrewardItemUI),
      has(Button, { click: 'onClickReward' }),
      node(
        'prize',
        {},
        plate('', { look: 'card', size: [height + 4, height - 4] }),
        icon('icon', { y: height * 0.12, size: [height * 0.56, height * 0.56] }),
        label('lblAdd', { y: height * -0.31, size: [height, height * 0.27], style: 'name' }),
      ),
    );

/**
 * Four cells are no more than rowLength, so RewardRows fills them as a single row; a fifth prize
 * would have no cell.
 */
const fewRewards = (y: number): NodeDescription =>
  row('rewardRows', { y, gap: 8 }, has(RewardRows), ...[0, 1, 2, 3].map(won(116)));

/**
 * Three of these and a margin of 12 make the box 264 high.
 */
const rowHeight = 84;

/** A box for as many as fifteen. */
export const manyRewards = (y: number): NodeDescription =>
  plate(
    'rewardRows',
    { look: 'well', y, size: [width + 16, rowHeight * 3 + 12] },
    has(RewardRows),
    ...[0, 1, 2].map((line) =>
      row(
        '',
        { y: (1 - line) * rowHeight, gap: 6 },
        ...Array.from({ length: rowLength }, (_, index) => won(rowHeight)(line * rowLength + index)),
      ),
    ),
    label('lblNone', { size: [width - 60, 80], caption: 'message_0011' }),
  );

/** The result window of a mini-game. */
export function resultWindow<T extends MiniGameResult>(
  type: new () => T,
  { hasManyRewards = false, ...options }: Partial<WindowOptions<T>> & { hasManyRewards?: boolean } = {},
): NodeDescription {
  // The taller window makes room for the three rows. With many rewards top is 585, doubling 115
  // and buttons -485; with few they are 530, 198 and -430.
  const height = hasManyRewards ? 1170 : 1060;
  const top = height / 2;
  const doubling = top - (hasManyRewards ? 470 : 332);
  const buttons = 100 - top;
  // The well starts 63 below the middle of the doubling button and ends 97 above that of the lower
  // buttons. This leaves 55 over their upper edge, where the ticket of tryAdBtn stands.
  const ranks = { top: doubling - 63, bottom: buttons + 97 };
  // Of these 66, 7 lie below the list and 59 above it, where the caption stands. The list is 374
  // high with many rewards and 402 with few.
  const listHeight = ranks.top - ranks.bottom - 66;
  // The options are spread last, so a game can replace the title, the ribbon or even the size.
  // Both retry buttons stand in one place, because freshBtns shows at most one of them.
  return popup(
    type,
    {
      size: [620, height],
      title: 'xxl_reward_name_title',
      ribbon: 'yellow',
      close: false,
      ...options,
    },
    label('', { x: 10, y: top - 104, align: 'right', style: 'heading', caption: 'xxl_reward_name_score' }),
    label('lab_score', { x: 30, y: top - 102, align: 'left', style: 'heading', fontSize: 44 }),
    hasManyRewards ? manyRewards(top - 274) : fewRewards(top - 210),
    videoButton('getDoubleBtn', {
      x: -40,
      y: doubling,
      size: [300, 78],
      color: 'yellow',
      sign: 'doubleBtnIcon',
      click: 'onClickAdDoubleReward',
      caption: 'signui_003',
    }),
    adTicket('doubleTicketNode', { x: 196, y: doubling }),
    label('nothing', {
      y: doubling + (hasManyRewards ? 0 : 60),
      size: [width - 40, 80],
      style: 'name',
      caption: hasManyRewards ? 'minigame_tip_011' : 'minigame_tip_010',
    }),
    label('taken', { y: doubling, style: 'hint', fontSize: 26, caption: 'signui_013' }),
    plate('', {
      look: 'well',
      y: (ranks.top + ranks.bottom) / 2,
      size: [width + 16, ranks.top - ranks.bottom],
    }),
    label('', { y: ranks.top - 27, style: 'name', caption: 'rankui_003' }),
    list(
      'tableView',
      { y: ranks.bottom + 7 + listHeight / 2, size: [width, listHeight], gap: [0, 8] },
      cell(PbGameOverRankItem, { size: [width, 68] }, ...rankRow(width)),
    ),
    button('leaveBtn', {
      y: buttons,
      size: [240, 84],
      color: 'plain',
      click: 'onClickLeave',
      caption: 'xxl_reward_btn_lbl_back',
    }),
    button('tryBtn', {
      x: 140,
      y: buttons,
      size: [240, 84],
      click: 'onClickTryAgain',
      caption: 'xxl_reward_btn_lbl_again',
    }),
    videoButton(
      'tryAdBtn',
      {
        x: 140,
        y: buttons,
        size: [240, 84],
        sign: 'aginBtnIcon',
        click: 'onClickAdTryAgain',
        caption: 'xxl_reward_btn_lbl_again',
      },
      adTicket('ticketNode', { y: 69 }),
    ),
  );
}
