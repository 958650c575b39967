import { BaseNode } from '#cfw/BaseNode';
import { type Node, part } from '#engine';

/** Degrees in a frame. */
export const circleStep = -2;

/** Turns a circle as long as it is to be seen. */
export class PbCircleLoading extends BaseNode {
  @part() nCircle!: Node;
  m_initAngle = 0;

  override onLoad(): void {
    super.onLoad();
    this.m_initAngle = this.nCircle.angle;
  }

  override update(dt: number): void {
    super.update(dt);
    this.nCircle.angle += circleStep;
  }

  override onDisable(): void {
    super.onDisable();
    this.nCircle.angle = this.m_initAngle;
  }
}
