import { income } from '#content/tables/balance';
import { eCurrencyId } from '#content/tables/goods/ids';
import { facilityBuffType } from '#content/tables/places/facilityKinds';
import { Place } from '#content/tables/places/ids';
import { taskTargetType } from '#content/tables/progress/targets';
import { effectAt } from './facilities';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';
import { payByVideo } from './videos';

/** What is saved while the player is away, as a share of what the restaurant earns otherwise. */
const saved = 0.01;
/**
 * At least so much in so many minutes, even in the smallest restaurant: the game says that the jar is worth a look after
 * five hours, and tells of one with more than 10,000 in it.
 */
const firstHours = { minutes: 300, gold: 12_000 };
/** A socket that was lost for a moment is no absence (seconds). */
export const shortestAbsence = 300;

/** The lucky cat saves gold while the player is away. */
export const piggyBank: Subject = {
  rules: {
    C2s_Get_Piggy_reward(turn, { redouble, trans_id }) {
      const { guests } = turn.account;
      demand(guests.piggyBank > 0);
      if (redouble) payByVideo(turn, trans_id);
      const gold = guests.piggyBank * (redouble ? 2 : 1);
      grant(turn, [{ id: eCurrencyId.Gold, num: gold }]);
      guests.piggyBank = 0;
      turn.tell('progressed', taskTargetType.emptyPiggyBank, 1);
      return { result: 0, gold, redouble };
    },
  },

  on: {
    entered({ account, env, now }) {
      const { guests, ledger, player } = account;
      const away = now - ledger.lastStay.until;
      if (ledger.lastStay.until === 0 || away < shortestAbsence) return;
      const most = effectAt(account, env, Place.luckyCat, facilityBuffType.savings);
      const speed = saved * (1 + effectAt(account, env, Place.luckyCat, facilityBuffType.savingSpeed));
      const minutes = away / 60;
      const least = firstHours.gold * Math.min(1, minutes / firstHours.minutes);
      const gold = Math.floor(Math.max(least, minutes * income(player.stars) * speed));
      guests.piggyBank = Math.max(guests.piggyBank, Math.min(most, guests.piggyBank + gold));
    },
  },
};
