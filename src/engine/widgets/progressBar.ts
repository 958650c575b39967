import { Component } from '../core/component';
import { part, prop } from '../prefab/fields';
import { Sprite } from '../visuals/sprite';

/** Shows a share, 0 to 1, by the filled part of its bar. */
export class ProgressBar extends Component {
  @part(Sprite) bar!: Sprite;
  private _progress = 0;

  get progress(): number {
    return this._progress;
  }
  @prop
  set progress(progress: number) {
    this._progress = Math.min(1, Math.max(0, progress || 0));
    if (this.bar) this.bar.fill = this._progress;
  }

  onWired(): void {
    this.bar.fill = this._progress;
  }
}
