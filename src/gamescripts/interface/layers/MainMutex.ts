/*
 * Moves the player between restaurant and farm behind a curtain, lays bars and tutorial overlays
 * over the maps, and opens mini-games on the persistent root. A trip first sets the wanted map in
 * mapmgr, then shows windows whose callbacks carry it on. Since the player can turn round
 * meanwhile, late callbacks compare the wanted map or the count of missing farm parts before they
 * act. Mini-games hide the bars and the current map on opening, and bring them back on leaving.
 */
import { AssetMgr } from '#cfw/AssetMgr';
import type { BaseNode } from '#cfw/BaseNode';
import { EventCenter } from '#cfw/EventCenter';
import { Logger } from '#cfw/Logger';
import { MutexNode } from '#cfw/MutexNode';
import type { WindowRecord } from '#cfw/windowRecord';
import { engine, type Point } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { GuideDataBase } from '#game/data/guide/GuideDataBase';
import type { Prize } from '#game/data/player/Lotteries';
import type { eRankType } from '#game/definitions/eRankType';
import { eGameGlobalEvnet, GameGlobalEventId } from '#game/definitions/eventIds';
import { mapModelType, QuickMove } from '#game/definitions/farmDefine';
import type { GuideStepParam } from '#game/interface/guide/GuideStepParam';
import type { ImportPointParam } from '#game/interface/guide/UIImportShow';
import type { NodeMgr } from '#game/interface/NodeMgr';
import { pointer } from '#game/interface/navigation/pointer';
import { PublicTool } from '#game/interface/PublicTool';
import type { RewardAdQueryParam } from '#game/interface/popups/ads/UIRewardAdQuery';
import type { DialogParam } from '#game/interface/popups/dialog/DialogUI';
import { windows } from '#game/interface/windows';
import { Flights } from './Flights';
import { RootWindows } from './RootWindows';

/**
 * Which map's window has arrived last. None holds before the first map and again after clearAll.
 */
export enum MapShown {
  None = 0,
  Restaurant = 1,
  Outdoor = 2,
}

/** Seconds for which the curtain waits for pictures. */
const longestWait = 3;

/** A window of this layer: it takes nobody else's place. */
const beside = { mutex: false, uiLayer: true };

/** The maps with what always lies over them, the tutorial, and the mini-games. */
export class MainMutex extends MutexNode {
  /**
   * Changes only when a map's window arrives, while mapType in mapmgr changes as soon as a trip is
   * asked for. During a trip the two differ, so use this one for what is on screen and mapType for
   * where the player is heading.
   */
  m_currUIType = MapShown.None;
  isInHCDXG = false;
  isInXXL = false;
  isInLink = false;

  readonly flights: Flights;
  private readonly rootWindows = new RootWindows(this);
  /** What is still missing until the farm can be played, and what is to be done then. */
  private outdoorMissing = 0;
  private outdoorDone: (() => void) | undefined;

  constructor(private readonly root: Pick<NodeMgr, 'cameraMgr' | 'closePopups'>) {
    super();
    this.flights = new Flights(this, root);
  }

  get isOutDoor(): boolean {
    return this.m_currUIType === MapShown.Outdoor;
  }
  get isRestaurant(): boolean {
    return this.m_currUIType === MapShown.Restaurant;
  }

  // Maps

  showRestaurant(cameraPoint = QuickMove.reception, then?: () => void): void {
    // The wanted map is set and the farm forgotten before anything is shown, so farm callbacks
    // that are still under way find nothing left to do.
    gd.mapmgr!.intoMap(mapModelType.room);
    this.forgetFarm();
    if (this.m_currUIType === MapShown.None) {
      this.openRestaurant(cameraPoint, then);
      return;
    }
    this.throughCurtain(windows.UIOutDoorLayer, () => {
      // The player may have turned round.
      if (gd.mapmgr!.mapType === mapModelType.room) this.openRestaurant(cameraPoint, then);
    });
  }

  showRestaurantCallBackFunc(then: () => void): void {
    this.showRestaurant(QuickMove.kitchen, then);
  }

