/*
 * Holds the achievement records that the server sent and claims their rewards. Requests go out
 * through the network, and each answer reaches a receive method, which changes the list first and
 * tells the screens afterwards. The full list has to arrive before single updates can take effect,
 * because an update only replaces a record that is already there. The id and video flag of a claim
 * are kept from the request to its answer, where tracking reads them.
 */
import { gd } from '#game/data/DataDrive';
import { isAccepted } from '#game/data/isAccepted';
import { ModelPart } from '#game/data/ModelPart';
import { tellScreens } from '#game/data/tellScreens';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { mainTaskItemState } from '#game/definitions/farmDefine';
import { type Achievement_Data, CMD, type GameMessages } from '#protocol';

const { TASK_STATUS_COMPLETE } = mainTaskItemState;

/** The achievements, which count for ever. */
export class Achievements extends ModelPart {
  /** One for each target: its chain goes on when a reward is taken. */
  achievement_list: Achievement_Data[] = [];
  /** What was claimed last, and whether with a video. */
  private m_tempAchievementId = 0;
  private isAchieveAd = false;

  sendGetAchievement(): void {
    this.network.sendCmdData(CMD.C2s_Get_achievement);
  }

  receiveAchievements(records: Achievement_Data[]): void {
    this.achievement_list = records;
    tellScreens(eEventMapBag.FreshAchievement);
    tellScreens(eEventMapBag.CheckStaffByAd);
  }

  getAchievement_list(): Achievement_Data[] {
    // Records without a row in the configuration are left out, so the result can be shorter than
    // the stored list.
    return this.achievement_list.filter(({ id }) => gd.config.achieve[id]);
  }

  /** For staff who are hired for videos, the id is theirs and `num` counts the videos. */
  getAchiveDataById(id: number): Achievement_Data | null {
    return this.achievement_list.find((record) => record.id === id) ?? null;
  }

  sendAchievementReward(id: number, ad = false): void {
    this.m_tempAchievementId = id;
    this.isAchieveAd = ad;
    const { rewardVideoTransId: trans_id } = gd.updata;
    this.network.sendCmdData(CMD.C2s_Achievement_reward, { id, ad, trans_id });
  }

  receiveAchievementReward(answer: GameMessages['C2s_Rsp_Achievement_reward']): void {
    const { result, update_data, rewards } = answer;
    // A refused claim ends here: the list stays as it was and nothing is tracked.
    if (!isAccepted(result)) return;
    if (update_data) this.updateAchievement(update_data);
    tellScreens(eEventMapBag.FreshAchievement);
    tellScreens(eEventMapBag.GetAchievementReward, { rewards });
    this.trackAchievement(1, this.m_tempAchievementId, this.isAchieveAd);
  }

  updateAchievements(records: readonly Achievement_Data[]): void {
    for (const record of records) this.updateAchievement(record);
    tellScreens(eEventMapBag.FreshAchievementInfo);
  }

  private updateAchievement(record: Achievement_Data): void {
    // Records are matched by target and not by id, because the next link of a chain has another id
    // but the same target, and has to take the place of the old one.
    const index = this.achievement_list.findIndex(({ target }) => target === record.target);
    if (index < 0) return;
    this.achievement_list[index] = record;
    if (record.status === TASK_STATUS_COMPLETE) this.trackAchievement(0, record.id);
  }

  private trackAchievement(kind: number, id: number, withVideo = false): void {
    const row = gd.config.achieve[id];
    // Kind 0 is sent when an achievement is reached and kind 1 when its reward is claimed. Without
    // a configuration row the event still goes out, with no description or reward.
    gd.trackEvent.achievementUnlock(kind, row?.CNdes, id, row?.reward, withVideo ? 1 : 0);
  }

  canGetAchievement(): boolean {
    return this.achievement_list.some(({ status }) => status === TASK_STATUS_COMPLETE);
  }
}
