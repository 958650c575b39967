/*
 * Shows or hides a trash heap by switching its whole node, and builds the animated figure only
 * when it is first needed.
 */
import { BaseNode } from '#cfw/BaseNode';
import { type Node, part, random } from '#engine';
import { AniPlayName } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { animateOn } from '#game/maps/views/mapFigures';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';

const { path1, path2 } = GameMacro.mapEffect.trash;

/** The heap that says that a facility wants cleaning. */
export class TrashCleanBtnUI extends BaseNode {
  /** Where the heap lies. */
  @part() showPlace!: Node;

  private heap: PbAnimateRole | undefined;

  freshShow(): void {
    this.node.active = true;
    // The random look is picked once; hiding keeps the figure, so the same heap comes back next
    // time.
    if (this.heap) return;
    this.heap = animateOn(this.showPlace);
    this.heap.setSpinePath(random.pick([path1, path2]), AniPlayName.mapEftAniName);
  }

  cleanAni(): void {
    this.node.active = false;
  }
}
