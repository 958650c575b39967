/*
 * Lists the places on the farm and at the restaurant that can be decorated, with the looks to
 * choose from at each. The short tuples in `spots` go through `spot`, which fills in defaults,
 * works out the ids and adds a holiday look at the end. From the result, `decorationSpots` makes
 * one row a spot and `decorations` one row and one item a look. Much hangs on position: an offer's
 * place in its list decides its id and whether it is the starting look, and the order of the whole
 * list becomes the shop's order.
 */
import type { Words } from '#content/tables/goods/item';
import { good } from '#content/tables/goods/reward';

/** Pages of the decoration shop. */
const page = { fences: 1, floors: 2, kitchen: 3, entrance: 4, trees: 5, rest: 6, lamps: 7 } as const;

/**
 * One thing that can stand at a spot. It doesn't know its spot except through its id, so
 * `decorations` pairs the two again when it writes its rows.
 */
export interface Look {
  /**
   * 1600000000 plus the spot's id times 1000 plus the variant: the white picket fence, variant 2
   * of spot 1001, is 1601001002. Item and table row share it, and the picture's name is cut from
   * it.
   */
  id: number;
  /**
   * Chinese first, then English; the decoration table takes only the first as `nameSe`, while the
   * item gets both.
   */
  name: Words;
  desc: Words;
  /**
   * Stars that unlock it. The stars it adds are worked out from the same number, unless it is free
   * from the start.
   */
  stars: number;
  /**
   * Counted in `currency`, or in lanterns for a holiday look.
   */
  price: number;
  /** 0: free from the start. */
  currency: number;
  /**
   * Outweighs `currency`: a holiday look is paid for in lanterns and marked as got at a holiday,
   * though its `currency` stays 0.
   */
  holiday?: true;
}

/**
 * A place that shows one of its looks. Its two flags are present only when true, so test them for
 * truth rather than comparing them with false.
 */
export interface Spot {
  /**
   * Says where the spot lies: below 2000 on the farm, from 2000 on at the restaurant. It is also
   * part of the ids of its looks, so changing it changes those too.
   */
  id: number;
  /**
   * Chinese only; it goes into the `nameSe` column of the spot's row.
   */
  name: string;
  /**
   * A number from `page`. It belongs to the spot, so its looks share one shop page, holiday look
   * included.
   */
  page: number;
  /**
   * Worked out from the id by `spot`, never passed in; it decides between map type 1 and 2.
   */
  onFarm?: true;
  /** Lies on the ground, below everybody's feet. */
  flat?: true;
  /**
   * Must not be empty: `decorationSpots` reads the first look without a check, as the one that
   * stands there at the start. A holiday look comes last.
   */
  looks: Look[];
}

/**
 * Short names for the currencies, to keep the offers below readable. None of the three may be 0,
 * since `decorations` takes a look with currency 0 and no holiday for a free one.
 */
const gold = good.gold;
const brushes = good.brushes;
const diamonds = good.diamonds;

/**
 * Optional parts can be left out only from the end, so a price can't be given without stars. That
 * is why the holiday offers write 0 stars before their price. An offer of just four texts costs
 * nothing and needs no stars.
 */
type Offer = [
  zh: string,
  en: string,
  descZh: string,
  descEn: string,
  stars?: number,
  price?: number,
  currency?: number,
];

