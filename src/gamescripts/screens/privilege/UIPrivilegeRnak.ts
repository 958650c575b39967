/*
 * Shows the week's board with the player's own row below it. The data takes a round trip: setInfo
 * only sends the request, and the FreshRank event, heard since onEnable, leads to freshRank, which
 * fills both from gd.rank.
 */
import { BaseNode } from '#cfw/BaseNode';
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import type { PbRemoteSprite } from '#cfw/PbRemoteSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eRankType } from '#game/definitions/eRankType';
import { NodeMgr } from '#game/interface/NodeMgr';

/** Who has watched the most videos this week. */
export class UIPrivilegeRnak extends BaseNode {
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_mRank!: Label;
  @part() node_mhand!: Node;
  @part(Label) lab_mName!: Label;
  @part(Label) lab_mTimec!: Label;

  private _myhand: PbRemoteSprite | undefined;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => code === eEventMapBag.FreshRank && this.freshRank());
  }

  /** The board is drawn when the answer comes. */
  setInfo(): void {
    gd.rank.sendGetRank(eRankType.ad_count);
  }

  /**
   * Needs m_rankData to be there, which is why the event calls it and setInfo does not. Without a
   * place of one's own the rank becomes a text, and name and picture come from gd.player. A
   * missing count shows as 0.
   */
  private freshRank(): void {
    const { rank, player } = gd;
    const { my_data, rank_datas } = rank.m_rankData!;
    const { ownPlace: own } = rank;
    this.lab_mRank.text = own ? String(own.rank) : i18nMgr.getCfgTxt('rankui_002');
    this.lab_mName.text = own?.nickname ?? player.nickname;
    this.lab_mTimec.text = String(my_data?.value1 ?? 0);
    const head = own?.headimgurl ?? player.headurl;
    // The sprite of the last call is handed in again and the result kept for the next redraw.
    this._myhand = NodeMgr.instance.loadHeadImage(head, this._myhand, this.node_mhand);
    this._myhand?.setSize(60);
    this.tableView.setCellData(rank_datas);
  }
}
