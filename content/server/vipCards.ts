import { vipItemId } from '#content/tables/goods/ids';

/** Days without videos that a card brings, by item; 0 is for ever. */
export const vipDays: Readonly<Record<number, number>> = {
  [vipItemId.vip1]: 1,
  [vipItemId.vip2]: 7,
  [vipItemId.vip3]: 30,
  [vipItemId.vip4]: 0,
};