/** The first offer of a spot is what stands there from the start. */
function spot(
  id: number,
  name: string,
  shopPage: number,
  offers: Offer[],
  more: Partial<Pick<Spot, 'flat'>> & { holiday?: [variant: number, ...Offer] } = {},
): Spot {
  // Shared by ordinary and holiday offers, so that both get their ids and defaults alike. Variants
  // must differ within a spot and stay below 1000, or the id runs into that of the next spot:
  // variant 1000 of spot 1001 would equal variant 0 of 1002.
  const look = (
    variant: number,
    [zh, en, descZh, descEn, stars = 0, price = 0, currency = 0]: Offer,
  ): Look => ({
    id: 1600000000 + id * 1000 + variant,
    name: [zh, en],
    desc: [descZh, descEn],
    stars,
    price,
    currency,
  });
  // Variants count from 1 in the order of the offers. Put a new offer after the others: one placed
  // in between would shift the ids of those behind it, and one placed first would also change the
  // starting look.
  const looks = offers.map((offer, index) => look(index + 1, offer));
  // The holiday variant is written out by hand and must be one that no offer has. The hall lamps
  // have four offers, variants 1 to 4, so the red lantern is 5; with a fifth offer the two would
  // share an id.
  if (more.holiday) {
    // With the variant taken off, the rest has the form of an ordinary offer and can go through
    // `look`.
    const [variant, ...offer] = more.holiday;
    // Added at the end so that the first look remains the starting one.
    looks.push({ ...look(variant, offer as Offer), holiday: true });
  }
  // Without `as const` the flag's type would widen to boolean, which `Spot` doesn't accept. Spot
  // 1010 gets the flag, spot 2001 doesn't.
  const onFarm = id < 2000 ? { onFarm: true as const } : {};
  // The parameter `shopPage` has its own name because `page` is the table of page numbers above;
  // here it goes back under the field's name.
  return { id, name, page: shopPage, ...onFarm, ...(more.flat ? { flat: true } : {}), looks };
}

/**
 * The order of spots and of their looks is the shop's `showOrder`, counted through the whole list:
 * the three fences of 1001 are 1 to 3, and the farm gate begins at 4. A spot put in between moves
 * the later ones down but leaves their ids alone, since these come from the spot's own number.
 * Spot ids must be unique, and the first offer in each list has no stars, price or currency, which
 * makes it the free one.
 */
