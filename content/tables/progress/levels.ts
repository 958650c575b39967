/*
 * Builds two tables: the features that open at a number of stars, and the levels that gather those
 * features into ranges of stars. Most thresholds aren't written here but looked up in the
 * facilities, the plots or the game settings as the module loads, so a change there can move a
 * feature to another level. The levels read the finished rows of the features, which therefore
 * have to be built first. A feature is known by its place in the list: that number is its id, ends
 * its text keys and turns up again in the levels.
 */
import { channel } from '#content/tables/channels';
import { land, plots } from '#content/tables/farm/plots';
import { seedKind } from '#content/tables/farm/seeds';
import { type Goods, reward } from '#content/tables/goods/reward';
import { eJumpType as jump } from '#content/tables/jumps';
import { facilityAt } from '#content/tables/places/facilities';
import { kobuLevelColumns, moduleColumns } from '#content/tables/rows';
import { gameConfig } from '#content/tables/settings/game';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';

/** Stars that the first level of a position takes. */
const starsOf = (position: number) => facilityAt(position, 1)?.unlocktStar ?? 0;

/** Stars that the first plot of a land takes, or of one kind there. */
const starsOfLand = (block: number, seedType?: number) =>
  Math.min(
    ...plots.rows
      .filter((plot) => plot.block === block && (seedType ?? plot.seedType) === plot.seedType)
      .map((plot) => plot.unlockStar),
  );

/**
 * One entry of the list below, before it becomes a row. It carries no id, because its place
 * supplies one; to move an entry is to renumber it and those it passes.
 */
interface Feature {
  icon: string;
  /**
   * Where the game takes the player for this feature, as a value of `eJumpType`. It goes into the
   * row unchanged.
   */
  go: number;
  /**
   * Stars at which the feature opens, and what sorts it into a level. A position without a first
   * level gives 0 through `starsOf` and so lands in level 1. A land without a matching plot gives
   * Infinity through `starsOfLand`, since that is the minimum of nothing, and then no level lists
   * the feature.
   */
  star: number;
  /**
   * The order of the pair matters: the first goes straight into the `name` column, and both are
   * spread into `text` as its second and third arguments.
   */
  name: [zh: string, en: string];
  /**
   * Handled like `name`, but under a key of its own that starts with `moduleDesc_`.
   */
  desc: [zh: string, en: string];
}