  private openRestaurant(cameraPoint: number, then?: () => void): void {
    this.showUI({
      type: windows.UIRestaurantLayer,
      mutex: false,
      // `then` runs as soon as the window has appeared and the camera stands, without waiting for
      // pictures. On the farm it waits for them.
      laterShowFunc: (map) => {
        this.m_currUIType = MapShown.Restaurant;
        map.resetCamera(cameraPoint);
        this.whenFurnished(() => {
          // While the pictures were awaited the player may have set out for the farm, whose trip
          // uses the same curtain. Hiding it then would uncover an unfinished map.
          if (gd.mapmgr!.mapType === mapModelType.room) this.hideTransMapLoading();
        });
        then?.();
      },
    });
  }

  /** Nothing on the map lacks its picture. The ground comes a frame after the camera. */
  private whenFurnished(then: () => void): void {
    // The wait starts a frame late, because pictures of ground not yet laid couldn't be counted as
    // missing. After longestWait it is meant to end even if some haven't come.
    this.after(0, () => engine.whenComplete(longestWait, then));
  }

  showMapOutDoors(cameraPoint: number, then?: () => void): void {
    gd.mapmgr!.intoMap(mapModelType.farm);
    // The map itself, and its ground, which comes with the bundle.
    const isLoaded = AssetMgr.instance.bundleObject(windows.UIOutDoorLayer.bundleName)?.isAllLoaded();
    // An unloaded or unknown bundle gives 2: the window and outdoorLoadComplete must both report,
    // in either order. With a loaded bundle it is 1, and the window's arrival is enough.
    this.outdoorMissing = isLoaded ? 1 : 2;
    this.outdoorDone = then;
    // The restaurant is hidden only once the curtain has appeared, so the player doesn't see the
    // change.
    this.showTransMapLoading(0, () => {
      this.hideUI(windows.UIRestaurantLayer);
      this.showUI({
        type: windows.UIOutDoorLayer,
        mutex: false,
        // The type is set and loading begun before laterShowFunc reports the arrival. From here on
        // a failed load finds isOutDoor true.
        afterShowFunc: (map) => {
          this.m_currUIType = MapShown.Outdoor;
          map.initLoad(cameraPoint);
        },
        laterShowFunc: () => this.outdoorArrived(),
      });
    });
  }

  showMapOutDoorsCallBackFunc(then: () => void): void {
    this.showMapOutDoors(QuickMove.field, then);
  }

  /** The farm's pictures are on their way. */
  outdoorLoads(share: number): void {
    // Without the check, progress that comes in after the trip was given up would open the curtain
    // again, since showTransMapLoading also shows it.
    if (this.outdoorMissing > 0) this.showTransMapLoading(share);
  }

  /** The farm's pictures are there. */
  outdoorLoadComplete(): void {
    this.outdoorArrived();
  }

  private outdoorArrived(): void {
    // From 2 the first report only counts down to 1, and the second starts the wait for pictures.
    // The last part isn't subtracted here: the count stays at 1 during that wait, so the trip can
    // still fail or be forgotten.
    if (this.outdoorMissing > 1) this.outdoorMissing -= 1;
    else this.whenFurnished(() => this.openFarm());
  }

  private openFarm(): void {
    // Zero means that the farm is already open or that the trip was forgotten during the wait, so
    // a second call does no harm.
    if (this.outdoorMissing === 0) return;
    this.outdoorMissing = 0;
    this.hideTransMapLoading();
    this.getUI(windows.UIOutDoorLayer)?.loadComplete();
    const then = this.outdoorDone;
    // Cleared before the call, because the callback may itself start a new trip and store its own
    // callback here.
    this.outdoorDone = undefined;
    then?.();
  }

  /** The farm doesn't come: the player stays where there is something to see. */
  outdoorLoadFailed(): void {
    // A failure matters only while somebody waits for the farm. Once it is open or given up, the
    // message is ignored.
    if (this.outdoorMissing === 0) return;
    this.forgetFarm();
    this.hideTransMapLoading();
    // The farm's window is already up, so the player stays on it and only the curtain goes.
    // Otherwise mapType, which showMapOutDoors has already switched to the farm, must be set back
    // before the restaurant opens.
    if (this.isOutDoor) return;
    PublicTool.showGameToast('toast_farm_lost');
    gd.mapmgr!.intoMap(mapModelType.room);
    this.openRestaurant(QuickMove.reception);
  }

