import { PbResSprite } from '#cfw/PbResSprite';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { decorateLinkType } from '../../definitions/farmDefine';
import { DecorateCave } from '../facilities/DecorateCave';
import type { RoomCave } from '../facilities/RoomCave';
import { BuildItemUI } from './BuildItemUI';

/** A decoration, or the marker of a facility that can look otherwise. */
export class DecorateItemUI extends BuildItemUI {
  @part(PbResSprite) imgPlant!: PbResSprite;

  protected dtype = decorateLinkType.decorate;
  protected decorateCave: DecorateCave | undefined;
  protected roomCave: RoomCave | undefined;

  setData(cave: DecorateCave | RoomCave, dtype: decorateLinkType): void {
    this.dtype = dtype;
    if (cave instanceof DecorateCave) this.decorateCave = cave;
    else this.roomCave = cave;
    this.freshActive();
  }

  override freshActive(): void {
    const { image } = gd.config.decorateItems[this.decorateCave?.showId ?? 0] ?? {};
    if (image) this.imgPlant.freshRes(`decorate/${image}`);
  }
}
