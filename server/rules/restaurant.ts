/*
 * Answers the client's request for the whole restaurant with one snapshot, gathered from the
 * account's sections. Facilities, decoration spots and staff pass through the record builders of
 * their own files; the rest is copied over field by field.
 */
import { spotRecords } from './decorations';
import { facilityRecord } from './facilities';
import { staffRecord } from './staff';
import type { Subject } from './subject';

/**
 * Object keys are strings, while the record builders take numeric ids.
 */
const idsOf = (record: object) => Object.keys(record).map(Number);

/** The whole restaurant, as the client first hears of it and after each lost socket. */
export const restaurant: Subject = {
  rules: {
    C2s_Get_Staff_Info(turn) {
      const { account, env } = turn;
      const { player, facilities, staff, menus, decorations, guests } = account;
      // Told before the answer is built, so that what its listeners change within these sections
      // is already in it.
      turn.tell('roomAsked');
      return {
        stars: player.stars,
        roomData: idsOf(facilities).map((position) => facilityRecord(account, env, position)),
        decorates: decorations.owned,
        decorateData: spotRecords(account),
        staffs: idsOf(staff).map((id) => staffRecord(account, env, id)),
        menus: menus.owned,
        recommen_menus: menus.recommended,
        buffet_menu: menus.buffet,
        piggy_bank: guests.piggyBank,
        mutualai: {
          gold_award: account.lentDishes.gold,
          menus_show: account.lentDishes.menus,
          times: account.lentDishes.times,
        },
      };
    },
  },
};
