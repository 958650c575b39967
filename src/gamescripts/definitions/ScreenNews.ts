import type { ItemVo } from '#game/data/bag/ItemVo';
import type { GameMessages, Goods } from '#protocol';
import type { EventBagId, eEventMapBag } from './EventBagId';

/** What comes with the news to the screens, by code. Those that aren't listed come alone. */
interface NewsData {
  /** What to say: the key of a text. */
  [eEventMapBag.ClosePlantUI]: { msg?: string };
  /** The seed that the player has chosen for planting. */
  [eEventMapBag.FreshPlantItem]: { info: ItemVo };
  [eEventMapBag.FreshEqipmentInfo]: { pid: number; result: number };
  [eEventMapBag.FreshBuffetInfo]: { info: GameMessages['C2s_Rsp_Help_buffet_menu'] };
  [eEventMapBag.RspGetBuffetHelp]: { info: GameMessages['C2s_Rsp_Help_buffet_menu'] };
  /** The menu that was set. */
  [eEventMapBag.FreshMineBuffetInfo]: { info: number };
  [eEventMapBag.FreshHelpBuffetInfo]: { info: GameMessages['C2s_Rsp_Set_help_buffet_menu'] };
  [eEventMapBag.GetDrawRefrash]: { info: GameMessages['C2s_Rsp_Lottery_Confirm']['reward'] };
  /** The mail's id. */
  [eEventMapBag.FreshEmailItem]: { info: number };
  [eEventMapBag.FreshEmailView]: { info: number };
  /** What was signed for, if the news is that. */
  [eEventMapBag.FreshSevenSign]: { info?: Goods[] };
  /** The points that came with it. */
  [eEventMapBag.FreshDailyTaskReward]: { info: number };
  /** For a daily task as well. */
  [eEventMapBag.GetAchievementReward]: { rewards: Goods[] };
  /** Pairs of item and amount. */
  [eEventMapBag.GetMainTargetAward]: { rewards: number[][] | null };
  /** The row that was bought; nothing after a refusal. */
  [eEventMapBag.FreshStoreRes]: { data?: GameMessages['C2s_Rsp_Store_buy']['good'] };
  [eEventMapBag.ResExchangeCode]: { res: number; goods: Goods[] | null };
  [eEventMapBag.RSPPrivilegeAward]: { msg: number; id: number | null };
  /** The recipe that the player takes to the laboratory. */
  [eEventMapBag.SelectResearchMenu]: { info: number };
  [eEventMapBag.RspResearchEnd]: { info: GameMessages['C2s_Rsp_Research_menu'] };
  [eEventMapBag.RspFreshExchangeMenus]: { info: GameMessages['C2s_Rsp_Exchange_Research_menu']['good'] };
  [eEventMapBag.RspFreshBuyResearchMenus]: { info: GameMessages['C2s_Rsp_Buy_Research_menu']['menu'] };
  [eEventMapBag.RspFreshLevelReward]: { goods: Goods[] };
}

export type NewsOf<Code extends eEventMapBag> = Code extends keyof NewsData ? NewsData[Code] : object;

/** The record that screens hear: its `code` decides what else is in it. */
export type ScreenNews = { [Code in eEventMapBag]: { code: Code } & NewsOf<Code> }[eEventMapBag];

declare module '#cfw/CenterEvents' {
  interface CenterEvents {
    [EventBagId]: ScreenNews;
  }
}