export const spots: Spot[] = [
  // The farm.
  spot(1001, '菜地栅栏', page.fences, [
    ['旧木栅栏', 'Old wooden fence', '拦不住兔子，但态度很认真。', 'Stops no rabbit, but it means well.'],
    [
      '白漆栅栏',
      'White picket fence',
      '刷完以后，胡萝卜都长直了。',
      'Since the paint dried, even the carrots grow straight.',
      200,
      9000,
      gold,
    ],
    [
      '花篱笆',
      'Flowering hedge',
      '蜜蜂每天来点名。',
      'The bees take attendance every morning.',
      1500,
      60,
      brushes,
    ],
  ]),
  spot(1002, '农场大门', page.entrance, [
    ['木门框', 'Wooden gate frame', '没有门，也就不用关。', 'No gate, so nothing to close.'],
    [
      '麦穗拱门',
      'Wheat-ear arch',
      '从下面走过，帽子上会多一根麦秆。',
      'Walk under it and there will be straw on your hat.',
      350,
      16000,
      gold,
    ],
    ['南瓜彩门', 'Harvest gate', '一年到头都像秋收那天。', 'Harvest day, all year round.', 2200, 90, brushes],
  ]),
  spot(1003, '田头大树', page.trees, [
    ['老云杉', 'Old spruce', '比镇子还早来三百年。', 'Was here three hundred years before the town.'],
    ['银杏', 'Ginkgo', '秋天一到，脚下全是金子。', 'Come autumn, you walk on gold.', 500, 24000, gold],
    [
      '樱花树',
      'Cherry tree',
      '花瓣落进水渠，一路漂到厨房。',
      'The petals drift down the ditch, all the way to the kitchen.',
      8000,
      600,
      diamonds,
    ],
  ]),
  spot(1004, '草垛角', page.rest, [
    ['干草垛', 'Haystack', '据说里面有根针。', 'There is said to be a needle in it.'],
    ['草垛小床', 'Hay bed', '小羊倌的秘密午睡点。', 'Where Bo takes her secret naps.', 300, 14000, gold],
  ]),
  spot(1005, '农场水井', page.lamps, [
    ['石头井', 'Stone well', '喊一声，它会回你一声。', 'Call down, and it answers.'],
    [
      '带顶水井',
      'Roofed well',
      '下雨天，井水不用再淋一遍。',
      'Now the water stays out of the rain.',
      420,
      20000,
      gold,
    ],
  ]),
  spot(1006, '田间路牌', page.lamps, [
    ['歪路牌', 'Crooked signpost', '四个方向都写着“吃饭”。', 'All four arms say "Dinner".'],
    [
      '小风车路牌',
      'Pinwheel signpost',
      '风往哪边吹，它就建议你往哪边走。',
      'Recommends whichever way the wind is going.',
      700,
      34000,
      gold,
    ],
  ]),
  spot(1007, '果园花坛', page.trees, [
    ['野花丛', 'Wild flowers', '没人种，自己来的。', 'Nobody planted them. They just came.'],
    [
      '向日葵花坛',
      'Sunflower bed',
      '早上齐刷刷转过头来看你。',
      'Every morning, they all turn to look at you.',
      600,
      28000,
      gold,
    ],
    [
      '郁金香花坛',
      'Tulip bed',
      '站得笔直，等着被夸。',
      'Standing straight, waiting for a compliment.',
      1900,
      75,
      brushes,
    ],
  ]),
  spot(
    1008,
    '牧场路灯',
    page.lamps,
    [
      ['油灯柱', 'Oil lamp post', '飞蛾开会的地方。', 'Where the moths hold their meetings.'],
      [
        '月牙路灯',
        'Crescent lamp',
        '月亮请假的晚上，它来代班。',
        'Stands in when the moon takes a night off.',
        900,
        46000,
        gold,
      ],
    ],
    {
      holiday: [
        3,
        '牧场花灯',
        'Pasture lantern',
        '羊群围着它转了三圈。',
        'The sheep walked around it three times.',
        0,
        300,
      ],
    },
  ),
  spot(
    1009,
    '池边石景',
    page.rest,
    [
      ['踏脚石', 'Stepping stones', '青蛙优先。', 'Frogs have right of way.'],
      [
        '小假山',
        'Little rockery',
        '鲤鱼把它当成龙门在练。',
        'The carp use it to practise for the dragon gate.',
        800,
        40000,
        gold,
      ],
    ],
    {
      holiday: [
        3,
        '荷花灯石',
        'Lotus lantern stones',
        '灯影落在水里，鱼以为是点心。',
        'The fish take the reflections for dinner.',
        0,
        300,
      ],
    },
  ),
  spot(1010, '稻草人', page.rest, [
    [
      '稻草人老张',
      'Straw Sam',
      '和乌鸦成了朋友，业务能力存疑。',
      'Has made friends with the crows. His work is under review.',
    ],
    [
      '草帽姑娘',
      'Straw Sally',
      '老张最近站得比以前直了。',
      'Since she came, Sam stands up straighter.',
      1100,
      58000,
      gold,
    ],
  ]),

  // The restaurant.
  spot(2001, '前院矮墙', page.fences, [
    [
      '碎石矮墙',
      'Rubble wall',
      '猫在上面走来走去，像在巡店。',
      'The cat patrols it as if she owned the place.',
    ],
    [
      '红砖矮墙',
      'Brick wall',
      '太阳晒过以后，可以靠着发呆。',
      'Warm after noon, and good to lean on.',
      260,
      12000,
      gold,
    ],
    [
      '青藤花墙',
      'Ivy wall',
      '每片叶子都朝着厨房长。',
      'Every leaf grows towards the kitchen.',
      1600,
      65,
      brushes,
    ],
  ]),
  spot(
    2002,
    '厨房栅栏',
    page.fences,
    [
      ['旧厨房栅栏', 'Old kitchen fence', '挡客人，不挡香味。', 'Keeps guests out, lets the smell through.'],
      [
        '竹编栅栏',
        'Woven bamboo fence',
        '编它的那个下午，大家唱了一路的歌。',
        'They sang the whole afternoon while weaving it.',
        300,
        8000,
        gold,
      ],
      [
        '铜铃栅栏',
        'Copper bell fence',
        '谁偷吃，铃就响。',
        'Steal a bite and the bells will tell.',
        1800,
        70,
        brushes,
      ],
    ],
    {
      holiday: [
        4,
        '彩灯栅栏',
        'Fairy-light fence',
        '灯一亮，切菜的声音都有了节拍。',
        'With the lights on, even the chopping keeps time.',
        0,
        350,
      ],
    },
  ),
  spot(
    2003,
    '大厅地毯',
    page.floors,
    [
      ['草编地席', 'Straw mat', '踩上去沙沙响，像秋天。', 'Rustles underfoot like autumn.'],
      [
        '格子地毯',
        'Checked carpet',
        '孩子们规定：只能踩红格子。',
        'House rule by the children: red squares only.',
        450,
        22000,
        gold,
      ],
      [
        '云纹地毯',
        'Cloud carpet',
        '服务员说，走在上面托盘变轻了。',
        'The waiters say trays feel lighter on it.',
        2400,
        95,
        brushes,
      ],
    ],
    {
      flat: true,
      holiday: [
        4,
        '团圆地毯',
        'Homecoming carpet',
        '圆圆的，一家人刚好站满。',
        'Round, and just big enough for a family.',
        0,
        250,
      ],
    },
  ),
  spot(
    2004,
    '厨房地砖',
    page.floors,
    [
      [
        '灰石地砖',
        'Grey flagstones',
        '哪块松了，师傅闭着眼也知道。',
        'The cooks know the loose one with their eyes shut.',
      ],
      [
        '蓝白地砖',
        'Blue and white tiles',
        '打翻牛奶，看不出来。',
        'Spilt milk does not show.',
        520,
        26000,
        gold,
      ],
      [
        '向日葵地砖',
        'Sunflower tiles',
        '冬天低头也能看见花。',
        'Flowers to look down at in winter.',
        13000,
        460,
        brushes,
      ],
    ],
    { flat: true },
  ),
  spot(2005, '厨房挂架', page.kitchen, [
    ['铁钩挂架', 'Iron hooks', '锅铲按身高排队。', 'The ladles hang by height.'],
    [
      '铜锅挂架',
      'Copper pan rack',
      '夕阳照进来，整面墙都是金的。',
      'At sunset, the whole wall turns to gold.',
      650,
      32000,
      gold,
    ],
  ]),
  spot(2006, '调料架', page.kitchen, [
    [
      '小调料架',
      'Little spice shelf',
      '盐在左，糖在右。上周换过，没告诉大家。',
      'Salt left, sugar right. Swapped last week. Nobody was told.',
    ],
    [
      '百味柜',
      'Hundred-flavour cabinet',
      '一百个抽屉，第七十三个从没打开过。',
      'A hundred drawers. Nobody has opened number seventy-three.',
      1300,
      70000,
      gold,
    ],
  ]),
  spot(2007, '店门招牌', page.entrance, [
    ['手写招牌', 'Hand-painted sign', '“灶”字最后一笔，是猫踩的。', 'The last stroke is the cat’s.'],
    [
      '云杉木招牌',
      'Carved spruce sign',
      '刻字的人手抖了一下，反而更好看。',
      'The carver’s hand slipped once. It looks better for it.',
      380,
      18000,
      gold,
    ],
    [
      '霓虹招牌',
      'Neon sign',
      '镇上第一块会发光的字。飞蛾很感动。',
      'The first glowing letters in town. The moths are moved.',
      11000,
      700,
      diamonds,
    ],
  ]),
  spot(2008, '迎客摆件', page.entrance, [
    ['迎客木墩', 'Welcome stump', '坐着等位，顺便数年轮。', 'Sit, wait, and count the rings.'],
    ['石狮子', 'Stone lion', '摸过的地方都发亮了。', 'Shiny where everyone pats it.', 750, 36000, gold],
    [
      '招手小熊',
      'Waving bear',
      '它先跟你打招呼，不回礼不好意思。',
      'It waved first. It would be rude not to wave back.',
      2600,
      100,
      brushes,
    ],
  ]),
  spot(2009, '门左大树', page.trees, [
    ['小云杉', 'Young spruce', '店名就是跟它借的。', 'The house borrowed its name.'],
    ['枫树', 'Maple', '秋天自己换桌布。', 'Changes its own tablecloth every autumn.', 480, 23000, gold],
    [
      '桂花树',
      'Osmanthus',
      '一开花，客人都忘了自己点过甜点。',
      'When it blooms, guests forget they ordered dessert.',
      2000,
      80,
      brushes,
    ],
  ]),
  spot(2010, '门右大树', page.trees, [
    ['小橡树', 'Young oak', '松鼠在里面存了过冬的账。', 'A squirrel keeps its winter savings here.'],
    [
      '棕榈',
      'Palm',
      '从南方搬来的，还在适应。',
      'Moved here from the south, and still settling in.',
      560,
      27000,
      gold,
    ],
    [
      '圣诞杉',
      'Festive fir',
      '每天都像在等一位驯鹿。',
      'Every day it seems to expect a reindeer.',
      9000,
      650,
      diamonds,
    ],
  ]),
  spot(2011, '窗边绿植', page.trees, [
    [
      '小盆栽',
      'Potted plant',
      '听得懂人话，但只肯跟奶奶聊。',
      'Understands every word, but talks only to Granny.',
    ],
    [
      '翠竹',
      'Green bamboo',
      '风一来，影子在墙上写字。',
      'In the wind, its shadow writes on the wall.',
      900,
      45000,
      gold,
    ],
    ['仙人掌', 'Cactus', '不用浇水，也不用抱。', 'Needs no water, and no hugs.', 1400, 60, brushes],
  ]),
  spot(2012, '庭院石景', page.rest, [
    ['大石头', 'A big rock', '搬不动，就当它是景。', 'Too heavy to move, so we call it scenery.'],
    [
      '枯山水',
      'Raked gravel garden',
      '别踩。上一个踩的人耙了三天沙子。',
      'Do not step on it. The last one raked for three days.',
      1000,
      52000,
      gold,
    ],
    [
      '小喷泉',
      'Little fountain',
      '许愿收金币，不找零。',
      'Takes wishes and coins. Gives no change.',
      12500,
      440,
      brushes,
    ],
  ]),
  spot(2013, '庭院座椅', page.rest, [
    ['长木凳', 'Plank bench', '一头坐人，另一头会翘起来。', 'Sit on one end, and the other goes up.'],
    [
      '雕花长椅',
      'Carved bench',
      '刻着三对名字，和一碗面。',
      'Three pairs of names are carved on it, and one bowl of noodles.',
      620,
      30000,
      gold,
    ],
  ]),
  spot(2014, '院门路灯', page.lamps, [
    ['木杆油灯', 'Oil lamp on a pole', '亮不亮，看它心情。', 'Burns when it is in the mood.'],
    [
      '铁艺路灯',
      'Wrought-iron lamp',
      '晚归的人，影子有伴。',
      'Gives late walkers a shadow for company.',
      680,
      33000,
      gold,
    ],
  ]),
  spot(2015, '院中水井', page.lamps, [
    ['青石水井', 'Old well', '夏天的西瓜都在里面泡着。', 'In summer, the watermelons live down there.'],
    [
      '许愿井',
      'Wishing well',
      '最常见的愿望是“再来一碗”。',
      'The most common wish is for a second helping.',
      1200,
      62000,
      gold,
    ],
  ]),
  spot(2016, '庭院指路牌', page.lamps, [
    [
      '小木牌',
      'Little wooden sign',
      '往前是厨房，往后也是，反正都绕得到。',
      'Kitchen ahead. Also behind. You will get there.',
    ],
    [
      '彩漆路牌',
      'Painted signpost',
      '一支箭头指向天空，上面写着“月饼”。',
      'One arrow points to the sky and says "mooncake".',
      1050,
      55000,
      gold,
    ],
  ]),
  spot(
    2017,
    '大厅吊灯',
    page.lamps,
    [
      ['纸灯笼', 'Paper lantern', '暖黄色，照谁谁好看。', 'Warm yellow. Everyone looks good in it.'],
      [
        '藤编灯',
        'Rattan lamp',
        '影子像一张大网，把大家都网在一起。',
        'Its shadow is a net that holds us all together.',
        850,
        42000,
        gold,
      ],
      [
        '铜油灯',
        'Brass lamp',
        '擦三下，它就更亮了。',
        'Rub it three times, and it is cleaner.',
        1700,
        68,
        brushes,
      ],
      [
        '星星灯串',
        'String of stars',
        '抬头就有愿望可以许。',
        'Look up, and there is something to wish on.',
        14500,
        800,
        diamonds,
      ],
    ],
    {
      holiday: [
        5,
        '大红灯笼',
        'Great red lantern',
        '挂上去那天，全镇都来剪彩。',
        'The whole town came the day it was hung.',
        0,
        500,
      ],
    },
  ),
];
