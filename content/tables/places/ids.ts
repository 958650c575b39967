/** Positions that the game's code and the server's rules know one by one. */
export enum Place {
  /** Where guests order. */
  counter = 10001,
  orderBoard = 10002,
  luckyCat = 10004,
  firstTable = 20001,
  firstHotPot = 40001,
  firstSetMealTable = 50001,
  secondSetMealTable = 50002,
  workshop = 110001,
  buffet = 120001,
  hotSpring = 150001,
  drum = 160001,
  /** Its level lets the bag hold more of everything. */
  coldStore = 170001,
  vegetableSink = 180001,
  choppingBlock = 190001,
  dishSink = 200001,
  stage = 220001,
  teaCounter = 240001,
  /** The better it is, the less an attempt costs. */
  researchTable = 250001,
  firstTeaTable = 260001,
}
