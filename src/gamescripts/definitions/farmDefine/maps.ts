/** `mapType` of the `position` and `location` tables. */
export enum mapModelType {
  /** Outdoors. */
  farm = 1,
  /** The restaurant. */
  room = 2,
}

/** What a grid cell is. Roles walk on `null` and `shelter`. */
export enum farmMapGridType {
  null = 1,
  noWalk = 2,
  /** Taken by a building. */
  buildTake = 3,
  /** Behind scenery: who stands here is drawn half transparent. */
  shelter = 4,
}

/** Where a figure looks, and the side of a seat. */
export enum forwardEnum {
  forward = 1,
  behind = 2,
  left = 3,
  right = 4,
}

/** Paths laid out in the restaurant. */
export enum MapPathKeyName {
  /** Out from the buffet and from the line. */
  outPath1 = 'outPath1',
  /** Out from most tables. */
  outPath2 = 'outPath2',
  /** Out from the two-seat tables 20001 to 20006. */
  outPath3 = 'outPath3',
  traderGetInPath = 'traderGetInPath',
  traderGetOutPath = 'traderGetOutPath',
}

/** Where a dish is drawn. */
export enum dishShowFromType {
  foodTable = 1,
  waiterHand = 2,
  guestTable = 3,
}

export enum mapEffectType {
  facilityLevelUp = 1,
  roleHire = 2,
}

export enum mapDecorateType {
  normal = 1,
  edit = 2,
}

export enum mapSpineId {
  lantern1 = 1,
  lantern2 = 2,
  lantern3 = 3,
  lantern4 = 4,
}

/** Animations of scene decorations. */
export enum mapSpinePath {
  ani1 = 'spines_new/fa_4_7_1',
  ani2 = 'spines/public/qita_zhaopai_denglong',
  ani3 = 'spines/public/ss_deng',
  ani4 = 'spines/public/zizhudiancan_1',
  ani5 = 'spines/public/sleeping_dog',
}
