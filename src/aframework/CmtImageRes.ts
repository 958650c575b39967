import { clock, type Picture } from '#engine';
import { CmtAssetRes } from './CmtAssetRes';
import { Define } from './Define';

/** The pictures that sprites show. */
export class CmtImageRes extends CmtAssetRes<Picture> {
  /** Now, or a while later in case that the picture is soon shown again. */
  protected override letGo(picture: Picture): void {
    if (Define.ENABLE_RESOURCES_IAMGE_CACHE_CUSTOM)
      clock.later(Define.RES_IMAGE_DEC_WAIT_TIME * 1000, () => picture.release());
    else picture.release();
  }
}
