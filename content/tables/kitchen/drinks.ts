/*
 * Collects the drinks of the menu from three groups: plain ones, ones from the lab and ones made
 * from scraps. All go through `drink`, which fills in the hearth and the time they have in common.
 * The last two groups then get their `getType` in one step for the whole group, so a single entry
 * doesn't have to state where it comes from. The groups are joined at the end, and the lab drinks
 * are also exported by themselves.
 */
import { menuGetType } from '#content/tables/goods/kinds';
import { hearth, type MenuSource } from './menu';

/**
 * Six fields must be written out for a drink, and the rest of `MenuSource` is optional here. The
 * return type of `drink` still asks for a full `MenuSource`, so a new required field there stops
 * the compilation until it gets a default or is added to the six.
 */
type DrinkSource = Pick<MenuSource, 'id' | 'icon' | 'name' | 'desc' | 'stars' | 'food'> & Partial<MenuSource>;
/**
 * The source is spread last, so its own values win over the defaults: green tea gives no time and
 * gets 12, while an entry with `time: 20` would keep 20. A field set to undefined explicitly would
 * also replace the default, so leave it out instead.
 */
const drink = (source: DrinkSource): MenuSource => ({ hearth: hearth.drinks, time: 12, ...source });

/**
 * These leave `getType` unset, unlike the other two groups. In `food` a pair is a goods id and how
 * many of it one drink takes: lemonade needs 2 of 300020003, and bubble tea 1 each of the goods
 * used for black tea and for warm milk.
 */
const bought: MenuSource[] = [
  drink({
    id: 700070101,
    icon: 'green_tea_cup',
    name: ['清明绿茶', 'Spring green tea'],
    desc: ['喝第一口的时候，窗外刚好有鸟叫。', 'With the first sip a bird outside begins to sing.'],
    stars: 1600,
    food: [[300050004, 1]],
  }),
  drink({
    id: 700070102,
    icon: 'lemonade',
    name: ['柠檬水', 'Lemonade'],
    desc: ['酸得刚刚好，眉毛只抬一边。', 'Sour enough to raise one eyebrow.'],
    stars: 1650,
    food: [[300020003, 2]],
  }),
  drink({
    id: 700070103,
    icon: 'apple_juice',
    name: ['苹果汁', 'Apple juice'],
    desc: ['孩子点它，大人偷喝。', 'Ordered by children, finished by their parents.'],
    stars: 1700,
    food: [[300020001, 2]],
  }),
  drink({
    id: 700070104,
    icon: 'oolong_cup',
    name: ['炭焙乌龙', 'Roasted oolong'],
    desc: ['第三泡最好，所以不要走太早。', 'The third pouring is the best, so do not leave early.'],
    stars: 1900,
    food: [[300050005, 1]],
  }),
  drink({
    id: 700070105,
    icon: 'black_tea_cup',
    name: ['下午红茶', 'Afternoon black tea'],
    desc: ['四点整，准时想念它。', 'At four o’clock sharp, it is missed.'],
    stars: 2200,
    food: [[300050006, 1]],
  }),
  drink({
    id: 700070106,
    icon: 'warm_milk',
    name: ['热牛奶', 'Warm milk'],
    desc: ['喝完的人都说不困，然后就睡着了。', '"I am not tired," they say, and sleep.'],
    stars: 2400,
    food: [[300040004, 2]],
  }),
  drink({
    id: 700070107,
    icon: 'milk_tea',
    name: ['珍珠奶茶', 'Bubble tea'],
    desc: ['吸管的尽头，永远还有一颗。', 'At the end of the straw there is always one more.'],
    stars: 2900,
    food: [
      [300050006, 1],
      [300040004, 1],
    ],
  }),
  drink({
    id: 700070108,
    icon: 'grape_juice',
    name: ['紫葡萄汁', 'Grape juice'],
    desc: ['用高脚杯装，说话声音就会变低。', 'In a stemmed glass, so everyone lowers their voice.'],
    stars: 3500,
    food: [[300020009, 2]],
  }),
];

