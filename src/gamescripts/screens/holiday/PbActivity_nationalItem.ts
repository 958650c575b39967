/*
 * Draws one offer of the fair and trades lanterns for it. What can still be had shows its exchange
 * button; otherwise the owned mark and the way to the decoration screen take its place. Both the
 * price and the request are read from the config row of the cell's current item.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eJumpType } from '#game/definitions/eJumpType';
import { MapTool } from '#game/definitions/MapTool';
import { itemPicture } from '#game/interface/itemLook';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import type { ActExchange } from '#protocol';

/** A decoration of the lantern fair and its price; who has it already is shown where to put it up. */
export class PbActivity_nationalItem extends CTableViewCell<ActExchange> {
  @part(Label) txtName!: Label;
  @part(Label) txtCount!: Label;
  @part() btn_zbyiyongyou!: Node;
  @part() btn_jumpgo!: Node;
  @part() btn_exchange!: Node;
  @part(PbResSprite) nSprItem!: PbResSprite;

  /**
   * Looked up on each use, so it follows curData when the cell gets another offer.
   */
  private get m_cfgdata() {
    return gd.config.getAct_excItem(this.curData!.itemId)!;
  }

  private get price() {
    return MapTool.strToGood(this.m_cfgdata.dropItemId)!;
  }

  override reload(_index: number, { itemId, available }: ActExchange): void {
    // The price goes through curData and not through the argument, so curData has to be set before
    // reload is called.
    this.txtCount.text = `x${this.price.num}`;
    this.btn_exchange.active = available > 0;
    this.btn_zbyiyongyou.active = available <= 0;
    this.btn_jumpgo.active = available <= 0;
    const decoration = gd.config.getProductItem(itemId);
    // Without a product row the name and picture stay as they were, though count and buttons are
    // already right.
    if (!decoration) return;
    // An empty translation falls back on nameSe too, which ?? would not do.
    this.txtName.text = i18nMgr.getCfgTxt(decoration.name) || decoration.nameSe;
    this.nSprItem.freshRes(itemPicture(itemId));
  }

  onClickExchange(): void {
    GameAudioMgr.playClick();
    const { id, num } = this.price;
    // Having exactly the price is enough: for a price of 30, 30 lanterns pass and 29 bring the
    // toast.
    if (gd.bag.getItemNum(id) < num) PublicTool.showGameToast('toast_game_0016', false, true);
    else gd.activity.sendExchangeActivity(this.curData!.id, this.m_cfgdata.acitivityId, 1);
  }

  onClickJumpGo(): void {
    GameAudioMgr.playClick();
    Navigation.inst.JumpTo(eJumpType.UIDecorate, this.curData!.itemId);
  }
}
