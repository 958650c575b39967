import { eCurrencyId, ePropId, spItemId } from '#content/tables/goods/ids';
import { startKind } from '#content/tables/progress/start';
import type { Profile } from './account';
import type { Good } from './cells';
import type { Environment } from './environment';

const props = [
  ePropId.cookCard,
  ePropId.sunshine,
  ePropId.water,
  spItemId.ITEM_DrumTool,
  spItemId.ITEM_FacTool,
  spItemId.ITEM_AdTicket,
  ePropId.menuSp,
];

/** What the advanced profiles hold: currencies, and so many of each prop and ingredient. */
const stocks = {
  mid: { gold: 500_000, diamonds: 2000, brushes: 2000, stars: 1200, props: 50, ingredients: 500 },
  full: { gold: 100_000_000, diamonds: 50_000, brushes: 50_000, stars: 15_000, props: 900, ingredients: 900 },
};

/** What a new player finds, as the content lists it: ids with their amounts or levels. */
export function firstBelongings({ tables }: Environment, kind: keyof typeof startKind): Good[] {
  return tables.iniconfig.rows
    .filter(({ type }) => type === startKind[kind])
    .map(({ param, value }) => ({ id: param, num: value }));
}

/** Currencies and goods of a new account. */
export function startingGoods(profile: Profile, env: Environment): Good[] {
  if (profile === 'new') return firstBelongings(env, 'goods');
  const stock = stocks[profile];
  return [
    { id: eCurrencyId.Gold, num: stock.gold },
    { id: eCurrencyId.Diamond, num: stock.diamonds },
    { id: eCurrencyId.Brush, num: stock.brushes },
    { id: eCurrencyId.Stars, num: stock.stars },
    ...props.map((id) => ({ id, num: stock.props })),
    ...env.tables.product_1.rows.map(({ productId }) => ({ id: productId, num: stock.ingredients })),
  ];
}
