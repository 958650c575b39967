/*
 * Resets the use of a place that has reached its limit and pays gold for it when a working member
 * of staff is named. The record is read before the reset to judge the request and again after it
 * for the answer.
 */
import { earnings } from '#content/tables/balance';
import { eCurrencyId } from '#content/tables/goods/ids';
import { staffAskillType } from '#content/tables/staff/kinds';
import { facilityRecord } from './facilities';
import { grant } from './goods';
import { demand } from './refusal';
import { talentOf } from './staff';
import type { Subject } from './subject';

/** What a cleaner finds between the cushions, as a share of what a plate of food earns. */
const found = 0.3;

export const cleaning: Subject = {
  rules: {
    C2s_clean_desk(turn, { pos_id, staffId }) {
      const { account, env } = turn;
      const facility = account.facilities[pos_id];
      const { used, clean } = facilityRecord(account, env, pos_id);
      demand(facility && clean > 0 && used >= clean);
      facility.used = 0;
      const desk = facilityRecord(account, env, pos_id);
      // Without a working member of staff the reset still stands; only the gold is left out.
      if (!account.staff[staffId]?.working) return { result: 0, desk };
      // With earnings of 100 and a talent of 0.5 this is 100 * 0.3 * 1.5 = 45.
      const gold = Math.round(
        earnings(account.player.stars) *
          found *
          (1 + talentOf(env, staffId, staffAskillType.getMoreMoneyByCleanTable)),
      );
      grant(turn, [{ id: eCurrencyId.Gold, num: gold }]);
      return { result: 0, desk, staffId, gold };
    },
  },
};
