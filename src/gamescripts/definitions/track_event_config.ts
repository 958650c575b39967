/** A report to the analytics services: the i-th value given with it belongs to the i-th key. */
export interface TrackEvent {
  eventName: string;
  eventKeys: readonly string[];
}

const report = (eventName: string, ...eventKeys: string[]): TrackEvent => ({ eventName, eventKeys });

/** Every report that the game makes. The services read these names and keys letter for letter. */
export const track_event_config = {
  init: report('init', 'init_id'),
  init_info: report(
    'init_info',
    'bamboo_quantities',
    'shoot_quantities',
    'hat_quantities',
    'sun_quantities',
    'water_quantities',
    'stick_quantities',
    'adskip_quantities',
    'hammer_quantities',
    'kobu_quantities',
  ),
  login: report('login', 'login_type', 'login_result', 'add_day', 'last_logout_time'),
  logout: report('logout', 'online_time', 'add_time'),
  guide_complete: report('guide_complete', 'guide_id', 'guide_desc'),
  store: report('store', 'operation_type', 'product_id', 'pay_type', 'cost_num'),
  purchase: report('purchase', 'product_id', 'price', 'state', 'star_level'),
  ad_click_button: report('click_button', 'ad_type', 'view_reason'),
  ad_start: report('ad_start', 'ad_type', 'view_reason'),
  ad_end: report('ad_end', 'ad_type', 'view_reason', 'view_complete'),
  ad_revenue: report('ad_revenue', 'ad_type', 'view_reason', 'revenue', 'network_name'),
  tap_ad: report('tap_ad', 'view_reason'),
  wheel_reward: report('wheel_reward', 'type', 'rewards'),
  repetition_work: report('repetition_work', 'reason', 'task_name', 'task_id', 'task_rewards', 'active'),
  main_work: report(
    'main_work',
    'reason',
    'task_name',
    'task_id',
    'task_rewards',
    'done_time',
    'receive_type',
    'star_level',
  ),
  achievement_unlock: report(
    'achievement_unlock',
    'reason',
    'achievement_id',
    'achievement_name',
    'item_gain',
    'reveive_type',
  ),
  tips_reward: report('tips_reward', 'tips_money', 'left', 'receive_type'),
  sign: report('sign', 'sign_day', 'sign_type'),
  farm_unlock: report('farm_unlock', 'area_name', 'count'),
  farm_exchange: report('farm_exchange', 'area_name'),
  facility_unlock: report('facility_unlock', 'type_name', 'facility_name', 'facility_id'),
  menu_unlock: report('menu_unlock', 'type_name', 'menu_name', 'menu_id'),
  staff_unlock: report('staff_unlock', 'type_name', 'staff_name', 'staff_id', 'staff_level'),
  dressup_unlock: report('dressup_unlock', 'type_name', 'dressup_name', 'dressup_id'),
  mini_game: report('mini_game', 'minigame_type', 'minigame_complete'),
  exchange_code: report('exchange_code', 'code', 'code_id', 'code_content_list', 'return', 'use_count'),
  use_drump_stick: report('use_drump_stick', 'count'),
  set_buffet_menu: report('set_buffet_menu', 'count'),
  prop_rain_use: report('prop_rain_use', 'count'),
  prop_sunshine_use: report('prop_sunshine_use', 'count'),
  prop_adcoupons_use: report('prop_adcoupons_use', 'sceneName'),
  mini_game_duration: report('mini_game_duration', 'minigame_type', 'duration'),
};

/** The words that some reports give as values. */
export const track_event_des = {
  /** `ad_type` of every rewarded video. */
  rewardVideo: '激励广告',
  /** By the kind of sign-in: plain, with a video, a missed day made up. */
  signStr: ['普通签到', '广告签到', '补签'],
  /** By land id. */
  framStr: ['', '菜地', '果园', '鱼塘', '牧场'],
  /** By the menu's `mType`. */
  menuPosStr: ['', '大厅', '无', '团建', '火锅', '自助'],
  /** By the kind of facility. */
  posStr: ['大厅', '厨房', '服务', '自助', '景观'],
  /** Staff of the restaurant, the kitchen and the vegetable field. */
  posStr1: ['餐厅', '厨房', '菜地'],
  /** By mini-game. */
  minigame: ['', 'all', '三消', '合成'],
} as const;
