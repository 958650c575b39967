/** Names goods instead of numbering them. */
import { eCurrencyId, ePropId, spItemId } from './ids';

/** Goods that the game hands out everywhere. */
export const good = {
  gold: eCurrencyId.Gold,
  diamonds: eCurrencyId.Diamond,
  stars: eCurrencyId.Stars,
  brushes: eCurrencyId.Brush,
  hats: ePropId.cookCard,
  sunshine: ePropId.sunshine,
  drumsticks: spItemId.ITEM_DrumTool,
  dew: ePropId.water,
  hammers: spItemId.ITEM_FacTool,
  tickets: spItemId.ITEM_AdTicket,
  lanterns: spItemId.ITEM_DENGLONG,
  scraps: ePropId.menuSp,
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
