/*
 * Hires a staff member for gold or for videos already watched. The checks and any payment come
 * before the grant, and a refusal in between leaves the account as it was.
 */
import { eCurrencyId } from '#content/tables/goods/ids';
import { menuGetType } from '#content/tables/goods/kinds';
import { grant, pay } from './goods';
import { owns } from './owns';
import { demand } from './refusal';
import type { Subject } from './subject';

export const hiring: Subject = {
  rules: {
    /** The new member arrives by a message of its own. */
    C2s_Hire_Staff(turn, { staffId }) {
      const { account, env } = turn;
      const row = env.tables.staff.get(staffId);
      demand(row && !owns(account, staffId) && account.player.stars >= row.unlockStar);
      // The same column counts videos here and gold below; a member without a tally has 0 videos.
      if (row.getType === menuGetType.byAd) demand((account.videos.hires[staffId] ?? 0) >= row.hire);
      else {
        demand(row.getType === menuGetType.normal);
        pay(turn, [{ id: eCurrencyId.Gold, num: row.hire }]);
      }
      grant(turn, [{ id: staffId, num: 1 }]);
      return {};
    },
  },
};
