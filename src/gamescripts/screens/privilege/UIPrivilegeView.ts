/*
 * Fills the popup for one gift: setInfo turns pairs such as [1, 500] into { id: 1, num: 500 } for
 * the goods and hands the gift's id to the video line. clickGo closes the popup before it calls
 * toFiveDraws.
 */
import { part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { PbTaskAward } from '#game/screens/task/PbTaskAward';
import { PbFiveDraws, toFiveDraws } from './PbFiveDraws';

/** All that a gift of the ladder brings. */
export class UIPrivilegeView extends BaseTipNode {
  @part(PbTaskAward) node_goods!: PbTaskAward;
  @part(PbFiveDraws) node_ad!: PbFiveDraws;

  override setInfo(giftId: number): void {
    const goods = gd.player.weekly.getProvilegeGift(giftId).map(([id, num]) => ({ id: id!, num: num! }));
    this.node_goods.fill(goods);
    this.node_ad.setInfo(giftId);
  }

  clickGo(): void {
    this.audioClick();
    this.hide();
    toFiveDraws();
  }
}
