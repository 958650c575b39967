/*
 * Shows what a chest or an achievement gives and claims it, plainly or with more for a video. The
 * reward stored by setInfo decides the title, the scene and the message that claim sends. The
 * popup doesn't close on the tap but on the news: GetDailyTaskReward shows the goods and hides it,
 * and other fresh data hides it if the reward can no longer be claimed.
 */
import { i18nMgr } from '#cfw/i18nMgr';
import { Label, part } from '#engine';
import { gd } from '#game/data/DataDrive';
import { EventBagId, eEventMapBag } from '#game/definitions/EventBagId';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { GameMacro } from '#game/definitions/GameMacro';
import type { Good } from '#game/definitions/MapTool';
import { NodeMgr } from '#game/interface/NodeMgr';
import { PublicTool } from '#game/interface/PublicTool';
import { AdBtnSprite } from '#game/interface/popups/ads/AdBtnSprite';
import { AdTickCom } from '#game/interface/popups/ads/AdTickCom';
import { BaseTipNode } from '#game/interface/popups/BaseTipNode';
import { PbTaskAward } from './PbTaskAward';

const { TASK_STATUS_COMPLETE } = mainTaskItemState;

const { Daily_taskreward, Achieve_reward } = GameMacro.AdSceneName;
const { R12, R13 } = GameMacro.RewardVideoType;

export enum rewardKind {
  /** A chest of the day, numbered from 1. */
  chest = 0,
  achievement = 1,
}

/**
 * The id is a row of dailyRew for a chest and of achieve for an achievement, so it means nothing
 * without the type.
 */
interface TaskReward {
  id: number;
  type: number;
  goods: readonly Good[];
}

/** What a chest or an achievement gives, and more of it for a video. */
export class UITaskReward extends BaseTipNode {
  @part(Label) lab_title!: Label;
  @part(PbTaskAward) node_goods!: PbTaskAward;
  @part(AdTickCom) ticketNode!: AdTickCom;
  @part(Label) lab_ad!: Label;
  @part(AdBtnSprite) adIcon!: AdBtnSprite;

  private m_data!: TaskReward;

  override onEnable(): void {
    super.onEnable();
    this.hear(EventBagId, (news) => {
      const { FreshDailyTask, FreshAchievement, GetDailyTaskReward } = eEventMapBag;
      if (news.code === GetDailyTaskReward) {
        PublicTool.showRewardsTips(news.rewards);
        this.hide();
      } else if (news.code === FreshDailyTask || news.code === FreshAchievement)
        this.after(0, this.closeIfTaken);
    });
  }

  /** The answer to a claim may have been lost. One that comes tells of the reward behind this news. */
  private readonly closeIfTaken = (): void => {
    // Read when the check runs, so it concerns the reward that is shown by then.
    const { id } = this.m_data;
    const { task } = gd;
    // Chests count from 1 in the id but from 0 in the list: id 3 looks at entry 2.
    const status = this.isChest
      ? task.daily.m_progressStatus[id - 1]
      : task.achievements.getAchiveDataById(id)?.status;
    // A status that can't be found closes the popup as well.
    if (status !== TASK_STATUS_COMPLETE) this.hide();
  };

  override setInfo(reward: TaskReward): void {
    // Stored first, because isChest and scene read it further down.
    this.m_data = reward;
    const { id } = reward;
    const { dailyRew, achieve } = gd.config;
    // The extra share for the video: 0.5 reads X150%, and 1 reads X200%.
    const more = (this.isChest ? dailyRew[id] : achieve[id])!.ad;
    this.lab_title.text = i18nMgr.getCfgTxt(this.isChest ? 'dtaskui_004' : 'dtaskui_005');
    this.lab_ad.text = `X${Math.round(100 + 100 * more)}%`;
    this.node_goods.fill(reward.goods);
    this.ticketNode.freshTick(this.scene);
    this.adIcon.freshBtn(true);
  }

  private get isChest(): boolean {
    return this.m_data.type === rewardKind.chest;
  }

  /** What the video is for; it says how many tickets replace it. */
  private get scene(): string {
    return this.isChest ? Daily_taskreward : Achieve_reward;
  }

  /**
   * Takes the reward as an argument instead of reading m_data, since a video may end after setInfo
   * has stored another one. For a chest the first place, which belongs to a task's id, stays null.
   */
  private claim({ id, type }: TaskReward, withVideo: boolean): void {
    if (type === rewardKind.chest) gd.task.daily.sendDailyTaskReward(null, id, withVideo);
    else gd.task.achievements.sendAchievementReward(id, withVideo);
  }

  clickSure(): void {
    this.audioClick();
    // Leaves the popup open until the answer comes.
    this.claim(this.m_data, false);
  }

  clickAd(): void {
    this.audioClick();
    // The window may be about another one when the video pays.
    const reward = this.m_data;
    // The scene and the kind are settled at the tap; only the claim waits for the video.
    NodeMgr.instance.showRewardVideo(this.scene, this.isChest ? R12 : R13, () => this.claim(reward, true));
  }
}
