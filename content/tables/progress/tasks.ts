/*
 * Lists the main tasks in order and turns each into a row of the task table, with its pay worked
 * out. The builders look up what a step costs and how many stars it takes; `row` then looks one
 * step ahead, so that the gold of a task covers what comes after it. A price changed in the
 * kitchen, staff or facility tables therefore changes the reward of the task before. Ids, text
 * keys, pocket money and the video rule depend on the place in the list as well, so a step added
 * or moved affects the ones behind it.
 */
import { income, nice } from '#content/tables/balance';
import { items } from '#content/tables/goods/items';
import { reward } from '#content/tables/goods/reward';
import { eJumpType as jump } from '#content/tables/jumps';
import { type TaskRow, taskColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';
import { text } from '#content/texts/text';
import { build, deed, farm, hire, learn, type Step, shine } from './steps';

/** The first tasks can't be doubled by a video: the tutorial points at the plain claim button. */
const firstWithVideo = 13;

/**
 * For a `build` that is called just to look up costs; its words are thrown away.
 */
const noWords: Step['words'] = ['', ''];
/**
 * Picks the two costs and leaves out the rest. `deed` spreads its last argument over its own
 * fields, so a whole `build` step there would also replace the target, the words and the jump, and
 * bring in an id. In task 2 the costs of table 20002 replace the zeros of `deed`, which makes task
 * 1 pay for that table, while `mParam` stays empty.
 */
const costsOf = ({ price, stars }: Step) => ({ price, stars });

/**
 * The main tasks in their order; the number at the end of a task's id is its place here, and the tutorial knows many
 * by that number (in brackets).
 */
export const steps: Step[] = [
  // The first guests
  build(20001, ['添一张%d，让客人坐下', 'Put up the %d']), // (1)
  deed(
    'pickOrderMoney',
    1,
    jump.MapGetMoney,
    'gold',
    ['招待客人，收下桌上的金币', 'Feed your guests and take their gold'],
    {
      ...costsOf(build(20002, noWords)), // The tutorial buys this table on the way.
      extra: { wheat: 40 },
    },
  ), // (2)
  deed(
    'stars',
    25,
    jump.UIGuest,
    'feature_guests',
    ['攒星星：翻开客人图鉴，收下见面礼', 'Earn stars: accept the gifts in the guest book'],
    {
      extra: { wheat: 40 },
    },
  ),
  deed(
    'handleFood2Table',
    6,
    jump.MapServe,
    'task_403',
    ['趁热把菜端上桌', 'Carry the dishes over while hot'],
    {
      extra: { wheat: 40 },
    },
  ),
  // Also by somebody who was hired before the board says so.
  deed(
    'TakeOrderAll',
    12,
    jump.MapReception,
    'feature_guests',
    ['去门口迎客', 'Welcome guests at the door'],
    {
      extra: { wheat: 40 },
    },
  ),
  deed(
    'pickOrderMoney',
    10,
    jump.MapGetMoney,
    'gold',
    ['把桌上的金币收进口袋', 'Collect the gold from the tables'],
    {
      extra: { wheat: 40 },
    },
  ),
  hire(400020005, ['请%d来门口领位', 'Let %d welcome the guests'], { extra: { wheat: 40 } }), // (7)
  build(20003, ['客人多了，再添一张%d', 'More guests, more seats: another %d'], 1, { extra: { wheat: 40 } }),
  deed(
    'stars',
    40,
    jump.UIGuest,
    'feature_guests',
    ['攒星星：又有新面孔，去打个招呼', 'Earn stars: say hello to the new faces'],
    {
      extra: { wheat: 40 },
    },
  ),
  hire(400020001, ['请%d来端菜', 'Let %d carry the plates'], { extra: { wheat: 40 } }), // (10)
  build(20001, ['把第一张桌子换成%d', 'Turn the first table into a %d'], 2, { extra: { wheat: 40 } }),
  build(160001, ['在门口架起%d', 'Set up the %d by the gate'], 1, { extra: { wheat: 40 } }), // (12)
  deed(
    'playDrum',
    10,
    jump.MapDrum,
    'drumstick',
    ['敲响大鼓，喊大家来吃饭', 'Beat the drum and call the town to dinner'],
    {
      extra: { wheat: 40 },
    },
  ), // (13)

  // A second stove and the first fields
  build(70001, ['添一口%d，锅气要足', 'Add a %d and turn up the heat'], 1, { extra: { wheat: 40 } }),
  learn(700010002, ['学做%d', 'Learn to make %d'], { extra: { carrots: 40 } }), // (15)
  hire(400010005, ['请%d来掌炒锅', 'Put %d at the wok'], { extra: { wheat: 40 } }),
  learn(700010003, ['学做%d，孩子们等好久了', 'Learn to make %d. The children have been asking'], {
    extra: { potatoes: 40 },
  }),
  farm('plant', 200010001, 1, jump.MapVeg, ['到菜地里种下%d', 'Sow %d in the field'], { stars: 40 }), // (18)
  farm('plots', 0, 3, jump.MapVeg, ['多开几块地', 'Open up more plots'], { stars: 40 }),
  farm('harvest', 200010001, 1, jump.MapVeg, ['麦子熟了，收回来', 'The wheat is ripe. Bring it in']), // (20)
  farm('plant', 200010002, 1, jump.MapVeg, ['种下%d，熬汤少不了', 'Sow %d for the soup']),
  farm('plant', 200010004, 1, jump.MapVeg, ['种下%d，炸薯条全靠它', 'Plant %d. No fries without them'], {
    stars: 50,
  }),
  build(60001, ['添一座%d，香味飘出三条街', 'Add a %d that the whole street can smell']),
  hire(400010003, ['请%d来守烤炉', 'Put %d at the grill']),
  learn(700010004, ['学做%d', 'Learn to make %d']),
  learn(700010101, ['学做%d，招待成双的客人', 'Learn “%d” for guests who come in pairs']),
  deed('openStoreUI', 1, jump.MapWareHouseVeg, 'feature_field', [
    '去菜地仓库看看收成',
    'See what lies in the field barn',
  ]), // (27)
  hire(400030001, ['请%d照看菜地', 'Let %d look after the field'], { extra: { diamonds: 60 } }),
  build(20004, ['再添一张%d', 'Put up another %d']),
  deed('sendGoods', 10, jump.MapWareHouseVeg, 'feature_field', [
    '把仓库里的食材送去厨房',
    'Send the harvest to the kitchen',
  ]),
  deed('staffLevels', 1, jump.UIStaff, 'order_1', ['让领位的%d更上一层楼', 'Help %d get better at the job'], {
    id: 400020005,
  }), // (31)

  // The mill and the trellis
  build(140001, ['换上更宽的%d', 'Move up to a %d'], 2),
  build(80001, ['添一口%d', 'Add a %d']),
  hire(400010006, ['请%d来管蒸灶', 'Put %d at the steamer']),
  build(110001, ['修好农场边的%d', 'Get the %d by the farm running']),
  deed(
    'setWorkshop',
    1,
    jump.MapProcess,
    'feature_workshop',
    ['把%d放进石磨', 'Put %d under the millstone'],
    {
      id: 300010001,
    },
  ), // (36)
  build(20002, ['把第二张桌子换成%d', 'Turn the second table into a %d'], 2),
  learn(700010005, ['学会煮%d，看着简单', 'Learn to cook %d. It only looks easy']),
  farm('plots', 0, 1, jump.MapVine, ['开出第一块藤架地', 'Open up the first trellis'], {
    param: 800010201,
    stars: 90,
  }), // (39)
  farm('plant', 200010005, 1, jump.MapVeg, ['种下%d', 'Sow %d'], { stars: 60 }),
  hire(400030006, ['请%d把收成运回来', 'Let %d bring the harvest home']),
  build(130001, ['安排一处%d，店里要干净', 'Set up a %d. A clean place feels like home']),
  hire(400030005, ['请%d看着石磨', 'Let %d mind the mill']),
  learn(700010006, ['用新磨的面粉做%d', 'Make %d from your own flour']),
  hire(400020009, ['请%d来收拾桌子', 'Let %d clear the tables']),
  hire(400160101, ['请%d来打鼓', 'Let %d beat the drum']),
  build(20005, ['再添一张%d', 'Put up another %d']),

  // The games in the garden and in the orchard
  shine(260, ['添置、学菜、雇人，让招牌更亮', 'Build, learn and hire until the sign shines brighter']),
  deed(
    'playGame',
    1,
    jump.GameXXL,
    'feature_match',
    ['去花园里玩一局消消乐', 'Play a round of Critter Match in the garden'],
    {
      param: 3,
      stars: 260,
    },
  ), // (49)
  build(170001, ['买一台%d，食材存得更多', 'Buy a %d and keep more food fresh']),
  build(10001, ['把门面换成%d', 'Treat the entrance to a %d'], 2),
  learn(700010011, ['学做%d', 'Learn to make %d']),
  shine(290, ['让招牌再亮一点', 'Make the sign shine a little more']),
  deed(
    'playGame',
    1,
    jump.GameHC,
    'feature_merge',
    ['去果园荡秋千的地方玩一局', 'Play a round by the orchard swing'],
    {
      param: 2,
      stars: 290,
    },
  ), // (54) the last one of the tutorial

  // A restaurant that people travel for
  build(30002, ['添第二口灶：%d', 'One pot is never enough: add another %d']),
  hire(400010002, ['请%d一起掌灶', 'Ask %d to join the cooks']),
  shine(400, ['让隔壁镇也听说这家店', 'Let them hear of us in the next town']),
  farm('plots', 0, 1, jump.MapGuoShu, ['开出第一块果树地', 'Open up the first spot for a fruit tree'], {
    param: 800020001,
    stars: 320,
  }),
  farm('plant', 200020002, 1, jump.MapGuoShu, ['在果园种下%d', 'Plant an %d in the orchard'], {
    stars: 320,
  }),
  build(20007, ['一家四口也有座：%d', 'Seats for the whole family: a %d']),
  deed('spinWheel', 1, jump.MapDraw, 'diamond', ['转一次幸运转盘', 'Give the lucky wheel a spin']),
  build(90003, ['搭一座%d，饭后好散步', 'Build the %d for a stroll after dinner']),
  build(190001, ['给后厨添一张%d', 'Give the kitchen a %d']),
  hire(400040001, ['请%d来切菜', 'Let %d do the chopping']),
  shine(650, ['让镇外的人也看见招牌', 'Make the sign shine beyond the town']),
  farm('plant', 200010012, 1, jump.MapVeg, ['种下%d，磨豆腐用', 'Sow %d for the tofu'], { stars: 450 }),
  deed('decorations', 1, jump.UIDecorate, 'brush', ['给店里添一件装饰', 'Buy a decoration for the place'], {
    stars: 600,
  }),
  build(50001, ['摆开%d，迎接整桌的客人', 'Set up the %d for whole parties']),
  learn(700020401, ['学会办%d', 'Learn to serve %d']),
  farm('plant', 200030001, 1, jump.MapFish, ['往塘里放%d', 'Put %d into the pond'], { stars: 620 }),
  farm('harvest', 200030001, 1, jump.MapFish, [
    '鱼养肥了，捞第一网',
    'The fish have grown. Bring in the first',
  ]),
  shine(1000, ['名声又传远了一程', 'Word travels another mile']),
  farm('plant', 200040002, 1, jump.MapPasture, ['给%d安个家', 'Make a home for a %d'], { stars: 800 }),
  farm('harvest', 200040002, 1, jump.MapPasture, ['%d有收获了，去收回来', 'Collect what the %d gives you']),
  build(40001, ['支起%d，天冷就靠它', 'Set up the %d for cold evenings']),
  learn(700030401, ['学会煮%d', 'Learn to make the %d']),
  shine(1500, ['让招牌照亮半座山', 'Light up half the hillside']),
  build(220001, ['搭一座%d', 'Build the %d']),
  hire(400250101, ['请%d上台唱一曲', 'Ask %d to sing']),
  build(120001, ['装好%d，让菜自己转起来', 'Set up the %d and let the dishes travel']),
  learn(700050001, ['学做%d，放上自助台', 'Learn to make %d for the buffet']),
  shine(1700, ['让喝茶的人也找上门', 'Draw in the tea drinkers']),
  build(230001, ['装好%d', 'Set up the %d']),
  build(240001, ['开一间%d', 'Open the %d']),
  build(260001, ['摆好%d，吃饱再坐会儿', 'Put out the %d for those who linger']),
  hire(400010009, ['请%d来沏茶', 'Let %d make the tea']),
  learn(700070101, ['学会沏%d', 'Learn to brew %d']),
  shine(2400, ['远方的客人也慕名而来', 'Make it worth a long journey']),
  build(250001, ['添一张%d', 'Add the %d']),
  hire(400320101, ['请%d一起钻研老方子', 'Work out old recipes with %d']),
  shine(5000, ['亮到爷爷在海边也看得见', 'Let Grandpa see it from the sea']),
  deed(
    'takePolularFull',
    50,
    jump.MapDrum,
    'drumstick',
    ['一次次迎来客流高峰', 'Bring on one rush hour after another'],
    { longWay: 5000 },
  ),
  shine(10000, ['全国的美食家都在打听你', 'Have the whole country asking the way']),
  deed('playGame', 1, jump.GameLink, 'feature_tiles', ['摸一局叠叠牌', 'Play a round of Tile Trio'], {
    param: 4,
    stars: 10000,
  }),
  shine(15000, ['让云杉灶坊的灯火长明', 'Keep the lights of Spruce Kitchen burning']),
];

/** Up to here each task pays what the next one costs; later ones pay a part of it. */
const tutorial = 54;
/**
 * The part of the next price that a task pays once the tutorial is over: before a purchase of
 * 10000, a fifth of it, 2000, goes into `nice`. The player has to earn the rest from guests.
 */
const laterShare = 0.2;
/** Minutes of income for a long way. */
const longPay = 20;

/**
 * Makes the row for the step at index `i`, counted from 0. It also reads the step after it from
 * `steps`, so it can't be used on a step outside that list without giving the wrong pay.
 */
const row = (step: Step, i: number): TaskRow => {
  // Index 0 gives 1010001 and index 53 gives 1010054, so the last digits are the number in
  // brackets above. The tests look tasks up by the same sum.
  const id = 1010001 + i;
  const [zh, en] = step.words;
  // The price of what the player is asked for next, 0 for steps that cost nothing. The last task
  // has no successor and also gets 0, so its pay rests on the other two amounts.
  const next = steps[i + 1]?.price ?? 0;
  // A least amount that grows by 6 percent with each task: 200 goes into `nice` for the first, 212
  // for the second and about 358 for the eleventh. It keeps a task worth doing when the next one
  // is free.
  const pocketMoney = nice(200 * 1.06 ** i);
  // Index 53, the 54th task, is the last that pays the full price of its successor. From index 54
  // on `laterShare` applies.
  const share = nice(i < tutorial ? next : next * laterShare);
  // The highest of the three counts; they aren't added up. `longWay` is set by `shine` from 1000
  // stars on, or by hand as in the rush hour task. So the step to 650 stars gets 0 here, while the
  // one to 5000 compares 20 times `income(5000)` with the other two.
  const gold = Math.max(pocketMoney, share, step.longWay ? longPay * income(step.longWay) : 0);
  // `param` goes before `id` in `mParam`, while `label` knows only the id. The first trellis has
  // id 0 and a plot as its param, so it asks for 800010201 and has label 0, which means that its
  // words must do without %d. In `reward`, `extra` is spread after the gold: gold in it would
  // replace the amount worked out above. `ad` is 0 for tasks 1 to 13 and 1 from the 14th on. The
  // icon comes from the step, else from the item that it names, else it stays empty.
  return {
    id,
    type: 1,
    group: i + 1,
    condition: 0,
    cValue: 0,
    target: step.target,
    descSe: zh,
    mParam: String(step.param ?? step.id ?? ''),
    sParam: '',
    value: step.value,
    go: step.go,
    label: step.id ?? 0,
    reward: reward({ gold, ...step.extra }),
    ad: i < firstWithVideo ? 0 : 1,
    icon: step.icon ?? items.get(step.id ?? 0)?.icon_0 ?? '',
    targetDes: text(`mTask${String(i + 1).padStart(4, '0')}`, zh, en),
    check: 0,
  };
};

/**
 * `map` hands over the index that `row` needs for ids and pay, so the list has to be complete and
 * in its final order here. To filter or sort it first would make `i` disagree with the places that
 * `row` reads in `steps`.
 */
export const tasks = table('task', 'id', taskColumns, steps.map(row));
