import { has, node, Pin, prefab } from '#engine';
import { resultWindow } from '#game/minigames/result/result.prefab';
import { button, label, picture, pictureButton, plate, screen } from '#kit';
import { UILinkReward } from './UILinkReward';
import { UILinkView } from './UILinkView';
import { counter, countersY, gameTable } from './view/table.prefab';

/**
 * `UILinkView` writes the same name out when it loads the `tiles` folder.
 */
const bundle = 'gameres/link3';

/** The middle of the board, and what stands above it. */
const boardY = 60;

/** Beside the way out. */
const belowBoard = -84;

// The pause cloth and the help are both part of the window from the start; `setInfo` hides them
// before each game.
prefab(bundle, 'prefabs/Link_UI', () =>
  screen(
    UILinkView,
    { title: 'minigame_name_4', values: { uiZindex: 2 } },
    gameTable(boardY),
    node('', { y: boardY + countersY }, counter(-216, 'linkgame_time', 'lblTime')),
    pictureButton(
      'btn_pause',
      'theme/pause',
      { click: 'onClickPause' },
      has(Pin, { left: 60, bottom: belowBoard }),
    ),
    pictureButton(
      'btn_ques',
      'theme/help',
      { click: 'onClickShowIntroduce' },
      has(Pin, { right: 60, bottom: belowBoard }),
    ),
    picture(
      'pauseMaskNode',
      `${bundle}:board/cloth`,
      { x: -8, y: boardY + 8 },
      picture('', `${bundle}:board/basket`, { y: 60 }),
      button('btn_continue', { y: -150, size: [280, 96], click: 'onClickContinue', caption: 'message_0006' }),
    ),
    plate(
      'introceNode',
      { look: 'card', y: boardY, size: [560, 190] },
      label('', { y: 36, size: [510, 64], style: 'name', caption: 'linkgame_tip_1' }),
      label('', { y: -36, size: [510, 64], style: 'name', caption: 'linkgame_tip_2' }),
    ),
  ),
);

prefab(bundle, 'prefabs/UI_Link_Rewards', () => resultWindow(UILinkReward, { values: { uiZindex: 3 } }));
