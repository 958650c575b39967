import { BaseNoOnLoadMgr } from '#cfw/BaseNoOnLoadMgr';
import { CusNative } from '#cfw/CusNative';
import { formatDate } from '#cfw/dateFormat';
import { i18nMgr } from '#cfw/i18nMgr';
import { Logger } from '#cfw/Logger';
import { isRoomNpc, RoleType } from '#game/definitions/farmDefine';
import type { miniGameId } from '#game/definitions/farmDefine/functions';
import { GameMacro } from '#game/definitions/GameMacro';
import { track_event_config, track_event_des } from '#game/definitions/track_event_config';
import { PlatCore } from '#platform/PlatCore';
import type { RewardVideoAddition } from '#platform/PlatformInfo';
import { gd } from './DataDrive';

const {
  framStr,
  minigame: minigameNames,
  rewardVideo,
  signStr,
  menuPosStr,
  posStr,
  posStr1,
} = track_event_des;
const kitchenStaff: readonly RoleType[] = [
  RoleType.cook,
  RoleType.hearthCut,
  RoleType.hearthBowl,
  RoleType.hearthWash,
];
const purchaseSteps = { 1: '点击购买', 2: '购买成功', 3: '校验成功', 4: '发货成功' };
/** Words for the lotteries. */
const lotteryKinds = ['', '竹笋', '视频'];
/** Words for the store. */
const storeSteps = ['查看', '点击购买商品', '购买商品成功', '购买商品失败'];
const storePayments = ['', '竹笋', '神秘礼物'];

/** Tells the analytics services what happens in the game, one operation for each report. */
export class Trackevent extends BaseNoOnLoadMgr {
  /** The values come in the order of the event's keys. */
  new_trackevent(row: keyof typeof track_event_config, ...eventValues: unknown[]): void {
    PlatCore.instance.platform.track.customTrackEvent({ ...track_event_config[row], eventValues });
  }

  /** The game has come to one of its scenes. */
  init(scene: string): void {
    this.new_trackevent('init', scene);
  }

  // The player

  login(kind: string, result: string, loginDays: number, lastLogout: number): void {
    this.new_trackevent('login', kind, result, loginDays, lastLogout);
  }

  registerTime(seconds: number): void {
    PlatCore.instance.platform.track.userSetOnce({
      register_time: timeText(seconds),
      role_id: gd.player.userId,
      device_id: CusNative.deviceAlias,
    });
  }

  firstLoginTime(seconds: number): void {
    PlatCore.instance.platform.track.userSetOnce({ first_login_time: timeText(seconds) });
  }

  lastLoginTime(seconds: number): void {
    PlatCore.instance.platform.track.userSet({ last_login_time: timeText(seconds) });
  }

  /** Gold, diamonds, chef hats, sunshine, water, drumsticks, ad tickets, hammers and stars. */
  initinfo(amounts: readonly number[]): void {
    this.new_trackevent('init_info', ...amounts);
  }

  businessDays(days: number): void {
    PlatCore.instance.platform.track.userSet({ business_days: days });
  }

  /** The player takes what the restaurant earned meanwhile; `ad`: doubled by a video. */
  tipsReward({ money, ad }: { money: number; ad: boolean }): void {
    this.new_trackevent('tips_reward', money, gd.player.gold, ad ? '广告' : '普通');
  }

  /** A step of the tutorial is done. */
  guide(step: number): void {
    const key = gd.config.getGuideItem(step)?.des;
    if (!key) Logger.d('这个引导缺少描述字符', step);
    this.new_trackevent('guide_complete', step, key ? i18nMgr.getCfgTxt(key) : '');
  }

  // Rewarded videos

  adButtonClick(scene: string): void {
    this.new_trackevent('ad_click_button', rewardVideo, scene);
  }

  /** The time until `adVideoEnd` counts too. */
  adVideoStart(scene: string): void {
    this.new_trackevent('ad_start', rewardVideo, scene);
    PlatCore.instance.platform.track.startTimeEvent(track_event_config.ad_end.eventName);
  }

  adVideoClick(scene: string): void {
    this.new_trackevent('tap_ad', scene);
  }

  adVideoEnd(scene: string, isComplete: boolean): void {
    this.new_trackevent('ad_end', rewardVideo, scene, isComplete);
  }

  adVideoRevenue(addition: RewardVideoAddition | undefined): void {
    if (!addition) return;
    const { sceneName, revenue, networkName } = addition;
    this.new_trackevent('ad_revenue', rewardVideo, sceneName, revenue, networkName);
  }

  adCoupons(scene: string): void {
    this.new_trackevent('prop_adcoupons_use', scene);
  }

  /** `step`: 1 ordered, 2 paid, 3 checked, 4 delivered. */
  purchase(productId: string, price: number, step: 1 | 2 | 3 | 4): void {
    this.new_trackevent('purchase', productId, price, purchaseSteps[step], gd.player.stars);
  }

