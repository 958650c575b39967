/*
 * Chooses the icon of a dropped item by its id. The lantern has a fixed picture name, the listed
 * small ones get a suffix, and the rest use the name from the config as it is.
 */
import { PbResSprite } from '#cfw/PbResSprite';
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eCurrencyId, ePropId } from '#game/definitions/eCurrencyId';
import { spItemId } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import { PackItem } from './PackItem';

const lantern = 'icon_xiaodenglong2';

/** These have a smaller picture for lying about. */
const smallOnes: readonly number[] = [
  eCurrencyId.Gold,
  eCurrencyId.Brush,
  eCurrencyId.Diamond,
  spItemId.ITEM_DrumTool,
  spItemId.ITEM_AdTicket,
  ePropId.cookCard,
  ePropId.sunshine,
  ePropId.water,
];

/** Goods that a guest has left. */
export class PropPackItem extends PackItem {
  @part(PbResSprite) icon!: PbResSprite;

  setProp(id: number): void {
    const name = gd.config.getProductItemImg(id);
    // A listed item whose image is `a` gives `a_dropShowTips`.
    const small = smallOnes.includes(id) ? `${name}_dropShowTips` : name;
    // The lantern is tested last, so its fixed name wins over whatever was worked out above.
    this.icon.freshRes(GameMacro.resIconUrl(id === spItemId.ITEM_DENGLONG ? lantern : small));
  }
}
