import { gifts } from '#content/tables/goods/reward';

/** What the travelling trader may carry, and what it is worth in ingredients, reckoned at their prices. */
const ware = (goods: Parameters<typeof gifts>[0], worth: number, video = false) => ({
  goods: gifts(goods),
  worth,
  /** Can also be had for a video. */
  video,
});

export const traderWares = [
  ware({ hats: 5 }, 300, true),
  ware({ hats: 12 }, 660),
  ware({ sunshine: 4 }, 240, true),
  ware({ dew: 4 }, 240, true),
  ware({ drumsticks: 8 }, 200, true),
  ware({ hammers: 2 }, 260, true),
  ware({ brushes: 15 }, 350),
  ware({ lanterns: 15 }, 280, true),
  ware({ scraps: 1 }, 800),
  ware({ diamonds: 20 }, 900),
];

export const traderOffers = 6;