  /** Nobody waits for it any more. */
  private forgetFarm(): void {
    this.outdoorMissing = 0;
    this.outdoorDone = undefined;
  }

  /**
   * Throws the farm's window away, whereas the way back to the restaurant only hides it. The
   * flights' pools go with it.
   */
  destroyMapOutDoors(): void {
    this.destroyNode(windows.UIOutDoorLayer);
    this.flights.clearFlights();
  }

  setMapOutdoorTempActive(active: boolean): void {
    this.getUI(windows.UIOutDoorLayer)?.tempSetActive(active);
  }
  setMapRoomTempActive(active: boolean): void {
    this.getUI(windows.UIRestaurantLayer)?.tempSetActive(active);
  }

  // The curtain between the maps

  showTransMapLoading(share: number, then?: () => void): void {
    this.showUI({
      type: windows.UITransMapLoading,
      ...beside,
      laterShowFunc: (curtain) => {
        curtain.setPercent(share);
        then?.();
      },
    });
  }

  /** The old map stays until the curtain hides it. */
  private throughCurtain(old: WindowRecord, then: () => void): void {
    this.showUI({
      type: windows.UITransMapLoading,
      ...beside,
      laterShowFunc: (curtain) => {
        this.hideUI(old);
        // The listener is set before autoLoad is switched on, so that the curtain can't pass its
        // centre frame unheard.
        curtain.setCenterFrameListener(then);
        curtain.autoLoad = true;
      },
    });
  }

  hideTransMapLoading(): void {
    this.hideUI(windows.UITransMapLoading);
  }

  isTransLoading(): boolean {
    return this.isShowing(windows.UITransMapLoading);
  }

  // What always lies over the maps

  private showBar(type: WindowRecord): void {
    this.showUI({ type, ...beside });
  }
  showTopTile(): void {
    this.showBar(windows.UITopTile);
  }
  showBottom(): void {
    this.showBar(windows.UIBottom);
  }
  showSideTile(): void {
    this.showBar(windows.UISideTile);
  }
  showDebug(): void {
    this.showBar(windows.UIDebug);
  }

  // The tutorial

  /** Draws a step. Of the popups only those stay that it points into. */
  showGuideInfo(step: GuideStepParam): void {
    if (gd.guide.closeGuide) {
      Logger.d('引导已跳过: ', step);
      return;
    }
    this.openGuide(windows.UIGuideInfo, (overlay) => {
      this.root.closePopups(step.uiNames);
      overlay.showGuideStep(step);
    });
  }

  showMaskGuideInfo(step: GuideStepParam): void {
    // Forgets the list entry that an earlier jump with `pointsAt` has left for a screen to point
    // at.
    pointer.importId = 0;
    this.showMapClickGuideInfo(step);
  }

  showMapClickGuideInfo(step: GuideStepParam): void {
    // Object.assign writes into the caller's own step, so both flags stay on it afterwards.
    this.showGuideInfo(Object.assign(step, { bmask: true, desflag: 2 as const }));
  }

  showWillGuideInfo(step: GuideStepParam, line: GuideDataBase): void {
    this.openGuide(windows.UIGuideInfo_Will, (overlay) => {
      this.root.closePopups(step.uiNames);
      overlay.showGuideStep(step, line);
    });
  }

  private openGuide<T extends BaseNode>(type: WindowRecord<T>, then: (overlay: T) => void): void {
    this.showUI({ type, ...beside, laterShowFunc: then });
  }

  /** The player has touched something. */
  hideWillGuideInfo(): void {
    if (this.isShowing(windows.UIGuideInfo_Will)) this.getUI(windows.UIGuideInfo_Will)!.seen();
    // Sent even if no overlay was showing, so listeners can't conclude from it that one has just
    // closed.
    EventCenter.instance.emit(GameGlobalEventId, { code: eGameGlobalEvnet.GuideStepUIHide });
  }

  hideGuideInfo(): void {
    Logger.d('关闭引导界面');
    this.hideUI(windows.UIGuideInfo);
  }

  isGuideShowing(): boolean {
    return this.isShowing(windows.UIGuideInfo);
  }

  showImportPoint(target: ImportPointParam): void {
    this.openGuide(windows.UIImportShow, (overlay) => overlay.setInfo(target));
  }

  // The mini-games

