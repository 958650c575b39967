/*
 * Draws one row of a list in which a row is either a dish for a buffet place or an empty row that
 * asks a neighbour for one. `reload` picks the look by whether the menu id has an entry in
 * `menu_1`. The buttons of both looks act on `gd.room.buffetMenus` and take the place from the
 * row's own data, so they work only once `reload` has been given a choice.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import type { BuffetMenu } from '#game/restaurant/menus/BuffetMenuMgr';

/** Stars from which neighbours lend dishes. */
const helpStars = 500;

/** A dish that could stand on a place of the buffet, or a neighbour who can be asked for one. */
export interface BuffetChoice {
  /**
   * Partial, because an empty row carries just the `index` that a request for help needs.
   */
  info: Partial<BuffetMenu>;
  /** The place. */
  pos: number;
}

export class PbBuffetViewItem extends CTableViewCell<BuffetChoice> {
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(Label) lab_name!: Label;
  @part(Label) lab_price!: Label;
  @part(Label) lab_time!: Label;
  @part() node_had!: Node;
  @part() node_up!: Node;
  @part() node_hadup!: Node;
  @part() node_none!: Node;
  @part(Label) lab_lock!: Label;
  @part(AdBtnSprite) ad!: AdBtnSprite;

  override reload(_index: number, { info, pos }: BuffetChoice): void {
    // A missing `menuId` looks up 0, so the empty look relies on `menu_1` having no dish under 0.
    const menu = gd.config.menu_1[info.menuId ?? 0];
    this.node_had.active = !!menu;
    this.node_none.active = !menu;
    this.lab_lock.text = String(helpStars);
    this.ad.freshBtn(true);
    if (!menu) return;
    this.lab_name.text = itemName(menu.id);
    this.lab_price.text = String(menu.price);
    this.lab_time.text = `${menu.time}s`;
    this.img_icon.freshRes(itemPicture(menu.id));
    // Compared for this place alone: a dish that is served on another place still gets the button
    // here.
    const isServed = gd.room.buffetMenus.showMenus.get(pos)?.menuId === menu.id;
    this.node_hadup.active = isServed;
    this.node_up.active = !isServed;
  }

  upMenu(): void {
    const { info, pos } = this.curData!;
    const { buffetMenus } = gd.room;
    const id = info.menuId!;
    if (buffetMenus.mineMenuMap.has(id)) buffetMenus.setMenuBySingleItem(id, pos);
    else buffetMenus.useHelpResultMenu(id, pos);
  }

  getHelpMenu(): void {
    if (gd.player.stars < helpStars) {
      PublicTool.showGameToast('toast_game_0003', false, true);
      return;
    }
    // Taken before the dialogs open, so the request names this row and place even if the cell is
    // given other data meanwhile.
    const { info, pos } = this.curData!;
    const { Buffet_help: sceneName } = GameMacro.AdSceneName;
    Navigation.inst.showRewardAdQuery({
      sceneName,
      des: i18nMgr.getCfgTxt('adGain0005'),
      okListener: () =>
        NodeMgr.instance.showRewardVideo(sceneName, GameMacro.RewardVideoType.R7, () =>
          gd.room.buffetMenus.sendGetHelpMenu(info.index!, pos),
        ),
    });
  }
}
