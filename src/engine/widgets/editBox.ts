import { Component } from '#engine/core/component';
import type { Rect } from '#engine/core/geometry';
import type { Touch } from '#engine/core/touch';
import { part, prop } from '#engine/prefab/fields';
import type { Color } from '#engine/visuals/color';
import { Label } from '#engine/visuals/label';
import { bindClick, type Click, type ClickRecord, runClicks } from './clicks';

/** The device's keyboard: shows a text field over the picture while something is written. */
export interface Keyboard {
  /** Closes the field that was open before. */
  open(field: TextField): void;
  close(): void;
}

export interface TextField {
  text: string;
  /** Where the text lies in the visible area. */
  place(): Rect;
  fontSize: number;
  color: Color;
  align: 'left' | 'center' | 'right';
  /** The player has written; answers what the game made of it. */
  changed(text: string): string;
  closed(): void;
}

/** One line of text that the player writes. Each change calls the methods with the box itself. */
export class EditBox extends Component {
  static keyboard: Keyboard | undefined;

  /** Its box is where the device's own field appears. */
  @part(Label) line!: Label;
  /** Shown while nothing is written. */
  @part(Label, { optional: true }) placeholder?: Label;
  /** The most characters that can be written. */
  @prop limit = 20;
  @prop clicks: ClickRecord[] = [];
  /** What a change calls, as a prefab names it. */
  @prop click: Click | undefined;
  private isOpen = false;

  onWired(): void {
    bindClick(this);
  }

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
    if (this.isOpen) EditBox.keyboard?.close();
  }

  /** The player may write; the line rests unseen while the device's own field lies over it. */
  open(): void {
    const { line } = this;
    const { keyboard } = EditBox;
    if (!keyboard || this.isOpen) return;
    this.isOpen = true;
    line.enabled = false;
    keyboard.open({
      text: this.text,
      place: () => line.node.worldBounds,
      fontSize: line.size,
      color: line.color,
      align: line.align,
      changed: (text) => this.write(text),
      closed: () => {
        this.isOpen = false;
        line.enabled = true;
      },
    });
  }

  /** The text as if the player had written it; answers what was taken of it. */
  write(text: string): string {
    this.text = text;
    runClicks(this.clicks, this);
    return this.text;
  }
}
