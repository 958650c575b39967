import { EventCenter } from '#cfw/EventCenter';
import { Logger } from '#cfw/Logger';
import type { MapDataCenter } from '#game/maps/MapDataCenter';
import type { mapMgr } from '#game/maps/mapMgr';
import type { MiniGameMgr } from '#game/minigames/MiniGameMgr';
import type { LevelModel } from '#game/minigames/match3/LevelModel';
import type { FeeData } from '#game/payments/FeeData';
import type { RoomData } from '#game/restaurant/RoomData';
import type { AchiveMgr } from '#game/restaurant/tasks/AchiveMgr';
import type { TaskMgr } from '#game/restaurant/tasks/TaskMgr';
import type { ActivityData } from './activity/ActivityData';
import type { BagData } from './bag/BagData';
import type { ConfigMgr } from './config/ConfigMgr';
import type { DataServerCenter } from './DataServerCenter';
import type { DebugInfo } from './DebugInfo';
import type { GuideData } from './guide/GuideData';
import type { GuideDataMgr } from './guide/GuideDataMgr';
import type { MailData } from './MailData';
import type { OtherData } from './OtherData';
import type { PlayerData } from './player/PlayerData';
import type { RankData } from './RankData';
import type { StoreData } from './StoreData';
import type { SysLocalData } from './SysLocalData';
import type { Trackevent } from './Trackevent';
import type { UpData } from './UpData';
import { WebControl } from './WebControl';

/**
 * The data hub: the one place from which everybody reaches the game's models.
 *
 * Every model imports this file, so it imports none of them: it knows their types, and `models.ts` brings their classes.
 */
export class gd {
  static debug: DebugInfo;
  static serverCenter: DataServerCenter | undefined;
  static guide: GuideData;
  static guidemgr: GuideDataMgr;
  static syslocal: SysLocalData;
  static player: PlayerData;
  static bag: BagData;
  static store: StoreData;
  static rank: RankData;
  static mail: MailData;
  static activity: ActivityData;
  static other: OtherData;
  static map: MapDataCenter;
  static room: RoomData;
  static xxlData: LevelModel;
  static task: TaskMgr;
  static achive: AchiveMgr;
  static miniGame: MiniGameMgr;
  static trackEvent: Trackevent;
  static updata: UpData;
  static fee: FeeData;
  static config: ConfigMgr;
  static mapmgr: mapMgr | null = null;
  /** First answers of a login that haven't come yet. */
  static stepCount = 0;

  /** How each member is made, in the order of the game's start. */
  static makers: Partial<Record<string, () => unknown>> = {};

  /** Once in a run, when the first bundles are there. */
  static init(): void {
    Logger.d('初始化 gd init !!!');
    gd.make(Object.keys(gd.makers));
    WebControl.startInit();
  }

  private static make(names: readonly string[]): void {
    for (const name of names) Object.assign(gd, { [name]: gd.makers[name]!() });
  }

  /** The player leaves. `reinit` follows at once. */
  static destroy(): void {
    const { bag, store, rank, mail, activity, other, room, miniGame, task, achive } = gd;
    const leaving = [gd.map.outDoor, bag, store, rank, mail, activity, other, room, miniGame, task, achive];
    for (const model of leaving) model.comdestroy();
    gd.player.purse.clearLockMap();
    for (const name of ['map', 'bag', 'other', 'room', 'store', 'rank', 'xxlData', 'task', 'miniGame']) {
      Object.assign(gd, { [name]: null });
    }
    gd.stepCount = 0;
  }

  /** New models for the next login. The player, the tutorial, the settings and the tables stay. */
  static reinit(): void {
    gd.make(['bag', 'store', 'rank', 'other', 'room', 'mail', 'activity']);
    gd.room.reLogin();
    gd.make(['xxlData', 'task', 'achive', 'miniGame', 'map']);
    gd.player.purse.clearLockMap();
    WebControl.startInit();
  }

  /** One of the first answers has come and is stored. With the last one the game begins. */
  static addStep(): void {
    gd.stepCount -= 1;
    if (gd.stepCount === 0) EventCenter.instance.emit('LoginEnter');
  }
}

declare global {
  /** For code that is there before the bundle "gamescripts". */
  var w_gd: typeof gd | undefined;
}
globalThis.w_gd = gd;
