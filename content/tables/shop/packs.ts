/*
 * Builds two tables that meet on the activity id: `packs` holds the contents, `offers` the icon,
 * discount and store row. The reward strings come from `reward`, except for the VIP cards, which
 * use `card`. Those four share activity 5001 and have no row in `offers`.
 */
import { vipItemId } from '#content/tables/goods/ids';
import { reward } from '#content/tables/goods/reward';
import { rechargeColumns, rechargeConfigColumns } from '#content/tables/rows';
import { table } from '#content/tables/table';

/**
 * Joins an id and the number 1 with a comma, so a VIP row's `reward` repeats the row's own `id`.
 */
const card = (id: number) => `${id},1`;

/** What each pack holds. A VIP card delivers itself; its days stand with the server's own tables. */
export const packs = table('rechargeConfig', 'id', rechargeConfigColumns, [
  {
    activityId: 3002,
    id: 1300010001,
    name: '首充礼包',
    reward: reward({ gold: 100000, diamonds: 500, hats: 200, drumsticks: 200 }),
  },
  {
    activityId: 3001,
    id: 1300010002,
    name: '大厨礼包',
    reward: reward({
      gold: 5000000,
      diamonds: 5000,
      brushes: 3000,
      hats: 500,
      sunshine: 600,
      dew: 600,
      drumsticks: 100,
      hammers: 30,
      tickets: 20,
    }),
  },
  { activityId: 4001, id: 1300010003, name: '跳过券小包', reward: reward({ tickets: 10 }) },
  { activityId: 4002, id: 1300010004, name: '跳过券大包', reward: reward({ tickets: 40 }) },
  { activityId: 5001, id: vipItemId.vip1, name: '贵宾体验卡', reward: card(vipItemId.vip1) },
  { activityId: 5001, id: vipItemId.vip2, name: '贵宾周卡', reward: card(vipItemId.vip2) },
  { activityId: 5001, id: vipItemId.vip3, name: '贵宾月卡', reward: card(vipItemId.vip3) },
  { activityId: 5001, id: vipItemId.vip4, name: '贵宾永久卡', reward: card(vipItemId.vip4) },
]);

/** Offers that run as activities; the two times bound them in server seconds, 0 for no bound. */
const offer = (acitivityId: number, name: string, icon: string, storeID: string, discount: number) => ({
  id: acitivityId,
  acitivityId,
  name,
  Available: 1,
  show: 1,
  icon,
  storeID,
  Time1: 0,
  Time2: 0,
  discount,
});

/**
 * Each `storeID` is typed by hand and has to equal the one that the store table derives from its
 * row id: 3002 gives `store_3002` there. Change one side and the other must follow. The first
 * argument also has to match an `activityId` in `packs`.
 */
export const offers = table('recharge', 'acitivityId', rechargeColumns, [
  offer(3002, '首充礼包', 'pack_first', 'store_3002', 0),
  offer(3001, '大厨礼包', 'pack_chef', 'store_3001', 50),
  offer(4001, '跳过券小包', 'pack_tickets_small', 'store_4001', 0),
  offer(4002, '跳过券大包', 'pack_tickets_large', 'store_4002', 0),
]);
