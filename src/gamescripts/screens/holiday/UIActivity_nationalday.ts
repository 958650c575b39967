/*
 * Runs the window of the lantern fair, with its offers, the lanterns held and the time left.
 * playShow draws all three; afterwards news refreshes the offers or the count, and scheduleUpdate
 * keeps the time current.
 */
import { CTableView } from '#cfw/CTableView';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eActivityType } from '#game/definitions/eActivityType';
import { NodeMgr } from '#game/interface/NodeMgr';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { restOfFair } from './restOfFair';

/** The lantern fair: festive decorations for lanterns. */
export class UIActivity_nationalday extends BaseTipNode {
  protected override readonly closesOutside = false;

  @part(Label) txtCount!: Label;
  @part(Label) txtEndTime!: Label;
  @part(CTableView) tbview!: CTableView;

  override initialize(): void {
    super.initialize();
    // Goes with scheduleUpdate below, which rewrites the time left.
    this.enableSUpdate = true;
    this.tbview.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      // After an exchange the list takes the new offers through freshCellData, whereas playShow
      // sets it up with setCellData.
      if (code === eEventMapBag.FreshActivityLimit) this.tbview.freshCellData(this.offers);
      else if (code === eEventMapBag.FreshBagMax) this.freshCount();
    });
  }

  /** It takes its bundle along. */
  override onDisable(): void {
    super.onDisable();
    // Runs whenever the window is disabled, so nothing here may count on outliving a close.
    NodeMgr.instance.firstMutex.destroyActivity_nationalday();
  }

  override playShow(): void {
    super.playShow();
    this.freshCount();
    this.tbview.setCellData(this.offers);
    this._endTime();
  }

  private get offers() {
    // Without offers for this activity the list is empty rather than undefined.
    return gd.activity.exchangItems[eActivityType.GuoQing] ?? [];
  }

  private freshCount(): void {
    this.txtCount.text = `x${gd.bag.propLanternCount}`;
  }

  private _endTime(): void {
    // When restOfFair has nothing to tell, the label goes blank.
    this.txtEndTime.text = restOfFair() ?? '';
  }

  override scheduleUpdate(): void {
    this._endTime();
  }
}
