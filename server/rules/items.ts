/** Ids of items that the rules name themselves. */
export const itemId = {
  gold: 100010001,
  diamond: 100010002,
  stars: 100010003,
  brush: 100010004,
  sunshine: 1100010001,
  staffCard: 1000010001,
  water: 1700010001,
  drumstick: 1400010001,
  hammer: 1800010001,
  adTicket: 1900010001,
  menuFragment: 2100020001,
} as const;
