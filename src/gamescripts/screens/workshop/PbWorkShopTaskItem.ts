/*
 * Draws a production line of the mill and hands it to its SpeedUp button. reload() sets the goods,
 * the state and the progress; scheduleFrame() then just keeps the countdown up to date. Slot 0 of
 * the lists of parts is the good that goes in, and slots 1 to 3 are those that come out.
 */
import { CTableViewCell } from '#cfw/CTableViewCell';
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, parts, Sprite } from '#engine';
import { itemName, itemPicture } from '#game/interface/itemLook';
import type { WorkShpProductionLine } from '#game/maps/outdoor/workshop/WorkShpProductionLine';
import { SpeedUp } from './SpeedUp';

/** One of the mill's lines: what goes in, what has come out, and how far it is. */
export class PbWorkShopTaskItem extends CTableViewCell<WorkShpProductionLine> {
  @part(Label) txtNumber!: Label;
  /** What goes in, then up to three things that come out. */
  @parts() bgIcons!: Node[];
  @parts(PbResSprite) sprIcons!: PbResSprite[];
  @parts(Label) txtNames!: Label[];
  @parts(Label) txtCounts!: Label[];
  @part(Sprite) sprProgress!: Sprite;
  @part(Label) txtPercent1!: Label;
  @part(Label) txtState!: Label;
  /** Seconds left of the piece in work. */
  @part(Label) txtDistime!: Label;
  /** What goes in is missing. */
  @part() nRedDot!: Node;
  @part(SpeedUp) speedUp!: SpeedUp;

  override reload(index: number, line: WorkShpProductionLine): void {
    const { recipe_id, order_num, complete, m_syncInfo } = line;
    // The index counts from 0, but the player and the SpeedUp button get it from 1.
    this.txtNumber.text = String(index + 1);
    // What is still to be used: with 10 ordered and 4 complete, it shows (6).
    this.drawGood(0, recipe_id, `(${order_num - complete})`);
    for (const slot of [1, 2, 3]) {
      // The slots are one ahead of the list, as slot 0 is taken. A product with a value of 2 shows
      // 8 after 4 complete pieces; slots without a product are hidden.
      const made = m_syncInfo.list[slot - 1];
      this.bgIcons[slot]!.active = !!made;
      if (made) this.drawGood(slot, made.product, String(made.value * complete));
    }
    this.fresh(line);
    this.speedUp.setLine(line, index + 1);
    // Called at once, so that the countdown of an earlier line doesn't stay on the cell.
    this.scheduleFrame();
  }

  private drawGood(slot: number, id: number, count: string): void {
    this.txtNames[slot]!.text = itemName(id);
    this.sprIcons[slot]!.freshRes(itemPicture(id));
    this.txtCounts[slot]!.text = count;
  }

  /**
   * Missing material outranks an order: it replaces the progress text and empties the bar.
   * Otherwise 4 of 10 gives "4/10" and a bar filled to 0.4. The red dot follows a flag of its own,
   * isStoreLackMater.
   */
  private fresh({ isLackMater, isHasOrder, complete, order_num, isStoreLackMater }: WorkShpProductionLine) {
    const state = isLackMater ? 'workshop_0007_dy' : isHasOrder ? 'workshop_0011_dy' : 'workshop_0010_dy';
    const progress = `${i18nMgr.getCfgTxt('workshop_0008_st')} ${complete}/${order_num}`;
    this.txtPercent1.text = isLackMater ? i18nMgr.getCfgTxt('workshop_0007_dy') : progress;
    this.sprProgress.fill = isLackMater ? 0 : complete / order_num;
    this.txtState.text = i18nMgr.getCfgTxt(state);
    this.nRedDot.active = isStoreLackMater;
  }

  override scheduleFrame(): void {
    // A cell without a line counts as 0 seconds, which hides the label.
    const seconds = this.curData?.oneSurplusTime ?? 0;
    this.txtDistime.node.active = seconds > 0;
    this.txtDistime.text = `${seconds}s`;
  }
}
