/*
 * Both rules look up a row of the facility table, check it against the account and write its id as
 * the design of the place. Unlocking also pays, moves the level and grants stars, while showing
 * swaps nothing but the design. The answers take facilityRecord after the change, so they carry
 * the new state.
 */
import { eCurrencyId } from '#content/tables/goods/ids';
import { isOffered } from './builds';
import { facilityRecord } from './facilities';
import { grant, pay } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';

/** Places are built, raised level by level, and shown in any look that they have reached. */
export const building: Subject = {
  rules: {
    C2s_unlock_facility(turn, { facility_id }) {
      const { account, env } = turn;
      const row = env.tables.facility_0.get(facility_id);
      demand(row && row.buyMoney > 0 && isOffered(account.identity, env.tables.position.get(row.position)!));
      const { position, deskLevel, unlocktStar, buyMoney, getStar } = row;
      const built = account.facilities[position];
      // A place that was never built counts as level 0 and takes only a row of level 1; one at
      // level 2 takes only level 3.
      demand(deskLevel === (built?.level ?? 0) + 1 && account.player.stars >= unlocktStar);
      pay(turn, [{ id: eCurrencyId.Gold, num: buyMoney }]);
      // The order of the spreads matters: an existing use and staff override the defaults, then
      // level and design override the old ones.
      account.facilities[position] = { used: 0, staff: [], ...built, level: deskLevel, design: row.id };
      grant(turn, [{ id: eCurrencyId.Stars, num: getStar }]);
      return { result: 0, roomData: [facilityRecord(account, env, position)], facility_id };
    },

    C2s_set_facility_show({ account, env }, { pos_ids, cur_tids }) {
      demand(pos_ids.length > 0 && pos_ids.length === cur_tids.length);
      for (const [index, position] of pos_ids.entries()) {
        const facility = account.facilities[position];
        const look = env.tables.facility_0.get(cur_tids[index]!);
        demand(facility && look?.position === position && look.deskLevel <= facility.level);
        facility.design = look.id;
      }
      return { result: 0, desks: pos_ids.map((position) => facilityRecord(account, env, position)) };
    },
  },

  refusals: {
    C2s_unlock_facility: (_turn, { facility_id }) => ({ facility_id }),
  },
};
