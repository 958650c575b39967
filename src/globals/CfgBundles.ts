/** How much of a bundle a load brings in. */
export enum BundleLoadKind {
  AllLoad = 0,
  Preload = 1,
  Load = 2,
  Jump = 3,
}

/** What the game knows of one of its asset bundles. */
export interface BundleInfo {
  /** The folder by which the engine finds the bundle. */
  dirName: string;
  /** The name by which windows and loaders know it. */
  bundleName: string;
  /** A title for people. */
  modelName: string;
  /** A scene that a full load brings in too. */
  sceneName?: string;
  loadType: BundleLoadKind;
  /** The folders in it that a full load brings in, in this order. */
  dirs: readonly string[];
}

/** A bundle bears the name of its folder. */
function bundle(dirName: string, ...dirs: string[]): BundleInfo {
  const bundleName = dirName.slice(dirName.lastIndexOf('/') + 1);
  return { dirName, bundleName, modelName: bundleName, loadType: BundleLoadKind.AllLoad, dirs };
}

/** The asset bundles of the game. The code that comes with one is the module of its name in `src/main/bundles`. */
export class CfgBundles {
  static readonly BF_Platform = { ...bundle('aplatform', 'all'), modelName: '平台信息' };
  static readonly BF_Configs = { ...bundle('firstscene/config', 'all'), modelName: '配置文件' };
  static readonly BF_GameScripts = { ...bundle('gamescripts', 'gamedatas'), modelName: '注册脚本信息' };
  static readonly BF_SceneInit = {
    ...bundle('gameres/res_sceneinit', 'bgmax'),
    modelName: '场景初始包',
    sceneName: 'mainscene',
  };
  static readonly BF_UIPublic = bundle('gameres/ui_public', 'textures');
  static readonly BF_Public = bundle('gameres/public', 'bgmax', 'textures', 'prefabs');
  static readonly BF_MainInfo = {
    ...bundle('gameres/res_maininfo', 'bgmax', 'textures', 'prefabs'),
    modelName: 'maininfo',
  };

