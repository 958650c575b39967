import { eCurrencyId } from '#content/tables/goods/ids';
import { grant } from './goods';
import { demand } from './refusal';
import type { Subject } from './subject';

export interface GuestState {
  /** The guests met, by guest id: 1 the reward waits, 2 it was taken. */
  met: Record<number, number>;
  /** Gold earned while the player was away. */
  piggyBank: number;
}

const Status = { met: 1, rewarded: 2 } as const;

/** The collection of guests. */
export const guests: Subject = {
  create: () => ({ guests: { met: {}, piggyBank: 0 } }),

  rules: {
    C2s_guest_collection: ({ account }) => ({
      guest_infos: Object.entries(account.guests.met).map(([id, status]) => ({
        guest_id: Number(id),
        status,
      })),
    }),

    /** A guest came in for the first time, or the player takes the stars for it. */
    C2s_guest_collection_update(turn, { guest_info }) {
      const { account, env } = turn;
      const { met } = account.guests;
      const { guest_id: id = 0, status = 0 } = guest_info ?? {};
      const row = env.tables.guest_inf.get(id);
      demand(row?.showType);
      if (status === Status.met) {
        const parties = Object.values(account.orders.byHid);
        demand(!met[id] && parties.some(({ guests }) => guests.some((guest) => guest.id === id)));
      } else {
        demand(status === Status.rewarded && met[id] === Status.met);
        grant(turn, [{ id: eCurrencyId.Stars, num: row.getStar }]);
      }
      met[id] = status;
      return { result: 0, guest_info };
    },
  },
};
