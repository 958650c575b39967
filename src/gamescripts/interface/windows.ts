import { windowRecord } from '#cfw/windowRecord';
import type { UIOutDoorLayer } from '../maps/outdoor/views/UIOutDoorLayer';
import type { UIGameHCDXG } from '../minigames/fruit/UIGameHCDXG';
import type { UILinkReward } from '../minigames/link/UILinkReward';
import type { UILinkView } from '../minigames/link/UILinkView';
import type { UIXXLgameReward } from '../minigames/match3/UIXXLgameReward';
import type { UIXXLgameView } from '../minigames/match3/UIXXLgameView';
import type { UIGameRank } from '../minigames/ranks/UIGameRank';
import type { UIRank } from '../minigames/ranks/UIRank';
import type { UIMiniGameQuery } from '../minigames/start/UIMiniGameQuery';
import type { UIRestaurantLayer } from '../restaurant/views/UIRestaurantLayer';
import type { KobuMoneyUI } from '../screens/activity/KobuMoneyUI';
import type { UIActivity } from '../screens/activity/UIActivity';
import type { UIBag } from '../screens/bag/UIBag';
import type { UIItemView } from '../screens/bag/UIItemView';
import type { UIBuffet } from '../screens/buffet/UIBuffet';
import type { UIBuffetView } from '../screens/buffet/UIBuffetView';
import type { UIHelpAward } from '../screens/buffet/UIHelpAward';
import type { UIChangeDecorate } from '../screens/decorate/UIChangeDecorate';
import type { UIDecorate } from '../screens/decorate/UIDecorate';
import type { DrinkProUI } from '../screens/drink/DrinkProUI';
import type { UIEqipment } from '../screens/equipment/UIEqipment';
import type { UIEqipmentView } from '../screens/equipment/UIEqipmentView';
import type { UIExchangeCode } from '../screens/giftcode/UIExchangeCode';
import type { UIGuest } from '../screens/guest/UIGuest';
import type { UIGuestView } from '../screens/guest/UIGuestView';
import type { UIActivity_nationalday } from '../screens/holiday/UIActivity_nationalday';
import type { UIDraw } from '../screens/lottery/UIDraw';
import type { UIDrawSure } from '../screens/lottery/UIDrawSure';
import type { UIKobuTV } from '../screens/lottery/UIKobuTV';
import type { UIKobuTVAward } from '../screens/lottery/UIKobuTVAward';
import type { UIMail } from '../screens/mail/UIMail';
import type { UIMailView } from '../screens/mail/UIMailView';
import type { UIMenu } from '../screens/menu/UIMenu';
import type { UIMenuView } from '../screens/menu/UIMenuView';
import type { UIOrder } from '../screens/order/UIOrder';
import type { BigPackUI } from '../screens/packs/BigPackUI';
import type { UIFirstRecharge } from '../screens/packs/UIFirstRecharge';
import type { UICover } from '../screens/plant/UICover';
import type { UIPlant } from '../screens/plant/UIPlant';
import type { PopularView } from '../screens/popular/PopularView';
import type { UIPrivilege } from '../screens/privilege/UIPrivilege';
import type { UIPrivilegeView } from '../screens/privilege/UIPrivilegeView';
import type { ShakeEventViewUI } from '../screens/records/ShakeEventViewUI';
import type { UIResearch } from '../screens/research/UIResearch';
import type { UISeed } from '../screens/seed/UISeed';
import type { UISeedView } from '../screens/seed/UISeedView';
import type { UISystemInfo } from '../screens/settings/UISystemInfo';
import type { UISevenSign } from '../screens/signin/UISevenSign';
import type { UIStaff } from '../screens/staff/UIStaff';
import type { UIStaffChange } from '../screens/staff/UIStaffChange';
import type { UIStaffManage } from '../screens/staff/UIStaffManage';
import type { UIAddStars } from '../screens/stars/UIAddStars';
import type { UIStore } from '../screens/store/UIStore';
import type { UIStoreSure } from '../screens/store/UIStoreSure';
import type { UIPlot } from '../screens/story/UIPlot';
import type { UITask } from '../screens/task/UITask';
import type { UITaskReward } from '../screens/task/UITaskReward';
import type { TraderView } from '../screens/trader/TraderView';
import type { UIWareHouse } from '../screens/warehouse/UIWareHouse';
import type { UIWorkShop } from '../screens/workshop/UIWorkShop';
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
