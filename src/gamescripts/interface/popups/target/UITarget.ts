/*
 * Shows the main task with its progress and rewards, and lets the player claim them or go where
 * the task is done. `setInfo` draws the board and then checks the tutorial, in that order, because
 * the hint points at a button that the drawing has just placed. Claiming only sends a request: the
 * rewards are shown when the event `GetMainTargetAward` comes back, and `isAd` carries over which
 * button was tapped.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { PbResSprite } from '#cfw/PbResSprite';
import { Label, type Node, part, parts, Sprite } from '#engine';
import { gd } from '#game/data/DataDrive';
import { boardSteps } from '#game/data/guide/guideLines';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { eEventMap } from '#game/definitions/eEventMap';
import { GameMacro } from '#game/definitions/GameMacro';
import { MapTool } from '#game/definitions/MapTool';
import { itemName, itemPicture } from '#game/interface/itemLook';
import { NodeMgr } from '#game/interface/NodeMgr';
import { Navigation } from '#game/interface/navigation/Navigation';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { windows } from '#game/interface/windows';

const { Line_1 } = GameMacro.GuideTask;
const { L1_TaskGo1, L1_TaskGo2 } = GameMacro.Guide_Line1;
const { Task_double } = GameMacro.AdSceneName;

const pictureSide = 80;
/** How far from the middle the claim button makes room for the doubled one. */
const besideDouble = 118;

/** The little board with the main task: what to do, what it pays, and the way there. */
export class UITarget extends BaseTipNode {
  @part() node_more!: Node;
  @part() node_none!: Node;
  @part(PbResSprite) icon!: PbResSprite;
  @part(Label) lab_desc0!: Label;
  @part(Label) lab_progress!: Label;
  @part(Sprite) img_progress!: Sprite;
  @parts() node_award!: Node[];
  @part() node_btn!: Node;
  @part() node_ad!: Node;
  @part(Label) lab_adReward!: Label;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part() node_go!: Node;

  /** The last reward was doubled by a video. */
  private isAd = false;

  override onEnable(): void {
    super.onEnable();
    // A new task redraws the whole board, and the hint of the tutorial is checked again with it.
    this.hear(eEventMap.onMainTaskReset, () => this.setInfo());
    this.hear(EventBagId, (news) => {
      if (news.code === eEventMapBag.GetMainTargetAward) this.showRewards(news.rewards ?? []);
    });
  }

  override onDisable(): void {
    super.onDisable();
    gd.guide.checkAllGuides();
    gd.guide.emitGuide();
  }

  override setInfo(): void {
    this.refrashTargetUI();
    this.checkGuide();
  }

  private get m_taskInfo() {
    // The row may be missing, which is how the board knows that there is no task; those who use
    // this have to check for it.
    return gd.config.task[gd.task.main.mainTaskId ?? 0];
  }

  private get isDone(): boolean {
    return gd.task.main.currentTaskPro >= gd.task.main.mainMaxTaskPro;
  }

  // What is to be seen

  private refrashTargetUI(): void {
    const row = this.m_taskInfo;
    this.node_more.active = row !== undefined;
    this.node_none.active = row === undefined;
    this.adIcon.freshBtn(true);
    if (!row) return;
    // The size of the picture is needed for fitting, so that waits for the callback.
    this.icon.freshRes(itemPicture(row.label, row.icon), () => this.fitPicture());
    const named = row.label ? itemName(row.label) : '';
    // The name goes in through a function, so that a "$" in it is taken as it is and not as a
    // replacement pattern. Only the first "%d" is replaced.
    this.lab_desc0.text = i18nMgr.getCfgTxt(row.targetDes).replace('%d', () => named);
    this.showAwards();
    const { currentTaskPro, mainMaxTaskPro } = gd.task.main;
    this.lab_progress.text = `${currentTaskPro}/${mainMaxTaskPro}`;
    // More progress than needed still fills the bar just once: 7 of 5 gives 1. A maximum of 0
    // would divide by zero, so it counts as full, in line with `isDone`.
    this.img_progress.fill = mainMaxTaskPro > 0 ? Math.min(1, currentTaskPro / mainMaxTaskPro) : 1;
    this.showButtons(row.ad, row.go);
  }

  private fitPicture(): void {
    const { picture } = this.icon.spr;
    if (!picture) return;
    const { width, height } = picture;
    // Shrinks but never enlarges, and keeps the proportions: 160 by 120 gets the scale 0.5 and
    // becomes 80 by 60, while 40 by 40 stays as it is.
    const scale = Math.min(1, pictureSide / width, pictureSide / height);
    this.icon.node.resize(width * scale, height * scale);
  }

