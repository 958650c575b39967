/*
 * Groups the ready tea servings by drink and shows their total against what the counter holds.
 * Opening the screen and each finished tea order both lead to draw, which counts everything
 * afresh, so no tally has to be kept in step.
 */
import { CTableView } from '#cfw/CTableView';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { eJumpType } from '#game/definitions/eJumpType';
import { facilityBuffType, facilityCaveType, Place } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';

export interface DrinkStock {
  menuId: number;
  count: number;
}

/** The drinks that stand ready at the tea counter. */
export class DrinkProUI extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(CTableView) tableView!: CTableView;
  @part(Label) lblCount!: Label;

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(eEventMap.onTeaOrderDone, () => this.draw());
  }

  /** It takes its bundle along. */
  override onDisable(): void {
    super.onDisable();
    NodeMgr.instance.firstMutex.destroyDrinkPro();
  }

  override setInfo(): void {
    this.draw();
  }

  private draw(): void {
    const servings = gd.room.tea.ready;
    const counts = new Map<number, number>();
    // A serving without a menuId gets no row but still counts in the total below: ids 7, 7, 9 and
    // none give the rows 7 x2 and 9 x1, and a total of 4.
    for (const { menuId } of servings) if (menuId) counts.set(menuId, (counts.get(menuId) ?? 0) + 1);
    const stock: DrinkStock[] = [...counts].map(([menuId, count]) => ({ menuId, count }));
    // Equal counts are ordered by menuId, so rows don't swap between draws. changeCellData lets
    // the list stay where the player scrolled it.
    this.tableView.changeCellData(stock.sort((a, b) => b.count - a.count || a.menuId - b.menuId));
    this.lblCount.text = `(${servings.length}/${this.capacity})`;
  }

  private get capacity(): number {
    const { tableCave } = gd.room;
    const [counter] = tableCave.getDataByType([facilityCaveType.hearth_teaSell]);
    // Without a tea counter the capacity reads 0.
    if (!counter) return 0;
    return tableCave.desks.getCaveAskillNum(counter.pid, counter.level, facilityBuffType.teaTableMaxCount);
  }

  /** A better counter holds more. */
  onClickAddBtn(): void {
    Navigation.inst.JumpTo(eJumpType.UIEqipment, gd.room.tableCave.desks.deskIdOf(Place.teaCounter, 1));
  }
}
