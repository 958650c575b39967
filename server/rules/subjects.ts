import { achievements } from './achievements';
import { activities } from './activities';
import { bag } from './bag';
import { calendar } from './calendar';
import { counters } from './counters';
import { dailyTasks } from './dailyTasks';
import { farm } from './farm';
import { features } from './features';
import { giftCodeRules } from './giftCodes';
import { ledger } from './ledger';
import { lottery } from './lottery';
import { mail } from './mail';
import { mainTasks } from './mainTasks';
import { moneyGift } from './moneyGift';
import { player } from './player';
import { privileges } from './privileges';
import { purchases } from './purchases';
import { ranks } from './ranks';
import { research } from './research';
import { restaurant } from './restaurant';
import { signIn } from './signIn';
import { store } from './store';
import type { Subject } from './subject';
import { tally } from './tally';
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
  restaurant,
  farm,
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
  ranks,
];
