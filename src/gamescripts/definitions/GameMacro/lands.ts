/** The four lands, as the goods name them: `farmType` of `package`. */
export enum FarmType {
  VegeField = 1,
  Fruit = 2,
  FishPond = 3,
  Poultry = 4,
}

/** The four lands. */
export enum LandIds {
  /** The vegetable field. */
  Caidi1 = 1,
  /** The orchard. */
  Guoyuan = 2,
  /** The fish pond. */
  Yutang = 3,
  /** The pasture. */
  Yangzhichang = 4,
}

/** Whether what grows on the land moves about. */
export const isLandMove = (land: LandIds): boolean =>
  land === LandIds.Yutang || land === LandIds.Yangzhichang;
