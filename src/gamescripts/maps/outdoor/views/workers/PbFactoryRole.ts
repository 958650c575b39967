/*
 * Shows the workshop's worker either in place at the workshop or on a walk, with the look taken
 * from the staff member's configuration.
 */
import { gd } from '#game/data/DataDrive';
import { roleActState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { NpcMove } from '#game/maps/outdoor/outdoorEvents';
import { PbMapRoleBase } from './PbMapRoleBase';

const { Left_Bottom } = GameMacro.RoleForward;

/** Who fetches the workshop's goods and works there. */
export class PbFactoryRole extends PbMapRoleBase {
  private get worker() {
    return gd.map.outDoor.workshop.factory1.npc;
  }

  /** At the workshop. */
  freshActive(): void {
    // A walk still running would pull the figure away from its place again.
    this.stopMoveTween();
    this.stand(gd.config.outdoorMapData.factory1.p_people);
    // A walk may have left it half transparent.
    this.aniRole?.setOpacity(255);
    this.showAs(gd.map.outDoor.workshop.factory1.isHasOrder ? roleActState.work_2 : roleActState.idle);
  }

  private showAs(state: roleActState): void {
    this.showFigure(this.worker.cfgStaff.image_1, Left_Bottom, state);
  }

  override startMove(move: NpcMove): void {
    this.stopMoveTween();
    this.stand(move.from);
    if (move.init) return;
    // This comes before the base method, which then sets the direction of the walk over the fixed
    // one used here.
    this.showAs(this.worker.isHasGoods ? roleActState.work_1 : roleActState.walk);
    super.startMove(move);
  }
}
