/** The outdoor map's layers, from the back to the front. */
export enum eCuOutdoorLayer {
  Dec_spine_1 = 0,
  Dec_atlas_1 = 1,
  Dec_image_1 = 2,
  Dec_public_atlas_1 = 3,
  Farm = 5,
  Dec_atlas_2 = 8,
  Blocks = 10,
  FishPond = 12,
  Factory = 14,
  WareHouse = 16,
  NpcRole = 18,
  Dec_atlas_3 = 19,
  Dec_public_atlas_2 = 20,
  VisitRole = 26,
  Top = 30,
  Over = 31,
}
