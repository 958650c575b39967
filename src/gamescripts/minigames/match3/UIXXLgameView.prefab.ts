/*
 * Builds the two windows of match-3: the game itself, with its board, buttons, help and two
 * bubbles, and the result. Names tie the nodes to the code: a `click` names a method of
 * `UIXXLgameView`, and most node names are those of its fields. Renaming one side alone breaks the
 * tie. The help is drawn by `rule`, once for each length of line, with pictures low_1 for three
 * pieces up to low_3 for five.
 */
import { Button, has, type NodeDescription, node, Pin, prefab } from '#engine';
import { resultWindow } from '#game/minigames/result/result.prefab';
import { button, FillScreen, icon, label, picture, pictureButton, plate, row, screen } from '#kit';
import { UIXXLgameReward } from './UIXXLgameReward';
import { UIXXLgameView } from './UIXXLgameView';
import { gameTable } from './view/table.prefab';

const bundle = 'gameres/xxl';

/** Beside the way out. */
const belowBoard = -84;

/** What a line of so many pieces costs. */
const rule = (y: number, pieces: number, name: string, cost: string): NodeDescription =>
  node(
    '',
    { y },
    row(
      '',
      { x: -132, gap: -8 },
      ...Array.from({ length: pieces }, () =>
        picture('', `restaurant/xxl/low_${pieces - 2}`, { size: [54, 54] }),
      ),
    ),
    label('', { x: 134, y: 16, size: [230, 36], style: 'heading', caption: name }),
    label('', { x: 134, y: -18, size: [230, 32], caption: cost }),
  );

// `introduceView` comes after the board and fills the screen with a button of its own, which is
// how one tap anywhere closes the help. The icons `i0` to `i3` are four slots for rewards, which
// the view fills or hides.
prefab(bundle, 'prefabs/UI_XXL', () =>
  screen(
    UIXXLgameView,
    { title: 'xxl_name', values: { uiZindex: 2 } },
    gameTable(-110),
    pictureButton(
      'btn_rank',
      'restaurant/medal/cup',
      { size: [70, 70], click: 'onClickRank' },
      has(Pin, { left: 60, bottom: belowBoard }),
    ),
    pictureButton(
      'btn_ques',
      'theme/help',
      { click: 'onClickQuesBtn' },
      has(Pin, { right: 60, bottom: belowBoard }),
    ),
    button(
      'debugBtn',
      { size: [120, 52], click: 'onClickDebug', caption: { text: 'Debug' } },
      has(Pin, { left: 160, bottom: belowBoard }),
    ),
    node(
      'introduceView',
      {},
      has(FillScreen),
      has(Button, { click: 'onClickCloseIntroduceView', zoom: 1 }),
      plate(
        '',
        { look: 'card', y: 60, size: [560, 330] },
        rule(96, 3, 'xxl_3matchName', 'xxl_match_desc1'),
        rule(0, 4, 'xxl_4matchName', 'xxl_match_desc2'),
        rule(-96, 5, 'xxl_5matchName', 'xxl_match_desc3'),
      ),
    ),
    plate(
      'timeInfo',
      { look: 'bubble', x: -160, y: 330, size: [220, 80] },
      label('lblTimeInfo', { style: 'heading' }),
    ),
    plate(
      'gridInfoNode',
      { look: 'bubble', y: 240, size: [330, 90] },
      label('', { x: -112, size: [90, 40], style: 'small', caption: 'xxl_reward_name' }),
      row('', { x: 50, gap: 8 }, ...[0, 1, 2, 3].map((index) => icon(`i${index}`, { size: [46, 46] }))),
    ),
  ),
);

// Takes 3 for `uiZindex`, one more than the 2 of the game's window.
prefab(bundle, 'prefabs/UI_XXL_Rewards', () => resultWindow(UIXXLgameReward, { values: { uiZindex: 3 } }));
