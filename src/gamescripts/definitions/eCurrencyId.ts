/** Item ids of the currencies. */
export enum eCurrencyId {
  Gold = 100010001,
  Diamond = 100010002,
  Stars = 100010003,
  Brush = 100010004,
}

/** Item ids of the aids. */
export enum ePropId {
  /** Staff experience: the chef hat. */
  cookCard = 1000010001,
  sunshine = 1100010001,
  water = 1700010001,
  /** Menu fragments. */
  menuSp = 2100020001,
}
