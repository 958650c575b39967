/*
 * Shows a product that the mill can work on and lets a tap choose it or take it back. The choice
 * itself lives in DataTempWorkShop, which the cells share, so a cell keeps no state of its own and
 * reads it again in freshState(). For the wheat, the cell also starts a step of the tutorial.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { GameMacro } from '#game/definitions/GameMacro';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { teach } from '#game/screens/shared/lesson';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { GlobalMgr } from '#globals/GlobalMgr';
import { DataTempWorkShop } from './DataTempWorkShop';

/** Something that the mill can work on. */
export class PbWorkShopProductItem extends CTableViewCell<number> {
  @part(PbResSprite) sprIcon!: PbResSprite;
  @part(Label) txtName!: Label;
  /** The mill works on it now. */
  @part() node_state!: Node;
  /** Not chosen, and chosen. */
  @parts() selects!: Node[];

  override reload(_index: number, productId: number): void {
    this.txtName.text = itemName(productId);
    this.sprIcon.freshRes(itemPicture(productId));
    this.freshState();
  }

  /**
   * Reads curData, so the cell must already have its product, also when reload calls this. Being
   * chosen and being worked on are separate: a product just taken back can still be in work.
   */
  freshState(): void {
    const isChosen = DataTempWorkShop.isSelect(this.curData!);
    this.selects[0]!.active = !isChosen;
    this.selects[1]!.active = isChosen;
    this.node_state.active = gd.map.outDoor.workshop.factory1.isWorkProduct(this.curData!);
  }

  clickItem(): void {
    GameAudioMgr.playClick();
    const isChosen = DataTempWorkShop.isSelect(this.curData!);
    // The limit holds for adding alone. With four chosen, a fifth gives the toast, but a tap on
    // one of the four still frees its place.
    if (!isChosen && !DataTempWorkShop.isCanSelect()) {
      GlobalMgr.showToast(i18nMgr.getCfgTxt('workshoop_0006_tip'));
      return;
    }
    DataTempWorkShop.setSelect(this.curData!, !isChosen);
    this.freshState();
  }

  /** The tutorial puts the first wheat under the millstone. */
  override scrollEnd(): void {
    const isWheat = this.curData === GameMacro.MatchWheatProductId;
    // While another guide is showing, the lesson isn't started over it.
    if (!isWheat || NodeMgr.instance.mainMutex.isGuideShowing()) return;
    teach(this, {
      line: GameMacro.GuideTask.Line_16,
      step: GameMacro.Guide_Line16.L16_ClickSel,
      target: this.node,
      words: [300, -this.contentHeight - 135],
      uiNames: ['UIWorkShop'],
      // The lesson's tap does what a normal tap does, and then lets the window go on with the
      // guide. The window may be absent, and then the choice still counts.
      tap: () => {
        this.clickItem();
        DataTempWorkShop.uiWorkShop?.checkGuide();
      },
    });
  }
}
