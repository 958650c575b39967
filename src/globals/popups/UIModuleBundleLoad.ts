import { BaseNode } from '#cfw/BaseNode';
import { Label, type Node, part } from '#engine';
import { circleStep } from './PbCircleLoading';

/** Seconds after which it goes when nobody speaks of the bundle any more. */
const longestShow = 5;
const firstStep = { after: 0.5, share: 0.03 };

/** Tells that a window's bundle is on its way. */
export class UIModuleBundleLoad extends BaseNode {
  @part(Label) txtPercent!: Label;
  @part() nCircle!: Node;
  m_percent = 0;
  m_desstr = '';
  m_initAngle = -90;
  /** Seconds since it was told of the bundle. */
  m_waitDelay = 0;

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.txtPercent.node.active = false;
    this.m_initAngle = this.nCircle.angle;
  }

  setPercent(percent: number, label = ''): void {
    this.m_percent = percent;
    this.m_desstr = label;
    this.m_waitDelay = 0;
    this.write();
    if (percent === 0) this.after(firstStep.after, this.creep);
  }

  private creep = (): void => {
    this.m_percent += firstStep.share;
    this.write();
  };

  private write(): void {
    this.txtPercent.text = `${this.m_desstr}${this.m_percent}`;
  }

  override update(dt: number): void {
    super.update(dt);
    this.nCircle.angle += circleStep;
    this.m_waitDelay += dt;
    if (this.m_waitDelay > longestShow) this.hide();
  }

  override onDisable(): void {
    super.onDisable();
    this.nCircle.angle = this.m_initAngle;
    this.m_waitDelay = 0;
  }
}
