import { BaseNode } from '#cfw/BaseNode';
import { part, Sprite } from '#engine';

const frames = 45;
/** What the bar goes on by itself in a second, while nobody tells of progress. */
const creep = 0.1;

/** The curtain between the two maps. */
export class UITransMapLoading extends BaseNode {
  @part(Sprite) bar!: Sprite;

  /** Runs by itself; half way through, so to say, the next map comes. */
  autoLoad = false;
  private m_currframe = 0;
  private m_percent = 0;
  private m_centerFrameListener: (() => void) | undefined;

  override initialize(): void {
    super.initialize();
    this.resetWidget();
    this.addBlockInputEvents();
  }

  override onDisable(): void {
    super.onDisable();
    this.autoLoad = false;
    this.m_currframe = 0;
    this.m_percent = 0;
    this.bar.fill = 0;
  }

  setCenterFrameListener(listener: () => void): void {
    this.m_centerFrameListener = listener;
    this.m_currframe = 0;
  }

  /** Never goes back. */
  setPercent(share: number): void {
    this.m_percent = Math.max(this.m_percent, share);
  }

  override update(dt: number): void {
    super.update(dt);
    if (this.autoLoad) {
      this.m_currframe += 1;
      this.setPercent(this.m_currframe / frames);
      if (this.m_currframe === frames) this.m_centerFrameListener?.();
    } else this.m_percent += creep * dt;
    this.bar.fill = Math.min(1, this.m_percent);
  }
}
