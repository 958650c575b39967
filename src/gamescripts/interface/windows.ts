import { windowRecord } from '#cfw/windowRecord';
import type { UIOutDoorLayer } from '#game/maps/outdoor/views/UIOutDoorLayer';
import type { UIGameHCDXG } from '#game/minigames/fruit/UIGameHCDXG';
import type { UILinkReward } from '#game/minigames/link/UILinkReward';
import type { UILinkView } from '#game/minigames/link/UILinkView';
import type { UIXXLgameReward } from '#game/minigames/match3/UIXXLgameReward';
import type { UIXXLgameView } from '#game/minigames/match3/UIXXLgameView';
import type { UIGameRank } from '#game/minigames/ranks/UIGameRank';
import type { UIRank } from '#game/minigames/ranks/UIRank';
import type { UIMiniGameQuery } from '#game/minigames/start/UIMiniGameQuery';
import type { UIRestaurantLayer } from '#game/restaurant/views/UIRestaurantLayer';
import type { KobuMoneyUI } from '#game/screens/activity/KobuMoneyUI';
import type { UIActivity } from '#game/screens/activity/UIActivity';
import type { UIBag } from '#game/screens/bag/UIBag';
import type { UIItemView } from '#game/screens/bag/UIItemView';
import type { UIBuffet } from '#game/screens/buffet/UIBuffet';
import type { UIBuffetView } from '#game/screens/buffet/UIBuffetView';
import type { UIHelpAward } from '#game/screens/buffet/UIHelpAward';
import type { UIChangeDecorate } from '#game/screens/decorate/UIChangeDecorate';
import type { UIDecorate } from '#game/screens/decorate/UIDecorate';
import type { DrinkProUI } from '#game/screens/drink/DrinkProUI';
import type { UIEqipment } from '#game/screens/equipment/UIEqipment';
import type { UIEqipmentView } from '#game/screens/equipment/UIEqipmentView';
import type { UIExchangeCode } from '#game/screens/giftcode/UIExchangeCode';
import type { UIGuest } from '#game/screens/guest/UIGuest';
import type { UIGuestView } from '#game/screens/guest/UIGuestView';
import type { UIActivity_nationalday } from '#game/screens/holiday/UIActivity_nationalday';
import type { UIDraw } from '#game/screens/lottery/UIDraw';
import type { UIDrawSure } from '#game/screens/lottery/UIDrawSure';
import type { UIKobuTV } from '#game/screens/lottery/UIKobuTV';
import type { UIKobuTVAward } from '#game/screens/lottery/UIKobuTVAward';
import type { UIMail } from '#game/screens/mail/UIMail';
import type { UIMailView } from '#game/screens/mail/UIMailView';
import type { UIMenu } from '#game/screens/menu/UIMenu';
import type { UIMenuView } from '#game/screens/menu/UIMenuView';
import type { UIOrder } from '#game/screens/order/UIOrder';
import type { BigPackUI } from '#game/screens/packs/BigPackUI';
import type { UIFirstRecharge } from '#game/screens/packs/UIFirstRecharge';
import type { UICover } from '#game/screens/plant/UICover';
import type { UIPlant } from '#game/screens/plant/UIPlant';
import type { PopularView } from '#game/screens/popular/PopularView';
import type { UIPrivilege } from '#game/screens/privilege/UIPrivilege';
import type { UIPrivilegeView } from '#game/screens/privilege/UIPrivilegeView';
import type { ShakeEventViewUI } from '#game/screens/records/ShakeEventViewUI';
import type { UIResearch } from '#game/screens/research/UIResearch';
import type { UISeed } from '#game/screens/seed/UISeed';
import type { UISeedView } from '#game/screens/seed/UISeedView';
import type { UISystemInfo } from '#game/screens/settings/UISystemInfo';
import type { UISevenSign } from '#game/screens/signin/UISevenSign';
import type { UIStaff } from '#game/screens/staff/UIStaff';
import type { UIStaffChange } from '#game/screens/staff/UIStaffChange';
import type { UIStaffManage } from '#game/screens/staff/UIStaffManage';
import type { UIAddStars } from '#game/screens/stars/UIAddStars';
import type { UIStore } from '#game/screens/store/UIStore';
import type { UIStoreSure } from '#game/screens/store/UIStoreSure';
import type { UIPlot } from '#game/screens/story/UIPlot';
import type { UITask } from '#game/screens/task/UITask';
import type { UITaskReward } from '#game/screens/task/UITaskReward';
import type { TraderView } from '#game/screens/trader/TraderView';
import type { UIWareHouse } from '#game/screens/warehouse/UIWareHouse';
import type { UIWorkShop } from '#game/screens/workshop/UIWorkShop';
import type { UIBottom } from './bars/UIBottom';
import type { UISideTile } from './bars/UISideTile';
import type { UITopTile } from './bars/UITopTile';
import type { UIDebug } from './debug/UIDebug';
import type { UIGuideInfo } from './guide/UIGuideInfo';
import type { UIGuideInfo_Will } from './guide/UIGuideInfo_Will';
import type { UIImportShow } from './guide/UIImportShow';
import type { UIRewardAdQuery } from './popups/ads/UIRewardAdQuery';
import type { DialogUI } from './popups/dialog/DialogUI';
import type { UIQuickMove } from './popups/quickmove/UIQuickMove';
import type { UINeedRes } from './popups/resources/UINeedRes';
import type { GetRewardsUI } from './popups/rewards/GetRewardsUI';
import type { NormalGetRewardUI } from './popups/rewards/NormalGetRewardUI';
import type { UIRewardView } from './popups/rewards/UIRewardView';
import type { UITipOfflineReward } from './popups/rewards/UITipOfflineReward';
import type { UITarget } from './popups/target/UITarget';
import type { UIGameTips } from './popups/tips/UIGameTips';
import type { UIMenuSPTips } from './popups/tips/UIMenuSPTips';
import type { UIPropTips } from './popups/tips/UIPropTips';
import type { UITransMapLoading } from './UITransMapLoading';

