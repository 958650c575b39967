/*
 * Gives the data hub a maker for each of its models, which ties the hub to the concrete classes in
 * one place. Importing it only stores the functions; a model comes into being when its maker is
 * called. The models reach one another through `gd`, not through arguments, so a constructor may
 * count only on members made before it.
 */
import { MapDataCenter } from '#game/maps/MapDataCenter';
import { mapMgr } from '#game/maps/mapMgr';
import { MiniGameMgr } from '#game/minigames/MiniGameMgr';
import { LevelModel } from '#game/minigames/match3/LevelModel';
import { FeeData } from '#game/payments/FeeData';
import { RoomData } from '#game/restaurant/RoomData';
import { AchiveMgr } from '#game/restaurant/tasks/AchiveMgr';
import { TaskMgr } from '#game/restaurant/tasks/TaskMgr';
import { ActivityData } from './activity/ActivityData';
import { BagData } from './bag/BagData';
import { ConfigMgr } from './config/ConfigMgr';
import { gd } from './DataDrive';
import { DataServerCenter } from './DataServerCenter';
import { DebugInfo } from './DebugInfo';
import { GuideData } from './guide/GuideData';
import { GuideDataMgr } from './guide/GuideDataMgr';
import { MailData } from './MailData';
import { OtherData } from './OtherData';
import { PlayerData } from './player/PlayerData';
import { RankData } from './RankData';
import { StoreData } from './StoreData';
import { SysLocalData } from './SysLocalData';
import { Trackevent } from './Trackevent';
import { UpData } from './UpData';

/**
 * Each maker has to return the type of the member it is named after. The keys are optional, so a
 * forgotten maker goes unreported by the compiler.
 */
type Makers = { [Name in keyof typeof gd]?: () => (typeof gd)[Name] };

/** The data hub's members in the order in which they are made. Whoever starts the game imports this file. */
gd.makers = {
  // Object keys keep the order in which they are written, so moving a line here changes the order
  // of creation.
  serverCenter: () => new DataServerCenter(),
  guide: () => new GuideData(),
  guidemgr: () => new GuideDataMgr(),
  syslocal: () => new SysLocalData(),
  player: () => new PlayerData(),
  bag: () => new BagData(),
  store: () => new StoreData(),
  rank: () => new RankData(),
  mail: () => new MailData(),
  activity: () => new ActivityData(),
  other: () => new OtherData(),
  map: () => new MapDataCenter(),
  room: () => new RoomData(),
  // Hands over the shared instance instead of a new one, as mapmgr does below, so the hub and
  // direct users of the class see the same object.
  config: () => ConfigMgr.i,
  debug: () => new DebugInfo(),
  xxlData: () => new LevelModel(),
  task: () => new TaskMgr(),
  achive: () => new AchiveMgr(),
  miniGame: () => new MiniGameMgr(),
  trackEvent: () => new Trackevent(),
  updata: () => new UpData(),
  fee: () => new FeeData(),
  mapmgr: () => mapMgr.inst,
} satisfies Makers;
