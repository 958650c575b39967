import { AudioMgr } from '#cfw/AudioMgr';
import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { Define } from '#cfw/Define';
import type { BundleLoad } from '#cfw/frameworkEvents';
import { Logger } from '#cfw/Logger';
import type { PbRemoteSprite } from '#cfw/PbRemoteSprite';
import { PoolMgr } from '#cfw/PoolMgr';
import { assets, type Node, type Picture, scenesOf, showScene } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import type { GameMacro } from '#game/definitions/GameMacro';
import type { CameraMgr } from '#game/maps/CameraMgr';
import { CfgBundles } from '#globals/CfgBundles';
import { GlobalMgr } from '#globals/GlobalMgr';
import { NetworkMgr } from '#loading/network/NetworkMgr';
import { AtlasMgr } from './AtlasMgr';
import { builtInHead, showHead } from './heads';
import { FirstMutex } from './layers/FirstMutex';
import { MainMutex } from './layers/MainMutex';
import { SecondMutex } from './layers/SecondMutex';
import { PublicTool } from './PublicTool';
import { RewardVideos } from './RewardVideos';

/** Seconds in which the player can read why the game ends. */
const noticeTime = 1;

/** What the ground takes of the way to the farm. */
const groundShare = 0.3;
/** Seconds in which it is laid out behind the curtain. */
const groundTime = 0.2;

/** The root of what is shown over the maps, and the one way to a reward for a video. */
export class NodeMgr extends BaseNoOnLoadMgr {
  static _ins: NodeMgr | undefined;

  static get instance(): NodeMgr {
    NodeMgr._ins ??= new NodeMgr();
    return NodeMgr._ins;
  }

  /** The maps, the screens, and the details over them. */
  readonly mainMutex = new MainMutex(this);
  readonly firstMutex = new FirstMutex();
  readonly secondMutex = new SecondMutex();
  /** Films the maps; there while a scene with maps is. */
  cameraMgr: CameraMgr | undefined;
  /** Opens the testers' panel; the main scene has it. */
  mainDebugButton: Node | undefined;
  /** The same of the merging game, which hides its own. */
  hideHxdxgDebugButton = false;
  private readonly videos = new RewardVideos();

  constructor() {
    super();
    const { EVENTS } = Define;
    this.addCenterEvent(EVENTS.BUTTON_CLICK, () => this.mainMutex.hideWillGuideInfo());
    this.addCenterEvent(GameGlobalEventId, (news) => {
      if (news.code === eGameGlobalEvnet.TipMutexClose) this.popupClosed(news.uiName);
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

  /** Closes the popup of each layer, unless a step of the tutorial points into it. */
  closePopups([first, second]: readonly string[] = []): void {
    if (this.firstMutex.currUIName !== first) this.firstMutex.hideMutextNode();
    if (this.secondMutex.currUIName !== second) this.secondMutex.hideMutextNode();
  }

  // The way to the farm

  private farmLoads({ bundleName }: BundleLoad, share: number): void {
    if (CfgBundles.isOutDoor(bundleName)) this.mainMutex.outdoorLoads(share);
  }

  private farmLoaded({ bundleName, complete }: BundleLoad): void {
    if (!CfgBundles.isOutDoor(bundleName)) return;
    if (complete) {
      this.after(groundTime, () => this.mainMutex.outdoorLoadComplete());
      // What isn't to be seen yet comes while the player looks around.
      for (const path of assets.common.paths('outdoor_images')) assets.common.prepare(path, () => {});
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
    this.videos.show(scene, kind, succeeded, failed);
  }

  /** The connection is back, or the player has logged in again: what was watched meanwhile is paid for. */
  payRewardVideo(): void {
    this.videos.payAll();
  }

  /** The server knows nothing of the video. */
  showRewardVideoPlayFaild(): void {
    PublicTool.showGameToast('adrewarderr');
  }

  // Heads

  /** A built-in head by its id, "default:" and a name. */
  getServerDefaultHeadSprf(id: string): Picture | undefined {
    return builtInHead(id);
  }

  /** Shows a player's head on the sprite of the last time, or on a new one below `parent`. */
  loadHeadImage(address: string, last: PbRemoteSprite | undefined, parent: Node): PbRemoteSprite | undefined {
    return showHead(address, last ?? PoolMgr.instance.getRemoteSprite(parent));
  }

  // Testers

  /** The player wants the screen without the testers' buttons. */
  transDebugButton(): void {
    if (this.mainDebugButton?.isValid) this.mainDebugButton.active = false;
    this.hideHxdxgDebugButton = true;
  }

  // The way out

  /** Back to the login. */
  logoOutLogin(): void {
    this.cancel(this.logoOutLogin);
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
    showScene(scenesOf('main').get(Define.SCENE_NAME.FIRST)!);
  }

  /** The server closes, or the account plays elsewhere. */
  alertRelogin(): void {
    Logger.d('alertRelogin');
    NetworkMgr.gateNet.reconnect.jumpReconnect();
    GlobalMgr.showGrayToast(GlobalMgr.noticeFreshContent());
    this.after(noticeTime, this.logoOutLogin);
  }
}
