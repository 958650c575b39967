import { PbResSprite } from '#cfw/PbResSprite';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import type { LandType } from '#game/definitions/LandType';
import { itemPicture } from '#game/interface/itemLook';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** Asks whether a seed may take the place of what grows on a plot. */
export class UICover extends BaseTipNode {
  /** The seed, and the crop. */
  @part(PbResSprite) img_seedOri!: PbResSprite;
  @part(PbResSprite) img_seedNew!: PbResSprite;

  private change!: LandType;

  override setInfo(change: LandType): void {
    this.change = change;
    this.img_seedOri.freshRes(itemPicture(change.plantId!));
    this.img_seedNew.freshRes(itemPicture(change.cropId!));
  }

  clickSure(): void {
    const { blockId, gridId, plantId } = this.change;
    gd.map.outDoor.plots.sendPlatSeed(blockId, gridId!, plantId!);
    this.playHide();
  }
}
