import { type Picture, Sprite } from '#engine';
import { BaseNode } from './BaseNode';
import { requestsOf } from './LatestRequest';
import { ResourcesControllder } from './ResourcesControllder';
import { setConfig } from './setConfig';

/** Shows a picture from the web, such as a player's head, or one of the game's own in its place. */
@setConfig('PbRemoteSprite')
export class PbRemoteSprite extends BaseNode {
  /** The web address of the picture that is shown, or "". */
  m_httpurl = '';

  protected _spr: Sprite | undefined;
  protected m_preset_width = 0;
  protected m_preset_height = 0;

  get spr(): Sprite {
    this._spr ??= this.node.need(Sprite);
    return this._spr;
  }

  /** The size of every picture shown from now on; a height left out is that of a square. */
  setSize(width: number, height = 0): void {
    if (width > 0) {
      this.m_preset_width = width;
      this.m_preset_height = width;
    }
    if (height > 0) this.m_preset_height = height;
    this.applySize();
  }

  private applySize(): void {
    if (this.m_preset_width > 0) this.node.resize(this.m_preset_width, this.m_preset_height);
  }

  /** Shows the picture at an address, and tells whether it could be had. The one shown already stays, without a word. */
  freshRemoteRes(address: string, done?: (shown: boolean) => void): void {
    const requests = requestsOf<boolean>(this.spr);
    if (address && address === this.m_httpurl) {
      requests.cancel(true);
      return;
    }
    const arrived = requests.start(done);
    ResourcesControllder._loadRemoteFrame(address, (picture) => {
      arrived(() => this.showPicture(picture, address));
      // One that came too late belongs to nobody.
      if (picture?.references === 0) picture.free();
    });
  }

  /** Shows a picture of the common bundle by its path. */
  setResourceImage(path: string, done?: (shown: boolean) => void): void {
    if (!path) return;
    const arrived = requestsOf<boolean>(this.spr).start(done);
    ResourcesControllder.loadImageFrame(`${path}/spriteFrame`, (picture) =>
      arrived(() => this.showPicture(picture, '')),
    );
  }

  /** Shows a picture that is there already. */
  setPicture(picture: Picture): void {
    this.showPicture(picture, '');
    requestsOf<boolean>(this.spr).cancel(true);
  }

  private showPicture(picture: Picture | null, address: string): boolean {
    const { spr } = this;
    if (!picture || !spr.isValid) return false;
    this.m_httpurl = address;
    spr.picture = picture;
    ResourcesControllder.imageRes.bindAsset(picture, spr);
    this.applySize();
    return true;
  }

  override onDestroy(): void {
    if (this._spr) ResourcesControllder.imageRes.release(this._spr);
    super.onDestroy();
  }
}
