import { AudioMgr } from '#cfw/AudioMgr';
import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { Define } from '#cfw/Define';
import { Env } from '#cfw/Env';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { assets } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GlobalMgr } from '#globals/GlobalMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { CfgBundles } from '#main/CfgBundles';
import { showFirstScene } from '#main/FirstScene';
import { PlatCore } from '#platform/PlatCore';
import type { RewardVideoAddition } from '#platform/PlatformInfo';
import { RewardVideoPlayResult } from '#platform/PlatformUtil';
import { eEventMap } from '../definitions/eEventMap';
import { eGameGlobalEvnet, GameGlobalEventId } from '../definitions/eventIds';
import type { GameMacro } from '../definitions/GameMacro';
import type { CameraMgr } from '../maps/CameraMgr';
import { AtlasMgr } from './AtlasMgr';
import { FirstMutex } from './layers/FirstMutex';
import { MainMutex } from './layers/MainMutex';
import { SecondMutex } from './layers/SecondMutex';
import { PublicTool } from './PublicTool';

/** Seconds after a reward until the week's videos are asked for. */
const countDelay = 1;

/** Seconds in which the player can read why the game ends. */
const noticeTime = 1;

/** What the ground takes of the way to the farm. */
const groundShare = 0.3;

interface BundleLoad {
  bundleName: string;
  percent: number;
  complete: boolean;
}

/** What the host tells of a running video. */
interface VideoProgress {
  scene: string;
  ad_click?: boolean;
  ad_start?: boolean;
  ad_complete?: boolean;
}

/** The root of what is shown over the maps, and the one way to a reward for a video. */
export class NodeMgr extends BaseNoOnLoadMgr {
  static _ins: NodeMgr | undefined;

  static get instance(): NodeMgr {
    NodeMgr._ins ??= new NodeMgr();
    return NodeMgr._ins;
  }

  /** The maps, the screens, and the details over them. */
  readonly mainMutex = new MainMutex();
  readonly firstMutex = new FirstMutex();
  readonly secondMutex = new SecondMutex();
  /** Films the maps; there while a scene with maps is. */
  cameraMgr: CameraMgr | undefined;
  /** Pays for a video that ended while the connection was lost. */
  rewardVideoSuccessCallback: (() => void) | null = null;
  rewardVideoSceneName = '';
  rewardVideoComplete = false;
  /** Who watched it. */
  private viewer = '';

  constructor() {
    super();
    const { EVENTS } = Define;
    this.addCenterEvent(EVENTS.AFRAMEWORK_AD_PROGRESS, (progress) => this.videoRuns(progress));
    this.addCenterEvent(EVENTS.BUTTON_CLICK, () => this.mainMutex.hideWillGuideInfo());
    this.addCenterEvent(GameGlobalEventId, ({ code, uiName }) => {
      if (code === eGameGlobalEvnet.TipMutexClose) this.popupClosed(uiName);
    });
    this.addCenterEvent(EVENTS.BUNDLE_LOAD_START, (load) => this.farmLoads(load, 0));
    this.addCenterEvent(EVENTS.BUNDLE_LOAD_PERCENT, (load) =>
      this.farmLoads(load, load.percent - groundShare),
    );
    this.addCenterEvent(EVENTS.BUNDLE_LOAD_COMPLETE, (load) => this.farmLoaded(load));
  }

  /** The popups that wait behind it may come. */
  private popupClosed(uiName: string): void {
    this.firstMutex.checkPlayNext(uiName);
    this.secondMutex.checkPlayNext(uiName);
  }

  // The way to the farm

  private farmLoads({ bundleName }: BundleLoad, share: number): void {
    if (CfgBundles.isOutDoor(bundleName)) this.mainMutex.showTransMapLoading(share);
  }

  private farmLoaded({ bundleName, complete }: BundleLoad): void {
    if (!CfgBundles.isOutDoor(bundleName)) return;
    if (complete) {
      assets.common.loadFolder(
        'outdoor_images/mapbg',
        () => {},
        () => this.mainMutex.outdoorLoadComplete(),
      );
    } else this.mainMutex.outdoorLoadFailed();
  }

  // Rewarded videos

