import { Functions } from '#cfw/Functions';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { eRankType } from '#game/definitions/eRankType';
import { PbRankItem } from './PbRankItem';
import { UIGameRank } from './UIGameRank';

/** The boards in the order of their tabs. */
const boards = [eRankType.stars, eRankType.match3, eRankType.merge2, eRankType.link3] as const;
const starsTab = 0;

/** The best restaurants, and the best players of the mini-games. */
export class UIRank extends UIGameRank {
  @part() tabs!: Node;
  /** Today's best or those of all time. */
  @part() node_gameBtn!: Node;
  /** In their place on the other board. */
  @part() captions!: Node;
  @part() node_maindata!: Node;
  @part(Label) lab_mStar!: Label;
  @part(Label) lab_mMoney!: Label;

  static selectIndex = starsTab;

  override setInfo(): void {
    this.showTab(starsTab);
  }

  onClickRank(_touch: unknown, index: string): void {
    this.audioClick();
    this.showTab(Number(index));
  }

  /** The rows change when the answer comes. */
  private showTab(index: number): void {
    UIRank.selectIndex = index;
    const isOfStars = index === starsTab;
    this.tabs.children.forEach((tab, place) => {
      tab.child('img_select')!.active = place === index;
    });
    this.node_gameBtn.active = !isOfStars;
    this.captions.active = isOfStars;
    if (isOfStars) gd.rank.sendGetRank(eRankType.stars);
    else this.setRankIndeth(boards[index]!);
  }

  override onClickDaily(): void {
    this.audioClick();
    super.onClickDaily();
  }

  override onClickAll(): void {
    this.audioClick();
    super.onClickAll();
  }

  /** An answer for another kind of board has come too late. */
  protected override heard(code: number): void {
    const isOfStars = UIRank.selectIndex === starsTab;
    if (isOfStars && code === eEventMapBag.FreshRank) this.showStars();
    else if (!isOfStars) super.heard(code);
  }

  private setKind(isOfStars: boolean): void {
    PbRankItem.isOfStars = isOfStars;
    this.node_maindata.active = isOfStars;
    this.lab_mScore.node.active = !isOfStars;
  }

  protected override _updataRank(): void {
    this.setKind(false);
    super._updataRank();
  }

  private showStars(): void {
    this.setKind(true);
    const { rank, player } = gd;
    const { ownPlace: own } = rank;
    this.showOwn(own);
    this.lab_mStar.text = String(own?.value1 ?? player.stars);
    this.lab_mMoney.text = Functions.changeNumberToKMB(own?.value2 ?? player.gold);
    this.tableView.setCellData(rank.m_rankData!.rank_datas);
  }
}
