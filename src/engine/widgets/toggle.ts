import type { Node } from '#engine/core/node';
import { part, prop } from '#engine/prefab/fields';
import { Button } from './button';

/** A switch: a tap turns it, shows or hides its mark and calls the methods with the toggle itself. */
export class Toggle extends Button {
  /** Shown while on. */
  @part({ optional: true }) mark?: Node;
  /** Shown while off. */
  @part({ optional: true }) blank?: Node;
  private _checked = false;

  /** Writing it shows the state and calls nobody. */
  get checked(): boolean {
    return this._checked;
  }
  @prop
  set checked(checked: boolean) {
    this._checked = checked;
    if (this.mark) this.mark.active = checked;
    if (this.blank) this.blank.active = !checked;
  }

  override onWired(): void {
    super.onWired();
    this.checked = this._checked;
  }

  override tap(): void {
    this.checked = !this._checked;
    super.tap(this);
  }
}
