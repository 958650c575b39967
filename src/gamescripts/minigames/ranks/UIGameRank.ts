/*
 * Shows a mini-game's ranking with the player's own place beneath it. Opening sends a request, and
 * the rows are drawn when FreshGameRank is heard. Both lists then lie in gd.rank, so changing tabs
 * only redraws. UIRank builds on this and overrides which answers count and what is drawn.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import type { PbRemoteSprite } from '#cfw/PbRemoteSprite';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import type { eRankType } from '#game/definitions/eRankType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import type { Rank_Data } from '#protocol';

/** The best players of a mini-game, today's and of all time. */
export class UIGameRank extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part(Label) lab_mRank!: Label;
  @part() node_mhand!: Node;
  @part(Label) lab_mName!: Label;
  @part(Label) lab_mScore!: Label;
  @part() img_daily!: Node;
  @part() img_all!: Node;

  /**
   * Tells _updataRank which list to read. Only setBnts changes it, so that it agrees with the
   * marked tab.
   */
  private isdaily = true;
  private _myhand: PbRemoteSprite | undefined;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    // Goes through a method of its own, so that UIRank can turn down answers meant for another
    // board.
    this.hear(EventBagId, ({ code }) => this.heard(code));
  }

  protected heard(code: number): void {
    if (code === eEventMapBag.FreshGameRank) this._updataRank();
  }

  override setInfo(rank?: eRankType): void {
    // Without a rank, nothing is requested and the window stays as it is.
    if (rank) this.setRankIndeth(rank);
  }

  /** Asks for a game's board; today's best come first. */
  protected setRankIndeth(rank: eRankType): void {
    gd.rank.sendGetGameRank(rank);
    this.setBnts(true);
  }

  onClickDaily(): void {
    this.setBnts(true);
    this._updataRank();
  }

  onClickAll(): void {
    // Must come before the redraw, which reads the flag set here.
    this.setBnts(false);
    this._updataRank();
  }

  private setBnts(daily: boolean): void {
    this.isdaily = daily;
    this.img_daily.child('img_select')!.active = daily;
    this.img_all.child('img_select')!.active = !daily;
  }

  protected _updataRank(): void {
    const { rank } = gd;
    const own = this.isdaily ? rank.my_daily_rank : rank.my_all_rank;
    // A record with place 0 counts as no place: name and head then come from the player, though
    // the score is still the record's.
    this.showOwn(own?.rank ? own : undefined);
    this.lab_mScore.text = String(own?.value1 ?? 0);
    this.tableView.setCellData(this.isdaily ? rank.daily_ranks : rank.all_ranks);
  }

  /** The player's own place, if there is one. */
  protected showOwn(own: Rank_Data | undefined): void {
    const { player } = gd;
    this.lab_mRank.text = own ? String(own.rank) : i18nMgr.getCfgTxt('rankui_002');
    // Only a missing nickname is replaced; an empty one in the record stays empty.
    this.lab_mName.text = own?.nickname ?? player.nickname;
    const head = own?.headimgurl ?? player.headurl;
    this._myhand = NodeMgr.instance.loadHeadImage(head, this._myhand, this.node_mhand);
    this._myhand?.setSize(60);
  }
}
