/** x and y on a map in pixels, from its top left corner: y runs down into the negative. */
export type MapPoint = readonly [x: number, y: number];

/** Where the camera goes by quick-move number. Number 4 is only a stand-in for the workshop's own place. */
export const quickMoveTargets: readonly MapPoint[] = [
  [650, -900],
  [2000, -2750],
  [3200, -1800],
  [2400, -1000],
  [2080, -1900],
  [1730, -1026],
  [3580, -811],
  [1805, -2023],
  [2545, -2416],
  [3531, -1855],
  [800, -900],
  [1672, -1572],
  [2900, -1000],
  [1100, -1600],
  [3150, -2300],
  [1450, -2300],
  [3100, -500],
  [1500, -400],
  [2100, -2950],
  [2930, -2820],
  [2420, -2416],
  [1600, -1750],
  [1470, -780],
  [360, -1500],
  [1400, -2560],
  [1960, -2818],
  [2242, -2832],
  [3000, -1300],
  [2700, -1100],
  [550, -1600],
];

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
