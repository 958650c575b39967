/** What an activity is: `subtype` of the server's record. */
export enum eActivityType {
  FIRST_RECHARGE = 1001,
  STORE = 2001,
  SEVEN_SIGN = 2002,
  BIG_GIFT_PACK = 3001,
  FIRST_RECHARGE_T = 3002,
  AD_GIFT_PCAK = 4001,
  AD_GIFT_PCAKT = 4002,
  Vip = 5001,
  /** The national holiday's exchange. */
  GuoQing = 110001,
}

/** Whether the player can take part, and if not, why. */
export enum eActivityState {
  sever_close = 0,
  not_suport_pay = 1,
  /** Meant for the other market. */
  native_different = 4,
  time_out = 5,
  complete = 6,
  normal = 9,
}
