/*
 * Builds hot pots in two layers: broths and sides are menus with goods as their food, and a pot is
 * a meal that lists the ids of such menus. The broth comes first and counts as one of the dishes,
 * so a pot for four is one broth and three sides, and a pot for eight one broth and seven. An id
 * may repeat, as the lamb does in the winter pot. No pot asks for fewer stars than its broth: the
 * tomato pot needs 1900 and its broth 1700.
 */
import { menuGetType } from '#content/tables/goods/kinds';
import { hearth, type MenuSource, meal } from './menu';

/** Broths are learned on their own; without one its pots can't be served. */
export const broths: MenuSource[] = [
  {
    id: 700030901,
    icon: 'broth_clear',
    name: ['菌菇清汤', 'Clear mushroom broth'],
    desc: ['看着清淡，其实熬了一整夜。', 'Looks like water. Took all night.'],
    stars: 1000,
    hearth: hearth.pot,
    time: 12,
    food: [
      [300010012, 1],
      [300010004, 1],
    ],
  },
  {
    id: 700030902,
    icon: 'broth_tomato',
    name: ['番茄汤底', 'Tomato broth'],
    desc: [
      '先喝一碗，再下菜。规矩不能乱。',
      'First a bowl of it, then the rest goes in. Those are the rules.',
    ],
    stars: 1700,
    hearth: hearth.pot,
    time: 12,
    food: [[300010007, 3]],
  },
  {
    id: 700030903,
    icon: 'broth_spicy',
    name: ['麻辣汤底', 'Fiery broth'],
    desc: ['桌上备了三壶水，都不管用。', 'Three jugs of water come with it. None of them help.'],
    stars: 3000,
    hearth: hearth.pot,
    time: 14,
    food: [
      [300010013, 2],
      [300010011, 1],
    ],
  },
];

/**
 * Fills in what the sides have in common, so an entry gives just its id, icon, product and words.
 * The product becomes a food list with one piece of one goods: greens turn 300010004 into
 * `[[300010004, 1]]`. Stars are 0 and `getType` is `noCheck`, so that a side adds no condition of
 * its own and the stars of the pot and its broth decide. Pots refer to a side by its plain number,
 * so changing an id here means changing it in `hotPots` too; the compiler won't notice a mismatch.
 */
const side = (
  id: number,
  icon: string,
  product: number,
  name: MenuSource['name'],
  desc: MenuSource['desc'],
): MenuSource => ({
  id,
  icon,
  name,
  desc,
  stars: 0,
  hearth: hearth.pot,
  time: 5,
  food: [[product, 1]],
  price: 60,
  getType: menuGetType.noCheck,
});

/** What goes into the pot: never ordered alone, and needs no learning. */
export const potSides: MenuSource[] = [
  side(
    700039001,
    'side_greens',
    300010004,
    ['涮青菜', 'Greens'],
    ['下锅数三下。', 'In, count to three, out.'],
  ),
  side(
    700039002,
    'side_potato',
    300010003,
    ['土豆片', 'Potato slices'],
    ['总在锅底找到最后一片。', 'The last slice is always at the bottom.'],
  ),
  side(700039003, 'side_tofu', 300050002, ['嫩豆腐', 'Silken tofu'], ['烫嘴，别急。', 'Hot inside. Wait.']),
  side(
    700039004,
    'side_corn',
    300010006,
    ['玉米段', 'Corn rounds'],
    ['越煮越甜的小木墩。', 'Little logs that turn sweeter by the minute.'],
  ),
  side(
    700039005,
    'side_mushroom',
    300010012,
    ['姜丝丸子', 'Ginger dumplings'],
    ['浮起来就熟了。', 'When they float, they are done.'],
  ),
  side(
    700039006,
    'side_pork',
    300040001,
    ['猪肉片', 'Sliced pork'],
    ['薄得能看见对面的人。', 'So thin that you can see who sits across.'],
  ),
  side(
    700039007,
    'side_shrimp',
    300030005,
    ['鲜虾', 'Fresh shrimp'],
    ['红了就捞，晚了就没了。', 'When they blush, be quick.'],
  ),
  side(
    700039008,
    'side_beef',
    300040005,
    ['牛肉片', 'Sliced beef'],
    ['七上八下，刚刚好。', 'Seven dips up, eight dips down, perfect.'],
  ),
  side(
    700039009,
    'side_lamb',
    300040006,
    ['羊肉卷', 'Lamb rolls'],
    ['一盘不够，永远不够。', 'One plate is not enough. It never is.'],
  ),
  side(
    700039010,
    'side_fish',
    300030003,
    ['鲈鱼片', 'Perch slices'],
    ['贴着锅边滑进去。', 'Slide them in along the rim.'],
  ),
];

/** Hot pots by the number of diners: a broth and what goes into it. */
export const hotPots: Record<4 | 6 | 8, MenuSource[]> = {
  4: [
    meal(
      700030401,
      'pot_garden',
      1000,
      ['四人素锅', 'Garden pot for four'],
      ['一锅热气，四张红脸。', 'One pot of steam, four red faces.'],
      [700030901, 700039001, 700039002, 700039003],
    ),
    meal(
      700030402,
      'pot_tomato',
      1900,
      ['四人番茄锅', 'Tomato pot for four'],
      ['汤比菜先见底。', 'The broth is gone before the rest.'],
      [700030902, 700039004, 700039006, 700039001],
    ),
  ],
  6: [
    meal(
      700030601,
      'pot_river',
      2600,
      ['六人河鲜锅', 'River pot for six'],
      ['筷子在锅里打招呼。', 'Chopsticks meet in the middle and say hello.'],
      [700030901, 700039007, 700039003, 700039005, 700039001, 700039002],
    ),
    meal(
      700030602,
      'pot_fire',
      3600,
      ['六人麻辣锅', 'Fiery pot for six'],
      ['谁先喝水谁洗碗。', 'First to reach for water does the dishes.'],
      [700030903, 700039006, 700039008, 700039004, 700039003, 700039001],
    ),
  ],
  8: [
    meal(
      700030801,
      'pot_winter',
      5000,
      ['八人羊肉大锅', 'Winter lamb pot for eight'],
      ['外面下雪，里面冒汗。', 'Snow outside, steam inside.'],
      [700030901, 700039009, 700039009, 700039008, 700039005, 700039003, 700039002, 700039001],
    ),
    meal(
      700030802,
      'pot_everything',
      13500,
      ['八人全家福锅', 'Everything pot for eight'],
      ['冰箱里有的，锅里都有。', 'If it was in the cold store, it is in the pot.'],
      [700030903, 700039010, 700039009, 700039008, 700039007, 700039006, 700039004, 700039001],
    ),
  ],
};
