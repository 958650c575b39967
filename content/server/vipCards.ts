/** Days without videos that a card brings, by item; 0 is for ever. */
export const vipDays: Readonly<Record<number, number>> = {
  1300010005: 1,
  1300010006: 7,
  1300010007: 30,
  1300010008: 0,
};
