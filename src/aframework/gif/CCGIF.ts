import { Logger } from '#cfw/Logger';
import { assets, Component, commonBundle, type Picture, prop, Sprite } from '#engine';
import type { GIFFrames } from './GIF';
import { GIFCache } from './GIFCache';

/** Plays an animated GIF on its node's sprite. */
export class CCGIF extends Component {
  /** The file in the common bundle, without its ending. */
  @prop path = '';
  /** Seconds that each frame is shown; with 0 the next one comes in the next frame of the game. */
  delays: number[] = [];
  frames: Picture[] = [];
  frameIdx = 0;

  /** Fetches the file of `path`, to be played later. */
  preload(): void {
    GIFCache.getInstance().load(assets.source.url(commonBundle, `${this.path}.gif`), (error, gif) => {
      if (gif) this.take(gif);
      else Logger.e('加载失败', error);
    });
  }

  /** Fetches a file and plays it over and over. */
  loadUrl(url: string): void {
    GIFCache.getInstance().load(url, (_error, gif) => {
      if (!gif || !this.isValid) return;
      this.take(gif);
      this.play(true);
    });
  }

  private take({ delays, spriteFrames }: GIFFrames): void {
    this.delays = delays.map((delay) => delay / 100);
    this.frames = spriteFrames;
  }

  /** Shows one frame after the other, from the first one on unless it is to go on where it was. */
  play(loop = false, continuing = false): void {
    if (!continuing) this.stop();
    if (this.frames.length === 0) return;
    if (this.frameIdx >= this.frames.length) {
      this.frameIdx = 0;
      if (!loop) return;
    }
    this.node.need(Sprite).picture = this.frames[this.frameIdx]!;
    this.after(this.delays[this.frameIdx]!, () => this.play(loop, true));
    this.frameIdx += 1;
  }

  stop(): void {
    this.frameIdx = 0;
    this.cancelAll();
  }
}
