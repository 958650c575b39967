/** Timings and limits of the running restaurant. Those marked * are replaced from `gameConfig` when it starts. */
export const farmDefine = {
  /** * The camera moves by this factor times the finger's way. */
  farmMoveFactor: 1.2,
  /** The first move speed of a newly made role. */
  moveGridTime: 50,
  canOrderGuestNum: 3,
  /** Seconds between the members of a waiting group as they set off one by one. */
  othersLineInter: 1,
  /** Seconds between guests; popularity and rush hour change it all the time. */
  guestComeInter: 5,
  /** A rest of the staff lasts the base and a whole number of seconds below the random part. */
  restBaseTime: 5,
  restRandomTime: 5,
  /** A cook takes a buffet dish once its normal dishes exceed its buffet dishes by more than this. */
  cookInterBuffet: 4,
  /** Seconds that a dish takes to glide onto the buffet conveyor, and the least time between two of them. */
  buffetDriftFoodTime: 8,
  buffetDriftFoodTimeDely: 0.8,
  /** * Seconds in which the buffet conveyor moves on by one seat. */
  buffetMoveTime: 5,
  /** * */
  cleanWaitWorkTableTime: 2,
  /** Places in the line of each door waiter. */
  guestLineMaxNum: 10,
  /** When an answer brings fewer new orders than this, the next request asks for more. */
  guestMinIntFromServ: 5,
  /** * Orders taken in one rush hour. */
  rushTimeGuestMaxCount: 10,
  /** * Seconds between guests in rush hour. */
  rushTimeGuestInterTime: 1,
  /** Text keys of the ways of cooking, by the hearth's `facilityCaveType`. */
  cookFun: { 3: 'cookFun_3', 6: 'cookFun_6', 7: 'cookFun_7', 8: 'cookFun_8' } as Readonly<
    Record<number, string>
  >,
  ItemTypeString: {
    1: '货币',
    2: '种子',
    3: '材料',
    4: '员工',
    5: '客人',
    6: '设施',
    7: '菜谱',
    8: '地块',
    9: '人气增长',
    10: '经验',
    11: '种子经验',
    12: '菜单经验',
    13: '礼品包',
    14: '鼓棒',
  } as Readonly<Record<number, string>>,
};

export const debugData = {
  /** Map sizes in pixels: the camera's bounds and the background. */
  farmMapWidth: 4096,
  farmMapHeight: 3472,
  roomMapWidth: 4210,
  roomMapHeight: 3702,
  makeFoodTime: 10,
  eatFoodTime: 8,
  guestLineNum: 1,
  /** Experience that one card gives to a staff member. */
  npcExpItemAddNum: 5,
};
