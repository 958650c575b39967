import { Button, type Content, has, type NodeDescription, node } from '#engine';
import { adTicket, videoButton } from '#game/interface/popups/ads/adParts';
import { button, cell, icon, label, list, plate, popup, row, type WindowOptions } from '#kit';
import { PbGameOverRankItem } from '../ranks/PbGameRankItem';
import { rankRow } from '../ranks/rankRow';
import type { MiniGameResult } from './MiniGameResult';
import { XXLrewardItemUI } from './XXLrewardItemUI';

const width = 540;

const won = (index: number): NodeDescription =>
  node(
    `r${index}`,
    { size: [124, 116] },
    has(XXLrewardItemUI),
    has(Button, { click: 'onClickReward' }),
    plate('', { look: 'card', size: [120, 112] }),
    icon('icon', { y: 14, size: [64, 64] }),
    label('lblAdd', { y: -36, size: [112, 32], style: 'name' }),
  );

/** The result window of a mini-game. */
export const resultWindow = <T extends MiniGameResult>(
  type: new () => T,
  options: Partial<WindowOptions<T>> = {},
  ...contents: Content[]
): NodeDescription =>
  popup(
    type,
    { size: [620, 1040], title: 'xxl_reward_name_title', ribbon: 'yellow', close: false, ...options },
    label('', { x: -20, y: 416, align: 'right', style: 'heading', caption: 'xxl_reward_name_score' }),
    label('lab_score', { x: 0, y: 418, align: 'left', style: 'heading', fontSize: 44 }),
    row('', { y: 310, gap: 8 }, ...[0, 1, 2, 3].map(won)),
    videoButton('getDoubleBtn', {
      x: -40,
      y: 188,
      size: [300, 78],
      color: 'yellow',
      click: 'onClickAdDoubleReward',
      caption: 'signui_003',
      sign: 'doubleBtnIcon',
    }),
    adTicket('doubleTicketNode', { x: 196, y: 188 }),
    label('taken', { y: 188, style: 'hint', fontSize: 26, caption: 'signui_013' }),
    plate('', { look: 'well', y: -110, size: [width + 16, 470] }),
    label('', { y: 98, style: 'name', caption: 'rankui_003' }),
    list(
      'tableView',
      { y: -136, size: [width, 404], gap: [0, 8] },
      cell(PbGameOverRankItem, { size: [width, 68] }, ...rankRow(width)),
    ),
    button('leaveBtn', {
      y: -420,
      size: [240, 84],
      color: 'plain',
      click: 'onClickLeave',
      caption: 'xxl_reward_btn_lbl_back',
    }),
    button('tryBtn', {
      x: 140,
      y: -420,
      size: [240, 84],
      click: 'onClickTryAgain',
      caption: 'xxl_reward_btn_lbl_again',
    }),
    videoButton(
      'tryAdBtn',
      {
        x: 140,
        y: -420,
        size: [240, 84],
        click: 'onClickAdTryAgain',
        caption: 'xxl_reward_btn_lbl_again',
        sign: 'aginBtnIcon',
      },
      adTicket('ticketNode', { y: 56 }),
    ),
    ...contents,
  );