  /**
   * Pays for a video, which VIPs and the owners of ad tickets needn't watch. `succeeded` asks the server for the reward;
   * the scene is a value of `AdSceneName`, for staff with the id behind it.
   */
  showRewardVideo(
    scene: string,
    kind: GameMacro.RewardVideoType,
    succeeded: (watched?: boolean) => void,
    failed?: (watched: false) => void,
  ): void {
    const pay = (): void => {
      this.countLater();
      succeeded();
    };
    if (gd.player.checkVip()) {
      gd.bag.runVip(scene, pay);
      return;
    }
    if (gd.activity.isSuportAdTick && (gd.bag.inUseTicket || gd.bag.checkUseAdTicket(scene, pay))) {
      Logger.d('ad ticket', scene);
      return;
    }
    gd.trackEvent.adButtonClick(scene);
    PlatCore.instance.platform.setRewardVideo(
      kind,
      scene,
      (result, addition) => this.videoEnded(scene, Number(result), addition, succeeded, failed),
      { stars: gd.player.stars },
    );
  }

  private videoEnded(
    scene: string,
    result: RewardVideoPlayResult,
    addition: RewardVideoAddition | undefined,
    succeeded: (watched: true) => void,
    failed?: (watched: false) => void,
  ): void {
    this.rewardVideoSceneName = scene;
    gd.updata.rewardVideoTransId = addition?.transId;
    if (!addition?.transId && !Env.isPro) GlobalMgr.showToast('没有获取到广告token');
    if (result === RewardVideoPlayResult.Success) {
      this.viewer = gd.player.userId;
      this.rewardVideoSuccessCallback = () => this.pay(scene, succeeded);
      if (NetworkMgr.gameNet.isConnected()) this.payRewardVideo();
      gd.trackEvent.adVideoEnd(scene, this.rewardVideoComplete);
      gd.trackEvent.adVideoRevenue(addition);
      this.rewardVideoComplete = false;
      return;
    }
    if (result === RewardVideoPlayResult.NotReady) GlobalMgr.showGrayToast(i18nMgr.getCfgTxt('adGain0014'));
    failed?.(false);
  }

  private pay(scene: string, succeeded: (watched: true) => void): void {
    gd.updata.sceneWatched(scene);
    if (!PlatCore.instance.platform.isRewardServerVerify()) {
      GlobalMgr.showToast(i18nMgr.getCfgTxt('adGain0013'));
    }
    succeeded(true);
    this.countLater();
  }

  /**
   * Asks for the reward of the last video, unless that is done. After a lost connection and a login the main scene calls
   * it: another player's reward is dropped.
   */
  payRewardVideo(): void {
    const pay = this.rewardVideoSuccessCallback;
    if (!pay) return;
    this.rewardVideoSuccessCallback = null;
    if (this.viewer === gd.player.userId) {
      pay();
      gd.updata.scenePaid(this.rewardVideoSceneName);
    } else gd.updata.clearTransId();
    this.rewardVideoSceneName = '';
  }

  private countLater(): void {
    this.after(countDelay, () => gd.player.sendGetADWeekly());
  }

  private videoRuns({ scene, ad_click, ad_start, ad_complete }: VideoProgress): void {
    if (ad_click) gd.trackEvent.adVideoClick(scene);
    if (ad_start) gd.trackEvent.adVideoStart(scene);
    if (ad_complete) this.rewardVideoComplete = true;
  }

  /** The server knows nothing of the video. */
  showRewardVideoPlayFaild(): void {
    PublicTool.showGameToast('adrewarderr');
  }

  // The way out

  /** Back to the login. */
  logoOutLogin(): void {
    this.emitCenterEvent(eEventMap.onGameEnd);
    AtlasMgr.instance.clearALLFrameRole();
    this.mainMutex.clearAll();
    this.firstMutex.clearAll();
    this.secondMutex.clearAll();
    gd.mapmgr?.clearAllShowItems();
    AudioMgr.instance.stopCurMusic();
    NetworkMgr.gateNet.closeNetwork();
    gd.destroy();
    gd.reinit();
    showFirstScene();
  }

  /** The server closes, or the account plays elsewhere. */
  alertRelogin(): void {
    Logger.d('alertRelogin');
    NetworkMgr.gateNet.reconnect.jumpReconnect();
    GlobalMgr.showGrayToast(GlobalMgr.noticeFreshContent());
    this.after(noticeTime, () => this.logoOutLogin());
  }
}
