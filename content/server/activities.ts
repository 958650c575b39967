interface Activity {
  subtype: number;
  type: number;
  /** Lasts a month and begins anew with the next; without, it never ends. */
  monthly?: boolean;
  /** Text keys, for an activity whose row has no texts of its own. */
  name?: string;
  description?: string;
}

/** `type` of what needs payments, and of an exchange. */
const paid = 2;
const exchange = 11;

/** What the activity centre shows, and when. */
export const activities: readonly Activity[] = [
  // Seven days' sign-in, the store and the cards.
  { subtype: 2002, type: 1 },
  { subtype: 2001, type: paid },
  { subtype: 5001, type: paid },
  // Packs, each sold once.
  { subtype: 3001, type: paid },
  { subtype: 3002, type: paid },
  { subtype: 4001, type: paid },
  { subtype: 4002, type: paid },
  // The lantern fair.
  {
    subtype: 110001,
    type: exchange,
    monthly: true,
    name: 'allAvtivity100001_1',
    description: 'allAvtivity100001_2',
  },
];
