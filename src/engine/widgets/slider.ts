import { Component } from '../core/component';
import type { Node } from '../core/node';
import type { Touch } from '../core/touch';
import { part, prop } from '../prefab/fields';
import { type ClickRecord, runClicks } from './button';
import { ProgressBar } from './progress-bar';

/** A handle on a track, moved by the finger, and a progress bar on the same node that follows. Each move calls the methods with the slider itself. */
export class Slider extends Component {
  @part() handle!: Node;
  @prop clicks: ClickRecord[] = [];
  #progress = 0;

  /** 0 to 1. Writing it shows the state and calls nobody. */
  get progress(): number {
    return this.#progress;
  }
  @prop
  set progress(progress: number) {
    this.#progress = Math.min(1, Math.max(0, progress));
    if (this.handle) this.#show();
  }

  protected override onAttach(): void {
    this.node.on('touch-start', this.#follow, this);
    this.node.on('touch-move', this.#follow, this);
  }

  onWired(): void {
    this.#show();
  }

  #show(): void {
    const { x, width } = this.node.box;
    this.handle.x = x + width * this.#progress;
    const bar = this.get(ProgressBar);
    if (bar) bar.progress = this.#progress;
  }

  #follow(touch: Touch): void {
    const { x, width } = this.node.box;
    this.progress = (this.node.toLocal(touch.position).x - x) / width;
    touch.stop();
    runClicks(this.clicks, this);
  }
}
