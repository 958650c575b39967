/*
 * Lists the lent dishes with the gold owed for them, and requests that gold. `setInfo` needs
 * `buffetHelpAward` to be present. `clickGet` only sends; `onAnswer` hides the window whatever the
 * result, but clears the record on result 0 alone, so a refused award can be requested again.
 */
import { CTableView } from '#cfw/CTableView';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventOtherDataId, eEvnetOtherData } from '#game/definitions/eventIds';
import type { MutualItem } from '#game/definitions/MutualItem';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

/** Gold from neighbours who borrowed the player's buffet dishes. Only taking it closes the window. */
export class UIHelpAward extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(Label) lab_num!: Label;
  @part(CTableView) tableView!: CTableView;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hearModel(gd.other, EventOtherDataId, (news) => {
      if (news.code === eEvnetOtherData.MutualRewardRecv) this.onAnswer(news.result);
    });
  }

  override setInfo(): void {
    const { gold_award, menus_show, times } = gd.room.records.buffetHelpAward!;
    this.lab_num.text = String(gold_award);
    // The two arrays are paired by position: `menus_show` of [7, 9] with `times` of [4] gives dish
    // 7 a count of 4 and dish 9 a count of 0.
    this.tableView.setCellData(
      menus_show.map((menuId, i): MutualItem => ({ menuId, userNum: times[i] ?? 0 })),
    );
  }

  clickGet(): void {
    gd.other.sendGetMutual();
  }

  private onAnswer(result: number): void {
    if (result === 0) gd.room.records.clearbuffetHelpAward();
    PublicTool.showGameToast(result === 0 ? 'toast_game_0005' : 'toast_award_later', false, result !== 0);
    this.playHide();
  }
}
