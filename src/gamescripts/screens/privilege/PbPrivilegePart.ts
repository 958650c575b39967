import { BaseNode } from '#cfw/BaseNode';
import { CTableView } from '#cfw/CTableView';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { NodeMgr } from '#game/interface/NodeMgr';
import { ladder } from './ladder';

/** Seconds in which the list comes to the gift that is next. */
const scrollTime = 0.3;

/** The week's ladder of gifts, and how far the videos have brought the player. */
export class PbPrivilegePart extends BaseNode {
  @part() img_progress!: Node;
  @part() bg_progress!: Node;
  @part(CTableView) tableView!: CTableView;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      if (news.code === eEventMapBag.UpdataWeeklyData) this.refrashInfo();
      else if (news.code === eEventMapBag.RSPPrivilegeAward) this.showAward(news);
    });
  }

  /** The ladder is drawn when the answer comes. */
  setInfo(): void {
    gd.player.weekly.sendGetADWeekly();
  }

  private showAward({ msg, id }: { msg: number; id: number | null }): void {
    this.refrashInfo();
    if (msg === 0 && id !== null) NodeMgr.instance.secondMutex.showPrivilegeView(id);
  }

  private refrashInfo(): void {
    const { player, config } = gd;
    const gifts = player.weekly.getSortKobuGift();
    const marks = gifts.map((id) => config.kobuGift[id]!.adValue);
    this.tableView.changeCellData(gifts);
    this.tableView.scrollToItemIndex(player.weekly.GetPrivilegeRewardIndex(), scrollTime);
    this.bg_progress.height = ladder.height(marks.length);
    this.img_progress.height = ladder.reached(
      marks,
      player.weekly.getCanGetPrivilage(),
      player.weekly.WeeklyADInfo?.count ?? 0,
    );
  }
}
