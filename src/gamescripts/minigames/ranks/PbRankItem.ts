import { Functions } from '#cfw/Functions';
import { Label, type Node, part } from '#engine';
import type { Rank_Data } from '#protocol';
import { PbGameRankItem } from './PbGameRankItem';

/** A player's place on one of the boards: with stars and money, or with the score of a mini-game. */
export class PbRankItem extends PbGameRankItem {
  /** Which of them the rows show that are drawn now. */
  static isOfStars = true;

  protected override readonly headSize = 58;

  @part() node_maindata!: Node;
  @part(Label) lab_mStar!: Label;
  @part(Label) lab_mMoney!: Label;

  override reload(index: number, record: Rank_Data): void {
    super.reload(index, record);
    this.node_maindata.active = PbRankItem.isOfStars;
    this.lab_mScore.node.active = !PbRankItem.isOfStars;
    this.lab_mStar.text = String(record.value1);
    this.lab_mMoney.text = Functions.changeNumberToKMB(record.value2);
  }
}
