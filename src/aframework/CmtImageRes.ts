import { clock, type Picture } from '#engine';
import { CmtAssetRes } from './CmtAssetRes';
import { Define } from './Define';

/** The pictures that sprites show. */
export class CmtImageRes extends CmtAssetRes<Picture> {
  constructor(
    /** A picture's last reference is kept for a while, in case that it is soon shown again. */
    private readonly waits: boolean = Define.ENABLE_RESOURCES_IAMGE_CACHE_CUSTOM,
  ) {
    super();
  }

  protected override letGo(picture: Picture): void {
    if (this.waits) clock.later(Define.RES_IMAGE_DEC_WAIT_TIME * 1000, () => picture.release());
    else picture.release();
  }
}
