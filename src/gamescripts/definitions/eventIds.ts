/**
 * Events that carry a `code`, each id with its codes. Most travel on the listener list of the model that sends them,
 * `GameGlobalEventId`, `CameraReset` and `EventMainInfoId` on the event centre.
 */

export const GameGlobalEventId = 'event_game_global_0';

export enum eGameGlobalEvnet {
  CameraReset = 0,
  /** A popup closed: `uiName`. */
  TipMutexClose = 1,
  GuideStep = 2,
  /** A step of an optional line: `guideobj`. */
  GuideStepNew = 3,
  GuideStepUIHide = 4,
  GetRewards = 5,
}

export const GlobalEventIds = {
  /** A map is ready: `width`, `height` and `cameraPoint`. */
  CameraReset: 'event_camera_reset_1',
} as const;

export const EventPlayerDataId = 'event_plaer_data_2';

export enum eEventPlayerData {
  Gold = 1,
  Diamond = 2,
  Star = 3,
  ChnageHeadName = 4,
}

export const EventMapManagerId = 'event_map_mgr_3';

export enum eEventMapMgr {
  CameraMove = 1,
  LandStaticBlockFresh = 2,
  CameraQuickMove = 3,
}

export const EventMapOutDoorId = 'event_map_outdoor_4';

export enum eEventMapOutDoor {
  FreshOutDoor = 0,
  FreshBlockInfo = 1,
  UnlockBlock = 2,
  GainNpcTask = 3,
  GainNpcTaskReset = 4,
  GainOperator = 5,
  SendNpcMove = 6,
  FactoryNpcMove = 7,
}

export const EventOtherDataId = 'event_other_data_5';

/** Mutual aid, and the first requests after the login. */
export enum eEvnetOtherData {
  OfflineRewardTip = 0,
  OfflineRewardRecv = 1,
  MutualRewardTip = 2,
  MutualRewardRecv = 3,
  EnterRequestComplete = 4,
}

/** Without codes. */
export const EventDebugInfoId = 'event_game_global_6';

export const EventMainInfoId = 'event_maininfo_9';

export enum eEventMianInfo {
  FreshNowPos = 0,
}

export const EventWorkShopId = 'event_workshop_10';

export enum eEventWorkShop {
  FreshInfo = 0,
  SetFactory = 1,
}

export const EventMiniGameId = 'event_minigame_11';

export enum eEventMiniGame {
  Merge2_FreshRewards = 0,
  Merge2_StartGame = 1,
}
