import { newId } from '#engine/core/ids';

/** Something loaded that users count: whoever keeps it retains it, and the last release frees what it holds. */
export class Asset {
  readonly uuid = newId();
  private _references = 0;
  private valid = true;

  constructor(
    /** Where it lies in its bundle. */
    readonly path: string,
  ) {}

  /** The last part of the path; a picture's is the part before "/spriteFrame". */
  get name(): string {
    return (
      this.path
        .replace(/\/spriteFrame$/, '')
        .split('/')
        .at(-1) ?? ''
    );
  }

  get references(): number {
    return this._references;
  }

  /** False while freed; whoever uses it again brings it back. */
  get isValid(): boolean {
    return this.valid;
  }

  retain(): void {
    this._references += 1;
    if (this.valid) return;
    this.valid = true;
    this.revive();
  }

  release(): void {
    if (this._references === 0) return;
    this._references -= 1;
    if (this._references === 0) this.free();
  }

  /** Gives back its memory, whoever may still hold it. */
  free(): void {
    if (!this.valid) return;
    this.valid = false;
    this.dispose();
  }

  protected dispose(): void {}
  protected revive(): void {}
}
