import { prop, Sprite } from '#engine';
import { BaseNode } from './BaseNode';
import { requestsOf } from './LatestRequest';
import { ResourcesControllder } from './ResourcesControllder';
import { setConfig } from './setConfig';

/** Shows a picture of the common bundle by its path, and keeps a reference on it for as long. */
@setConfig('PbResSprite')
export class PbResSprite extends BaseNode {
  /** Counts no references: for pictures that are always kept. */
  @prop jumpRef = false;

  protected _spr: Sprite | undefined;

  get spr(): Sprite {
    this._spr ??= this.node.need(Sprite);
    return this._spr;
  }

  override onEnable(): void {
    super.onEnable();
    this.setupUi();
  }

  override initialize(): void {
    super.initialize();
    if (!this.jumpRef) ResourcesControllder.imageRes.bindAsset(this.spr.picture, this.spr);
  }

  /** Tells whether the picture could be shown. */
  freshRes(path: string, done?: (shown: boolean) => void): void {
    this.setupUi();
    const { spr } = this;
    const answer = done && ((shown: boolean): void => void (spr.isValid && done(shown)));
    ResourcesControllder.showImage(path, spr, !this.jumpRef, answer);
  }

  /** Shows nothing; the reference stays. */
  clearSpr(): void {
    requestsOf<boolean>(this.spr).cancel(false);
    this.spr.picture = null;
  }

  override resetClear(): void {
    this.clearSpr();
    ResourcesControllder.imageRes.release(this.spr);
  }

  override onDestroy(): void {
    if (this._spr) ResourcesControllder.imageRes.release(this._spr);
    super.onDestroy();
  }
}
