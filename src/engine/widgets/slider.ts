import { Component } from '#engine/core/component';
import { clamp } from '#engine/core/geometry';
import type { Node } from '#engine/core/node';
import type { Touch } from '#engine/core/touch';
import { part, prop } from '#engine/prefab/fields';
import { Sprite } from '#engine/visuals/sprite';
import { bindClick, type Click, type ClickRecord, runClicks } from './clicks';

/** A handle on a track, moved by the finger. Each move calls the methods with the slider itself. */
export class Slider extends Component {
  @part() handle!: Node;
  /** Filled up to the handle. */
  @part(Sprite, { optional: true }) bar?: Sprite;
  @prop clicks: ClickRecord[] = [];
  /** What a move calls, as a prefab names it. */
  @prop click: Click | undefined;
  private _progress = 0;

  /** 0 to 1. Writing it shows the state and calls nobody. */
  get progress(): number {
    return this._progress;
  }
  @prop
  set progress(progress: number) {
    this._progress = clamp(progress || 0, 0, 1);
    if (this.handle) this.show();
  }

  protected override onAttach(): void {
    this.node.on('touch-start', this.follow, this);
    this.node.on('touch-move', this.follow, this);
  }

  onWired(): void {
    bindClick(this);
    this.show();
  }

  private show(): void {
    const { x, width } = this.node.box;
    this.handle.x = x + width * this._progress;
    if (this.bar) this.bar.fill = this._progress;
  }

  private follow(touch: Touch): void {
    const { x, width } = this.node.box;
    this.progress = (this.node.toLocal(touch.position).x - x) / width;
    touch.stop();
    runClicks(this.clicks, this);
  }
}
