/** x and y on a map in pixels, from its top left corner: y runs down into the negative. */
export type MapPoint = readonly [x: number, y: number];

/** Numbers of the places to which the camera moves at once, on the farm and in the restaurant. */
export enum QuickMove {
  field = 0,
  orchard = 1,
  fishPond = 2,
  pasture = 3,
  workshop = 4,
  kitchen = 5,
  dormitory = 6,
  hall = 7,
  reception = 8,
  buffet = 9,
  fieldMiddle = 10,
  cooks = 11,
  luckyWheel = 12,
  fieldStore = 13,
  fishStore = 14,
  orchardStore = 15,
  pastureStore = 16,
  mergeGame = 17,
  matchGame = 18,
  drum = 19,
  luckyCat = 20,
  pass = 21,
  swing = 22,
  vines = 23,
  fruitTrees = 24,
  fruitField = 25,
  fruitVines = 26,
  television = 27,
  tileGame = 28,
  teaTables = 29,
}

/** Where they lie. The workshop's is only a stand-in for its own place. */
export const quickMoveTargets: Readonly<Record<QuickMove, MapPoint>> = {
  [QuickMove.field]: [650, -900],
  [QuickMove.orchard]: [2000, -2750],
  [QuickMove.fishPond]: [3200, -1800],
  [QuickMove.pasture]: [2400, -1000],
  [QuickMove.workshop]: [2080, -1900],
  [QuickMove.kitchen]: [1730, -1026],
  [QuickMove.dormitory]: [3580, -811],
  [QuickMove.hall]: [1805, -2023],
  [QuickMove.reception]: [2545, -2416],
  [QuickMove.buffet]: [3531, -1855],
  [QuickMove.fieldMiddle]: [800, -900],
  [QuickMove.cooks]: [1672, -1572],
  [QuickMove.luckyWheel]: [2900, -1000],
  [QuickMove.fieldStore]: [1100, -1600],
  [QuickMove.fishStore]: [3150, -2300],
  [QuickMove.orchardStore]: [1450, -2300],
  [QuickMove.pastureStore]: [3100, -500],
  [QuickMove.mergeGame]: [1500, -400],
  [QuickMove.matchGame]: [2100, -2950],
  [QuickMove.drum]: [2930, -2820],
  [QuickMove.luckyCat]: [2420, -2416],
  [QuickMove.pass]: [1600, -1750],
  [QuickMove.swing]: [1470, -780],
  [QuickMove.vines]: [360, -1500],
  [QuickMove.fruitTrees]: [1400, -2560],
  [QuickMove.fruitField]: [1960, -2818],
  [QuickMove.fruitVines]: [2242, -2832],
  [QuickMove.television]: [3000, -1300],
  [QuickMove.tileGame]: [2700, -1100],
  [QuickMove.teaTables]: [550, -1600],
};

/** Where the camera goes in steps of the tutorial. */
export const cameraMoveTargets = {
  guide_order: [2736, -2425],
  gudie_serve: [1570, -1610],
  guide_decorate: [1660, -1430],
  guide_lookdish: [1720, -1310],
  guide_packmoney: [2358, -1920],
  guide_drum: [2980, -2862],
  guide_swing: [1470, -780],
  guide_warehouse: [1162, -1775],
  guide_caidi: [703, -850],
  guide_caidi1: [198, -1495],
  guide_xxl: [2065, -3235],
  guide_factory: [2085, -1713],
} as const satisfies Record<string, MapPoint>;

/** Where the restaurant's sounds come from. */
export const soundPosInfo = {
  sleepSound: [2871, -961],
  drumSound: [3027, -2894],
} as const satisfies Record<string, MapPoint>;
