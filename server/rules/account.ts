import type { AchievementState } from './achievements';
import type { BagState } from './bag';
import type { CalendarState } from './calendar';
import type { CounterState } from './counters';
import type { DailyTaskState } from './dailyTasks';
import type { FarmState } from './farm';
import type { GiftCodeState } from './giftCodes';
import type { LedgerState } from './ledger';
import type { LotteryState } from './lottery';
import type { MailState } from './mail';
import type { MainTaskState } from './mainTasks';
import type { MoneyGiftState } from './moneyGift';
import type { PlayerState } from './player';
import type { PrivilegeState } from './privileges';
import type { PurchaseState } from './purchases';
import type { RankState } from './ranks';
import type { ResearchState } from './research';
import type { RestaurantState } from './restaurant';
import type { SignInState } from './signIn';
import type { StoreState } from './store';
import type { TallyState } from './tally';
import type { VideoState } from './videos';

/**
 * All that is stored of a player: plain JSON. Each subject owns a section: it declares the section's shape and
 * creates it (`Subject.create`), also for accounts that were stored before the subject existed.
 */
export interface Account {
  version: 1;
  identity: Identity;
  calendar: CalendarState;
  counters: CounterState;
  player: PlayerState;
  ledger: LedgerState;
  bag: BagState;
  videos: VideoState;
  restaurant: RestaurantState;
  farm: FarmState;
  mail: MailState;
  giftCodes: GiftCodeState;
  research: ResearchState;
  tally: TallyState;
  mainTasks: MainTaskState;
  dailyTasks: DailyTaskState;
  achievements: AchievementState;
  store: StoreState;
  signIn: SignInState;
  privileges: PrivilegeState;
  moneyGift: MoneyGiftState;
  lottery: LotteryState;
  purchases: PurchaseState;
  ranks: RankState;
}

/** Who plays, and on which build: known from the login. */
export interface Identity {
  uid: number;
  /** The host's channel and SDK names, such as "dev_test" and "test". */
  channel: string;
  sdk: string;
}

/** How far a new account has come: at the tutorial, with most of the restaurant built, or with everything open. */
export type Profile = 'new' | 'mid' | 'full';
