/*
 * Lets the crop grow in size with its progress and, at one step of the guide, calls for the
 * guide's check once the awaited plot is ripe.
 */
import { clamp } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { NodeMgr } from '#game/interface/NodeMgr';
import { MapActiveCtr } from '#game/maps/outdoor/views/MapActiveCtr';
import { PbMapBlock_StBase } from './PbMapBlock_StBase';

const { L10_First } = GameMacro.Guide_Line10;

/** How large a crop is that has just been planted. */
const seedling = 0.6;

/** A plot in a bed. */
export class PbMapBlock_C extends PbMapBlock_StBase {
  protected override _freshCropProgress(): void {
    super._freshCropProgress();
    const grown = clamp(this.blockInfo?.cropProgress ?? 0, 0, 1);
    // Half grown gives 0.6 + 0.4 * 0.5 = 0.8. The clamp holds the scale between 0.6 and 1.
    this.sprCrop.node.scale = grown < 1 ? seedling + (1 - seedling) * grown : 1;
    const { guide } = gd;
    if (guide.curGuideStep !== L10_First || this.blockId !== guide.targets.getL9BlockId) return;
    if (this.blockInfo?.cropid !== guide.targets.l10SeedId || !this.blockInfo.isCanHarvest) return;
    // This runs with each update, so it has to hold back while a guide is showing.
    if (!NodeMgr.instance.mainMutex.isGuideShowing()) MapActiveCtr.outdoor?.guideL10Check();
  }
}
