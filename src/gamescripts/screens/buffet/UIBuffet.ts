/*
 * Turns the configured buffet places into cells, with a lock state from the player's stars and the
 * dish now served there, and counts above them how many dishes can be made. `setInfo` fills the
 * whole window, while `FreshBuffetInfo` repeats only the list and the count.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { buffetItem, eBuffetItemState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

const columns = 3;

/** The places of the buffet, and the dishes on them. */
export class UIBuffet extends BaseTipNode {
  @part(CTableView) tableView!: CTableView;
  @part() node_award!: Node;
  @part(Label) lab_tips!: Label;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(columns);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshBuffetInfo) this.initInfo();
    });
  }

  override setInfo(): void {
    this.initInfo();
    this.node_award.active = this.hasAward;
  }

  /**
   * A missing record and an award of 0 both mean that there is nothing to take.
   */
  private get hasAward(): boolean {
    return !!gd.room.records.buffetHelpAward?.gold_award;
  }

  initInfo(): void {
    const slots = Object.values(gd.config.unlockBuffet).map(({ buffetId, unlockStar }) => {
      const slot = new buffetItem();
      slot.indeth = buffetId;
      slot.state = gd.player.stars >= unlockStar ? eBuffetItemState.unlock : eBuffetItemState.lock;
      // `||` also turns an id of 0 into null, so a cleared place equals one without an entry.
      slot.menuId = gd.room.buffetMenus.showMenus.get(buffetId)?.menuId || null;
      return slot;
    });
    this.tableView.setCellData(slots);
    const filled = slots.flatMap(({ menuId }) => (menuId ? [menuId] : []));
    // With dishes on three places and one of them in `menuLackHintMap`, the tip ends in `(2/3)`.
    const ready = filled.filter((id) => !gd.room.shortages.menuLackHintMap.has(id));
    this.lab_tips.text = `${i18nMgr.getCfgTxt('buffetui_013')}(${ready.length}/${filled.length})`;
  }

  clickGetHelpAward(): void {
    this.audioClick();
    if (this.hasAward) NodeMgr.instance.firstMutex.showBuffetHelpAward();
    else PublicTool.showGameToast('toast_game_0004', false, true);
  }
}
