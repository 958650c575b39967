/** The three mini-games. */
import { merge2 } from '#content/tables/settings/miniGames';
import { textList } from './text';

// Each pair is Chinese first, English second. Both are plain strings, so the compiler does not
// notice a swapped pair. The score step is put into minigame_tip_011 once, when the module loads,
// so the text follows the setting and holds no placeholder. The names and descriptions of the
// matches are read together: "4 in a row" goes on with "are free", so a change to one half has to
// fit the other. "Critter Match" stands under minigame_name_3 and again under xxl_name, and a new
// name has to go into both. The order of the keys has no effect on looking them up.
textList({
  minigame_tip_001: [
    '两个一样的碰在一起，就变成一个更大的。别让它们堆过线！',
    'Two of a kind bump together and make a bigger one. Just don’t let the pile cross the line!',
  ],
  minigame_tip_002: [
    '交换相邻的小动物，三只排成一排就会长大。养得越大，奖励越多！',
    'Swap neighbours: three in a row grow into one bigger critter. The bigger, the better the prizes!',
  ],
  minigame_name_2: ['秋千果园', 'Swing Orchard'],
  minigame_name_3: ['消消乐', 'Critter Match'],
  minigame_name_4: ['叠叠牌', 'Tile Trio'],
  minigame_tip_003: ['下次', 'Later'],
  minigame_tip_004: ['好的', 'Play'],
  minigame_tip_005: ['这一局没能开始，次数还在', "That round couldn't start. Nothing was used up"],
  minigame_tip_006: ['这一局的成绩对不上，没有奖励', "That score didn't add up, so there is no reward"],
  minigame_tip_007: [
    '点走上层的牌，凑齐三张一样的就能收掉。收得快，还有连击加分！',
    'Take tiles off the top. Three of a kind disappear. Be quick for combos!',
  ],
  minigame_tip_008: ['奖励还没到，再点一次试试', 'The reward is still on its way. Try once more'],
  minigame_tip_010: ['这一局没有收获，再来一次吧！', 'Nothing won this time. Have another go!'],
  minigame_tip_011: [
    `每满${merge2.score_step}分，就有一份礼物`,
    `There is a gift for every ${merge2.score_step} points`,
  ],
  minigame_tip_009: [
    '现在离开，也能领到这一局的奖励',
    'Leave now and you still get what this round has earned.',
  ],

  message_0006: ['继续', 'Keep playing'],
  message_0008: ['离开', 'Leave'],
  message_0009: ['结束游戏', 'Leave the game?'],
  message_0010: ['确定要中途离开吗，没有奖励哦', 'If you leave now, there is no reward.'],
  message_0011: ['礼盒还是空的，再多合几个吧', 'Nothing yet. Merge some more!'],

  xxl_name: ['消消乐', 'Critter Match'],
  xxl_left_step: ['剩余步数', 'Moves left'],
  xxl_3matchName: ['3消', '3 in a row'],
  xxl_match_desc1: ['消耗一步', 'cost one move'],
  xxl_4matchName: ['4消', '4 in a row'],
  xxl_match_desc2: ['不消耗步数', 'are free'],
  xxl_5matchName: ['5消', '5 in a row'],
  xxl_match_desc3: ['增加一步', 'give one back'],
  xxl_reward_name: ['奖励：', 'Rewards:'],
  xxl_reward_name_title: ['游戏奖励', 'Your prizes'],
  xxl_reward_name_score: ['本局分数:', 'This round:'],
  xxl_reward_btn_lbl_back: ['返回', 'Back'],
  xxl_reward_btn_lbl_again: ['再玩一次', 'Play again'],

  linkgame_time: ['时间', 'Time'],
  linkgame_score: ['得分', 'Score'],
  linkgame_combo: ['连击', 'combo'],
  linkgame_level: ['层', 'Layer'],
  linkgame_tip_1: ['1.快速配对形成连击', '1. Match quickly for a combo'],
  linkgame_tip_2: ['2.先挪开上面的牌，才拿得到下面的', '2. Clear what lies on top to reach what lies below'],
});
