/** The game's tuning numbers: the document `gameConfig`. */

/** How often guests come: seconds to the next group, and how likely. */
const pauses = (...list: [time: number, weight: number][]) =>
  list.map(([time, weight]) => ({ time, weight }));

const restaurant = {
  baseGuestComeTimeInter: 15,
  waiterCleanTableTime: 3,
  cameraMoveTime: 0.8,
  buffetMoveTime: 7,
  guestMoveBaseSpeed: 23,
  rushTimeGuestMaxCount: 30,
  rushTimeGuestMaxCount2: 20,
  rushTimeGuestInterTime: 1,
  noWaiterWarnAppearDishNum: 0,
  noWaiterWarnAppearTimeInter: 20,
  haveWaiterWarnAppearDishNum: 5,
  haveWaiterWarnAppearTimeInter: 30,
  kobuDrinkGuestCome: 0.25,
  addInitHotRecipeNum: 3,
  randomGuestComeTimeInter: pauses([5, 1000], [8, 2000], [10, 2000], [13, 4000], [15, 1000]),
  randomGuestComeTimeInter2: pauses([3, 1000], [6, 2000], [8, 2000], [10, 4000], [11, 1000]),
};

/** Stars that open a mini-game. */
const miniGames = {
  blastGameBuffMul: 2,
  blastGameBuffFrequency: 20,
  blastGameCannonClickCD: 0.4,
  match3GameLimit: 260,
  merge2GameLimit: 290,
  link3GameLimit: 10000,
};

/** Stars, unless the name says otherwise. */
const thresholds = {
  guide1901star: 600,
  guide1901bamboo: 10000, // gold
  guide2001star: 350,
  GrocerAppearsStar: 500,
  GrocerStayTime: 300, // seconds
  GrocerInterTime: 600, // seconds
  AdDrumpStickProduct: 12, // drumsticks for a video
  signLimit: 300,
  activityCentent: 300,
  kobuPrivilage: 300,
  storeExchangeGold: 500,
  VIPButton: 300,
  AddStarsBtn: 200,
  PrivilageTimes: 350,
};

/** What a song on the stage speeds up, and how the drum window words it. */
const performer = {
  func_open_actor_eatTime: true,
  func_open_actor_guestMove: true,
  func_open_actor_cookTime: true,
  func_open_actor_orderTime: true,
  func_open_actor_waiterMove: true,
  func_open_actor_tip: true,
  actor_eatTime: 8,
  actor_guestMoveUp: 2,
  actor_cookEffiUp: 0.8,
  actor_orderEffiUp: 0.8,
  actor_waiterSpeedUp: 2,
  actor_tipPro: 0.99,
  actor_stayTime: 9,
  actor_eatTime_str: '8s',
  actor_guestMoveUp_str: '+200%',
  actor_cookEffiUp_str: '+80%',
  actor_orderEffiUp_str: '+80%',
  actor_waiterSpeedUp_str: '+200%',
  actor_tipPro_str: '',
};

const popularity = {
  drumToolAddPop: 1000,
  freeDrumpClick: 200,
  doubleClickInter: 0.3,
  starGrow: [0, 100, 1000, 5000, 10000].map((star) => ({ star, value: 0 })),
  baseGrow: [2, 3, 4].map((getType) => ({ getType, value: 0 })),
};

/** `plantSpeed` and `harvestSpeed` are read by land id; entry 0 stays unused. */
const outdoor = {
  fishMoveSpeed: 15,
  farmMoveSpeed: 18,
  npcMoveSpeed: 90,
  plantGragDistance: 60,
  woodenhammerReduceProcessingTime: 0.5,
  woodenhammerEffectiveTime: 600,
  plantSpeed: [0, 1, 1, 0.1, 0.1],
  harvestSpeed: [0, 0.3, 0.3, 0.6, 0.6],
};

export const gameConfig = {
  ...restaurant,
  ...miniGames,
  ...thresholds,
  ...performer,
  polular: popularity,
  outdoor,
};
