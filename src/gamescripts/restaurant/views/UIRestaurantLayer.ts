import { BaseNode } from '#cfw/BaseNode';
import { assets, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { EventMapManagerId, eEventMapMgr, GlobalEventIds } from '#game/definitions/eventIds';
import { farmEditorDefine, mapModelType, QuickMove } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PbMapBgLayer } from '#game/maps/PbMapBgLayer';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { itemLayerMgr } from './itemLayerMgr';

const { Line_2 } = GameMacro.GuideTask;
const { L2_First, L2_Order2 } = GameMacro.Guide_Line2;

const width = farmEditorDefine.mapWidth(mapModelType.room);
const height = farmEditorDefine.mapHeight(mapModelType.room);

/** The restaurant's map: its ground, and everything on it. */
export class UIRestaurantLayer extends BaseNode {
  @part(PbMapBgLayer) bgLayer!: PbMapBgLayer;
  @part(itemLayerMgr) nodeLayer!: itemLayerMgr;

  override initialize(): void {
    this.transMapLayer();
    this.bgLayer.setMapSize(width, height);
  }

  /** The player can see the map for the first time. */
  private furnished(): void {
    this.bgLayer.open();
    this.emitCenterEvent(eEventMap.roomMapFirstLoadDone);
    // Windows open before the camera moves far.
    assets.loadExpected('next').then(() => this.bgLayer.setResLoadDir());
  }

  override onEnable(): void {
    super.onEnable();
    this.hearModel(gd.mapmgr!, EventMapManagerId, ({ code }) => {
      if (code === eEventMapMgr.CameraMove) this.cameraMoved();
    });
  }

  override onDisable(): void {
    GameAudioMgr.stopFramEnvironments();
    super.onDisable();
  }

  override playShow(): void {
    this.setCActive(true);
    NodeMgr.instance.cameraMgr!.setMapNode(this.node, width, height);
    // Back from a mini-game the player stands before its entrance.
    this.resetCamera(gd.miniGame.cameraQuickBackIndex ?? QuickMove.reception);
    gd.miniGame.cameraQuickBackIndex = undefined;
    this.nodeLayer.freshMapItem(() => this.furnished());
    this.after(0, () => GameAudioMgr.playBGMResturant());
  }

  /** Looks at the place of a quick move. */
  resetCamera(cameraPoint: number): void {
    this.emitCenterEvent(GlobalEventIds.CameraReset, { width, height, cameraPoint });
    gd.mapmgr!.registerOriginPoint(this.node.worldPosition, mapModelType.room);
  }

  /** A mini-game covers the map, or doesn't any more. */
  tempSetActive(active: boolean): void {
    if (active) this.playShow();
    else this.setCActive(false);
  }

  /** Some steps of the tutorial wait until the camera has arrived. */
  private cameraMoved(): void {
    if (gd.guide.isStep(Line_2, L2_First)) gd.guide.emitGuide();
    else if (gd.guide.isStep(Line_2, L2_Order2)) this.after(1, this.showGuide);
  }

  private showGuide(): void {
    gd.guide.emitGuide();
  }
}
