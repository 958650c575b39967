import { BaseNode } from '#cfw/BaseNode';
import { PbPublicSpine } from '#cfw/PbPublicSpine';
import { PoolMgr } from '#cfw/PoolMgr';
import { type FigurePlayer, type Node, part } from '#engine';
import { roleActState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';

const { RoleForward } = GameMacro;

/** Figures are drawn from the back, looking to the upper right, and from the front, looking to the lower left. */
const views: Record<GameMacro.RoleForward, { prefix: string; flipX: boolean }> = {
  [RoleForward.Left_Top]: { prefix: 'b_', flipX: true },
  [RoleForward.Left_Bottom]: { prefix: 'f_', flipX: false },
  [RoleForward.Right_Top]: { prefix: 'b_', flipX: false },
  [RoleForward.Right_Bottom]: { prefix: 'f_', flipX: true },
};

/** Shows an animated figure, by where it looks and what it does, or by the name of an animation. */
export class PbAnimateRole extends BaseNode {
  @part() spine!: Node;

  protected m_spine: PbPublicSpine | null = null;
  private forward = RoleForward.Left_Top;
  private state = roleActState.idle;
  /** The animation has only one side. */
  private independent = false;

  get pubspine(): PbPublicSpine | null {
    return this.m_spine;
  }

  getSpAni(): FigurePlayer | null {
    return this.m_spine?.getSpAni() ?? null;
  }

  override setOpacity(opacity: number): void {
    if (this.m_spine) this.m_spine.node.opacity = opacity;
  }

  override resetClear(): void {
    super.resetClear();
    this.forward = RoleForward.Left_Top;
    this.state = roleActState.idle;
    this.independent = false;
    PoolMgr.instance.putPublicSpine(this.m_spine?.node);
    this.m_spine = null;
  }

  // What is shown

  private needSpine(): PbPublicSpine {
    if (!this.m_spine) {
      this.m_spine = PoolMgr.instance.getPublicSpine(this.spine).get(PbPublicSpine)!;
      this.m_spine.setupUi();
    }
    return this.m_spine;
  }

  /** The path that it shows already changes nothing and gets no answer. */
  setSpinePath(path: string, aniName: string, onLoaded?: () => void, loop = true): void {
    this.needSpine().setSkeleton(path, aniName, onLoaded, loop);
  }

  setRoleSpinePath(
    path: string,
    forward: GameMacro.RoleForward,
    state: roleActState,
    onLoaded?: () => void,
  ): void {
    this.setSpinePath(path, this._animationSet(forward, state, false).aniName, onLoaded);
  }

  /** Plays one pass, after which nothing is to be seen. */
  setSpinePathOnece(path: string, aniName: string, onLoaded?: () => void, onEnd?: () => void): void {
    this.needSpine().setSkeletonOnece(path, aniName, onLoaded, onEnd);
  }

  // How it moves

  _animationSet(
    forward: GameMacro.RoleForward,
    state: roleActState,
    independent: boolean,
  ): { aniName: string; flipX: boolean } {
    const { prefix, flipX } = views[forward];
    return { aniName: `${independent ? '' : prefix}${roleActState[state]}`, flipX };
  }

  /** These three are to be seen after `apply`. */
  setRoleState(state: roleActState): void {
    this.state = state;
  }
  setRoleForward(forward: GameMacro.RoleForward): void {
    this.forward = forward;
  }
  setIndependent(independent: boolean): void {
    this.independent = independent;
  }

  playAnimationNew(forward: GameMacro.RoleForward, state: roleActState, independent = false): void {
    this.forward = forward;
    this.state = state;
    this.independent = independent;
    this.apply();
  }

  apply(): void {
    if (!this.m_spine) return;
    const { aniName, flipX } = this._animationSet(this.forward, this.state, this.independent);
    this.m_spine.setAnimation(aniName);
    this.m_spine.comSetScaleX(flipX);
  }

  /** Goes over to the animation, unless it is the one that plays. */
  setAnimation(name: string): void {
    this.m_spine?.setAnimation(name);
  }

  forceSetAnimation(name: string): void {
    this.m_spine?.forceSetAnimation(name);
  }
}
