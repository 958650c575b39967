import { Component } from '../core/component';
import { part, prop } from '../prefab/fields';
import { Sprite } from '../visuals/sprite';

/** Shows a share, 0 to 1, by the length or the filled part of its bar. */
export class ProgressBar extends Component {
  @part(Sprite) bar!: Sprite;
  @prop vertical = false;
  /** The bar's length at 1; the length in the prefab when left out. */
  @prop full: number | undefined;
  #progress = 0;

  get progress(): number {
    return this.#progress;
  }
  @prop
  set progress(progress: number) {
    this.#progress = Math.min(1, Math.max(0, progress || 0));
    if (this.bar) this.#show();
  }

  onWired(): void {
    this.full ??= this.vertical ? this.bar.node.height : this.bar.node.width;
    this.#show();
  }

  #show(): void {
    if (this.bar.mode === 'filled') {
      this.bar.fill = this.#progress;
      return;
    }
    const length = (this.full ?? 0) * this.#progress;
    // A stretched picture shorter than its own ends would turn inside out.
    const [left, top, right, bottom] = this.bar.picture?.entry.border ?? [0, 0, 0, 0];
    const shortest = this.vertical ? top + bottom : left + right;
    this.bar.node.active = length > 0;
    if (this.vertical) this.bar.node.height = Math.max(length, shortest);
    else this.bar.node.width = Math.max(length, shortest);
  }
}
