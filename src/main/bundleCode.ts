const startCode = () => import('./startCode');

/**
 * The module that brings in the prefabs and scenes of an asset bundle, or its services, by the bundle's folder. Each comes
 * with its bundle, not with the first page; a module that several bundles share is fetched once.
 */
export const bundleCode: Record<string, () => Promise<unknown>> = {
  aframework: startCode,
  globals: startCode,
  loading: startCode,
  aplatform: () => import('#platform/PlatCore'),
  gamescripts: () => import('#game/data/models'),
  'gameres/public': () => import('#game/interface/public.bundle'),
  'gameres/res_maininfo': () => import('#game/interface/bars/bars.bundle'),
  'gameres/ui_public': () => import('#game/interface/uiPublic.bundle'),
  'gameres/addstars': () => import('#game/interface/popups/resources/resources.prefab'),
  'gameres/eqipment': () => import('#game/screens/equipment/equipment.bundle'),
  'gameres/plant': () => import('#game/screens/plant/plant.bundle'),
  'gameres/warehouse': () => import('#game/screens/warehouse/UIWareHouse.prefab'),
  'gameres/decorate': () => import('#game/screens/decorate/decorate.bundle'),
  'gameres/seed': () => import('#game/screens/seed/seed.bundle'),
  'gameres/plot': () => import('#game/screens/story/UIPlot.prefab'),
  'gameres/quickmove': () => import('#game/interface/popups/quickmove/UIQuickMove.prefab'),
  'gameres/guide': () => import('#game/interface/guide/guide.prefab'),
  'gameres/game_hcdxg': () => import('#game/minigames/fruit/UIGameHCDXG.prefab'),
  'gameres/gametips': () => import('#game/interface/popups/tips/UIGameTips.prefab'),
  'gameres/target': () => import('#game/interface/popups/target/UITarget.prefab'),
  'gameres/tipnodes/workshop': () => import('#game/screens/workshop/UIWorkShop.prefab'),
  'gameres/tipnodes/systemInfo': () => import('#game/screens/settings/UISystemInfo.prefab'),
  'gameres/tipnodes/offline': () => import('#game/interface/popups/rewards/UITipOfflineReward.prefab'),
  'gameres/menu': () => import('#game/screens/menu/menu.bundle'),
  'gameres/order': () => import('#game/screens/order/UIOrder.prefab'),
  'gameres/outdoors': () => import('#game/maps/outdoor/views/UIOutDoorLayer.prefab'),
  'gameres/link3': () => import('#game/minigames/link/UILinkView.prefab'),
  'gameres/popular': () => import('#game/screens/popular/PopularView.prefab'),
  'gameres/rank': () => import('#game/minigames/ranks/UIGameRank.prefab'),
  'gameres/restaurant': () => import('#game/restaurant/views/UIRestaurantLayer.prefab'),
  'gameres/res_sceneinit': () => import('#game/restaurant/MainScene.prefab'),
  'gameres/guest': () => import('#game/screens/guest/UIGuest.prefab'),
  'gameres/staff': () => import('#game/screens/staff/staff.bundle'),
  'gameres/xxl': () => import('#game/minigames/match3/UIXXLgameView.prefab'),
};
