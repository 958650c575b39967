// Ids of items that the rules name themselves.
export const GOLD = 100010001;
export const DIAMOND = 100010002;
export const STARS = 100010003;
export const BRUSH = 100010004;

export const SUNSHINE = 1100010001;
export const STAFF_CARD = 1000010001;
export const WATER = 1700010001;
export const DRUMSTICK = 1400010001;
export const HAMMER = 1800010001;
export const AD_TICKET = 1900010001;
export const MENU_FRAGMENT = 2100020001;
