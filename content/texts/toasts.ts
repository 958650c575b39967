/** Short messages that come and go by themselves. */
import { textList } from './text';

// Code asks for these by key, so a key must not be renumbered to close a gap, such as the one
// after toast_game_0006. Several messages read alike under different keys: "Not enough gold" is
// both toast_game_0012 and systips_004, and each has to be changed by itself. The test of text
// keys notices a missing toast_game_0012, but not a missing toast_farm_lost or toast_0001_hcdxg,
// since it looks only at names that end in a digit. Giving a key again in another module replaces
// its text, and differing words are noted in `doubledKeys`.
textList({
  toast_game_0001: ['客流高峰来啦！', 'Rush hour!'],
  toast_game_0002: ['人气满格，客人们正往这儿跑', 'Word is out. They are all on their way'],
  toast_game_0003: [
    '星星还不够，先让招牌再亮一点',
    'Not enough stars yet. Make the sign shine brighter first',
  ],
  toast_game_0004: ['还没有邻居来道谢', 'No thank-yous yet'],
  toast_game_0005: ['收下啦！', 'All yours!'],
  toast_research_refused: ['这次没研究成，再试一次', 'That did not work out. Try once more'],
  toast_award_later: [
    '谢礼还在路上，等会儿再来取',
    'The thanks are still on their way. Try again in a moment',
  ],
  toast_game_0006: ['星星不够，这块地还开不了', 'This plot needs more stars'],
  toast_game_0008: ['金币不够，这道菜先欠着', 'Not enough gold for this recipe'],
  toast_game_0009: ['今天的局数用完了', 'No rounds left today'],
  toast_game_0010: ['钻石不够了', 'Not enough diamonds'],
  toast_game_0011: ['星星还不够', 'Not enough stars yet'],
  toast_game_0012: ['金币不够了', 'Not enough gold'],
  toast_game_0013: ['今天玩够啦，明天再来', 'Enough for today. See you tomorrow'],
  toast_game_0014: ['已经够热闹了，先招呼客人吧', "It's busy enough. Look after the guests first"],
  toast_game_0015: ['得一级一级来', 'One level at a time'],
  toast_game_0016: ['灯笼不够，再攒攒', 'Not enough lanterns yet'],
  toast_farm_lost: [
    '去农场的路没走通，等会儿再试试',
    'The way to the farm is blocked. Try again in a moment',
  ],
  toast_game_0017: ['菜谱碎片不够', 'Not enough recipe scraps'],

  toast_0001_hcdxg: ['今天的局数用完了', 'No rounds left today'],
  toast_0003: ['这里种的就是它', "That's what is growing here already"],
  toast_0004: ['安好家了', 'They have moved in'],
  toast_0005: ['种下了！', 'Sown!'],
  toast_0006: ['没有空位了', 'No room left'],

  systips_004: ['金币不够了', 'Not enough gold'],
  systips_005: ['星星还不够', 'Not enough stars yet'],
  systips_008: ['露珠不够了', 'Not enough dew'],
  systips_009: ['阳光不够了', 'Not enough sunshine'],
  message_0012: ['先选一样要磨的', 'Choose something to grind first'],
});