/** What opens with stars, in the order in which the levels show it. */
const list: Feature[] = [
  {
    icon: 'feature_facilities',
    go: jump.UIEqipment,
    star: 0,
    name: ['设施', 'Facilities'],
    desc: [
      '桌椅、炉灶、工作台，都在这里添置。',
      'Tables, stoves and counters: everything that makes a restaurant.',
    ],
  },
  {
    icon: 'feature_staff',
    go: jump.UIStaff,
    star: 0,
    name: ['员工', 'Staff'],
    desc: ['一个人开不成一家店。', 'Nobody runs a restaurant alone.'],
  },
  {
    icon: 'feature_menu',
    go: jump.UIMenu,
    star: 0,
    name: ['菜谱', 'Cookbook'],
    desc: ['会的菜越多，来的客人越杂。', 'The more you can cook, the more kinds of guests will come.'],
  },
  {
    icon: 'feature_guests',
    go: jump.UIGuest,
    star: 0,
    name: ['客人图鉴', 'Guest book'],
    desc: ['记下每一张新面孔，还有谢礼。', 'Every new face gets a page, and every page a present.'],
  },
  {
    icon: 'feature_drum',
    go: jump.MapDrum,
    star: starsOf(160001),
    name: ['大鼓', 'The big drum'],
    desc: ['鼓声一响，客人成群结队。', 'Beat it long enough and the whole town turns up.'],
  },
  {
    icon: 'feature_field',
    go: jump.MapVeg,
    star: starsOfLand(land.field),
    name: ['菜地', 'Vegetable field'],
    desc: ['自家种的，才知道有多新鲜。', 'You only know how fresh it is if you grew it.'],
  },
  {
    icon: 'feature_vines',
    go: jump.MapVine,
    star: starsOfLand(land.field, seedKind.vine),
    name: ['藤架', 'Trellis'],
    desc: ['会爬的菜，得给它一副架子。', 'For vegetables with ambition.'],
  },
  {
    icon: 'feature_workshop',
    go: jump.UIWorkShop,
    star: starsOf(110001),
    name: ['石磨坊', 'The mill'],
    desc: ['粮食进去，新食材出来。', 'Harvest goes in, new ingredients come out.'],
  },
  {
    icon: 'feature_match',
    go: jump.GameXXL,
    star: gameConfig.match3GameLimit,
    name: ['消消乐', 'Critter Match'],
    desc: ['大厅旁草地上的棋局，赢了有奖。', 'A board game on the lawn beside the hall, with prizes.'],
  },
  {
    icon: 'feature_merge',
    go: jump.GameHC,
    star: gameConfig.merge2GameLimit,
    name: ['秋千果园', 'Swing Orchard'],
    desc: ['两个一样的，碰一下变一个大的。', 'Two of a kind bump together and make a bigger one.'],
  },
  {
    icon: 'feature_sign',
    go: jump.UISevenSign,
    star: gameConfig.signLimit,
    name: ['七日签到', 'Sign-in'],
    desc: ['天天来，天天有。', 'Come every day, get something every day.'],
  },
  {
    icon: 'feature_activities',
    go: jump.UIActivity,
    star: gameConfig.activityCentent,
    name: ['活动中心', 'Events'],
    desc: ['镇上最近有什么热闹，都贴在这儿。', "What's on in town."],
  },
  {
    icon: 'feature_privileges',
    go: jump.UIprivilage,
    star: gameConfig.kobuPrivilage,
    name: ['柯布特权', "Kobu's Club"],
    desc: ['看视频攒次数，每周领大礼。', 'Videos add up, and every week they pay.'],
  },
  {
    icon: 'feature_orchard',
    go: jump.MapGuoShu,
    star: starsOfLand(land.orchard),
    name: ['果园', 'Orchard'],
    desc: ['甜的东西，都从树上来。', 'Sweet things grow on trees.'],
  },
  {
    icon: 'feature_trader',
    go: jump.UITrader,
    star: gameConfig.GrocerAppearsStar,
    name: ['行商', 'Travelling trader'],
    desc: ['背着一筐好货，坐不了多久就走。', 'A basket full of good things, and never much time.'],
  },
  {
    icon: 'feature_decorate',
    go: jump.UIDecorate,
    star: gameConfig.guide1901star,
    name: ['装扮', 'Decorating'],
    desc: ['换个样子，心情也跟着换。', 'A new look for the place, a new mood for everybody.'],
  },
  {
    icon: 'feature_pond',
    go: jump.MapFish,
    star: starsOfLand(land.pond),
    name: ['鱼塘', 'Fish pond'],
    desc: ['水面静悄悄，水下可热闹。', 'Still waters, busy below.'],
  },
  {
    icon: 'feature_pasture',
    go: jump.MapPasture,
    star: starsOfLand(land.pasture),
    name: ['牧场', 'Pasture'],
    desc: ['鸡鸣牛哞，早餐有着落了。', 'Clucking and mooing: breakfast is taken care of.'],
  },
  {
    icon: 'feature_group_meals',
    go: jump.MapTaoCanTable,
    star: starsOf(50001),
    name: ['多人宴席', 'Banquets'],
    desc: ['一大桌人，一大桌菜。', 'Many friends, many plates.'],
  },
  {
    icon: 'feature_hot_pot',
    go: jump.MapHouGuo,
    star: starsOf(40001),
    name: ['火锅', 'Hot pot'],
    desc: ['围着一口锅，谁都不着急走。', "Around a hot pot, nobody's in a hurry."],
  },
  {
    icon: 'feature_buffet',
    go: jump.UIBuffet,
    star: starsOf(120001),
    name: ['自助餐', 'Buffet'],
    desc: ['菜在转，眼睛也在转。', 'The plates go round, and so do the eyes.'],
  },
  {
    icon: 'feature_stage',
    go: jump.UIMusicPlay,
    star: starsOf(220001),
    name: ['舞台', 'Stage'],
    desc: ['歌声一起，全店都快半拍。', 'When the singing starts, everything moves to the beat.'],
  },
  {
    icon: 'feature_drinks',
    go: jump.MapDrink,
    star: starsOf(260001),
    name: ['茶饮', 'Drinks'],
    desc: ['吃饱了，再坐一会儿。', 'Full already? Then stay for a drink.'],
  },
  {
    icon: 'feature_research',
    go: jump.MapResearch,
    star: starsOf(250001),
    name: ['茶饮研究', 'Drink research'],
    desc: ['半张旧谱子，靠你补全。', 'Half an old recipe. You find the other half.'],
  },
  {
    icon: 'feature_tiles',
    go: jump.GameLink,
    star: gameConfig.link3GameLimit,
    name: ['叠叠牌', 'Tile Trio'],
    desc: ['三张一样就收走，手要快。', 'Three of a kind and they are yours. Be quick.'],
  },
];