/** Found out in the research lab. */
export const researchedDrinks: MenuSource[] = [
  drink({
    id: 700070111,
    icon: 'ginger_tea',
    name: ['暖姜茶', 'Ginger tea'],
    desc: ['下雨天的外套，穿在肚子里。', 'A coat for rainy days, worn on the inside.'],
    stars: 2500,
    food: [
      [300010012, 1],
      [300050006, 1],
    ],
  }),
  drink({
    id: 700070112,
    icon: 'peach_oolong',
    name: ['桃桃乌龙', 'Peach oolong'],
    desc: ['发明它的人，当天笑了一整天。', 'Its inventor smiled for the rest of the day.'],
    stars: 3000,
    food: [
      [300020004, 1],
      [300050005, 1],
    ],
  }),
  drink({
    id: 700070113,
    icon: 'strawberry_shake',
    name: ['草莓奶昔', 'Strawberry shake'],
    desc: [
      '摇的时候记得盖盖子。墙上那块粉色就是教训。',
      'Keep the lid on while shaking. See the pink spot on the wall.',
    ],
    stars: 3500,
    food: [
      [300020006, 2],
      [300040004, 1],
    ],
  }),
  drink({
    id: 700070114,
    icon: 'melon_slush',
    name: ['西瓜冰沙', 'Watermelon slush'],
    desc: ['把夏天放进杯子，再插一根吸管。', 'Summer in a cup, with a straw in it.'],
    stars: 4200,
    food: [[300020007, 2]],
  }),
  drink({
    id: 700070115,
    icon: 'pineapple_fizz',
    name: ['菠萝气泡', 'Pineapple fizz'],
    desc: ['鼻子先喝到，嘴巴才喝到。', 'The nose gets the first sip.'],
    stars: 5000,
    food: [
      [300020008, 1],
      [300020003, 1],
    ],
  }),
  drink({
    id: 700070116,
    icon: 'chestnut_latte',
    name: ['栗子拿铁', 'Chestnut latte'],
    desc: ['杯子上的叶子，是师傅的签名。', 'The leaf on top is the signature.'],
    stars: 6000,
    food: [
      [300020005, 1],
      [300040004, 1],
    ],
  }),
  drink({
    id: 700070117,
    icon: 'corn_milk',
    name: ['玉米浓浆', 'Sweet corn cream'],
    desc: ['暖黄色的，像把灯泡喝了下去。', 'Warm and yellow, like drinking a lamp.'],
    stars: 7500,
    food: [
      [300010006, 2],
      [300040004, 1],
    ],
  }),
  drink({
    id: 700070118,
    icon: 'vineyard_sparkle',
    name: ['葡园星光', 'Vineyard sparkle'],
    desc: ['干杯的声音，也写进了配方里。', 'The clink is part of the recipe.'],
    stars: 9000,
    food: [
      [300020009, 1],
      [300020003, 1],
      [300050004, 1],
    ],
  }),
].map((source) => ({ ...source, getType: menuGetType.research }));

/** Put together from recipe scraps. */
const forScraps: MenuSource[] = [
  drink({
    id: 700070151,
    icon: 'spruce_tip_tea',
    name: ['云杉嫩芽茶', 'Spruce tip tea'],
    desc: ['店名就是这么来的。', 'This is how the house got its name.'],
    stars: 1600,
    food: [
      [300010030, 1],
      [300020003, 1],
    ],
    cost: 300,
  }),
  drink({
    id: 700070152,
    icon: 'olive_tonic',
    name: ['橄榄特调', 'Olive tonic'],
    desc: ['一颗橄榄沉在底下，想心事。', 'One olive at the bottom, thinking.'],
    stars: 2600,
    food: [
      [300020002, 1],
      [300020003, 1],
    ],
    cost: 800,
  }),
  drink({
    id: 700070153,
    icon: 'peanut_milk',
    name: ['牧场花生露', 'Peanut cloud'],
    desc: ['喝一口，像有朵云从喉咙里飘下去。', 'One sip, and a small cloud drifts down.'],
    stars: 11500,
    food: [
      [300040004, 1],
      [300010016, 1],
    ],
    cost: 1800,
  }),
  drink({
    id: 700070154,
    icon: 'house_secret',
    name: ['老店秘方', 'The house secret'],
    desc: [
      '配方分成四份，四个人各记一份，其中一个是猫。',
      'Four people know a quarter each. One of them is a cat.',
    ],
    stars: 300,
    food: [
      [300010001, 1],
      [300010002, 1],
    ],
    cost: 150,
  }),
].map((source) => ({ ...source, getType: menuGetType.exchange }));

/**
 * The order is by group and not by stars: the house secret needs just 300 stars yet stands last,
 * after a drink for 11500. Code that wants them by stars has to sort. The lab drinks are the same
 * objects as in `researchedDrinks`, so a change to one would show in both lists. Ids must stay
 * unique over all three groups, which is why each has its own range: from 101, from 111 and from
 * 151 in the last digits.
 */
export const drinks: MenuSource[] = [...bought, ...researchedDrinks, ...forScraps];
