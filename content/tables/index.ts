/** All content tables by the names of their documents, as typed data: `tables.staff.get(400020001)?.hire`, `tables.menu_1.rows`. */
import { holidayExchange } from './events/exchange';
import { fiveDraws, repeatedPrizes, wheelPrizes } from './events/lotteries';
import { mailSenders } from './events/mailSenders';
import { privileges } from './events/privileges';
import { timedGifts, tradeValues } from './events/rates';
import { signIn } from './events/signIn';
import { plots } from './farm/plots';
import { products } from './farm/products';
import { rounds } from './farm/rounds';
import { seeds } from './farm/seeds';
import { seedUpgrades } from './farm/seedUpgrades';
import { workshopRecipes } from './farm/workshop';
import { bagSlots } from './goods/bagSlots';
import { items } from './goods/items';
import { itemTypes } from './goods/itemTypes';
import { arrival } from './guests/arrival';
import { guests } from './guests/guests';
import { hobbies } from './guests/hobbies';
import { popularity } from './guests/popularity';
import { tastes } from './guests/tastes';
import { afterMeals, guestLines, guestOrders, guestWeights, leftGoods, unknownOrders } from './guests/visits';
import { buffetPlaces } from './kitchen/buffet';
import { menuPages } from './kitchen/menuPages';
import { menus } from './kitchen/menus';
import { researchExchange, researchMenus } from './kitchen/research';
import { teaPool } from './kitchen/teaPool';
import { decorationSpots } from './places/decorationSpots';
import { decorations } from './places/decorations';
import { effects } from './places/effects';
import { facilities } from './places/facilities';
import { facilityPages } from './places/facilityPages';
import { litter } from './places/litter';
import { positions } from './places/positions';
import { achievements } from './progress/achievements';
import { dailyChestGold, dailyChests, dailyTasks } from './progress/dailyTasks';
import { guide } from './progress/guide';
import { guidePages, lateAchievements, tips } from './progress/hints';
import { features, levels } from './progress/levels';
import { startValues } from './progress/start';
import { tasks } from './progress/tasks';
import { offers, packs } from './shop/packs';
import { store } from './shop/store';
import { resourcePlaces, videoScenes } from './shop/videos';
import { cookTastes } from './staff/cookTastes';
import { skillLadders, skills } from './staff/skills';
import { staff } from './staff/staff';
import { staffPages } from './staff/staffPages';
import { talents } from './staff/talents';

/**
 * The keys are document names and often differ from the variables: `menus` sits under `menu_1`,
 * `guests` under `guest_inf`. A key should equal the first argument of the `table` call behind it,
 * as `arrival` does with `guest_appear`; nothing here compares the two, so rename both together.
 * There is no type annotation on purpose of lookup: each entry keeps the row type of its own
 * table, which a common type would blur. Importing this object runs all the table modules, so an
 * error in one of them, such as a party with an unknown figure, stops the whole set from loading.
 */
export const tables = {
  grid: plots,
  seed: seeds,
  menu_1: menus,
  guest_inf: guests,
  guest_inf_1: tastes,
  guest_inf_2: hobbies,
  position: positions,
  product_1: products,
  product_2: workshopRecipes,
  package: bagSlots,
  staff,
  store,
  facility_show: facilityPages,
  staffShow: staffPages,
  unlockBuffet: buffetPlaces,
  menuShow: menuPages,
  guide,
  item: items,
  task: tasks,
  iniconfig: startValues,
  bSkill: skills,
  bSkill_1: skillLadders,
  aSkill: talents,
  facility_0: facilities,
  drumstickappear: popularity,
  facility_buff: effects,
  sendIcon: mailSenders,
  '7days': signIn,
  guest_appear: arrival,
  location: decorationSpots,
  decoration: decorations,
  videoControl: videoScenes,
  dailyTask: dailyTasks,
  dailyRew: dailyChests,
  dailyRew2: dailyChestGold,
  Achievements: achievements,
  upgradeSeed: seedUpgrades,
  itemType: itemTypes,
  luckyGift: wheelPrizes,
  rechargeConfig: packs,
  recharge: offers,
  kobuGift: privileges,
  '5lottery': fiveDraws,
  sameReward: repeatedPrizes,
  adsicon: resourcePlaces,
  activityExc: holidayExchange,
  ownMenu_2: teaPool,
  kobuDrink: researchMenus,
  drinkExchange: researchExchange,
  kobuLevel: levels,
  module: features,
  // Loaded with the others, but no screen reads them.
  chefTaste: cookTastes,
  garbage: litter,
  giftWeight: leftGoods,
  grid_npc_1: rounds,
  guestDialog: guestLines,
  guest_inf_3: afterMeals,
  guest_menu: guestOrders,
  guest_weight: guestWeights,
  hideAch: lateAchievements,
  itemExchange: tradeValues,
  manual: guidePages,
  ownMenu: unknownOrders,
  kobumoney: timedGifts,
  showTips: tips,
};
