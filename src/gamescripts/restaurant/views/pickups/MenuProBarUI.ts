import { PbResSprite } from '#cfw/PbResSprite';
import { part } from '#engine';
import { AtlasMgr } from '#game/interface/AtlasMgr';
import { BaseMapNode } from '#game/maps/BaseMapNode';

/** The dish in a bubble or beside a bar. */
export class MenuProBarUI extends BaseMapNode {
  @part(PbResSprite) showPlant!: PbResSprite;

  freshDisplayByMenuId(menuId: number): void {
    AtlasMgr.instance.setDishIcon(this.showPlant, menuId);
  }
}
