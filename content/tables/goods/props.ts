/*
 * Writes out the item rows that belong to no other table: currencies, goods that are used up, and
 * what the store sells. Each call of `item` makes the row and its two texts, whose keys come from
 * the id, so gold has "itemA100010001" and "itemB100010001". All three lists are spread into the
 * `item` table, but the bag treats them differently. Every entry of `props` gets a slot, with
 * lanterns in an area of their own; of `packs`, only the four VIP cards get one, and it is hidden;
 * currencies get none.
 */
import { eCurrencyId, ePropId, spItemId, vipItemId } from './ids';
import { item } from './item';
import { ItemTypeId } from './kinds';

/**
 * All four share the type `coin`, so only the id tells them apart. The ids come from
 * `eCurrencyId`, which `good` uses as well: a reward of 40 diamonds reads "100010002,40" and so
 * points at the second row here. Change an id in the enum, and the row, its text keys and the
 * reward cells built through `good` follow together; a number typed in by hand would not. The
 * words are given as Chinese, then English, first for the name and then for the description. An id
 * used twice in the `item` table is reported by `checkTables` as a doubled key.
 */
export const currencies = [
  item(
    eCurrencyId.Gold,
    ItemTypeId.coin,
    ['金币', 'Gold'],
    [
      '客人吃饱喝足留下的心意，开店过日子样样用得着。',
      'What happy guests leave on the table. Nearly everything here costs some.',
    ],
    'gold',
  ),
  item(
    eCurrencyId.Diamond,
    ItemTypeId.coin,
    ['钻石', 'Diamonds'],
    [
      '亮晶晶的小石头，幸运转盘和员工进修都认它。',
      'Small, bright and much in demand: the lucky wheel and staff training run on them.',
    ],
    'diamond',
  ),
  item(
    eCurrencyId.Stars,
    ItemTypeId.coin,
    ['星星', 'Stars'],
    [
      '店里每添一样新东西，招牌就更亮一点。星星越多，能做的事越多。',
      'Everything new makes the sign shine brighter, and every star opens another door.',
    ],
    'star',
  ),
  item(
    eCurrencyId.Brush,
    ItemTypeId.coin,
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
    ePropId.cookCard,
    ItemTypeId.npcExp,
    ['厨师帽', "Chef's hat"],
    [
      '戴上它，连洗碗都洗得有模有样。增加员工的技能经验。',
      'Even washing up looks professional in one of these. Gives staff skill experience.',
    ],
    'chef_hat',
  ),
  item(
    ePropId.sunshine,
    ItemTypeId.seedExp,
    ['阳光', 'Sunshine'],
    [
      '装在罐子里的好天气，让种子长得更快。',
      'Fine weather, kept in a jar. Seeds raised with it grow faster.',
    ],
    'sunshine',
  ),
  item(
    ePropId.water,
    ItemTypeId.luzhu,
    ['露珠', 'Dew'],
    [
      '清晨从云杉叶尖接来的，让种子结得更多。',
      'Gathered from spruce needles at dawn. Seeds raised with it yield more.',
    ],
    'dew',
  ),
  item(
    spItemId.ITEM_DrumTool,
    ItemTypeId.drumTool,
    ['鼓棒', 'Drumstick'],
    [
      '咚咚咚！敲一敲，半个镇子的人都会饿。',
      'Boom, boom, boom! One roll on the drum and half the town feels hungry.',
    ],
    'drumstick',
  ),
  item(
    spItemId.ITEM_FacTool,
    ItemTypeId.mucui,
    ['小木锤', 'Wooden hammer'],
    ['石磨不肯快？轻轻敲它五下。', 'The millstone is taking its time? Five gentle taps will do.'],
    'hammer',
  ),
  item(
    spItemId.ITEM_AdTicket,
    ItemTypeId.adTicket,
    ['广告跳过券', 'Skip ticket'],
    ['省下看广告的工夫，够你多炒两盘菜。', 'Skips one video. Time enough to fry two more dishes.'],
    'skip_ticket',
  ),
  item(
    spItemId.ITEM_DENGLONG,
    ItemTypeId.lantern,
    ['灯笼', 'Lantern'],
    [
      '节日里的一点光，可以换限定装饰。',
      'A little light for the holidays. Trade them for festive decorations.',
    ],
    'lantern',
  ),
  item(
    ePropId.menuSp,
    ItemTypeId.menusp,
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
    ItemTypeId.giftPack,
    ['首充礼包', "Founder's pack"],
    ['第一次捧场的谢礼，厚厚一包。', 'Our thanks for a first purchase, wrapped generously.'],
    'pack_first',
  ),
  item(
    1300010002,
    ItemTypeId.giftPack,
    ['大厨礼包', "Head chef's pack"],
    ['一位大厨搬家时留下的全部家当。', 'Everything a head chef left behind when moving house.'],
    'pack_chef',
  ),
  item(
    1300010003,
    ItemTypeId.giftPack,
    ['跳过券小包', 'Small ticket pack'],
    ['十张广告跳过券，整整齐齐。', 'Ten skip tickets, neatly stacked.'],
    'pack_tickets_small',
  ),
  item(
    1300010004,
    ItemTypeId.giftPack,
    ['跳过券大包', 'Large ticket pack'],
    ['四十张广告跳过券，够用好一阵。', 'Forty skip tickets. They will last a good while.'],
    'pack_tickets_large',
  ),
  item(
    vipItemId.vip1,
    ItemTypeId.giftPack,
    ['贵宾体验卡', 'VIP day card'],
    ['当一天贵宾，广告都给你让路。', 'A VIP for a day: videos step aside for you.'],
    'vip_day',
  ),
  item(
    vipItemId.vip2,
    ItemTypeId.giftPack,
    ['贵宾周卡', 'VIP week card'],
    ['七天不用等广告，一周从容开店。', 'Seven days without videos, a whole week of calm business.'],
    'vip_week',
  ),
  item(
    vipItemId.vip3,
    ItemTypeId.giftPack,
    ['贵宾月卡', 'VIP month card'],
    ['三十天的贵宾待遇，连石磨都对你客气。', 'Thirty days of VIP treatment. Even the millstone is polite.'],
    'vip_month',
  ),
  item(
    vipItemId.vip4,
    ItemTypeId.giftPack,
    ['贵宾永久卡', 'VIP card for life'],
    ['一张卡，一辈子。广告从此与你无关。', 'One card, for good. Videos are other people’s business now.'],
    'vip_forever',
  ),
];
