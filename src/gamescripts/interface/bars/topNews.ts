import { gd } from '#game/data/DataDrive';
import { eEventMapBag } from '#game/definitions/EventBagId';
import { TopBtn } from './TopBtn';

interface News {
  /** When to look again. */
  codes: readonly eEventMapBag[];
  isDue(): boolean;
}

const { FreshGuestBtnState, FreshSeedBtnStatus, FreshSeedRed, FreshEmail, FreshEmailItem } = eEventMapBag;
const { FreshAchievementInfo, FreshDailyTask, StCFreshDailyTask } = eEventMapBag;
const { FreshSevenSign, FreshActivityLimit, FreshPrivilageRed } = eEventMapBag;

/** What there is to do behind the buttons of the top bar. */
export const topNews: Readonly<Partial<Record<TopBtn, News>>> = {
  [TopBtn.KR]: { codes: [FreshGuestBtnState], isDue: () => gd.room.records.isCanGetGuestAward() },
  [TopBtn.ZZ]: {
    codes: [FreshSeedBtnStatus, FreshSeedRed],
    isDue: () => gd.syslocal.isShowSeedRed(gd.bag.seeds.getAllSeedId()) || gd.bag.seeds.canUpgradeSeed(),
  },
  [TopBtn.CD]: {
    codes: [FreshEmail, FreshEmailItem],
    isDue: () => gd.mail.getHaveNew() || gd.syslocal.isSysUITopScaleRed(),
  },
  [TopBtn.CJ]: {
    codes: [FreshAchievementInfo, FreshDailyTask, StCFreshDailyTask],
    isDue: () => gd.task.daily.canGetTask() || gd.task.achievements.canGetAchievement(),
  },
  [TopBtn.QD]: { codes: [FreshSevenSign], isDue: () => gd.activity.sevenSign.canSgin() },
  [TopBtn.AC]: { codes: [FreshActivityLimit], isDue: () => gd.activity.canExchangeGQ() },
  [TopBtn.TQ]: { codes: [FreshPrivilageRed], isDue: () => gd.player.weekly.CanGetPrivilegeReward() > 0 },
};
