import { BaseComponent } from '#cfw/BaseComponent';
import { CusNative } from '#cfw/CusNative';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { frameworkinit } from '#cfw/frameworkinit';
import { Logger } from '#cfw/Logger';
import { NodeFunc } from '#cfw/NodeFunc';
import { clock, engine, type Node, part, prefabsOf, random } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { EventOtherDataId, eEvnetOtherData } from '#game/definitions/eventIds';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { NodeMgr } from '#game/interface/NodeMgr';
import { windows } from '#game/interface/windows';
import { CfgBundles } from '#globals/CfgBundles';
import { GlobalMgr } from '#globals/GlobalMgr';
import { eEventGameNet, MjInitConfig } from '#globals/MjInitConfig';
import { NetLoadingState } from '#globals/popups/UINetLoading';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { PlatCore } from '#platform/PlatCore';
import { askForNewDay, askForRecords, refreshRecords } from './requests';

const { AFRAMEWORK_TIME_NEXTSCROSS } = Define.EVENTS;
const { EnterRequestComplete } = eEvnetOtherData;

/** Milliseconds until the popups of a login, where the channel's videos aren't there at once. */
const popupDelay = 3000;

/** Seconds for which they wait for what windows are made of. */
const longestWait = 3;

/** From so much on the piggy bank is worth a popup. */
const worthTelling = 10_000;

/** The scene of the game itself: it keeps the connection, and drives what everybody needs in each frame. */
export class MainScene extends BaseComponent {
  /** Opens the developers' panel. */
  @part() btn_debug!: Node;

  override onLoad(): void {
    this.enableBackGround = true;
    this.enableForeGrond = true;
    this.enableSUpdate = true;
    CusNative.hideNavigateBar();
    NodeFunc.initCanvasUILayers();
    PlatCore.instance.platform.initRewardVideo({ userid: gd.player.userId });
    gd.trackEvent.init('进入游戏场景');
    GlobalMgr.instance.bindEvents();
    this.binds();
    this.setupUi();
  }

  binds(): void {
    this.hear('NetLoginSuccess', () => this._bindLoginSuccess());
    this.hear(AFRAMEWORK_TIME_NEXTSCROSS, askForNewDay);
    this.hear(eEventMap.roomMapFirstLoadDone, () => this.mapReady());
    this.hearModel(gd.other, EventOtherDataId, ({ code }) => code === EnterRequestComplete && this.welcome());
    this.hearModel(NetworkMgr.gameNet, MjInitConfig.EventNetId, ({ code }) => this.connectionChanged(code));
  }

  setupUi(): void {
    AtlasMgr.instance.setPublicPrefabs(prefabsOf(CfgBundles.BF_Public.dirName));
    this.btn_debug.active = !Env.isPro;
    NodeMgr.instance.mainDebugButton = this.btn_debug;
    const { mainMutex } = NodeMgr.instance;
    mainMutex.showRestaurant();
    mainMutex.showTopTile();
    mainMutex.showBottom();
    mainMutex.showSideTile();
    askForRecords();
    gd.map.outDoor.startWorkState();
    GlobalMgr.isOnLoad = true;
    this.after(random.between(1, 3), () => {
      GlobalMgr.instance.channelSetInfo.request();
      gd.store.initStoreData();
    });
  }

  clickdebug(): void {
    NodeMgr.instance.mainMutex.showDebug();
  }

  /** The map is there: there is something to see behind the loading screen. */
  private mapReady(): void {
    clock.later(random.between(100, 600), () => {
      // The player may be back at the login already.
      if (this.isValid) globalThis.persistRoot?.hideLoading(() => this.opened());
    });
  }

  /** The player sees the restaurant. Purchases that were late are taken up only now: what they bring is to be seen. */
  private opened(): void {
    gd.other.enterRequestSub();
    gd.fee.init();
  }

  /** Everything has arrived: what waits for the player shows itself, unless the tutorial is speaking. */
  private welcome(): void {
    const { platform } = PlatCore.instance;
    clock.later(platform.isHasRewardVideo() ? 0 : popupDelay, () =>
      engine.whenComplete(longestWait, () => this.showPopups()),
    );
  }

  private showPopups(): void {
    if (!this.isValid || !gd.guide.isOver()) return;
    const { firstMutex } = NodeMgr.instance;
    if (gd.activity.isSevenSignEnable() && gd.activity.sevenSign.needTan()) {
      firstMutex.pushMutexNode(windows.UISevenSign);
    }
    if (gd.room.records.offLineReward > worthTelling) firstMutex.pushMutexNode(windows.UITipOfflineReward);
  }

  // The connection

  /** The connection is back: what happened meanwhile is asked for. */
  _bindLoginSuccess(): void {
    GlobalMgr.instance.showNetLoading(NetLoadingState.Success);
    refreshRecords();
  }

  private connectionChanged(code: eEventGameNet): void {
    const { instance } = GlobalMgr;
    const { reconnect } = NetworkMgr.gateNet;
    const ask = (): void => GlobalMgr.netOnClose(() => this._transOutLogin());
    if (code === eEventGameNet.ExitGameNet) {
      instance.hideNetLoading();
      ask();
    } else if (reconnect.isReconnectValid()) {
      instance.netLoadingBindFaild(ask);
      instance.showNetLoading(NetLoadingState.Faild);
    } else if (reconnect.isReconnecting()) instance.showNetLoading(NetLoadingState.Reconnecting);
  }

  /** Logs in again in place. */
  _transOutLogin(): void {
    NetworkMgr.gateNet.loginReconnect();
  }

  override enterForeground({ distime }: { distime: number }): void {
    Logger.d('mainscene 返回前台', NetworkMgr.gameNet.isClosed(), distime);
    NetworkMgr.gameNet.c_enterForeground(distime);
    GlobalMgr.nativeStartApp();
  }

  override enterBackground(): void {
    Logger.d('mainscene 切入后台');
  }

  // Time

  override scheduleUpdate(): void {
    GlobalMgr.instance.channelSetInfo.c_scheduleUpdate();
  }

  override update(dt: number): void {
    frameworkinit.globalSchduleUpdate(dt);
    super.update(dt);
  }

  override onDisable(): void {
    super.onDisable();
    NodeFunc.clearCanvas();
  }
}