  static readonly BF_Farm = bundle('gameres/farm', 'textures', 'prefabs');
  static readonly BF_Restaurant = bundle('gameres/restaurant', 'textures', 'prefabs', 'bgmax');
  static readonly BF_Outdoors = bundle('gameres/outdoors', 'crops_1', 'crops_2', 'land', 'prefabs');
  static readonly BF_Bag = bundle('gameres/bag', 'textures', 'prefabs');
  static readonly BF_WareHouse = bundle('gameres/warehouse', 'textures', 'prefabs');
  static readonly BF_Staff = bundle('gameres/staff', 'textures', 'prefabs');
  static readonly BF_Plant = bundle('gameres/plant', 'textures', 'prefabs');
  static readonly BF_Eqipment = bundle('gameres/eqipment', 'textures', 'prefabs');
  static readonly BF_Menu = bundle('gameres/menu', 'textures', 'prefabs');
  static readonly BF_Order = bundle('gameres/order', 'textures', 'prefabs');
  static readonly BF_Buffet = bundle('gameres/buffet', 'textures', 'prefabs');
  static readonly BF_XXL_GAME = bundle('gameres/xxl', 'textures', 'prefabs');
  static readonly BF_Link_GAME = bundle('gameres/link3', 'textures', 'prefabs');
  static readonly BF_SHAKE_EVENT = bundle('gameres/shake_event', 'textures', 'prefabs');
  static readonly BF_Popular = bundle('gameres/popular', 'textures', 'prefabs');
  static readonly BF_TraderUI = bundle('gameres/traderUI', 'textures', 'prefabs');
  static readonly BF_KobuMoney = bundle('gameres/kobuMoney', 'textures', 'prefabs');
  static readonly BF_DrinkPro = bundle('gameres/drinkPro', 'textures', 'prefabs');
  static readonly BF_TipNodes_Offline = bundle('gameres/tipnodes/offline', 'textures', 'prefabs');
  static readonly BF_TipNodes_systemInfo = bundle(
    'gameres/tipnodes/systemInfo',
    'bgmax',
    'textures',
    'prefabs',
  );
  static readonly BF_TipNodes_workshop = bundle('gameres/tipnodes/workshop', 'bgmax', 'textures', 'prefabs');
  static readonly BF_Guest = bundle('gameres/guest', 'textures', 'prefabs');
  static readonly BF_Task = bundle('gameres/task', 'textures', 'prefabs');
  static readonly BF_Draw = bundle('gameres/draw', 'textures', 'prefabs');
  static readonly BF_Seed = bundle('gameres/seed', 'textures', 'prefabs');
  static readonly BF_GuideInfo = bundle('gameres/guide', 'bgmax', 'textures', 'prefabs');
  static readonly BF_Game_HCDXG = bundle('gameres/game_hcdxg', 'textures', 'scripts', 'prefabs');
  static readonly BF_Store = bundle('gameres/store', 'textures', 'prefabs');
  static readonly BF_BigPack = bundle('gameres/bigPack', 'textures', 'prefabs');
  static readonly BF_Plot = bundle('gameres/plot', 'prefabs');
  static readonly BF_Rank = bundle('gameres/rank', 'prefabs');
  static readonly BF_GameTips = bundle('gameres/gametips', 'prefabs');
  static readonly BF_QuickMove = bundle('gameres/quickmove', 'prefabs');
  static readonly BF_Target = bundle('gameres/target', 'prefabs');
  static readonly BF_AddStars = bundle('gameres/addstars', 'prefabs');
  static readonly BF_Mail = bundle('gameres/mail', 'prefabs');
  static readonly BF_SevenSign = bundle('gameres/sevensign', 'prefabs');
  static readonly BF_Decorate = bundle('gameres/decorate', 'prefabs');
  static readonly BF_ExchangeCode = bundle('gameres/exchangeCode', 'prefabs');
  static readonly BF_ActivityCentre = bundle('gameres/actitycentre', 'prefabs');
  static readonly BF_FirstRecharge = bundle('gameres/firstRecharge', 'textures', 'prefabs');
  static readonly BF_Privilege = bundle('gameres/privilege', 'prefabs');
  static readonly BF_KobuTV = bundle('gameres/kobuTV', 'prefabs');
  static readonly BF_Activity_nationalday = bundle(
    'gameres/activity_model/nationalday',
    'bgmax',
    'textures',
    'prefabs',
  );
  static readonly BF_Research = bundle('gameres/research', 'prefabs');

  /** All bundles, in the order in which they stand here. */
  static readonly all: readonly BundleInfo[] = Object.values(CfgBundles);

  /** What the loading screen loads before the login, one after another. */
  static readonly firstLoad: readonly BundleInfo[] = [
    CfgBundles.BF_Platform,
    CfgBundles.BF_Configs,
    CfgBundles.BF_GameScripts,
    CfgBundles.BF_SceneInit,
    CfgBundles.BF_UIPublic,
    CfgBundles.BF_Public,
    CfgBundles.BF_MainInfo,
    CfgBundles.BF_Restaurant,
  ];

  /** What it makes known for later: the rest, and the map that players come back to. */
  static readonly registration = CfgBundles.all.filter(
    (info) => info === CfgBundles.BF_Restaurant || !CfgBundles.firstLoad.includes(info),
  );

  /** Whether the bundle holds one of the two maps. */
  static isMainBundle(bundleName: string): boolean {
    return CfgBundles.isOutDoor(bundleName) || CfgBundles.isRestaurant(bundleName);
  }

  static isOutDoor(bundleName: string): boolean {
    return bundleName === CfgBundles.BF_Outdoors.bundleName;
  }

  static isRestaurant(bundleName: string): boolean {
    return bundleName === CfgBundles.BF_Restaurant.bundleName;
  }
}
