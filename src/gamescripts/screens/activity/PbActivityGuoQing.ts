/*
 * Fills the fair's row in the activity centre from its entry in the activity list, where the other
 * rows have fixed captions. `setInfo` writes the texts and the red mark, then calls
 * `scheduleUpdate` itself so that the remaining time is there at once.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eActivityType } from '#game/definitions/eActivityType';
import { restOfFair } from '#game/screens/holiday/restOfFair';
import { PbActivityRow } from './PbActivityRow';

/** The lantern fair, marked while the player can afford something there. */
export class PbActivityGuoQing extends PbActivityRow {
  @part(Label) txtEndTime!: Label;
  @part() red!: Node;

  override onEnable(): void {
    super.onEnable();
    this.enableSUpdate = true;
  }

  override setInfo(): void {
    const fair = gd.activity.m_activityList[eActivityType.GuoQing];
    // Without an entry the row keeps its former texts and mark.
    if (!fair) return;
    this.lab_name.text = i18nMgr.getCfgTxt(fair.ENname);
    this.lab_desc.text = i18nMgr.getCfgTxt(fair.ENdesc);
    this.red.active = gd.activity.canExchangeGQ();
    this.scheduleUpdate();
  }

  override scheduleUpdate(): void {
    // When `restOfFair` gives nothing, the last text stays.
    this.txtEndTime.text = restOfFair() ?? this.txtEndTime.text;
  }

  override clickJump(): void {
    this.leave().showActivity_nationalday();
  }
}
