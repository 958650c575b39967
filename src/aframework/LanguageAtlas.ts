import { Atlas, assets, clock, type Sprite } from '#engine';
import { Define } from './Define';
import { requestsOf } from './LatestRequest';
import { Logger } from './Logger';

const keptMilliseconds = Define.RES_IMAGE_DEC_WAIT_TIME * 1000;

/** Pictures of one language, loaded when they are first asked for. */
export class LanguageAtlas {
  #atlas: Atlas | undefined;
  #isUsed = false;

  constructor(private readonly path: string) {}

  freshSprite(name: string, sprite: Sprite): void {
    this.#isUsed = true;
    const arrived = requestsOf<boolean>(sprite).start();
    const show = (atlas: Atlas): void =>
      arrived(() => {
        if (sprite.isValid) sprite.picture = atlas.frame(name);
        return sprite.isValid;
      });
    if (this.#atlas) {
      show(this.#atlas);
      return;
    }
    assets.common.load(this.path, Atlas, (error, atlas) => {
      this.#atlas = atlas;
      if (atlas) show(atlas);
      else Logger.e('加载多语言合图失败====>', this.path, error);
    });
  }

  /** The language has changed: unless it is asked for again soon, it is let go. */
  releaseLater(): void {
    this.#isUsed = false;
    clock.later(keptMilliseconds, () => {
      if (this.#isUsed || !this.#atlas) return;
      this.#atlas = undefined;
      assets.common.release(this.path);
      Logger.d('释放多语言合图资源: ', this.path);
    });
  }
}
