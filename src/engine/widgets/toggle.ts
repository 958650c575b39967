import type { Node } from '../core/node';
import { part, prop } from '../prefab/fields';
import { Button } from './button';

/** A switch: a tap turns it, shows or hides its mark and calls the methods with the toggle itself. */
export class Toggle extends Button {
  /** Shown while on. */
  @part(undefined, { optional: true }) mark?: Node;
  /** Shown while off. */
  @part(undefined, { optional: true }) blank?: Node;
  #checked = false;

  /** Writing it shows the state and calls nobody. */
  get checked(): boolean {
    return this.#checked;
  }
  @prop
  set checked(checked: boolean) {
    this.#checked = checked;
    if (this.mark) this.mark.active = checked;
    if (this.blank) this.blank.active = !checked;
  }

  override onWired(): void {
    super.onWired();
    this.checked = this.#checked;
  }

  override tap(): void {
    this.checked = !this.#checked;
    super.tap(this);
  }
}
