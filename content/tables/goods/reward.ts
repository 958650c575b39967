/** Names goods instead of numbering them. */

/** Goods that the game hands out everywhere. */
export const good = {
  gold: 100010001,
  diamonds: 100010002,
  stars: 100010003,
  brushes: 100010004,
  hats: 1000010001,
  sunshine: 1100010001,
  drumsticks: 1400010001,
  dew: 1700010001,
  hammers: 1800010001,
  tickets: 1900010001,
  lanterns: 2100010001,
  scraps: 2100020001,
  // For the first dishes, until the farm delivers.
  wheat: 300010001,
  carrots: 300010002,
  potatoes: 300010003,
} as const;

type Named<Count> = { [Name in keyof typeof good]?: Count };
export type Goods = Named<number | '%d'>;

/** A table's cell: `reward({ gold: 500, hats: 2 })` is "100010001,500|1000010001,2". */
export const reward = (goods: Goods): string =>
  Object.entries(goods)
    .map(([name, count]) => `${good[name as keyof typeof good]},${count}`)
    .join('|');

/** The same as a list, for the server. */
export const gifts = (goods: Named<number>): { id: number; num: number }[] =>
  Object.entries(goods).map(([name, num]) => ({ id: good[name as keyof typeof good], num }));
