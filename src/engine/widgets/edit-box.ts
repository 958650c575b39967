import { Component } from '../core/component';
import type { Rect } from '../core/geometry';
import type { Touch } from '../core/touch';
import { part, prop } from '../prefab/fields';
import { Label } from '../visuals/label';
import { type ClickRecord, runClicks } from './button';

/** The device's keyboard: shows a text field over the picture while something is written. */
export interface Keyboard {
  open(field: TextField): void;
  close(): void;
}

export interface TextField {
  text: string;
  limit: number;
  /** Where the field lies in the visible area. */
  place: Rect;
  fontSize: number;
  changed(text: string): void;
  closed(): void;
}

/** One line of text that the player writes. Each change calls the methods with the box itself. */
export class EditBox extends Component {
  static keyboard: Keyboard | undefined;

  @part(Label) line!: Label;
  /** Shown while nothing is written. */
  @part(Label, { optional: true }) placeholder?: Label;
  /** The most characters that can be written. */
  @prop limit = 20;
  @prop clicks: ClickRecord[] = [];

  get text(): string {
    return this.line.text;
  }
  set text(text: string) {
    this.line.text = [...text].slice(0, this.limit).join('');
    if (this.placeholder) this.placeholder.node.active = this.line.text === '';
  }

  protected override onAttach(): void {
    this.node.on('touch-start', (touch: Touch) => touch.stop(), this);
    this.node.on('touch-end', () => this.open(), this);
  }

  override onDisable(): void {
    EditBox.keyboard?.close();
  }

  open(): void {
    EditBox.keyboard?.open({
      text: this.text,
      limit: this.limit,
      place: this.node.worldBounds,
      fontSize: this.line.size,
      changed: (text) => this.write(text),
      closed: () => this.line.isValid && this.line.node.opacity === 0 && this.#show(true),
    });
    this.#show(false);
  }

  /** The text as if the player had written it. */
  write(text: string): void {
    this.text = text;
    runClicks(this.clicks, this);
  }

  /** The line rests unseen while the device's own field lies over it. */
  #show(seen: boolean): void {
    if (EditBox.keyboard) this.line.node.opacity = seen ? 255 : 0;
  }
}
