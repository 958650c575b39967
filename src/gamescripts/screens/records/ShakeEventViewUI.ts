/*
 * Runs the window with its two tabs, alerts and accounts. setInfo asks for the accounts at once
 * but opens on the alerts; accountListServFresh redraws the figures when they come. Each change of
 * page goes through choose, which also fills the page it shows. Opening the window counts as
 * having seen the alerts and puts out the red point.
 */
import { CTableView } from '#cfw/CTableView';
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, type Node, part, parts } from '#engine';
import { gd } from '#game/data/DataDrive';
import { eEventMap } from '#game/definitions/eEventMap';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import { AccountItemUI } from './AccountItemUI';

const hints = 0;
const books = 1;

/** How business goes: what went wrong lately, and today's takings against yesterday's. */
export class ShakeEventViewUI extends BaseTipNode {
  @part() tabBtn!: Node;
  @part() hintNode!: Node;
  @part(CTableView) tableView!: CTableView;
  /** All is well. */
  @part() noneNode!: Node;
  @part() clearBtn!: Node;
  @part() accountNode!: Node;
  @part(Label) lblToday!: Label;
  @parts(AccountItemUI) accountItemList!: AccountItemUI[];

  private readonly tabs = new Tabs(this, () => this.tabBtn);

  override initialize(): void {
    super.initialize();
    this.tableView.setLimitCol(1);
  }

  override onEnable(): void {
    super.onEnable();
    // ShakeEventItemUI sends this when the button of an alert is tapped.
    this.hear(eEventMap.closeShakeView, () => this.hide());
    this.hear(eEventMap.accountListServFresh, () => this.freshAccountList());
  }

  override setInfo(): void {
    const { records, alerts } = gd.room;
    records.sendGetAcoountList();
    this.tabs.fill([
      { key: hints, text: i18nMgr.getCfgTxt('layout_hints') },
      { key: books, text: i18nMgr.getCfgTxt('layout_ledger') },
    ]);
    this.choose(hints);
    // Cleared before the event goes out, so whoever reads it on hearing the event finds it false.
    alerts.shakeEventRedPoint = false;
    this.emitCenterEvent(eEventMap.shakeRedPointUpdate);
  }

  choseClick(_touch: unknown, key: string): void {
    this.audioClick();
    this.choose(Number(key));
  }

  private choose(key: number): void {
    this.tabs.choose(key);
    this.hintNode.active = key === hints;
    this.accountNode.active = key === books;
    if (key === hints) this.freshShakeList();
    else this.freshAccountList();
  }

  private freshShakeList(): void {
    // Sorted in a copy, since sort works in place and would reorder the list the room keeps.
    // Alerts of the same time stay in the order they came.
    const alerts = [...gd.room.alerts.shakeEvent].sort((a, b) => b.timer - a.timer);
    this.noneNode.active = alerts.length === 0;
    this.clearBtn.active = alerts.length > 0;
    this.tableView.setCellData(alerts);
  }

  /**
   * May run before there are figures. The day then shows as 0, and with neither day known the rows
   * get their titles only.
   */
  private freshAccountList(): void {
    const days = gd.room.records.todayAccountData?.days ?? 0;
    this.lblToday.text = i18nMgr.getTxt('layout_businessDay', [String(days)]);
    for (const item of this.accountItemList) item.freshByData();
  }

  onClickClearShakeEvent(): void {
    this.audioClick();
    gd.room.alerts.clearShakeEvent();
    // The list on screen is a copy, so it has to be filled again after the room's alerts are
    // cleared.
    this.freshShakeList();
  }
}