  // Goods

  exchangeCode(code: string, isForMany: boolean, rewards: unknown, result: string, uses = 1): void {
    this.new_trackevent('exchange_code', code, isForMany ? '多次' : '单次', rewards, result, uses);
  }

  /** `kind`: 1 the wheel, 2 the TV lottery. */
  wheelReward(kind: number, rewards: readonly { gid: number; count: number }[]): void {
    const goods = rewards.map(({ gid, count }) => ({ id: gid, num: count }));
    this.new_trackevent('wheel_reward', lotteryKinds[kind] ?? '', goods);
  }

  /** `step`: 0 it is looked at, 1 wanted, 2 bought, 3 refused. `payment`: 1 with diamonds, 2 as a gift. */
  store(step: 0 | 1 | 2 | 3, productId: string, payment: 1 | 2, cost: number): void {
    this.new_trackevent('store', storeSteps[step], productId, storePayments[payment], cost);
  }

  /** `kind`: 0 plainly, 1 with a video, 2 made up for. */
  sign(day: number, kind: 0 | 1 | 2): void {
    this.new_trackevent('sign', day, signStr[kind]);
  }

  /** So many plots of a land have something growing on them. */
  farmUnlock(landId: number, planted: number): void {
    this.new_trackevent('farm_unlock', framStr[landId], planted);
  }

  /** A crop has made way for another. */
  framExchange(landId: number): void {
    this.new_trackevent('farm_exchange', framStr[landId]);
  }

  menuUnlock(id: number): void {
    const menu = gd.config.menu_1[id];
    if (menu) this.new_trackevent('menu_unlock', menuPosStr[menu.mType], menu.name, id);
  }

  /** The group says how the restaurant's parts are counted: hall, kitchen, service, buffet and scenery. */
  facilityUnlock(group: number, deskId: number): void {
    this.new_trackevent('facility_unlock', posStr[group], gd.config.facility_desk[deskId]?.name, deskId);
  }

  /** Somebody was hired, or has a new skill level. */
  staffUnlock(staffId: number): void {
    const { staffType, name } = gd.config.staff[staffId]!;
    const group = isRoomNpc(staffType) ? Number(kitchenStaff.includes(staffType)) : 2;
    const level = gd.room.staffs.getRoleById(staffId)?.skillLevel;
    this.new_trackevent('staff_unlock', posStr1[group], i18nMgr.getCfgTxt(name), staffId, level);
  }

  dressupUnlock(decorationId: number): void {
    const { type, nameSe } = gd.config.decorateItems[decorationId]!;
    const kind = i18nMgr.getCfgTxt(GameMacro.DecorateType[type] ?? '');
    this.new_trackevent('dressup_unlock', kind, nameSe, decorationId);
  }

  /** One on the drum. */
  use_drump_stick(): void {
    this.new_trackevent('use_drump_stick', 1);
  }

  /** The buffet's dishes were set. */
  set_buffet_menu(): void {
    this.new_trackevent('set_buffet_menu', 1);
  }

  // Tasks

  /** `kind`: 0 a task of the day, 1 a chest. */
  repetitionwork(kind: number, name: unknown, id: unknown, rewards: unknown, points: number): void {
    const reason = ['领取任务奖励', '领取活跃奖励'][kind];
    this.new_trackevent('repetition_work', reason, name, id, rewards, points);
  }

  /** `kind`: 0 it is reached, 1 its reward was taken; `ad`: 1 with a video. */
  mainWork(kind: number, name: unknown, id: number, rewards: unknown, doneTime: number, ad: number): void {
    const reason = ['任务达成', '领取任务奖励'][kind];
    const { stars } = gd.player;
    this.new_trackevent('main_work', reason, name, id, rewards, doneTime, ['普通', '广告'][ad], stars);
  }

  /** The same of an achievement. */
  achievementUnlock(kind: number, name: unknown, id: number, rewards: unknown, ad: number): void {
    const reason = ['成就达成', '领取成就奖励'][kind];
    this.new_trackevent('achievement_unlock', reason, id, name, rewards, ['普通', '广告'][ad]);
  }

  /** The service has heard of a game's result. */
  minigame(id: miniGameId, isNotComplete: boolean): void {
    this.new_trackevent('mini_game', (minigameNames as readonly string[])[id], !isNotComplete);
  }

  minigame_last_time(id: miniGameId, seconds: number): void {
    if (seconds > 0) this.new_trackevent('mini_game_duration', id, seconds);
  }

  propRainUseTimes(): void {
    this.new_trackevent('prop_rain_use', 1);
  }

  propSunshineUseTimes(): void {
    this.new_trackevent('prop_sunshine_use', 1);
  }
}

const timeText = (seconds: number): string => formatDate(new Date(seconds * 1000), 'yyyy-MM-dd hh:mm:ss');
