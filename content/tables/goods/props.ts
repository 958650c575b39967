import { item, itemKind } from './item';

export const currencies = [
  item(
    100010001,
    itemKind.currency,
    ['金币', 'Gold'],
    [
      '客人吃饱喝足留下的心意，开店过日子样样用得着。',
      'What happy guests leave on the table. Nearly everything here costs some.',
    ],
    'gold',
  ),
  item(
    100010002,
    itemKind.currency,
    ['钻石', 'Diamonds'],
    [
      '亮晶晶的小石头，幸运转盘和员工进修都认它。',
      'Small, bright and much in demand: the lucky wheel and staff training run on them.',
    ],
    'diamond',
  ),
  item(
    100010003,
    itemKind.currency,
    ['星星', 'Stars'],
    [
      '店里每添一样新东西，招牌就更亮一点。星星越多，能做的事越多。',
      'Everything new makes the sign shine brighter, and every star opens another door.',
    ],
    'star',
  ),
  item(
    100010004,
    itemKind.currency,
    ['粉刷', 'Brushes'],
    [
      '蘸上一点颜色，老墙也能变新家。用来换装饰。',
      'A dab of paint and the old wall is new again. Pays for decorations.',
    ],
    'brush',
  ),
];

/** Goods that staff, farm, drum and workshop use up. */
export const props = [
  item(
    1000010001,
    itemKind.staffExperience,
    ['厨师帽', "Chef's hat"],
    [
      '戴上它，连洗碗都洗得有模有样。增加员工的技能经验。',
      'Even washing up looks professional in one of these. Gives staff skill experience.',
    ],
    'chef_hat',
  ),
  item(
    1100010001,
    itemKind.seedTime,
    ['阳光', 'Sunshine'],
    [
      '装在罐子里的好天气，让种子长得更快。',
      'Fine weather, kept in a jar. Seeds raised with it grow faster.',
    ],
    'sunshine',
  ),
  item(
    1700010001,
    itemKind.seedYield,
    ['露珠', 'Dew'],
    [
      '清晨从云杉叶尖接来的，让种子结得更多。',
      'Gathered from spruce needles at dawn. Seeds raised with it yield more.',
    ],
    'dew',
  ),
  item(
    1400010001,
    itemKind.drumstick,
    ['鼓棒', 'Drumstick'],
    [
      '咚咚咚！敲一敲，半个镇子的人都会饿。',
      'Boom, boom, boom! One roll on the drum and half the town feels hungry.',
    ],
    'drumstick',
  ),
  item(
    1800010001,
    itemKind.hammer,
    ['小木锤', 'Wooden hammer'],
    ['石磨不肯快？轻轻敲它五下。', 'The millstone is taking its time? Five gentle taps will do.'],
    'hammer',
  ),
  item(
    1900010001,
    itemKind.adTicket,
    ['广告跳过券', 'Skip ticket'],
    ['省下看广告的工夫，够你多炒两盘菜。', 'Skips one video. Time enough to fry two more dishes.'],
    'skip_ticket',
  ),
  item(
    2100010001,
    itemKind.lantern,
    ['灯笼', 'Lantern'],
    [
      '节日里的一点光，可以换限定装饰。',
      'A little light for the holidays. Trade them for festive decorations.',
    ],
    'lantern',
  ),
  item(
    2100020001,
    itemKind.menuFragment,
    ['菜谱碎片', 'Recipe scrap'],
    [
      '不知是谁家传的半页纸，攒够了就能换一款新茶饮。',
      "Half a page from somebody's grandmother. Enough of them buy a new drink.",
    ],
    'recipe_scrap',
  ),
];

/** What the store sells as one piece. */
export const packs = [
  item(
    1300010001,
    itemKind.pack,
    ['首充礼包', "Founder's pack"],
    ['第一次捧场的谢礼，厚厚一包。', 'Our thanks for a first purchase, wrapped generously.'],
    'pack_first',
  ),
  item(
    1300010002,
    itemKind.pack,
    ['大厨礼包', "Head chef's pack"],
    ['一位大厨搬家时留下的全部家当。', 'Everything a head chef left behind when moving house.'],
    'pack_chef',
  ),
  item(
    1300010003,
    itemKind.pack,
    ['跳过券小包', 'Small ticket pack'],
    ['十张广告跳过券，整整齐齐。', 'Ten skip tickets, neatly stacked.'],
    'pack_tickets_small',
  ),
  item(
    1300010004,
    itemKind.pack,
    ['跳过券大包', 'Large ticket pack'],
    ['四十张广告跳过券，够用好一阵。', 'Forty skip tickets. They will last a good while.'],
    'pack_tickets_large',
  ),
  item(
    1300010005,
    itemKind.pack,
    ['贵宾体验卡', 'VIP day card'],
    ['当一天贵宾，广告都给你让路。', 'A VIP for a day: videos step aside for you.'],
    'vip_day',
  ),
  item(
    1300010006,
    itemKind.pack,
    ['贵宾周卡', 'VIP week card'],
    ['七天不用等广告，一周从容开店。', 'Seven days without videos, a whole week of calm business.'],
    'vip_week',
  ),
  item(
    1300010007,
    itemKind.pack,
    ['贵宾月卡', 'VIP month card'],
    ['三十天的贵宾待遇，连石磨都对你客气。', 'Thirty days of VIP treatment. Even the millstone is polite.'],
    'vip_month',
  ),
  item(
    1300010008,
    itemKind.pack,
    ['贵宾永久卡', 'VIP card for life'],
    ['一张卡，一辈子。广告从此与你无关。', 'One card, for good. Videos are other people’s business now.'],
    'vip_forever',
  ),
];
