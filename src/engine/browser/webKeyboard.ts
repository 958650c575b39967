import { engine } from '../core/engine';
import { view } from '../core/view';
import { font } from '../text/font';
import { colorToHex } from '../visuals/color';
import type { Keyboard, TextField } from '../widgets/editBox';

/** The page's own text field, which lies over the picture while the player writes. */
export class WebKeyboard implements Keyboard {
  private input = document.createElement('input');
  private field: TextField | undefined;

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
    this.input.autocomplete = 'off';
    frame.append(this.input);
    this.input.addEventListener('input', (event) => {
      // Letters that an input method still puts together aren't written yet.
      if (!(event as InputEvent).isComposing) this.write();
    });
    this.input.addEventListener('compositionend', () => this.write());
    this.input.addEventListener('blur', () => this.end());
    this.input.addEventListener('keydown', (event) => {
      if (event.isComposing) return;
      if (event.key === 'Enter' || event.key === 'Escape') this.input.blur();
    });
    window.addEventListener('resize', () => this.place());
  }

  open(field: TextField): void {
    this.close();
    this.field = field;
    this.input.value = field.text;
    this.input.style.display = 'block';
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
    const scale = this.frame.clientWidth / view.width;
    const { x, y, width, height } = field.place();
    Object.assign(this.input.style, {
      left: `${x * scale}px`,
      bottom: `${y * scale}px`,
      width: `${width * scale}px`,
      height: `${height * scale}px`,
      fontSize: `${field.fontSize * scale}px`,
      color: colorToHex(field.color),
      textAlign: field.align,
    });
  }

  /** Like all input it waits for the next frame. */
  private write(): void {
    const field = this.field;
    const { value } = this.input;
    engine.touches.enqueue(() => {
      const taken = field?.changed(value);
      // What has been written since then comes with an event of its own.
      if (field === this.field && this.input.value === value && taken !== undefined && taken !== value) {
        this.input.value = taken;
      }
    });
  }

  private end(): void {
    const field = this.field;
    if (!field) return;
    this.field = undefined;
    this.input.style.display = 'none';
    engine.touches.enqueue(() => field.closed());
  }
}
