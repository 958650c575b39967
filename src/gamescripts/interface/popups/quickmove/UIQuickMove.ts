import { by, Label, type Node, part, parts, stopTweens, to, tween, wait } from '#engine';
import { gd } from '#game/data/DataDrive';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { mapModelType, QuickMove } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { toFarmPoint, toRoomPoint } from '#game/interface/navigation/travel';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { places } from './places';

/** Where the mark sticks in a place: in its corner, beside the name. */
const corner = { x: 76, y: 38 };
/** How far the count of new land comes up. */
const rise = 15;

/** Brings the player to places of both maps. */
export class UIQuickMove extends BaseTipNode {
  @parts() place!: Node[];
  /** How many blocks of the farm's areas are unlocked. */
  @parts(Label) blocks!: Label[];
  /** How many came since the last look. */
  @parts(Label) tip!: Label[];
  /** The player is here. */
  @part() node_pos!: Node;

  override onEnable(): void {
    super.onEnable();
    places.forEach(({ isOpen }, index) => {
      this.place[index]!.active = isOpen?.() ?? true;
    });
    this.blocks.forEach((label, index) => {
      const area = gd.map.outDoor.getLandArea(index + 1);
      label.text = area ? `${area.unlockBlockCount}/${area.allblockCount}` : '';
    });
    this.setClosePos();
    this.showNewBlocks();
    gd.syslocal.setLocalNum();
    tellScreens(eEventMapBag.FreshQuickMoveBtnRed);
  }

  /** Marks the place that is nearest to what the camera shows. */
  private setClosePos(): void {
    const { cameraMgr } = NodeMgr.instance;
    const here = places
      .map(({ point, map }, index) => ({ point, map, node: this.place[index]! }))
      .filter(({ map, node }) => map === gd.mapmgr!.mapType && node.active)
      .map(({ point, node }) => ({ node, distance: cameraMgr?.getQuickMoveTargetDistance(point) ?? 0 }))
      .reduce((nearest, place) => (place.distance < nearest.distance ? place : nearest));
    this.node_pos.place(here.node.x + corner.x, here.node.y + corner.y);
  }

  /** Land that was unlocked since the last look is counted once more. */
  private showNewBlocks(): void {
    const { syslocal } = gd;
    const news = [
      syslocal.getshowCDNum(),
      syslocal.getshowGYNum(),
      syslocal.getshowYTNum(),
      syslocal.getshowMCNum(),
    ];
    news.forEach((count, index) => {
      const { node } = this.tip[index]!;
      stopTweens(node);
      node.opacity = 0;
      if (count <= 0) return;
      this.tip[index]!.text = `+${count}`;
      node.y = this.blocks[index]!.node.y - rise;
      tween(node, by(1.2, { y: rise }));
      tween(node, to(0.5, { opacity: 255 }), wait(1.5), to(0.5, { opacity: 0 }));
    });
  }

  onClickJump(_touch: unknown, custom: string): void {
    const { point, map, game } = places[Number(custom)]!;
    // The way to the mill is free even while the camera moves.
    if (NodeMgr.instance.cameraMgr?.tweenMoving && point !== QuickMove.workshop) return;
    this.audioClick();
    this.playHide();
    if (game) Navigation.inst.JumpTo(game);
    else if (map === mapModelType.farm) toFarmPoint(point);
    else toRoomPoint(point);
  }
}