/** Every window of the game: its class, its bundle and its prefab there. */
export const windows = {
  BigPackUI: windowRecord<BigPackUI>('BigPackUI', 'bigPack', 'prefabs/BigPackUI'),
  DialogUI: windowRecord<DialogUI>('DialogUI', 'public', 'restaurant/dialogViewUI'),
  DrinkProUI: windowRecord<DrinkProUI>('DrinkProUI', 'drinkPro', 'prefabs/DrinkProUI'),
  GetRewardsUI: windowRecord<GetRewardsUI>('GetRewardsUI', 'public', 'restaurant/getRewardsUI'),
  KobuMoneyUI: windowRecord<KobuMoneyUI>('KobuMoneyUI', 'kobuMoney', 'prefabs/KobuMoneyUI'),
  NormalGetRewardUI: windowRecord<NormalGetRewardUI>(
    'NormalGetRewardUI',
    'public',
    'restaurant/NormalGetRewardUI',
  ),
  PopularView: windowRecord<PopularView>('PopularView', 'popular', 'prefabs/PopularView'),
  ShakeEventViewUI: windowRecord<ShakeEventViewUI>(
    'ShakeEventViewUI',
    'shake_event',
    'prefabs/ShakeEventView',
  ),
  TraderView: windowRecord<TraderView>('TraderView', 'traderUI', 'prefabs/TraderViewUI'),
  UIActivity: windowRecord<UIActivity>('UIActivity', 'actitycentre', 'prefabs/UIActivity'),
  UIActivity_nationalday: windowRecord<UIActivity_nationalday>(
    'UIActivity_nationalday',
    'nationalday',
    'prefabs/UIActivity_nationalday',
  ),
  UIAddStars: windowRecord<UIAddStars>('UIAddStars', 'addstars', 'prefabs/UIAddStars'),
  UIBag: windowRecord<UIBag>('UIBag', 'bag', 'prefabs/UIBag'),
  UIBottom: windowRecord<UIBottom>('UIBottom', 'res_maininfo', 'prefabs/UIBottom'),
  UIBuffet: windowRecord<UIBuffet>('UIBuffet', 'buffet', 'prefabs/UIBuffet'),
  UIBuffetView: windowRecord<UIBuffetView>('UIBuffetView', 'buffet', 'prefabs/UIBuffetView'),
  UIChangeDecorate: windowRecord<UIChangeDecorate>(
    'UIChangeDecorate',
    'decorate',
    'prefabs/UIChangeDecorate',
  ),
  UICover: windowRecord<UICover>('UICover', 'plant', 'prefabs/UICover'),
  UIDebug: windowRecord<UIDebug>('UIDebug', 'res_maininfo', 'prefabs/UIdebug'),
  UIDecorate: windowRecord<UIDecorate>('UIDecorate', 'decorate', 'prefabs/UIDecorate'),
  UIDraw: windowRecord<UIDraw>('UIDraw', 'draw', 'prefabs/UIDraw'),
  UIDrawSure: windowRecord<UIDrawSure>('UIDrawSure', 'draw', 'prefabs/UIDrawSure'),
  UIEqipment: windowRecord<UIEqipment>('UIEqipment', 'eqipment', 'prefabs/UIEqipment'),
  UIEqipmentView: windowRecord<UIEqipmentView>('UIEqipmentView', 'eqipment', 'prefabs/UIEqipmentView'),
  UIExchangeCode: windowRecord<UIExchangeCode>('UIExchangeCode', 'exchangeCode', 'prefabs/UIExchangeCode'),
  UIFirstRecharge: windowRecord<UIFirstRecharge>(
    'UIFirstRecharge',
    'firstRecharge',
    'prefabs/UIFirstRecharge',
  ),
  UIGameHCDXG: windowRecord<UIGameHCDXG>('UIGameHCDXG', 'game_hcdxg', 'prefabs/UIGameHCDXG'),
  UIGameRank: windowRecord<UIGameRank>('UIGameRank', 'rank', 'prefabs/UIGameRank'),
  UIGameTips: windowRecord<UIGameTips>('UIGameTips', 'gametips', 'prefabs/UIGameTips'),
  UIGuest: windowRecord<UIGuest>('UIGuest', 'guest', 'prefabs/UIGuest'),
  UIGuestView: windowRecord<UIGuestView>('UIGuestView', 'guest', 'prefabs/UIGuestView'),
  UIGuideInfo: windowRecord<UIGuideInfo>('UIGuideInfo', 'guide', 'prefabs/UIGuideInfo'),
  UIGuideInfo_Will: windowRecord<UIGuideInfo_Will>('UIGuideInfo_Will', 'guide', 'prefabs/UIGuideInfo_Will'),
  UIHelpAward: windowRecord<UIHelpAward>('UIHelpAward', 'buffet', 'prefabs/UIHelpAward'),
  UIImportShow: windowRecord<UIImportShow>('UIImportShow', 'ui_public', 'prefabs/UIImportShow'),
  UIItemView: windowRecord<UIItemView>('UIItemView', 'bag', 'prefabs/UIItemView'),
  UIKobuTV: windowRecord<UIKobuTV>('UIKobuTV', 'kobuTV', 'prefabs/UIKobuTv'),
  UIKobuTVAward: windowRecord<UIKobuTVAward>('UIKobuTVAward', 'kobuTV', 'prefabs/UIKobuAward'),
  UILinkReward: windowRecord<UILinkReward>('UILinkReward', 'link3', 'prefabs/UI_Link_Rewards'),
  UILinkView: windowRecord<UILinkView>('UILinkView', 'link3', 'prefabs/Link_UI'),
  UIMail: windowRecord<UIMail>('UIMail', 'mail', 'prefabs/UIMail'),
  UIMailView: windowRecord<UIMailView>('UIMailView', 'mail', 'prefabs/UIMailView'),
  UIMenu: windowRecord<UIMenu>('UIMenu', 'menu', 'prefabs/UIMenu'),
  UIMenuSPTips: windowRecord<UIMenuSPTips>('UIMenuSPTips', 'ui_public', 'prefabs/ui_sp_tips'),
  UIMenuView: windowRecord<UIMenuView>('UIMenuView', 'menu', 'prefabs/UIMenuView'),
  UIMiniGameQuery: windowRecord<UIMiniGameQuery>('UIMiniGameQuery', 'public', 'prefabs/UIMiniGameQuery'),
  UINeedRes: windowRecord<UINeedRes>('UINeedRes', 'addstars', 'prefabs/UINeedRes'),
  UIOrder: windowRecord<UIOrder>('UIOrder', 'order', 'prefabs/UIOrder'),
  UIOutDoorLayer: windowRecord<UIOutDoorLayer>('UIOutDoorLayer', 'outdoors', 'prefabs/UIOutDoorLayer'),
  UIPlant: windowRecord<UIPlant>('UIPlant', 'plant', 'prefabs/UIPlant'),
  UIPlot: windowRecord<UIPlot>('UIPlot', 'plot', 'prefabs/UIPlot'),
  UIPrivilege: windowRecord<UIPrivilege>('UIPrivilege', 'privilege', 'prefabs/UIPrivilege'),
  UIPrivilegeView: windowRecord<UIPrivilegeView>('UIPrivilegeView', 'privilege', 'prefabs/UIPrivilegeView'),
  UIPropTips: windowRecord<UIPropTips>('UIPropTips', 'public', 'prefabs/UIPropTips'),
  UIQuickMove: windowRecord<UIQuickMove>('UIQuickMove', 'quickmove', 'prefabs/UIQuickMove'),
  UIResearch: windowRecord<UIResearch>('UIResearch', 'research', 'prefabs/UIResearch'),
  UIRank: windowRecord<UIRank>('UIRank', 'rank', 'prefabs/UIRank'),
  UIRewardAdQuery: windowRecord<UIRewardAdQuery>('UIRewardAdQuery', 'ui_public', 'prefabs/UIRewardAdQuery'),
  UIRewardView: windowRecord<UIRewardView>('UIRewardView', 'ui_public', 'prefabs/UIRewardView'),
  UISeed: windowRecord<UISeed>('UISeed', 'seed', 'prefabs/UISeed'),
  UISeedView: windowRecord<UISeedView>('UISeedView', 'seed', 'prefabs/UISeedView'),
  UISevenSign: windowRecord<UISevenSign>('UISevenSign', 'sevensign', 'prefabs/UISevenSign'),
  UISideTile: windowRecord<UISideTile>('UISideTile', 'res_maininfo', 'prefabs/UISideTile'),
  UIStaff: windowRecord<UIStaff>('UIStaff', 'staff', 'prefabs/UIStaff'),
  UIStaffChange: windowRecord<UIStaffChange>('UIStaffChange', 'staff', 'prefabs/UIStaffChange'),
  UIStaffManage: windowRecord<UIStaffManage>('UIStaffManage', 'staff', 'prefabs/UIStaffManager'),
  UIStore: windowRecord<UIStore>('UIStore', 'store', 'prefabs/UIStore'),
  UIStoreSure: windowRecord<UIStoreSure>('UIStoreSure', 'store', 'prefabs/UIStoreSure'),
  UITarget: windowRecord<UITarget>('UITarget', 'target', 'prefabs/UITarget'),
  UISystemInfo: windowRecord<UISystemInfo>('UISystemInfo', 'systemInfo', 'prefabs/UISystemInfo'),
  UITask: windowRecord<UITask>('UITask', 'task', 'prefabs/UITask'),
  UITaskReward: windowRecord<UITaskReward>('UITaskReward', 'task', 'prefabs/UITaskReward'),
  UITipOfflineReward: windowRecord<UITipOfflineReward>(
    'UITipOfflineReward',
    'offline',
    'prefabs/UITipOfflineReward',
  ),
  UITopTile: windowRecord<UITopTile>('UITopTile', 'res_maininfo', 'prefabs/UITopTile'),
  UIWareHouse: windowRecord<UIWareHouse>('UIWareHouse', 'warehouse', 'prefabs/UIWareHouse'),
  UIWorkShop: windowRecord<UIWorkShop>('UIWorkShop', 'workshop', 'prefabs/UIWorkShop'),
  UIXXLgameReward: windowRecord<UIXXLgameReward>('UIXXLgameReward', 'xxl', 'prefabs/UI_XXL_Rewards'),
  UIRestaurantLayer: windowRecord<UIRestaurantLayer>(
    'UIRestaurantLayer',
    'restaurant',
    'prefabs/UIRestaurantLayer',
  ),
  UITransMapLoading: windowRecord<UITransMapLoading>(
    'UITransMapLoading',
    'public',
    'prefabs/UITransMapLoading',
  ),
  UIXXLgameView: windowRecord<UIXXLgameView>('UIXXLgameView', 'xxl', 'prefabs/UI_XXL'),
} as const;