  showGameXCDXG(): void {
    this.rootWindows.open(windows.UIGameHCDXG, () => {
      // The flag is set when the window is ready, not when it is asked for. While the bundle
      // loads, the bars and the map stay as they are.
      this.isInHCDXG = true;
      this.setMiniGameActive(false);
    });
  }
  destroyGameXCDXG(): void {
    this.isInHCDXG = false;
    this.leaveGame(windows.UIGameHCDXG);
  }

  showGameXXL(): void {
    // The result of the last round is kept after it was hidden or shown, and would otherwise lie
    // over the new game.
    this.rootWindows.get(windows.UIXXLgameReward)?.hide();
    this.rootWindows.open(windows.UIXXLgameView, (game) => {
      this.isInXXL = true;
      game.setInfo();
      this.setMiniGameActive(false);
    });
  }
  showXXLReward(rewards: readonly Prize[]): void {
    this.rootWindows.open(windows.UIXXLgameReward, (result) => result.setInfo(rewards));
  }
  destroyGameXXL(): void {
    this.isInXXL = false;
    this.leaveGame(windows.UIXXLgameView, windows.UIXXLgameReward);
  }

  showLinkGame(): void {
    this.rootWindows.get(windows.UILinkReward)?.hide();
    this.rootWindows.open(windows.UILinkView, (game) => {
      this.isInLink = true;
      game.setInfo();
      this.setMiniGameActive(false);
    });
  }
  showLinkReward(rewards: readonly Prize[]): void {
    this.rootWindows.open(windows.UILinkReward, (result) => result.setInfo(rewards));
  }
  destroyGameLink(): void {
    this.isInLink = false;
    this.leaveGame(windows.UILinkView, windows.UILinkReward);
  }

  private leaveGame(...types: WindowRecord[]): void {
    // If none of the windows was made, there is nothing to restore. Bars and map are left alone,
    // so leaving twice is harmless.
    if (!types.some((type) => this.rootWindows.get(type))) return;
    for (const type of types) this.rootWindows.close(type);
    // The windows go before the bundle they were made from. Only the first type's bundle is
    // removed, so the game's own view must be named first.
    AssetMgr.instance.bundleObject(types[0]!.bundleName)?.removeBundle();
    this.setMiniGameActive(true);
  }

  /** Bars and map give way to a game, and come back. */
  private setMiniGameActive(active: boolean): void {
    // Without a map there are neither bars nor map to hide, and coming back mustn't show bars over
    // the login.
    if (this.m_currUIType === MapShown.None) return;
    if (active) {
      this.showBottom();
      this.showTopTile();
    } else {
      this.hideUI(windows.UIBottom);
      this.hideUI(windows.UITopTile);
    }
    if (this.isOutDoor) this.setMapOutdoorTempActive(active);
    else this.setMapRoomTempActive(active);
  }

  showGameRank(rank: eRankType): void {
    this.rootWindows.open(windows.UIGameRank, (window) => window.setInfo(rank));
  }
  showDialog(dialog: DialogParam): void {
    this.rootWindows.open(windows.DialogUI, (window) => window.setInfo(dialog));
  }
  /** Offers a video over a mini-game. */
  showRewardAdQuery(query: RewardAdQueryParam): void {
    this.rootWindows.open(windows.UIRewardAdQuery, (window) => window.setParam(query));
  }
  /** Explains an item over a mini-game. */
  showItemView(id: number, pos: Point): void {
    // The same tips window as in SecondMutex, but opened on the persistent root, since a popup
    // would lie below the mini-game.
    this.rootWindows.open(windows.UIPropTips, (window) => window.setInfo({ id, pos, isItem: true }));
  }

  /** The player leaves: nothing of this game stays above the login. */
  override clearAll(): void {
    this.destroyNode(windows.UIOutDoorLayer);
    super.clearAll();
    // With None the next showRestaurant opens the map directly, without a curtain.
    this.m_currUIType = MapShown.None;
    this.forgetFarm();
    // These windows hang on the persistent root, not under this layer. closeAll also turns away
    // those still loading, but it doesn't know the three flags, which are therefore reset here.
    this.rootWindows.closeAll();
    this.isInHCDXG = false;
    this.isInXXL = false;
    this.isInLink = false;
  }
}
