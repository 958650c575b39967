/*
 * Shows the carrier of one land, either waiting at its starting point with a progress bar or on
 * its way without one. `freshActive` draws the waiting state and leaves a walking carrier alone,
 * while `startMove` takes the steps of the way. Both find the worker through `landId`, which must
 * be set first.
 */
import { part, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { roleActState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { NpcMove } from '#game/maps/outdoor/outdoorEvents';
import { PbMapRoleBase } from './PbMapRoleBase';

const { Caidi1, Guoyuan, Yutang, Yangzhichang } = GameMacro.LandIds;
const { RoleForward } = GameMacro;

/** Where each land's carrier looks while waiting. */
const restForward: Record<number, GameMacro.RoleForward> = {
  [Caidi1]: RoleForward.Left_Top,
  [Guoyuan]: RoleForward.Left_Bottom,
  [Yutang]: RoleForward.Right_Bottom,
  [Yangzhichang]: RoleForward.Right_Top,
};

/** Who carries a land's goods to the restaurant. */
export class PbLandSendRole extends PbMapRoleBase {
  /** How long until the next way. */
  @part(Sprite) sprProgress!: Sprite;

  private get worker() {
    return gd.map.outDoor.getLandArea(this.landId)?.sendNpc;
  }

  freshActive(): void {
    const { worker } = this;
    const place = gd.config.outdoorMapData.send_people[this.landId];
    if (!worker || !place) return;
    this.sprProgress.fill = worker.skill.surCDProgress;
    this.sprProgress.node.parent!.active = !worker.move.isMoving;
    // The bar is hidden by now; going on would put the carrier back at the start in the middle of
    // its walk.
    if (worker.move.isMoving) return;
    this.stopMoveTween();
    this.stand(place.began);
    // A step of the way may have dimmed the figure.
    this.aniRole?.setOpacity(255);
    this.showFigure(worker.cfgStaff.image_1, restForward[this.landId]!, roleActState.idle);
  }

  override startMove(move: NpcMove): void {
    const { Left_Top } = RoleForward;
    const state = move.work ? roleActState.work : roleActState.walk;
    // A step without a direction of its own is walked towards the upper left.
    this.showFigure(this.worker?.cfgStaff.image_1, move.oriente ?? Left_Top, state);
    this.sprProgress.node.parent!.active = false;
    // An initial step only puts the figure at its start; the others run through the base class,
    // which also moves it to the goal.
    if (move.init) {
      this.stopMoveTween();
      this.stand(move.from);
    } else super.startMove(move);
  }
}
