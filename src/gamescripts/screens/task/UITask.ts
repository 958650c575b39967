/*
 * Switches between the daily tasks and the achievements and keeps the red marks on their tabs up
 * to date. setInfo fills the tabs and opens one; choseClick changes it later. The pages load and
 * draw their own lists, while this window hears the same news only to refresh the marks.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { type Node, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { Tabs } from '#game/screens/shared/Tabs';
import { PbAchievementPart } from './PbAchievementPart';
import { PbTaskPart } from './PbTaskPart';

/**
 * Both the keys of the tabs and the numbers that setInfo accepts.
 */
const [daily, achievements] = [0, 1];

/** What there is to do today, and what was achieved for good. */
export class UITask extends BaseTipNode {
  @part() btn_tab!: Node;
  @part(PbTaskPart) pb_task!: PbTaskPart;
  @part(PbAchievementPart) pb_achieve!: PbAchievementPart;

  private readonly tabs = new Tabs(this, () => this.btn_tab);

  override initialize(): void {
    super.initialize();
    this.pb_task.setupUi();
    this.pb_achieve.setupUi();
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, ({ code }) => {
      if (code === eEventMapBag.FreshDailyTask || code === eEventMapBag.FreshAchievement) this.freshReds();
    });
  }

  override setInfo(tab = daily): void {
    this.tabs.fill([
      { key: daily, text: i18nMgr.getCfgTxt('dtaskui_007') },
      { key: achievements, text: i18nMgr.getCfgTxt('dtaskui_008') },
    ]);
    // Any number but 0 opens the achievements, so one page is sure to show.
    this.showPart(tab === daily ? daily : achievements);
    this.freshReds();
  }

  private freshReds(): void {
    this.tabs.mark((tab) =>
      tab === daily ? gd.task.daily.canGetTask() : gd.task.achievements.canGetAchievement(),
    );
  }

  /**
   * The key of the tab comes back as text.
   */
  choseClick(_touch: unknown, tab: string): void {
    this.audioClick();
    this.showPart(Number(tab));
  }

  private showPart(tab: number): void {
    this.tabs.choose(tab);
    // Switched on before its setInfo, so that the page already listens when it asks for its data.
    // Going back to a tab asks again.
    this.pb_task.node.active = tab === daily;
    this.pb_achieve.node.active = tab === achievements;
    if (tab === daily) this.pb_task.setInfo();
    else this.pb_achieve.setInfo();
  }
}
