/*
 * Shows the entries of merge2Info that are listed in tunable, one edit box each, and writes what
 * was typed back into that same config object. Pieces read the object when they are made and again
 * when they are dropped, so no call has to pass the values on.
 */
import { BaseNode } from '#cfw/BaseNode';
import { EditBox, Label, type Node, part, parts } from '#engine';
import type { PhysicsWorld } from '#engine/physics/index';
import { gd } from '#game/data/DataDrive';

/** What can be tried, in the order of the boxes. */
export const tunable = [
  'ballgravityScale',
  'balllinearY',
  'ballrestitution',
  'ballfriction',
  'wallfriction',
  'lineardamping',
] as const;

/** Lets developers try how pieces fall. What they set holds for the pieces that come next. */
export class HCDXG_Debug extends BaseNode {
  @part() panel!: Node;
  @part(Label) lblWorld!: Label;
  @parts(EditBox) value!: EditBox[];

  world!: PhysicsWorld;
  endGame = (): void => {};
  private original = {};

  override initialize(): void {
    // The copy is taken before anything can be applied here, so a reset also restores entries that
    // have no box.
    this.original = { ...gd.config.merge2Info };
    this.panel.active = false;
    this.fill();
  }

  private fill(): void {
    tunable.forEach((name, index) => {
      this.value[index]!.text = String(gd.config.merge2Info[name]);
    });
  }

  onClickDebug(): void {
    const { fixedStep, velocityIterations, positionIterations } = this.world;
    this.panel.active = !this.panel.active;
    this.lblWorld.text = `步长:${fixedStep} 处理频率:${velocityIterations} 位置刷新频率:${positionIterations}`;
  }

  onClickUse(): void {
    // Boxes and names are paired by index: value[0] belongs to ballgravityScale, value[5] to
    // lineardamping.
    const entered = tunable.map((name, index) => [name, Number(this.value[index]!.text)]);
    Object.assign(gd.config.merge2Info, Object.fromEntries(entered));
  }

  onClickReset(): void {
    Object.assign(gd.config.merge2Info, this.original);
    this.fill();
  }

  onClickOver(): void {
    this.endGame();
  }
}