/**
 * The id is the place in the list counted from 1, and both text keys end in it without padding.
 * The drum stands fifth, so it gets id 5, `module_5` and `moduleDesc_5`. The levels write the same
 * ids into `func`, so an entry added in the middle changes ids, keys and levels together; one
 * added at the end leaves the others as they are.
 */
export const features = table(
  'module',
  'id',
  moduleColumns,
  list.map(({ icon, go, star, name, desc }, i) => ({
    id: i + 1,
    type: 1,
    name: name[0],
    desc: desc[0],
    icon,
    go,
    ENname: text(`module_${i + 1}`, ...name),
    ENdesc: text(`moduleDesc_${i + 1}`, ...desc),
    star,
    versionControl: channel.everywhere,
  })),
);

/** The stars that complete a level, and what that pays. */
const steps: [star: number, goods: Goods][] = [
  [100, { gold: 600, diamonds: 20 }],
  [300, { gold: 4000, diamonds: 25, hats: 30 }],
  [700, { gold: 16000, diamonds: 30, brushes: 300 }],
  [1200, { gold: 40000, diamonds: 45, hammers: 20 }],
  [2500, { gold: 100000, diamonds: 60, brushes: 600 }],
  [5000, { gold: 240000, diamonds: 75, hats: 200 }],
  [15000, { gold: 600000, diamonds: 90, tickets: 20 }],
  [100000, { gold: 2000000, diamonds: 100, tickets: 50 }],
];

/** A level names what opens on its way; on the last one everything is open. */
export const levels = table(
  'kobuLevel',
  'level',
  kobuLevelColumns,
  steps.map(([star, goods], i) => {
    // A level begins where the one before it ended. The first has no predecessor, so the lookup at
    // -1 is undefined and it begins at 0; the second runs from 100 to 300.
    const from = steps[i - 1]?.[0] ?? 0;
    // The lower end counts and the upper one doesn't, so a feature at exactly 300 stars belongs to
    // level 3 and not to level 2. As long as the stars in `steps` rise, the ranges meet without a
    // gap or an overlap and no feature is listed twice. One that takes 100000 stars or more would
    // be in no level.
    const opened = features.rows.filter((feature) => feature.star >= from && feature.star < star);
    // `func` holds the ids joined by commas, in the order of the features and not of their stars.
    // Level 1 starts with "1,2,3,4", the four that open at 0. A level on whose way nothing opens
    // gets an empty string.
    return {
      level: i + 1,
      star,
      icon: `level_${i + 1}`,
      func: opened.map((feature) => feature.id).join(','),
      reward: reward(goods),
    };
  }),
);
