import { engine } from '#engine/core/engine';
import type { Point, Rect } from '#engine/core/geometry';
import { view } from '#engine/core/view';
import { font } from '#engine/text/font';
import { colorToHex } from '#engine/visuals/color';
import { EditBox, type Keyboard, type TextField } from '#engine/widgets/editBox';

/** The page's own text field, which lies over the picture while the player writes. */
export class WebKeyboard implements Keyboard {
  private input = document.createElement('input');
  private field: TextField | undefined;
  /** What a finger has come down on. */
  private pressed: EditBox | undefined;
  /** An input method puts letters together, and nobody else may change them. */
  private isComposing = false;

  constructor(private readonly frame: HTMLElement) {
    const { style } = this.input;
    Object.assign(style, {
      position: 'absolute',
      display: 'none',
      boxSizing: 'border-box',
      padding: '0',
      border: 'none',
      outline: 'none',
      background: 'none',
      fontFamily: `"${font.family}"`,
    });
    // Names, codes and numbers are in no dictionary.
    this.input.autocomplete = 'off';
    this.input.spellcheck = false;
    this.input.setAttribute('autocorrect', 'off');
    frame.append(this.input);
    this.input.addEventListener('input', () => this.write());
    this.input.addEventListener('compositionstart', () => {
      this.isComposing = true;
    });
    this.input.addEventListener('compositionend', () => {
      this.isComposing = false;
      this.write();
    });
    this.input.addEventListener('blur', () => this.end());
    this.input.addEventListener('keydown', (event) => {
      if (event.isComposing) return;
      if (event.key === 'Enter' || event.key === 'Escape') this.input.blur();
    });
    window.addEventListener('resize', () => this.place());
  }

  /** A finger comes down on the game. What was being written is complete before the game hears of it. */
  press(point: Point): void {
    this.close();
    this.pressed = fieldAt(point);
  }

  /** Some phones show their keyboard only while the page hears of the touch, and the game hears of it a frame later. */
  lift(point: Point): void {
    const { pressed } = this;
    this.pressed = undefined;
    if (!pressed || fieldAt(point) !== pressed) return;
    this.input.value = '';
    this.lie(pressed.line.node.worldBounds);
    this.input.focus({ preventScroll: true });
    engine.touches.enqueue(() => {
      if (!this.field) this.hide();
    });
  }

  open(field: TextField): void {
    this.close();
    this.field = field;
    this.input.value = field.text;
    this.place();
    this.input.focus({ preventScroll: true });
  }

  close(): void {
    if (this.field) this.input.blur();
    this.end();
  }

  private place(): void {
    const field = this.field;
    if (!field) return;
    this.lie(field.place());
    Object.assign(this.input.style, {
      fontSize: `${field.fontSize * this.scale}px`,
      color: colorToHex(field.color),
      textAlign: field.align,
    });
  }

  private get scale(): number {
    return this.frame.clientWidth / view.width;
  }

  private lie({ x, y, width, height }: Rect): void {
    const { scale } = this;
    Object.assign(this.input.style, {
      display: 'block',
      left: `${x * scale}px`,
      bottom: `${y * scale}px`,
      width: `${width * scale}px`,
      height: `${height * scale}px`,
    });
  }

  private hide(): void {
    this.input.style.display = 'none';
  }

  /** Like all input it waits for the next frame. */
  private write(): void {
    const field = this.field;
    const { value } = this.input;
    engine.touches.enqueue(() => {
      const taken = field?.changed(value);
      // What has been written since then comes with an event of its own.
      const isLast = field === this.field && this.input.value === value && !this.isComposing;
      if (isLast && taken !== undefined && taken !== value) this.input.value = taken;
    });
  }

  private end(): void {
    const field = this.field;
    if (!field) return;
    this.field = undefined;
    this.hide();
    engine.touches.enqueue(() => field.closed());
  }
}

function fieldAt(point: Point): EditBox | undefined {
  return engine.touches.targetAt(point)?.get(EditBox) ?? undefined;
}
