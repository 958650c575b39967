import { prop } from '#engine';
import { i18nMgr } from './i18nMgr';
import { PbResSprite } from './PbResSprite';

/** Shows a picture of the player's language. */
export class i18nSprite extends PbResSprite {
  /** The atlas that holds the picture; without it, `key` names a picture of its own. */
  @prop atlasFile = '';
  @prop key = '';

  override onLoad(): void {
    super.onLoad();
    i18nMgr.addSprite(this);
  }

  override onEnable(): void {
    super.onEnable();
    this.fresh();
  }

  fresh(): void {
    const folder = `i18n/sprite/${i18nMgr.lang}`;
    if (this.atlasFile) i18nMgr.setAtlasSprite(`${folder}/${this.atlasFile}`, this.key, this.spr);
    else this.freshRes(`${folder}/${this.key}`);
  }

  override onDestroy(): void {
    i18nMgr.removeSprite(this.uuid);
    super.onDestroy();
  }
}
