import { achievements } from './achievements';
import { activities } from './activities';
import { afterMeals } from './afterMeals';
import { bag } from './bag';
import { buffetPlaces } from './buffet';
import { building } from './building';
import { calendar } from './calendar';
import { cleaning } from './cleaning';
import { counters } from './counters';
import { dailyTasks } from './dailyTasks';
import { decorations } from './decorations';
import { facilities } from './facilities';
import { farm } from './farm/farm';
import { hands } from './farm/hands';
import { plots } from './farm/plots';
import { warehouses } from './farm/warehouses';
import { workshop } from './farm/workshop';
import { features } from './features';
import { giftCodeRules } from './giftCodes';
import { guests } from './guests';
import { hiring } from './hiring';
import { ledger } from './ledger';
import { lentDishes } from './lentDishes';
import { lottery } from './lottery';
import { mail } from './mail';
import { mainTasks } from './mainTasks';
import { menus } from './menus';
import { miniGames } from './miniGames/miniGames';
import { moneyGift } from './moneyGift';
import { orders } from './orders';
import { payments } from './payments/payments';
import { piggyBank } from './piggyBank';
import { player } from './player';
import { popularity } from './popularity';
import { posts } from './posts';
import { privileges } from './privileges';
import { purchases } from './purchases';
import { ranks } from './ranks';
import { research } from './research';
import { restaurant } from './restaurant';
import { signIn } from './signIn';
import { staff } from './staff';
import { store } from './store';
import type { Subject } from './subject';
import { tally } from './tally';
import { trader } from './trader';
import { training } from './training';
import { videos } from './videos';
import { packs } from './vip';

/**
 * Every subject of the rules, in the order in which they are created and hear of what happens. A new one needs its
 * file, a line here, and a line in Account when it stores something.
 */
export const subjects: readonly Subject[] = [
  calendar,
  counters,
  player,
  ledger,
  bag,
  packs,
  videos,
  facilities,
  building,
  cleaning,
  farm,
  staff,
  hiring,
  posts,
  training,
  plots,
  hands,
  workshop,
  warehouses,
  menus,
  buffetPlaces,
  lentDishes,
  guests,
  orders,
  afterMeals,
  restaurant,
  popularity,
  piggyBank,
  trader,
  decorations,
  mail,
  giftCodeRules,
  research,
  features,
  tally,
  mainTasks,
  dailyTasks,
  achievements,
  store,
  signIn,
  privileges,
  moneyGift,
  lottery,
  activities,
  purchases,
  payments,
  ranks,
  miniGames,
];
