import type { Texture, WebGLRenderer } from 'pixi.js';
import type { Picture, Sheet } from '#engine/assets/kinds';
import { clock } from '#engine/core/clock';
import { CardMemory, isForeign, remainder, textureOf } from './cardMemory';
import { fetchFile, wholeAnswer } from './fetchFile';
import { PictureReader } from './pictureReader';
import { SheetTexture } from './sheetTexture';

/** Milliseconds between two looks at what is to be seen. */
const lookInterval = 1000;

/** Milliseconds after which a sheet that didn't come is asked for again, as long as somebody shows it. */
const pause = 10_000;

/** Files for later that are fetched side by side: three keep a line busy, and one doesn't hold up what is to be seen. */
const mostAhead = 3;

/** The screen's fineness is rounded up to this step, so that a small change of the window changes no picture. */
const step = 1 / 4;

/** Turns sheets into textures when they are needed, no finer than the screen can show them. */
export class Textures {
  readonly memory = new CardMemory();
  private readonly reader = new PictureReader();
  private _resolution = 1;
  private loading = new Map<Sheet, Promise<void>>();
  /** Sheets that somebody waits for. */
  private missing = new Set<Sheet>();
  /** Those that are seen later and wait for their turn, and how many have it. */
  private waiting: (() => void)[] = [];
  private ahead = 0;
  private lastLook = 0;

  constructor(
    private readonly renderer: WebGLRenderer,
    /** Whatever shows the sheet has to be looked at again. */
    private readonly lookAgain: (sheet: Sheet) => void,
    /** The sheets of all that runs. */
    private readonly seen: () => Iterable<Sheet>,
  ) {}

  /** Pixels of the screen for one unit of the game. */
  set resolution(resolution: number) {
    this._resolution = Math.ceil(resolution / step) * step;
  }

  /** Whether everything to be seen has its picture. */
  get isComplete(): boolean {
    return this.missing.size === 0;
  }

  async load(sheet: Sheet): Promise<void> {
    if (this.isFine(sheet)) return;
    this.missing.add(sheet);
    try {
      // A small copy may have been on its way, or the screen has become finer meanwhile.
      while (!this.isFine(sheet)) await this.bring(sheet, 1);
    } catch (error) {
      clock.later(pause, () => this.lookAgain(sheet));
      throw error;
    } finally {
      this.missing.delete(sheet);
    }
  }

  /** For a sheet that is seen later: has a small copy of it, and its file in the browser's cache. */
  async prepare(sheet: Sheet): Promise<void> {
    if (sheet.texture) return;
    await new Promise<void>((begin) => this.waiting.push(begin));
    try {
      if (!sheet.texture) await this.bring(sheet, remainder);
    } finally {
      this.ahead -= 1;
    }
  }

  /** The newest goes first: the player may be on the way to another map. */
  private goAhead(): void {
    while (this.waiting.length > 0 && this.ahead < (this.isComplete ? mostAhead : 1)) {
      this.ahead += 1;
      this.waiting.pop()!();
    }
  }

  private bring(sheet: Sheet, share: number): Promise<void> {
    const running = this.loading.get(sheet);
    if (running) return running;
    const loading = this.fetch(sheet, share).finally(() => this.loading.delete(sheet));
    this.loading.set(sheet, loading);
    return loading;
  }

  private async fetch(sheet: Sheet, share: number): Promise<void> {
    const { renderer, memory } = this;
    if (sheet.pixels) {
      memory.put(sheet, SheetTexture.ofPixels(renderer, sheet.pixels, 'premultiply-alpha-on-upload'), true);
    } else {
      const file = await fetchFile(sheet.url, (response) => wholeAnswer(response).blob());
      const fineness = this.finenessOf(sheet) * share;
      const pixels = await this.reader.read(file, fineness, this.missing.has(sheet));
      if (isForeign(sheet)) sheet.size = [pixels.width, pixels.height];
      const texture = SheetTexture.ofPixels(renderer, pixels, 'premultiplied-alpha', fineness);
      memory.put(sheet, texture, share === 1);
    }
    this.lookAgain(sheet);
  }

  /** Which share of its pixels the screen can show, across. */
  private finenessOf({ scale }: Sheet): number {
    return scale === undefined ? 1 : Math.min(1, this._resolution / scale);
  }

  private isFine(sheet: Sheet): boolean {
    return (textureOf(sheet)?.fineness ?? 0) >= this.finenessOf(sheet);
  }

  /** The picture's texture: a coarse one while its sheet comes back, and nothing while it comes for the first time. */
  get(picture: Picture, grey = false): Texture | undefined {
    const { sheet } = picture;
    if (!this.isFine(sheet) && !this.missing.has(sheet)) {
      this.load(sheet).catch((error: Error) => console.error(error.message));
    }
    const texture = textureOf(sheet);
    return grey ? texture?.greyOf(picture) : texture?.of(picture);
  }

  /** Called in every frame: takes the next sheet to the graphics card, and now and then gives up what nobody sees. */
  turn(): void {
    this.reader.handOut();
    this.goAhead();
    if (clock.steady() - this.lastLook < lookInterval) return;
    this.lastLook = clock.steady();
    this.memory.look(this.seen());
  }

  /** The graphics card has lost everything: what is to be seen is fetched again. */
  forget(): void {
    this.memory.clear();
  }
}
