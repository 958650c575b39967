import { gifts } from '#content/tables/goods/reward';

export interface GiftCode {
  rewards: { id: number; num: number }[];
  /** How many players may use it. */
  players: number;
  /** Valid before this day, as "2027-01-01"; for ever without. */
  before?: string;
}

/** The codes handed out outside the game, in capitals. */
export const giftCodes: Readonly<Record<string, GiftCode>> = {
  SPRUCE: { players: Infinity, rewards: gifts({ gold: 5000, diamonds: 100 }) },
  KITCHEN2027: {
    players: Infinity,
    before: '2028-01-01',
    rewards: gifts({ diamonds: 200, sunshine: 20, dew: 20 }),
  },
  FIRSTHUNDRED: { players: 100, rewards: gifts({ brushes: 300, hats: 50 }) },
  GRANDPASLETTER: { players: 1, rewards: gifts({ tickets: 10 }) },
};
