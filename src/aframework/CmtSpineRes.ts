import type { FigureAsset } from '#engine';
import { CmtAssetRes } from './CmtAssetRes';

/** The skeletons that nodes show. */
export class CmtSpineRes extends CmtAssetRes<FigureAsset> {}
