/*
 * Holds what the farm's figures share: a borrowed animated role, the look and pose it shows, and
 * one movement at a time. The role is taken from `AtlasMgr` in `initialize` and handed back in
 * `onDestroy`. Before `initialize` there is no `aniRole`, so the calls on it are optional.
 */
import { BaseNode } from '#cfw/BaseNode';
import { type Node, type Point, part, type Tween, to, tween } from '#engine';
import type { roleActState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import type { NpcMove } from '#game/maps/outdoor/outdoorEvents';
import type { PbAnimateRole } from '#game/maps/views/PbAnimateRole';

const shelteredOpacity = 100;

/** The figure of somebody who works on the farm. */
export abstract class PbMapRoleBase extends BaseNode {
  @part() spineNode!: Node;
  aniRole: PbAnimateRole | undefined;
  protected m_tweenAct: Tween | undefined;
  landId = 0;

  override initialize(): void {
    super.initialize();
    const node = AtlasMgr.instance.getAnimateRole();
    this.spineNode.append(node);
    this.aniRole = node.getByName('PbAnimateRole') as PbAnimateRole;
    this.aniRole.setupUi();
  }

  /** Shows who it is, and what they do. */
  protected showFigure(
    look: string | undefined,
    forward: GameMacro.RoleForward,
    state: roleActState,
    independent = false,
  ): void {
    const { aniRole } = this;
    // Without a look, for example when the land has no worker, the figure stays as it was.
    if (!look || !aniRole) return;
    // The skeleton is loaded with the name of the very animation that is played next, worked out
    // from the same three values.
    aniRole.setSpinePath(
      GameMacro.resSpineUrl(look),
      aniRole._animationSet(forward, state, independent).aniName,
    );
    aniRole.playAnimationNew(forward, state, independent);
  }

  startMove({ from, to: goal, duration = 0, oriente, opacity }: NpcMove): void {
    // Two movements at once would both set the position of the same node.
    this.stopMoveTween();
    this.stand(from);
    // Compared with undefined so that a direction with the value 0 would count too.
    if (oriente !== undefined) this.aniRole?.setRoleForward(oriente);
    this.aniRole?.apply();
    // `opacity` works as a switch: any value but zero gives 100, otherwise 255.
    this.aniRole?.setOpacity(opacity ? shelteredOpacity : 255);
    // Without a goal the figure just stays at the starting point.
    if (goal) this.m_tweenAct = tween(this.node, to<Node>(duration, { x: goal.x, y: goal.y }));
  }

  stopMoveTween(): void {
    this.m_tweenAct?.stop();
    this.m_tweenAct = undefined;
  }

  stand({ x, y }: Point): void {
    this.node.place(x, y);
  }

  override resetClear(): void {
    super.resetClear();
    // The land has to be set again before the figure is used for another one.
    this.landId = 0;
    this.aniRole?.resetClear();
  }

  override onDestroy(): void {
    // Handed back before the base class does its own clean-up.
    AtlasMgr.instance.putAnimateRole(this.aniRole);
    super.onDestroy();
  }
}
