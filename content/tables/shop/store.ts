/*
 * Assembles the `store` table from groups of rows. Money groups go through `sold`, which numbers
 * the pictures and calls `row`; the diamond exchange and the video rows call `row` themselves
 * because they set their own currency and channel. `row` then fills in whatever a group leaves
 * out. The order within a list matters, since pictures are chosen by position and not by id.
 */
import { channel } from '#content/tables/channels';
import { vipItemId } from '#content/tables/goods/ids';
import { good } from '#content/tables/goods/reward';
import { type StoreRow, storeColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/**
 * Values for a row's `type`. 4 is not used here, and only the VIP rows take 5.
 */
const tab = { currencies: 1, goods: 2, packs: 3, cards: 5 };
/** How a row is paid: its `currencytype`. */
export const paidWith = { video: 0, money: 1, diamonds: 2 };

/**
 * What a row must state itself; the other columns are optional because `row` has defaults for
 * them.
 */
type Row = Pick<StoreRow, 'id' | 'type' | 'goods' | 'name' | 'count' | 'price' | 'icon'> & Partial<StoreRow>;

/**
 * `known` is spread last, so its values win over the defaults. The store id depends on
 * `currencytype` being left out, not on its value: row 1 gets `store_0001`, while a row that names
 * its currency, even money, gets an empty `storeID`.
 */
const row = (known: Row): StoreRow => ({
  currencytype: paidWith.money,
  show: 1,
  storeID: known.currencytype === undefined ? `store_${String(known.id).padStart(4, '0')}` : '',
  adValue: 0,
  time: 0,
  countUp: 0,
  versionControl: channel.abroad,
  showType: 0,
  ...known,
});

/** What is sold in several amounts has a picture for each, from the smallest on. */
const pictured = (icon: string, size: number): string => `${icon}_${size}`;

/** Rows sold for money; `name` is the word by which the store finds the group. */
const sold = (
  type: number,
  name: string,
  goods: number,
  icon: string,
  rows: [id: number, count: number, price: number][],
) =>
  rows.map(([id, count, price], i) =>
    row({ id, type, goods, name, count, price, icon: rows.length > 1 ? pictured(icon, i + 1) : icon }),
  );

/**
 * Picture numbers restart with each `sold` call: row 11 shows `gold_1`, row 16 `gold_6`. A row
 * inserted in the middle shifts the pictures of those after it. The exchange rows reuse `gold_1`
 * to `gold_3`, and the six video rows share `diamond_1` to `diamond_3` in pairs.
 */
const currencies = [
  ...sold(tab.currencies, '竹笋', good.diamonds, 'diamond', [
    [1, 220, 0.99],
    [2, 500, 1.99],
    [3, 1300, 3.49],
    [4, 2700, 7.49],
    [5, 5500, 14.99],
    [6, 15000, 30.99],
  ]),
  ...sold(tab.currencies, '竹子', good.gold, 'gold', [
    [11, 700000, 0.99],
    [12, 1500000, 1.99],
    [13, 4200000, 4.99],
    [14, 12000000, 12.99],
    [15, 22000000, 25.49],
    [16, 54000000, 49.99],
  ]),
  ...sold(tab.currencies, '粉刷', good.brushes, 'brush', [
    [21, 1000, 1.99],
    [22, 5000, 9.99],
    [23, 20000, 38.99],
  ]),
];

/**
 * Each good has its own ten of ids, which leaves room for further amounts without renumbering:
 * tickets from 31, hats from 41.
 */
const goods = [
  ...sold(tab.goods, '广告跳过券', good.tickets, 'skip_ticket', [
    [31, 10, 0.99],
    [32, 50, 2.99],
    [33, 200, 11.99],
  ]),
  ...sold(tab.goods, '厨师帽', good.hats, 'chef_hat', [
    [41, 500, 0.99],
    [42, 3000, 4.59],
    [43, 10000, 15.99],
  ]),
  ...sold(tab.goods, '阳光', good.sunshine, 'sunshine', [
    [51, 400, 0.99],
    [52, 1500, 3.59],
    [53, 5000, 11.99],
  ]),
  ...sold(tab.goods, '露珠', good.dew, 'dew', [
    [61, 400, 0.99],
    [62, 1500, 3.59],
    [63, 5000, 11.99],
  ]),
  ...sold(tab.goods, '鼓棒', good.drumsticks, 'drumstick', [
    [71, 50, 0.99],
    [72, 300, 4.99],
    [73, 1000, 15.99],
  ]),
  ...sold(tab.goods, '小木锤', good.hammers, 'hammer', [
    [81, 25, 0.99],
    [82, 100, 3.99],
    [83, 500, 17.99],
  ]),
];

/** Gold for diamonds, everywhere. */
const exchange = (
  [
    [101, 575000, 200],
    [102, 1440000, 500],
    [103, 2890000, 1000],
  ] as const
).map(([id, count, price], i) =>
  row({
    id,
    type: tab.currencies,
    goods: good.gold,
    name: '竹笋兑换竹子',
    count,
    price,
    icon: pictured('gold', i + 1),
    currencytype: paidWith.diamonds,
    versionControl: channel.everywhere,
  }),
);

/** Diamonds for videos, one row after another through the day. */
const forVideos = [90, 120, 150, 200, 240, 300].map((count, i) =>
  row({
    id: 301 + i,
    type: tab.currencies,
    goods: good.diamonds,
    name: '竹笋视频',
    count,
    price: 0,
    icon: pictured('diamond', Math.ceil((i + 1) / 2)),
    currencytype: paidWith.video,
    adValue: 1,
    time: i === 0 ? 0 : 10,
    versionControl: channel.home,
  }),
);

/**
 * Here `goods` carries a pack or VIP card id from `packs.ts` instead of a plain good. Every list
 * has one row, so the icon keeps its bare name, without `_1`. Ids 3001 to 4002 equal the activity
 * ids there and yield the store ids that `offers` refers to.
 */
const packs = [
  ...sold(tab.packs, '大厨礼包', 1300010002, 'pack_chef', [[3001, 1, 9.99]]),
  ...sold(tab.packs, '首充礼包', 1300010001, 'pack_first', [[3002, 1, 1.99]]),
  ...sold(tab.packs, 'adPackage', 1300010003, 'pack_tickets_small', [[4001, 1, 0.99]]),
  ...sold(tab.packs, 'adPackage', 1300010004, 'pack_tickets_large', [[4002, 1, 1.99]]),
  ...sold(tab.cards, 'vip', vipItemId.vip1, 'vip_day', [[5001, 1, 2.99]]),
  ...sold(tab.cards, 'vip', vipItemId.vip2, 'vip_week', [[5002, 1, 9.99]]),
  ...sold(tab.cards, 'vip', vipItemId.vip3, 'vip_month', [[5003, 1, 29.99]]),
  ...sold(tab.cards, 'vip', vipItemId.vip4, 'vip_forever', [[5004, 1, 89.99]]),
];

/**
 * `id` is the key, so the groups keep to separate ranges: 1 to 23, 31 to 83, 101 to 103, 301 to
 * 306, and 3001 upwards for packs and cards.
 */
export const store = table('store', 'id', storeColumns, [
  ...currencies,
  ...goods,
  ...exchange,
  ...forVideos,
  ...packs,
]);
