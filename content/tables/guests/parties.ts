/*
 * Describes groups of townspeople as plain data, which `guests.ts` turns into guest rows and
 * goods. A group holds no taste, hobby or look of its own: these come from the people its figures
 * point to. The kind settles the table, the patience and the weight in the draw, and the number of
 * members has to fit the meals offered for that kind.
 */
import type { Words } from '#content/tables/goods/item';
import { guestGroupType } from './kinds';

/**
 * The size of `members` matters beyond looks: set meals and hot pots exist for 4, 6 and 8 diners,
 * so groups of those kinds have one of these sizes, while the buffet entries are single people.
 */
export interface Party {
  /**
   * Shared with the goods entry of the group and with the ids of townsfolk, so it must differ from
   * both other parties and single guests. The middle digits follow the kind: 50002 for normal
   * guests, 50003 for set meals, 50004 for hot pots, 50005 for the buffet.
   */
  id: number;
  /**
   * A value of `guestGroupType`, though the type allows any number. A kind missing from the
   * weights in `visits.ts` would get weight 0 there.
   */
  kind: number;
  /**
   * Becomes `unlockStar`. For set meals and hot pots it equals the stars of the first meal of that
   * size: the six of the class reunion come at 2000, just when the first set meal for six does. A
   * lower number would bring a group before there is a meal for it.
   */
  stars: number;
  /** Townspeople by the number of their figure; the first one speaks for all. */
  members: number[];
  /**
   * Chinese first, then English. The goods entry takes the words themselves, while the guest row
   * holds just the key `itemA` with the id.
   */
  name: Words;
  /**
   * Same order of languages as the name; the guest row refers to it by the key `itemB` with the
   * id.
   */
  desc: Words;
}

/** Groups that come together. Each fits a table: two, four or six seats, eight at set meals and hot pots. */
export const parties: Party[] = [
  {
    id: 500020001,
    kind: guestGroupType.normalGuest,
    stars: 0,
    members: [1, 2],
    name: ['放学二人组', 'After-school pair'],
    desc: ['作业先放一放。', 'Homework can wait.'],
  },
  {
    id: 500020002,
    kind: guestGroupType.normalGuest,
    stars: 20,
    members: [5, 6],
    name: ['老两口', 'Fifty years together'],
    desc: ['一碗汤，两把勺。', 'One bowl, two spoons.'],
  },
  {
    id: 500020003,
    kind: guestGroupType.normalGuest,
    stars: 60,
    members: [7, 8],
    name: ['小搭档', 'Small partners'],
    desc: ['零花钱凑在一起，刚刚够。', 'Together their pocket money just covers it.'],
  },
  {
    id: 500020004,
    kind: guestGroupType.normalGuest,
    stars: 200,
    members: [3, 4],
    name: ['初次约会', 'First date'],
    desc: ['两个人都说随便，于是看了半小时菜单。', '"Anything is fine," both say, for half an hour.'],
  },
  {
    id: 500020005,
    kind: guestGroupType.normalGuest,
    stars: 350,
    members: [14, 27, 21, 22],
    name: ['热闹一家子', 'The noisy family'],
    desc: ['四个人，五种意见。', 'Four people, five opinions.'],
  },
  {
    id: 500020006,
    kind: guestGroupType.normalGuest,
    stars: 700,
    members: [9, 17, 18, 11],
    name: ['艺术角', 'The arts corner'],
    desc: ['讨论美，讨论到菜凉了。', 'They discuss beauty until the food is cold.'],
  },
  {
    id: 500020007,
    kind: guestGroupType.normalGuest,
    stars: 2500,
    members: [13, 10, 31, 32, 26, 12],
    name: ['登山队', 'The hiking club'],
    desc: ['下山比上山快，因为闻到了香味。', 'Down faster than up. They could smell the kitchen.'],
  },
  {
    id: 500030001,
    kind: guestGroupType.manyGuest,
    stars: 650,
    members: [6, 5, 14, 16],
    name: ['牌友四人桌', 'The card table'],
    desc: ['输的人买单，所以谁都不肯输。', 'The loser pays, so nobody ever loses.'],
  },
  {
    id: 500030002,
    kind: guestGroupType.manyGuest,
    stars: 2000,
    members: [15, 1, 2, 7, 8, 12],
    name: ['班级聚餐', 'Class reunion'],
    desc: ['昨天才见过，今天要好好叙旧。', 'They met yesterday. So much to catch up on.'],
  },
  {
    id: 500030003,
    kind: guestGroupType.manyGuest,
    stars: 4200,
    members: [24, 30, 5, 6, 27, 14, 28, 23],
    name: ['街坊宴', 'The whole street'],
    desc: ['每人带了一把椅子，没人带菜。', 'Everybody brought a chair. Nobody brought food.'],
  },
  {
    id: 500040001,
    kind: guestGroupType.huoguoGuest,
    stars: 1000,
    members: [12, 13, 26, 4],
    name: ['下班火锅局', 'After-work pot'],
    desc: ['今天的烦恼，涮三下就熟。', "The day's troubles: three dips and done."],
  },
  {
    id: 500040002,
    kind: guestGroupType.huoguoGuest,
    stars: 2600,
    members: [17, 9, 11, 35, 18, 33],
    name: ['深夜乐队', 'The late band'],
    desc: ['锅开了，鼓点就有了。', 'The pot starts to boil, and there is the beat.'],
  },
  {
    id: 500040003,
    kind: guestGroupType.huoguoGuest,
    stars: 5000,
    members: [32, 31, 10, 16, 14, 34, 30, 24],
    name: ['大寒围炉', 'Midwinter circle'],
    desc: ['八双筷子，一口锅，没有外人。', 'Eight pairs of chopsticks, one pot, no strangers.'],
  },
  {
    id: 500050001,
    kind: guestGroupType.buffetGuest,
    stars: 1500,
    members: [14],
    name: ['空腹的铁匠', 'The blacksmith, unfed'],
    desc: ['早饭没吃，就等这一刻。', 'Skipped breakfast for this.'],
  },
  {
    id: 500050002,
    kind: guestGroupType.buffetGuest,
    stars: 1500,
    members: [22],
    name: ['甜点侦察兵', 'Dessert scout'],
    desc: ['只拿甜的，绝不浪费胃口。', 'Sweet things only. No room for detours.'],
  },
  {
    id: 500050003,
    kind: guestGroupType.buffetGuest,
    stars: 3000,
    members: [35],
    name: ['匿名评论家', 'Anonymous critic'],
    desc: ['每样一口，每口三行字。', 'One bite of each, three lines per bite.'],
  },
  {
    id: 500050004,
    kind: guestGroupType.buffetGuest,
    stars: 6000,
    members: [36],
    name: ['微服小王子', 'A prince in disguise'],
    desc: ['第一次自己拿盘子，激动得手抖。', 'His first plate carried by himself. His hands are shaking.'],
  },
];
