/*
 * Shows the points of the day, the chests they open, the tasks and the time left. setInfo asks for
 * the tasks, and the FreshDailyTask news makes refrashUi redraw the page from gd.task.daily.
 * FreshDailyTaskReward lets the new points rise beside the bar. A tap on a ready chest opens the
 * reward popup, which sends the claim.
 */
import { BaseNode } from '#cfw/BaseNode';
import { CTableView } from '#cfw/CTableView';
import { Label, type Node, part, parts, Sprite, stopTweens, to, tween, wait } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { NodeMgr } from '#game/interface/NodeMgr';
import { restOfDay, secondsOfDay } from '#game/screens/shared/restOfDay';
import { GameAudioMgr } from '#globals/GameAudioMgr';
import { byStatus } from './byStatus';
import { type Chest, chestGoods } from './chestGoods';
import { PbTaskAward } from './PbTaskAward';
import { rewardKind } from './UITaskReward';

const { TASK_STATUS_COMPLETE, TASK_STATUS_REWARD } = mainTaskItemState;

/** How far and how fast the points of a task rise. */
const rise = { height: 20, time: 0.2, rest: 0.4 };

/** The page of the day: its tasks, whose points open three chests. */
export class PbTaskPart extends BaseNode {
  @part(Label) lab_timedown!: Label;
  @part(Label) lab_progress!: Label;
  @part(Sprite) img_progress!: Sprite;
  @part(CTableView) tableView!: CTableView;
  /** By chest. */
  @parts() node_closed!: Node[];
  @parts() node_ready!: Node[];
  @parts() node_opened!: Node[];
  @parts(PbTaskAward) node_awards!: PbTaskAward[];
  /** The points that a task has just brought. */
  @part() node_jump!: Node;
  @part(Label) lab_jump!: Label;

  /**
   * Where the tip rests, read once before it first moves. A jump that was cut short can't shift
   * the next one.
   */
  private jumpFrom = 0;

  override initialize(): void {
    super.initialize();
    this.enableSUpdate = true;
    this.tableView.setLimitCol(1);
    this.jumpFrom = this.node_jump.y;
  }

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      if (news.code === eEventMapBag.FreshDailyTask) this.refrashUi();
      else if (news.code === eEventMapBag.FreshDailyTaskReward && news.info) this.jumpTip(news.info);
    });
  }

  setInfo(): void {
    gd.task.daily.sendGetDailytask();
    // Called directly, so that the time is right as soon as the page opens.
    this.scheduleUpdate();
  }

  private refrashUi(): void {
    const { task, config } = gd;
    // The rows count from 1, so 3 is the last chest, whose points fill the bar. If it needs 100,
    // then 45 points fill 0.45 of it, and 120 still fill 1.
    const most = config.dailyRew[3]!.point;
    this.lab_progress.text = String(task.daily.m_taskPregress);
    this.img_progress.fill = Math.min(1, task.daily.m_taskPregress / most);
    this.node_awards.forEach((strip, chest) => {
      const state = task.daily.m_progressStatus[chest];
      // Anything but complete or rewarded counts as closed, a missing state too, so one of the
      // three nodes is shown.
      this.node_closed[chest]!.active = state !== TASK_STATUS_COMPLETE && state !== TASK_STATUS_REWARD;
      this.node_ready[chest]!.active = state === TASK_STATUS_COMPLETE;
      this.node_opened[chest]!.active = state === TASK_STATUS_REWARD;
      strip.fill(chestGoods(chest as Chest));
    });
    this.tableView.changeCellData(byStatus(task.daily.getTaskList()));
  }

  override scheduleUpdate(): void {
    // Without the sign-in data, or with no seconds left, the label keeps its last text.
    if (gd.activity.sevenSign.sevensignData && secondsOfDay() > 0) this.lab_timedown.text = restOfDay();
  }

  /**
   * The prefab passes the chest's index as text, from '0' to '2'.
   */
  onClickGift(_touch: unknown, text: string): void {
    GameAudioMgr.playClick();
    const chest = Number(text) as Chest;
    const { task, config, syslocal } = gd;
    const isClaimable = task.daily.m_progressStatus[chest] === TASK_STATUS_COMPLETE;
    // The state alone isn't enough; the points must reach the chest's row as well. Chest 0 is
    // checked against row 1.
    if (!isClaimable || task.daily.m_taskPregress < config.dailyRew[chest + 1]!.point) return;
    syslocal.setTaskStarsNum(chest);
    // The popup counts chests from 1, so chest 2 goes there as id 3.
    const reward = { id: chest + 1, type: rewardKind.chest, goods: chestGoods(chest) };
    NodeMgr.instance.secondMutex.showTaskReward(reward);
  }

  private jumpTip(points: number): void {
    const { node_jump: tip } = this;
    this.lab_jump.text = `+${points}`;
    // Otherwise the tweens of an earlier jump would go on moving the same node.
    stopTweens(tip);
    tip.y = this.jumpFrom;
    tip.opacity = 0;
    // Takes 0.2 + 0.4 + 0.2 = 0.8 seconds and ends transparent, so nobody has to hide the tip.
    tween(
      tip,
      to(rise.time, { opacity: 255, y: this.jumpFrom + rise.height }),
      wait(rise.rest),
      to(rise.time, { opacity: 0 }),
    );
  }
}
