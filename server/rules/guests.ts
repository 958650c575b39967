import type { Subject } from './subject';

export interface GuestState {
  /** The guests met, by guest id: 1 the reward waits, 2 it was taken. */
  met: Record<number, number>;
  /** Gold earned while the player was away. */
  piggyBank: number;
}

/** The guests and their orders. */
export const guests: Subject = {
  create: () => ({ guests: { met: {}, piggyBank: 0 } }),

  rules: {
    C2s_guest_collection: ({ account }) => ({
      guest_infos: Object.entries(account.guests.met).map(([id, status]) => ({
        guest_id: Number(id),
        status,
      })),
    }),
  },

  refusals: {
    C2s_Guest_Order_Over: ({ account }, { hid }) => ({ hid, piggy_bank: account.guests.piggyBank }),
  },
};
