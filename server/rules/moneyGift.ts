/*
 * Offers gold or diamonds in return for a video. The kind is drawn ahead and kept in the account,
 * while the amount is worked out from the player's stars each time it is shown or paid. Paying
 * uses up one counted gift and then draws the kind of the next.
 */
import { eCurrencyId } from '#content/tables/goods/ids';
import type { Good } from './cells';
import { Counter, counterRecord, useCounter } from './counters';
import type { Environment } from './environment';
import { featureStars } from './features';
import { grant } from './goods';
import { incomeOf } from './income';
import { demand } from './refusal';
import type { Subject } from './subject';
import type { Turn } from './turn';
import { payByVideo } from './videos';

/** Every few minutes the top bar offers some gold or diamonds for a video. The player sees beforehand what it is. */
export interface MoneyGiftState {
  next: typeof eCurrencyId.Gold | typeof eCurrencyId.Diamond;
  lastTaken: number;
}

const shareOfDiamonds = 0.3;

const draw = (env: Environment) => (env.random() < shareOfDiamonds ? eCurrencyId.Diamond : eCurrencyId.Gold);

/**
 * Takes the last row that the stars reach, so the rows must ascend by star. Gold is scaled from
 * five minutes' income: 50 in that time and a row of 10 minutes make 100.
 */
function nextGift({ account, env }: Turn): Good {
  const id = account.moneyGift.next;
  const { stars } = account.player;
  const row = env.tables.kobumoney.rows.findLast(({ star }) => star <= stars)!;
  const [inFiveMinutes] = incomeOf(env, stars);
  return { id, num: id === eCurrencyId.Diamond ? row.diamonds : (inFiveMinutes * row.minutes) / 5 };
}

const giftsLeft = (turn: Turn) => counterRecord(turn, Counter.moneyGifts).available;

export const moneyGift: Subject = {
  create: ({ env }) => ({ moneyGift: { next: draw(env), lastTaken: 0 } }),

  rules: {
    C2s_Kobu_money_info: (turn) => ({
      last_time: turn.account.moneyGift.lastTaken,
      good: nextGift(turn),
      available: giftsLeft(turn),
    }),

    C2s_Reward_kobu_money(turn, { trans_id }) {
      const { account, env, now } = turn;
      demand(account.player.stars >= featureStars.kobu_money);
      useCounter(turn, Counter.moneyGifts);
      payByVideo(turn, trans_id);
      // Must run before the new draw below, which overwrites the kind that the player was shown.
      const good = nextGift(turn);
      grant(turn, [good]);
      account.moneyGift = { next: draw(env), lastTaken: now };
      return { result: 0, last_time: now, good, available: giftsLeft(turn) };
    },
  },
};
