/*
 * Fills a table cell from one ranking record, with a medal or a number for the place. The cell
 * outlives the records it shows, so each reload has to set or hide everything the last one left.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import type { PbRemoteSprite } from '#cfw/PbRemoteSprite';
import { Label, type Node, part, Sprite } from '#engine';
import { NodeMgr } from '#game/interface/NodeMgr';
import type { Rank_Data } from '#protocol';

const medals = 3;

/** A player's place on the board of a mini-game. */
export class PbGameRankItem extends CTableViewCell<Rank_Data> {
  @part(Label) lab_mRank!: Label;
  @part() node_mhand!: Node;
  @part(Label) lab_mName!: Label;
  @part(Label) lab_mScore!: Label;
  @part(Sprite) img_rank!: Sprite;

  /**
   * Read only in reload, when a subclass has put its own value in place.
   */
  protected readonly headSize: number = 60;
  /**
   * Handed back to loadHeadImage on each reload, together with the next player's address.
   */
  private _myhand: PbRemoteSprite | undefined;

  override reload(_index: number, record: Rank_Data): void {
    const { rank, nickname, value1, headimgurl } = record;
    this.img_rank.node.active = rank <= medals;
    this.lab_mRank.node.active = rank > medals;
    // There is a picture for places 1 to 3 only. At place 4 the old one stays set, but its node is
    // hidden.
    if (rank <= medals) this.img_rank.source = `restaurant/medal/${rank}`;
    this.lab_mRank.text = String(rank);
    this.lab_mName.text = nickname;
    this.lab_mScore.text = String(value1);
    this._myhand = NodeMgr.instance.loadHeadImage(headimgurl, this._myhand, this.node_mhand);
    this._myhand?.setSize(this.headSize);
  }
}

/** The same in the result of a game. */
export class PbGameOverRankItem extends PbGameRankItem {}
