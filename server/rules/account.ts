import type { AchievementState } from './achievements';
import type { BagState } from './bag';
import type { CalendarState } from './calendar';
import type { CounterState } from './counters';
import type { DailyTaskState } from './dailyTasks';
import type { DecorationState } from './decorations';
import type { FacilityState } from './facilities';
import type { FarmState } from './farm/lands';
import type { WorkshopState } from './farm/workshop';
import type { GiftCodeState } from './giftCodes';
import type { GuestState } from './guests';
import type { LedgerState } from './ledger';
import type { LentState } from './lentDishes';
import type { LotteryState } from './lottery';
import type { MailState } from './mail';
import type { MainTaskState } from './mainTasks';
import type { MenuState } from './menus';
import type { MiniGameState } from './miniGames/miniGames';
import type { MoneyGiftState } from './moneyGift';
import type { OrderState } from './orders';
import type { PaymentState } from './payments/orders';
import type { PlayerState } from './player';
import type { SunflowerState } from './popularity';
import type { PrivilegeState } from './privileges';
import type { PurchaseState } from './purchases';
import type { RankState } from './ranks';
import type { ResearchState } from './research';
import type { SignInState } from './signIn';
import type { StaffState } from './staff';
import type { StoreState } from './store';
import type { TallyState } from './tally';
import type { TraderState } from './trader';
import type { VideoState } from './videos';

/**
 * All that is stored of a player: plain JSON. Each subject owns a section: it declares the section's shape and
 * creates it (`Subject.create`). What an account stored by an older game lacks is filled in from there, down to the
 * single field; only the entries of dictionaries (by id) need a step in versions.ts for a new field.
 */
export interface Account {
  /** Rises with the steps in versions.ts. */
  version: number;
  identity: Identity;
  profile: Profile;
  calendar: CalendarState;
  counters: CounterState;
  player: PlayerState;
  ledger: LedgerState;
  bag: BagState;
  videos: VideoState;
  facilities: FacilityState;
  farm: FarmState;
  workshop: WorkshopState;
  staff: StaffState;
  menus: MenuState;
  lentDishes: LentState;
  guests: GuestState;
  orders: OrderState;
  sunflowers: SunflowerState;
  trader: TraderState;
  decorations: DecorationState;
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
  payments: PaymentState;
  ranks: RankState;
  miniGames: MiniGameState;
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
