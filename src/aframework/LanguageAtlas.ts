/*
 * Puts frames of one atlas on sprites, loading the atlas on demand and freeing it some time after
 * `releaseLater`. Both methods share the atlas and a flag that tells the timer whether a sprite
 * has asked since.
 */
import { Atlas, assets, clock, type Sprite } from '#engine';
import { Define } from './Define';
import { requestsOf } from './LatestRequest';
import { Logger } from './Logger';

const keptMilliseconds = Define.RES_IMAGE_DEC_WAIT_TIME * 1000;

/** Pictures of one language, loaded when they are first asked for. */
export class LanguageAtlas {
  protected _atals: Atlas | undefined;
  protected _useFlag = false;

  constructor(private readonly _pathName: string) {}

  freshSprite(name: string, sprite: Sprite): void {
    this._useFlag = true;
    // Started before the load, so a later request for this sprite makes this one's answer void.
    const arrived = requestsOf<boolean>(sprite).start();
    const show = (atlas: Atlas | undefined): void =>
      arrived(() => {
        if (!atlas || !sprite.isValid) return false;
        sprite.picture = atlas.frame(name);
        return true;
      });
    if (this._atals) {
      show(this._atals);
      return;
    }
    assets.common.load(this._pathName, Atlas, (error, atlas) => {
      this._atals = atlas;
      if (error) Logger.e('加载多语言合图失败====>', this._pathName, error);
      // Runs after a failure too, so whoever waits for the sprite hears false.
      show(atlas);
    });
  }

  /** The language has changed: unless it is asked for again soon, it is let go. */
  releaseLater(): void {
    this._useFlag = false;
    clock.later(keptMilliseconds, () => {
      if (this._useFlag || !this._atals) return;
      for (const name of this._atals.names) this._atals.frame(name)!.free();
      // Forgotten with its freed frames, so the next `freshSprite` loads again.
      this._atals = undefined;
      assets.common.release(this._pathName);
      Logger.d('释放多语言合图资源: ', this._pathName);
    });
  }
}
