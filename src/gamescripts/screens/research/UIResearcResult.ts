/*
 * Shows the outcome of an attempt from the answer message. `setInfo` decides between two layouts,
 * shows one, and fills it through `drawDrink` or `drawRecipe`. `UIResearch` opens this window only
 * for results up to `nothingFound` and reports higher ones as a toast.
 */
import { Functions } from '#cfw/Functions';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { itemName, itemPicture } from '#game/interface/itemLook';
import type { GameMessages } from '#protocol';
import { GradeSign } from './GradeSign';
import { ResearchPanel } from './ResearchPanel';
import { recipeLook } from './recipeLook';

type Answer = GameMessages['C2s_Rsp_Research_menu'];

/** What came of an attempt: a new drink, or a recipe that is still incomplete. */
export class UIResearcResult extends ResearchPanel {
  @part(Label) lab_title!: Label;
  @part() node_sucess!: Node;
  @part() node_fail!: Node;
  @part(Label) lab_sucess_name!: Label;
  @part(PbResSprite) img_sucess_icon!: PbResSprite;
  @part(Label) lab_sucess_price!: Label;
  /**
   * Holds the number of scraps gained, whatever its name says.
   */
  @part(Label) lab_sucess_times!: Label;
  @part(Label) lab_fail_name!: Label;
  @part(PbResSprite) img_fail_icon!: PbResSprite;
  /**
   * Holds how many of this recipe the player has, not a count of attempts.
   */
  @part(Label) lab_fail_times!: Label;
  @part(GradeSign) level_sp!: GradeSign;

  override setInfo({ result, menuId, menu, good }: Answer): void {
    // Result 0 is the success. The drink is then named by `menuId`, whereas a failure takes its
    // recipe from `menu`.
    const hasSucceeded = result === 0;
    this.playShow();
    this.lab_title.text = i18nMgr.getCfgTxt(hasSucceeded ? 'kobuDrink0022' : 'kobuDrink0023');
    this.node_sucess.active = hasSucceeded;
    this.node_fail.active = !hasSucceeded;
    // An answer without `good` counts as 0 scraps.
    if (hasSucceeded) this.drawDrink(menuId, good?.num ?? 0);
    else if (menu) this.drawRecipe(menu.id);
  }

  /**
   * The id must have an entry in `menu_1`, as the price is read from there.
   */
  private drawDrink(id: number, scraps: number): void {
    this.lab_sucess_name.text = itemName(id);
    this.img_sucess_icon.freshRes(itemPicture(id));
    this.lab_sucess_price.text = Functions.changeNumberToKMB(gd.config.menu_1[id]!.price);
    this.lab_sucess_times.text = String(scraps);
  }

  /** The drink's own name stays a secret here. */
  private drawRecipe(id: number): void {
    const { picture, level } = recipeLook(id);
    // Only a `nameHide` of exactly 1 lets the name through; other values give the question marks.
    const hasOwnName = gd.config.kobuDrink[id]!.nameHide === 1;
    this.lab_fail_name.text = hasOwnName ? itemName(id) : '???';
    this.img_fail_icon.freshRes(picture);
    // Read from the bag while drawing; a recipe without an entry there counts as 0.
    this.lab_fail_times.text = String(gd.bag.research.researchMenusMap[id]?.num ?? 0);
    this.level_sp.show(level);
  }
}