  private showAwards(): void {
    const awards = gd.task.main.getMainTaskReward() ?? [];
    this.node_award.forEach((slot, index) => {
      // With fewer rewards than slots the missing entry becomes an empty array, its id is
      // `undefined`, and the slot is hidden.
      const [id, count] = awards[index] ?? [];
      slot.active = id !== undefined;
      if (id === undefined) return;
      slot.child('img_icon')!.get(PbResSprite)!.freshRes(itemPicture(id));
      slot.child('lab_award')!.get(Label)!.text = `+${count}`;
    });
  }

  private showButtons(ad: number, go: number): void {
    const { isDone } = this;
    const isDoubled = isDone && ad > 0;
    this.node_btn.active = isDone;
    // The claim button stands in the middle when it is alone and moves left only if the doubled
    // one appears beside it.
    this.node_btn.x = isDoubled ? -besideDouble : 0;
    this.node_ad.active = isDoubled;
    // `ad` is the extra share: 1 gives "X200%" and 0.5 gives "X150%".
    this.lab_adReward.text = `X${Math.round(100 * (1 + ad))}%`;
    this.ticketNode.freshTick(Task_double);
    // This comes after `freshTick` and can only hide: a ticket that is inactive by then stays so,
    // and an active one stays only beside the doubled button.
    this.ticketNode.node.active &&= isDoubled;
    // Claiming and going never show together, as they share a place. An unfinished task whose `go`
    // is 0 has neither button.
    this.node_go.active = !isDone && go > 0;
  }

  // Taps

  ClickGetTaskAward(): void {
    // An earlier tap on the video button may have left this true, even if its video gave nothing,
    // and the next rewards would then be shown doubled.
    this.isAd = false;
    this.audioClick();
    if (!this.isDone) return;
    // The next step comes when the reward has been seen.
    gd.guide.setNextGuide(Line_1, L1_TaskGo2, false);
    gd.task.main.sendGetReward();
  }

  ClickMoreAward(): void {
    this.audioClick();
    if (!this.isDone) return;
    // Set before the video starts, because `showRewards` reads it only when the answer to the
    // request arrives.
    this.isAd = true;
    const { R4 } = GameMacro.RewardVideoType;
    NodeMgr.instance.showRewardVideo(Task_double, R4, () => gd.task.main.sendGetReward(true));
  }

  private showRewards(rewards: readonly number[][]): void {
    const { config, task, trackEvent } = gd;
    // An answer without rewards opens no window and isn't tracked either.
    if (rewards.length === 0) return;
    const times = this.isAd ? 2 : 1;
    PublicTool.showRewardsTips(rewards.map(([id, num]) => ({ id: id!, num: num! * times })));
    const row = config.task[task.main._tempTaskId ?? 0];
    if (row) trackEvent.mainWork(1, row.descSe, row.id, MapTool.strToGoods(row.reward), 0, this.isAd ? 1 : 0);
  }

  clickGo(): void {
    const row = this.m_taskInfo;
    const { guide } = gd;
    this.audioClick();
    // The step is set first, so it is in place before the board goes and `onDisable` checks the
    // guides.
    guide.setNextGuide(Line_1, L1_TaskGo1, false);
    if (row) Navigation.inst.JumpTo(row.go, row.label, true);
    this.hide();
  }

  // The tutorial

  private checkGuide(): void {
    // Runs with every `setInfo` and does nothing outside the steps in `boardSteps`. Within them
    // the state of the task decides, not the step: a finished task leads to claiming, an
    // unfinished one to going.
    const { guide } = gd;
    // Who has lost his way to the first table finds it here again.
    if (!boardSteps.some((step) => guide.isStep(Line_1, step))) return;
    if (this.isDone) this.lead(this.node_btn, L1_TaskGo2, () => this.ClickGetTaskAward());
    else this.lead(this.node_go, L1_TaskGo1, () => this.clickGo());
  }

  /** The words are about the button, whatever the step is. */
  private lead(over: Node, step: number, maskcb: () => void): void {
    const { x, y } = this.toCenterVec(over);
    // A tap on the mask runs the same method as the button below it, so both ways have the same
    // checks and effects.
    NodeMgr.instance.mainMutex.showMaskGuideInfo({
      over,
      step,
      // Below the button: above it stands what the task pays.
      desminVec: { x, y: y - 220 },
      maskcb,
      uiNames: [windows.UITarget.uiName],
    });
  }
}
