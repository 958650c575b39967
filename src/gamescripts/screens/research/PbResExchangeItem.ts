/*
 * Draws one recipe of the exchange list and sends the order to buy it. `reload` fills the cell
 * from the recipe's id. A click compares the price with the scraps in the bag, then either reports
 * the lack or sends the request; it redraws nothing itself.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { ePropId } from '#game/definitions/eCurrencyId';
import { type Good, MapTool } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { lack } from '#game/screens/shared/lack';
import { GradeSign } from './GradeSign';
import { recipeLook } from './recipeLook';

/** An incomplete recipe for sale. */
export class PbResExchangeItem extends CTableViewCell<number> {
  @part(Label) lab_name!: Label;
  @part(PbResSprite) img_icon!: PbResSprite;
  @part(GradeSign) level_sp!: GradeSign;
  @part(PbResSprite) coin_icon!: PbResSprite;
  @part(Label) lab_price!: Label;
  @part() node_exchange!: Node;
  @part() node_had!: Node;

  /**
   * Parses the config's text again at each read and goes by `curData`, so the cell must already
   * hold its id when `reload` draws the price.
   */
  private get price(): Good {
    return MapTool.strToGood(gd.config.kobuDrink[this.curData!]!.buy)!;
  }

  override reload(_index: number, id: number): void {
    const { name, picture, level } = recipeLook(id);
    this.lab_name.text = name;
    this.img_icon.freshRes(picture);
    this.level_sp.show(level);
    this.node_had.active = gd.bag.research.isWorkedOut(id);
    // Exactly one of the two nodes shows: a recipe that is worked out already can't be bought.
    this.node_exchange.active = !this.node_had.active;
    this.coin_icon.freshRes(itemPicture(this.price.id));
    this.lab_price.text = String(this.price.num);
  }

  clickExchange(): void {
    // Having just enough passes: at a price of 20, a player with 20 scraps can buy and one with 19
    // gets the toast.
    if (this.price.num > gd.bag.propSPCount) lack('toast_game_0017', ePropId.menuSp);
    else gd.bag.research.sendBuyResearchMenu(this.curData!);
  }
}
