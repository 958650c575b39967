/*
 * Holds the script of the tutorial and flattens it into one table. Each numbered line is a list of
 * steps, and a step's line and place together make its ID. That ID links the three parts: it is
 * the key of the row, the end of the text key and the number by which targets finds what the step
 * points at. Rewording a step is therefore harmless to the links, while inserting or removing one
 * in the middle changes the IDs of all later steps in its line.
 */
import { type GuideRow, guideColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Where the words of a step stand: alone over a dimmed screen, or beside something to tap. */
const speech = 1;
/**
 * A third value, 0, is never written in the script: it is what steps without words get as their
 * type in the rows below.
 */
const tap = 2;

/** The row that a step points at: the game reads these by number. */
const targets: Record<number, number> = {
  204: 600030101, // the second table
  501: 400020005, // the door waiter
  601: 400020001, // the waiter
  801: 700010002, // the first dish to learn
  901: 800010001, // the first plot
  903: 200010001, // its first seed
  1401: 400020005,
  1802: 200010005, // its second seed
  1902: 1602002002, // the first decoration
};

/** Steps of one tutorial line, from its first; a line's last step, and one that shows nothing, have no words. */
type Line = ([kind: typeof speech | typeof tap, zh: string, en: string] | undefined)[];
const silent = undefined;

/**
 * The numbers are part of the IDs and may have gaps, as there is no 15; don't close them up, or
 * the later lines lose their targets. When a step is added before one that has a target, move the
 * target's key as well. A new step before "One more just like the first", for example, would turn
 * 204 into 205, and the row of the second table would then be attached to the wrong words. A line
 * can hold 99 steps before it runs into the next one's numbers; the longest here has 12.
 */
const lines: Record<number, Line> = {
  // The first table
  1: [
    [
      speech,
      '孩子，你可算到了！我是爷爷。从今天起，这间云杉灶坊归你掌勺。',
      'There you are at last! Grandpa here. From today on, this old kitchen is yours.',
    ],
    [
      speech,
      '先别急着下锅。客人来了，总得有个地方坐。',
      "Don't light the stove just yet. Guests need somewhere to sit first.",
    ],
    [
      tap,
      '要做的事都写在这块小木牌上，点开看看。',
      'Whatever needs doing is on this little board. Take a look.',
    ],
    [tap, '点“前往”，我带你过去。', 'Tap “Go” and I’ll walk you there.'],
    [tap, '就是它，一张结实的双人桌。', 'This one: a good, solid table for two.'],
    [tap, '钱我替你备好了，买下来！', "I've put the money aside for you. Buy it!"],
    [
      tap,
      '瞧，招牌亮了一点！每添一样东西就多几颗星，星星越多，能做的事越多。',
      'Look, the sign shines a little brighter! Everything new brings stars, and stars open doors.',
    ],
    [tap, '木牌上有动静，再去看看。', 'Something has changed on the board. Have another look.'],
    [tap, '活儿干完，奖励归你。', 'Work done, reward earned. Take it!'],
    silent,
  ],
  // The first guests
  2: [
    [tap, '第一桌客人到了！点一下，请他们进来坐。', 'Our first guests! Tap them and show them to the table.'],
    [tap, '后面还有呢，也请进来吧。', "There's more of them behind. Ask them in, too."],
    [tap, '哎呀，没座位了！去“设施”里再添一张桌子。', 'Oh dear, no seats left! We need another table.'],
    [tap, '照原样再来一张。', 'One more just like the first.'],
    [tap, '买下来，客人还站着呢。', "Buy it quickly, they're still standing."],
    [tap, '好了，现在请他们坐下。', 'There. Now they can sit down.'],
    [
      tap,
      '又来一桌！也点一下：有座就请进，没座就请他们稍等。',
      'And more at the door! Tap them, too. If no seat is free, they’ll wait.',
    ],
    [
      speech,
      '后厨忙起来了。菜一做好，就放在这个传菜台上。',
      'The kitchen is at work. Finished dishes wait here on the pass.',
    ],
    [
      tap,
      '菜好了！眼下还没有服务员，你亲自端过去吧。',
      "It's ready! We have no waiter yet, so carry it over yourself.",
    ],
    [tap, '吃得真香！别忘了收桌上的钱。', "Not a crumb left! Don't forget the money on the table."],
    [
      tap,
      '木牌上又有奖励了，去领吧。下面的铃响了就点它，它带你去该去的地方。',
      'The board has another reward for you. When a bell rings below, tap it: it leads to what is waiting.',
    ],
    silent,
  ],
  3: [silent, silent],
  4: [silent, silent],
  // The door waiter
  5: [
    [
      tap,
      '光守着门口，可没空管别的。请个人来领位吧。',
      "You can't stand at the door all day. Hire somebody who can.",
    ],
    [tap, '就是这位，马上能到岗。', 'This one can start right away.'],
    silent,
  ],
  // The waiter
  6: [
    [
      tap,
      '再请一位端菜的，你的腿也该歇歇了。',
      'Now somebody to carry the plates. Your legs have earned it.',
    ],
    [tap, '手稳，脚快，就要这样的。', 'Steady hands, quick feet. Just what we need.'],
    silent,
  ],
  // The drum
  7: [
    [
      tap,
      '鼓声传得越远，来的客人越多。敲几下大鼓！',
      'The further our drum is heard, the more guests come. Beat it!',
    ],
    silent,
  ],
  // The first dish to learn
  8: [
    [tap, '老几样吃久了也腻，学一道新菜吧。', 'Even good food gets dull. Learn something new.'],
    [tap, '学会了！点开看看它要用什么食材。', "You've got it! Look up what goes into it."],
    silent,
  ],
  // The first field
  9: [
    [
      tap,
      '食材哪能全靠买？这块地荒了好久，开出来吧。',
      "We can't buy everything. This plot has slept long enough.",
    ],
    [tap, '土翻好了，点一下，种点什么。', 'The soil is ready. Tap it and sow something.'],
    [tap, '先种这个，最好养活。', 'Start with this one. It grows for anybody.'],
    [tap, '种下去，剩下的交给太阳。', 'In it goes. The sun does the rest.'],
    silent,
  ],
  10: [[tap, '熟了！点一下，收回家。', 'Ripe! Tap it and bring it home.'], silent],
  11: [[tap, '收来的东西都存在仓库里，进去瞧瞧。', 'The harvest goes into the barn. Step inside.'], silent],
  // The mini-games
  12: [
    [
      speech,
      '听说花园里有人摆开了一盘小动物棋。走，去会会！',
      'Somebody out in the garden has set up a board full of little critters. Shall we say hello?',
    ],
    [tap, '点一下，陪她玩一局。', 'Tap to play a round with her.'],
    silent,
  ],
  13: [
    [
      speech,
      '果园那边，有人坐在秋千上丢果子玩。一起去看看？',
      "Somebody is sitting on the orchard swing, dropping fruit for fun. Let's go and see!",
    ],
    [tap, '点一下秋千，开始玩。', 'Tap the swing to join in.'],
    silent,
  ],
  // Training
  14: [
    [
      tap,
      '门口那位这阵子长进不小，该好好栽培了。',
      'Our friend at the door has learnt a lot. Time for some proper training.',
    ],
    [tap, '经验攒满就能升级，手脚更麻利。', 'With enough experience comes the next level, and quicker feet.'],
    silent,
  ],
  // The mill
  16: [
    [
      tap,
      '收来的粮食磨一磨，能变出新食材。石磨坊就在这儿。',
      'Grind the harvest and it turns into something new. Here is the mill.',
    ],
    [tap, '先把它放进石磨。', 'Put this one under the stone first.'],
    [tap, '定下来，石磨就转了。', 'Settle it, and the stone starts turning.'],
    silent,
  ],
  17: [
    [tap, '这块地搭着藤架，专种爬藤的。点开它。', 'This plot has a trellis for things that climb. Open it.'],
    silent,
  ],
  18: [
    [tap, '头一块地也该换换口味了，点一下。', 'Our first plot would like a change. Tap it.'],
    [tap, '这袋种子刚到，就种它。', 'These seeds have only just arrived. Try them.'],
    [tap, '种下去吧，往后的事你都会了！', 'Sow them. The rest you know how to do!'],
    silent,
  ],
  // Decorating
  19: [
    [tap, '店里红火了，也该打扮打扮。', 'Business is good. The place deserves some dressing up.'],
    [tap, '这件不错，买下来试试。', 'I like this one. Buy it and see.'],
    [tap, '买好了，去店里亲手换上。', 'Now put it up with your own hands.'],
    [tap, '点这个小标记。', 'Tap this little marker.'],
    [tap, '选刚买的那件。', 'Pick the one you just bought.'],
    [speech, '真漂亮！比我当年有眼光。', 'Lovely! You have a better eye than I ever had.'],
    [tap, '满意了就点这里，接着营业。', 'Happy with it? Tap here and back to business.'],
    silent,
  ],
  // Name and picture
  20: [
    [tap, '你也该有个响亮的名号。点开这里。', 'You should have a name people remember. Open this.'],
    [tap, '在“设置”里改。', 'It is in the settings.'],
    // The tap that ends these words isn't one on what they are about.
    [tap, '这是你的头像，想换一张，随时点它。', 'This is your picture. Tap it whenever you want another.'],
    [tap, '名字也一样，想改随时改。', 'And this is your name. You can change it any time.'],
    silent,
  ],
};

/**
 * Whole-number keys come out in rising order however they are written above, so the rows are
 * sorted by ID without further work. They arrive as strings, hence the conversion below.
 */
const rows = Object.entries(lines).flatMap(([line, steps]) =>
  steps.map((step, i): GuideRow => {
    const ID = 100 * Number(line) + i + 1;
    // A silent step has nothing to unpack, so it falls back to type 0 and empty words.
    const [type, zh, en] = step ?? [0, '', ''];
    // The ID is padded to six digits for the text key: step 204 has lang13000204. Silent steps
    // skip text(), so no entry is asked for without words. The target is written as a string,
    // "600030101" for 204, and a step that points at no row gets an empty param.
    return {
      ID,
      type,
      des: step ? text(`lang13${String(ID).padStart(6, '0')}`, zh, en) : '',
      param: String(targets[ID] ?? ''),
    };
  }),
);

/** A row for every step: 100 × the line + its place in the line. */
export const guide = table('guide', 'ID', guideColumns, rows);
